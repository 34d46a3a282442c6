/*
 * Pins down when a benefit and a cart go together, and which text a refusal carries. Small
 * builders make a benefit and a one-line cart, and tables run them through the checks of
 * `./benefits`. Expected texts come from the same `t` calls as the code, so rewording a
 * translation breaks nothing here. The rules of the cart engine run for real, so a change in them
 * can fail these tests too.
 */
import { type Benefit, type BenefitType, type Cart, type CartProduct } from '@crunvo/records';

import { t } from '@/i18n';

import {
  isValidBenefitExpirationDate,
  isValidCatalogueInBenefitUtility,
  validateApplyBenefitUtility,
  validateBenefitRules,
  validateProductsFromShoppingCart,
  verifyProductAndBenefitRules,
} from './benefits';

// The platform module is replaced by the real engine package, so cart lines are read by real code
// without what the platform adds.
jest.mock('@/platform/cartEngine', () => jest.requireActual('@crunvo/cart-engine'));

const benefitOf = (type: BenefitType, more: Partial<Benefit> = {}) =>
  ({ benefitId: 7, type, title: 'Papas', ...more }) as Benefit;

/**
 * `discount` also has a suggested price of 7 above its 5, like `fantasy`. The `DISCOUNT_FIXED`
 * rows differ for the two, which shows that `priceBeforeSale` outranks the suggested price.
 */
const prices = {
  normal: { NORMAL: { netPrice: 5 }, SUGGESTED: { netPrice: 0 } },
  fantasy: { NORMAL: { netPrice: 5 }, SUGGESTED: { netPrice: 7 } },
  discount: { NORMAL: { netPrice: 5, priceBeforeSale: 6 }, SUGGESTED: { netPrice: 7 } },
};

/**
 * Three units at 5 make a subtotal of 15, and the limits of 15, 15.01 and 20 further down depend
 * on it.
 */
const cartOf = (priceType: keyof typeof prices = 'normal', more: Partial<Cart> = {}) =>
  ({
    stores: {
      1: { products: { a: { productId: '1', amount: 3, prices: prices[priceType] } as CartProduct } },
    },
    ...more,
  }) as unknown as Cart;

test.each<[keyof typeof prices, BenefitType, boolean]>([
  ['normal', 'PRODUCT', true],
  ['normal', 'ALTER_DELIVERY', true],
  ['fantasy', 'PRODUCT', false],
  ['fantasy', 'ALTER_DELIVERY', false],
  ['fantasy', 'DISCOUNT_FIXED', true],
  ['fantasy', 'DISCOUNT_PERCENTAGE', true],
  ['discount', 'DISCOUNT_FIXED', false],
  ['discount', 'PRODUCT', false],
])('a product with a %s price and a %s benefit can meet: %s', (priceType, type, canMeet) => {
  // Both directions are checked with one expectation: the benefit joining a cart that holds the
  // product, and the product joining a cart that has the benefit. Only the refusal text differs.
  const benefit = benefitOf(type);
  expect(validateProductsFromShoppingCart(benefit, cartOf(priceType))).toEqual({
    benefitShouldBeAdded: canMeet,
    reason: canMeet ? '' : t('coupons.errors.cantApplyCoupon'),
  });
  expect(verifyProductAndBenefitRules({ prices: prices[priceType] } as never, benefit)).toEqual({
    productShouldBeAdded: canMeet,
    reason: canMeet ? '' : t('coupons.errors.cantAddProduct'),
  });
});

test('only a gift may start a cart', () => {
  expect(validateProductsFromShoppingCart(benefitOf('PRODUCT'), undefined).benefitShouldBeAdded).toBe(true);
  expect(validateProductsFromShoppingCart(benefitOf('DISCOUNT_FIXED'), undefined).reason).toBe(
    t('coupons.errors.errorBenefitNoShoppingCart'),
  );
});

// The service is passed as the text '1' while `channelId` is a number, so the second row also
// covers the conversion. A channel of 0 restricts nothing.
test.each([
  ['for pick-up only', 3, t('coupons.pickupOnly')],
  ['for delivery', 1, ''],
  ['for both services', 0, ''],
])('a benefit %s, chosen for a delivery', (_name, channelId, reason) => {
  expect(isValidCatalogueInBenefitUtility('1', benefitOf('PRODUCT', { channelId })).reason).toBe(reason);
});

// The end is exclusive: at exactly 12:00:00 the benefit is over, one second more keeps it alive. A
// missing date counts as expired.
test.each([
  ['2026-12-22T12:00:01Z', true],
  ['2026-12-22T12:00:00Z', false],
  // A day without a time is the last one, and not over before its end.
  ['2026-12-22', true],
  ['2026-12-21', false],
  [undefined, false],
])('a benefit that lasts until %s can be applied at noon of the 22nd: %s', (expirationDate, isValid) => {
  const benefit = { expirationDate } as Benefit;
  expect(isValidBenefitExpirationDate(benefit, new Date('2026-12-22T12:00:00Z')).isValid).toBe(isValid);
});

test('a refused benefit tells what is missing', () => {
  // Months count from zero, so 11 is December. The date is built from local parts because the code
  // asks for the local weekday, which is then 1 in every time zone and misses the rule for day 7.
  const monday = new Date(2026, 11, 21, 12);
  const reasonFor = (rule: object, cart?: Cart) =>
    validateBenefitRules(benefitOf('PRODUCT', { rules: [rule as never] }), cart, monday).reason;
  // No cart is passed, yet the answer is about the day: that rule is worded before the cart is
  // looked at.
  expect(reasonFor({ type: 'DAYS', days: '7' })).toBe(
    t('walletCoupons.benefitDayNotValid', { benefitTitle: 'Papas' }),
  );
  expect(reasonFor({ type: 'TOTAL', totalBill: 20 }, cartOf())).toBe(
    t('walletCoupons.benefitTotalNotValid', { minTotal: '$ 20.00' }),
  );
  expect(reasonFor({ type: 'PRODUCT', externalId: 2, amount: 2, description: 'Cola' }, cartOf())).toBe(
    t('walletCoupons.benefitProductNotValid', { productName: 'Cola', productAmount: 2 }),
  );
  expect(reasonFor({ type: 'TOTAL', totalBill: 20 })).toBe(t('coupons.errors.errorBenefitNoShoppingCart'));
});

/**
 * Its id differs from the default 7, so the benefit under test is found only by a search beyond
 * the first entry.
 */
const applied = benefitOf('PRODUCT', { benefitId: 1 });

// An undefined text means that the benefit is accepted. A discount of 15.01 on products worth 15
// is refused, while 15 may take the whole price away.
test.each<[string, Benefit, Cart | undefined, string | undefined]>([
  ['without a cart', benefitOf('ALTER_DELIVERY'), undefined, t('coupons.errors.errorBenefitNoShoppingCart')],
  [
    'that is applied, if only as the second',
    benefitOf('DISCOUNT_PERCENTAGE'),
    cartOf('normal', { benefits: [applied, benefitOf('DISCOUNT_PERCENTAGE')] }),
    t('coupons.errors.errorAlreadyAppliedBenefit'),
  ],
  [
    'worth more than the products',
    benefitOf('DISCOUNT_FIXED', { discountFixed: '15.01' }),
    cartOf(),
    t('coupons.errors.errorDiscountGreaterSubtotal'),
  ],
  [
    'worth as much as the products',
    benefitOf('DISCOUNT_FIXED', { discountFixed: '15' }),
    cartOf(),
    undefined,
  ],
])('a benefit %s', async (_name, benefit, shoppingCart, description) => {
  const setMessageError = jest.fn();
  const onFinish = jest.fn();
  const isApplied = await validateApplyBenefitUtility({ setMessageError, benefit, onFinish, shoppingCart });
  expect(isApplied).toBe(!description);
  expect(onFinish).toHaveBeenCalledTimes(description ? 1 : 0);
  // When the dialog was never opened there is no first call, and the optional chain yields the
  // undefined that accepted rows expect.
  expect(setMessageError.mock.calls[0]?.[0].errorMessage.description).toBe(description);
});
