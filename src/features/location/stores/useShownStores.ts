import { type Store } from '@crunvo/records';
import { useState } from 'react';

import { useStoresStore } from '@/stores/useStoresStore';

const isSame = (one: Store) => (other: Store) => one.storeId === other.storeId;

/**
 * The nearest restaurants, with the selected one in front when it isn't among them. One that is chosen on the map takes
 * the place of the one that stood there before.
 */
export function useShownStores(nearbyStores: Store[] = []) {
  const selectedStore = useStoresStore((state) => state.selectedStore);
  /** The list from which the customer has chosen. It stays as it is, or rows would go from under their finger. */
  const [chosenFrom, setChosenFrom] = useState<{ nearbyStores: Store[]; stores: Store[] }>();

  const listed = chosenFrom?.nearbyStores === nearbyStores ? chosenFrom.stores : nearbyStores.slice(0, 3);
  const isMissing = listed.length > 0 && selectedStore && !listed.some(isSame(selectedStore));
  const stores = isMissing ? [selectedStore, ...listed.slice(-3)] : listed;

  return { stores, keepList: () => setChosenFrom({ nearbyStores, stores }) };
}
