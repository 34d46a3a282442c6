import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';

import { type TimePickerProps } from './types';

/** An iPhone's wheels know one day only: bounds on two days, or in the wrong order, would lock them. */
const fitOneDay = (earliest: Date, latest?: Date) =>
  !latest || (earliest <= latest && earliest.toDateString() === latest.toDateString());

export function TimePicker({
  value,
  earliest,
  latest,
  onChange,
  onClose,
  renderConfirm,
  textStyle,
}: TimePickerProps) {
  const [time, setTime] = useState(value);
  return (
    <>
      <DateTimePicker
        mode="time"
        display="spinner"
        // An iPhone takes the 24-hour clock from the region.
        locale="en-GB"
        themeVariant="light"
        textColor={String(textStyle.color)}
        value={time}
        {...(fitOneDay(earliest, latest) && { minimumDate: earliest, maximumDate: latest })}
        onValueChange={(_event, next) => {
          setTime(next);
          onChange(next);
        }}
      />
      {renderConfirm(() => onClose(time))}
    </>
  );
}
