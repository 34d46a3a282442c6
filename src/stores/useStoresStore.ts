import { type Cart, type Store } from '@crunvo/records';

import { createFieldStore, getStoreSetState, type NextValue } from './createFieldStore';

export interface StoresState {
  /** The restaurant that cooks for the customer. */
  selectedStore: Store | undefined;
  /**
   * Who has chosen it: the customer, or the cart with which they go on and with which it goes again. Nobody has chosen
   * the one that merely comes first.
   */
  storeChoice: 'CUSTOMER' | { cartId: Cart['id'] } | undefined;
  /** The one that serves where no other does. */
  defaultStore: Store | undefined;
  /** No restaurant delivers to the selected place. */
  noCoverage: boolean;
}

export const defaultValues: StoresState = {
  selectedStore: undefined,
  storeChoice: undefined,
  defaultStore: undefined,
  noCoverage: false,
};

export const resetDefaultValues: Partial<StoresState> = {
  selectedStore: undefined,
  storeChoice: undefined,
  noCoverage: false,
};

export const useStoresStore = createFieldStore(defaultValues, (set, get) => ({
  /** For choices of the customer; `useListenStores` selects for those who make none. */
  setSelectedStore: (next: NextValue<Store | undefined>) => {
    const selectedStore = getStoreSetState(next, get().selectedStore);
    set({ selectedStore, storeChoice: selectedStore && 'CUSTOMER' });
  },
  reset: () => set(resetDefaultValues),
}));
