import { triageEventToProviders } from './dispatch';
import {
  type CommonFields,
  type FacebookEvent,
  type FacebookName,
  facebookPixelHandler,
  type FirebaseEvent,
  googleAnalyticsHandler,
  type SegmentEvent,
  segmentHandler,
  type SegmentName,
} from './handlers';
import { type Shape } from './shape';

/** Any further field is sent as a parameter, its name in snake case. */
export type EventParams<Fields = object> = Fields & CommonFields & { [field: string]: unknown };

/** The record may be left out where the event needs nothing. */
export type LogFunction<Fields = object> = (
  ...[params]: Partial<Fields> extends Fields ? [params?: EventParams<Fields>] : [params: EventParams<Fields>]
) => void;

/** How an event differs from a plain one: for all back ends, and for each. */
export interface Differences<Fields> extends Pick<Shape<Fields & CommonFields>, 'without' | 'added'> {
  firebase?: Omit<FirebaseEvent<Fields & CommonFields>, 'name'>;
  facebook?: Omit<FacebookEvent<Fields & CommonFields>, 'name'>;
  segment?: Omit<SegmentEvent<Fields & CommonFields>, 'name'>;
}

/** One line of the catalogue. The key names the event inside the package and travels with it. */
export function event<Fields extends object = object>(
  key: string,
  [firebase, facebook, segment]: readonly [
    firebase: string,
    facebook: FacebookName,
    segment: SegmentName<Fields & CommonFields>,
  ],
  { without = [], added, ...differences }: Differences<Fields> = {},
): LogFunction<Fields> {
  type Params = Fields & CommonFields;
  const row = <Name, Own extends Shape<Params>>(name: Name, own?: Own) => ({
    ...own,
    name,
    without: [...without, ...(own?.without ?? [])],
    added: { ...added, ...own?.added },
  });
  return (...[params]) =>
    triageEventToProviders(key, { ...params } as Params, {
      googleAnalyticsHandler: (provider, dispatched) =>
        googleAnalyticsHandler(provider, dispatched, row(firebase, differences.firebase)),
      facebookPixelHandler: (provider, dispatched) =>
        facebookPixelHandler(provider, dispatched, row(facebook, differences.facebook)),
      segmentHandler: (provider, dispatched) =>
        segmentHandler(provider, dispatched, row(segment, differences.segment)),
    });
}
