/*
 * Shows the code boxes for a phone number, with ways to get another code, change the number or
 * sign out. The state and the actions come from useVerifyPhone; this component turns them into
 * what is locked, which message appears and what the links do. It also replaces the screen's
 * header, whose right button signs the customer out.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CodeBoxes, CodeResult } from '@/components/global/CodeBoxes';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { TextLink } from '@/components/global/TextLink';
import { t } from '@/i18n';
import { buildHeader } from '@/navigation/headers';
import { useRouteParams } from '@/navigation/useRouteParams';
import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { useSignOut } from '../useSignOut';
import { useVerifyPhone } from './useVerifyPhone';

/** The customer shows that the phone is theirs, by the code that it is sent. */
export function VerifyPhone() {
  const navigation = useNavigation();
  const { phone } = useRouteParams('VerifyPhone');
  const { bottom } = useSafeAreaInsets();
  const signOut = useSignOut();
  // Once isLinked is true, no code is asked for any more: the boxes are locked, the question about
  // a missing code goes away, and the link calls tryAgain where it called sendCode before. The
  // boxes are also locked while something is running and after a correct code.
  const {
    code,
    running,
    isCorrect,
    errorMessage = '',
    isLinked,
    changeCode,
    sendCode,
    tryAgain,
    changeNumber,
  } = useVerifyPhone();
  // The no-break space keeps the two parts on one line: '593' and '99' become '593 99'. A missing
  // part is filtered out together with its space, and without a phone the result is empty.
  const number = [phone?.countryCode, phone?.number].filter(Boolean).join('\u00A0');

  // A layout effect sets the header before the screen is painted, so that another header doesn't
  // flash up first. It runs again when signOut changes, so the button doesn't keep an outdated
  // function.
  useLayoutEffect(() => {
    navigation.setOptions({
      header: buildHeader({
        isClosing: true,
        onPressRightButton: () => void signOut(),
        rightLabel: t('profile.signOut'),
      }),
    });
  }, [navigation, signOut]);

  return (
    <View style={[styles.page, { paddingBottom: bottom + $space.xl }]}>
      <View style={styles.texts}>
        <Text style={styles.title} role="heading" {...recordable}>
          {t('verifyPhone.verifyAccount')}
        </Text>
        <Text style={styles.text}>{`${t('verifyPhone.sendCode')} ${number}`}</Text>
      </View>
      <CodeBoxes
        label={t('verifyPhone.verifyAccount')}
        code={code}
        onChange={changeCode}
        disabled={running !== undefined || isCorrect || isLinked}
      />
      <CodeResult isLoading={running !== undefined} isCorrect={isCorrect} errorMessage={errorMessage} />
      <Text style={styles.text} {...recordable}>
        {!isLinked && `${t('verifyPhone.notReceiveCode')} `}
        <TextLink style={styles.link} onPress={isLinked ? tryAgain : sendCode}>
          {t(isLinked ? 'common.tryAgain' : 'verifyPhone.resend')}
        </TextLink>
      </Text>
      <Text style={[styles.text, styles.change]}>
        <TextLink style={styles.link} onPress={changeNumber}>
          {t('verifyPhone.changeNumber')}
        </TextLink>
      </Text>
    </View>
  );
}

/**
 * Without scrolling, the page can fill the height, which the link at the bottom relies on.
 */
export const VerifyPhoneScreen = () => (
  <ScreenTemplate scrollable={false}>
    <VerifyPhone />
  </ScreenTemplate>
);

/**
 * The bottom padding isn't here because it depends on the device's safe area, which is known only
 * while rendering. The automatic margin in change takes up the free height and so moves that link
 * to the lower edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: $space.l, paddingTop: $space.xl, paddingHorizontal: $space.edge },
  texts: { gap: $space.s, marginBottom: $space.m },
  title: { ...$type.title, textAlign: 'center', color: $palette.textBlack },
  text: { ...$type.body, textAlign: 'center', color: $palette.gray9 },
  link: { ...$type.label, color: $palette.textBlack },
  change: { marginTop: 'auto' },
});
