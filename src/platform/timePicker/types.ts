import { type ReactNode } from 'react';
import { type TextStyle } from 'react-native';

/** Asks for an hour and a minute on a 24-hour clock. The day of the times that it gives means nothing. */
export interface TimePickerProps {
  /** Where it starts. */
  value: Date;
  /** Bounds are a help for the customer, no promise: not every phone can draw them. */
  earliest: Date;
  latest?: Date;
  /** Wheels in the page tell each time at which they rest. */
  onChange: (time: Date) => void;
  /** The customer is done, with a time or without. */
  onClose: (time?: Date) => void;
  /** The button below wheels in the page; a dialog has its own. */
  renderConfirm: (confirm: () => void) => ReactNode;
  textStyle: TextStyle;
}
