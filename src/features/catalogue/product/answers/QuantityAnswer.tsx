/*
 * Shows an answer with an amount, and swaps its control according to that amount. At 0 the whole
 * card and a plus button both add the first unit; from 1 on, the card stops reacting and a counter
 * takes over. Either way the new amount goes to the modifier, which hands it back as `amount` on
 * the next render, and the tap is reported.
 */
import { StyleSheet, View } from 'react-native';

import { Counter } from '@/components/global/Counter';
import { Icon } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { type CategoryReference } from '../category';
import { AnswerCard, type AnswerProps, describeAnswer } from './AnswerCard';
import { useSuggestionEvent } from './useSuggestionEvent';

interface QuantityAnswerProps extends AnswerProps {
  category?: CategoryReference;
  /** The question has all the answers that it may have. */
  maxDisabled?: boolean;
}

/** An answer that can be wanted several times. */
export function QuantityAnswer({
  modifier,
  disabled = false,
  maxDisabled = false,
  category,
  children,
}: QuantityAnswerProps) {
  const logTap = useSuggestionEvent(modifier, category);
  // The defaults apply only where the modifier leaves a limit `undefined`; a `max` of 0 stays 0.
  const { amount, min = 0, max = 100 } = modifier;
  // Meant for the first unit only. The counter gets `disabled` and `maxDisabled` apart, because a
  // full question must still let units be taken away.
  const isLocked = disabled || maxDisabled;

  // Receives the new total, not a difference: going from 2 to 3 passes 3.
  const changeHandler = (wanted: number) => {
    modifier.handleChange(wanted);
    logTap();
  };
  // Shared by card and plus button, so both start at 1.
  const addFirst = () => changeHandler(1);

  return (
    <AnswerCard
      modifier={modifier}
      width={160}
      // What holds the counter has no say over its buttons.
      disabled={isLocked && amount === 0}
      onPress={amount === 0 ? addFirst : undefined}
      control={
        amount === 0 ? (
          <Touchable
            aria-label={describeAnswer(modifier)}
            drawnSize={32}
            disabled={isLocked}
            onPress={addFirst}
            style={[styles.add, isLocked && styles.locked]}
          >
            <Icon name="plus" size={18} />
          </Touchable>
        ) : (
          <View role="group" aria-label={describeAnswer(modifier)}>
            <Counter
              initialValue={amount}
              min={min}
              max={max}
              disabled={disabled}
              maxDisabled={maxDisabled}
              onAdd={changeHandler}
              onSubtract={changeHandler}
              customStyle={styles.counter}
            />
          </View>
        )
      }
    >
      {children}
    </AnswerCard>
  );
}

/**
 * `add` is as wide as the `drawnSize` given to its Touchable; change the two together.
 */
const styles = StyleSheet.create({
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderWidth: 1,
    borderRadius: $radius.pill,
    borderColor: $palette.gray3,
    backgroundColor: $palette.white,
  },
  locked: { opacity: 0.4 },
  counter: {
    justifyContent: 'space-between',
    gap: 0,
    width: 110,
    padding: $space.xs,
    borderRadius: $radius.pill,
    backgroundColor: $palette.white,
    ...$shadow.card,
  },
});
