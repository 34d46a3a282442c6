/*
 * Checks how a cart's lines merge, split and survive a repeated request, how benefits change what
 * is paid, and how cash is rounded and taxed. The line functions return a new cart, so the tests
 * feed one result into the next and read it back through `getShoppingCartProducts` and
 * `getShoppingCartTotal`. The time is handed in as `now` and not read from a clock, which lets
 * timestamps be compared exactly.
 */
import { type Benefit, type BenefitRule, type Cart } from '@crunvo/records';

import { benefitOf, deliveryOf, emptyCart, productOf, storeOf } from './fixtures';
import {
  addLine,
  applyBenefit,
  findUnmetRule,
  getAmountToPay,
  getPaymentTaxes,
  getShoppingCartProducts,
  getShoppingCartTotal,
  removeBenefit,
  removeLine,
  replaceLine,
  settleCart,
  subtractFromLine,
} from '.';

const now = '2026-12-22T12:00:00.000Z';
const store = storeOf();

type Seed = Parameters<typeof productOf>[0];

const add = (cart: Cart, seed?: Seed, amount = 1, comment?: string) =>
  addLine(cart, productOf(seed), { amount, store, comment }, now);
const lines = (cart: Cart) => getShoppingCartProducts(cart);
const amounts = (cart: Cart) => lines(cart).map(({ amount }) => amount);

describe('a line', () => {
  const bacon: Seed = { extras: { Tocino: [2, 0.5] } };

  // One unit of the first seed is followed by two of the second: [3] means that their hashes were
  // equal, [1, 2] that something in the hash kept them apart.
  test.each<[string, Seed, Seed, string | undefined, number[]]>([
    ['grows with an equal one', bacon, bacon, undefined, [3]],
    ['stays apart from one with other extras', bacon, { extras: { Tocino: [1, 0.5] } }, undefined, [1, 2]],
    ['stays apart from another wish to the kitchen', bacon, bacon, 'Sin sal', [1, 2]],
    ['stays apart from another product', bacon, { ...bacon, id: '2' }, undefined, [1, 2]],
  ])('%s', (_name, first, second, comment, expected) => {
    expect(amounts(add(add(emptyCart(), first), second, 2, comment))).toEqual(expected);
  });

  // Stored extras count for the whole line: 2 per unit make 6 at 3 units, 8 at 4 and 2 at 1. The
  // hash divides them by the units again, so the one read at 3 units still finds the line later.
  test('has its extras counted for all units, however it grows and shrinks', () => {
    let cart = add(emptyCart(), bacon, 3);
    const [line] = lines(cart);
    const extras = () => lines(cart)[0]?.questionsAndAnswers[0]?.answers[0]?.amount;
    expect(extras()).toBe(6);
    cart = addLine(cart, line!, { amount: 1, store }, now);
    expect([amounts(cart), extras()]).toEqual([[4], 8]);
    cart = subtractFromLine(cart, line!.hash, 3, now);
    expect([amounts(cart), extras()]).toEqual([[1], 2]);
    expect(getShoppingCartTotal(cart).total).toBe(6);
    expect(subtractFromLine(cart, line!.hash, 1, now).stores).toEqual({});
  });

  // The extra field survives because lines are built by spreading the product: 2 units grow to 3,
  // are edited to 4 and shrink to 3.
  test('keeps what only the platform understands, however it changes', () => {
    const unknown = { kitchenCode: 'K7' };
    const cart = addLine(emptyCart(), { ...productOf(), ...unknown }, { amount: 2, store }, now);
    const [line] = lines(cart);
    const grown = addLine(cart, line!, { amount: 1, store }, now);
    const edited = replaceLine(grown, { ...line!, comment: 'Sin sal' }, { amount: 4, store }, now);
    // The new comment has changed the hash, so it must be read from the edited cart.
    expect(lines(subtractFromLine(edited, lines(edited)[0]!.hash, 1, now))).toMatchObject([
      { ...unknown, amount: 3, comment: 'Sin sal' },
    ]);
  });

  test('keeps its place when it is edited, and joins a line that it now equals', () => {
    const cart = add(add(emptyCart(), bacon, 2), { id: '2' });
    const old = lines(cart)[0]!;
    // The `hash` handed in only says which line to take out; the new one is computed from the
    // contents. `createdAt` has to come along too, or the edit would stamp 13:00 on it.
    const edited = replaceLine(
      cart,
      { ...productOf(), hash: old.hash, createdAt: old.createdAt },
      { amount: 3, comment: '', store },
      '2026-12-22T13:00:00.000Z',
    );
    expect(lines(edited).find(({ productId }) => productId === '1')).toMatchObject({
      amount: 3,
      createdAt: now,
    });
    const other = lines(edited).find(({ productId }) => productId === '2')!;
    // Product 2 is edited into product 1, whose 3 units take in the 2 new ones.
    const joined = replaceLine(
      edited,
      { ...productOf(), hash: other.hash },
      { amount: 2, comment: '', store },
      now,
    );
    expect(amounts(joined)).toEqual([5]);
  });

  test('counts once when it is added again because the answer was lost, whatever was changed meanwhile', () => {
    const before = add(add(emptyCart(), bacon), { id: '2' }, 2);
    const addAgain = (cart: Cart, seed: Seed, amount: number) =>
      addLine(cart, productOf(seed), { amount, store, attempt: 'first' }, now);
    const arrived = addAgain(before, bacon, 3);
    expect(amounts(arrived)).toEqual([4, 2]);
    expect(amounts(addAgain(arrived, bacon, 3))).toEqual([4, 2]);
    // Same attempt, other contents: its 3 units are first taken back from the bacon line, 4 to 1,
    // then 1 is added to product 2, making 3. The next call moves that unit on to product 3.
    const changed = addAgain(arrived, { id: '2' }, 1);
    expect(amounts(changed)).toEqual([1, 3]);
    expect(amounts(addAgain(changed, { id: '3' }, 1))).toEqual([1, 2, 1]);

    const [old] = lines(before);
    const edit = (cart: Cart) =>
      replaceLine(
        cart,
        { ...old!, amount: 1 },
        { amount: 5, comment: 'Sin sal', store, attempt: 'edit' },
        now,
      );
    // In the second pass the old hash finds nothing to remove; undoing the attempt takes the 5
    // units away before they are added again.
    expect(amounts(edit(edit(before))).sort()).toEqual([2, 5]);
  });
});

describe('a benefit', () => {
  // The products cost 2 x (7.35 + 0.6) + 0.1 = 16 and the delivery 2.5, so 18.5 is due without a
  // benefit.
  const cart = add(add(emptyCart(deliveryOf(2.5)), { net: 7.35, extras: { Queso: [1, 0.6] } }, 2), {
    id: '2',
    net: 0.1,
  });

  // Discounts touch the products only: 50 off still leaves the delivery of 2.5, and 15% of 16 is
  // 2.4. A free delivery isn't counted in `totalDiscounts`.
  test.each<[string, Benefit, Partial<ReturnType<typeof getShoppingCartTotal>>]>([
    [
      'takes an amount off',
      benefitOf('DISCOUNT_FIXED', { discountFixed: '3' }),
      { total: 15.5, totalDiscounts: 3 },
    ],
    [
      'never gives back more than the products cost',
      benefitOf('DISCOUNT_FIXED', { discountFixed: '50' }),
      { total: 2.5 },
    ],
    [
      'takes a part off, to the cent',
      benefitOf('DISCOUNT_PERCENTAGE', { discountPercentage: 15 }),
      { total: 16.1, totalDiscounts: 2.4 },
    ],
    [
      'makes the delivery free',
      benefitOf('ALTER_DELIVERY'),
      { total: 16, shippingCost: 0, totalDiscounts: 0 },
    ],
  ])('%s, and gives it all back when it goes', (_name, benefit, expected) => {
    const applied = applyBenefit(cart, benefit, { now });
    expect(getShoppingCartTotal(applied)).toMatchObject(expected);
    expect(getShoppingCartTotal(removeBenefit(applied, benefit.benefitId))).toEqual(
      getShoppingCartTotal(cart),
    );
  });

  test('gives a free delivery in the place of a discount, and the other way round', () => {
    const free = benefitOf('ALTER_DELIVERY', { benefitId: 1 });
    const fixed = benefitOf('DISCOUNT_FIXED', { benefitId: 2, discountFixed: '1' });
    const first = applyBenefit(cart, free, { now });
    // The cost before the benefit stays in `discountNetPrice`; once the discount takes over, 2.5
    // is the total again.
    expect(first.shippingCost).toMatchObject({ total: 0, discountNetPrice: 2.5 });
    const second = applyBenefit(first, fixed, { now });
    expect([second.shippingCost?.total, second.benefits?.length]).toEqual([2.5, 1]);
  });

  test('brings a gift that costs nothing but its extras, and leaves with it', () => {
    const gift = {
      product: productOf({ id: '9', net: 4, suggested: 6, extras: { Queso: [1, 0.6] } }),
      store,
    };
    const given = applyBenefit(cart, benefitOf('PRODUCT'), { gift, now });
    // 18.5 plus 0.6 for the gift's extras; its own price isn't charged.
    expect(getShoppingCartTotal(given).total).toBe(19.1);
    const line = lines(given).find(({ productId }) => productId === '9');
    expect(line).toMatchObject({ amount: 1, benefitId: 77 });
    // Bought, the same product stays beside the gift, because `benefitId` is part of the hash.
    expect(amounts(add(given, { id: '9', net: 4, extras: { Queso: [1, 0.6] } }))).toEqual([2, 1, 1, 1]);
    expect(removeLine(given, line!.hash)).toMatchObject({ benefits: [] });
    expect(lines(removeBenefit(given, 77))).toHaveLength(2);
  });

  const rule = (type: BenefitRule['type'], more: Partial<BenefitRule>): BenefitRule => ({ type, ...more });
  const productA = rule('PRODUCT', { externalId: 1, amount: 3, description: 'A' });
  const productB = rule('PRODUCT', { externalId: '5', amount: 1, description: 'B' });
  // Sunday is 7 in a rule but 0 as a weekday. One matching day is enough; if none matches, the
  // first is named.
  const weekend = [rule('DAYS', { days: '6' }), rule('DAYS', { days: '7' })];

  // The cart holds 2 units of product 1 and none of product 5, so A, which wants 3, and B both
  // fail, and B is named as the later one.
  test.each<[string, BenefitRule[], number, BenefitRule | undefined]>([
    ['for the weekend is good on Saturday', weekend, 6, undefined],
    ['for the weekend is good on Sunday', weekend, 0, undefined],
    ['for the weekend is refused on Monday', weekend, 1, weekend[0]],
    [
      'looks at the first least total only',
      [rule('TOTAL', { totalBill: 16 }), rule('TOTAL', { totalBill: 50 })],
      1,
      undefined,
    ],
    ['names the last product that is missing', [productA, productB], 1, productB],
    ['is met by a product code written as a number', [{ ...productA, amount: 2 }], 1, undefined],
  ])('%s', (_name, rules, weekday, expected) => {
    expect(findUnmetRule({ rules }, cart, weekday)).toBe(expected);
  });
});

test('a country without cents has no cents in its discounts and taxes', () => {
  const chile = storeOf('4');
  const cart = addLine(emptyCart(), productOf({ net: 7345 }), { amount: 1, store: chile }, now);
  // 10% of 7345 is 734.5, taken off as 735, which leaves 6610.
  const benefit = benefitOf('DISCOUNT_PERCENTAGE', { discountPercentage: 10 });
  expect(getShoppingCartTotal(applyBenefit(cart, benefit, { now }))).toMatchObject({
    total: 6610,
    totalDiscounts: 735,
    totalTaxes: 708,
  });
});

// For Chilean cash 24.5 coins round up to 25, and the 44 is ignored because only the first amount
// counts. Plain addition of 0.1 and 0.2 would miss 0.3 by a floating-point remainder.
test.each([
  ['CL' as const, 1, [245], 250],
  ['CL' as const, 2, [245], 245],
  ['CL' as const, 1, [1000, 0, 44], 1000],
  ['EC' as const, 1, [10.25, 1, 0.5], 11.75],
  ['EC' as const, 1, [0.1, 0.2], 0.3],
])('in %s with payment method %i, %j is paid as %d', (country, method, parts, paid) => {
  expect(getAmountToPay(country, method, ...parts)).toBe(paid);
});

describe('cash taxes', () => {
  const igtf = [{ name: 'IGTF', percentage: 3 }];
  // The entry without a percentage is skipped: A adds 1.8 to 18, then B takes 5% of 19.8, which is
  // 0.99.
  const two = [{ name: 'A', percentage: 10 }, { name: 'Sin tasa' }, { name: 'B', percentage: 5 }];
  // Of the 20 in total, 2 are delivery: 3% gives 0.54 without it and 0.6 with it. Under the free
  // delivery the whole total is taxed, but that is 18 again.
  const cart = settleCart(add(emptyCart(deliveryOf(2)), { net: 18 }), now);
  const freeDelivery = applyBenefit(cart, benefitOf('ALTER_DELIVERY'), { now });
  const methods = (taxes?: typeof two) => [{ id: 1, name: 'CASH', methods: [], taxes }];

  test.each([
    ['leave the delivery out', 1, cart, methods(igtf), false, { totalAppliedTaxes: 0.54 }],
    [
      'take the delivery in where the old rule holds',
      1,
      cart,
      methods(igtf),
      true,
      { totalAppliedTaxes: 0.6 },
    ],
    [
      'are the same when a benefit pays the delivery',
      1,
      freeDelivery,
      methods(igtf),
      false,
      { totalAppliedTaxes: 0.54 },
    ],
    [
      'are computed one upon the other',
      1,
      cart,
      methods(two),
      false,
      {
        totalAppliedTaxes: 2.79,
        appliedTaxes: [
          { name: 'A', value: 1.8 },
          { name: 'B', value: 0.99 },
        ],
      },
    ],
    ['are none for a card', 2, cart, methods(igtf), false, { totalAppliedTaxes: null, appliedTaxes: null }],
  ])('%s', (_name, method, of, paymentMethods, isDeliveryTaxed, expected) => {
    expect(getPaymentTaxes(method, of, paymentMethods, isDeliveryTaxed)).toMatchObject(expected);
  });

  // Undefined says that the taxes can't be told yet, whereas null for a card says that there are
  // none.
  test('are unknown without a list', () => {
    expect(getPaymentTaxes(1, cart, methods())).toBeUndefined();
  });
});
