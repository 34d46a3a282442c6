/*
 * Shows how far the sign-in by link has come: a form for the address, a message of success, or an
 * error with ways out. useLinkConfirmation holds all state and actions; the components here only
 * choose what to draw from it. The form reaches its fields through FormProvider.
 */
import { FormProvider } from 'react-hook-form';
import { StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { MessagePage } from '@/components/global/MessagePage';
import { Picture } from '@/components/global/Picture';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { EmailBox, NextButton, PageTitle, SignInPage } from './SignInPage';
import { useLinkConfirmation } from './useLinkConfirmation';

const GoToHome = ({ onPress }: { onPress: () => void }) => (
  <Touchable style={styles.home} onPress={onPress} drawnSize={$type.label.lineHeight}>
    <Text style={styles.homeText}>{t('common.goToHome')}</Text>
  </Touchable>
);

/** Where the link of a sign-in mail leads. */
export function LoginConfirmation() {
  const { status, isFormVisible, errorMessage, canTryAgain, form, isBusy, submit, tryAgain, goToStart } =
    useLinkConfirmation();

  // Comes before the checks of `status`, so while the form is visible it wins over any success or
  // error.
  if (isFormVisible)
    return (
      <FormProvider {...form}>
        <SignInPage>
          <PageTitle>{t('magicLoginRegistration.login')}</PageTitle>
          <EmailBox disabled={isBusy} />
          <NextButton text={t('common.continue')} onPress={submit} isBusy={isBusy} />
          <GoToHome onPress={goToStart} />
        </SignInPage>
      </FormProvider>
    );
  if (status === 'success')
    return (
      <MessagePage picture={<Picture name="success" />} title={t('common.loginSucceed').toUpperCase()} />
    );
  // An error that can be tried again gets two buttons, with "try again" as the main one and the
  // way home in the light look. Any other error has only the way home, which then becomes the main
  // button, so there is one main button in either case.
  if (status === 'error')
    return (
      <MessagePage
        picture={<Picture name="mascotSad" />}
        title={errorMessage ?? ''}
        actions={[
          ...(canTryAgain ? [{ look: 'main', text: t('common.tryAgain'), onPress: tryAgain } as const] : []),
          { look: canTryAgain ? 'light' : 'main', text: t('common.goToHome'), onPress: goToStart },
        ]}
      />
    );
  // With no form and neither outcome, the page stays empty within its template.
  return null;
}

export const LoginConfirmationScreen = () => (
  <ScreenTemplate scrollable={false}>
    <SafeAreaView style={styles.screen}>
      <LoginConfirmation />
    </SafeAreaView>
  </ScreenTemplate>
);

/**
 * `alignSelf` keeps the link home as wide as its text; otherwise it would stretch across the
 * column.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: $space.xxxl, backgroundColor: $palette.white },
  home: { alignSelf: 'center' },
  homeText: { ...$type.label, textDecorationLine: 'underline', color: $palette.textBlack },
});
