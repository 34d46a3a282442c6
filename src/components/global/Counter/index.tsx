/*
 * Draws the two buttons and the number between them, while `useCounter` holds the number and
 * carries out the steps. The component decides which button is enabled and whether a press runs
 * the immediate or the asynchronous step. The limits are checked twice: here to disable a button,
 * and in the hook to refuse the step.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';

import { t } from '@/i18n';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { Icon } from '../Icon';
import { Touchable } from '../Touchable';
import { type CounterSteps, useCounter } from './useCounter';

export { useCounter } from './useCounter';

export interface CounterProps extends CounterSteps {
  /**
   * This one blocks both buttons; `minDisabled` blocks only minus and `maxDisabled` only plus,
   * each in addition to the limits.
   */
  disabled?: boolean;
  minDisabled?: boolean;
  maxDisabled?: boolean;
  customStyle?: StyleProp<ViewStyle>;
  customTextStyle?: StyleProp<TextStyle>;
  customButtonStyle?: StyleProp<ViewStyle>;
}

/** A tap on a disabled button must not reach the card around the counter. A browser goes by clicks. */
const keepTaps = (isOurs: boolean): object => ({
  // On a phone, the innermost view that wants a touch gets it. An enabled button takes its own, so
  // the row claims only what a disabled one lets through.
  onStartShouldSetResponder: () => isOurs,
  // Clicks bubble up from the button to the card, so the row stops them there. By then an enabled
  // button has already handled its own.
  onClick: (event: { stopPropagation: () => void }) => isOurs && event.stopPropagation(),
});

/** Minus, a number, plus. Steps count at once, or as requests whose result comes back as `initialValue`. */
export function Counter({
  disabled = false,
  minDisabled = false,
  maxDisabled = false,
  customStyle,
  customTextStyle,
  customButtonStyle,
  ...steps
}: CounterProps) {
  const { quantity, loading, add, subtract, addAsync, subtractAsync } = useCounter(steps);
  // These defaults must equal those in `useCounter`. With a higher `max` here, plus would look
  // enabled at a number where the hook refuses the step.
  const { min = 0, max = 100, onAddAsync, onSubtractAsync } = steps;
  // At quantity 0 with `min` 0, minus is disabled and plus is not. A running request disables
  // both, so that steps don't overlap.
  const canSubtract = quantity > min && !disabled && !minDisabled && !loading;
  const canAdd = quantity < max && !disabled && !maxDisabled && !loading;

  const renderButton = (name: 'minus' | 'plus', label: string, isEnabled: boolean, onPress: () => void) => (
    <Touchable
      aria-label={label}
      hitSlop={12}
      disabled={!isEnabled}
      onPress={onPress}
      style={[styles.button, !isEnabled && styles.disabled, customButtonStyle]}
    >
      <Icon name={name} size={18} />
    </Touchable>
  );

  // Each side chooses for itself: giving only `onAddAsync` makes plus a request, while minus still
  // counts at once.
  return (
    <View {...keepTaps(!canSubtract || !canAdd)} style={[styles.row, customStyle]}>
      {renderButton('minus', t('spoken.removeOne'), canSubtract, onSubtractAsync ? subtractAsync : subtract)}
      <Text style={[styles.quantity, customTextStyle]} aria-live="polite">
        {quantity}
      </Text>
      {renderButton('plus', t('spoken.addOne'), canAdd, onAddAsync ? addAsync : add)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.m },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: $palette.gray3,
    backgroundColor: $palette.white,
  },
  disabled: { opacity: 0.4 },
  quantity: {
    ...$type.label,
    fontFamily: 'bold',
    minWidth: $space.xl,
    textAlign: 'center',
    color: $palette.black,
  },
});
