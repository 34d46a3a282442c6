import { useQuery } from '@tanstack/react-query';

import { CHILE } from '@/config/countries';
import { PaymentProviderId } from '@/config/payments';
import { usePaymentsStore } from '@/stores/usePaymentsStore';

import { useChange } from '../../changes';
import { useChargeOrder } from '../../orders/hooks';
import { useCustomer } from '../../useCustomer';
import { cardsStayFresh, useCardsPlace, useDeleteCard } from '../savedCards';
import {
  deleteTransbankCard,
  fetchTransbankCards,
  postTranskbankOrderPay,
  registerTransbankCreditCard,
} from './requests';

const { TRANSBANK_ID } = PaymentProviderId;

/** The beginning of all lists of a customer's cards. */
export const transbankCardsKey = (uid: string | undefined) => [uid, 'transbank-cards'];

/** Also for customers without an account: they inscribe a card to pay with it once. */
export function useFetchTransbankCards() {
  const { uid, countryId } = useCustomer();
  const { storeId } = useCardsPlace();
  return useQuery({
    queryKey: [...transbankCardsKey(uid), TRANSBANK_ID],
    queryFn: () => fetchTransbankCards(TRANSBANK_ID),
    enabled: !!uid && !!storeId && countryId === CHILE.id,
    staleTime: cardsStayFresh,
  });
}

/** Once it has begun, the inscription page may be opened. */
export const usePostTransbankCreditCard = () =>
  useChange({
    send: registerTransbankCreditCard,
    key: transbankCardsKey(useCustomer().uid),
    isSecret: true,
    onAccepted: (transbankInscriptionInfo) =>
      usePaymentsStore.setState({ transbankInscriptionInfo, transkbankInscriptionRedirection: true }),
  });

export const useDeleteTransbankCard = () =>
  useDeleteCard(transbankCardsKey(useCustomer().uid), deleteTransbankCard, (inscriptionId) => inscriptionId);

export const usePostTransbankOrderPay = () => useChargeOrder(postTranskbankOrderPay);
