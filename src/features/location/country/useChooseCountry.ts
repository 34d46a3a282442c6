/*
 * Takes up the stored country at start, or moves the app from one country to another. A move first
 * does what can be refused: subscription, stored country and cart. Then the stores switch over,
 * and cached queries are marked as outdated. If storing or the cart fails, the subscription and
 * the stored country are put back and the error goes on to the caller. The global loading state
 * covers the whole move.
 */
import { type Country } from '@crunvo/records';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { updateActiveVendor } from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { deleteShoppingCart } from '@/platform/cartEngine';
import { removeText } from '@/platform/storage';
import { useSubscribeToTopic } from '@/services/devices/hooks';
import { getTopicOfCountry } from '@/services/devices/requests';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { locateCart } from '@/utils/cart/locateCart';
import { isLocationAllowed } from '@/utils/location';

import { getCountryIds, readStoredCountry, selectCountry, storeCountry } from './selection';

const { STORAGE } = CONSTANTS;

async function deleteCart(anonymous: boolean, uid: string): Promise<void> {
  const { shoppingCart, reset } = useShoppingCartStore.getState();
  if (!shoppingCart) return;
  // The local cart is reset only after the engine has deleted its own. If that throws, the
  // customer still sees the cart that still exists.
  await deleteShoppingCart(locateCart(anonymous, uid));
  reset();
}

/** Moves the app to another country, with all that belongs to the old one cleared away. */
function useCountryChange() {
  const cache = useQueryClient();
  const subscription = useSubscribeToTopic();

  const forgetCustomerData = async (uid: string) => {
    // Not awaited, so a slow refetch doesn't hold up the move. Each key is a prefix and covers all
    // queries that begin with the uid and that name.
    for (const records of ['billingData', 'addresses', 'user'])
      void cache.invalidateQueries({ queryKey: [uid, records] });
    await removeText(STORAGE.SHIPPING_ADDRESS_TOKEN);
    await removeText(STORAGE.BILLING_DATA_TOKEN);
  };

  const moveSubscription = async (uid: string | undefined, from: Country, to: Country) => {
    const topic = { fromTopic: getTopicOfCountry(from.code), toTopic: getTopicOfCountry(to.code) };
    await subscription.mutateAsync({ uid, topic });
    subscription.reset();
  };

  return async (from: Country, to: Country) => {
    const { uid } = useAuthStore.getState();
    const isRegistered = hasAccount(useAuthStore.getState());
    // Called only for its error: a country without ids is refused here, before anything has been
    // moved.
    getCountryIds(to);

    // What can fail comes first: a customer without a connection stays in their country, with all of it.
    await moveSubscription(uid, from, to);
    try {
      await storeCountry(to);
      if (uid) await deleteCart(!isRegistered, uid);
    } catch (error) {
      // Both repairs are tried even if one fails, and with allSettled neither failure can take the
      // place of the error thrown next.
      await Promise.allSettled([storeCountry(from), moveSubscription(uid, to, from)]);
      throw error;
    }
    await removeText(STORAGE.WANT_BILLING_INFO);
    // Awaited before the stores are touched. From selectCountry to setPermissionsGranted there is
    // no further await, so no other task runs between a new country and an old address. The answer
    // is set after the reset so that it stays.
    const permissionsGranted = await isLocationAllowed();

    selectCountry(to);
    useShippingAddressStore.getState().reset();
    useGeoStore.getState().reset();
    useGeoStore.getState().setPermissionsGranted(permissionsGranted);
    if (uid && isRegistered) await forgetCustomerData(uid);
    // Comes after selectCountry, so queries that refetch at once already find the new country in
    // the stores.
    for (const queryKey of [
      [uid, 'orders', 'history'],
      ['stores'],
      ['couponsCategory', 'list'],
      ['invoiceSettings'],
      ['categories', 'products'],
    ])
      void cache.invalidateQueries({ queryKey });
  };
}

/** The country in which the customer orders: taken up again at start, or chosen. */
export function useChooseCountry() {
  const [isModalVisible, setIsModalVisible] = useState(false);
  const change = useCountryChange();

  const handleShowModalCountries = async () => {
    const country = await readStoredCountry();
    if (!country) {
      setIsModalVisible(true);
      return;
    }
    // What a phone takes up again is no change that anybody should hear of.
    updateActiveVendor(getCountryIds(country).vendorId);
    selectCountry(country);
  };

  const handleChangeCountry = async (country: Country | undefined) => {
    // Read at the time of the call, so a handler kept from an earlier render still compares with
    // the current country.
    const { selectedCountry } = useCountriesStore.getState();
    if (!country || !selectedCountry) throw new Error('Country is required');
    // Choosing Chile while in Chile ends here, with the cart and the address untouched and no
    // loading state shown.
    if (country.id === selectedCountry.id) return;
    const { setLoading } = useGlobalStore.getState();
    setLoading({ show: true });
    try {
      await change(selectedCountry, country);
    } finally {
      setLoading({ show: false });
    }
  };

  return { isModalVisible, setIsModalVisible, handleShowModalCountries, handleChangeCountry };
}
