/*
 * Lets screens read and change a customer's billing data and ask how a vendor invoices. The list
 * is cached by customer and country, and the hooks for changes work on that same key; adding and
 * deleting show in the list before the back end has answered. Once a change is accepted, the
 * selected record in the store follows: a default record becomes selected, and a deleted one is no
 * longer selected.
 */
import { type BillingData } from '@crunvo/records';
import { useQuery } from '@tanstack/react-query';

import { CONSTANTS } from '@/config/constants';
import { removeText } from '@/platform/storage';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useVendorsStore } from '@/stores/useVendorsStore';

import { addToList, removeFromList, settleInList, useChange } from '../changes';
import { reportFrom } from '../queryClient';
import { useCustomer } from '../useCustomer';
import { useMakeOnce } from '../useMakeOnce';
import {
  deleteBillingData,
  fetchBillingDataList,
  fetchInvoiceSettings,
  postBillingData,
  putBillingData,
} from './requests';

const reportAs = reportFrom('Billing data service hooks');

/** The beginning of a customer's billing data in the cache; the country's id follows. */
export const billingDataKey = (uid: string | undefined) => [uid, 'billingData'] as const;

/** All hooks take another country than the selected one, if need be. */
function useListOf(otherCountryId?: number) {
  const { uid, countryId: selectedCountryId, isRegistered } = useCustomer();
  const countryId = otherCountryId ?? selectedCountryId;
  return { countryId, isRegistered, key: [...billingDataKey(uid), countryId] };
}

export function useFetchBillingData(otherCountryId?: number) {
  const { countryId, isRegistered, key } = useListOf(otherCountryId);
  return useQuery({
    queryKey: key,
    // `enabled` holds this back for customers who aren't registered or have no country yet. A
    // manual refetch passes that by, and then `fetchBillingDataList` throws if the country is
    // missing.
    queryFn: () => fetchBillingDataList(countryId),
    enabled: isRegistered && countryId !== undefined,
    staleTime: 30 * 60 * 1000,
    meta: reportAs('Fetch billing data'),
  });
}

/**
 * Any other record leaves the selection as it is: with Ana selected, adding Leo with `default:
 * false` keeps Ana.
 */
function selectDefault(record: BillingData): void {
  if (record.default) useBillingDataStore.getState().setSelectedBillingData(record);
}

export function usePostBillingData(otherCountryId?: number) {
  const { key } = useListOf(otherCountryId);
  // Needs all three requests, because a record may have been saved though its answer was lost.
  // Saving again then has to change that record instead of adding a second one.
  const makeOnce = useMakeOnce({
    list: fetchBillingDataList,
    make: postBillingData,
    change: putBillingData,
  });
  return useChange({
    send: makeOnce,
    key,
    showAtOnce: (cache, record) => addToList(cache, key, record),
    onAccepted: (record, _typed, cache) => {
      // Settles the accepted record in the cached list right away, so it isn't there twice until
      // the list is read again.
      settleInList(cache, key, record);
      selectDefault(record);
    },
  });
}

export function usePutBillingData(otherCountryId?: number) {
  const { key } = useListOf(otherCountryId);
  return useChange({
    send: putBillingData,
    key,
    onAccepted: selectDefault,
    // A function and not a value, so that the choice can be read at different moments: the
    // customer may select another record while this one is being saved, and that later choice
    // stays.
    readChoice: () => useBillingDataStore.getState().selectedBillingData?.id,
  });
}

export function useDeleteBillingData(otherCountryId?: number) {
  const { key } = useListOf(otherCountryId);
  return useChange({
    send: deleteBillingData,
    key,
    showAtOnce: (cache, id) => removeFromList<BillingData>(cache, key, id),
    onAccepted: (_nothing, id) => {
      const { selectedBillingData, setSelectedBillingData } = useBillingDataStore.getState();
      // The selection is read after the answer, so it is the current one. If it is another record,
      // both it and the stored text stay.
      if (selectedBillingData?.id !== id) return;
      setSelectedBillingData(undefined);
      void removeText(CONSTANTS.STORAGE.BILLING_DATA_TOKEN);
    },
  });
}

/** Anybody's question: anonymous customers order with an invoice, too. */
export function useFetchInvoiceSettings(otherVendorId?: string) {
  const selectedVendorId = useVendorsStore((state) => state.selectedVendorId);
  // The key names the vendor but no customer, so all hooks for one vendor share an answer, whoever
  // is using the phone.
  const vendorId = otherVendorId ?? selectedVendorId;
  return useQuery({
    queryKey: ['invoiceSettings', vendorId],
    queryFn: () => fetchInvoiceSettings(vendorId),
    staleTime: 60 * 60 * 1000,
    meta: reportAs('Get invoice settings'),
  });
}
