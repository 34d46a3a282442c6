/*
 * Runs the countdown on a faked clock and compares the text it shows with the seconds that have
 * passed. The hook starts on mounting, shows one second more than is left, and reports its end one
 * tick after "00:00" appears. A minute therefore takes 62 ticks, and the waits below are chosen
 * around that number.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useCountdown } from './useCountdown';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Moves the timers and Date.now together; the hook needs both, one to tick and the other to
 * measure.
 */
const wait = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
/**
 * Only stop is a prop that rerender can change; the other options stay as they were at the start.
 */
const start = (options?: Partial<Parameters<typeof useCountdown>[0]>) =>
  renderHook(
    ({ stop }: { stop: boolean }) => useCountdown({ durationInput: 1, unit: 'minutes', stop, ...options }),
    { initialProps: { stop: false } },
  );

test('a code’s minute runs down to zero, and its end is told once', async () => {
  const onFinally = jest.fn();
  const { result } = start({ onFinally });
  const shown = [];
  // The checks fall at 0, 1, 2 and 61 seconds. At 61 the rest is -1, which shows "00:00" but does
  // not end yet; the tick at 62 does.
  for (const seconds of [0, 1, 1, 59]) {
    await wait(seconds);
    shown.push(result.current.timeRemaining);
  }
  expect(shown).toEqual(['01:00', '01:00', '00:59', '00:00']);
  expect(onFinally).not.toHaveBeenCalled();
  await wait(100);
  expect(onFinally).toHaveBeenCalledTimes(1);
  expect(result.current.timeRemaining).toBe('00:00');
});

test('a new code starts over when the old one ends', async () => {
  const onFinally = jest.fn(() => countdown.result.current.reset());
  const countdown = start({ onFinally });
  // The end at 62 starts a new minute; ten seconds later 50 are left, shown as 51.
  await wait(62 + 10);
  expect(countdown.result.current.timeRemaining).toBe('00:51');
  // This is second 61 of the second run, one tick before its end, so the count of calls stays at
  // one.
  await wait(51);
  expect(onFinally).toHaveBeenCalledTimes(1);
});

test('a stopped countdown stands still until it is reset, and ends with its screen', async () => {
  const onFinally = jest.fn();
  const { result, rerender, unmount } = start({ onFinally });
  await wait(5);
  rerender({ stop: true });
  await wait(100);
  expect(result.current.timeRemaining).toBe('00:56');
  act(() => result.current.reset());
  // A reset leaves the old text standing until its first tick. That tick comes although stop is
  // still true, because stop acts only when it changes.
  await wait(1);
  expect(result.current.timeRemaining).toBe('01:00');
  unmount();
  await wait(100);
  expect(onFinally).not.toHaveBeenCalled();
});

test('two codes run out each at its own time', async () => {
  const ends = [jest.fn(), jest.fn()];
  start({ onFinally: ends[0] });
  await wait(30);
  const { unmount } = start({ onFinally: ends[1] });
  await wait(10);
  unmount();
  // The first has run 30 + 10 + 22 = 62 seconds and ends here; unmounting the second at 40 must
  // not clear the first one's interval.
  await wait(22);
  expect(ends[0]).toHaveBeenCalledTimes(1);
  expect(ends[1]).not.toHaveBeenCalled();
});

test('a phone that slept shows what is left of the code, or that it has ended', async () => {
  const onFinally = jest.fn();
  const { result } = start({ onFinally });
  // Moves the clock without firing a timer, so the next tick finds the whole gap at once: 41
  // seconds gone leave 19, shown as 20.
  const sleep = (seconds: number) => jest.setSystemTime(Date.now() + seconds * 1000);
  sleep(40);
  await wait(1);
  expect(result.current.timeRemaining).toBe('00:20');
  sleep(600);
  await wait(1);
  expect(result.current.timeRemaining).toBe('00:00');
  expect(onFinally).toHaveBeenCalledTimes(1);
});
