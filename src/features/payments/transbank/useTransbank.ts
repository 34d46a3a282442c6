import { PaymentProviderId } from '@/config/payments';
import {
  useDeleteTransbankCard,
  usePostTransbankCreditCard,
  usePostTransbankOrderPay,
} from '@/services/payments/transbank/hooks';
import { useFetchUser } from '@/services/users/hooks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { notify } from '@/utils/notify';

import { chargeOnce, type PaymentHandler, RefusedPayment, UnclearPayment } from '../paymentOutcomes';

const { TRANSBANK_ID } = PaymentProviderId;

/** Cards in Chile: inscribed on a page of Transbank, and charged by their inscription. */
export function useTransbank() {
  const { data: profile } = useFetchUser();
  const { mutateAsync: postInscription, reset: resetInscription } = usePostTransbankCreditCard();
  const { mutateAsync: deleteCard, reset: resetDeletion } = useDeleteTransbankCard();
  const { mutateAsync: postOrder, reset: resetOrder } = usePostTransbankOrderPay();

  /** Begins an inscription; its page opens when the answer is there. */
  const handleTransbankRegister = async (): Promise<void> => {
    const isAnonymous = !hasAccount(useAuthStore.getState());
    const email = useCheckoutStore.getState().userFormValues?.email ?? profile?.email;
    const vendorId = useAppParametersStore.getState().appParametersIds?.vendorId;
    if (!email || !vendorId) return;
    await postInscription({
      code: profile?.code,
      email,
      isAnonymous,
      paymentMethodId: TRANSBANK_ID,
      vendorId,
    }).finally(resetInscription);
  };

  /** A card that somebody without an account has paid with is for one order. */
  const forgetCard = async (id: number) => {
    usePaymentsStore.getState().setSelectedCard(undefined);
    await deleteCard(String(id)).finally(resetDeletion);
  };

  const handleTransbankPayment: PaymentHandler = async ({ id: orderId }) => {
    const { selectedCard } = usePaymentsStore.getState();
    if (!selectedCard?.saved) throw new RefusedPayment();
    const { number, type, id: inscriptionId } = selectedCard.saved;
    const { message } = await chargeOnce(postOrder({ orderId, number, type, inscriptionId })).finally(
      resetOrder,
    );
    if (!message) throw new UnclearPayment('Transbank has not said what became of the payment');
    if (!['Approved', 'Pending'].includes(message)) throw new RefusedPayment();
    if (!hasAccount(useAuthStore.getState()))
      forgetCard(inscriptionId).catch((error) => notify(error, 'Forget card', 'useTransbank'));
  };
  return { handleTransbankRegister, handleTransbankPayment };
}
