/*
 * Decides for each card provider whether a payment has what it needs, from the card shown and from
 * form results that the caller has already worked out.
 */
import { PaymentProviderId } from '@/config/payments';
import { getShownCard } from '@/features/payments/chosenCard';
import { type PaymentsState } from '@/stores/usePaymentsStore';

const { MERCADO_PAGO_CO_ID, PLACE_TO_PAY_ID, TRANSBANK_ID } = PaymentProviderId;

export interface CardAnswers {
  isCardFormValid: boolean;
  isCvvFormValid: boolean;
  /** Of PlaceToPay. */
  termsAccepted: boolean;
}

/** Whether nothing is missing that the provider has to know before it charges a card. */
export function isValidCardPaymentMethodHelper(
  payments: Pick<PaymentsState, 'selectedPaymentProviderId' | 'selectedCard'>,
  { isCardFormValid, isCvvFormValid, termsAccepted }: CardAnswers,
): boolean {
  const card = getShownCard(payments);
  switch (payments.selectedPaymentProviderId) {
    case undefined:
      return false;
    case PLACE_TO_PAY_ID:
      return termsAccepted;
    case TRANSBANK_ID:
      return card !== undefined;
    case MERCADO_PAGO_CO_ID:
      // A saved card waits for a valid cvv, whatever the card form says. Any other card is enough
      // by itself, and without a card the form has to be valid.
      return card?.saved ? isCvvFormValid : card !== undefined || isCardFormValid;
    default:
      return card !== undefined || isCardFormValid;
  }
}
