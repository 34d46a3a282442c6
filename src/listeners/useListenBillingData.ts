import { useEffect } from 'react';

import { logSelectBillingInfoUtility } from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { readText } from '@/platform/storage';
import { useFetchBillingData } from '@/services/billingData/hooks';
import { useCustomer } from '@/services/useCustomer';
import { useBillingDataStore } from '@/stores/useBillingDataStore';

async function restoreWish(): Promise<void> {
  const stored = await readText(CONSTANTS.STORAGE.WANT_BILLING_INFO);
  useBillingDataStore.getState().setWantBillingInfo((chosen) => chosen ?? stored === 'true');
}

/** Selects the data for the invoice: the customer's default, or else the first. */
export function useListenBillingData(): void {
  const { isRegistered } = useCustomer();
  const { data: records } = useFetchBillingData();
  const selected = useBillingDataStore((state) => state.selectedBillingData);
  const wantBillingInfo = useBillingDataStore((state) => state.wantBillingInfo);

  // An equal list is the same list to the cache, so what was chosen at checkout outlasts a mere reload.
  useEffect(() => {
    const preferred = records?.find((record) => record.default) ?? records?.[0];
    useBillingDataStore.getState().setSelectedBillingData(isRegistered ? preferred : undefined);
  }, [records, isRegistered]);

  useEffect(() => {
    if (selected) logSelectBillingInfoUtility(selected);
  }, [selected]);

  useEffect(() => {
    if (wantBillingInfo === undefined) restoreWish().catch(() => {});
  }, [wantBillingInfo]);
}
