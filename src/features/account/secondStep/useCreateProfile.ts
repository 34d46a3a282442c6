import { type Country } from '@crunvo/records';
import { useRef } from 'react';

import {
  getUserIdentifyUtility,
  logBrazeSignUpUtility,
  logRegistrationFinishUtility,
  logSetUserInfoUtility,
  logSignUpUtility,
} from '@/analytics';
import { usePutUserSettings } from '@/services/devices/hooks';
import { getUserFromLocalStorage, type SsoUser } from '@/services/identity/ssoUser';
import { useFetchUser, usePostUser, usePutUser } from '@/services/users/hooks';
import { useAuthStore } from '@/stores/useAuthStore';

import { tellConsents } from '../consents/tellConsents';
import { buildProfile, type Customer, type SecondStepFormValues } from './profile';

function tellSignUp(
  profile: ReturnType<typeof buildProfile>,
  firstName: string,
  signInMethod: SsoUser['signInMethod'] | undefined,
): void {
  const { uid, email } = profile;
  const identify = getUserIdentifyUtility(profile) ?? {};
  logSetUserInfoUtility(uid, identify);
  if (signInMethod) {
    logSignUpUtility(signInMethod, firstName, email, identify);
    logBrazeSignUpUtility(signInMethod);
  }
  logRegistrationFinishUtility(signInMethod, uid);
}

/** How far a profile has come. What has gone well once isn't repeated. */
interface Progress {
  values?: string;
  isTold?: boolean;
  notifications?: boolean;
}

/**
 * Gives the function that makes the customer's profile, and may be called again after a failure. It tells whether the
 * customer is still the same by then; whatever is left to do would otherwise be done in the name of another.
 */
export function useCreateProfile() {
  const { data: profile } = useFetchUser();
  const create = usePostUser();
  const change = usePutUser();
  const settings = usePutUserSettings();
  const done = useRef<Progress>({});

  return async (values: SecondStepFormValues, customer: Customer, country: Country): Promise<boolean> => {
    const { uid } = customer;
    const isHere = () => useAuthStore.getState().uid === uid;
    const { notifications } = values;
    const newProfile = buildProfile(values, customer, country);
    const { signInMethod } = await getUserFromLocalStorage();

    if (done.current.values !== JSON.stringify(values)) {
      const hasProfile = profile || done.current.values;
      await (hasProfile ? change : create).mutateAsync(newProfile);
      if (!isHere()) return false;
      done.current.values = JSON.stringify(values);
      tellConsents(values, country.code);
    }
    if (!done.current.isTold) {
      done.current.isTold = true;
      tellSignUp(newProfile, values.name, signInMethod);
    }
    if (done.current.notifications !== notifications) {
      await settings.mutateAsync({
        uid,
        settings: { emailNotifications: notifications, pushNotifications: notifications },
      });
      done.current.notifications = notifications;
    }
    return isHere();
  };
}
