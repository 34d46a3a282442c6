/*
 * Draws the privacy page: a heading, an explanation, one row with a switch for each entry that
 * usePrivacySettings gives, and a closing line on withdrawing consent. It keeps no state of its
 * own. A touch runs the entry's onPress, and a row changes once the hook answers with a new list.
 * One isDisabled holds for the whole list, so a change under way blocks the other switches too.
 */
import { StyleSheet, Text, View } from 'react-native';

import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { Switch } from '@/components/global/Switch';
import { TextLink } from '@/components/global/TextLink';
import { t } from '@/i18n';
import { writeMail } from '@/platform/links';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { usePrivacySettings } from './usePrivacySettings';

/** What the customer allows the brand, changed with one touch. */
export function PrivacySettings() {
  // Each row is keyed by its text, so two entries with the same text would clash.
  const { switches, isDisabled } = usePrivacySettings();
  // With no address in the parameters, the link is left out and the sentence about withdrawal
  // stands alone.
  const privacyEmail = useAppParametersStore((state) => state.appParameters?.legalTerms?.privacyEmail ?? '');
  return (
    <View style={styles.page}>
      <Text style={styles.title} role="heading" {...recordable}>
        {t('profile.notificationPermissionsTitle').toUpperCase()}
      </Text>
      <Text style={styles.text} {...recordable}>
        {t('profile.notificationPermissionsDescription')}
      </Text>
      <View>
        {switches.map(({ text, isOn, onPress }) => (
          <View key={text} style={styles.row}>
            <Text style={styles.label} {...recordable}>
              {text}
            </Text>
            <Switch active={isOn} label={text} disabled={isDisabled} onPress={onPress} />
          </View>
        ))}
      </View>
      <Text style={styles.contact}>
        <Text {...recordable}>{t('terms.withdrawConsent')}</Text>
        {privacyEmail ? (
          <TextLink isRecordable={false} onPress={() => writeMail(privacyEmail)}>
            {privacyEmail}
          </TextLink>
        ) : null}
      </Text>
    </View>
  );
}

export const PrivacySettingsScreen = () => (
  <ScreenTemplate>
    <PrivacySettings />
  </ScreenTemplate>
);

/**
 * The label's flex: 1 takes the width that the switch leaves, so a long policy text wraps instead
 * of pushing the switch out.
 */
const styles = StyleSheet.create({
  page: { gap: $space.l, paddingVertical: $space.l, paddingHorizontal: $space.edge },
  title: { ...$type.title, color: $palette.textBlack },
  text: { ...$type.body, color: $palette.gray9 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.l,
    minHeight: 64,
    paddingVertical: $space.m,
    borderBottomWidth: 1,
    borderBottomColor: $palette.gray2,
  },
  label: { ...$type.body, flex: 1, color: $palette.textBlack },
  contact: { ...$type.small, color: $palette.gray9 },
});
