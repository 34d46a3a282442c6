/*
 * Turns prices in dollars into the price categories of one country. `buildPrices` looks up the
 * market, lets `priceIn` convert and round, and hands the result to `buildPrice`, which works the
 * tax out backwards. In this code `netPrice` is what the customer pays, tax included, and
 * `grossPrice` is the amount before tax. `changePrice` repeats that last step for a price that is
 * already in the local currency.
 */
import { type CountryCode, type PriceCategory, type PriceCategoryName, type Prices } from '@crunvo/records';

import { type Market, markets, roundTo } from '../countries';

/** How a price in dollars looks in each country: 5.50 becomes "21.900", "5.190" or "11.000". */
const faces: Record<CountryCode, { rate: number; step: number; less: number }> = {
  EC: { rate: 1, step: 0.01, less: 0 },
  CO: { rate: 3900, step: 500, less: 100 },
  CL: { rate: 950, step: 100, less: 10 },
  AR: { rate: 2000, step: 500, less: 0 },
  VE: { rate: 1.15, step: 0.25, less: 0 },
};

/**
 * Converts, rounds to whole steps and then takes `less` off, which gives the prices their typical
 * ending. In Colombia 5.20 becomes 20280, which is 40.56 steps of 500, so 41 steps or 20500, less
 * 100: 20400.
 */
export function priceIn(code: CountryCode, dollars: number): number {
  // Zero means free, or no earlier price. Without this line the minimum of one step below would
  // turn it into 400 in Colombia.
  if (dollars === 0) return 0;
  const { rate, step, less } = faces[code];
  // At least one step, so a tiny price can't round down to 0 or fall below it when `less` is taken
  // off. The outer rounding removes the noise of fractional steps: 2.80 in Venezuela is 3.22, or
  // 13 steps of 0.25, which is 3.25.
  return roundTo(Math.max(1, Math.round((dollars * rate) / step)) * step - less, markets[code].decimals);
}

/** More decimals than the currency has, so that the taxes lead back to the very price. */
const takeTaxesOff = (netPrice: number, taxes: PriceCategory['taxes'] = []): number =>
  roundTo(netPrice / taxes.reduce((sum, { percentage }) => sum + percentage / 100, 1), 4);

/**
 * Expects `netPrice` in the units of its category already: local money, or points. Nothing is
 * converted here.
 */
function buildPrice(category: PriceCategoryName, netPrice: number, market: Market): PriceCategory {
  // Points carry no tax. With an empty list the divisor in `takeTaxesOff` stays 1, so both prices
  // come out equal; with a tax of 19, 11900 would lead back to 10000.
  const taxes = category === 'POINTS' ? [] : [{ code: 0, name: 'IVA', percentage: market.tax }];
  return {
    category,
    netPrice,
    grossPrice: takeTaxesOff(netPrice, taxes),
    taxes: taxes.map((tax) => ({ ...tax, vatRate: String(tax.percentage), vatRateCode: 0 })),
    symbol: category === 'POINTS' ? 'pts' : market.currencySymbol,
    priceBeforeSale: 0,
    salePercentage: 0,
    discount: 0,
    discountGrossPrice: 0,
    discountNetPrice: 0,
    discounts: [],
  };
}

/**
 * Amounts are in dollars, except `points`.
 */
export interface PriceSeed {
  price?: number;
  before?: number;
  suggested?: number;
  /**
   * Passed on as given, the same number in any country. Absent or 0 leaves the POINTS category
   * out.
   */
  points?: number;
}

/**
 * NORMAL is always there, even for a price of 0. SUGGESTED and POINTS appear only when their seed
 * is neither absent nor 0, since spreading such a value adds no keys.
 */
export function buildPrices(
  code: CountryCode,
  { price = 0, before = 0, suggested, points }: PriceSeed,
): Prices {
  const market = markets[code];
  const netPrice = priceIn(code, price);
  const priceBeforeSale = priceIn(code, before);
  // The percentage is taken from the rounded local prices, so it fits what the customer sees. In
  // Chile 4 and 5 dollars become 3790 and 4790, which is 21 percent off and not 20. Without an
  // earlier price the `&&` yields 0 and avoids a division by zero.
  return {
    NORMAL: {
      ...buildPrice('NORMAL', netPrice, market),
      priceBeforeSale,
      salePercentage: priceBeforeSale && Math.round((1 - netPrice / priceBeforeSale) * 100),
    },
    ...(suggested && { SUGGESTED: buildPrice('SUGGESTED', priceIn(code, suggested), market) }),
    ...(points && { POINTS: buildPrice('POINTS', points, market) }),
  };
}

/** Another price than the menu's own. It is nothing special, so no other price stands beside it. */
export const changePrice = (
  { NORMAL, SUGGESTED: _reference, ...others }: Prices,
  netPrice: number,
): Prices => ({
  ...others,
  NORMAL: {
    ...NORMAL,
    netPrice,
    grossPrice: takeTaxesOff(netPrice, NORMAL.taxes),
    priceBeforeSale: 0,
    salePercentage: 0,
  },
});
