/*
 * Checks what stops an order: its size, its lines, and the answer of the back end. The first two
 * checks throw at once and run on small carts with the real engine. The last is asynchronous, so
 * its two requests are mocked and each row supplies both the reply and the alerts left on the
 * cart's benefits.
 */
import { type Cart, type CartProduct } from '@crunvo/records';

import { t } from '@/i18n';
import { getShoppingCart, validateShoppingCart } from '@/platform/cartEngine';

import {
  validateMinMaxValuesCartUtility,
  validateProductsPriceAndAvailability,
  validateShoppingCartUtility,
} from './validation';

jest.mock('@/platform/backEnd', () => ({ buildTessalHeaders: async () => undefined }));
// Only the two requests are faked; reading the lines of a cart stays real.
jest.mock('@/platform/cartEngine', () => ({
  ...jest.requireActual('@crunvo/cart-engine'),
  getShoppingCart: jest.fn(),
  validateShoppingCart: jest.fn(),
}));

/**
 * The line paid with points is added only if `points` isn't 0, as spreading 0 adds nothing. `line`
 * comes last in the product, so it can override availability or prices.
 */
const cartOf = (total: number, points = 0, line: Partial<CartProduct> = {}) => {
  const product = { amount: 1, available: true, prices: { NORMAL: { netPrice: total } }, ...line };
  const paid = { ...product, priceCategory: 'POINTS', prices: { POINTS: { netPrice: points } } };
  return { stores: { 1: { products: { product, ...(points && { paid }) } } } } as unknown as Cart;
};

/**
 * A maximum of 0 sets no limit of its own, so the brand's 50 applies: a cart of 60 is refused with
 * 50.00 in the text.
 */
const limits = { minOrderAmount: 5, maxOrderAmount: 0, vendor: { maxPurchaseValue: 50 } };
const tooLittle = `${t('errors.minOrderAmount')}5.00`;

// With points in the cart, 0 in money passes although the minimum is 5, but 2 in money is refused.
test.each([
  ['a cent less than the least order', limits, cartOf(4.99), tooLittle],
  ['the least order', limits, cartOf(5), undefined],
  ['an order paid with points', limits, cartOf(0, 120), undefined],
  ['an order paid with points and too little money', limits, cartOf(2, 120), tooLittle],
  ["more than the brand's largest order", limits, cartOf(60), `${t('errors.maxOrderAmount')}50.00`],
  ['a large order where nobody names a maximum', { ...limits, vendor: undefined }, cartOf(6000), undefined],
])('%s', (_name, store, cart, refusal) => {
  const check = () => validateMinMaxValuesCartUtility(store, cart);
  if (refusal) expect(check).toThrow(refusal);
  else expect(check()).toBe(true);
});

test('a line that is sold out or has lost its price stops the order', () => {
  const refusal = t('errors.productMustBeDeleted');
  expect(() => validateProductsPriceAndAvailability(cartOf(5))).not.toThrow();
  expect(() => validateProductsPriceAndAvailability(cartOf(5, 0, { available: false }))).toThrow(refusal);
  // Without prices the total of the line is not a number, which the code takes as a lost price.
  expect(() => validateProductsPriceAndAvailability(cartOf(5, 0, { prices: {} as never }))).toThrow(refusal);
});

// The rows fix the order of precedence: restaurant first, then products, then benefits. Among
// products a sold-out one wins even when listed second, and only its name is shown. Products
// without a `message` leave the bare text, with no colon.
test.each([
  ['a closed restaurant', { stores: [{ type: 'IS_OPEN' }], products: [] }, [], t('errors.closedStore')],
  [
    'a place too far away, whatever the products',
    { stores: [{ type: 'OUT_OF_COVERAGE' }], products: [{ type: 'PRICE' }] },
    [],
    t('errors.generalOutOfCoverage'),
  ],
  [
    'products alone',
    { stores: [], products: [{ type: 'PRICE' }] },
    [],
    t('errors.shoppingCartProductsValidation'),
  ],
  [
    'a dish that has sold out, before one that has become dearer',
    {
      stores: [],
      products: [
        { type: 'PRICE', message: 'Papas' },
        { type: 'NOT_AVAILABLE', message: 'Brava' },
      ],
    },
    [],
    `${t('errors.productMustBeDeleted')}: Brava`,
  ],
  ['a benefit, in the words of the back end', undefined, [{ type: 'DAYS', message: 'Hoy no' }], 'Hoy no'],
  ['a benefit without words', undefined, [{ type: 'DAYS' }], `${t('errors.cartBenefitsValidation')}: DAYS`],
  ['nothing', undefined, [], undefined],
])('an order is stopped by %s', async (_name, reply, alerts, refusal) => {
  jest.mocked(validateShoppingCart).mockResolvedValue(reply);
  // The first benefit has no alerts at all, so the search must go on to the second.
  jest.mocked(getShoppingCart).mockResolvedValue({ benefits: [{}, { alerts }] } as unknown as Cart);
  const check = validateShoppingCartUtility(1, 2, true, 'ana');
  // An error object makes Jest compare the whole message, where a string would accept a part of
  // it. A surplus product name therefore fails the row.
  if (refusal) await expect(check).rejects.toThrow(new Error(refusal));
  else await expect(check).resolves.toBeUndefined();
});
