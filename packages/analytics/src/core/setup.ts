/*
 * Starts the package and later switches its active vendor. Both functions write to the shared
 * `State`, which the dispatcher reads for each event, and keep the vendor in `meta` in step with
 * `activeVendor`.
 */
import { type Vendor } from '@crunvo/records';

import { logMessage } from './log';
import { type Provider } from './providers';
import { type ActiveVendor, type AnalyticsState, type Metadata, State, version } from './state';

export interface AnalyticsConfig extends Partial<Omit<AnalyticsState, 'providers' | 'meta'>> {
  /** One for each back end. Events visit them in this order. */
  providers: Provider[];
  meta?: Metadata;
}

/**
 * Compares types, not names: two Segment providers with different names give a set of 1 against a
 * length of 2 and are refused.
 */
const checkUniqueProvider = (providers: Provider[]) =>
  new Set(providers.map(({ type }) => type)).size === providers.length;

let hasBeenCalled = false;

/** Counts once, even if that one call is refused. */
export function initAnalytics(config: AnalyticsConfig): void {
  if (hasBeenCalled) {
    logMessage(
      'initAnalytics has been called more than once. This behaviour will very likely result in unexpected outcomes so its call was skipped. Please make sure initAnalytics is only called once.',
      'debug',
    );
    return;
  }
  hasBeenCalled = true;

  const { providers, activeVendor, meta } = config;
  if (!providers?.length) {
    logMessage('At least one provider should be included but none were found', 'severe');
    return;
  }
  if (!checkUniqueProvider(providers)) {
    logMessage('Providers must be unique, check that no provider are repeated', 'severe');
    return;
  }

  // Must come before the loop, since the providers read `vendors` and `debug` from the state. The
  // keys after `...meta` win over the caller's.
  State().setState({
    ...config,
    meta: { ...meta, vendorId: activeVendor, platform: 'android', versionSDK: version },
  });
  for (const provider of providers) {
    if (!provider.vendors) {
      logMessage(
        `The provider ${provider.name} has no set vendors, as a result no events will be skipped for this provider`,
        'debug',
      );
    }
    // If this throws, later providers stay unstarted, and calling `initAnalytics` again won't help
    // because the flag is already set.
    provider.init();
  }
}

/** Absent until `initAnalytics`. */
export const getActiveVendor = (): ActiveVendor | undefined => State().state.activeVendor;

/** -1 lets every vendor's events through, no vendor stops those of all providers that name theirs. */
export function updateActiveVendor(vendor?: ActiveVendor | Pick<Vendor, 'id' | 'name'>): void {
  // `typeof null` is also "object"; without the second check, null would reach `vendor.id` and
  // throw instead of being refused.
  const isRecord = typeof vendor === 'object' && vendor !== null;
  if (!isRecord && typeof vendor !== 'string' && vendor !== -1 && vendor !== undefined) {
    logMessage('The type of vendor must be a string, -1 or Vendor type', 'severe');
    return;
  }
  // { id: "7", name: "Shop" } gives both values. A bare "7" leaves `vendorName` undefined, which
  // overwrites the previous vendor's name in `meta`.
  const [activeVendor, vendorName] = isRecord ? [vendor.id, vendor.name] : [vendor];
  const { meta } = State().state;
  State().setState({ activeVendor, meta: { ...meta, vendorId: activeVendor, vendorName } });
}
