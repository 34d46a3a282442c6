import { type BillingData } from '@crunvo/records';

import { createFieldStore } from './createFieldStore';

export interface BillingDataState {
  /** The record on which the invoice is issued. */
  selectedBillingData: BillingData | undefined;
  /** Whether the invoice is issued to the customer rather than to the end consumer; absent until it is read. */
  wantBillingInfo: boolean | undefined;
  /** Entered before the customer had an account, to which it moves when there is one. */
  anonymousBillingData: BillingData | undefined;
}

export const defaultValues: BillingDataState = {
  selectedBillingData: undefined,
  wantBillingInfo: undefined,
  anonymousBillingData: undefined,
};

export const useBillingDataStore = createFieldStore(defaultValues, (set) => ({
  reset: () => set(defaultValues),
}));
