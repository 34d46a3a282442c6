/*
 * Checks that the amounts a customer sees agree with those that the cart engine and the order work
 * out. The main test draws random carts, has the engine build them and compares the totals in each
 * listed country; the tests after it pin single rows to known numbers. Helpers make the prices,
 * questions and products, and a product goes through the modifiers form before it enters a cart,
 * so its extras are chosen as a customer would choose them.
 */
import {
  addLine,
  applyBenefit,
  buildCart,
  getOrderBill,
  getOrderShippingCost,
  settleCart,
} from '@crunvo/cart-engine';
import { addAmounts, type ConfiguredProduct, registerModifiersForm } from '@crunvo/products';
import {
  type Benefit,
  type BenefitType,
  type Cart,
  type PriceCategory,
  type ProductAnswer,
  type ProductDetails,
  type ShippingCost,
  type Store,
} from '@crunvo/records';
import fc from 'fast-check';

import {
  getCartShippingCost,
  getDiscountsSummary,
  getModifiers,
  getModifiersTotal,
  getProductsSubtotalUtility,
  getShoppingCartTotals,
  roundAmountUtility,
} from './amounts';

// The helpers under test get the same engine that this test calls directly.
jest.mock('@/platform/cartEngine', () => jest.requireActual('@crunvo/cart-engine'));

/**
 * One fixed moment for the carts, so that no run depends on the clock.
 */
const now = new Date('2026-12-22T12:00:00.000Z');

/**
 * Net and gross are equal and there are no taxes. A `priceBeforeSale` of 0 means that the price
 * was not lowered.
 */
const price = (netPrice: number, priceBeforeSale = 0) =>
  ({ category: 'NORMAL', netPrice, grossPrice: netPrice, taxes: [], priceBeforeSale }) as PriceCategory;

/**
 * This and `questionOf` call each other, which works because neither runs before both are defined.
 * An empty `about` ends the nesting.
 */
const answerOf = (id: string, cost: number, about: ProductAnswer[] = []): ProductAnswer => ({
  productId: id,
  name: id,
  images: [],
  prices: { NORMAL: price(cost) },
  type: 'MODIFIER',
  renderType: null,
  questions: about.length > 0 ? [questionOf(about)] : [],
});

const questionOf = (answers: ProductAnswer[]) => ({
  questionId: answers.map(({ productId }) => productId).join('-'),
  name: '',
  description: '',
  min: 0,
  max: 0,
  type: 'QUANTITY' as const,
  answers,
});

interface Line {
  /**
   * The same shape is used twice: drawn lines count in coins, and the main test turns them into
   * money before it calls `configure`.
   */
  net: number;
  before: number;
  suggested: number;
  amount: number;
  /** How often an extra, and something about that extra, are chosen for one unit, and their prices. */
  extra: [number, number];
  aboutExtra: [number, number];
}

/** A product as a customer configures it. */
function configure({ net, before, suggested, extra, aboutExtra }: Line, id: string): ConfiguredProduct {
  const details: ProductDetails = {
    productId: id,
    name: id,
    description: '',
    images: [],
    prices: { NORMAL: price(net, before), SUGGESTED: { ...price(suggested), category: 'SUGGESTED' } },
    attributes: { externalId: id, showInMenu: true },
    available: true,
    questions: [
      questionOf([answerOf('extra', extra[1], [answerOf('about', aboutExtra[1])]), answerOf('x', 0)]),
    ],
    maxAmountForSale: 0,
  };
  // Each call of the callback overwrites it, so the last state of the form counts. Nothing here
  // waits, so the product must be complete when the registration returns.
  let product: ConfiguredProduct | undefined;
  registerModifiersForm(details, (form) => {
    product = form.product;
    const chosen = form.renderer[0]?.modifiers[0];
    // Changing only what differs keeps the callback from repeating a change, should that change
    // call it again.
    if (chosen && chosen.amount !== extra[0]) chosen.handleChange(extra[0]);
    const about = chosen?.groups[0]?.modifiers[0];
    // Something about an extra can be chosen only once the extra itself is.
    if (about && extra[0] > 0 && about.amount !== aboutExtra[0]) about.handleChange(aboutExtra[0]);
  })();
  return product as ConfiguredProduct;
}

const countries = [
  { id: '1', code: 'EC', coin: 0.01 },
  { id: '3', code: 'CO', coin: 1 },
  { id: '4', code: 'CL', coin: 1 },
] as const;

/** Amounts are drawn in coins, so that the same carts appear in every currency. */
const coins = (max: number) => fc.integer({ min: 0, max });
/**
 * Zero is drawn for `before` and `suggested` about half the time, since products without such a
 * price must be as usual as those with one. Their range reaches beyond that of `net`, so they fall
 * on either side of it.
 */
const lineOf = fc.record<Line>({
  net: coins(9999),
  before: fc.oneof(fc.constant(0), coins(19999)),
  suggested: fc.oneof(fc.constant(0), coins(19999)),
  amount: fc.integer({ min: 1, max: 12 }),
  extra: fc.tuple(fc.integer({ min: 0, max: 4 }), coins(999)),
  aboutExtra: fc.tuple(fc.integer({ min: 0, max: 3 }), coins(999)),
});
/**
 * Both discounts are drawn whatever the type. A fixed one may exceed the goods, which can cost as
 * little as nothing.
 */
const benefitOf = fc.record({
  type: fc.constantFrom<(BenefitType | 'none')[]>(
    'none',
    'PRODUCT',
    'ALTER_DELIVERY',
    'DISCOUNT_FIXED',
    'DISCOUNT_PERCENTAGE',
  ),
  discountPercentage: fc.integer({ min: 1, max: 100 }),
  discountFixed: coins(5000),
});

test('the engine, the order and the rows that a customer sees come to the same total', () => {
  fc.assert(
    fc.property(
      fc.constantFrom(...countries),
      fc.array(lineOf, { minLength: 1, maxLength: 6 }),
      benefitOf,
      coins(900),
      coins(500),
      (country, lines, drawn, delivery, tip) => {
        // A drawn 1234 becomes 12.34 where the coin is 0.01, and stays 1234 where it is 1.
        const money = (amount: number) => addAmounts(amount * country.coin);
        const store = { storeId: 1, country: { id: country.id, name: '' } } as Store;
        const shippingCost: ShippingCost = { total: money(delivery) };
        let cart: Cart = buildCart({ channelId: 1, shippingCost, latitude: 1, longitude: 1 }, now);
        lines.forEach(({ net, before, suggested, extra, aboutExtra, amount }, index) => {
          const product = configure(
            {
              amount,
              net: money(net),
              before: money(before),
              suggested: money(suggested),
              extra: [extra[0], money(extra[1])],
              aboutExtra: [aboutExtra[0], money(aboutExtra[1])],
            },
            // Some lines are of one product.
            String(index % 4),
          );
          cart = addLine(cart, product, { amount, store }, now.toISOString());
          // The benefit comes right after the first line, so the later lines are added to a cart
          // that already has it.
          if (drawn.type === 'none' || index > 0) return;
          const benefit = {
            benefitId: 7,
            type: drawn.type,
            discountPercentage: drawn.discountPercentage,
            discountFixed: String(money(drawn.discountFixed)),
          } as Benefit;
          cart = applyBenefit(cart, benefit, { gift: { product, store }, now: now.toISOString() });
        });
        // Comes after the last line and the benefit, since the totals below are read from the
        // settled cart.
        cart = settleCart(cart, now.toISOString());

        const { total } = cart.billTotal.NORMAL;
        // The order matters: the discounts start at the third place, where the check of their
        // signs begins. A missing subtotal or shipping cost becomes NaN, so that it fails the
        // comparison and does not pass for zero.
        const rows = [
          getProductsSubtotalUtility(cart) ?? NaN,
          getCartShippingCost(cart) ?? NaN,
          ...(getDiscountsSummary(cart) ?? []).map(({ amount }) => amount),
        ];
        expect(addAmounts(...rows)).toBe(total);
        // A discount of zero must not appear as a row at all.
        expect(rows.slice(2).every((amount) => amount < 0)).toBe(true);
        // Nothing smaller than the country's coins.
        expect(Number.isInteger(addAmounts(total / country.coin))).toBe(true);

        const card = getOrderBill(cart, { countryCode: country.code, paymentMethodId: 2, tip: money(tip) });
        expect(card.total).toBe(addAmounts(total, money(tip)));
        expect(card.total).toBe(getShoppingCartTotals(2, money(tip), cart, [], country.code));
        expect(getOrderShippingCost(cart).net_price).toBe(cart.shippingCost?.total);
        // No tip is given, so only the rounding for this payment method may set the bill apart
        // from the total.
        const cash = getOrderBill(cart, { countryCode: country.code, paymentMethodId: 1 });
        expect(cash.total).toBe(roundAmountUtility(country.code, 1, total));
      },
    ),
  );
});

const lineWith = (normal: PriceCategory, suggested = 0, amount = 1): Cart => {
  // The product's own prices are replaced after configuring, but its one extra at 0.5 stays and is
  // part of each subtotal expected below.
  const product = {
    ...configure({ net: 0, before: 0, suggested: 0, amount, extra: [1, 0.5], aboutExtra: [0, 0] }, '1'),
    prices: { NORMAL: normal, SUGGESTED: price(suggested) },
  };
  const cart = buildCart({ channelId: 1, shippingCost: null, latitude: 1, longitude: 1 }, now);
  return addLine(cart, product, { amount, store: { storeId: 1 } as Store }, now.toISOString());
};

// The subtotal counts the higher price and the discount takes the difference off. Two units at
// 4.5, formerly 6, show 2 × (6 + 0.5) = 13 and save 2 × 1.5 = 3. A former price of 3 under a
// present one of 5 is ignored.
test.each([
  ['a plain price', lineWith(price(4.5), 0, 2), 10, []],
  ['a price that was lowered', lineWith(price(4.5, 6), 0, 2), 13, [-3]],
  ['a price below the suggested one', lineWith(price(5), 7), 7.5, [-2]],
  ['both, where the former price counts', lineWith(price(5, 9), 7), 9.5, [-4]],
  ['a former price that was lower', lineWith(price(5, 3)), 5.5, []],
])('%s is shown with what it saves', (_name, cart, subtotal, discounts) => {
  expect(getProductsSubtotalUtility(cart)).toBe(subtotal);
  expect(getDiscountsSummary(cart)?.map(({ amount }) => amount)).toEqual(discounts);
});

test('extras are counted for one unit, and nothing is divided by no units', () => {
  const questionsAndAnswers = [
    {
      answers: [
        { name: 'Ají', amount: 6, prices: { NORMAL: price(0.5) } },
        { name: 'Sal', amount: 3, prices: { NORMAL: price(0) } },
      ],
    },
  ] as never;
  // The amounts are those of the whole line: 6 over 3 units makes 2 for each, at 0.5 a total of 1.
  // The extra that costs nothing is left out.
  const modifiers = getModifiers({ amount: 3, questionsAndAnswers });
  expect(modifiers).toEqual([{ name: 'Ají', amount: 2, price: 0.5 }]);
  expect(getModifiersTotal(modifiers)).toBe(1);
  // With no units the amount stays at 6, undivided.
  expect(getModifiers({ amount: 0, questionsAndAnswers })).toMatchObject([{ amount: 6 }]);
});
