import { type BaseProduct, type CartProductQuestion, type PriceCategory } from '@crunvo/records';

import { addAmounts } from './money';

/** A product of the menu, a configured one or a line of the cart. */
export type PricedProduct = Pick<BaseProduct, 'prices'> & {
  amount?: number;
  questionsAndAnswers?: CartProductQuestion[];
};

export interface ProductTotals {
  /** The asked units with their chosen answers. Not a number when the product has no price any more. */
  netPrice: number;
  /** One unit with its chosen answers. */
  unitNetPrice: number;
  /** The taxes inside `netPrice`. */
  totalTaxes: number;
}

const getTax = ({ netPrice, grossPrice = netPrice }: PriceCategory) => netPrice - grossPrice;

/**
 * What some units of a product cost. The answers of a line are counted for all its units together. An
 * answer's price holds what was chosen about it, so nobody has to look deeper than the first questions.
 */
export function getProductTotals(product: PricedProduct, amount = 1): ProductTotals {
  const answers = (product.questionsAndAnswers ?? []).flatMap((question) => question.answers);
  const addUp = (units: number, read: (price: PriceCategory) => number) =>
    addAmounts(
      product.prices?.NORMAL ? read(product.prices.NORMAL) * units : NaN,
      ...answers.map((answer) =>
        answer.prices?.NORMAL
          ? (read(answer.prices.NORMAL) * answer.amount * units) / (product.amount || 1)
          : 0,
      ),
    );

  return {
    netPrice: addUp(amount, ({ netPrice }) => netPrice),
    unitNetPrice: addUp(1, ({ netPrice }) => netPrice),
    totalTaxes: addUp(amount, getTax),
  };
}
