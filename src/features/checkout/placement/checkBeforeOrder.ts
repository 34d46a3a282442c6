import { moneyParameters, roundToCoin } from '@crunvo/products';
import { type Cart, type PaymentMethod, type PaymentTaxes, type Store } from '@crunvo/records';

import { settings } from '@/config/settings';
import { t, type TextKey } from '@/i18n';
import { buildTessalHeaders } from '@/platform/backEnd';
import { getShoppingCart, getShoppingCartProducts, validateShoppingCart } from '@/platform/cartEngine';
import { bringCartToStore } from '@/services/cart/bringCartToStore';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import {
  calculatePaymentTaxesHelper,
  checkCartBenefitsAlerts,
  describeLines,
  describeSoldOut,
  getShoppingCartTotals,
  getStoreListUtility,
  hasCartOnlyOneStoreUtility,
  locateCart,
  validateMinMaxValuesCartUtility,
} from '@/utils/cart';
import { ReadableError } from '@/utils/failures';
import { currencyFormatUtility } from '@/utils/money';

import { describeOrder, getReceiver } from './describeOrder';

const storeAlerts: Record<string, TextKey | undefined> = {
  IS_OPEN: 'errors.storeClosedPurchase',
  OUT_OF_COVERAGE: 'errors.outOfRangePurchase',
};

/** What has changed since the press is agreed to by trying again: the customer reads it in the failure view. */
function requireAgreement(cart: Cart, store: Store, total: number): void {
  const { agreedTotal, agreedStoreId, agreedReceiver, customerCashAmount, payWithExactAmount } =
    useCheckoutStore.getState();
  const shown = currencyFormatUtility({ number: total });
  // What is less than a coin stood on no button.
  const isTotalAgreed = agreedTotal !== undefined && shown === currencyFormatUtility({ number: agreedTotal });
  const isStoreAgreed = agreedStoreId === store.storeId;
  const receiver = getReceiver();
  // Where no invoice named anybody at the press, its data may just have been read.
  const isInvoiceAgreed = [undefined, receiver.document].includes(agreedReceiver?.document);
  const isReceiverAgreed = agreedReceiver?.door === receiver.door && isInvoiceAgreed;
  if (isTotalAgreed && isStoreAgreed && isReceiverAgreed) return;
  const isEnough = !payWithExactAmount && Number(customerCashAmount) >= total;
  useCheckoutStore.setState({
    agreedTotal: total,
    agreedStoreId: store.storeId,
    agreedReceiver: receiver,
    customerCashAmount: isEnough ? customerCashAmount : String(total),
    changedInfo: describeOrder({
      shoppingCart: cart,
      store,
      shippingAddress: useShippingAddressStore.getState().selectedShippingAddress,
      billing: useBillingDataStore.getState().selectedBillingData,
    }),
  });
  const change = { store: store.storeName, total: shown };
  if (!isStoreAgreed) throw new ReadableError(t('purchaseState.errors.storeHasChanged', change));
  if (!isReceiverAgreed) throw new ReadableError(t('purchaseState.errors.receiverHasChanged'));
  throw new ReadableError(t('purchaseState.errors.totalHasChanged', change));
}

/**
 * The cart as the restaurant on the screen prepares it, with the taxes of its payment. Fails with whatever stands in the
 * way of the order, and when it isn't what the customer has `seen`.
 */
export async function checkBeforeOrder(
  seen: Cart,
  readPaymentMethods: () => Promise<PaymentMethod[]>,
): Promise<{ cart: Cart; taxes: PaymentTaxes | undefined }> {
  const identity = useAuthStore.getState();
  const { uid = '' } = identity;
  const anonymous = !hasAccount(identity);
  const locator = locateCart(anonymous, uid);
  // The address may have changed since the cart was last looked at, and the restaurant with it.
  await bringCartToStore().catch(async (failure: unknown) => {
    // Another phone may have ordered it.
    throw (await getShoppingCart(locator)) ? failure : new ReadableError(t('shoppingCart.emptyCart'));
  });
  const { lat: latitude, lng: longitude } = useGeoStore.getState().selectedLocation ?? {};
  const alerts = await validateShoppingCart(
    { apiURL: settings.API_URL, latitude, longitude, ...locator },
    await buildTessalHeaders(),
  );
  const [storeAlert] = alerts?.stores ?? [];
  if (storeAlert) {
    const key = storeAlerts[storeAlert.type];
    throw key ? new ReadableError(t(key)) : new Error(`errors.validateShoppingCart: ${storeAlert.type}`);
  }

  const [cart, paymentMethods] = await Promise.all([getShoppingCart(locator), readPaymentMethods()]);
  if (!cart || !getShoppingCartProducts(cart).length) throw new ReadableError(t('shoppingCart.emptyCart'));
  const [store] = getStoreListUtility(cart);
  if (!store || !hasCartOnlyOneStoreUtility(cart)) throw new ReadableError(t('shoppingCart.onlyOneStore'));
  const { selectedPaymentMethodId: methodId } = usePaymentsStore.getState();
  const { code } = orDefaultCountry(useCountriesStore.getState());
  const isDeliveryTaxed = useAppParametersStore.getState().appParameters?.featureFlags?.withOldIGTF;
  const { tipAmount } = useCheckoutStore.getState();
  const sum = getShoppingCartTotals(methodId, tipAmount, cart, paymentMethods, code, isDeliveryTaxed) ?? 0;
  // A dearer product is an alert, too. The customer decides about the new total, not about the alert.
  requireAgreement(cart, store, roundToCoin(sum, moneyParameters[code].decimalPoints));
  // Another phone may have changed the meal, and not its price.
  if (describeLines(cart) !== describeLines(seen)) throw new ReadableError(t('shoppingCart.hasChanged'));

  // The restaurant that cooks now may have limits of its own.
  validateMinMaxValuesCartUtility(store, cart);
  if (alerts?.products?.length)
    throw new ReadableError(describeSoldOut(alerts.products) ?? t('errors.products'));
  await checkCartBenefitsAlerts(anonymous, uid);
  return { cart, taxes: calculatePaymentTaxesHelper(methodId, cart, paymentMethods, isDeliveryTaxed) };
}
