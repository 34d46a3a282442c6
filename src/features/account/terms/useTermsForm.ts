/*
 * Saves the answers of the consent form in two steps, first to the user's profile and then to
 * their settings, and closes or reopens the terms dialog by the outcome. A submit is validated by
 * the form, goes through `run` under the name 'saving' and reaches `save`, which throws on
 * failure, so that `onSubmit` alone decides what the customer sees. The uid is compared again
 * after the waits, because the account may have changed by then.
 */
import { termsAndConditionsFormSchema, useSchemaForm } from '@/components/global/forms';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { ECUADOR } from '@/config/countries';
import { usePutUserSettings } from '@/services/devices/hooks';
import { useFetchUser, usePutUser } from '@/services/users/hooks';
import { isStillHere, useAuthStore } from '@/stores/useAuthStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { getCurrentDateFormatted } from '@/utils/dates';
import { getFailureText } from '@/utils/failures';

import { type ConsentValues, noConsents, tellConsents } from '../consents/tellConsents';

const { setShowTermsAndConditionModal, setMessageError } = useGlobalStore.getState();

/** The customer reads what went wrong, and then has the dialog before them again. */
const tellFailure = (failure: unknown) =>
  setMessageError({
    show: true,
    errorMessage: {
      title: getFailureText(failure),
      onPressMainButton: () => setShowTermsAndConditionModal(true),
    },
  });

/** What a customer agrees to, kept in their profile and for their phone. */
export function useTermsForm() {
  const { id: countryId, code } = useCountriesStore(orDefaultCountry);
  const { data: profile } = useFetchUser();
  const { mutateAsync: putUser } = usePutUser();
  const { mutateAsync: putUserSettings } = usePutUserSettings();
  const { running, run } = useOneAtATime<'saving'>();
  const form = useSchemaForm(termsAndConditionsFormSchema(code), {
    defaultValues: noConsents,
  });

  const save = async ({ terms, policy, notifications, privacyPolicies }: ConsentValues) => {
    const { uid, email } = useAuthStore.getState();
    if (!uid || !email) throw new Error('User unique identifier or email are undefined');
    // With Ecuador's code both fields go out as undefined, whatever the form holds; elsewhere a
    // refusal goes out as false.
    const consent = code === ECUADOR.code ? undefined : terms;
    await putUser({
      acceptIntegrationDuna: consent,
      termsChecked: consent,
      privacyAcceptDate: policy ? getCurrentDateFormatted() : undefined,
      country: { id: countryId },
      active: true,
      name: profile?.name,
      lastname: profile?.lastname,
      privacyPolicies: Object.values(privacyPolicies),
    });
    // If the account changed while the profile was being written, neither the settings nor
    // `tellConsents` get these answers.
    if (!isStillHere(uid)) return;
    // If this call fails, the profile written above stays as it is, and the next submit sends both
    // again.
    await putUserSettings({
      uid,
      settings: { emailNotifications: notifications, pushNotifications: notifications },
    });
    tellConsents({ terms, policy, notifications }, code);
  };

  const onSubmit = async (values: ConsentValues) => {
    const { uid } = useAuthStore.getState();
    try {
      await save(values);
      if (isStillHere(uid)) setShowTermsAndConditionModal(false);
    } catch (failure) {
      console.warn('The consents could not be saved:', (failure as Error).message);
      if (!isStillHere(uid)) return;
      // The dialog goes before the message comes; the main button of the message brings it back.
      setShowTermsAndConditionModal(false);
      tellFailure(failure);
    }
  };
  return {
    form,
    isSaving: running !== undefined,
    submit: () => void form.handleSubmit((values) => run('saving', () => onSubmit(values)))(),
  };
}
