/*
 * Puts the same prices to both functions: which one is struck through, and how many percent are
 * shown. Each row holds a name, the prices, the expected struck price and the expected discount.
 */
import { type Prices } from '@crunvo/records';

import { productBuilders } from '@/builders/products';

import { getDiscountToShow, getPricesToShowHelper } from './prices';

const { buildPriceCategory } = productBuilders;
const buildPrices = (normal: Partial<Prices['NORMAL']>, suggested?: number): Prices => ({
  NORMAL: buildPriceCategory({ priceBeforeSale: 0, salePercentage: 0, ...normal }),
  SUGGESTED: suggested === undefined ? undefined : buildPriceCategory({ netPrice: suggested }),
});

// The former price shows that the two may differ: 12 is struck through, yet the saving is 10
// percent, reckoned from the suggested 10 down to 9.
test.each([
  ['a sale of the brand’s own', buildPrices({ netPrice: 7.5, salePercentage: 20 }, 10), 10, '20'],
  ['a saving nobody wrote down', buildPrices({ netPrice: 7.5 }, 10), 10, '25'],
  ['a former price', buildPrices({ netPrice: 9, priceBeforeSale: 12 }, 10), 12, '10'],
  ['a price above the suggested one', buildPrices({ netPrice: 6 }, 5), 5, undefined],
  ['half a percent, which is none', buildPrices({ netPrice: 9.96 }, 10), 10, undefined],
  ['12.5 percent', buildPrices({ netPrice: 7 }, 8), 8, '13'],
  ['a plain price', buildPrices({ netPrice: 7 }, 0), undefined, undefined],
])('%s', (_name, prices, crossedOutPrice, discount) => {
  expect(getPricesToShowHelper(prices)).toEqual({ netPriceToShow: prices.NORMAL.netPrice, crossedOutPrice });
  expect(getDiscountToShow(prices)).toBe(discount);
});
