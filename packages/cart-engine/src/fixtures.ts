/*
 * Builds small products, restaurants, deliveries, benefits and carts for the tests. Each builder
 * has defaults that make a plain case, and a test passes just what it is about. The cart comes
 * from the real `buildCart`, so its bill is worked out and not made up.
 */
import { type ConfiguredProduct } from '@crunvo/products';
import {
  type Benefit,
  type Cart,
  type CartProductAnswer,
  type PriceCategory,
  type PriceCategoryName,
  type ShippingCost,
  type Store,
} from '@crunvo/records';

import { buildCart } from './cartRecord';

/** Records for tests, with no more in them than the rules read. */

const tax = 0.12;

/**
 * `netPrice` contains the tax and `grossPrice` doesn't: 5 gives about 4.46. A `priceBeforeSale` of
 * 0 means that the product isn't on sale.
 */
const price = (
  netPrice: number,
  category: PriceCategoryName = 'NORMAL',
  priceBeforeSale = 0,
): PriceCategory => ({
  category,
  netPrice,
  grossPrice: netPrice / (1 + tax),
  taxes: [{ percentage: tax * 100 }],
  priceBeforeSale,
});

interface ProductSeed {
  id?: string;
  net?: number;
  /**
   * Any value but 0 makes the price type "discount".
   */
  before?: number;
  /**
   * Without `before`, a value other than 0 makes it "fantasy".
   */
  suggested?: number;
  /** Extras by name: how many of them one unit has, and what each costs. */
  extras?: Record<string, [units: number, price: number]>;
}

/**
 * `extras: { queso: [2, 0.5] }` becomes one answer with amount 2 and a net price of 0.5.
 */
export const productOf = ({
  id = '1',
  net = 5,
  before,
  suggested,
  extras = {},
}: ProductSeed = {}): ConfiguredProduct => ({
  productId: id,
  name: `Producto ${id}`,
  description: '',
  images: [],
  prices: {
    NORMAL: price(net, 'NORMAL', before),
    ...(suggested !== undefined && { SUGGESTED: price(suggested, 'SUGGESTED') }),
  },
  attributes: { externalId: id, showInMenu: true },
  available: true,
  questions: [],
  maxAmountForSale: 0,
  amount: 1,
  questionsAndAnswers: [
    {
      questionId: 'extras',
      name: 'Extras',
      description: '',
      min: 0,
      max: 0,
      type: null,
      answers: Object.entries(extras).map(([name, [amount, cost]]): CartProductAnswer => ({
        productId: name,
        name,
        images: [],
        prices: { NORMAL: price(cost) },
        type: 'MODIFIER',
        renderType: null,
        questions: [],
        amount,
        priceCategory: 'NORMAL',
        comment: '',
        questionsAndAnswers: [],
      })),
    },
  ],
});

/**
 * Country "1" counts as "EC". The cast hides that the order limits are absent, so no total falls
 * below a minimum.
 */
export const storeOf = (countryId = '1', storeId = 10): Store =>
  ({ storeId, storeName: `Local ${storeId}`, country: { id: countryId, name: '' } }) as Store;

export const deliveryOf = (total: number): ShippingCost => ({ total, discountNetPrice: 0, taxTotal: 0 });

/**
 * `more` is spread last, so it replaces any default.
 */
export const benefitOf = (type: Benefit['type'], more: Partial<Benefit> = {}): Benefit => ({
  benefitId: 77,
  type,
  title: 'Cupón',
  description: '',
  expirationDate: '2030-01-01T00:00:00.000Z',
  createdAt: '2026-01-01T00:00:00.000Z',
  rules: [],
  award: [],
  code: null,
  ...more,
});

/**
 * The delivery cost is already in the bill of this cart, though it has no lines.
 */
export const emptyCart = (shippingCost: ShippingCost | null = null): Cart =>
  buildCart({ channelId: 1, shippingCost, latitude: 1, longitude: 1 }, new Date());
