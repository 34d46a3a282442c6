/*
 * Lists, adds and deletes a customer's saved cards and pays orders with them. Every list key
 * begins with the customer's uid, and the same beginning is handed to the hooks that add and
 * delete, so a change isn't tied to the one place whose list is on screen. Requests and their
 * errors come from the requests module; the two order hooks only wrap them in the shared charging
 * hook.
 */
import { type Card } from '@crunvo/records';
import { useQuery } from '@tanstack/react-query';

import { addToList, useChange } from '../../changes';
import { useChargeOrder } from '../../orders/hooks';
import { useCustomer } from '../../useCustomer';
import { cardsStayFresh, useCardsPlace, useDeleteCard } from '../savedCards';
import {
  deleteDunaCard,
  type DunaCardBody,
  fetchDunaCards,
  postDunaCard,
  postDunaOrder,
  postOTPDunaOrder,
} from './requests';

/** The beginning of all lists of a customer's cards. */
const dunaCardsKey = (uid: string | undefined) => [uid, 'duna-cards'];

/** Can be asked by hand where the screen itself doesn't ask. */
export function useFetchDunaCards(vendorId?: string) {
  const { uid, countryId, isRegistered } = useCustomer();
  const place = useCardsPlace(vendorId);
  // Without an account, a store and a country the query stays idle. A `refetch` ignores `enabled`,
  // so asking by hand can send an undefined `countryId`.
  return useQuery({
    queryKey: [...dunaCardsKey(uid), place],
    queryFn: () => fetchDunaCards(countryId),
    enabled: isRegistered && !!place.storeId && !!countryId,
    staleTime: cardsStayFresh,
  });
}

/** How a card looks in the list until the back end has given it an id. */
const toProvisionalCard = (body: DunaCardBody, uid: string | undefined): Card => ({
  id: 0,
  userId: uid ?? '',
  cardHolder: body.cardHolder,
  cardHolderDni: body.cardHolderDni,
  expirationDate: `${body.expiryMonth}/${body.expiryYear.slice(-2)}`,
  firstSix: body.cardNumber.slice(0, 6),
  lastFour: body.cardNumber.slice(-4),
});

export function usePostDunaCard() {
  const { uid } = useCustomer();
  const key = dunaCardsKey(uid);
  return useChange({
    send: postDunaCard,
    key,
    isSecret: true,
    // The shown card is built from the body being sent: 4111111111111111 with "12" and "2030"
    // appears as 411111, 1111 and 12/30. The full number and the CVV don't enter the list.
    showAtOnce: (cache, body: DunaCardBody) => addToList(cache, key, toProvisionalCard(body, uid)),
  });
}

/**
 * The deletion carries a country and perhaps a payer too, so the card's id has to be picked out of
 * it.
 */
export const useDeleteDunaCard = () =>
  useDeleteCard(dunaCardsKey(useCustomer().uid), deleteDunaCard, ({ dunaCardId }) => dunaCardId);

export const usePostDunaOrder = () => useChargeOrder(postDunaOrder);
export const usePostOTPDunaOrder = () => useChargeOrder(postOTPDunaOrder);
