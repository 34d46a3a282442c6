/*
 * Takes an e-mail address, looks up which sign-in methods it has, and opens the screen that fits.
 * The form is shared through FormProvider, and both the keyboard's submit key and the button go
 * through the same submit. The address travels along as a route parameter.
 */
import { useNavigation } from '@react-navigation/native';
import { FormProvider } from 'react-hook-form';

import {
  LoginTypeVerificationAndMagicLinkSchema,
  useSchemaForm,
  useSubmission,
} from '@/components/global/forms';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { t } from '@/i18n';
import { useAuth } from '@/services/identity/useAuth';

import { EmailBox, NextButton, PageTitle, SignInPage } from './SignInPage';
import { useWayHome } from './useEntrance';

/** Asks for the customer's address, and leads to the way in that it has. */
export function LoginTypeVerification() {
  const { navigate } = useNavigation();
  const { getSignInMethodsForEmail } = useAuth();
  useWayHome();
  const form = useSchemaForm(LoginTypeVerificationAndMagicLinkSchema, { defaultValues: { email: '' } });

  const { isBusy, submit } = useSubmission(form, async ({ email }) => {
    const methods = await getSignInMethodsForEmail(email);
    // A password wins over a mailed link: ['emailLink', 'password'] still opens LoginRegistration.
    // The navigation is returned, not called, so that nobody is moved who has gone elsewhere
    // during the lookup.
    if (methods.includes('password')) return () => navigate('LoginRegistration', { email });
    // With 'emailLink' the next screen opens on its login tab. A list with neither method, such as
    // an empty one, opens it on the sign-up tab.
    const method = methods.includes('emailLink') ? undefined : 'signUp';
    return () => navigate('MagicLoginRegistration', { method, email });
  });

  return (
    <FormProvider {...form}>
      <SignInPage>
        <PageTitle>{t('loginTypeVerification.verifyWithEmail')}</PageTitle>
        <EmailBox disabled={isBusy} onSubmitEditing={submit} />
        <NextButton text={t('common.continue')} onPress={submit} isBusy={isBusy} />
      </SignInPage>
    </FormProvider>
  );
}

export const LoginTypeVerificationScreen = () => (
  <ScreenTemplate>
    <LoginTypeVerification />
  </ScreenTemplate>
);
