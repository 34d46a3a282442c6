/*
 * Validates the form of the chosen way to pay and puts its values into the stores. The returned
 * function looks at the payments store when it is called, not when the screen was drawn. It has to
 * be awaited: the values are stored only after validation, and an invalid form rejects.
 */
import { type FieldValues, type UseFormReturn } from 'react-hook-form';

import { PaymentMethodId, PaymentProviderId } from '@/config/payments';
import { getShownCard } from '@/features/payments/chosenCard';
import { isCardTyped } from '@/features/payments/providers';
import { type PseForm } from '@/features/payments/pse/PsePayment';
import { type CardForms } from '@/features/payments/savedCards/CardPayment';
import { t } from '@/i18n';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { ReadableError } from '@/utils/failures';

/**
 * `handleSubmit` resolves even for an invalid form, so only this throw tells the caller to stop.
 */
const fail = () => {
  throw new ReadableError(t('errors.form'));
};

const handIn = <Values extends FieldValues>(
  { handleSubmit }: UseFormReturn<Values>,
  keep: (values: Values) => void,
): Promise<void> => handleSubmit(keep, fail)();

/** Hands in what the chosen way to pay has to know, and nothing else. */
export function useSubmitPayment({
  cardPaymentFormMethods,
  cvvFormMethods,
  pseFormMethods,
}: CardForms & { pseFormMethods: PseForm }) {
  return async (): Promise<void> => {
    const payments = usePaymentsStore.getState();
    const { selectedPaymentMethodId: methodId, selectedPaymentProviderId: providerId } = payments;
    if (methodId === PaymentMethodId.PSE_ID)
      return handIn(pseFormMethods, useCheckoutStore.getState().setPseFormValues);
    if (methodId !== PaymentMethodId.CARD_ID || !isCardTyped(providerId)) return;
    const card = getShownCard(payments);
    // Without a card, the typed values become the selected one. A saved card of this one provider
    // gets its cvv in a copy, and any other card needs nothing more.
    if (!card)
      await handIn(cardPaymentFormMethods, (typed) => payments.setSelectedCard({ typed, isInForm: true }));
    else if (card.saved && providerId === PaymentProviderId.MERCADO_PAGO_CO_ID)
      await handIn(cvvFormMethods, ({ cvv }) => payments.setSelectedCard({ ...card, cvv }));
  };
}
