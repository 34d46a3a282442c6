import { use, useEffect, useId, useRef } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { useOpenSheets } from './openSheets';
import { type SheetProps } from './Sheet';

/** A browser reads what draws a sheet when the first one opens. The app's root draws it: see `useOpenSheets`. */
export function Sheet(props: SheetProps) {
  const id = useId();
  const insets = use(SafeAreaInsetsContext);
  const wasOpened = useRef(false);
  useEffect(() => {
    wasOpened.current ||= props.visible;
    if (wasOpened.current) useOpenSheets.setState({ [id]: { ...props, insets } });
  });
  useEffect(() => () => useOpenSheets.setState(({ [id]: _gone, ...others }) => others, true), [id]);
  return null;
}
