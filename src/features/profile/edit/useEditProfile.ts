/*
 * Owns both forms of the edit screen, the lock that its tasks share, and the save that goes
 * through the forms in turn. Pressing save runs the personal data first and the passwords second,
 * each with its own validation and messages. That order is needed because a successful password
 * change signs the customer out, and nothing could be saved for them afterwards. After waiting for
 * a request, the code asks isStillHere before it goes on, so an answer for one customer is not
 * announced to another.
 */
import { useState } from 'react';
import Toast from 'react-native-toast-message';

import { getUserIdentifyUtility, logSelectSaveEditProfile, logUpdateUserInfoUtility } from '@/analytics';
import { changePasswordFormSchema, editUserDataFormSchema, useSchemaForm } from '@/components/global/forms';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { t } from '@/i18n';
import { useVerifyUserPhone } from '@/navigation/useVerifyUserPhone';
import { useFetchUser, usePutUser } from '@/services/users/hooks';
import { rememberCustomer } from '@/stores/useAuthStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';

import { useChangePassword } from './useChangePassword';
import { buildUserUpdate, getDefaultUserDataHelper, getUpdatedFields, type UserData } from './userData';

/** The two forms of the screen, which are saved one after the other, and whatever else runs on it. */
export function useEditProfile() {
  const country = useCountriesStore(orDefaultCountry);
  const { data: profile } = useFetchUser();
  const { isPhoneValid } = useVerifyUserPhone();
  const { mutateAsync: putUser } = usePutUser();
  const changePassword = useChangePassword();
  const { running, run } = useOneAtATime<'save' | 'google' | 'facebook'>();
  const [isLeaving, setIsLeaving] = useState(false);

  const userDataFormMethods = useSchemaForm(editUserDataFormSchema(country.code), {
    defaultValues: getDefaultUserDataHelper(profile),
  });
  const userPasswordFormMethods = useSchemaForm(changePasswordFormSchema, {
    defaultValues: { currentPassword: '', newPassword: '', repeatNewPassword: '' },
  });

  const tellSuccess = () => Toast.show({ type: 'success', text1: t('success.user.onUpdate') });

  const handleUpdateUserData = async (values: UserData) => {
    // An unchanged number keeps the country stored with it, while a new one takes the selected
    // country's code. The fields are compared by name, last name and phone number, so a different
    // selected country alone leaves the list empty and sends nothing.
    const update = buildUserUpdate(values, profile, country);
    const fields = getUpdatedFields(profile, update);
    if (fields.length === 0) {
      // Whoever changes their password hears of that.
      const isPasswordEdited = Object.values(userPasswordFormMethods.getValues()).some(Boolean);
      if (!isPasswordEdited) tellSuccess();
      return;
    }
    // Logged only when an invalid number is being replaced, and before the request, so it counts
    // the attempt whatever the outcome.
    if (!isPhoneValid && fields.includes('phone')) logSelectSaveEditProfile();
    const isStillHere = rememberCustomer();
    try {
      await putUser(update);
      if (!isStillHere()) return;
      // The update is spread over the profile so that analytics get the new values, not those from
      // before the save.
      if (profile)
        logUpdateUserInfoUtility(profile.uid, fields, getUserIdentifyUtility({ ...profile, ...update }));
      tellSuccess();
    } catch {
      if (isStillHere()) Toast.show({ type: 'error', text1: t('errors.user.onUpdate') });
    }
  };

  const save = async () => {
    const isStillHere = rememberCustomer();
    // handleSubmit calls its callback only when the values pass validation, and resolves either
    // way. Invalid personal data therefore doesn't keep the passwords from being submitted.
    await userDataFormMethods.handleSubmit(handleUpdateUserData)();
    if (!isStillHere()) return;
    await userPasswordFormMethods.handleSubmit(async (passwords) => {
      // The customer is signed out then: nothing on this screen is theirs any more.
      if (await changePassword(passwords, userPasswordFormMethods.setError)) setIsLeaving(true);
    })();
  };

  // After a password change the state stays at 'save' even when the task has ended, so the inputs
  // remain disabled while the screen goes away.
  return {
    userDataFormMethods,
    userPasswordFormMethods,
    running: isLeaving ? 'save' : running,
    run,
    onPressSaveData: () => run('save', save),
  };
}
