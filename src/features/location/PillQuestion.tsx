/*
 * Draws a question as a radio group with a pill for each answer. No state is kept here: the caller
 * says which answer is selected and changes that in the answer's onPress. PillAnswers can stand
 * alone, with the title only as its spoken label, while PillQuestion hands it the same props and
 * adds a visible heading.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Pill } from '@/components/global/Pill';
import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

interface Answer {
  /**
   * Also the key of its pill, so the answers of one question need different texts.
   */
  text: string;
  isSelected: boolean;
  onPress: () => void;
}

export interface PillQuestionProps {
  title: string;
  answers: Answer[];
  disabled?: boolean;
  /** Marks the selected answer with a tick, too. */
  isTicked?: boolean;
}

/** A pill for each answer, side by side. */
export const PillAnswers = ({ title, answers, disabled, isTicked = false }: PillQuestionProps) => (
  <View style={styles.answers} role="radiogroup" aria-label={title}>
    {answers.map((answer) => (
      <Pill
        key={answer.text}
        {...answer}
        disabled={disabled}
        iconRight={
          isTicked && answer.isSelected ? (color) => <Icon name="check" size={16} color={color} /> : undefined
        }
        style={styles.answer}
      />
    ))}
  </View>
);

/** A question of the chooser, with its answers. */
export const PillQuestion = (props: PillQuestionProps) => (
  <View style={styles.question}>
    <Text style={styles.title} role="heading" {...recordable}>
      {props.title.toUpperCase()}
    </Text>
    <PillAnswers {...props} />
  </View>
);

/**
 * With flex 1 the pills share the row equally, however long their texts are.
 */
const styles = StyleSheet.create({
  question: { gap: $space.l },
  title: { ...$type.subheading, color: $palette.textBlack },
  answers: { flexDirection: 'row', gap: $space.m },
  answer: { flex: 1, paddingHorizontal: $space.s },
});
