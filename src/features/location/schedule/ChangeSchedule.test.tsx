/*
 * Checks the choice between picking up immediately and at a scheduled time: it presses the radios,
 * turns the picker, accepts, and then reads the checkout store, the toasts and the analytics
 * mocks. The clock is faked and starts each test at 12:00:20, with a restaurant that is open from
 * 11:00 to 22:00 and needs 15 minutes, so times such as 12:16 can be written out. Tests that need
 * another restaurant put it into the store before they render, or change it inside act.
 */
import { scheduleDays } from '@crunvo/records';
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import Toast from 'react-native-toast-message';

import { logBrazePickupTimeUtility, logPickupTimeUtility } from '@/analytics';
import { storeBuilders } from '@/builders/stores';
import { PICK_UP } from '@/config/services';
import { t } from '@/i18n';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { defaultValues, useCheckoutStore } from '@/stores/useCheckoutStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { isValidPickupTime } from '@/utils/storeHours';

import { ChangeSchedule } from './ChangeSchedule';

jest.mock('@/analytics', () => ({ logPickupTimeUtility: jest.fn(), logBrazePickupTimeUtility: jest.fn() }));

/**
 * Opening hours count in seconds from midnight and may run past it: 25 * 3600 = 90000 is 01:00 of
 * the next day, and 12.25 * 3600 = 44100 is 12:15.
 */
const hour = 3600;
/** It cooks for 15 minutes, from 11:00 on. */
const restaurant = (closesAt: number, isOpen = true) =>
  storeBuilders.buildStore({
    isOpen,
    cookTime: '15',
    timezone: '',
    schedules: scheduleDays.map((day) => ({
      day,
      from: 11 * hour,
      to: closesAt * hour,
      catalogueId: PICK_UP.catalogueId,
    })),
  });

/**
 * Without an offset the time is read as local time, like the clock that the tests set. The day
 * must have one digit, since the zero before it is fixed.
 */
const at = (time: string, day = 5) => new Date(`2026-03-0${day}T${time}`);
let customer: ReturnType<typeof userEvent.setup>;

beforeEach(() => {
  jest.useFakeTimers({ now: at('12:00:20') });
  // The presses wait on timers, which stand still under the fake clock; without this they would
  // never finish.
  customer = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  jest.spyOn(Toast, 'show').mockImplementation();
  jest.mocked(logPickupTimeUtility).mockClear();
  jest.mocked(logBrazePickupTimeUtility).mockClear();
  // The stores outlive a test, so the chosen time, the catalogue and the restaurant are set back
  // here.
  useCheckoutStore.setState(defaultValues);
  useCataloguesStore.getState().setSelectedCatalogue(PICK_UP);
  useStoresStore.setState({ selectedStore: restaurant(22) });
});
afterEach(() => jest.useRealTimers());

const choice = (name: 'common.immediately' | 'common.scheduledTime') =>
  screen.getByRole('radio', { name: t(name) });
/**
 * The picker is found by one of its props and gets the event that the native one would send, in
 * milliseconds. Turning it doesn't settle the time; the tests press accept afterwards.
 */
const turnTo = (time: Date) =>
  fireEvent(screen.UNSAFE_getByProps({ displayIOS: 'spinner' }), 'change', {
    nativeEvent: { timestamp: time.getTime() },
  });
const accept = () => customer.press(screen.getByRole('button', { name: t('common.accept') }));
const getStored = () => useCheckoutStore.getState().selectedPickupTime;

test('the time first proposed is one that the restaurant accepts, and it stays when it is asked for again', async () => {
  const scrollToIt = jest.fn();
  render(<ChangeSchedule onPressPickupCustomTime={scrollToIt} />);
  expect(choice('common.immediately')).toBeChecked();

  await customer.press(choice('common.scheduledTime'));
  // Runs what the press has left waiting, inside act so that the changes are drawn before the
  // checks.
  await act(async () => jest.runOnlyPendingTimers());
  expect(choice('common.scheduledTime')).toBeChecked();
  // 12:00:20 plus 15 minutes is 12:15:20. The minute 12:15 begins before the food is ready, so
  // 12:16 is the first one that fits.
  expect(screen.getByText('12 : 16')).toBeVisible();
  const first = getStored();
  expect(isValidPickupTime(restaurant(22), PICK_UP.catalogueId, first)).toBe(true);
  expect(scrollToIt).toHaveBeenCalledTimes(1);
  expect(logPickupTimeUtility).toHaveBeenLastCalledWith(first, 'SCHEDULED', undefined);
  expect(logBrazePickupTimeUtility).not.toHaveBeenCalled();

  // Five minutes later a new proposal would lie after 12:16, so an unchanged value shows that the
  // second press keeps the first time.
  jest.setSystemTime(at('12:05:00'));
  await customer.press(choice('common.scheduledTime'));
  expect(getStored()).toBe(first);
  expect(logBrazePickupTimeUtility).toHaveBeenCalledWith(first);

  await customer.press(choice('common.immediately'));
  // No stored time is what stands for "immediately".
  expect(getStored()).toBeUndefined();
  expect(screen.queryByText('12 : 16')).toBeNull();
});

// In the second case the picker gives 00:30 of the 5th, which has passed at noon. The restaurant
// closes at 01:00 of the 6th, so the stored time must be 00:30 of the 6th.
test.each([
  ['in the evening', 22, at('19:30:00', 5), at('19:30:00')],
  ['after midnight, which a phone takes for this morning', 25, at('00:30:00'), at('00:30:00', 6)],
])('a time can be chosen: %s', async (_name, closesAt, picked, expected) => {
  useStoresStore.setState({ selectedStore: restaurant(closesAt) });
  render(<ChangeSchedule />);
  await customer.press(choice('common.scheduledTime'));
  turnTo(picked);
  await accept();
  expect(getStored()).toBe(expected.toISOString());
  expect(Toast.show).not.toHaveBeenCalled();
});

// Both ends are refused: 12:15 is too early, and the closing time itself is too late. The message
// names the first and the last minute that fit, so closing at 22:00 gives 21:59, and 01:00 gives
// 00:59.
test.each([
  ['the minute in which the food is ready', 22, '12:15:00', ['12:16', '21:59']],
  ['the moment of closing', 22, '22:00:00', ['12:16', '21:59']],
  ['closing after midnight', 25, '01:00:00', ['12:16', '00:59']],
])(
  'a wrong time is refused with the right ones: %s',
  async (_name, closesAt, picked, [minTime, closeTime]) => {
    useStoresStore.setState({ selectedStore: restaurant(closesAt) });
    render(<ChangeSchedule />);
    await customer.press(choice('common.scheduledTime'));
    // A right time comes first, so the 12:16 expected below shows that a refusal goes back to the
    // stored time and not to the last right one on the picker.
    turnTo(at('19:30:00'));
    turnTo(at(picked));
    await accept();
    const text1 = t('errors.wrongPickupTime', { minTime: minTime!, closeTime: closeTime! });
    expect(Toast.show).toHaveBeenCalledWith({ type: 'error', text1 });
    expect(screen.getByText('12 : 16')).toBeVisible();
    expect(screen.queryByRole('button', { name: t('common.accept') })).toBeNull();
  },
);

test('a time chosen for a kitchen that now closes before it could cook, or has no hours, still opens its picker', async () => {
  render(<ChangeSchedule />);
  await customer.press(choice('common.scheduledTime'));
  // At 21:50 the food is ready at 22:05, past the last minute, 21:59. There is no right time left
  // to name, so the message is another one.
  jest.setSystemTime(at('21:50:00'));
  await accept();
  expect(Toast.show).toHaveBeenCalledWith({ type: 'error', text1: t('errors.verifyYourTime') });

  act(() => useStoresStore.setState({ selectedStore: { ...restaurant(22), schedules: [] } }));
  // The proposal follows the clock even past closing: 21:50 plus 15 minutes, and the next minute,
  // is 22:06.
  await customer.press(screen.getByRole('button', { name: /22:06/ }));
  expect(screen.getByRole('button', { name: t('common.accept') })).toBeVisible();
});

// In the third case the restaurant closes at 12:15:00, and food ordered at 12:00:20 is ready 20
// seconds too late. Immediate pickup is barred as well, not just the scheduled one.
test.each([
  ['is closed', restaurant(22, false)],
  ['isn’t chosen', undefined],
  ['closes before it could cook', restaurant(12.25)],
  ['has no hours today', { ...restaurant(22), schedules: [] }],
])('nothing can be chosen while the restaurant %s', (_name, selectedStore) => {
  useStoresStore.setState({ selectedStore });
  render(<ChangeSchedule />);
  expect(choice('common.immediately')).toBeDisabled();
  expect(choice('common.scheduledTime')).toBeDisabled();
});
