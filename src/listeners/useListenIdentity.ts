import { useQueryClient } from '@tanstack/react-query';
import { addNetworkStateListener } from 'expo-network';
import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

import { followOtherTabs, holdCustomer, type IdentityUser, onIdentityChange } from '@/platform/identity';
import { forgetCustomer, rememberEntries } from '@/services/identity/belongings';
import { checkIdentity, findWhoIsGone } from '@/services/identity/currentIdentity';
import { keepOrders, keepOrdersInSight } from '@/services/identity/keepOrders';
import { useAuth } from '@/services/identity/useAuth';
import { useCustomer } from '@/services/useCustomer';
import { hasOrderInHand, useCheckoutStore } from '@/stores/useCheckoutStore';

/**
 * Follows who is signed in, and sees to it that somebody always is. Whichever way an account leaves the phone, nothing
 * of it stays, and the next customer begins at the start. Whoever gets one keeps their orders.
 */
export function useListenIdentity(returnToStart: () => void): void {
  const cache = useQueryClient();
  const { authStateChangeHandler } = useAuth();
  const follow = useEffectEvent((user: IdentityUser | undefined, isFollowed?: boolean) => {
    const gone = findWhoIsGone(user, isFollowed);
    if (gone) forgetCustomer(gone, cache, user, isFollowed);
    else if (user) {
      rememberEntries(user);
      keepOrdersInSight(user, cache);
    }
    void authStateChangeHandler(user);
    if (gone) returnToStart();
  });

  useEffect(() => onIdentityChange((...news) => follow(...news)), []);
  useEffect(() => followOtherTabs(), []);
  const { uid, countryId, isRegistered } = useCustomer();
  useEffect(() => {
    if (isRegistered) keepOrders(cache);
  }, [cache, uid, countryId, isRegistered]);

  // Whoever signs in in another tab meanwhile comes after the order.
  useEffect(() => useCheckoutStore.subscribe((checkout) => holdCustomer(hasOrderInHand(checkout))), []);
  useEffect(() => {
    const subscriptions = [
      AppState.addEventListener('change', (state) => {
        if (state === 'active') void checkIdentity();
      }),
      addNetworkStateListener(({ isConnected }) => {
        if (isConnected) void checkIdentity();
      }),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
}
