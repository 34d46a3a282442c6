import { addAmounts, getProductTotals } from '@crunvo/products';
import {
  type Cart,
  type CartProduct,
  type CountryCode,
  type OrderBillTotal,
  type OrderLineBillTotal,
  type OrderLineDiscount,
  type OrderShippingCost,
  type PaymentMethod,
  type PaymentMethodTax,
  type PaymentTaxes,
} from '@crunvo/records';

import { getBill, getShoppingCartTotal } from './amounts';

const cashId = 1;

/** Chilean cash has no coin below 10 pesos. */
const isPaidInCoinsOfTen = (countryCode: CountryCode | undefined, paymentMethodId: number | undefined) =>
  countryCode === 'CL' && paymentMethodId === cashId;

/** The amounts together, as they are paid. With Chilean cash only the first one is, in whole coins. */
export function getAmountToPay(
  countryCode: CountryCode | undefined,
  paymentMethodId: number | undefined,
  amount = 0,
  ...others: number[]
): number {
  return isPaidInCoinsOfTen(countryCode, paymentMethodId)
    ? Math.round(amount / 10) * 10
    : addAmounts(amount, ...others);
}

/** A tax on an amount, to four decimals. */
export const calculateTotalTaxHelper = (
  amount: number,
  { name, percentage = 0 }: PaymentMethodTax,
): { name: string; value: number } => ({
  name,
  value: addAmounts((addAmounts(amount) * percentage) / 100),
});

/**
 * What paying in cash adds: each tax is computed on the amount that the taxes before it left. The delivery
 * is taxed only under `isDeliveryTaxed`, or when a benefit pays for it. Undefined while something is unknown.
 */
export function getPaymentTaxes(
  paymentMethodId: number | undefined,
  cart: Cart | undefined,
  paymentMethods: PaymentMethod[] | undefined,
  isDeliveryTaxed = false,
): PaymentTaxes | undefined {
  if (!cart || !paymentMethods) return undefined;
  if (paymentMethodId !== cashId) return { totalAppliedTaxes: null, appliedTaxes: null };
  const taxes = paymentMethods.find(({ id }) => id === cashId)?.taxes;
  if (!taxes) return undefined;

  const { total, shippingCost } = getShoppingCartTotal(cart);
  const isWholeTaxed = isDeliveryTaxed || cart.benefits?.some(({ type }) => type === 'ALTER_DELIVERY');
  let amount = isWholeTaxed ? total : addAmounts(total, -shippingCost);
  const appliedTaxes = taxes
    .filter(({ percentage }) => percentage)
    .map((tax) => {
      const applied = calculateTotalTaxHelper(amount, tax);
      amount = addAmounts(amount, applied.value);
      return applied;
    });
  return { totalAppliedTaxes: addAmounts(...appliedTaxes.map(({ value }) => value)), appliedTaxes };
}

export interface PaymentOfOrder {
  countryCode: CountryCode;
  paymentMethodId: number;
  taxes?: PaymentTaxes;
  tip?: number;
}

/** The bill of an order placed from a cart: what is paid in the end. */
export function getOrderBill(cart: Cart, payment: PaymentOfOrder): OrderBillTotal {
  const { countryCode, paymentMethodId, taxes } = payment;
  const { NORMAL: bill } = getBill(cart);
  const areOthersPaid = !isPaidInCoinsOfTen(countryCode, paymentMethodId);
  const tip = (areOthersPaid && payment.tip) || 0;
  const added = (areOthersPaid && taxes?.totalAppliedTaxes) || 0;
  return {
    ...bill,
    total: getAmountToPay(countryCode, paymentMethodId, bill.total, added, tip),
    taxes: (areOthersPaid && taxes?.appliedTaxes) || [],
    discountTotal: getShoppingCartTotal(cart).totalDiscounts,
    subtotalTaxedWithoutTaxes: bill.subtotalBeforeTaxes,
    subtotalZero: 0,
    tip,
  };
}

/** The delivery as an order names it. */
export const getOrderShippingCost = ({ shippingCost }: Cart): OrderShippingCost => ({
  net_price: shippingCost?.total ?? 0,
  discount_net_price: Number(shippingCost?.discountNetPrice ?? 0),
  discounts: shippingCost?.discounts ?? [],
});

/** What a line costs with its answers, before the cart's benefit. */
export function getLineBill(line: CartProduct): OrderLineBillTotal {
  const { netPrice, totalTaxes } = getProductTotals(line, line.amount);
  return {
    subtotalBeforeTaxes: addAmounts(netPrice, -totalTaxes),
    taxTotal: totalTaxes,
    total: netPrice,
    discounts: [],
    taxes: [],
    discountTotal: 0,
  };
}

/** The benefit's discount as each line of an order names it: its amount is the whole order's. */
export const getOrderLineDiscounts = (cart: Cart): OrderLineDiscount[] =>
  getBill(cart).NORMAL.discounts.map(({ type, value }) => ({
    type: String(type),
    value_fixed: value ?? 0,
  }));
