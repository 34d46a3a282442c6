import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { useFetchUser } from '@/services/users/hooks';
import { NO_PROFILE } from '@/services/users/requests';
import { showError } from '@/stores/useGlobalStore';
import { getFailureText } from '@/utils/failures';

/**
 * Opens the home screen for whoever is signed in, be it by a mail that they have opened in another window, as soon as
 * their profile is there. A customer without one is led elsewhere.
 */
export function useWayHome() {
  const { navigate } = useNavigation();
  const isFocused = useIsFocused();
  const user = useFetchUser();
  const hasProfile = Boolean(user.data);

  useEffect(() => {
    if (isFocused && hasProfile)
      navigate('TabNavigator', { screen: 'HomeNavigator', params: { screen: 'Home' } });
  }, [isFocused, hasProfile, navigate]);
  return user;
}

/** The way home for whoever signs in on this very screen. When their profile can't be read, they are told so. */
export function useEntrance() {
  const { data: profile, error, isLoading, refetch } = useWayHome();

  useEffect(() => {
    if (error && error.message !== NO_PROFILE) showError({ title: getFailureText(error) });
  }, [error]);

  return {
    isWaiting: isLoading || Boolean(profile),
    /** For a customer who is in already, and asks again. */
    readAgain: async () => {
      if (error) await refetch();
    },
  };
}
