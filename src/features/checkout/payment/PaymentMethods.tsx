/*
 * Loads the payment methods and shows them as radio buttons, with the fields of the chosen one
 * below. The chosen id lives in the payments store: a press on a button writes it, and this
 * section reads it to show the cash, card or PSE part, or none. Two hooks work beside the
 * rendering: one drops the card provider when another method is chosen, the other restores how an
 * account paid before. The forms belong to the caller and are only passed on.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { PaymentMethodId } from '@/config/payments';
import { isBegun } from '@/features/payments/cardForm/isBegun';
import { PsePayment, type PseForm } from '@/features/payments/pse/PsePayment';
import { CardPayment, type CardForms } from '@/features/payments/savedCards/CardPayment';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useFetchPaymentMethods } from '@/services/payments/hooks';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { Section, sectionStyle } from '../Section';
import { CashPayment, type CashPaymentProps } from './CashPayment';
import { getProviders } from './offer';
import { PaymentMethodsRadioButtons } from './PaymentMethodsRadioButtons';
import { useRememberedMethod } from './useRememberedMethod';

const StoreItemPlaceholder = () => (
  <Placeholder style={sectionStyle}>
    <PlaceholderBlock width="40%" height={24} />
    <View style={styles.line}>
      {[0, 1, 2].map((index) => (
        <View key={index} style={styles.method}>
          <PlaceholderBlock width={24} height={24} radius={12} />
          <PlaceholderBlock width={56} height={12} />
        </View>
      ))}
    </View>
  </Placeholder>
);

const Failure = ({ onPress }: { onPress: () => void }) => (
  <Section title={t('checkout.paymentMethods.title')}>
    <Text style={styles.failure} role="alert" {...recordable}>
      {t('checkout.paymentMethods.notLoaded')}
    </Text>
    <Button onPress={onPress}>{t('common.tryAgain')}</Button>
  </Section>
);

/** A provider charges cards only. */
function useOwnProvider(paymentMethodId: number) {
  const forgetProvider = usePaymentsStore((state) => state.setSelectedPaymentProviderId);
  useEffect(() => {
    // Runs on mount and after each change of method, so a provider picked for a card doesn't stay
    // with cash or PSE. Whoever goes from card to cash and back begins without a provider.
    if (paymentMethodId !== PaymentMethodId.CARD_ID) forgetProvider(undefined);
  }, [paymentMethodId, forgetProvider]);
}

interface PaymentMethodsProps extends CashPaymentProps, CardForms {
  pseFormMethods: PseForm;
}

/** How the order is paid, with what the chosen way has to know. */
export function PaymentMethods({
  total,
  cashPaymentFormMethods,
  pseFormMethods,
  ...card
}: PaymentMethodsProps) {
  const { data: paymentMethods, isFetching, isError, refetch } = useFetchPaymentMethods();
  const chosenId = usePaymentsStore((state) => state.selectedPaymentMethodId);
  useOwnProvider(chosenId);
  // Gets undefined until the methods are loaded, and waits for them. Both hooks stand above the
  // early returns because React needs the same hooks in the same order on each render.
  useRememberedMethod(paymentMethods);

  // `isFetching` is true for a reload as well, when methods are already there. The placeholder
  // would then unmount a card form that somebody is filling in, so a begun form keeps the section
  // on the screen.
  if (isFetching && !isBegun(card.cardPaymentFormMethods)) return <StoreItemPlaceholder />;
  // A failed reload leaves the earlier methods in `data`, and they stay in use. Only with none at
  // all does the failure show, and its button fetches again.
  if (isError && !paymentMethods) return <Failure onPress={() => void refetch()} />;
  // An empty list leaves out the whole section, title included.
  if (!paymentMethods?.length) return null;
  return (
    <Section title={t('checkout.paymentMethods.title')}>
      <PaymentMethodsRadioButtons paymentMethods={paymentMethods} />
      {chosenId === PaymentMethodId.CASH_ID && (
        <CashPayment total={total} cashPaymentFormMethods={cashPaymentFormMethods} />
      )}
      {chosenId === PaymentMethodId.CARD_ID && (
        <CardPayment paymentProviders={getProviders(paymentMethods)} {...card} />
      )}
      {chosenId === PaymentMethodId.PSE_ID && <PsePayment pseFormMethod={pseFormMethods} />}
    </Section>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  method: { flexDirection: 'row', alignItems: 'center', gap: $space.s },
  failure: { ...$type.body, color: $palette.textBlack },
});
