import { type CartProduct, type ProductDetails } from '@crunvo/records';

import { listChosen, openQuestions } from './choices';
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
