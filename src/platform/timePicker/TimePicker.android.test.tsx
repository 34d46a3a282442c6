/*
 * Renders Android's picker with a mocked dialog and plays the customer by calling the callbacks
 * that the dialog was given.
 */
import { type AndroidNativeProps, DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { render } from '@testing-library/react-native';

import { TimePicker } from './TimePicker.android';

// `dismiss` has to give a promise, since the picker attaches a `catch` to it.
jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: { open: jest.fn(), dismiss: jest.fn(async () => true) },
}));

const noon = new Date(2026, 2, 5, 12);
const picker = (onClose: (time?: Date) => void) => (
  <TimePicker
    value={noon}
    earliest={noon}
    onChange={() => {}}
    onClose={onClose}
    renderConfirm={() => null}
    textStyle={{}}
  />
);

test('the dialog opens once, tells whether a time was chosen, and says nothing after it has gone', () => {
  const onClose = jest.fn();
  // The dialog opens with the first `onClose` and the second comes by a rerender: the calls below
  // must reach the newer one without opening anything again.
  const { rerender, unmount } = render(picker(() => {}));
  rerender(picker(onClose));
  const { open, dismiss } = jest.mocked(DateTimePickerAndroid);
  expect(open).toHaveBeenCalledTimes(1);

  const dialog = open.mock.calls[0]![0] as Required<AndroidNativeProps>;
  dialog.onDismiss();
  expect(onClose).toHaveBeenLastCalledWith(undefined);
  dialog.onValueChange({ nativeEvent: { timestamp: +noon, utcOffset: 0 } }, noon);
  expect(onClose).toHaveBeenLastCalledWith(noon);

  unmount();
  expect(dismiss).toHaveBeenCalledWith('time');
  // A late callback after unmounting: the count stays at the two calls from before.
  dialog.onDismiss();
  expect(onClose).toHaveBeenCalledTimes(2);
});
