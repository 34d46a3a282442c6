/*
 * Tells customers to look into their mail, and shows the address the link went to. It sends
 * nothing itself: the address comes with the route, and the link for another mail only goes back
 * to the screen before, where the form is.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text } from 'react-native';

import { MessagePage } from '@/components/global/MessagePage';
import { Picture } from '@/components/global/Picture';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { TextLink } from '@/components/global/TextLink';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { useWayHome } from './useEntrance';

/** A sign-in link is on its way. Whoever gets none sends it again from the screen before. */
export function CheckEmailVerification() {
  const { email } = useRouteParams('CheckEmailVerification');
  const { goBack } = useNavigation();
  useWayHome();
  // The fixed texts are marked with `recordable` one by one. The customer's address has a Text of
  // its own without that mark, so the mark mustn't move to the Text around all three.
  return (
    <MessagePage picture={<Picture name="letter" />} title={t('checkEmailVerification.title').toUpperCase()}>
      <Text style={styles.instructions}>
        <Text {...recordable}>{t('checkEmailVerification.instructions1')}</Text>
        <Text style={styles.email}>{email}</Text>
        <Text {...recordable}>{t('checkEmailVerification.instructions2')}</Text>
      </Text>
      <Text style={styles.help} {...recordable}>
        {t('checkEmailVerification.help')}
        <TextLink style={styles.link} onPress={goBack}>
          {t('checkEmailVerification.resend')}
        </TextLink>
      </Text>
    </MessagePage>
  );
}

/**
 * The page within its template. Hooks and content stay in the inner component, which can therefore
 * be rendered by itself.
 */
export const CheckEmailVerificationScreen = () => (
  <ScreenTemplate scrollable={false}>
    <CheckEmailVerification />
  </ScreenTemplate>
);

/**
 * In React Native a Text inside another takes over its style, so `email` and `link` name only what
 * differs, and the alignment is set on the outer ones.
 */
const styles = StyleSheet.create({
  instructions: { ...$type.body, textAlign: 'center', color: $palette.textBlack },
  email: { ...$type.label, color: $palette.primaryColor },
  help: { ...$type.small, marginTop: $space.l, textAlign: 'center', color: $palette.gray4 },
  link: { ...$type.smallLabel, color: $palette.textBlack },
});
