import { useEffect } from 'react';

import { logSelectBillingInfoUtility } from '@/analytics';
import { readText } from '@/platform/storage';
import { useFetchBillingData } from '@/services/billingData/hooks';
import { useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';

/** Where the device keeps whether the customer wants an invoice of their own: "true" or another text. */
export const wantBillingInfoKey = 'wantBillingInfo';

async function restoreWish(): Promise<void> {
  const stored = await readText(wantBillingInfoKey);
  useBillingDataStore.getState().setWantBillingInfo((chosen) => chosen ?? stored === 'true');
}

/** Selects the data for the invoice: the customer's default, or else the first. */
export function useListenBillingData(): void {
  const isAnonymous = useAuthStore((state) => state.isAnonymous);
  const { data: records } = useFetchBillingData();
  const selected = useBillingDataStore((state) => state.selectedBillingData);
  const wantBillingInfo = useBillingDataStore((state) => state.wantBillingInfo);

  // An equal list is the same list to the cache, so what was chosen at checkout outlasts a mere reload.
  useEffect(() => {
    const preferred = records?.find((record) => record.default) ?? records?.[0];
    useBillingDataStore.getState().setSelectedBillingData(isAnonymous ? undefined : preferred);
  }, [records, isAnonymous]);

  useEffect(() => {
    if (selected) logSelectBillingInfoUtility(selected);
  }, [selected]);

  useEffect(() => {
    if (wantBillingInfo === undefined) restoreWish().catch(() => {});
  }, [wantBillingInfo]);
}
