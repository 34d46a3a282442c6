import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useEffectEvent } from 'react';

import { reportError } from '../errorReporter';
import { type TimePickerProps } from './types';

/** Android asks in a dialog of its own, which is open as long as this is shown. */
export function TimePicker({ value, onClose }: TimePickerProps) {
  const open = useEffectEvent((close: (time?: Date) => void) =>
    DateTimePickerAndroid.open({
      mode: 'time',
      display: 'spinner',
      is24Hour: true,
      value,
      onValueChange: (_event, time) => close(time),
      onDismiss: () => close(),
      onError: (error) => {
        reportError(error, { name: 'Open time picker', context: 'Time picker' });
        close();
      },
    }),
  );
  const close = useEffectEvent(onClose);

  // Opened once: opening it again would turn the wheels back under the customer's finger.
  useEffect(() => {
    let isShown = true;
    open((time) => isShown && close(time));
    return () => {
      isShown = false;
      // It fails when the app itself is being closed, and the dialog with it.
      DateTimePickerAndroid.dismiss('time').catch(() => {});
    };
  }, []);
  return null;
}
