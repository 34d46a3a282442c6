import { createContext, use, useEffect, useSyncExternalStore } from 'react';

import { appVersion, packageName } from '@/config/appIdentity';
import { CONSTANTS } from '@/config/constants';

import { useIdentifyToBraze } from './braze/profile';
import { initAnalytics, type SegmentClient } from './events';
import {
  facebookProvider,
  googleProvider,
  segmentProvider,
  updateSegmentProvidersMethods,
} from './providers';

const { ACCOUNT_ID, DEFAULT_VENDOR, VENDORS_IDS } = CONSTANTS.TESSAL;

function startAnalytics(onClientChange: () => void): () => void {
  initAnalytics({
    activeVendor: DEFAULT_VENDOR.id,
    providers: [facebookProvider, googleProvider, segmentProvider],
    vendors: VENDORS_IDS,
    meta: { accountId: ACCOUNT_ID, appName: packageName, versionApp: appVersion },
    debug: false,
  });
  onClientChange();
  return () => {};
}

/** Opens the way for events when the app mounts, and gives the Segment client as soon as there is one. */
export function useSetupAnalytics(): SegmentClient | undefined {
  const segmentClient = useSyncExternalStore(startAnalytics, () => segmentProvider.segmentClient);
  useIdentifyToBraze();
  return segmentClient;
}

/** Carries the client from the layout, which starts it, to the screens. */
export const SegmentClientContext = createContext<SegmentClient | undefined>(undefined);

/** Lets events through to Segment as soon as the layout has its client. */
export function useSegmentHandOver(): void {
  const { track, screen, identify, reset } = use(SegmentClientContext) ?? {};
  useEffect(() => {
    updateSegmentProvidersMethods({ track, screen, identify, reset });
  }, [track, screen, identify, reset]);
}
