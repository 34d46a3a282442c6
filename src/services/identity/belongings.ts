import { type QueryClient } from '@tanstack/react-query';

import { forgetUserUtility } from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { type IdentityUser } from '@/platform/identity';
import { forgetInstallation } from '@/platform/push';
import { apple, facebook, google, type SocialCredential } from '@/platform/socialSignIn';
import { useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { defaultValues as defaultPlace, useGeoStore } from '@/stores/useGeoStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useOrdersStore } from '@/stores/useOrdersStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useProductsStore } from '@/stores/useProductsStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { cleanLocalStorage } from './cleanLocalStorage';

// All that belongs to a customer. It leaves the phone with their account, whichever way that goes: they sign out, the
// account is disabled or deleted elsewhere, or another one takes its place.
//
// Something new takes one line:
// - a store: here, with a `reset` of its own;
// - a key of the device: in `keysOfCustomer` of `config/storageKeys.ts`;
// - an answer in the query cache: none, unless everybody gets the same one; then its first word, here;
// - anything else that remembers somebody: in `forgetCustomer`.

const stores = [
  useBillingDataStore,
  useCataloguesStore,
  useCheckoutStore,
  useGlobalStore,
  useOrdersStore,
  usePaymentsStore,
  useProductsStore,
  useShippingAddressStore,
  useShoppingCartStore,
  useStoresStore,
];

const answersForAll = [
  'categories',
  'countries',
  'couponsCategory',
  'invoiceSettings',
  'paymentMethods',
  'products',
  'workflow',
];

type ProviderId = SocialCredential['providerId'];

const { ONE_TIME_CARD, SSO_USER_TOKEN, UNPAID_ORDERS } = CONSTANTS.STORAGE;
const { APPLE_PROVIDER, FACEBOOK_PROVIDER, GOOGLE_PROVIDER } = CONSTANTS.PROVIDERS_SIGN_IN;
const providers = { [APPLE_PROVIDER]: apple, [FACEBOOK_PROVIDER]: facebook, [GOOGLE_PROVIDER]: google };

let arrivingThrough: ProviderId | undefined;

/** Signs in with what a provider has told. That is the newcomer's, and stays when whoever was here is forgotten. */
export async function arriveThrough<Result>(provider: ProviderId, signIn: () => Promise<Result>) {
  arrivingThrough = provider;
  try {
    return await signIn();
  } finally {
    arrivingThrough = undefined;
  }
}

/** How somebody without an account finds again what they had entered, if they don't want the one that they got. */
let enteredBefore: { uid?: string; countryId?: number; restore: () => void } | undefined;

/** Called when somebody gets an account, while the app still knows them as who they were. */
export function rememberEntries({ isAnonymous }: IdentityUser): void {
  const before = useAuthStore.getState();
  if (isAnonymous || !before.isAnonymous) return;
  const { selectedLocation, pointOnMap, foundLocation } = useGeoStore.getState();
  const { userFormValues, billingFormValues, sameBilling } = useCheckoutStore.getState();
  const { anonymousBillingData } = useBillingDataStore.getState();
  const { anonymousShippingAddress } = useShippingAddressStore.getState();
  enteredBefore = {
    uid: before.uid,
    countryId: useCountriesStore.getState().selectedCountryId,
    restore: () => {
      useGeoStore.setState({ selectedLocation, pointOnMap, foundLocation });
      useCheckoutStore.setState({ userFormValues, billingFormValues, sameBilling });
      useBillingDataStore.setState({ anonymousBillingData });
      useShippingAddressStore.setState({ anonymousShippingAddress });
    },
  };
}

function restoreEntries(uid: string): void {
  // A place and a phone number are of one country.
  const isSameCountry = enteredBefore?.countryId === useCountriesStore.getState().selectedCountryId;
  if (enteredBefore?.uid === uid && isSameCountry) enteredBefore.restore();
}

/**
 * Leaves nothing of an account to whoever comes next: somebody without one, or the `newcomer`. Where another tab of the
 * browser has done so already, what the device keeps is the newcomer's.
 */
export function forgetCustomer(
  uid: string,
  cache: QueryClient,
  newcomer: IdentityUser | undefined,
  isDoneOnDevice = false,
): void {
  const ownProvider = newcomer && arrivingThrough;
  // Whoever doesn't want the account after all is again who they were before.
  const { anonymousUid } = useAuthStore.getState();
  const isBack = anonymousUid !== undefined && anonymousUid === newcomer?.uid;

  stores.forEach((store) => store.getState().reset());
  // Whether the phone may be located is not the customer's alone.
  useGeoStore.setState(({ permissionsGranted }) => ({ ...defaultPlace, permissionsGranted }));
  if (isBack) restoreEntries(anonymousUid);
  enteredBefore = undefined;

  // What still waits for its turn would be sent in the name of whoever comes next.
  cache.getMutationCache().clear();
  cache.removeQueries({
    predicate: ({ queryKey }) => queryKey.includes(uid) || !answersForAll.includes(String(queryKey[0])),
  });

  for (const [id, provider] of Object.entries(providers)) if (id !== ownProvider) void provider.signOut();
  forgetUserUtility();

  if (isDoneOnDevice) return;
  cleanLocalStorage(anonymousUid && !isBack ? [uid, anonymousUid] : [uid], [
    // Apple tells a name before anybody is signed in.
    ...(ownProvider === APPLE_PROVIDER ? [SSO_USER_TOKEN] : []),
    // Their last payment is theirs again: its card is still to be forgotten, and its order can be paid.
    ...(isBack ? [ONE_TIME_CARD, UNPAID_ORDERS] : []),
  ]);
  void forgetInstallation();
}
