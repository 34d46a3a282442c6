import { type User } from '@crunvo/records';

import { logSignOutUtility } from '@/analytics';
import { navigationRef } from '@/navigation/navigationRef';
import { signOut as endIdentity } from '@/platform/identity';
import { facebook, google } from '@/platform/socialSignIn';
import { useFetchUser } from '@/services/users/hooks';
import { useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useOrdersStore } from '@/stores/useOrdersStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useProductsStore } from '@/stores/useProductsStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { useVendorsStore } from '@/stores/useVendorsStore';

import { cleanLocalStorage } from './cleanLocalStorage';

const storesOfCustomer = [
  useBillingDataStore,
  useCataloguesStore,
  useCountriesStore,
  useGeoStore,
  usePaymentsStore,
  useProductsStore,
  useShippingAddressStore,
  useShoppingCartStore,
  useStoresStore,
  useVendorsStore,
  useCheckoutStore,
  useOrdersStore,
];

function logOutUserHelper({ uid, name, lastname }: User): void {
  logSignOutUtility(uid, [name, lastname].filter(Boolean).join(' '));
}

async function signOut(profile: User | undefined): Promise<void> {
  if (profile) logOutUserHelper(profile);
  cleanLocalStorage(useAuthStore.getState().uid);
  storesOfCustomer.forEach((store) => store.getState().reset());
  for (const ending of [endIdentity(), google.signOut(), facebook.signOut()]) ending.catch(() => {});
  // The new anonymous customer is reported later; after that, this would make a registered one of them.
  useAuthStore.getState().reset();
  navigationRef.resetRoot({ index: 0, routes: [{ name: 'TabNavigator' }] });
}

/**
 * Gives the function that signs the customer out: nothing of theirs stays on the phone, and the app begins
 * anew with an anonymous one. It awaits nothing and never fails.
 */
export function useSignOut(): () => Promise<void> {
  const { data: profile } = useFetchUser();
  return () => signOut(profile);
}
