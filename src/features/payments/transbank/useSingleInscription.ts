import { useEffect } from 'react';

import { PaymentProviderId } from '@/config/payments';
import { useFetchTransbankCards } from '@/services/payments/transbank/hooks';
import { useCustomer } from '@/services/useCustomer';
import { usePaymentsStore } from '@/stores/usePaymentsStore';

import { useInscriptionPage } from './useInscriptionPage';

/** Without an account, a card is inscribed for one order. It pays as soon as it is there. */
export function useSingleInscription(): void {
  const { isRegistered } = useCustomer();
  const { selectedPaymentProviderId: providerId, setSelectedCard } = usePaymentsStore();
  const isWanted = !isRegistered && providerId === PaymentProviderId.TRANSBANK_ID;
  const { data: cards } = useFetchTransbankCards();
  useInscriptionPage(isWanted);
  // One that Transbank couldn't forget yet may be there as well.
  const newest = [...(cards ?? [])].sort((one, other) => other.id - one.id)[0];
  useEffect(() => {
    if (isWanted && cards) setSelectedCard(newest && { saved: newest });
  }, [isWanted, cards, newest, setSelectedCard]);
}
