/*
 * Turns the calls of a Segment client into entries of the shared event queue. Whatever the client
 * is told passes through `call`, which logs it when debugging and then records it, so a returned
 * promise says that `record` was called, not that anything was delivered.
 */
import { AppState } from 'react-native';

import { createSink } from './recorder';

const record = createSink('segment');

export interface SegmentOptions {
  writeKey: string;
  /** Also tells when the app is opened and when it goes to the background. */
  trackAppLifecycleEvents?: boolean;
  debug?: boolean;
}

export interface SegmentClient {
  track: (name: string, properties?: object) => Promise<void>;
  screen: (name: string, properties?: object) => Promise<void>;
  identify: (userId?: string, traits?: object) => Promise<void>;
  reset: () => Promise<void>;
}

export function createClient({ trackAppLifecycleEvents, debug }: SegmentOptions): SegmentClient {
  const call = async (name: string, payload?: object) => {
    if (debug) console.log('Segment', name, payload);
    record(name, payload);
  };

  if (trackAppLifecycleEvents) {
    void call('Application Opened', { from_background: false });
    AppState.addEventListener('change', (state) => {
      if (state === 'active') void call('Application Opened', { from_background: true });
      if (state === 'background') void call('Application Backgrounded');
    });
  }

  // `track('Menu')` is recorded under the name `Menu`; `screen('Menu')` goes under `screen`, with
  // `Menu` inside the payload. The other two go under their own names as well.
  return {
    track: call,
    screen: (name, properties) => call('screen', { name, properties }),
    identify: (userId, traits) => call('identify', { userId, traits }),
    reset: () => call('reset'),
  };
}
