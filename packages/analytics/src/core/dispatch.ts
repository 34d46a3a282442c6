/*
 * Hands one event to the providers in the shared `State`, in their stored order. `skipVendor`
 * first checks the active vendor against the provider's list, then `handle` picks the handler by
 * the provider's type. Those reached are gathered for one closing log message.
 */
import { eventSent, logMessage, noActiveVendor, vendorNotIncluded } from './log';
import { type FacebookPixel, type GoogleAnalytics, type Provider, type Segment } from './providers';
import { State } from './state';

export interface Handlers<Params> {
  facebookPixelHandler: (provider: FacebookPixel, params: Params) => void;
  googleAnalyticsHandler: (provider: GoogleAnalytics, params: Params) => void;
  segmentHandler: (provider: Segment, params: Params) => void;
}

function skipVendor(eventKey: string, provider: Provider): boolean {
  const { activeVendor } = State().state;
  const { vendors } = provider;
  // With vendors ["7", "9"], active vendor "7" passes and "3" is skipped. An empty list still
  // counts as a list, so only -1 gets past it.
  if (activeVendor === -1 || !vendors) return false;
  if (activeVendor && vendors.includes(activeVendor)) return false;
  if (activeVendor === undefined) noActiveVendor();
  else vendorNotIncluded(activeVendor, eventKey, provider);
  return true;
}

function handle<Params>(provider: Provider, params: Params, handlers: Handlers<Params>): void {
  switch (provider.type) {
    case 'FACEBOOK_PIXEL':
      return handlers.facebookPixelHandler(provider, params);
    case 'GOOGLE_ANALYTICS':
      return handlers.googleAnalyticsHandler(provider, params);
    case 'SEGMENT':
      return handlers.segmentHandler(provider, params);
    default:
      throw new Error(`Provider of type ${(provider as Provider).type} is not supported`);
  }
}

/** Starts each back end's call and waits for none. A handler's failure is the caller's. */
export function triageEventToProviders<Params extends object>(
  eventKey: string,
  params: Params,
  handlers: Handlers<Params>,
): void {
  const { providers } = State().state;
  if (providers.length === 0) {
    logMessage(
      'There are no set providers, make sure you have called the initAnalytics function before emiting any event',
      'severe',
    );
    return;
  }
  // A copy, so the caller's object stays unchanged. The key comes last and wins over a field of
  // the same name.
  const dispatched = { ...params, tessalEvent: eventKey };
  const receivers: Provider[] = [];
  for (const provider of providers) {
    if (skipVendor(eventKey, provider)) continue;
    // If this throws, the loop ends: later providers don't get the event and `eventSent` isn't
    // reached.
    handle(provider, dispatched, handlers);
    receivers.push(provider);
  }
  eventSent(eventKey, receivers);
}
