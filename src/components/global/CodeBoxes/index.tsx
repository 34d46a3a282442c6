/*
 * Shows a code of digits in separate boxes and, in a second component, the outcome of checking it.
 * The boxes are only drawn: typing goes to one transparent text input that lies over them, and its
 * cleaned text goes to the caller, who passes it back as `code`. The only state kept here is
 * whether that input has the focus. Checking the code is left to the caller, who hands the result
 * to `CodeResult`.
 */
import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';

import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { Icon } from '../Icon';
import { Spinner } from '../Spinner';

/**
 * Sets both the number of boxes and where the typed text is cut, so the two can't drift apart.
 */
export const codeLength = 6;

export interface CodeBoxesProps {
  /** What kind of code is asked for, for those who can't see the text above. */
  label: string;
  /**
   * The boxes read it character by character; a position that isn't filled yet shows a dash.
   */
  code: string;
  /** Told the whole code after each change. */
  onChange: (code: string) => void;
  disabled?: boolean;
}

/** One box for each digit of a code that the customer was sent. They lie under a single entry. */
export function CodeBoxes({ label, code, onChange, disabled = false }: CodeBoxesProps) {
  const [isFocused, setIsFocused] = useState(false);
  // The box to be marked as the one that is filled next. With `123` it is index 3, the fourth box;
  // with all six digits the cap keeps the mark on the last box instead of past the end.
  const next = Math.min(code.length, codeLength - 1);
  // Other characters are removed before the text is cut: a pasted `12-34 567` becomes `1234567`
  // and then `123456`. Cutting first would leave only `1234`. The boxes are hidden from screen
  // readers, because the input carries the label and the value.
  return (
    <View style={styles.row}>
      {Array.from({ length: codeLength }, (_, index) => (
        <View
          key={index}
          style={[styles.box, isFocused && index === next && styles.next, disabled && styles.disabled]}
          aria-hidden
        >
          <Text style={[styles.digit, !code[index] && styles.empty]}>{code[index] ?? '-'}</Text>
        </View>
      ))}
      <TextInput
        aria-label={label}
        value={code}
        onChangeText={(text) => onChange(text.replace(/\D/g, '').slice(0, codeLength))}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        editable={!disabled}
        caretHidden
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        autoComplete="one-time-code"
        style={styles.entry}
      />
    </View>
  );
}

export interface CodeResultProps {
  isLoading: boolean;
  /** Absent as long as there is no answer. */
  isCorrect: boolean | undefined;
  errorMessage: string;
}

/** What became of a code. */
export function CodeResult({ isLoading, isCorrect, errorMessage }: CodeResultProps) {
  // The comparison with `false` is strict because `undefined` means that no answer has come; a
  // plain negation would show the failure before anything was checked. The spinner depends on
  // `isLoading` alone, so it joins an earlier result that the caller hasn't cleared.
  return (
    <View style={styles.result} aria-live="polite">
      {isLoading && <Spinner />}
      {isCorrect && <Icon name="success" size={28} color={$palette.textGreen} />}
      {isCorrect === false && (
        <>
          <Icon name="failure" size={28} color={$palette.red2} />
          <Text style={styles.error} role="alert" {...recordable}>
            {errorMessage}
          </Text>
        </>
      )}
    </View>
  );
}

/**
 * `result` keeps its 56 points while empty, so an icon of 28 points doesn't push down what lies
 * below when it appears.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: $space.s },
  box: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: 52,
    height: 60,
    borderWidth: 1,
    borderColor: $palette.gray2,
    borderRadius: $radius.small,
    backgroundColor: $palette.white,
  },
  next: { borderColor: 'transparent', boxShadow: `0 0 0 2px ${$palette.black2}` },
  disabled: { backgroundColor: $palette.gray2 },
  digit: { ...$type.heading, color: $palette.textBlack },
  empty: { color: $palette.gray3 },
  entry: { ...StyleSheet.absoluteFill, opacity: 0 },
  result: { alignItems: 'center', gap: $space.s, minHeight: 56 },
  error: { ...$type.small, textAlign: 'center', color: $palette.red2 },
});
