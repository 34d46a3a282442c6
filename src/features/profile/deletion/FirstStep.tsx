/*
 * Lays out the first step of deleting an account: a numbered list of what is lost, a choice of
 * reasons, a free text and the button to go on. It holds no state itself. The chosen reason comes
 * in as a prop and goes back out through a callback, while the text field belongs to the form that
 * DeleteAccount provides around it. Taps are handled while the keyboard is open, so a reason or
 * the button responds at once instead of only closing the keyboard.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { LongButton } from '@/components/global/LongButton';
import { RowRadio } from '@/components/global/RadioButton';
import { TextBox } from '@/components/global/TextBox';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { consequences, reasons } from './reasons';

interface FirstStepProps {
  /**
   * A key of reasons; with a number that isn't one of them, no radio would be checked.
   */
  reason: number;
  onChooseReason: (reason: number) => void;
  /**
   * Called without any check of the reason or the text, so the customer can go on with both
   * untouched.
   */
  onContinue: () => void;
}

/** What is lost with the account, and why the customer wants to leave. */
export const FirstStep = ({ reason, onChooseReason, onContinue }: FirstStepProps) => (
  <ScrollView
    contentContainerStyle={styles.page}
    keyboardShouldPersistTaps="handled"
    automaticallyAdjustKeyboardInsets
  >
    <Text style={styles.title} role="heading" {...recordable}>
      {t('profile.delete.title').toUpperCase()}
    </Text>
    <View style={styles.texts}>
      <Text style={styles.warning} {...recordable}>
        {t('profile.delete.warning')}
      </Text>
      <Text style={styles.text} {...recordable}>
        {t('profile.delete.tip')}
      </Text>
    </View>
    <View style={styles.consequences}>
      {consequences.map((text, index) => (
        <Text key={text} style={styles.text} {...recordable}>
          {`${index + 1}. ${t(text)}`}
        </Text>
      ))}
    </View>
    <View>
      <Text style={styles.question} {...recordable}>
        {t('profile.delete.confirm')}
      </Text>
      <View role="radiogroup" aria-label={t('profile.delete.confirm')}>
        {Object.entries(reasons).map(([number, text]) => {
          // Object.entries gives the keys as strings, so they are turned into numbers: '2' === 2
          // is false, and without this no row would be checked. Integer keys come in ascending
          // order, so the rows run from 1 to 5.
          const isChosen = reason === Number(number);
          return (
            <Touchable
              key={number}
              role="radio"
              aria-checked={isChosen}
              style={styles.reason}
              onPress={() => onChooseReason(Number(number))}
            >
              <RowRadio isSelected={isChosen} />
              <Text style={[styles.text, styles.reasonText]} {...recordable}>
                {t(text)}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </View>
    <View style={styles.texts}>
      <Text style={styles.question} {...recordable}>
        {t('profile.delete.question')}
      </Text>
      <TextBox
        name="text"
        placeholder={`${t('profile.delete.goodbye')}\n`}
        multiline
        numberOfLines={4}
        returnKeyType="go"
      />
    </View>
    <LongButton centerText={t('common.continue')} onPress={onContinue} />
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { gap: $space.xl, paddingVertical: $space.l, paddingHorizontal: $space.edge },
  title: { ...$type.pageTitle, color: $palette.textBlack },
  texts: { gap: $space.s },
  warning: { ...$type.label, color: $palette.red1 },
  text: { ...$type.body, color: $palette.textBlack },
  consequences: {
    gap: $space.s,
    padding: $space.l,
    borderRadius: $radius.medium,
    backgroundColor: $palette.gray1,
  },
  question: { ...$type.label, color: $palette.textBlack },
  reason: { flexDirection: 'row', alignItems: 'center', gap: $space.m, minHeight: $touchSize },
  reasonText: { flex: 1 },
});
