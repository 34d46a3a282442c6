import { useNavigation } from '@react-navigation/native';
import Toast from 'react-native-toast-message';

import {
  logAnonymousPlacedOrderUtility,
  logBrazeAddPaymentMethodUtility,
  logPurchaseAttemptUtility,
  logSetPaymentInfoUtility,
} from '@/analytics';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { PaymentMethodId } from '@/config/payments';
import { t } from '@/i18n';
import { getShoppingCartTotal } from '@/platform/cartEngine';
import { useCustomer } from '@/services/useCustomer';
import { useFetchUser, usePutUser } from '@/services/users/hooks';
import { rememberCustomer } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { getFailureText } from '@/utils/failures';
import { currencyFormatUtility } from '@/utils/money';
import { notify } from '@/utils/notify';

import { describeOrder, getReceiver } from './placement/describeOrder';
import { isTimeValid } from './placement/isTimeValid';

function logAttempt(isRegistered: boolean): void {
  const { userFormValues } = useCheckoutStore.getState();
  const { shoppingCart } = useShoppingCartStore.getState();
  const { selectedPaymentMethodId: methodId } = usePaymentsStore.getState();
  if (!isRegistered && userFormValues) logAnonymousPlacedOrderUtility(userFormValues);
  if (shoppingCart)
    logPurchaseAttemptUtility(shoppingCart, methodId, useCataloguesStore.getState().selectedCatalogue.name);
  logSetPaymentInfoUtility(methodId, shoppingCart ? getShoppingCartTotal(shoppingCart).total : 0);
  logBrazeAddPaymentMethodUtility(methodId);
}

/** What the customer hands over: the note that they have typed, or else what the order costs. */
function getCashAmount(typed: string, total: number): string {
  const isChangeNeeded =
    usePaymentsStore.getState().selectedPaymentMethodId === PaymentMethodId.CASH_ID &&
    !useCheckoutStore.getState().payWithExactAmount;
  return isChangeNeeded ? typed : currencyFormatUtility({ number: total, noSymbol: true });
}

/** An account remembers what its customer has agreed to. */
function useSaveDunaConsent() {
  const { id } = useCountriesStore(orDefaultCountry);
  const { data: profile } = useFetchUser();
  const { mutateAsync: putUser } = usePutUser();
  return async (): Promise<void> => {
    if (!profile || profile.acceptIntegrationDuna) return;
    const { name, lastname } = profile;
    await putUser({ acceptIntegrationDuna: true, active: true, name, lastname, country: { id } });
  };
}

interface Agreement {
  total: number;
  getTypedCash: () => string;
  isDunaTicked: boolean;
  /** Hand in what the order has to know, one after the other. They fail where something is missing. */
  submitForms: (() => Promise<void>)[];
}

/** What stands on the screen: whatever changes later is told. */
const look = () => ({
  shoppingCart: useShoppingCartStore.getState().shoppingCart,
  shippingAddress: useShippingAddressStore.getState().selectedShippingAddress,
  store: useStoresStore.getState().selectedStore,
  billing: useBillingDataStore.getState().selectedBillingData,
});

/** Hands over to the sending of the order. Whatever fails before that is told, and leaves the customer where they are. */
export function usePay({ total, getTypedCash, isDunaTicked, submitForms }: Agreement) {
  const navigation = useNavigation();
  const { isRegistered } = useCustomer();
  const saveDunaConsent = useSaveDunaConsent();
  const { running, run } = useOneAtATime<'payment'>();

  const pay = async () => {
    const isStillHere = rememberCustomer();
    const seen = look();
    // A second tap comes when the next screen is already opening.
    if (!navigation.isFocused() || !seen.store) return;
    if (!isTimeValid()) return Toast.show({ type: 'error', text1: t('errors.verifyYourTime') });
    logAttempt(isRegistered);
    useCheckoutStore.setState({
      isPayPressed: true,
      agreedTotal: total,
      agreedStoreId: seen.store.storeId,
      changedInfo: undefined,
      // Else the next screen would begin with how the last payment has failed.
      step: undefined,
      placementFailure: undefined,
      customerCashAmount: getCashAmount(getTypedCash(), total),
      // An account has records of its own.
      ...(isRegistered && { sameBilling: false }),
    });
    try {
      for (const submit of submitForms) {
        await submit();
        if (!isStillHere()) return;
      }
      // Whoever orders for the first time has just entered it.
      useCheckoutStore.getState().setAgreedReceiver(getReceiver());
      if (isDunaTicked) await saveDunaConsent();
      if (navigation.isFocused())
        navigation.navigate('SendingOrder', { orderInfoItems: describeOrder(seen) });
    } catch (error) {
      notify(error, 'Pay handler', 'Checkout');
      if (navigation.isFocused()) Toast.show({ type: 'error', text1: getFailureText(error) });
    } finally {
      useCheckoutStore.getState().setIsPayPressed(false);
    }
  };
  return { isPaying: running !== undefined, payHandler: () => run('payment', pay) };
}
