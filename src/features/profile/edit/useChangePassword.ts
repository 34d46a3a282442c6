/*
 * Sends a password change to the server and ends the session once it is accepted. The returned
 * function takes the form's values and its setError, so a rejected current password can be marked
 * on its own box, and its boolean tells the caller whether to treat the screen as finished.
 */
import { type PasswordErrorBody } from '@crunvo/records';
import { type UseFormSetError } from 'react-hook-form';
import Toast from 'react-native-toast-message';

import { t } from '@/i18n';
import { useFetchUser, usePutUserPassword } from '@/services/users/hooks';

import { useSignOut } from '../../account/useSignOut';

export interface Passwords {
  currentPassword: string;
  newPassword: string;
  repeatNewPassword: string;
}

/**
 * The message is a list of field errors in some answers and something else in others, so it is
 * checked to be an array before it is searched.
 */
const isCurrentWrong = ({ message }: PasswordErrorBody) =>
  Array.isArray(message) && message.some(({ field }) => field === 'currentPassword');

/** Gives the function that changes the password and signs the customer out. It tells whether that went well. */
export function useChangePassword() {
  const { data: profile } = useFetchUser();
  const { mutateAsync: putPassword } = usePutUserPassword();
  const signOut = useSignOut();

  return async (
    { currentPassword, newPassword, repeatNewPassword }: Partial<Passwords>,
    setError: UseFormSetError<Passwords>,
  ): Promise<boolean> => {
    // An untouched form ends here without a toast or a request, which lets the caller submit it on
    // every save.
    if (!currentPassword || !newPassword || !repeatNewPassword) return false;
    try {
      await putPassword({
        currentPassword,
        email: profile?.email,
        password: newPassword,
        passwordRewrite: repeatNewPassword,
      });
    } catch (failure) {
      // A wrong current password gets both the text on its box and the general toast; other
      // failures get the toast alone.
      if (isCurrentWrong(failure as PasswordErrorBody))
        setError('currentPassword', { message: t('password.incorrectPassword') });
      Toast.show({ type: 'error', text1: t('errors.user.onUpdate') });
      return false;
    }
    // Signing out stands after the try, so an error from it reaches the caller and is not reported
    // as a failed password change.
    await signOut();
    return true;
  };
}
