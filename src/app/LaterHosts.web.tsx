import { type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { MenuProvider } from 'react-native-popup-menu';

/** In a browser, what menus and gestures need comes with the screens that have them. */
export const LaterHosts = ({ children }: PropsWithChildren) => (
  <GestureHandlerRootView style={styles.screen}>
    <MenuProvider>{children}</MenuProvider>
  </GestureHandlerRootView>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
