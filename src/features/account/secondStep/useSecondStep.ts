import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { logRegistrationStartUtility } from '@/analytics';
import { secondStepFormSchema, useSchemaForm, useSubmission } from '@/components/global/forms';
import { useWhenGone } from '@/components/global/useWhenGone';
import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { useHeldRemoval } from '@/navigation/useHeldRemoval';
import { getUserFromLocalStorage } from '@/services/identity/ssoUser';
import { useFetchUser, useReadUser } from '@/services/users/hooks';
import { useAuthStore } from '@/stores/useAuthStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { withTimeLimit } from '@/utils/waiting';

import { useLoginModal } from '../signInSheet/LoginModalProvider';
import { useSignOut } from '../useSignOut';
import { defaultSecondStepFormValues } from './profile';
import { useCreateProfile } from './useCreateProfile';
import { useMoveAnonymousData } from './useMoveAnonymousData';

const patienceMs = 2000;

export function useSecondStep() {
  const { navigate } = useNavigation();
  const country = useCountriesStore(orDefaultCountry);
  const { data: profile } = useFetchUser();
  const currentUid = useAuthStore((state) => state.uid);
  // Whoever has come here; the next customer on this phone is somebody else.
  const [customer] = useState(useAuthStore.getState);
  const { uid = '', email } = customer;
  const isGone = currentUid !== uid;
  const [isFinished, setIsFinished] = useState(false);
  const [hasSent, setHasSent] = useState(false);
  // What another window has completed is asked for no more. Whoever has begun to send it here stays until all is kept.
  const isDone = isFinished || (profile !== undefined && !hasSent);

  const form = useSchemaForm(secondStepFormSchema(country.code), {
    defaultValues: defaultSecondStepFormValues,
  });
  const createProfile = useCreateProfile();
  const moveAnonymousData = useMoveAnonymousData();
  const undoSignIn = useSignOut('undoSignIn');
  const readProfile = useReadUser();
  const { showModal } = useLoginModal();

  const { isBusy, submit } = useSubmission(form, async (values) => {
    setHasSent(true);
    if (!email || !(await createProfile(values, { uid, email }, country))) return;
    moveAnonymousData(uid);
    setIsFinished(true);
  });
  /** Whoever has a profile leaves only the form. It may have been completed in the window beside. */
  const hasProfile = () =>
    withTimeLimit(patienceMs, readProfile()).then(
      (found) => found !== undefined,
      () => false,
    );
  const omit = async () => {
    const isCompleted = !isBusy && (await hasProfile());
    if (useAuthStore.getState().uid !== uid) return;
    if (isCompleted) setIsFinished(true);
    else await undoSignIn();
  };
  const leaveAsWanted = useHeldRemoval(!isGone && !isDone && (isBusy || !profile));

  const leave = useEffectEvent(() => {
    // Whose phone has to be verified is led there by the app; all others begin at home.
    if (isGone || CONSTANTS.FEATURE_FLAGS.WITH_PHONE_VERIFICATION) leaveAsWanted();
    else navigate('TabNavigator', { screen: 'HomeNavigator', params: { screen: 'Home' } });
  });
  useEffect(() => {
    if (isGone || isDone) leave();
  }, [isGone, isDone]);

  // Also for those who go back after a failure, when they have a profile already.
  useWhenGone(() => {
    if (profile) moveAnonymousData(uid);
  });

  const begin = useEffectEvent(() => {
    logRegistrationStartUtility();
    void getUserFromLocalStorage().then(({ name = '', lastName = '', phoneNumber = '' }) => {
      form.setValue('name', name);
      form.setValue('lastName', lastName);
      form.setValue('phone', phoneNumber);
    });
    // Without an address there is no profile, whatever else they fill in.
    if (!email)
      useGlobalStore.getState().setMessageError({
        show: true,
        errorMessage: {
          title: t('secondStep.noEmail.title'),
          description: t('secondStep.noEmail.description'),
          onPressMainButton: () => void undoSignIn().then(showModal),
        },
      });
  });
  useEffect(() => begin(), []);

  return { form, country, isBusy, submit, omit };
}
