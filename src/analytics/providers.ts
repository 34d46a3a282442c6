import { CONSTANTS } from '@/config/constants';
import { settings } from '@/config/settings';
import { facebookEvents, firebaseAnalytics, segment } from '@/platform/eventSinks';

import { Providers, type SegmentClient } from './events';
import { allSafely, safely } from './safely';

const { VENDORS_IDS } = CONSTANTS.TESSAL;

// One service that fails must not keep the events from the next one.
const facebook = allSafely(facebookEvents);
const firebase = allSafely(firebaseAnalytics);

export const googleProvider = new Providers.GoogleAnalytics({
  name: 'GA-crunvo',
  vendors: VENDORS_IDS,
  sdk: firebase,
});
export const facebookProvider = new Providers.FacebookPixel({
  name: 'FP-crunvo',
  vendors: VENDORS_IDS,
  sdk: facebook,
});
export const segmentProvider = new Providers.Segment({
  name: 'segment',
  vendors: ['1', '4', '7'],
  writeKey: settings.SEGMENT_WRITE_KEY,
  sdk: segment,
});

/** Events that name no currency take this one. */
export function updateProvidersConfig(currency: string): void {
  for (const provider of [googleProvider, facebookProvider, segmentProvider]) {
    provider.updateConfig({ currency });
  }
}

export const updateSegmentProvidersMethods = (functions: Partial<SegmentClient>): void =>
  segmentProvider.updateConfig({ ...functions });

/** From now on Segment counts what happens for nobody it knows. */
export const forgetUserUtility = safely(() => void segmentProvider.reset?.().catch(() => {}));

/** Straight to Facebook, as it is: advertisements there are steered by a few events of Facebook's own. */
export const logFacebookEvent = (name: string, parameters: object): void =>
  facebook.logEvent(name, parameters);
