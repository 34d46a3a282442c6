import { type User } from '@crunvo/records';

import { logSignOutUtility } from '@/analytics';
import { useAuth } from '@/services/identity/useAuth';
import { useFetchUser } from '@/services/users/hooks';

function logOutUserHelper({ uid, name, lastname }: User): void {
  logSignOutUtility(uid, [name, lastname].filter(Boolean).join(' '));
}

/**
 * Gives the function that signs the customer out. The rest follows as it does whenever an account leaves the phone:
 * all that `belongings.ts` lists goes, and the app begins anew with an anonymous customer. With `undoSignIn` that is who
 * they were before they signed in, with their orders. It never fails.
 */
export function useSignOut(way: 'signOut' | 'undoSignIn' = 'signOut'): () => Promise<void> {
  const { data: profile } = useFetchUser();
  const { [way]: leave } = useAuth();
  return async () => {
    if (profile) logOutUserHelper(profile);
    await leave();
  };
}
