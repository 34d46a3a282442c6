/*
 * Checks what is derived from an order record: payment method, subtotal, discounts, product texts
 * and the cashier's number. The records hold just the fields a case needs, so the tests also show
 * how missing parts are treated.
 */
import { type Order, type OrderLine } from '@crunvo/records';

import {
  getCodeToShowFromSeqId,
  getDiscountFromOrderProducts,
  getDiscountsFromOrder,
  getOrderProducts,
  getPaymentMethodId,
  getSubtotalFromOrderDetails,
  showModifiersUtility,
} from './orders';

/** Records of the back end come with gaps. */
const order = (shoppingCart: object, more: object = {}) => ({ shoppingCart, ...more }) as unknown as Order;
const orderOf = (...products: object[]) => order({ stores: [{ products }] });

const [paid, rejected] = [
  { paidPaymentMethods: [{ payment_method_id: 1 }] },
  { rejectedPaymentMethods: [{ payment_method_id: 34 }] },
];
// The rows follow the order of preference: a paid method wins, then the first retry, then a
// rejected one, then 0. A retry whose method is null is passed over.
test.each([
  ['cash after a card that was refused', { ...rejected, ...paid }, 1],
  ['an attempt that has no answer yet', { ...rejected, allRetries: [{ payment_method: { id: 10 } }] }, 10],
  ['only a refused card', { ...rejected, allRetries: [{ payment_method: null }] }, 34],
  ['nothing', {}, 0],
])('an order was paid with %s', (_name, cart, expected) => {
  expect(getPaymentMethodId(order(cart))).toBe(expected);
});

/**
 * The amount counts for the whole line: 3 on a line of three burgers is one slice each.
 */
const cheese = (amount: number) => ({
  productName: 'Queso',
  billAnswer: { amount },
  additionalInfo: { prices: { normal: { net_price: 0.1 } } },
});
const burgers = {
  billProduct: { amount: 3 },
  questionsAndAnswers: [{ answers: [cheese(3), { productName: 'Sin cebolla' }] }, {}],
  additionalInfo: {
    prices: { normal: { net_price: 0.8, price_before_sale: 0.9 }, suggested: { net_price: 1 } },
  },
};

// One burger is the suggested 1 plus 0.1 of cheese, and three make 3.3. Plain floating point would
// leave a tiny remainder, so the exact match depends on rounding. The empty line adds 0.
test('extras count for the whole line, and a sum of cents stays one', () => {
  expect(getSubtotalFromOrderDetails(orderOf(burgers, {}))).toBe(3.3);
  // An answer without a billed amount keeps the two spaces after its name.
  expect(showModifiersUtility(burgers.questionsAndAnswers as never)).toBe('Queso  x 3, Sin cebolla  ');
});

test('what is saved counts from the price before the sale, although the suggested one is shown', () => {
  // 0.9 less 0.8, three times, is 0.3; counting from the suggested 1 would give 0.6.
  expect(getDiscountFromOrderProducts([burgers as unknown as OrderLine])).toBe(0.3);
});

// One entry in the shipping discounts is enough, even an empty one, for the product's discount to
// be ignored. The products have no prices, so no line for lowered prices joins the result.
test('a free delivery is the discount, whatever the products say', () => {
  const normal = { discounts: [{ type: 'DISCOUNT_FIXED', value_fixed: 2 }] };
  const cart = { stores: [{ products: [{ additionalInfo: { bill_product_and_answers: { normal } } }] }] };
  const shippingCost = { discounts: [{}], discount_net_price: 1.5 };
  expect(getDiscountsFromOrder(order(cart))).toMatchObject([{ type: 'DISCOUNT_FIXED', amount: -2 }]);
  expect(getDiscountsFromOrder(order(cart, { shippingCost }))).toMatchObject([
    { type: 'ALTER_DELIVERY', amount: -1.5 },
  ]);
  // An order without a cart gives an empty list; undefined is kept for no order at all.
  expect(getDiscountsFromOrder(order({}))).toEqual([]);
});

// The pattern needs decimals, so "$5" stays in the text. The space before the removed bracket
// stays too.
test('regular prices are no part of what was ordered', () => {
  const describe = (description: string) => ({ additionalInfo: { description } });
  const products = [describe('Combo A (PVP Reg: $5.50)'), describe('Cola (PVP Reg: $5)')];
  expect(getOrderProducts(orderOf(...products))).toBe('Combo A ,Cola (PVP Reg: $5)');
});

// Only the part before the dash is converted, which drops leading zeros. Letters in it give NaN,
// while an empty sequence is never converted.
test.each([
  ['0000123456-123456', 123456],
  ['0012', 12],
  ['EC12-3', NaN],
  ['', undefined],
])('the cashier types the number of "%s"', (sequence, code) => {
  expect(getCodeToShowFromSeqId(sequence)).toBe(code);
});
