import { addAmounts, type ConfiguredProduct, getProductTotals } from '@crunvo/products';
import {
  type Benefit,
  type BenefitRule,
  type Cart,
  type IsoDate,
  type NumericText,
  type Prices,
  type ShippingCost,
  type Store,
} from '@crunvo/records';

import { getShoppingCartProducts } from './amounts';
import { restoreDelivery, waiveDelivery } from './delivery';
import { addLine, changeLines } from './lines';

export interface Gift {
  product: ConfiguredProduct;
  store: Store;
}

/** The product that a benefit gives away, if it gives one. */
export function getGiftId({ type, award }: Pick<Benefit, 'type' | 'award'>): NumericText | undefined {
  const gift = type === 'PRODUCT' && Array.isArray(award) ? award[0] : undefined;
  return gift && String(gift.productId);
}

/** The gift itself costs nothing; extras that the customer chose for it do. */
export const giveAway = ({ SUGGESTED: _reference, ...prices }: Prices): Prices => ({
  ...prices,
  NORMAL: { ...prices.NORMAL, netPrice: 0, grossPrice: 0, priceBeforeSale: 0, salePercentage: 0 },
});

/** Takes a benefit back: its gift leaves the cart, and the delivery costs again what it did. */
export function removeBenefit(cart: Cart, benefitId: number): Cart {
  const removed = cart.benefits?.find((benefit) => benefit.benefitId === benefitId);
  if (!removed) return cart;
  const rest = changeLines(cart, (line) => (line.benefitId === benefitId ? undefined : line));
  return {
    ...rest,
    benefits: cart.benefits?.filter((benefit) => benefit !== removed),
    shippingCost:
      removed.type === 'ALTER_DELIVERY' && cart.shippingCost
        ? restoreDelivery(cart.shippingCost)
        : cart.shippingCost,
  };
}

/** A cart has one benefit: the new one takes the place of those before. */
export function applyBenefit(
  cart: Cart,
  benefit: Benefit,
  { shippingCost, gift, now }: { shippingCost?: ShippingCost | null; gift?: Gift; now: IsoDate },
): Cart {
  const { benefitId, type } = benefit;
  const bare = (cart.benefits ?? []).reduce((rest, earlier) => removeBenefit(rest, earlier.benefitId), cart);
  const cost = bare.shippingCost ?? shippingCost ?? null;
  const next: Cart = {
    ...bare,
    benefits: [{ ...benefit, alerts: [] }],
    shippingCost: type === 'ALTER_DELIVERY' && cost ? waiveDelivery(cost, benefit) : cost,
  };
  if (type !== 'PRODUCT' || !gift) return next;
  const product = { ...gift.product, benefitId, prices: giveAway(gift.product.prices) };
  return addLine(next, product, { amount: 1, store: gift.store }, now);
}

/** "discount" is on sale, "fantasy" is shown beside a higher price that was never asked. */
export type PriceType = 'discount' | 'fantasy' | 'normal';

export function getPriceType({ prices }: { prices: Prices }): PriceType {
  if (prices?.NORMAL?.priceBeforeSale) return 'discount';
  return prices?.SUGGESTED?.netPrice ? 'fantasy' : 'normal';
}

/** A price is lowered once: a product on sale and a benefit never meet in one cart. */
export const canMeetBenefit = (priceType: PriceType, { type }: Pick<Benefit, 'type'>): boolean =>
  priceType === 'normal' ||
  (priceType === 'fantasy' && (type === 'DISCOUNT_PERCENTAGE' || type === 'DISCOUNT_FIXED'));

const isSunday = '7';

/**
 * The condition of a benefit that a cart doesn't meet, or undefined. `weekday` is 0 on Sunday, where the
 * customer is. Only the first least total counts; of the missing products the last one is named.
 */
export function findUnmetRule(
  { rules }: Pick<Benefit, 'rules'>,
  cart: Cart | undefined,
  weekday: number,
): BenefitRule | undefined {
  const ofType = (type: BenefitRule['type']) => (rules ?? []).filter((rule) => rule.type === type);
  const lines = getShoppingCartProducts(cart);

  const days = ofType('DAYS');
  if (days.length > 0 && !days.some(({ days: day }) => weekday === (day === isSunday ? 0 : Number(day))))
    return days[0];

  const [total] = ofType('TOTAL');
  const bill = addAmounts(...lines.map((line) => getProductTotals(line, line.amount).netPrice || 0));
  if (total && (!cart || bill < (total.totalBill ?? 0))) return total;

  return ofType('PRODUCT')
    .filter(
      ({ externalId, amount = 0 }) =>
        !lines.some((line) => line.productId === String(externalId) && line.amount >= amount),
    )
    .at(-1);
}
