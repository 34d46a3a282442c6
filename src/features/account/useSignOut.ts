import { type User } from '@crunvo/records';

import { logSignOutUtility } from '@/analytics';
import { useAuth } from '@/services/identity/useAuth';
import { useCustomer } from '@/services/useCustomer';
import { useFetchUser } from '@/services/users/hooks';
import { isStillHere } from '@/stores/useAuthStore';

function logOutUserHelper({ uid, name, lastname }: User): void {
  logSignOutUtility(uid, [name, lastname].filter(Boolean).join(' '));
}

/**
 * Gives the function that signs the customer out. The rest follows as it does whenever an account leaves the phone:
 * all that `belongings.ts` lists goes, and the app begins anew with an anonymous customer. With `undoSignIn` that is who
 * they were before they signed in, with their orders. It never fails.
 */
export function useSignOut(way: 'signOut' | 'undoSignIn' = 'signOut'): () => Promise<void> {
  const { uid } = useCustomer();
  const { data: profile } = useFetchUser();
  const { [way]: leave } = useAuth();
  return async () => {
    // Whoever has come meanwhile stays.
    if (!isStillHere(uid)) return;
    if (profile) logOutUserHelper(profile);
    await leave();
  };
}
