import { type PropsWithChildren, useState } from 'react';
import { Dimensions, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { type SegmentClient } from '@/analytics';
import { SegmentClientContext } from '@/analytics/segmentClient';
import { GestureRoot } from '@/components/global/GestureRoot';
import { useIsOnScreen } from '@/components/global/useIsOnScreen';
import { useFirebaseNotifications } from '@/listeners/useFirebaseNotifications';
import { useListeners } from '@/listeners/useListeners';
import { type AccountScreens } from '@/listeners/useListenUser';
import { useSetupAppParameters } from '@/listeners/useSetupAppParameters';
import { useSetupLiveOrders } from '@/listeners/useSetupLiveOrders';
import { useSetupTessal } from '@/listeners/useSetupTessal';
import { useDeepLinks } from '@/navigation/deepLinks/useDeepLinks';
import { useDynamicLinkListener } from '@/navigation/deepLinks/useDynamicLinkListener';
import { navigationRef } from '@/navigation/navigationRef';

import { useReadAhead } from './later';
import { screens } from './screens';

const accountScreens: AccountScreens = {
  returnToStart: () => {
    if (navigationRef.isReady()) navigationRef.resetRoot({ index: 0, routes: [{ name: 'TabNavigator' }] });
  },
  openProfileCompletion: () => navigationRef.navigate('SecondStep'),
  openPhoneVerification: (customer) => navigationRef.navigate('VerifyPhone', customer),
};

/** Known before anything is measured, so that the first drawing holds the screens already. */
const firstMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** Starts every long-lived subscription of the app, in this order, and closes them with it. */
function SetUp({ onSegmentClient }: { onSegmentClient: (client?: SegmentClient) => void }) {
  useSetupTessal(onSegmentClient);
  useListeners(accountScreens);
  useDynamicLinkListener();
  useDeepLinks(screens);
  useFirebaseNotifications();
  useSetupLiveOrders();
  useSetupAppParameters();
  return null;
}

export function Layout({ children }: PropsWithChildren) {
  const [segmentClient, setSegmentClient] = useState<SegmentClient>();
  const isOnScreen = useIsOnScreen();
  useReadAhead(isOnScreen);
  return (
    <GestureRoot style={styles.screen}>
      <SegmentClientContext value={segmentClient}>
        <SafeAreaProvider initialMetrics={firstMetrics}>{children}</SafeAreaProvider>
      </SegmentClientContext>
      {isOnScreen && <SetUp onSegmentClient={setSegmentClient} />}
    </GestureRoot>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
