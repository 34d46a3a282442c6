/*
 * Checks how failed reads recover, with a fake clock and a back end played by one mock, ask.
 * Screens mounted on a shared cache write each text they show into seen, while repeatFailedReads
 * runs beside them. The tests switch what ask gives, let time pass, and compare what was shown,
 * how often somebody asked and how often the customer was told.
 */
import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { type PropsWithChildren, useEffect } from 'react';

import { askThroughSilence } from '@/platform/askThroughSilence';
import { getCurrentUser, type IdentityUser, onIdentityChange } from '@/platform/identity';
import { notify } from '@/utils/notify';

import { isOutage, repeatFailedReads } from './outages';
import { buildQueryClient } from './queryClient';
import { RequestError } from './request';

jest.mock('@/platform/identity');
jest.mock('@/platform/documents', () => ({ onConnected: () => () => {} }));
jest.mock('@/utils/notify');

const ana = { uid: 'ana' } as IdentityUser;
/**
 * The async variant lets promises settle between timers. Without it, a read that is awaited
 * between two pauses would never get on.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const ask = jest.fn();
/**
 * Shared by all screens of a test. A render that leaves a screen's text as it was adds nothing.
 */
const seen: string[] = [];

function Screen() {
  const { data, error } = useQuery({
    queryKey: ['menu'],
    queryFn: ask,
    meta: { failure: ['Fetch menu', 'Test'] },
  });
  const text = String(data ?? error?.message);
  useEffect(() => void seen.push(text), [text]);
}

/** A screen that reads something, in an app that repeats what fails. */
function openScreen() {
  const cache = buildQueryClient();
  const end = repeatFailedReads(cache);
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={cache}>{children}</QueryClientProvider>
  );
  const open = () => renderHook(Screen, { wrapper });
  const first = open();
  return {
    openAnother: open,
    // Each test has to call this: it stops the repeating, which would otherwise go on for a query
    // that failed.
    close: () => {
      first.unmount();
      end();
      cache.clear();
    },
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  // The reset above takes away what mocks return. repeatFailedReads calls this result when it
  // ends, so it has to be a function.
  jest.mocked(onIdentityChange).mockReturnValue(() => {});
  seen.length = 0;
});
afterEach(() => jest.useRealTimers());

test('an outage is told once, stays on every screen while it lasts, and is over within ten seconds', async () => {
  ask.mockRejectedValue(new RequestError('Unavailable', 503));
  const app = openScreen();
  await pass(60);
  const second = app.openAnother();
  await pass(60);
  // The first screen goes from no data to the error. The second shows the error at once, without a
  // moment of "undefined".
  expect(seen).toEqual(['undefined', 'Unavailable', 'Unavailable']);
  expect(notify).toHaveBeenCalledTimes(1);

  ask.mockResolvedValue('Papas');
  // Repeated reads are 6 seconds apart, so 8 seconds hold at least one turn. Its data goes into
  // the shared cache and reaches both screens.
  await pass(8);
  expect(seen.slice(3)).toEqual(['Papas', 'Papas']);
  second.unmount();
  app.close();
});

test('a refusal is no outage; what was refused to nobody is asked once there is somebody', async () => {
  ask.mockRejectedValue(new RequestError('Who asks?', 401));
  const app = openScreen();
  await pass(60);
  expect(ask).toHaveBeenCalledTimes(1);

  jest.mocked(getCurrentUser).mockReturnValue(ana);
  jest.mocked(onIdentityChange).mock.calls.forEach(([tell]) => tell(ana));
  await pass(60);
  // One question without an identity, one as ana. The second is refused with 401 too, and the same
  // uid isn't tried again, however long the minute is.
  expect(ask).toHaveBeenCalledTimes(2);
  app.close();
});

test('a question that nobody hears is asked again; a slow answer counts all the same', async () => {
  const answerAfter = (seconds: number) =>
    new Promise<number>((resolve) => setTimeout(() => resolve(seconds), seconds * 1000));
  const answered = jest.fn();

  // The first answer would take an hour, so only a second question, answered after one second, can
  // give 1 within 8.
  ask.mockReturnValueOnce(answerAfter(3600)).mockImplementation(() => answerAfter(1));
  void askThroughSilence<number>(ask).then(answered);
  await pass(8);
  expect(answered).toHaveBeenCalledWith(1);

  // Now only the first question can be answered in time: a 12 proves that it was still listened
  // to.
  ask.mockReset().mockReturnValueOnce(answerAfter(12)).mockReturnValue(answerAfter(3600));
  void askThroughSilence<number>(ask).then(answered);
  await pass(12);
  expect(answered).toHaveBeenLastCalledWith(12);
});

// The code alone doesn't decide: "unavailable" is an outage from Firestore, but not from a social
// sign-in.
test.each([
  ['documents out of reach', { name: 'FirebaseError', code: 'unavailable' }, true],
  ['documents of somebody else', { name: 'FirebaseError', code: 'permission-denied' }, false],
  ['a sign-in that this phone lacks', { name: 'SocialSignInError', code: 'unavailable' }, false],
])('%s: will asking again help?', (_name, failure, expected) => {
  expect(isOutage(failure)).toBe(expected);
});
