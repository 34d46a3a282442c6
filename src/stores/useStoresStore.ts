import { type Store } from '@crunvo/records';

import { createFieldStore, getStoreSetState, type NextValue } from './createFieldStore';

export interface StoresState {
  /** The restaurant that cooks for the customer. */
  selectedStore: Store | undefined;
  /** The customer has chosen it. Otherwise it is the one that comes first. */
  isStoreChosen: boolean;
  /** The one that serves where no other does. */
  defaultStore: Store | undefined;
  /** No restaurant delivers to the selected place. */
  noCoverage: boolean;
}

export const defaultValues: StoresState = {
  selectedStore: undefined,
  isStoreChosen: false,
  defaultStore: undefined,
  noCoverage: false,
};

export const resetDefaultValues: Partial<StoresState> = {
  selectedStore: undefined,
  isStoreChosen: false,
  noCoverage: false,
};

export const useStoresStore = createFieldStore(defaultValues, (set, get) => ({
  /** For choices of the customer; `useListenStores` selects for those who make none. */
  setSelectedStore: (next: NextValue<Store | undefined>) => {
    const selectedStore = getStoreSetState(next, get().selectedStore);
    set({ selectedStore, isStoreChosen: selectedStore !== undefined });
  },
  reset: () => set(resetDefaultValues),
}));
