import { moneyParameters, roundToCoin } from '@crunvo/products';
import { type Cart, type PaymentMethod, type PaymentTaxes } from '@crunvo/records';

import { settings } from '@/config/settings';
import { t, type TextKey } from '@/i18n';
import { buildTessalHeaders } from '@/platform/backEnd';
import { getShoppingCart, validateShoppingCart } from '@/platform/cartEngine';
import { bringCartToStore } from '@/services/cart/bringCartToStore';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import {
  calculatePaymentTaxesHelper,
  checkCartBenefitsAlerts,
  getShoppingCartTotals,
  hasCartOnlyOneStoreUtility,
  locateCart,
} from '@/utils/cart';
import { currencyFormatUtility } from '@/utils/money';

import { PlacementError } from './PlacementError';

const storeAlerts: Record<string, TextKey | undefined> = {
  IS_OPEN: 'errors.storeClosedPurchase',
  OUT_OF_COVERAGE: 'errors.outOfRangePurchase',
};

/** A new total is agreed to by trying again: the customer reads it in the failure view. */
function requireAgreedTotal(total: number): void {
  const { agreedTotal, customerCashAmount, payWithExactAmount } = useCheckoutStore.getState();
  const shown = currencyFormatUtility({ number: total });
  // What is less than a coin stood on no button.
  if (agreedTotal !== undefined && shown === currencyFormatUtility({ number: agreedTotal })) return;
  const isEnough = !payWithExactAmount && Number(customerCashAmount) >= total;
  useCheckoutStore.setState({
    agreedTotal: total,
    customerCashAmount: isEnough ? customerCashAmount : String(total),
  });
  throw new PlacementError(t('purchaseState.errors.totalHasChanged', { total: shown }));
}

/**
 * The cart as the restaurant on the screen prepares it, with the taxes of its payment. Fails with whatever stands in the
 * way of the order.
 */
export async function checkBeforeOrder(
  readPaymentMethods: () => Promise<PaymentMethod[]>,
): Promise<{ cart: Cart; taxes: PaymentTaxes | undefined }> {
  // The address may have changed since the cart was last looked at, and the restaurant with it.
  await bringCartToStore();
  const identity = useAuthStore.getState();
  const { uid = '' } = identity;
  const anonymous = !hasAccount(identity);
  const locator = locateCart(anonymous, uid);
  const { lat: latitude, lng: longitude } = useGeoStore.getState().selectedLocation ?? {};
  const alerts = await validateShoppingCart(
    { apiURL: settings.API_URL, latitude, longitude, ...locator },
    await buildTessalHeaders(),
  );
  const [storeAlert] = alerts?.stores ?? [];
  if (storeAlert) {
    const key = storeAlerts[storeAlert.type];
    throw new Error(key ? t(key) : `errors.validateShoppingCart: ${storeAlert.type}`);
  }

  const [cart, paymentMethods] = await Promise.all([getShoppingCart(locator), readPaymentMethods()]);
  if (!cart) throw new Error(t('shoppingCart.emptyCart'));
  if (!hasCartOnlyOneStoreUtility(cart)) throw new Error(t('shoppingCart.onlyOneStore'));
  const { selectedPaymentMethodId: methodId } = usePaymentsStore.getState();
  const { code } = orDefaultCountry(useCountriesStore.getState());
  const isDeliveryTaxed = useAppParametersStore.getState().appParameters?.featureFlags?.withOldIGTF;
  const { tipAmount } = useCheckoutStore.getState();
  const sum = getShoppingCartTotals(methodId, tipAmount, cart, paymentMethods, code, isDeliveryTaxed) ?? 0;
  // A dearer product is an alert, too. The customer decides about the new total, not about the alert.
  requireAgreedTotal(roundToCoin(sum, moneyParameters[code].decimalPoints));

  if (alerts?.products?.length) throw new Error(t('errors.products'));
  await checkCartBenefitsAlerts(anonymous, uid);
  return { cart, taxes: calculatePaymentTaxesHelper(methodId, cart, paymentMethods, isDeliveryTaxed) };
}
