import { useEffect } from 'react';

import { type IdentityUser, onIdentityChange, signInAnonymously } from '@/platform/identity';
import { useAuthStore } from '@/stores/useAuthStore';

/** Nobody stays without an identity: whoever is not signed in gets an anonymous one. */
async function applyIdentity(user: IdentityUser | undefined): Promise<void> {
  useAuthStore.setState({ isAnonymous: user?.isAnonymous ?? false, uid: user?.uid, email: user?.email });
  if (user) return;
  try {
    await signInAnonymously();
  } catch (error) {
    console.warn('Anonymous sign-in failed:', (error as Error).message);
  }
}

export function useListenUser(): void {
  useEffect(() => onIdentityChange((user) => void applyIdentity(user)), []);
}
