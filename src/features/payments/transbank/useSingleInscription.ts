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
  useEffect(() => {
    if (isWanted && cards) setSelectedCard(cards[0] && { saved: cards[0] });
  }, [isWanted, cards, setSelectedCard]);
}
