import { PaymentMethodId, type PaymentProviderId } from '@/config/payments';
import { type PaymentsState } from '@/stores/usePaymentsStore';

export type PaymentId = PaymentMethodId | PaymentProviderId;

/** The id under which an order names its payment: the provider of a card, else the method itself. */
export const getPaymentId = ({
  selectedPaymentMethodId: methodId,
  selectedPaymentProviderId: providerId,
}: Pick<PaymentsState, 'selectedPaymentMethodId' | 'selectedPaymentProviderId'>): PaymentId =>
  (methodId === PaymentMethodId.CARD_ID ? (providerId ?? PaymentMethodId.OTHER) : methodId) as PaymentId;

/** Whoever brings the order, or hands it over, takes the money. */
const paidAtTheDoor: PaymentId[] = [PaymentMethodId.CASH_ID, PaymentMethodId.DATAPHONE_ID];

export const isPaidAtTheDoor = (id: PaymentId): boolean => paidAtTheDoor.includes(id);
