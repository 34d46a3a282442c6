/*
 * Asks for the security code of the selected card and hands it to cardPaymentHandler once the form
 * finds it valid. The exported component only wraps CustomModal around CvvForm, which holds the
 * form and reads the card from the payments store. CvvBox gets at the form through FormProvider,
 * so it must stay inside it. Both the keyboard's done key and the button go through the same
 * submit handler, and closing goes through onDismiss without sending anything.
 */
import { FormProvider } from 'react-hook-form';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CustomModal } from '@/components/global/CustomModal';
import { DeUnaCvvFormSchema, useSchemaForm } from '@/components/global/forms';
import { Icon } from '@/components/global/Icon';
import { LongButton } from '@/components/global/LongButton';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { CvvBox } from '../cardForm/CvvBox';
import { InfoCreditCard } from '../cardForm/InfoCreditCard';
import { describeCard } from '../chosenCard';

/** Only its first digits count: they say how long the code is. */
const amexNumber = '378282246310005';

interface CvvDeUnaValidatorModalProps {
  visible: boolean;
  onDismiss: () => void;
  /** Pays again, with the code. */
  cardPaymentHandler: (cvv: string) => void;
}

function CvvForm({ onDismiss, cardPaymentHandler }: Omit<CvvDeUnaValidatorModalProps, 'visible'>) {
  const { top, bottom } = useSafeAreaInsets();
  const card = usePaymentsStore((state) => state.selectedCard);
  // The form has a cardNumber that nobody types here, because the length of the code depends on
  // it. An American Express card gets the sample number, while any other card, or none at all,
  // gets an empty one.
  const form = useSchemaForm<{ cardNumber: string; cvv: string }>(DeUnaCvvFormSchema, {
    defaultValues: { cardNumber: card && describeCard(card).company === 'amex' ? amexNumber : '', cvv: '' },
  });
  // The callback gets only values that have passed the schema, so a code that fails it never
  // reaches cardPaymentHandler. The card number stays behind: only the code is passed on.
  const sendDeUnaCvvHandler = form.handleSubmit(({ cvv }) => cardPaymentHandler(cvv));
  // With "handled", a tap on the button counts at once while the keyboard is open; otherwise the
  // first tap would just close the keyboard.
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[styles.content, { paddingTop: top + $space.l, paddingBottom: bottom }]}
      keyboardShouldPersistTaps="handled"
      alwaysBounceVertical={false}
    >
      <Touchable drawnSize={24} onPress={onDismiss} aria-label={t('spoken.close')} style={styles.close}>
        <Icon name="close" />
      </Touchable>
      <Text style={styles.title} role="heading" {...recordable}>
        {t('cvvValidator.forYourSafety').toUpperCase()}
      </Text>
      {card && <InfoCreditCard card={card} isSmall />}
      <FormProvider {...form}>
        <CvvBox
          placeholder={t('common.cvv')}
          returnKeyType="done"
          onSubmitEditing={() => void sendDeUnaCvvHandler()}
        />
      </FormProvider>
      <View style={styles.action}>
        <LongButton centerText={t('cvvValidator.checkAndPay')} onPress={() => void sendDeUnaCvvHandler()} />
      </View>
    </ScrollView>
  );
}

/** The bank wants the code that stands on the card before it pays. */
export const CvvDeUnaValidatorModal = ({ visible, ...form }: CvvDeUnaValidatorModalProps) => (
  <CustomModal visible={visible} name={t('cvvValidator.forYourSafety')} onClose={form.onDismiss}>
    <CvvForm {...form} />
  </CustomModal>
);

/**
 * The gap of the content lies between children that are drawn, so without a selected card no hole
 * is left where InfoCreditCard would be.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: $palette.white },
  content: { gap: $space.l, paddingHorizontal: $space.edge },
  close: { alignSelf: 'flex-end' },
  title: { ...$type.title, color: $palette.textBlack },
  action: { marginTop: $space.s },
});
