import Toast from 'react-native-toast-message';

import { useOneAtATime } from '@/components/global/useOneAtATime';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { getFailureText } from '@/utils/failures';

import { useForgetOneTimeCard } from '../oneTimeCard';
import { useTransbank } from './useTransbank';

/** Has Transbank inscribe a further card. Its page opens when the answer is there; a failure is told. */
export function useInscription() {
  const { handleTransbankRegister } = useTransbank();
  const forgetCard = useForgetOneTimeCard();
  const { running, run } = useOneAtATime<'inscription'>();

  const begin = async () => {
    // The page of an earlier one that came too late would open now, and be replaced under the customer's fingers.
    usePaymentsStore.getState().setTranskbankInscriptionRedirection(false);
    // Without an account, a card gives way to the next. Whether that works is no concern of the next.
    if (!hasAccount(useAuthStore.getState())) await forgetCard().catch(() => {});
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
