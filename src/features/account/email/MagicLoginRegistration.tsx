/*
 * Sends a sign-in link to an address, for both existing and new customers. The chosen tab decides
 * the schema, the title and the button's text, while the sending is the same for both. After a
 * successful send the customer is led on to CheckEmailVerification with the address.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FormProvider } from 'react-hook-form';

import { logSignUpStartUtility } from '@/analytics';
import {
  LoginTypeVerificationAndMagicLinkSchema,
  RegisterTypeVerificationAndMagicLinkSchema,
  useSchemaForm,
  useSubmission,
} from '@/components/global/forms';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useAuth } from '@/services/identity/useAuth';
import { showError } from '@/stores/useGlobalStore';

import { ChangeComponentAnimation } from './ChangeComponentAnimation';
import { EmailBox, NextButton, PageTitle, SignInPage } from './SignInPage';
import { TabBar } from './TabBar';
import { useWayHome } from './useEntrance';

/** Mails a link that opens the customer's account, or makes them one. */
export function MagicLoginRegistration() {
  const { navigate } = useNavigation();
  const { method, email = '' } = useRouteParams('MagicLoginRegistration');
  const { sendSignInLinkToEmail } = useAuth();
  useWayHome();
  // The route only sets the first tab. After that chooseTab alone changes it, and TabBar keeps a
  // selection of its own that starts from the same value.
  const [isSignUp, setIsSignUp] = useState(method === 'signUp');
  const form = useSchemaForm(
    isSignUp ? RegisterTypeVerificationAndMagicLinkSchema : LoginTypeVerificationAndMagicLinkSchema,
    { defaultValues: { email } },
  );

  const chooseTab = (index: number) => {
    // TabBar reports repeated taps too, so each tap on the second tab is logged. Opening the
    // screen with method 'signUp' logs nothing here.
    if (index === 1) logSignUpStartUtility();
    setIsSignUp(index === 1);
    // The errors on show came from the other tab's schema and may not hold under the new one.
    form.clearErrors();
  };
  const { isBusy, submit } = useSubmission(
    form,
    async ({ email }) => {
      // Only when this resolves is there a way on. A rejection goes to the failure handler below,
      // and the customer stays where they are.
      await sendSignInLinkToEmail(email);
      return () => navigate('CheckEmailVerification', { email });
    },
    (failure) => {
      console.warn('No sign-in link was sent:', (failure as Error).message);
      // The message goes through the global store, not this screen's state, so it also reaches a
      // customer who has left before the sending failed.
      showError({ title: t('errors.fallback') });
    },
  );

  return (
    <FormProvider {...form}>
      <SignInPage>
        <TabBar onChange={chooseTab} initialTab={isSignUp ? 1 : 0} />
        <ChangeComponentAnimation
          type="LEFT"
          rangeMovement="50%"
          changeComponent={isSignUp}
          firstComponent={<PageTitle>{t('magicLoginRegistration.login')}</PageTitle>}
          secondComponent={<PageTitle>{t('magicLoginRegistration.register')}</PageTitle>}
        />
        <EmailBox disabled={isBusy} />
        <NextButton
          text={t(isSignUp ? 'common.continue' : 'loginRegistration.login')}
          onPress={submit}
          isBusy={isBusy}
        />
      </SignInPage>
    </FormProvider>
  );
}

export const MagicLoginRegistrationScreen = () => (
  <ScreenTemplate>
    <MagicLoginRegistration />
  </ScreenTemplate>
);
