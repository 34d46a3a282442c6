import { StackActions, useNavigation } from '@react-navigation/native';
import { useFormState } from 'react-hook-form';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Toast from 'react-native-toast-message';

import { Button } from '@/components/global/Button';
import { useSubmission } from '@/components/global/forms';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { PaymentProviderId } from '@/config/payments';
import { t } from '@/i18n';
import { type CardFormValues } from '@/stores/useCheckoutStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { getFailureText } from '@/utils/failures';

import { useDeUna } from '../deUna/useDeUna';
import { forgetRememberedCard, rememberCard } from '../savedCards/rememberedCard';
import { CreditCardForm } from './CreditCardForm';
import { useCardForm } from './useCardForm';

const { DUNA_ID, DE_UNA_V2_ID, MERCADO_PAGO_CO_ID } = PaymentProviderId;

/** DeUna registers a card at once. The others hear of it when it pays. Gives what makes it the card that pays. */
function useSaveCard() {
  const { selectedPaymentProviderId: providerId, setSelectedCard } = usePaymentsStore();
  const { registerCard } = useDeUna();
  return async (typed: CardFormValues) => {
    if (providerId === DUNA_ID || providerId === DE_UNA_V2_ID) {
      const card = await registerCard(typed);
      return () => {
        setSelectedCard({ saved: card });
        // A phone that can't remember a card can pay with it all the same.
        rememberCard(providerId, card).catch(() => {});
      };
    }
    return () => {
      setSelectedCard({ typed });
      // Unless it pays, the next order begins with the first card of the list.
      if (providerId === MERCADO_PAGO_CO_ID) forgetRememberedCard(providerId).catch(() => {});
    };
  };
}

/** Where a customer types a further card. It pays the order that they have come from. */
export function NewCard() {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const form = useCardForm();
  const { isValid } = useFormState({ control: form.control });
  const saveCard = useSaveCard();

  const { isBusy, submit } = useSubmission(
    form,
    async (typed) => {
      Keyboard.dismiss();
      const choose = await saveCard(typed);
      form.reset();
      return () => {
        choose();
        // Past the list, back to checkout.
        navigation.dispatch(StackActions.pop(2));
      };
    },
    (error) => Toast.show({ type: 'error', text1: getFailureText(error, 'errors.cards.generalMessage') }),
  );
  return (
    <View style={styles.page}>
      <ScrollView
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        <CreditCardForm form={form} />
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: $space.m + bottom }]}>
        <Button
          onPress={submit}
          disabled={!isValid || isBusy}
          isLoading={isBusy}
          loaderColor={$palette.white}
        >
          {t('cards.save')}
        </Button>
      </View>
    </View>
  );
}

export const NewCardScreen = () => (
  <ScreenTemplate scrollable={false}>
    <NewCard />
  </ScreenTemplate>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: $palette.white },
  content: { padding: $space.edge },
  footer: { paddingTop: $space.m, paddingHorizontal: $space.edge },
});
