import { type CartProduct, type ProductDetails } from '@crunvo/records';

import {
  type Choice,
  choose,
  getAnswerType,
  type Group,
  isAboveMax,
  isBelowMin,
  isComplete,
  listChosen,
  openQuestions,
} from './choices';
import {
  type FormStatus,
  groupErrorCodes,
  type Modifier,
  type ModifiersForm,
  type QuestionGroup,
} from './form';

/** Where a question names no maximum. */
const mostUnits = 99;

/** The question of the product itself under which an answer stands. */
const getTopGroup = ({ group }: Choice): Group => (group.about ? getTopGroup(group.about) : group);

/**
 * Follows how a customer configures a product: `onForm` is told at once and after every change. A cart line
 * starts from its own choices. Gives the function that ends it.
 */
export function registerModifiersForm(
  product: ProductDetails | CartProduct,
  onForm: (form: ModifiersForm) => void,
): () => void {
  const line = 'questionsAndAnswers' in product ? product : undefined;
  const groups = openQuestions(product.questions, line?.questionsAndAnswers, line?.amount);
  let isOpen = true;
  /** What is missing is pointed out once the customer wants to go on, not while they are choosing. */
  let isChecked = false;

  const drawModifier = (choice: Choice): Modifier => {
    const { id, type, units, min, answer, group } = choice;
    const isCounted = type === 'COUNTER' || type === 'CUSTOMIZED';
    return {
      id,
      type,
      amount: units,
      min,
      max: isCounted ? group.question.max || mostUnits : Math.max(min, 1),
      name: answer.name,
      images: answer.images,
      data: {
        ...answer,
        questions: choice.groups.map(({ question, answers }) => ({
          ...question,
          answers: answers.map((nested) => ({ ...nested.answer, amount: nested.units })),
        })),
      },
      groups: choice.groups.map(drawGroup),
      handleChange: (amount) => {
        choose(choice, amount);
        const changed = getTopGroup(choice);
        // The other groups stay the same objects, so that the screen redraws only what changed.
        renderer = renderer.map((drawn, index) => (groups[index] === changed ? drawGroup(changed) : drawn));
        tell();
      },
    };
  };

  const drawGroup = (group: Group): QuestionGroup => {
    const { id, question, answers } = group;
    return {
      id,
      name: question.name,
      description: question.description,
      type: getAnswerType(question),
      data: { min: question.min, max: question.max },
      modifiers: answers.map(drawModifier),
      errors: [
        ...(isAboveMax(group) ? [{ code: groupErrorCodes.aboveMax }] : []),
        ...(isChecked && isBelowMin(group) ? [{ code: groupErrorCodes.belowMin }] : []),
      ],
      status: isComplete(group) ? 'OK' : 'ERROR',
      required: question.min > 0,
    };
  };

  const validate = (): FormStatus => {
    if (groups.every(isComplete)) return 'OK';
    isChecked = true;
    renderer = groups.map(drawGroup);
    tell();
    return 'ERROR';
  };

  const tell = () => {
    if (!isOpen) return;
    onForm({
      renderer,
      product: { ...product, amount: 1, questionsAndAnswers: listChosen(groups) },
      validate,
    });
  };

  let renderer = groups.map(drawGroup);
  tell();
  return () => {
    isOpen = false;
  };
}
