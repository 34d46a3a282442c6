/*
 * Lists and deletes a customer's saved cards and pays orders through this provider. The list, the
 * deletion and the refresh after a payment share one key beginning, so they stay in step across
 * places.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';

import { VENEZUELA } from '@/config/countries';

import { useChargeOrder } from '../../orders/hooks';
import { reportFrom } from '../../queryClient';
import { useCustomer } from '../../useCustomer';
import { cardsStayFresh, useCardsPlace, useDeleteCard } from '../savedCards';
import { deleteEsitefCard, type EsitefPayment, fetchEsitefCards, postEsitefPayOrder } from './requests';

const reportAs = reportFrom('Esitef service hooks');

/** The beginning of all lists of a customer's cards. */
const esitefCardsKey = (uid: string | undefined) => [uid, 'esitef-cards'];

export function useFetchEsitefCards() {
  const { uid, countryId, isRegistered } = useCustomer();
  const place = useCardsPlace();
  // The list is asked for only while Venezuela is the selected country, since the requests name
  // that country whatever is selected.
  return useQuery({
    queryKey: [...esitefCardsKey(uid), place],
    queryFn: fetchEsitefCards,
    enabled: isRegistered && !!place.storeId && countryId === VENEZUELA.id,
    staleTime: cardsStayFresh,
    meta: reportAs('Fetch esitef cards'),
  });
}

export const useDeleteEsitefCard = () =>
  useDeleteCard(esitefCardsKey(useCustomer().uid), deleteEsitefCard, (cardId) => cardId);

/** A payment may have saved its card, also one whose answer got lost. */
export function usePostEsitefOrder() {
  const cache = useQueryClient();
  const queryKey = esitefCardsKey(useCustomer().uid);
  // `finally` runs after success and failure alike and hands the outcome on unchanged, so the
  // charging hook still sees the reply or the error. Invalidating by the key's beginning reaches
  // the lists of all places, and `void` keeps the payment from waiting for them.
  return useChargeOrder((payment: EsitefPayment) =>
    postEsitefPayOrder(payment).finally(() => void cache.invalidateQueries({ queryKey })),
  );
}
