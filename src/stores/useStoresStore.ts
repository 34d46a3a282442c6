import { type Store } from '@crunvo/records';

import { createFieldStore } from './createFieldStore';

export interface StoresState {
  /** The restaurant that cooks for the customer. */
  selectedStore: Store | undefined;
  /** The one that serves where no other does. */
  defaultStore: Store | undefined;
  /** No restaurant delivers to the selected place. */
  noCoverage: boolean;
}

export const defaultValues: StoresState = {
  selectedStore: undefined,
  defaultStore: undefined,
  noCoverage: false,
};

export const resetDefaultValues: Partial<StoresState> = { selectedStore: undefined, noCoverage: false };

export const useStoresStore = createFieldStore(defaultValues, (set) => ({
  reset: () => set(resetDefaultValues),
}));
