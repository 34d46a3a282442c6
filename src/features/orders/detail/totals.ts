/*
 * Turns an order's record into the figures of a totals summary. The first paid payment method, if
 * there is one, steers both how amounts are rounded and whether taxes are listed.
 */
import { type CountryCode, type Order } from '@crunvo/records';

import { VENEZUELA } from '@/config/countries';
import { PaymentMethodId } from '@/config/payments';
import { roundAmountUtility } from '@/utils/cart';
import { getDiscountsFromOrder, getSubtotalFromOrderDetails } from '@/utils/orders';

import { type SummaryTotalsDetail } from '../../cart/totals/summaryItems';

/** What an order cost, as its record says it. While nobody has paid, Chile rounds as for cash. */
export function getOrderTotals(
  order: Order | undefined,
  isPickup: boolean,
  countryCode: CountryCode,
): SummaryTotalsDetail {
  const { billTotal, paidPaymentMethods } = order?.shoppingCart ?? {};
  const paidMethodId = paidPaymentMethods?.[0]?.payment_method_id;
  // Only the subtotal and the total go through this; shipping and tip are handed on as recorded.
  const round = (amount: number | undefined) =>
    roundAmountUtility(countryCode, paidMethodId ?? PaymentMethodId.CASH_ID, amount);
  // The discount is added to the net price below: 1500 net with a discount of 500 shows as 2000.
  const { net_price: cost = 0, discount_net_price: discount = 0 } = order?.shippingCost ?? {};
  // Needs a cash payment that was made: before that paidMethodId is undefined and no taxes are
  // listed, though rounding already goes by cash.
  const isTaxed = paidMethodId === PaymentMethodId.CASH_ID && countryCode === VENEZUELA.code;
  return {
    subTotal: round(getSubtotalFromOrderDetails(order)),
    shippingCost: isPickup ? undefined : cost + discount,
    total: round(billTotal?.total),
    tipAmount: billTotal?.tip ?? 0,
    discounts: getDiscountsFromOrder(order),
    taxes: isTaxed
      ? { appliedTaxes: (billTotal?.taxes ?? []).filter(({ name }) => name === 'IGTF').slice(0, 1) }
      : undefined,
  };
}
