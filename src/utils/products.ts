import { getGiftId } from '@crunvo/cart-engine';
import { type Benefit, type Prices } from '@crunvo/records';

export const getPricesByCategoryUtility = (
  prices: Prices | undefined,
  withPoints = false,
): number | undefined => prices?.[withPoints ? 'POINTS' : 'NORMAL']?.netPrice;

/** The product that a benefit gives away, or '' when it gives something else. */
export const getBenefitProductId = (benefit: Benefit | undefined, fallback?: Benefit): string => {
  const chosen = benefit ?? fallback;
  return (chosen && getGiftId(chosen)) ?? '';
};
