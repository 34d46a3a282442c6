/*
 * Signs customers in, or up, with a single form whose meaning depends on `mode`. The tabs set the
 * mode; it goes to useLoginRegistrationForm, which supplies the form and the submit handler, and
 * it also moves the titles and buttons. useEntrance supplies `readAgain`, which is handed on to
 * the form hook, and a waiting state that counts as busy here.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FormProvider } from 'react-hook-form';
import { StyleSheet, Text } from 'react-native';

import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { Touchable } from '@/components/global/Touchable';
import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { recordable } from '@/platform/usageMarks';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { ChangeComponentAnimation } from './ChangeComponentAnimation';
import { LoginRegistrationForm } from './LoginRegistrationForm';
import { NextButton, PageTitle, SignInPage } from './SignInPage';
import { TabBar } from './TabBar';
import { useEntrance } from './useEntrance';
import { type Mode, useLoginRegistrationForm } from './useLoginRegistrationForm';

const ForgotPassword = ({ onPress }: { onPress: () => void }) => (
  <Touchable style={styles.forgot} onPress={onPress} drawnSize={$type.label.lineHeight}>
    <Text style={styles.forgotText} {...recordable}>
      {t('loginRegistration.forgotPassword')}
    </Text>
  </Touchable>
);

/** The way in by e-mail and password. New customers get it only where none are mailed a link. */
export function LoginRegistration() {
  const { navigate } = useNavigation();
  const params = useRouteParams('LoginRegistration');
  // Whoever comes back from the screen for a new password brings no address.
  const [email] = useState(params.email);
  // Only chooseTab changes this. With the WITH_MAGIC_LINK flag on there is no TabBar, so the mode
  // stays `signIn`.
  const [mode, setMode] = useState<Mode>('signIn');
  const { isWaiting, readAgain } = useEntrance();
  const { authFormMethods, isSending, handleSubmit } = useLoginRegistrationForm(mode, email, readAgain);

  // Tab 1 is for signing up, tab 0 for signing in. Going back to tab 0 clears the errors, so that
  // those from signing up don't linger; what was typed isn't touched.
  const chooseTab = (index: number) => {
    setMode(index === 1 ? 'signUp' : 'signIn');
    if (index === 0) authFormMethods.clearErrors();
  };
  // Covers both the sending of the form and the wait of useEntrance, so the button and the fields
  // stay busy from one to the other.
  const isBusy = isSending || isWaiting;
  const isSignUp = mode === 'signUp';
  // For the link and the button below the form. They only make room: `hideComponent: false` keeps
  // them visible and within reach in both modes. ChangeComponentAnimation drops the sign of the
  // range and caps it at 24, so both -400 and 70 end up 24 points further down when signing up.
  // The titles differ: the first fades out 50% to the left while the second comes in from 50% to
  // the right.
  const movesDown = { type: 'BOTTOM', hideComponent: false, changeComponent: isSignUp } as const;
  return (
    <ScreenTemplate>
      <FormProvider {...authFormMethods}>
        <SignInPage>
          {!CONSTANTS.FEATURE_FLAGS.WITH_MAGIC_LINK && <TabBar onChange={chooseTab} />}
          <ChangeComponentAnimation
            type="LEFT"
            rangeMovement="50%"
            changeComponent={isSignUp}
            firstComponent={<PageTitle>{t('loginRegistration.loginWithEmail')}</PageTitle>}
            secondComponent={<PageTitle>{t('loginRegistration.createAccount')}</PageTitle>}
          />
          <LoginRegistrationForm isLoading={isBusy} handleSubmitForm={handleSubmit} />
          <ChangeComponentAnimation
            {...movesDown}
            rangeMovement={-400}
            firstComponent={<ForgotPassword onPress={() => navigate('RecoverPassword', { email })} />}
          />
          <ChangeComponentAnimation
            {...movesDown}
            rangeMovement={70}
            firstComponent={
              <NextButton
                text={t(isSignUp ? 'common.continue' : 'loginRegistration.login')}
                onPress={handleSubmit}
                isBusy={isBusy}
              />
            }
          />
        </SignInPage>
      </FormProvider>
    </ScreenTemplate>
  );
}

/**
 * `alignSelf` keeps the touchable as wide as its text, at the start of the line.
 */
const styles = StyleSheet.create({
  forgot: { alignSelf: 'flex-start' },
  forgotText: { ...$type.smallLabel, textDecorationLine: 'underline', color: $palette.textBlack },
});
