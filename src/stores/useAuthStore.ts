import { createFieldStore } from './createFieldStore';

export interface AuthState {
  /** Absent until the identity service has reported for the first time: absent is not false. */
  isAnonymous: boolean | undefined;
  uid: string | undefined;
  email: string | undefined;
  /** Who the customer is without an account, also after they got one: their orders move to it. */
  anonymousUid: string | undefined;
}

export const defaultValues: AuthState = {
  isAnonymous: undefined,
  uid: undefined,
  email: undefined,
  anonymousUid: undefined,
};

/**
 * The one rule for who has an account: `hasAccount(useAuthStore.getState())`, on a screen `useCustomer().isRegistered`.
 * Until the identity service has reported, nobody knows who this is.
 */
export const hasAccount = ({ isAnonymous, uid }: Pick<AuthState, 'isAnonymous' | 'uid'>): boolean =>
  isAnonymous === false && uid !== undefined;

export const useAuthStore = createFieldStore(defaultValues, (set) => ({
  reset: () => set({ isAnonymous: false }),
}));

/** Whether a customer is still here. Somebody without an account who has got one since is the same customer. */
export function isStillHere(uid: string | undefined): boolean {
  const now = useAuthStore.getState();
  return uid === undefined || uid === now.uid || uid === now.anonymousUid;
}

/**
 * Work of several steps belongs to whom it is begun for. Gives the function that tells, after each wait, whether they are
 * still here.
 */
export function rememberCustomer(): () => boolean {
  const { uid } = useAuthStore.getState();
  return () => isStillHere(uid);
}
