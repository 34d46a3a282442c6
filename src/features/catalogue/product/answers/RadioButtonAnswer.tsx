/*
 * Shows an answer of a question in which one choice replaces another. The whole card acts as the
 * radio button, so the circle in its corner is only drawn and has no press handler. A press writes
 * to this answer's modifier alone; clearing the previously chosen one is left to whatever stands
 * behind `handleChange`.
 */
import { StyleSheet } from 'react-native';

import { RadioButton } from '@/components/global/RadioButton';
import { $palette } from '@/styles/palette';

import { type CategoryReference } from '../category';
import { AnswerCard, type AnswerProps } from './AnswerCard';
import { useSuggestionEvent } from './useSuggestionEvent';

interface RadioButtonAnswerProps extends AnswerProps {
  category?: CategoryReference;
  /** A second press takes the answer back: there is no other to choose in its place. */
  canBeTakenBack?: boolean;
}

/** One of several answers that exclude each other. */
export function RadioButtonAnswer({
  modifier,
  disabled,
  category,
  canBeTakenBack = false,
  children,
}: RadioButtonAnswerProps) {
  const logTap = useSuggestionEvent(modifier, category);
  const isChosen = modifier.amount !== 0;

  // The tap is reported even when it changes nothing: pressing a chosen answer passes `false`,
  // which is ignored unless `canBeTakenBack` is set.
  const changeHandler = (isWanted: boolean) => {
    logTap();
    if (isWanted) modifier.handleChange(1);
    else if (canBeTakenBack) modifier.handleChange(0);
  };

  return (
    <AnswerCard
      modifier={modifier}
      role="radio"
      disabled={disabled}
      onPress={() => changeHandler(!isChosen)}
      control={<RadioButton isSelected={isChosen} customStyle={styles.circle} />}
    >
      {children}
    </AnswerCard>
  );
}

const styles = StyleSheet.create({ circle: { backgroundColor: $palette.white } });
