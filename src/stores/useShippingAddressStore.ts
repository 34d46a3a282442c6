import { type Address } from '@crunvo/records';

import { createFieldStore } from './createFieldStore';

export interface ShippingAddressState {
  /** The saved address that the order goes to; none while a point on the map is chosen. */
  selectedShippingAddress: Address | undefined;
  isLoadingAddress: boolean;
  /** Entered before the customer had an account, to which it moves when there is one. */
  anonymousShippingAddress: Address | undefined;
}

export const defaultValues: ShippingAddressState = {
  selectedShippingAddress: undefined,
  isLoadingAddress: false,
  anonymousShippingAddress: undefined,
};

export const useShippingAddressStore = createFieldStore(defaultValues, (set) => ({
  /** For a change of identity: the address that still has to move to the new account stays. */
  resetSelection: () => set({ selectedShippingAddress: undefined, isLoadingAddress: false }),
  reset: () => set(defaultValues),
}));
