import { getUserAuthenticationType, initializeUser, setFullStoryUserId } from '@/analytics';
import { firebaseAnalytics } from '@/platform/eventSinks';
import {
  checkSession,
  getAnonymousUser,
  getCurrentUser,
  type IdentityUser,
  signInAnonymously as createAnonymousUser,
} from '@/platform/identity';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';

import { endPauses, outlast } from '../outages';
import { inWords } from './errors';

export const signInAnonymously = inWords(createAnonymousUser);

/** What a customer is called where they signed in, for as long as they haven't told us. */
export const getDisplayName = () => getCurrentUser()?.displayName;

let ensuring: Promise<unknown> | undefined;

/** Goes on asking while the identity service is away: without an identity there is no cart. */
async function ensureIdentity(): Promise<void> {
  ensuring ??= outlast(createAnonymousUser)
    .catch((failure: Error) => console.warn('Anonymous sign-in failed:', failure.message))
    .finally(() => (ensuring = undefined));
  await ensuring;
}

/**
 * Who was here and isn't any more, now that the identity service names another customer or none. Somebody without an
 * account only gives way to their own, unless another tab has signed out of that while this one slept.
 */
export function findWhoIsGone(user: IdentityUser | undefined, isFollowed = false): string | undefined {
  const identity = useAuthStore.getState();
  const isReplaced = isFollowed && identity.isAnonymous && user?.isAnonymous !== false;
  return (hasAccount(identity) || isReplaced) && identity.uid !== user?.uid ? identity.uid : undefined;
}

/**
 * Takes note of who is signed in. Nobody stays without an identity: where there is none, an anonymous one is
 * made, and this is called again with it.
 */
export async function authStateChangeHandler(user: IdentityUser | undefined): Promise<void> {
  useShippingAddressStore.getState().resetSelection();
  useAuthStore.setState({
    isAnonymous: user?.isAnonymous ?? false,
    uid: user?.uid,
    email: user?.email,
    anonymousUid: getAnonymousUser()?.uid,
  });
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
  endPauses();
  if (getCurrentUser()) await checkSession().catch(() => {});
  else await ensureIdentity();
}
