import { groupErrorCodes, type QuestionGroup } from '@crunvo/products';

/** A question without a maximum of its own ends here. */
const mostUnits = 99;

export const errorCode = { max: groupErrorCodes.aboveMax, min: groupErrorCodes.belowMin } as const;

/** How many answers are chosen, each as often as it is wanted. */
export const getGroupAmountHelper = ({ modifiers }: Pick<QuestionGroup, 'modifiers'>): number =>
  modifiers.reduce((sum, { amount }) => sum + amount, 0);

export const isGroupFull = (group: QuestionGroup): boolean =>
  getGroupAmountHelper(group) >= (group.data?.max || mostUnits);

/** Where nothing is left to choose, nobody is asked: the answer is in the product already. */
export const hasOneRequiredAnswer = ({ data, modifiers }: QuestionGroup): boolean =>
  data?.min >= 1 && modifiers.length === 1 && !modifiers[0]?.groups?.length;

/** Whether something is wrong here, or with what was chosen about one of the answers. */
export const hasError = ({ errors, modifiers }: QuestionGroup): boolean =>
  (errors?.length ?? 0) > 0 || modifiers.some(({ groups }) => groups?.some(hasError));
