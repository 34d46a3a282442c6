import { type Prices } from '@crunvo/records';

import { getPercentageDiffBetweenPrices } from '@/utils/money';

/** What a product costs, and the price that is struck through beside it: the one before a sale comes first. */
export const getPricesToShowHelper = ({ NORMAL, SUGGESTED }: Pick<Prices, 'NORMAL' | 'SUGGESTED'>) => ({
  netPriceToShow: NORMAL.netPrice,
  crossedOutPrice: NORMAL.priceBeforeSale || SUGGESTED?.netPrice || undefined,
});

/** How many percent a customer saves, or nothing when it isn't worth a word. */
export function getDiscountToShow({ NORMAL, SUGGESTED }: Prices): string | undefined {
  if (NORMAL.salePercentage) return String(NORMAL.salePercentage);
  const saving = getPercentageDiffBetweenPrices(SUGGESTED?.netPrice, NORMAL.netPrice);
  return saving === null || saving === '0' ? undefined : saving;
}
