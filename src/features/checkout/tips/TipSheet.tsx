/*
 * Asks for a tip of the customer's own in a sheet that covers half the screen. The form belongs to
 * the caller and is passed down through a provider to the amount entry. Pressing the button
 * submits that form, and only a valid amount reaches `onConfirm`, after which the sheet closes.
 */
import { FormProvider, useFormState, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';

import { LongButton } from '@/components/global/LongButton';
import { Sheet } from '@/components/global/Sheet';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getParametersByCountryUtility } from '@/utils/money';

import { TextBoxTip } from './TextBoxTip';

/** As it is typed, and as it is handed in. */
export type TipForm = UseFormReturn<{ amount: string }, unknown, { amount: number }>;

/**
 * The caller owns both the form and the open state, so a typed amount can outlive the closing of
 * the sheet.
 */
interface TipSheetProps {
  isOpen: boolean;
  tipFormMethods: TipForm;
  onClose: () => void;
  onConfirm: (amount: number) => void;
}

/** Takes any other tip than those that the restaurant proposes. */
export function TipSheet({ isOpen, tipFormMethods, onClose, onConfirm }: TipSheetProps) {
  // Subscribes this component to the form's validity; the button follows it as the customer types.
  const { isValid } = useFormState({ control: tipFormMethods.control });
  // The form holds the amount as text, and `handleSubmit` hands it over as a number. If validation
  // fails, this callback doesn't run: no tip is set and the sheet stays open with its error.
  const confirm = tipFormMethods.handleSubmit(({ amount }) => {
    onConfirm(amount);
    onClose();
  });
  const title = t('tip.modal.title');
  return (
    <Sheet visible={isOpen} name={title} onClose={onClose} snapPoints={['50%']}>
      <FormProvider {...tipFormMethods}>
        <View style={styles.content}>
          <Text style={styles.title} role="heading" {...recordable}>
            {title.toUpperCase()}
          </Text>
          <TextBoxTip
            name="amount"
            label={title}
            symbol={getParametersByCountryUtility().symbol}
            placeholder="0"
          />
          <Text style={styles.description} {...recordable}>
            {t('tip.modal.description')}
          </Text>
          <LongButton
            centerText={t('tip.modal.buttonText')}
            disabled={!isValid}
            onPress={() => void confirm()}
          />
        </View>
      </FormProvider>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: $space.l, paddingTop: $space.s },
  title: { ...$type.heading, textAlign: 'center', color: $palette.textBlack },
  description: { ...$type.body, textAlign: 'center', color: $palette.gray9 },
});
