/*
 * Checks the recorder behind the event sinks through the calls that the app makes: how events are
 * batched, kept and ordered, and what an error report leaves out. `fetch` is replaced by `post`,
 * and `delivered` reads its calls back as pairs of service and events. Each test awaits
 * `sendWaiting` before it looks at the batches. The recorder isn't loaded afresh in between, so a
 * test has to leave nothing waiting for the next one.
 */
import { AxiosError, type InternalAxiosRequestConfig } from 'axios';

import { leaveBreadcrumb, reportError } from '../errorReporter';
import { sendWaiting } from './recorder';
import { braze, segment } from '.';

const post = jest.fn();

beforeEach(() => {
  post.mockReset().mockResolvedValue({ status: 204 });
  globalThis.fetch = post;
});

/** What has left the app so far, by service. */
const delivered = () =>
  post.mock.calls.map(([url, { body }]) => [String(url).split('/').pop(), JSON.parse(body).events]);

test('calls of one moment leave together, one batch a service, as they were when they were made', async () => {
  const cart = { lines: 1 };
  braze.logCustomEvent('view_cart', cart);
  // Changed after the call: the batch must still say 1, as the payload counts as it was when
  // recorded.
  cart.lines = 2;
  braze.setEmail('ana@example.com');
  await segment.createClient({ writeKey: 'key' }).track('Cart Viewed');
  await sendWaiting();

  expect(delivered()).toEqual([
    [
      'braze',
      [
        { name: 'view_cart', payload: { lines: 1 } },
        { name: 'setEmail', payload: { email: 'ana@example.com' } },
      ],
    ],
    ['segment', [{ name: 'Cart Viewed' }]],
  ]);
});

test('without a network nobody is disturbed, and the newest events leave later', async () => {
  const circular: Record<string, unknown> = {};
  // An object that holds itself can't be written as JSON. The call has to warn instead of throwing
  // at its caller.
  circular.self = circular;
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  braze.logCustomEvent('unspeakable', circular);
  expect(warn).toHaveBeenCalled();

  post.mockRejectedValue(new TypeError('Network request failed'));
  // With 'last' these make 601 events, of which 500 are kept: the oldest 101 go, and 'event 102'
  // becomes the first.
  for (let number = 1; number <= 600; number += 1) braze.logCustomEvent(`event ${number}`);
  await sendWaiting();
  // Forgets the failed requests too, so that `delivered` begins with the one that succeeds.
  post.mockReset().mockResolvedValue({ status: 204 });
  braze.logCustomEvent('last');
  await sendWaiting();

  const [[, events]] = delivered() as [[string, { name: string }[]]];
  expect(events).toHaveLength(500);
  expect(events.at(-1)).toEqual({ name: 'last' });
  expect(events.at(-2)).toEqual({ name: 'event 600' });
});

test('an older batch is never overtaken, and one that nobody answers is sent again after a while', async () => {
  jest.useFakeTimers();
  const said: string[] = [];
  // The first request hangs until its sender aborts it; later ones are answered at once.
  post.mockImplementationOnce(
    (_url, { signal }: RequestInit) =>
      new Promise((_resolve, reject) =>
        signal?.addEventListener('abort', () => reject(new Error('Aborted'))),
      ),
  );
  post.mockImplementation(async (_url, { body }) => {
    said.push(
      ...JSON.parse(body).events.map(({ payload }: { payload: { userId: string } }) => payload.userId),
    );
    return { status: 204 };
  });

  braze.changeUser('ana');
  const first = sendWaiting();
  // Lets the first batch get on its way, so that 'eva' can't join it.
  await jest.advanceTimersByTimeAsync(0);
  braze.changeUser('eva');
  const second = sendWaiting();
  await jest.advanceTimersByTimeAsync(1000);
  // A request for 'eva' would be answered by now, so the silence shows that it waits behind 'ana'.
  expect(said).toEqual([]);

  // Time enough for the hanging request to be aborted and its batch to be sent again.
  await jest.advanceTimersByTimeAsync(60_000);
  await Promise.all([first, second]);
  expect(said).toEqual(['ana', 'eva']);
  jest.useRealTimers();
});

test('the report of a failed request holds neither the token nor what the customer typed', async () => {
  // Axios hangs the request's config and the response on its error, so the token and the card
  // number are within reach of the reporter.
  const config = {
    headers: { Authorization: 'Bearer secret-token' },
    data: '{"cardNumber":"4111"}',
  } as unknown as InternalAxiosRequestConfig;
  const response = { status: 403, statusText: '', headers: {}, config, data: { token: 'secret-token' } };
  leaveBreadcrumb('Opened the checkout');
  reportError(
    new AxiosError('Request failed with status code 403', 'ERR_BAD_REQUEST', config, {}, response),
    {
      name: 'Pay order',
      context: 'Payment service hooks',
    },
  );
  await sendWaiting();

  const [[sink, [report]]] = delivered() as [[string, [{ name: string; payload: object }]]];
  expect(sink).toBe('errors');
  expect(report).toMatchObject({
    name: 'Pay order',
    payload: {
      context: 'Payment service hooks',
      message: 'Request failed with status code 403',
      status: 403,
      breadcrumbs: [{ message: 'Opened the checkout' }],
    },
  });
  // `toMatchObject` lets further members pass, so the whole report is searched as text, its stack
  // included.
  expect(JSON.stringify(report)).not.toMatch(/secret-token|4111/);
});
