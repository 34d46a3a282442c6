import { type Cart, type CountryCode } from '@crunvo/records';

import { getShoppingCartTotal } from '@/platform/cartEngine';
import {
  getCartShippingCost,
  getDiscountsSummary,
  getProductsSubtotalUtility,
  roundAmountUtility,
} from '@/utils/cart';

import { type SummaryTotalsDetail } from './summaryItems';

/** What a cart costs. With Chilean cash it is paid in whole coins. */
export const getCartSummary = (
  cart: Cart,
  isDelivery: boolean,
  countryCode: CountryCode | undefined,
  paymentMethodId: number | undefined,
): SummaryTotalsDetail & { total: number } => ({
  subTotal: getProductsSubtotalUtility(cart),
  shippingCost: isDelivery ? getCartShippingCost(cart) : undefined,
  discounts: getDiscountsSummary(cart),
  total: roundAmountUtility(countryCode, paymentMethodId, getShoppingCartTotal(cart).total),
});
