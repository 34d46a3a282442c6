/*
 * Begins inscriptions of cards and charges orders to a card already inscribed. Both actions read
 * the stores at the moment they are called, not at render, and both note the one-time card before
 * they post anything. The payment reports its outcome by how it ends: it resolves when the charge
 * is approved or pending, and throws a refused or an unclear payment otherwise.
 */
import { PaymentProviderId } from '@/config/payments';
import { usePostTransbankCreditCard, usePostTransbankOrderPay } from '@/services/payments/transbank/hooks';
import { useFetchUser } from '@/services/users/hooks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';

import { noteOneTimeCard } from '../oneTimeCard';
import { chargeOnce, type PaymentHandler, RefusedPayment, UnclearPayment } from '../paymentOutcomes';

const { TRANSBANK_ID } = PaymentProviderId;

/** Cards in Chile: inscribed on a page of Transbank, and charged by their inscription. */
export function useTransbank() {
  const { data: profile } = useFetchUser();
  const { mutateAsync: postInscription, reset: resetInscription } = usePostTransbankCreditCard();
  const { mutateAsync: postOrder, reset: resetOrder } = usePostTransbankOrderPay();

  /** Begins an inscription; its page opens when the answer is there. */
  const handleTransbankRegister = async (): Promise<void> => {
    const isAnonymous = !hasAccount(useAuthStore.getState());
    // The email typed at checkout goes before the one in the profile, so a customer without a
    // profile can inscribe a card too.
    const email = useCheckoutStore.getState().userFormValues?.email ?? profile?.email;
    const vendorId = useAppParametersStore.getState().appParametersIds?.vendorId;
    if (!email || !vendorId) return;
    // Awaited first: if noting fails, no inscription is begun.
    await noteOneTimeCard(TRANSBANK_ID);
    // `finally` resets the mutation after success and failure alike, and still passes a failure on
    // to the caller.
    await postInscription({
      code: profile?.code,
      email,
      isAnonymous,
      paymentMethodId: TRANSBANK_ID,
      vendorId,
    }).finally(resetInscription);
  };

  const handleTransbankPayment: PaymentHandler = async ({ id: orderId }) => {
    const { selectedCard } = usePaymentsStore.getState();
    // Only a saved card has an inscription to charge. Without one the payment ends here, before
    // anything is noted or posted.
    if (!selectedCard?.saved) throw new RefusedPayment();
    const { number, type, id: inscriptionId } = selectedCard.saved;
    await noteOneTimeCard(TRANSBANK_ID, orderId);
    const { message } = await chargeOnce(postOrder({ orderId, number, type, inscriptionId })).finally(
      resetOrder,
    );
    // An answer without a message proves neither success nor refusal, so it gets an error of its
    // own and isn't taken for a refusal.
    if (!message) throw new UnclearPayment('Transbank has not said what became of the payment');
    // The match is exact: "Pending" passes just like "Approved", and any other text counts as a
    // refusal.
    if (!['Approved', 'Pending'].includes(message)) throw new RefusedPayment();
  };
  return { handleTransbankRegister, handleTransbankPayment };
}
