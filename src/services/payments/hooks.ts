import { type PaymentMethod } from '@crunvo/records';
import { useQuery } from '@tanstack/react-query';

import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useVendorsStore } from '@/stores/useVendorsStore';

import { reportFrom } from '../queryClient';
import { fetchPaymentMethods } from './requests';

const reportAs = reportFrom('Payments service hooks');

/** What the customer can pay with in the selected service. */
export function useFetchPaymentMethods(vendorId?: string) {
  const selectedCatalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const selectedVendorId = useVendorsStore((state) => state.selectedVendorId);
  const chosenVendorId = vendorId ?? selectedVendorId;
  return useQuery({
    queryKey: ['paymentMethods', { selectedCatalogueId, chosenVendorId }],
    queryFn: () => fetchPaymentMethods(selectedCatalogueId, chosenVendorId),
    staleTime: 60 * 60 * 1000,
    meta: reportAs('Fetch payment methods'),
  });
}

/** For whoever needs them to go on: what is known of them, or else what the back end says now. */
export function useReadPaymentMethods(): () => Promise<PaymentMethod[]> {
  const { data: known, refetch } = useFetchPaymentMethods();
  return async () => known ?? (await refetch({ throwOnError: true })).data ?? [];
}
