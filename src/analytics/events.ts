import * as analytics from '@crunvo/analytics';

import { allSafely, safely } from './safely';

// The only place where the app meets the package: from here on, no event can fail.

export { Providers, type SegmentClient } from '@crunvo/analytics';

export const events = allSafely(analytics.events);
export const initAnalytics = safely(analytics.initAnalytics);
export { getActiveVendor } from '@crunvo/analytics';
export const updateActiveVendor = safely(analytics.updateActiveVendor);

/** Works out what an event says from what its caller knows. */
type Describe<Args extends unknown[], Fields> = (...args: Args) => Fields;

/** A function that reports one thing a customer does, under a name of the app's own. */
export const customEvent = <Args extends unknown[] = []>(
  name: string,
  describe?: Describe<Args, Record<string, unknown>>,
) => safely((...args: Args) => events.logCustomEvent(name, describe?.(...args)));

/** The same with an event that the package knows, in each service's own words. */
export const namedEvent = <Args extends unknown[], Fields>(
  log: (fields: Fields) => void,
  describe: Describe<Args, Fields>,
) => safely((...args: Args) => log(describe(...args)));
