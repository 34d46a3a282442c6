import { logSignInAttempt } from '@/analytics';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { useAuth } from '@/services/identity/useAuth';
import { showError, useGlobalStore } from '@/stores/useGlobalStore';
import { getFailureText } from '@/utils/failures';

import { type SocialMethod } from './socialMethods';

/** Signs the customer in through a provider. Where they go next follows from what is known of them. */
export function useSocialSignIn() {
  const auth = useAuth();
  const { run } = useOneAtATime<SocialMethod['name']>();

  return ({ name, operation }: SocialMethod) =>
    run(name, async () => {
      const { setLoading } = useGlobalStore.getState();
      logSignInAttempt(name);
      setLoading({ show: true });
      try {
        await auth[operation]();
        setLoading({ show: false });
      } catch (failure) {
        setLoading({ show: false });
        showError({ title: getFailureText(failure) });
      }
    });
}
