import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import Toast from 'react-native-toast-message';

import { logCancelAttemptUnsubscribe, logUnsubscribeAccount, unsubscribeUser } from '@/analytics';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { t, type TextKey } from '@/i18n';
import { useDeleteUser, useFetchUser } from '@/services/users/hooks';
import { useAuthStore } from '@/stores/useAuthStore';

import { useSignOut } from '../../account/useSignOut';

const farewellMs = 2000;
const adviceMs = 5000;

const showError = (text: TextKey) => Toast.show({ type: 'error', text1: t(text) });

/** How it ends: the account is gone, or its customer has thought better of it. */
export type Ending = 'deleted' | 'kept';

/** Deletes the account of whoever repeats its address, and takes their leave. */
export function useDeleteAccount() {
  const { navigate } = useNavigation();
  const isFocused = useIsFocused();
  const { data: profile } = useFetchUser();
  const { mutateAsync: deleteUser } = useDeleteUser();
  const signOut = useSignOut();
  const { running, run } = useOneAtATime<'deletion'>();
  const [ending, setEnding] = useState<Ending>();
  /** Signs the customer out whose account is gone. */
  const signOutAtLast = useRef<() => void>(undefined);
  const isLeft = useRef(false);

  const goToProfile = useEffectEvent(() =>
    navigate('TabNavigator', { screen: 'ProfileNavigator', params: { screen: 'Profile' } }),
  );
  useEffect(() => {
    if (ending !== 'deleted') return;
    const timer = setTimeout(() => signOutAtLast.current?.(), farewellMs);
    return () => clearTimeout(timer);
  }, [ending]);
  useEffect(() => {
    // Whoever is on another screen by now is led away when they come back.
    if (ending !== 'kept' || !isFocused) return;
    const timer = setTimeout(() => goToProfile(), adviceMs);
    return () => clearTimeout(timer);
  }, [ending, isFocused]);

  useEffect(() => {
    const leave = () => {
      isLeft.current = true;
      signOutAtLast.current?.();
    };
    return leave;
  }, []);

  const remove = async (email: string) => {
    if (!profile || email !== profile.email) return showError('errors.user.emailNotMatch');
    try {
      await deleteUser();
    } catch {
      return showError('errors.user.onDelete');
    }
    unsubscribeUser();
    signOutAtLast.current = () => {
      signOutAtLast.current = undefined;
      // The identity service may have told the app first, and somebody else be here by now.
      if (useAuthStore.getState().uid === profile.uid) void signOut().then(logUnsubscribeAccount);
    };
    if (isLeft.current) signOutAtLast.current();
    else setEnding('deleted');
  };

  return {
    ending,
    isDeleting: running !== undefined,
    remove: ({ email }: { email: string }) => run('deletion', () => remove(email)),
    keep: () => {
      logCancelAttemptUnsubscribe();
      setEnding('kept');
    },
  };
}
