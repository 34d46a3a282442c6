/*
 * Draws two scrolling wheels, for hours and minutes, and turns their scroll positions into a time.
 * Fingers, clicks and keys all just scroll a wheel; its scroll event alone reports the row in the
 * middle. The picker then changes a copy of the chosen time, renders it and tells the caller, and
 * the confirm button closes with the time shown.
 */
import { type KeyboardEvent, useLayoutEffect, useRef, useState } from 'react';
import { Text, type TextStyle } from 'react-native';

import { t } from '@/i18n';

import { type TimePickerProps } from './types';

/**
 * Ties positions to numbers: row 7 is in the middle when the list is scrolled by 7 × 44 = 308
 * pixels. The styles below must keep to it.
 */
const rowHeight = 44;
const steps: Record<string, number> = { ArrowUp: -1, ArrowDown: 1, PageUp: -5, PageDown: 5 };
const twoDigits = (value: number) => String(value).padStart(2, '0');

interface WheelProps {
  label: string;
  /** It shows the numbers below this one. */
  count: number;
  value: number;
  onChange: (value: number) => void;
  textStyle: TextStyle;
}

/** A list that comes to rest on one of its rows. */
function Wheel({ label, count, value, onChange, textStyle }: WheelProps) {
  const list = useRef<HTMLDivElement>(null);
  // Only the first value places the list. Later ones come from scrolling itself, and setting the
  // position again would disturb a wheel in motion.
  const start = useRef(value);
  // Done before the browser paints, so the wheel doesn't first appear at 0.
  useLayoutEffect(() => {
    if (list.current) list.current.scrollTop = start.current * rowHeight;
  }, []);

  const turnByKey = (event: KeyboardEvent<HTMLDivElement>) => {
    const step = steps[event.key];
    // Other keys, such as Tab, keep what they do in the browser.
    if (!step) return;
    event.preventDefault();
    // The browser stops at both ends of the list, so no bounds are needed here.
    event.currentTarget.scrollTop += step * rowHeight;
  };
  return (
    <div
      ref={list}
      role="spinbutton"
      tabIndex={0}
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={count - 1}
      aria-valuenow={value}
      onKeyDown={turnByKey}
      onScroll={({ currentTarget }) => {
        // The nearest row counts while the wheel still turns: 320 pixels give 7.27 and so row 7,
        // 335 give 7.61 and so row 8.
        const row = Math.round(currentTarget.scrollTop / rowHeight);
        // One row gives many scroll events but is told once. A list pulled beyond its ends can
        // give rows that don't exist.
        if (row !== value && row >= 0 && row < count) onChange(row);
      }}
      style={styles.wheel}
    >
      {Array.from({ length: count }, (_, row) => (
        <div
          key={row}
          aria-hidden
          onClick={() => list.current?.scrollTo({ top: row * rowHeight, behavior: 'smooth' })}
          style={styles.row}
        >
          <Text style={[textStyle, { opacity: row === value ? 1 : 0.35 }]}>{twoDigits(row)}</Text>
        </div>
      ))}
    </div>
  );
}

/** A browser's own time field follows neither the app's look nor its 24-hour clock. */
export function TimePicker({ value, onChange, onClose, renderConfirm, textStyle }: TimePickerProps) {
  const [time, setTime] = useState(value);
  // Both wheels may turn in one frame, and neither may undo the other.
  const chosen = useRef(value);
  // Starts from the ref, as `time` is only renewed by the next render: from 12:00, hour 13 and
  // minute 30 in one frame give 13:30, not 12:30.
  const turn = (change: (time: Date) => void) => {
    // `setHours` and `setMinutes` change a date in place, so a copy keeps the caller's value and
    // the rendered one as they are.
    const next = new Date(chosen.current);
    change(next);
    chosen.current = next;
    setTime(next);
    onChange(next);
  };
  return (
    <>
      <div style={styles.wheels}>
        <div style={{ ...styles.chosen, backgroundColor: String(textStyle.color) }} />
        <Wheel
          label={t('spoken.hour')}
          count={24}
          value={time.getHours()}
          onChange={(hour) => turn((next) => next.setHours(hour))}
          textStyle={textStyle}
        />
        <Text style={textStyle}>:</Text>
        <Wheel
          label={t('spoken.minute')}
          count={60}
          value={time.getMinutes()}
          onChange={(minute) => turn((next) => next.setMinutes(minute))}
          textStyle={textStyle}
        />
      </div>
      {renderConfirm(() => onClose(time))}
    </>
  );
}

/**
 * A wheel shows five rows, 220 pixels. The padding of two rows above and below lets the first and
 * the last number reach the middle: unscrolled, row 0 lies from 88 to 132, around the centre at
 * 110.
 */
const styles = {
  wheels: { position: 'relative', display: 'flex', justifyContent: 'center', alignItems: 'center' },
  chosen: { position: 'absolute', insetInline: 0, height: rowHeight, borderRadius: 12, opacity: 0.06 },
  wheel: {
    position: 'relative',
    width: 88,
    height: 5 * rowHeight,
    paddingBlock: 2 * rowHeight,
    boxSizing: 'border-box',
    overflowY: 'scroll',
    overscrollBehavior: 'contain',
    scrollSnapType: 'y mandatory',
    scrollbarWidth: 'none',
    maskImage: 'linear-gradient(transparent, black 35%, black 65%, transparent)',
  },
  row: {
    display: 'flex',
    justifyContent: 'center',
    alignItems: 'center',
    height: rowHeight,
    scrollSnapAlign: 'center',
    cursor: 'pointer',
  },
} as const;
