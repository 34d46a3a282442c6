import { useQueryClient } from '@tanstack/react-query';
import { addNetworkStateListener } from 'expo-network';
import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';

import { onIdentityChange } from '@/platform/identity';
import { checkIdentity } from '@/services/identity/currentIdentity';
import { useAuth } from '@/services/identity/useAuth';
import { useAuthStore } from '@/stores/useAuthStore';

/** Takes what the cache knows of customers away with them, also what still comes in for them. */
function useForgetfulCache(): void {
  const cache = useQueryClient();
  const uid = useAuthStore((state) => state.uid);
  const before = useRef(uid);
  // By now the screens have turned to whoever is here.
  useEffect(() => {
    const gone = before.current;
    before.current = uid;
    if (!gone || gone === uid) return;
    cache.removeQueries({ predicate: ({ queryKey }) => queryKey.includes(gone) });
    cache.getMutationCache().clear();
  }, [cache, uid]);
}

/** Follows who is signed in, and sees to it that somebody always is. */
export function useListenIdentity(): void {
  const { authStateChangeHandler } = useAuth();
  useEffect(() => onIdentityChange((user) => void authStateChangeHandler(user)), [authStateChangeHandler]);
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
  useForgetfulCache();
}
