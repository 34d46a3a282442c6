/*
 * Starts the analytics providers once the app has mounted and connects Segment in two stages.
 * `useSetupAnalytics` initialises all three providers and gives the resulting client to its
 * caller, who puts it into `SegmentClientContext`; `useSegmentHandOver`, used below that context,
 * copies the client's methods into the Segment provider.
 */
import { use, useEffect, useEffectEvent } from 'react';

import { appVersion, packageName } from '@/config/appIdentity';
import { CONSTANTS } from '@/config/constants';
import { useVendorsStore } from '@/stores/useVendorsStore';

import { useIdentifyToBraze } from './braze/profile';
import { initAnalytics, type SegmentClient } from './events';
import {
  facebookProvider,
  googleProvider,
  segmentProvider,
  updateSegmentProvidersMethods,
} from './providers';
import { SegmentClientContext } from './segmentClient';

const { ACCOUNT_ID, VENDORS_IDS } = CONSTANTS.TESSAL;

function startAnalytics(): SegmentClient | undefined {
  // Must run before the client is read below. The vendor is a snapshot: nothing here follows later
  // changes in the store.
  initAnalytics({
    activeVendor: useVendorsStore.getState().selectedVendorId,
    providers: [facebookProvider, googleProvider, segmentProvider],
    vendors: VENDORS_IDS,
    meta: { accountId: ACCOUNT_ID, appName: packageName, versionApp: appVersion },
    debug: false,
  });
  return segmentProvider.segmentClient;
}

/** Opens the way for events when the app mounts, and hands over the Segment client. */
export function useSetupAnalytics(onSegmentClient?: (client?: SegmentClient) => void): void {
  // Sees the latest `onSegmentClient` without being a dependency, so a new callback does not
  // initialise everything again.
  const start = useEffectEvent(() => {
    const client = startAnalytics();
    onSegmentClient?.(client);
  });
  useEffect(() => start(), []);
  useIdentifyToBraze();
}

/** Lets events through to Segment as soon as the layout has its client. */
export function useSegmentHandOver(): void {
  // Until the client arrives all four are undefined, and are handed over as such; the effect runs
  // again when they change.
  const { track, screen, identify, reset } = use(SegmentClientContext) ?? {};
  useEffect(() => {
    updateSegmentProvidersMethods({ track, screen, identify, reset });
  }, [track, screen, identify, reset]);
}
