/*
 * Lets a screen set its own header from within, with a button at the left that goes back, and sets
 * it again whenever the title or style changes.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { HeaderScreen, type HeaderScreenProps } from '@/components/global/HeaderScreen';

/** The header of most screens: what this is, and the way back. */
export function useBackHeader(title: string, styleMode?: HeaderScreenProps['styleMode']): void {
  const navigation = useNavigation();
  // A layout effect, so the options are set before passive effects run.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerShown: true,
      header: () => (
        <HeaderScreen
          primaryTitle={title}
          styleMode={styleMode}
          onPressLeftButton={() => navigation.goBack()}
        />
      ),
    });
  }, [navigation, title, styleMode]);
}
