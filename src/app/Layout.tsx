import { type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { SegmentClientContext } from '@/analytics';
import { useFirebaseNotifications } from '@/listeners/useFirebaseNotifications';
import { useListeners } from '@/listeners/useListeners';
import { type AccountScreens } from '@/listeners/useListenUser';
import { useSetupAppParameters } from '@/listeners/useSetupAppParameters';
import { useSetupLiveOrders } from '@/listeners/useSetupLiveOrders';
import { useSetupTessal } from '@/listeners/useSetupTessal';
import { useDeepLinks } from '@/navigation/deepLinks/useDeepLinks';
import { useDynamicLinkListener } from '@/navigation/deepLinks/useDynamicLinkListener';
import { navigationRef } from '@/navigation/navigationRef';

import { screens } from './screens';

const accountScreens: AccountScreens = {
  openProfileCompletion: () => navigationRef.navigate('SecondStep'),
  openPhoneVerification: (customer) => navigationRef.navigate('VerifyPhone', customer),
};

/** Starts every long-lived subscription of the app, in this order, and closes them with it. */
export function Layout({ children }: PropsWithChildren) {
  const segmentClient = useSetupTessal();
  useListeners(accountScreens);
  useDynamicLinkListener();
  useDeepLinks(screens);
  useFirebaseNotifications();
  useSetupLiveOrders();
  useSetupAppParameters();

  return (
    <GestureHandlerRootView style={styles.screen}>
      <SegmentClientContext value={segmentClient}>
        <SafeAreaProvider>{children}</SafeAreaProvider>
      </SegmentClientContext>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
