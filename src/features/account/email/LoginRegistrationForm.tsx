/*
 * Draws the e-mail and password boxes for signing in with a password, and keeps no values itself.
 * The submit key of the first box leads to the second, and that of the second calls the caller's
 * handler.
 */
import { useRef } from 'react';
import { type TextInput } from 'react-native';

import { TextBox } from '@/components/global/TextBox';
import { t } from '@/i18n';

import { EmailBox } from './SignInPage';

interface LoginRegistrationFormProps {
  isLoading: boolean;
  handleSubmitForm: () => void;
}

export function LoginRegistrationForm({ isLoading, handleSubmitForm }: LoginRegistrationFormProps) {
  // EmailBox focuses the password box through this ref. It sets blurOnSubmit to false so that the
  // keyboard stays up during the move.
  const password = useRef<TextInput>(null);
  return (
    <>
      <EmailBox
        disabled={isLoading}
        returnKeyType="next"
        blurOnSubmit={false}
        onSubmitEditing={() => password.current?.focus()}
      />
      <TextBox
        ref={password}
        name="password"
        type="password"
        label={t('common.password')}
        placeholder={t('common.password')}
        returnKeyType="done"
        onSubmitEditing={handleSubmitForm}
        disabled={isLoading}
      />
    </>
  );
}
