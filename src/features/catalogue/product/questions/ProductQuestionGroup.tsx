/*
 * Draws a question with its header, count, errors and a horizontal row of answer cards. The
 * modifier's type picks the card, and a press on it goes straight to that modifier, so no choices
 * are stored here. An answer with questions of its own opens a sheet, in which the same component
 * is drawn again for each of them; that makes the two components here call each other. The only
 * state is which answer's sheet was opened, and whether it is showing.
 */
import { type Modifier, type QuestionGroup } from '@crunvo/products';
import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FlatList } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';

import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { CheckBoxAnswer } from '../answers/CheckBoxAnswer';
import { QuantityAnswer } from '../answers/QuantityAnswer';
import { RadioButtonAnswer } from '../answers/RadioButtonAnswer';
import { type CategoryReference } from '../category';
import { getGroupAmountHelper, hasOneRequiredAnswer, isGroupFull } from './groups';
import { ProductQuestionErrors } from './ProductQuestionErrors';
import { QuestionHeader } from './QuestionHeader';
import { ThirdLevelButton } from './ThirdLevelButton';
import { ThirdLevelSheet } from './ThirdLevelSheet';
import { usePeek } from './usePeek';

/**
 * Handed on whole to `AnswerRow`, so a new prop reaches the row without further wiring.
 */
interface ProductQuestionGroupProps {
  productQuestionGroup: QuestionGroup;
  disabled?: boolean;
  /** The question is about an answer, and stands in a sheet. */
  isThirdLevel?: boolean;
  /** The customer has scrolled as far as this question. */
  isVisible: boolean;
  category?: CategoryReference;
  /** Closes the sheet in which this question stands. */
  onConfirm?: () => void;
}

/**
 * All the cards are given the same props and read what concerns them: `canBeTakenBack` matters to
 * the radio button, `maxDisabled` to the other two. A full radio question thus still lets another
 * answer be chosen.
 */
const answerCards = {
  RADIO: RadioButtonAnswer,
  CHECKBOX: CheckBoxAnswer,
  COUNTER: QuantityAnswer,
  CUSTOMIZED: QuantityAnswer,
};

function AnswerRow({
  productQuestionGroup: group,
  disabled,
  isThirdLevel = false,
  isVisible,
  category,
  onConfirm,
}: ProductQuestionGroupProps) {
  // Keeps the id rather than the modifier, so that each render finds the current one and the open
  // sheet shows fresh amounts.
  const [customizedId, setCustomizedId] = useState<string>();
  // Separate from the id, which stays set on closing: the sheet keeps its content and is merely
  // told that it is no longer visible.
  const [isCustomizing, setIsCustomizing] = useState(false);
  // Called whether or not its styles are used, since a hook may not be skipped between renders.
  const peek = usePeek(isVisible);
  // Three answers are the fewest for which the peek styles apply; two don't get them, nor does any
  // row in a sheet.
  const canPeek = !isThirdLevel && group.modifiers.length > 2;
  // Worked out once for the question; each card decides what being full means for it.
  const maxDisabled = isGroupFull(group);
  // `undefined` until a sheet is first opened, and also if that answer leaves the group, which
  // removes the sheet.
  const customized = group.modifiers.find(({ id }) => id === customizedId);

  const thirdLevelHandler = (id: string) => {
    setCustomizedId(id);
    setIsCustomizing(true);
  };
  // Closes this row's sheet and then the one around it, if there is one. Nested questions receive
  // this function as their `onConfirm`, so closing an inner sheet closes the outer ones with it.
  const confirm = () => {
    setIsCustomizing(false);
    onConfirm?.();
  };

  const renderAnswer = ({ item: modifier }: { item: Modifier }) => {
    // Types come with the data at run time, so one that is not in the table stops here with its
    // name instead of failing inside React.
    const Answer = answerCards[modifier.type];
    if (!Answer) throw new Error(`Modifier of type ${modifier.type} is not handled by any renderer`);
    return (
      <Animated.View style={[styles.answer, canPeek && peek.card]}>
        <Answer
          modifier={modifier}
          disabled={disabled}
          maxDisabled={maxDisabled}
          canBeTakenBack={group.modifiers.length === 1 && !group.required}
          category={category}
        >
          {modifier.groups?.length > 0 && (
            <ThirdLevelButton modifier={modifier} onPress={() => thirdLevelHandler(modifier.id)} />
          )}
        </Answer>
      </Animated.View>
    );
  };

  return (
    <>
      <Animated.View style={canPeek && peek.row}>
        <FlatList
          horizontal
          persistentScrollbar
          data={group.modifiers}
          keyExtractor={({ id }) => id}
          renderItem={renderAnswer}
          contentContainerStyle={styles.answers}
        />
      </Animated.View>
      {customized && (
        <ThirdLevelSheet visible={isCustomizing} onClose={confirm}>
          {customized.groups.map((nested) => (
            <ProductQuestionGroup
              key={nested.id}
              productQuestionGroup={nested}
              isThirdLevel
              isVisible
              onConfirm={confirm}
            />
          ))}
        </ThirdLevelSheet>
      )}
    </>
  );
}

/** One question about a product, or about one of its answers, with everything that can be answered. */
export const ProductQuestionGroup = memo(function ProductQuestionGroup(props: ProductQuestionGroupProps) {
  // Memoized on a shallow comparison: a changed amount is drawn only if some prop is new, so the
  // group has to be replaced rather than altered in place.
  const { productQuestionGroup: group, isThirdLevel = false } = props;
  // With a single required answer there is nothing to decide, so the question is hidden; in a
  // sheet it is shown all the same. The hooks live in `AnswerRow`, so returning early skips none
  // of them.
  if (!isThirdLevel && hasOneRequiredAnswer(group)) return null;
  return (
    <View style={styles.group} role="group" aria-label={group.name}>
      <View style={styles.texts}>
        <View style={styles.header}>
          <QuestionHeader name={group.name} description={group.description} />
          {group.type !== 'COUNTER' && (
            <Text style={styles.count} {...recordable}>
              {`${getGroupAmountHelper(group)}/${group.data?.max}`}
            </Text>
          )}
        </View>
        <ProductQuestionErrors errors={group.errors} {...group.data} />
      </View>
      <AnswerRow {...props} />
    </View>
  );
});

/**
 * The vertical padding of 2 in `answers` matches the 2px ring around a chosen card, which the edge
 * of the scrolling row could otherwise cut off.
 */
const styles = StyleSheet.create({
  group: { gap: $space.m, paddingTop: $space.xl, overflow: 'hidden' },
  texts: { gap: $space.xs, paddingHorizontal: $space.edge },
  header: { flexDirection: 'row', alignItems: 'center', gap: $space.m },
  count: {
    ...$type.smallLabel,
    minWidth: 48,
    paddingVertical: $space.xs,
    paddingHorizontal: $space.m,
    borderRadius: $radius.pill,
    textAlign: 'center',
    backgroundColor: $palette.gray1,
    color: $palette.textBlack,
  },
  // In one row, all are as high as the highest.
  answer: { flexGrow: 1 },
  answers: { gap: $space.m, paddingVertical: 2, paddingHorizontal: $space.edge },
});
