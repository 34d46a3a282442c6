import { type FacebookPixel, type GoogleAnalytics, type Segment } from './providers';
import { sendFacebookConversionEvent } from './relay';
import { getCurrency, type Shape, shapeParams, type Values } from './shape';
import { State } from './state';

/** Who a user is: the id under which Segment knows them, and what else is told about them. */
export interface Identity {
  id?: string;
  name?: string | null;
  email?: string | null;
  [trait: string]: unknown;
}

export interface WithIdentity {
  identify?: Identity | null;
}

/** What every event may carry. */
export interface CommonFields {
  /** Reaches only Firebase, in place of the provider's own user id. */
  userId?: string | null;
  /** In place of the provider's own. */
  currency?: string | null;
}

export interface FirebaseEvent<Params> extends Shape<Params> {
  name: string;
  /** As `without`, but what is empty is sent. */
  withoutFilled?: readonly (keyof Params)[];
}

/** The second name is for providers with the relay, even when the event goes to the SDK. */
export type FacebookName = string | readonly [sdk: string, relay: string];

export interface FacebookEvent<Params> extends Shape<Params> {
  name: FacebookName;
  /** In place of `fixed`, for providers with the relay. */
  fixedForRelay?: Values<Params>;
  /** The number that Facebook adds up over all events of the name. */
  valueToSum?: (params: Params) => number | undefined;
  /** `valueToSum` was paid: the SDK has a call of its own for that. */
  isPurchase?: boolean;
}

/** A name taken from the caller's fields is that of a screen: it's shown, not tracked. */
export type SegmentName<Params> = string | ((params: Params) => string);

export interface SegmentEvent<Params> extends Shape<Params> {
  name: SegmentName<Params>;
  /** Who the user is from now on. */
  identify?: (params: Params) => Identity | null | undefined;
  /** From now on the user is unknown. */
  reset?: boolean;
}

export function googleAnalyticsHandler<Params extends CommonFields>(
  provider: GoogleAnalytics,
  params: Params,
  { name, without = [], withoutFilled = [], added, fixed }: FirebaseEvent<Params>,
): void {
  const record = shapeParams(params, provider, {
    without: [...without, ...withoutFilled.filter((field) => params[field])],
    added: { userId: () => params.userId ?? provider.userId, ...added },
    fixed,
  });
  provider.sdk.logEvent(name, record);
}

export function facebookPixelHandler<Params extends CommonFields>(
  provider: FacebookPixel,
  params: Params,
  { name, without = [], added, fixed, fixedForRelay = fixed, valueToSum, isPurchase }: FacebookEvent<Params>,
): void {
  const { sdk, isTrackingAllowed, withConversionsAPI, conversionsApiConfig } = provider;
  const [sdkName, relayName] = typeof name === 'string' ? [name, name] : name;
  const eventName = withConversionsAPI ? relayName : sdkName;
  const record = shapeParams(params, provider, {
    without: ['userId', ...without],
    added,
    fixed: withConversionsAPI ? fixedForRelay : fixed,
  });
  const value = valueToSum?.(params);
  const currency = getCurrency(params, provider);

  if (!isTrackingAllowed) {
    const customData = {
      ...record,
      ...(isPurchase && { currency }),
      ...(valueToSum && { value }),
    };
    sendFacebookConversionEvent({ withConversionsAPI, conversionsApiConfig, eventName, customData });
  } else if (isPurchase) {
    sdk.logPurchase(value ?? 0, currency, record);
  } else {
    sdk.logEvent(eventName, record, value);
  }
}

export function segmentHandler<Params extends CommonFields>(
  provider: Segment,
  params: Params,
  { name, without = [], added, fixed, identify, reset }: SegmentEvent<Params>,
): void {
  const { debug } = State().state;
  const watch = (call?: Promise<unknown>) =>
    call?.catch((error: Error) => {
      if (debug) console.error(error.message);
    });

  if (typeof name === 'function') {
    watch(provider.screen?.(name(params), shapeParams(params, provider, { without, added, fixed })));
  } else {
    const record = shapeParams(params, provider, { without: ['userId', ...without], added, fixed });
    watch(provider.track?.(name, record));
  }
  const identity = identify?.(params);
  if (identity) watch(provider.identify?.(identity.id, identity));
  if (reset) provider.reset?.();
}
