/*
 * Asks for an address, mails a password reset to it, and then confirms where the mail went.
 * RecoverPassword owns the form and the submission, and shows RequestView until a first mail has
 * been sent, then SentView. Both views get the same busy flag and the same send function, so a
 * repeated mail takes the same path as the first.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FormProvider } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';
import Toast from 'react-native-toast-message';

import { CustomIcon } from '@/components/global/CustomIcon';
import { recoverPasswordSchema, useSchemaForm, useSubmission } from '@/components/global/forms';
import { LongButton } from '@/components/global/LongButton';
import { Picture } from '@/components/global/Picture';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { Spinner } from '@/components/global/Spinner';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { recordable } from '@/platform/usageMarks';
import { useAuth } from '@/services/identity/useAuth';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { EmailBox } from './SignInPage';

interface ViewProps {
  /**
   * While this is true, RequestView locks its box and button, and SentView puts a spinner in place
   * of its link, so that neither can start a second mail.
   */
  isBusy: boolean;
  onSend: () => void;
}

/**
 * Its EmailBox writes to the form that RecoverPassword provides, which is why onSend needs no
 * address.
 */
const RequestView = ({ isBusy, onSend }: ViewProps) => (
  <>
    <CustomIcon icon={<Picture name="closedLock" />} />
    <Text style={styles.title} role="heading" {...recordable}>
      {t('recoverPassword.enterEmail').toUpperCase()}
    </Text>
    <View style={styles.wide}>
      <EmailBox disabled={isBusy} />
    </View>
    <View style={styles.wide}>
      <LongButton
        centerText={t('recoverPassword.title')}
        loadingText={t('recoverPassword.sending')}
        onPress={onSend}
        disabled={isBusy}
        isLoading={isBusy}
      />
    </View>
  </>
);

/**
 * Has no box of its own: onSend submits the form as it was filled in on RequestView. The email
 * shown here is the address that was last mailed, in capitals for display only.
 */
function SentView({ isBusy, onSend, email }: ViewProps & { email: string }) {
  const { navigate } = useNavigation();
  return (
    <>
      <CustomIcon icon={<Picture name="openLock" />} />
      <View>
        <Text style={styles.title} role="heading" {...recordable}>
          {t('recoverPassword.weSendEmail').toUpperCase()}
        </Text>
        <Text style={styles.email}>{email.toUpperCase()}</Text>
      </View>
      <Text style={styles.text} {...recordable}>
        {t('recoverPassword.findLink')}
      </Text>
      <View style={styles.wide}>
        <LongButton centerText={t('loginRegistration.login')} onPress={() => navigate('LoginRegistration')} />
      </View>
      <View style={styles.again}>
        <Text style={styles.text} {...recordable}>
          {t('recoverPassword.noReceiveEmail')}
        </Text>
        {isBusy ? (
          <Spinner />
        ) : (
          <Touchable onPress={onSend} drawnSize={$type.label.lineHeight}>
            <Text style={styles.link} {...recordable}>
              {t('recoverPassword.sendAgain')}
            </Text>
          </Touchable>
        )}
      </View>
    </>
  );
}

/** Mails a link under which the customer chooses a new password. */
export function RecoverPassword() {
  // Without an address on the route the box starts empty.
  const { email = '' } = useRouteParams('RecoverPassword');
  const { sendPasswordResetEmail } = useAuth();
  // Undefined means that no mail has been sent yet. It is never set back, so there is no return
  // from SentView to RequestView while this screen is mounted.
  const [sentTo, setSentTo] = useState<string>();
  const form = useSchemaForm(recoverPasswordSchema, { defaultValues: { email } });

  const { isBusy, submit } = useSubmission(
    form,
    async ({ email }) => {
      await sendPasswordResetEmail(email);
      // Reached only when the mail was accepted. If the first one fails, RequestView stays and a
      // toast tells of it; if a repeated one fails, SentView stays with the address from before.
      setSentTo(email);
    },
    () => Toast.show({ type: 'error', text1: t('recoverPassword.errors.sendEmail') }),
  );
  // The form sits above both views, so changing from one to the other doesn't discard it.
  const view = { isBusy, onSend: submit };
  return (
    <FormProvider {...form}>
      <View style={styles.page}>
        {sentTo === undefined ? <RequestView {...view} /> : <SentView {...view} email={sentTo} />}
      </View>
    </FormProvider>
  );
}

export const RecoverPasswordScreen = () => (
  <ScreenTemplate>
    <RecoverPassword />
  </ScreenTemplate>
);

/**
 * The page centres its children, which shrinks them to their content. What should span the full
 * width, such as the box and the long buttons, therefore needs a wrapper with wide.
 */
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    gap: $space.xl,
    paddingVertical: $space.l,
    paddingHorizontal: $space.edge,
  },
  title: { ...$type.heading, maxWidth: 300, textAlign: 'center', color: $palette.textBlack },
  email: { ...$type.heading, textAlign: 'center', color: $palette.primaryColor },
  text: { ...$type.body, maxWidth: 300, textAlign: 'center', color: $palette.gray4 },
  wide: { alignSelf: 'stretch' },
  again: { alignItems: 'center', gap: $space.s },
  link: { ...$type.label, textDecorationLine: 'underline', color: $palette.textBlack },
});
