/*
 * Sends stored dip choices through `configureProduct` and asks `isConfigured` whether the result
 * can be prepared, with one or two dips allowed per portion.
 */
import { type CartProductQuestion, type ProductDetails } from '@crunvo/records';

import { configureProduct, isConfigured } from '.';

const answerOf = (productId: string) => ({ productId, prices: { NORMAL: { netPrice: 1, grossPrice: 1 } } });

const wings = {
  productId: '7',
  prices: { NORMAL: { netPrice: 5, grossPrice: 5 } },
  questions: [
    { questionId: 'dip', min: 1, max: 2, type: 'QUANTITY', answers: ['ajo', 'miel'].map(answerOf) },
  ],
} as unknown as ProductDetails;

const order = (amount: number, dips: Record<string, number>) => {
  const answers = Object.entries(dips).map(([name, units]) => ({ ...answerOf(name), amount: units }));
  const questionsAndAnswers = [{ questionId: 'dip', answers }] as unknown as CartProductQuestion[];
  return configureProduct(wings, { amount, questionsAndAnswers });
};

// Dips are counted for the whole order and divided by its portions: 3 for 2 portions give 1.5,
// which is within the limits but not whole. The unknown dip is dropped, which leaves 0 where 1 is
// needed.
test.each([
  ['two portions with a dip each', 2, { ajo: 2 }, true],
  ['a portion without its dip', 1, {}, false],
  ['a portion with one dip too many', 1, { ajo: 2, miel: 1 }, false],
  ['two portions that share three dips', 2, { ajo: 3 }, false],
  ['a dip that is no longer made', 1, { trufa: 1 }, false],
])('%s: a kitchen can prepare it or not', (_name, amount, dips, expected) => {
  expect(isConfigured(order(amount, dips))).toBe(expected);
});
