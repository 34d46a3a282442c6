import { CONSTANTS } from '@/config/constants';
import { writeText } from '@/platform/storage';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';

/** Whether the customer wants an invoice, and the switch for it. */
export function useWantBillingInfo() {
  const isWanted = useBillingDataStore((state) => state.wantBillingInfo) ?? false;
  return {
    isWanted,
    onChangeWantBillingInfo: () => {
      // The order reads the one, the pay button the other: they must never differ to the customer's disadvantage.
      writeText(CONSTANTS.STORAGE.WANT_BILLING_INFO, String(!isWanted)).then(
        () => {
          useCheckoutStore.getState().setSameBilling(true);
          useBillingDataStore.getState().setWantBillingInfo(!isWanted);
        },
        () => {},
      );
    },
  };
}
