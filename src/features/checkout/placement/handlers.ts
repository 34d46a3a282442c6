import { type Order } from '@crunvo/records';

import { PaymentMethodId, type PaymentProviderId } from '@/config/payments';
import { type PaymentsState } from '@/stores/usePaymentsStore';

/**
 * Pays an order that exists already, and ends by calling exactly one of its callbacks. The customer reads the error's
 * message as it is; the code decides about the way on and is "" where there is none.
 */
export type PaymentHandler = (
  order: Order,
  onSuccess: () => void,
  onError: (error: Error, code: string) => void,
) => void;

type PaymentId = PaymentMethodId | PaymentProviderId;

/** The id under which an order names its payment: the provider of a card, else the method itself. */
export const getPaymentId = ({
  selectedPaymentMethodId: methodId,
  selectedPaymentProviderId: providerId,
}: Pick<PaymentsState, 'selectedPaymentMethodId' | 'selectedPaymentProviderId'>): PaymentId =>
  (methodId === PaymentMethodId.CARD_ID ? (providerId ?? PaymentMethodId.OTHER) : methodId) as PaymentId;

/** Whoever brings the order, or hands it over, takes the money. */
export const payAtTheDoor: PaymentHandler = (_order, onSuccess) => onSuccess();

/** Who takes the money, by payment id. What isn't named here is not accepted. */
export const usePaymentHandlers = (): Partial<Record<PaymentId, PaymentHandler>> => ({
  [PaymentMethodId.CASH_ID]: payAtTheDoor,
  [PaymentMethodId.DATAPHONE_ID]: payAtTheDoor,
});
