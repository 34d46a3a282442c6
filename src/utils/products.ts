import { type Benefit, type Prices } from '@crunvo/records';

export const getPricesByCategoryUtility = (
  prices: Prices | undefined,
  withPoints = false,
): number | undefined => prices?.[withPoints ? 'POINTS' : 'NORMAL']?.netPrice;

/** The product that a benefit gives away, or '' when it gives something else. */
export function getBenefitProductId(benefit: Benefit | undefined, fallback?: Benefit): string {
  const { type, award } = benefit ?? fallback ?? {};
  const gift = type === 'PRODUCT' && Array.isArray(award) ? award[0] : undefined;
  return gift ? String(gift.productId) : '';
}
