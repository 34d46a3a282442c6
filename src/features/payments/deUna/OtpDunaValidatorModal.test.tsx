/*
 * Opens the dialog as a screen of the app and types codes into it, with a mocked confirmPayment
 * that each test lets succeed or fail. The clock is fake, so five minutes pass at once.
 */
import 'react-native-gesture-handler/jestSetup';

import { act, fireEvent, screen } from '@testing-library/react-native';

import { t } from '@/i18n';
import { go, openApp } from '@/navigation/app.fixture';
import { ReadableError } from '@/utils/failures';

import { OtpDunaValidatorModal } from './OtpDunaValidatorModal';

jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/analytics');
jest.mock('@/utils/notify');

const confirmPayment = jest.fn<Promise<void>, [string]>();
const SendingOrder = () => (
  <OtpDunaValidatorModal
    visible
    onDismiss={() => {}}
    confirmPayment={confirmPayment}
    verifyIncompleteOrders={() => Promise.resolve()}
  />
);

// The fake clock has to be there before the app opens, or the countdown would start on the real
// one.
beforeEach(() => {
  jest.useFakeTimers();
  openApp({ screens: { SendingOrder } });
  go('SendingOrder');
});
afterEach(() => jest.useRealTimers());

/** The dialog itself has the same name. */
const type = (code: string) =>
  act(async () => fireEvent.changeText(screen.getAllByLabelText(t('verifyPhone.titleDuna')).at(-1)!, code));

test('the sixth digit sends a code, and one less takes the answer away', async () => {
  confirmPayment.mockRejectedValueOnce(new ReadableError('Wrong'));
  await type('12345');
  expect(confirmPayment).not.toHaveBeenCalled();
  await type('123456');
  expect(confirmPayment).toHaveBeenCalledWith('123456');
  expect(screen.getByText('Wrong')).toBeTruthy();
  // Nothing is sent for five digits, so the message can only go because of the typing itself.
  await type('12345');
  expect(screen.queryByText('Wrong')).toBeNull();
});

test('after five minutes a code has expired, and can be tried all the same', async () => {
  // That is 303,000 ms: the whole life of the code and three seconds more, so that the last tick
  // has surely come.
  act(() => jest.advanceTimersByTime(5 * 60_000 + 3000));
  expect(screen.getByText(t('verifyPhone.expires'))).toBeTruthy();
  confirmPayment.mockResolvedValueOnce();
  await type('654321');
  expect(confirmPayment).toHaveBeenLastCalledWith('654321');
  expect(screen.queryByText(t('verifyPhone.expires'))).toBeNull();
});
