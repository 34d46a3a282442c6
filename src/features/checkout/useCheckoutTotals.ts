/*
 * Gathers the cart, payment method, tip, service and country from their stores and works out what
 * the checkout shows and charges. Taxes and sum come from the same method, cart and flag, so they
 * must be given the same inputs. The result is a rounded `total` and, where there is a cart, a
 * summary that carries that very number.
 */
import { moneyParameters, roundToCoin } from '@crunvo/products';

import { DELIVERY } from '@/config/services';
import { getShoppingCartTotal } from '@/platform/cartEngine';
import { useFetchPaymentMethods } from '@/services/payments/hooks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { calculatePaymentTaxesHelper, getShoppingCartTotals, roundAmountUtility } from '@/utils/cart';

import { getCartSummary } from '../cart/totals/cartSummary';

/** What the order costs with the chosen way to pay and the tip, in whole coins. */
export function useCheckoutTotals() {
  const { code } = useCountriesStore(orDefaultCountry);
  const unclearCart = useCheckoutStore((state) => state.unclearCart);
  // Whoever comes back from an order of which nobody knows may find no cart, but goes on with that order.
  const cart = useShoppingCartStore((state) => state.shoppingCart) ?? unclearCart;
  const methodId = usePaymentsStore((state) => state.selectedPaymentMethodId);
  const tipAmount = useCheckoutStore((state) => state.tipAmount);
  const isDelivery = useCataloguesStore((state) => state.selectedCatalogueId === DELIVERY.catalogueId);
  const withOldIGTF = useAppParametersStore((state) => state.appParameters?.featureFlags?.withOldIGTF);
  const { data: methods } = useFetchPaymentMethods();

  const taxes = calculatePaymentTaxesHelper(methodId, cart, methods, withOldIGTF);
  // A sum that cannot be worked out counts as 0, so `total` is a number even while there is no
  // cart.
  const sum = getShoppingCartTotals(methodId, tipAmount, cart, methods, code, withOldIGTF) ?? 0;
  const total = roundToCoin(sum, moneyParameters[code].decimalPoints);
  // Without a cart this stays undefined, and so does the returned summary. Below, the spread has
  // to come first: the rounded subtotal and the total with tip then replace whatever the cart
  // summary holds under those names.
  const summary = cart && getCartSummary(cart, isDelivery, code, methodId);
  return {
    total,
    summary: summary && {
      ...summary,
      subTotal: roundAmountUtility(code, methodId, summary.subTotal),
      totalPoints: getShoppingCartTotal(cart).totalPoints,
      taxes,
      tipAmount,
      total,
    },
  };
}
