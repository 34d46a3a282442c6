/*
 * Charges an order through eSitef with the selected card, either as it was typed or by the token
 * of a saved one. The card is described first, and if that fails nothing is sent. The answer's
 * status then decides whether the handler ends, refuses or leaves the outcome open.
 */
import { usePostEsitefOrder } from '@/services/payments/eSitef/hooks';
import { type EsitefPayment } from '@/services/payments/eSitef/requests';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { type CardFormValues, useCheckoutStore } from '@/stores/useCheckoutStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { getCardDigits, getCreditCardIconByCardNumberUtility } from '@/utils/cards';
import { toBase64 } from '@/utils/texts';

import { chargeOnce, type PaymentHandler, RefusedPayment, UnclearPayment } from '../paymentOutcomes';

function describeTypedCard(typed: CardFormValues): EsitefPayment['card'] {
  const { userFormValues } = useCheckoutStore.getState();
  const number = getCardDigits(typed.cardNumber);
  const { type } = getCreditCardIconByCardNumberUtility(number);
  // The type is worked out from the number, so a number of no known type is refused before any
  // request.
  if (!type || !userFormValues) throw new RefusedPayment();
  const { document, documentType } = typed.sameInfoInCard
    ? userFormValues
    : { document: typed.cardDocument, documentType: typed.cardDocumentType };
  // The expiry date is month and year joined before they are encoded: "09" and "27" become "0927".
  // The document and its type go unencoded.
  return {
    saveCreditCard: hasAccount(useAuthStore.getState()) && typed.saveEsitefCard,
    number: toBase64(number),
    type: toBase64(type),
    securityCode: toBase64(typed.cvv),
    expiryDate: toBase64(typed.expirationMonth + typed.expirationYear),
    document,
    documentType,
  };
}

function describeCard(): EsitefPayment['card'] {
  const { selectedCard } = usePaymentsStore.getState();
  if (!selectedCard) throw new RefusedPayment();
  if (selectedCard.typed) return describeTypedCard(selectedCard.typed);
  const { paymentToken: token, document, documentType } = selectedCard.saved;
  return { token, document, documentType };
}

/** Cards in Venezuela. */
export function useEsitef() {
  const { mutateAsync: postEsitefOrder, reset } = usePostEsitefOrder();

  const handleEsitefPayment: PaymentHandler = async ({ id: orderId }) => {
    const { status } = await chargeOnce(postEsitefOrder({ orderId, card: describeCard() })).finally(reset);
    // This has to come before the next check, which would take a missing status for a refusal
    // although the money may be gone. PENDING counts as success there.
    if (!status) throw new UnclearPayment('eSitef has not said what became of the payment');
    if (!['APPROVED', 'PENDING'].includes(status)) throw new RefusedPayment();
  };
  return { handleEsitefPayment };
}
