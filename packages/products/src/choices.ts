import {
  type CartProductAnswer,
  type CartProductQuestion,
  type Prices,
  type ProductAnswer,
  type ProductQuestion,
} from '@crunvo/records';

import { type AnswerType } from './form';
import { addAmounts } from './money';

/** A question with what has been chosen there so far. */
export interface Group {
  id: string;
  question: ProductQuestion;
  answers: Choice[];
  /** The answer about which this question asks. */
  about?: Choice;
}

/** An answer, and how often it is chosen for one unit of what it belongs to. */
export interface Choice {
  id: string;
  answer: ProductAnswer;
  type: AnswerType;
  units: number;
  /** The fewest units once it is chosen: an only answer has to fill its question by itself. */
  min: number;
  group: Group;
  groups: Group[];
}

export function getAnswerType(question: ProductQuestion, own?: ProductAnswer): AnswerType {
  const { type, min, max, answers } = question;
  const named = type ?? own?.renderType;
  if (named) return named === 'QUANTITY' ? 'COUNTER' : named;
  // More units than there are answers: some are wanted several times.
  if (max > answers.length) return 'COUNTER';
  // A chosen radio can't be taken back, so one that may be left out is a check box.
  return min === 1 && max === 1 ? 'RADIO' : 'CHECKBOX';
}

/** The questions of a product, or of one of its answers, with what a cart line has chosen there. */
export function openQuestions(
  questions: ProductQuestion[],
  chosen: CartProductQuestion[] = [],
  unitsOfOwner = 1,
  about?: Choice,
): Group[] {
  return questions.map((question, position) => {
    const group: Group = {
      id: `${about?.id ?? ''}/${position}-${question.questionId}`,
      question,
      answers: [],
      about,
    };
    const chosenAnswers = chosen.find(({ questionId }) => questionId === question.questionId)?.answers;
    group.answers = question.answers.map((answer, place) => {
      const isOnly = question.answers.length === 1;
      const stored = chosenAnswers?.find(({ productId }) => productId === answer.productId);
      const choice: Choice = {
        id: `${group.id}/${place}-${answer.productId}`,
        answer,
        type: getAnswerType(question, answer),
        units: (stored?.amount ?? 0) / (unitsOfOwner || 1),
        min: isOnly ? question.min : 0,
        group,
        groups: [],
      };
      choice.groups = openQuestions(
        answer.questions ?? [],
        stored?.questionsAndAnswers,
        stored?.amount,
        choice,
      );
      // Nobody is asked where there is nothing to choose.
      if (isOnly && !about && choice.groups.length === 0) choice.units ||= question.min;
      return choice;
    });
    return group;
  });
}

const clear = (choice: Choice): void => {
  choice.units = 0;
  choice.groups.flatMap(({ answers }) => answers).forEach(clear);
};

export function choose(choice: Choice, units: number): void {
  if (!(units > 0)) return clear(choice);
  const { answers, about } = choice.group;
  if (choice.type === 'RADIO') answers.filter((other) => other !== choice).forEach(clear);
  choice.units = Math.max(units, choice.min);
  // Whoever wants ice in the cola wants the cola.
  if (about?.units === 0) choose(about, 1);
}

const isChosen = ({ units }: Choice) => units > 0;

const countUnits = ({ answers }: Group): number => answers.reduce((sum, { units }) => sum + units, 0);

export const isAboveMax = (group: Group) => group.question.max > 0 && countUnits(group) > group.question.max;

/** Questions about an answer matter only once that answer is chosen. */
export const isBelowMin = (group: Group) =>
  group.about?.units !== 0 && countUnits(group) < group.question.min;

export const isComplete = (group: Group): boolean =>
  !isAboveMax(group) && !isBelowMin(group) && group.answers.every(({ groups }) => groups.every(isComplete));

/** An answer's price with everything that was chosen about it. */
function getPrices({ answer, groups }: Choice): Prices {
  const extras = groups
    .flatMap(({ answers }) => answers)
    .filter(isChosen)
    .map((extra) => ({ units: extra.units, price: getPrices(extra).NORMAL }));
  if (extras.length === 0) return answer.prices;
  const { NORMAL } = answer.prices;
  return {
    ...answer.prices,
    NORMAL: {
      ...NORMAL,
      netPrice: addAmounts(NORMAL.netPrice, ...extras.map(({ units, price }) => price.netPrice * units)),
      grossPrice: addAmounts(
        NORMAL.grossPrice,
        ...extras.map(({ units, price }) => price.grossPrice * units),
      ),
    },
  };
}

/** The chosen answers as a cart line carries them: counted for all units of what they belong to. */
export function listChosen(groups: Group[], unitsOfOwner = 1): CartProductQuestion[] {
  return groups
    .map(({ question, answers }) => ({
      ...question,
      answers: answers.filter(isChosen).map((choice): CartProductAnswer => {
        const amount = choice.units * unitsOfOwner;
        return {
          ...choice.answer,
          prices: getPrices(choice),
          amount,
          questionId: question.questionId,
          priceCategory: 'NORMAL',
          comment: '',
          questionsAndAnswers: listChosen(choice.groups, amount),
        };
      }),
    }))
    .filter(({ answers }) => answers.length > 0);
}
