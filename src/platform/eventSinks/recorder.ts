import { AppState } from 'react-native';

import { CONSTANTS } from '@/config/constants';
import { settings } from '@/config/settings';

interface WaitingEvent {
  sink: string;
  /** Written down at once: the caller may change its records afterwards. */
  json: string;
}

const sendAfterMs = 1000;
const keptAtMost = 500;

let waiting: WaitingEvent[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

const keepNewest = (events: WaitingEvent[]) => events.slice(-keptAtMost);

async function post(sink: string, events: WaitingEvent[], isLeaving: boolean): Promise<void> {
  const patience = new AbortController();
  const giveUp = setTimeout(() => patience.abort(), CONSTANTS.API.DEFAULT_REQUEST_TIMEOUT);
  try {
    const response = await fetch(`${settings.EVENTS_URL}/events/${sink}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: `{"events":[${events.map(({ json }) => json).join(',')}]}`,
      signal: patience.signal,
      // Lets a browser finish the request after the page is gone.
      keepalive: isLeaving,
    });
    // What is refused as it is would be refused again, so only a broken service gets a second chance.
    if (response.status >= 500) throw new Error(`Request failed with status code ${response.status}`);
  } finally {
    clearTimeout(giveUp);
  }
}

/** What can't be delivered waits for the next event, not for a timer: an app without a network stays quiet. */
async function sendBatch(sink: string, isLeaving: boolean): Promise<void> {
  const batch = waiting.filter((event) => event.sink === sink);
  if (!batch.length) return;
  waiting = waiting.filter((event) => event.sink !== sink);
  try {
    await post(sink, batch, isLeaving);
  } catch {
    waiting = keepNewest([...batch, ...waiting]);
  }
}

const onTheWay = new Map<string, Promise<void>>();

/** One batch after the other: what a service is told of one customer can't overtake what it hears of the next. */
async function deliver(sink: string, isLeaving: boolean): Promise<void> {
  const send = () => sendBatch(sink, isLeaving);
  // At once where nothing is in the way: a page that closes waits for nobody.
  const delivery = onTheWay.get(sink)?.then(send) ?? send();
  onTheWay.set(sink, delivery);
  await delivery;
  if (onTheWay.get(sink) === delivery) onTheWay.delete(sink);
}

export async function sendWaiting(isLeaving = false): Promise<void> {
  clearTimeout(timer);
  timer = undefined;
  const sinks = [...new Set(waiting.map(({ sink }) => sink))];
  await Promise.all(sinks.map((sink) => deliver(sink, isLeaving)));
}

AppState.addEventListener('change', (state) => {
  if (state !== 'active') void sendWaiting(true);
});

/**
 * Opens the way to a service that only listens. Calls return at once, never fail, and are sent together a
 * moment later. Events go under their own name, all other calls under the call's name.
 */
export const createSink =
  (sink: string) =>
  (name: string, payload?: unknown): void => {
    try {
      waiting = keepNewest([...waiting, { sink, json: JSON.stringify({ name, payload }) }]);
      timer ??= setTimeout(sendWaiting, sendAfterMs);
    } catch (error) {
      console.warn(`The event ${name} can't be written down:`, error);
    }
  };
