import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { useOpenSheets } from '@/components/global/Sheet/openSheets';
import { Sheet } from '@/components/global/Sheet/Sheet';

/** Draws the sheets of a browser over the whole app. */
export const OpenSheets = () => (
  <GestureHandlerRootView style={StyleSheet.absoluteFill} pointerEvents="box-none">
    <BottomSheetModalProvider>
      {Object.entries(useOpenSheets()).map(([id, { insets, ...sheet }]) => (
        <SafeAreaInsetsContext key={id} value={insets}>
          <Sheet {...sheet} />
        </SafeAreaInsetsContext>
      ))}
    </BottomSheetModalProvider>
  </GestureHandlerRootView>
);
