import { skipToken, useQuery } from '@tanstack/react-query';

import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';

import { fetchFulfillmentWorkflow, fetchLogInjection, fetchOrderState } from './requests';

/** An order on its way changes all the time, so nothing of it is kept. */
const alwaysAnew = { staleTime: 0, gcTime: 0 };

export function useFetchOrderState(orderId: number | string | undefined) {
  const uid = useAuthStore((state) => state.uid);
  return useQuery({
    queryKey: [uid, 'order-state', orderId],
    queryFn: uid && orderId ? () => fetchOrderState(orderId) : skipToken,
    ...alwaysAnew,
  });
}

/** When the restaurant got the order; null while it hasn't. */
export function useFetchLogInjection(orderId: number | string | undefined) {
  const uid = useAuthStore((state) => state.uid);
  return useQuery({
    queryKey: ['order-log-injection', orderId],
    queryFn: uid && orderId ? async () => (await fetchLogInjection(orderId)) ?? null : skipToken,
    ...alwaysAnew,
  });
}

/** The steps of the selected service's orders, or of another one's. */
export function useFetchFulfillmentWorkflow(otherChannelId?: string, otherVendorId?: string) {
  const selectedCatalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const ownVendorId = useAppParametersStore((state) => state.appParametersIds?.vendorId);
  const channelId = otherChannelId ?? selectedCatalogueId;
  const vendorId = otherVendorId ?? ownVendorId;
  return useQuery({
    queryKey: ['workflow', channelId, vendorId],
    queryFn: vendorId ? () => fetchFulfillmentWorkflow(channelId, vendorId) : skipToken,
    staleTime: 60 * 60 * 1000,
    meta: { failure: ['Fetch fulfillment workflow', 'Fulfillment service hooks'] },
  });
}
