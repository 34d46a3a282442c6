import { type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { useListenUser } from '@/listeners/useListenUser';
import { useSetupAppParameters } from '@/listeners/useSetupAppParameters';

/** Starts every long-lived subscription of the app, in this order, and closes them with it. */
export function Layout({ children }: PropsWithChildren) {
  useListenUser();
  useSetupAppParameters();

  return (
    <GestureHandlerRootView style={styles.screen}>
      <SafeAreaProvider>{children}</SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
