import { addAmounts } from '@crunvo/products';
import { type Benefit, type ShippingCost } from '@crunvo/records';

/** The delivery cost before any benefit. */
export const getFullDeliveryCost = ({ total, discountNetPrice }: ShippingCost): number =>
  addAmounts(total, Number(discountNetPrice ?? 0));

/** A benefit makes the whole delivery free; the cost remembers what it was. */
export function waiveDelivery(cost: ShippingCost, { benefitId, title, type }: Benefit): ShippingCost {
  const full = getFullDeliveryCost(cost);
  return {
    ...cost,
    total: 0,
    discountNetPrice: full,
    discountTotal: full,
    discounts: [{ benefitId, name: title, type, value: full }],
  };
}

export const restoreDelivery = (cost: ShippingCost): ShippingCost => ({
  ...cost,
  total: getFullDeliveryCost(cost),
  discountNetPrice: 0,
  discountTotal: 0,
  discounts: [],
});
