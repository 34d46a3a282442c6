import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { HeaderScreen } from '@/components/global/HeaderScreen';

/** The header of most screens: what this is, and the way back. */
export function useBackHeader(title: string): void {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      header: () => <HeaderScreen primaryTitle={title} onPressLeftButton={() => navigation.goBack()} />,
    });
  }, [navigation, title]);
}
