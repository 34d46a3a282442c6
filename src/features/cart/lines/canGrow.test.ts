/*
 * Checks both limits of `canGrow`: the largest order in money, and the units of one product that a
 * customer may have. Each case builds a cart from the line in question and the other lines, then
 * asks whether one unit more is allowed.
 */
import { type Cart, type CartProduct, type Vendor } from '@crunvo/records';

import { canGrow } from './canGrow';

const lineOf = (amount: number, more: Partial<CartProduct> = {}) =>
  ({ productId: '1', amount, prices: { NORMAL: { netPrice: 5, taxes: [] } }, ...more }) as CartProduct;
/**
 * Products are keyed by their place in the list. Keyed by product, two lines of product '1' would
 * fall into one.
 */
const cartOf = (...lines: CartProduct[]) =>
  ({ stores: { 1: { products: Object.fromEntries(lines.entries()) } } }) as unknown as Cart;
const limits = (maxOrderAmount: number, maxPurchaseValue = 0) => ({
  maxOrderAmount,
  vendor: { maxPurchaseValue } as Vendor,
});

const atMost = { maxAmountForSale: 3 };

// One unit costs 5 without taxes: 45 + 5 is just 50 and passes, 45.01 + 5 is over. With `atMost`,
// 1 + 2 units already make 3, while the gift isn't counted and leaves 2.
test.each([
  ['up to the largest order', lineOf(1), [], limits(50), 45, true],
  ['not beyond it', lineOf(1), [], limits(50), 45.01, false],
  ["not beyond the brand's largest order", lineOf(1), [], limits(0, 50), 46, false],
  ['as far as they want where nobody names a largest order', lineOf(1), [], limits(0), 9000, true],
  [
    'not beyond what one customer may have, in all lines',
    lineOf(1, atMost),
    [lineOf(2)],
    limits(0),
    5,
    false,
  ],
  ['beside a gift of the same product', lineOf(2, atMost), [lineOf(1, { benefitId: 7 })], limits(0), 5, true],
])('customers can have more %s', (_name, line, others, store, total, expected) => {
  expect(canGrow(line, cartOf(line, ...others), total, store)).toBe(expected);
});
