import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { useFetchUser } from '@/services/users/hooks';
import { NO_PROFILE } from '@/services/users/requests';
import { showError } from '@/stores/useGlobalStore';
import { getFailureText } from '@/utils/failures';

/**
 * Opens the home screen for whoever has signed in here, as soon as their profile is there. A customer without one is
 * led elsewhere; one whose profile can't be read is told so.
 */
export function useEntrance() {
  const { navigate } = useNavigation();
  const isFocused = useIsFocused();
  const { data: profile, error, isLoading, refetch } = useFetchUser();
  const hasProfile = Boolean(profile);

  useEffect(() => {
    if (isFocused && hasProfile)
      navigate('TabNavigator', { screen: 'HomeNavigator', params: { screen: 'Home' } });
  }, [isFocused, hasProfile, navigate]);

  useEffect(() => {
    if (error && error.message !== NO_PROFILE) showError({ title: getFailureText(error) });
  }, [error]);

  return {
    isWaiting: isLoading || hasProfile,
    /** For a customer who is in already, and asks again. */
    readAgain: async () => {
      if (error) await refetch();
    },
  };
}
