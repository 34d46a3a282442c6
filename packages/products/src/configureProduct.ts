import { type CartProduct, type ProductDetails } from '@crunvo/records';

import { type Group, isComplete, listChosen, openQuestions } from './choices';
import { type ConfiguredProduct } from './form';

/**
 * A product as the catalogue has it today, with the choices of a cart line. Answers that are no longer
 * offered are left out, so a line whose totals differ from these can't be ordered as it stands.
 */
export function configureProduct(
  product: ProductDetails,
  { amount, questionsAndAnswers }: Pick<CartProduct, 'amount' | 'questionsAndAnswers'>,
): ConfiguredProduct {
  const groups = openQuestions(product.questions, questionsAndAnswers, amount);
  return { ...product, amount, questionsAndAnswers: listChosen(groups, amount) };
}

const hasWholeUnits = ({ answers }: Group): boolean =>
  answers.every(({ units, groups }) => Number.isInteger(units) && groups.every(hasWholeUnits));

/** Whether a kitchen can prepare a product as it is configured: every question has the answers that it needs. */
export const isConfigured = ({ questions, questionsAndAnswers, amount }: ConfiguredProduct): boolean =>
  openQuestions(questions, questionsAndAnswers, amount).every(
    (group) => isComplete(group) && hasWholeUnits(group),
  );
