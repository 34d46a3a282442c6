/*
 * Lists, deletes and pays with a customer's cards, reads the document types and exchanges a card
 * for a token. Cards and document types are asked for only in Colombia and Argentina. A new
 * payment needs the token first, and the payment then refreshes the card lists, which share one
 * key beginning.
 */
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

import { ARGENTINA, COLOMBIA } from '@/config/countries';
import { PaymentProviderId } from '@/config/payments';
import { useCountriesStore } from '@/stores/useCountriesStore';

import { useChargeOrder } from '../../orders/hooks';
import { reportFrom } from '../../queryClient';
import { useCustomer } from '../../useCustomer';
import { cardsStayFresh, useCardsPlace, useDeleteCard } from '../savedCards';
import {
  type CardToTokenize,
  deleteMercadoPagoCard,
  fetchMercadoPagoCards,
  fetchMercadoPagoIdentifications,
  type MercadoPagoPayment,
  postMercadoPagoCoOrder,
  postMercadoPagoGenerateToken,
} from './requests';

const reportAs = reportFrom('Mercado pago service hooks');
/**
 * Before a country is selected its id is undefined, which gives false, so the queries wait.
 */
const isServed = (countryId: number | undefined) => countryId === COLOMBIA.id || countryId === ARGENTINA.id;

/** The beginning of all lists of a customer's cards. */
const mercadoPagoCardsKey = (uid: string | undefined) => ['mercado-pago-cards', uid];

/** Whoever has paid without an account asks for their cards by hand. */
export function useFetchMercadoPagoCards(vendorId?: string) {
  const { uid, countryId, isRegistered } = useCustomer();
  const place = useCardsPlace(vendorId);
  return useQuery({
    queryKey: [...mercadoPagoCardsKey(uid), place],
    // The same provider id is sent for Argentina as for Colombia; only the vendor varies.
    queryFn: () => fetchMercadoPagoCards(PaymentProviderId.MERCADO_PAGO_CO_ID, place.chosenVendorId),
    enabled: isRegistered && !!place.storeId && isServed(countryId),
    staleTime: cardsStayFresh,
    meta: reportAs('Fetch mercado pago cards'),
  });
}

export function useFetchMercadoPagoCoDocumentsTypes() {
  const country = useCountriesStore((state) => state.selectedCountry);
  const { storeId } = useCardsPlace();
  // The country's code is in the key, so each country keeps its own list. The store is a condition
  // for asking but isn't part of the request.
  return useQuery({
    queryKey: ['documents-types-mercado-pago', country?.code],
    queryFn: () => fetchMercadoPagoIdentifications(country?.code),
    enabled: !!storeId && isServed(country?.id),
    staleTime: cardsStayFresh,
    meta: reportAs('Fetch mercado pago identifications'),
  });
}

export const useDeleteMercadoPagoCard = () =>
  useDeleteCard(mercadoPagoCardsKey(useCustomer().uid), deleteMercadoPagoCard, (cardId) => cardId);

/** A payment may have saved its card, also one whose answer got lost. */
export function usePostMercadoPagoOrderCo() {
  const cache = useQueryClient();
  const queryKey = mercadoPagoCardsKey(useCustomer().uid);
  // The lists are marked stale once the payment has settled, whether it succeeded or not, and the
  // outcome passes through unchanged. The payment doesn't wait for the lists to load again.
  return useChargeOrder((payment: MercadoPagoPayment) =>
    postMercadoPagoCoOrder(payment).finally(() => void cache.invalidateQueries({ queryKey })),
  );
}

export function usePostMercadoPagoGenerateToken() {
  const countryCode = useCountriesStore((state) => state.selectedCountry?.code);
  // With `gcTime: 0` the mutation, whose variables include the card's number and security code,
  // leaves the cache as soon as nothing uses it, rather than staying for the default time.
  return useMutation({
    mutationFn: (given: { card: CardToTokenize; deviceId: string }) =>
      postMercadoPagoGenerateToken(given, countryCode),
    gcTime: 0,
  });
}
