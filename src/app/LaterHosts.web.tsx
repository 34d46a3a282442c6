import { type PropsWithChildren } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { MenuProvider } from 'react-native-popup-menu';

/** Menus are told where their dots are in the window, and this screen begins below its header. */
const Window = ({ style: _style, ...view }: ViewProps) => <View {...view} style={styles.window} />;

/** In a browser, what menus and gestures need comes with the screens that have them. */
export const LaterHosts = ({ children }: PropsWithChildren) => (
  <GestureHandlerRootView style={styles.screen}>
    <MenuProvider SafeAreaComponent={Window} skipInstanceCheck>
      {children}
    </MenuProvider>
  </GestureHandlerRootView>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  window: { position: 'fixed' as 'absolute', inset: 0 },
});
