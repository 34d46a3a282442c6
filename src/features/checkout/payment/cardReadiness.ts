import { PaymentProviderId } from '@/config/payments';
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
  {
    selectedPaymentProviderId: providerId,
    selectedCard,
    pseudoSelectedCard,
  }: Pick<PaymentsState, 'selectedPaymentProviderId' | 'selectedCard' | 'pseudoSelectedCard'>,
  { isCardFormValid, isCvvFormValid, termsAccepted }: CardAnswers,
): boolean {
  switch (providerId) {
    case undefined:
      return false;
    case PLACE_TO_PAY_ID:
      return termsAccepted;
    case TRANSBANK_ID:
      return selectedCard !== undefined;
    case MERCADO_PAGO_CO_ID:
      return selectedCard ? isCvvFormValid : pseudoSelectedCard !== undefined || isCardFormValid;
    default:
      return selectedCard !== undefined || pseudoSelectedCard !== undefined || isCardFormValid;
  }
}
