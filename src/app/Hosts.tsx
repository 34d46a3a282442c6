import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { type PropsWithChildren } from 'react';
import { MenuProvider } from 'react-native-popup-menu';

/** What menus and sheets lie in. */
export const Hosts = ({ children }: PropsWithChildren) => (
  <MenuProvider>
    <BottomSheetModalProvider>{children}</BottomSheetModalProvider>
  </MenuProvider>
);
