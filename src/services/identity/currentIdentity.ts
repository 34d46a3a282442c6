import { getUserAuthenticationType, initializeUser, setFullStoryUserId } from '@/analytics';
import { firebaseAnalytics } from '@/platform/eventSinks';
import {
  checkSession,
  getCurrentUser,
  type IdentityUser,
  signInAnonymously as createAnonymousUser,
} from '@/platform/identity';
import { useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useOrdersStore } from '@/stores/useOrdersStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';

import { inWords } from './errors';

export const signInAnonymously = inWords(createAnonymousUser);

async function ensureIdentity(): Promise<void> {
  try {
    await signInAnonymously();
  } catch (failure) {
    console.warn('Anonymous sign-in failed:', (failure as Error).message);
  }
}

const storesOfAccount = [
  useBillingDataStore,
  useCheckoutStore,
  useOrdersStore,
  usePaymentsStore,
  useShoppingCartStore,
];

/** What somebody typed and chose in their account goes with them, also when the service has signed them out. */
function forgetWhoIsGone(user: IdentityUser | undefined): void {
  const { isAnonymous, uid } = useAuthStore.getState();
  if (isAnonymous === false && uid && uid !== user?.uid)
    storesOfAccount.forEach((store) => store.getState().reset());
}

/**
 * Takes note of who is signed in. Nobody stays without an identity: where there is none, an anonymous one is
 * made, and this is called again with it.
 */
export async function authStateChangeHandler(user: IdentityUser | undefined): Promise<void> {
  forgetWhoIsGone(user);
  useShippingAddressStore.getState().resetSelection();
  useAuthStore.setState({ isAnonymous: user?.isAnonymous ?? false, uid: user?.uid, email: user?.email });
  firebaseAnalytics.setUserProperty('user_type', getUserAuthenticationType());
  if (user) {
    initializeUser(user);
    setFullStoryUserId(user.uid);
  }
  firebaseAnalytics.setUserId(user?.uid);
  if (!user) await ensureIdentity();
}

/**
 * For when the app or the network comes back: whoever got no identity so far gets one, and whoever the service
 * has signed out meanwhile learns of it before the back end refuses them.
 */
export async function checkIdentity(): Promise<void> {
  if (getCurrentUser()) await checkSession().catch(() => {});
  else await ensureIdentity();
}
