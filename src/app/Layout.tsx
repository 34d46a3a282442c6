/*
 * Wraps the screens in what they share: the gesture root, the safe area and the Segment client.
 * The client starts out undefined; `SetUp` delivers it through the state setter, and the context
 * then passes it down to the screens.
 */
import { type PropsWithChildren, useState } from 'react';
import { Dimensions, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { type SegmentClient } from '@/analytics';
import { SegmentClientContext } from '@/analytics/segmentClient';
import { GestureRoot } from '@/components/global/GestureRoot';
import { useIsOnScreen } from '@/components/global/useIsOnScreen';

import { SetUp } from './startUp';

/** Known before anything is measured, so that the first drawing holds the screens already. */
const firstMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

export function Layout({ children }: PropsWithChildren) {
  const [segmentClient, setSegmentClient] = useState<SegmentClient>();
  // Holds `SetUp` back until the layout is on screen. It stands beside the context provider, not
  // inside it, so nothing within it can read the client from there.
  const isOnScreen = useIsOnScreen();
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
