import Toast from 'react-native-toast-message';

import { useOneAtATime } from '@/components/global/useOneAtATime';
import { PaymentProviderId } from '@/config/payments';
import { useDeleteTransbankCard } from '@/services/payments/transbank/hooks';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { getFailureText } from '@/utils/failures';

import { useReadCards } from '../savedCards/useSavedCards';
import { useTransbank } from './useTransbank';

/** Has Transbank inscribe a further card. Its page opens when the answer is there; a failure is told. */
export function useInscription() {
  const readCards = useReadCards();
  const { handleTransbankRegister } = useTransbank();
  const { mutateAsync: deleteInscription } = useDeleteTransbankCard();
  const { running, run } = useOneAtATime<'inscription'>();

  /** Without an account, a card is inscribed for one order. */
  const forgetOldCards = async () => {
    const cards = (await readCards(PaymentProviderId.TRANSBANK_ID)) ?? [];
    await Promise.allSettled(cards.map(({ id }) => deleteInscription(String(id))));
  };
  const begin = async () => {
    if (!hasAccount(useAuthStore.getState())) await forgetOldCards();
    await handleTransbankRegister();
  };
  return {
    isInscribing: running !== undefined,
    inscribe: () =>
      run('inscription', () =>
        begin().catch((error) =>
          Toast.show({ type: 'error', text1: getFailureText(error, 'errors.cards.generalMessage') }),
        ),
      ),
  };
}
