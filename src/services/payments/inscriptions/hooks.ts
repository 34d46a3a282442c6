/*
 * Reads what belongs to the provider selected in the payments store: the customer's inscribed
 * cards, and the credentials of the selected store. Each query has the provider in its key, so
 * choosing another one moves on to another cache entry instead of showing the former one's data.
 */
import { skipToken, useQuery } from '@tanstack/react-query';

import { PaymentProviderId } from '@/config/payments';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { reportFrom } from '../../queryClient';
import { useCustomer } from '../../useCustomer';
import { cardsStayFresh, useCardsPlace } from '../savedCards';
import { fetchCards, fetchStorePaymentCredentials } from './requests';

const { KUSHKI_ID, PAY_PHONE_ID, TRANSBANK_ID } = PaymentProviderId;
const withCredentials: (number | undefined)[] = [KUSHKI_ID, PAY_PHONE_ID];
/**
 * Transbank has cards to list but no credentials to fetch, so it is added here only.
 */
const withCards = [...withCredentials, TRANSBANK_ID];

const reportAs = reportFrom('Payments service hooks');

/** What the customer has inscribed with the selected provider. */
export function useFetchCards(vendorId?: string) {
  const { uid, isRegistered } = useCustomer();
  const providerId = usePaymentsStore((state) => state.selectedPaymentProviderId);
  const { storeId, chosenVendorId } = useCardsPlace(vendorId);
  // `skipToken` leaves the query idle when the store, the account or a fitting provider is
  // missing. Unlike `enabled: false`, it leaves `refetch` no request to send either.
  return useQuery({
    queryKey: [uid, 'cards', providerId, { storeId, chosenVendorId }],
    queryFn:
      storeId && isRegistered && providerId && withCards.includes(providerId)
        ? () => fetchCards(providerId, storeId, chosenVendorId)
        : skipToken,
    staleTime: cardsStayFresh,
    meta: reportAs('Fetch cards'),
  });
}

/** Under which key the selected restaurant is paid through the selected provider. */
export function useFetchStorePaymentCredentials() {
  const providerId = usePaymentsStore((state) => state.selectedPaymentProviderId);
  const storeId = useStoresStore((state) => state.selectedStore?.storeId);
  // The key has no uid because the credentials depend on the provider and the store, not on who is
  // paying. No account is needed for them.
  return useQuery({
    queryKey: ['paymentMethod', 'credentials', providerId, storeId],
    queryFn:
      storeId && providerId && withCredentials.includes(providerId)
        ? () => fetchStorePaymentCredentials(providerId, storeId)
        : skipToken,
    meta: reportAs('Fetch store payment credentials'),
  });
}
