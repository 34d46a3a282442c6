import { type Cart, type Store } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import Toast from 'react-native-toast-message';

import { getUserDefaultValuesHelper } from '@/components/global/forms';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { DELIVERY } from '@/config/services';
import { forgetCards } from '@/features/payments/chosenCard';
import { t } from '@/i18n';
import { getShoppingCart, getShoppingCartProducts } from '@/platform/cartEngine';
import { bringCartToStore } from '@/services/cart/bringCartToStore';
import { locateOwnCart } from '@/services/cart/ownCart';
import { areTapsSaved } from '@/services/cart/taps';
import { OrderBeingPaid } from '@/services/orders/findWaitingOrder';
import { readAnew } from '@/services/orders/readAnew';
import { useCancelOrder } from '@/services/orders/useCancelOrder';
import { useReadUser } from '@/services/users/hooks';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { showError } from '@/stores/useGlobalStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import {
  describeLines,
  ProductsError,
  validateMinMaxValuesCartUtility,
  validateProductsPriceAndAvailability,
  validateShoppingCartUtility,
} from '@/utils/cart';
import { isUserCompletelyRegisteredUtility } from '@/utils/customers';
import { getFailureText, ReadableError } from '@/utils/failures';
import { notify } from '@/utils/notify';
import { isValidPickupTime } from '@/utils/storeHours';

/** Nobody pays for what they haven't seen: the copy on the screen can lag behind, or another phone have changed the cart. */
async function requireSameCart(seen: Cart): Promise<void> {
  const cart = await getShoppingCart(locateOwnCart());
  if (describeLines(cart) !== describeLines(seen)) throw new ReadableError(t('shoppingCart.hasChanged'));
}

/**
 * Gives up what was never paid, and has the back end look at the cart where the customer wants to have it, from the
 * restaurant that they see.
 */
async function prepareOrder(cart: Cart, cancelOrder: () => Promise<void>): Promise<void> {
  const { lat, lng } = useGeoStore.getState().selectedLocation ?? {};
  if (!lat || !lng) throw new ReadableError(t('errors.selectALocation'));
  await cancelOrder();
  await requireSameCart(cart);
  await bringCartToStore();
  const { anonymous, customerId } = locateOwnCart();
  await validateShoppingCartUtility(lat, lng, anonymous, customerId);
}

/** Nothing of an earlier payment stays, and the restaurant's usual tip is chosen. */
function resetCheckout({ enableTips, tips }: Store, isDelivery: boolean): void {
  const usualTip = enableTips && isDelivery ? tips?.find(({ selected }) => selected) : undefined;
  useCheckoutStore.getState().setTipAmount(usualTip?.value ?? 0);
  forgetCards();
}

/** The way from the cart to checkout. Whatever stands in it is told, and leaves the customer where they are. */
export function useGoToPay() {
  const navigation = useNavigation();
  const { cancelOrder } = useCancelOrder();
  const readUser = useReadUser();
  const { run } = useOneAtATime<'payment'>();
  const cache = useQueryClient();

  const tell = (error: unknown) => {
    notify(error, 'Go to pay button handler', 'ShoppingCart');
    readAnew(cache, error);
    if (!navigation.isFocused()) return;
    if (error instanceof OrderBeingPaid)
      return navigation.navigate('OrderDetail', { orderId: error.orderId, executedGoBack: true });
    const text = getFailureText(error);
    if (error instanceof ProductsError) Toast.show({ type: 'error', text1: text });
    else showError({ title: text });
  };

  /** Whoever has told all about themselves comes straight to checkout. */
  const openNextScreen = async () => {
    const user = hasAccount(useAuthStore.getState()) ? await readUser() : undefined;
    if (!navigation.isFocused()) return;
    const isComplete = user && isUserCompletelyRegisteredUtility(user);
    if (isComplete) {
      const { code } = orDefaultCountry(useCountriesStore.getState());
      useCheckoutStore.getState().setUserFormValues(getUserDefaultValuesHelper(code, user));
    }
    navigation.navigate(isComplete ? 'Checkout' : 'AdditionalUserInfo');
  };

  const goToPay = async () => {
    const { setIsLoading } = useShoppingCartStore.getState();
    setIsLoading(true);
    try {
      // Whoever has left the cart meanwhile has changed their mind.
      if (!(await areTapsSaved()) || !navigation.isFocused()) return;
      const { selectedStore: store } = useStoresStore.getState();
      const { shoppingCart: cart } = useShoppingCartStore.getState();
      const { selectedCatalogueId: catalogueId } = useCataloguesStore.getState();
      const isDelivery = catalogueId === DELIVERY.catalogueId;
      // The last tap may have emptied it.
      if (!store || !cart || !getShoppingCartProducts(cart).length) return;
      const { selectedPickupTime } = useCheckoutStore.getState();
      if (!isDelivery && !isValidPickupTime(store, catalogueId, selectedPickupTime))
        return Toast.show({ type: 'error', text1: t('errors.verifyYourTime') });
      validateProductsPriceAndAvailability(cart);
      validateMinMaxValuesCartUtility(store, cart);
      await prepareOrder(cart, cancelOrder);
      resetCheckout(store, isDelivery);
      await openNextScreen();
    } catch (error) {
      tell(error);
    } finally {
      setIsLoading(false);
    }
  };

  return { goToPayButtonHandler: () => run('payment', goToPay) };
}
