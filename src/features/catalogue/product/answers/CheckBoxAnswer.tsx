/*
 * Shows an answer that can be switched on and off independently of the others. The card and the
 * check box in its corner lead to the same handler, which writes 1 or 0 to the modifier and then
 * reports the tap.
 */
import { StyleSheet } from 'react-native';

import { CheckBox } from '@/components/global/CheckBox';
import { $palette } from '@/styles/palette';

import { type CategoryReference } from '../category';
import { AnswerCard, type AnswerProps, describeAnswer } from './AnswerCard';
import { useSuggestionEvent } from './useSuggestionEvent';

interface CheckBoxAnswerProps extends AnswerProps {
  category?: CategoryReference;
  /** The question has all the answers that it may have. */
  maxDisabled?: boolean;
}

/** One of several answers that go together. */
export function CheckBoxAnswer({
  modifier,
  disabled = false,
  maxDisabled = false,
  category,
  children,
}: CheckBoxAnswerProps) {
  const logTap = useSuggestionEvent(modifier, category);
  const isChosen = modifier.amount !== 0;
  // A full question locks only what isn't chosen. With two of at most two chosen, the third is
  // locked, while either of the two can still be unchecked to make room.
  const isLocked = disabled || (!isChosen && maxDisabled);

  // Takes the wanted state, not a toggle: the card passes the opposite of the current one, the
  // check box its own value.
  const changeHandler = (isWanted: boolean) => {
    modifier.handleChange(isWanted ? 1 : 0);
    logTap();
  };

  return (
    <AnswerCard
      modifier={modifier}
      disabled={isLocked}
      onPress={() => changeHandler(!isChosen)}
      control={
        <CheckBox
          active={isChosen}
          disabled={isLocked}
          label={describeAnswer(modifier)}
          customStyle={!isChosen && styles.box}
          onPress={changeHandler}
        />
      }
    >
      {children}
    </AnswerCard>
  );
}

const styles = StyleSheet.create({ box: { backgroundColor: $palette.white } });
