import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'react-native';

import { useIsPageShown } from './overlays/covers';

/** For a screen that is dark at its upper edge: white signs on the phone's own bar, while the screen is in front. */
export function LightStatusBar() {
  const isFocused = useIsFocused();
  const isPageShown = useIsPageShown();
  return isFocused && !isPageShown && <StatusBar animated barStyle="light-content" />;
}
