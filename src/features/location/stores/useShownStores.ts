import { type SelectedLocation, type Store } from '@crunvo/records';
import { useState } from 'react';

import { useGeoStore } from '@/stores/useGeoStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { getDistanceBetweenCoordHelper } from '../storeMap/distances';

/** What is known of a restaurant far away was read at its own door. */
function measure(store: Store, place: SelectedLocation | undefined): Store {
  if (!place) return store;
  const distance = getDistanceBetweenCoordHelper(place.lat, place.lng, store.latitude, store.longitude);
  return { ...store, distance: Math.round(distance * 100) / 100 };
}

const isSame = (one: Store) => (other: Store) => one.storeId === other.storeId;

/**
 * The nearest restaurants, with the selected one in front when it isn't among them. One that is chosen on the map takes
 * the place of the one that stood there before.
 */
export function useShownStores(nearbyStores: Store[] = []) {
  const selectedStore = useStoresStore((state) => state.selectedStore);
  const place = useGeoStore((state) => state.selectedLocation);
  /** The list from which the customer has chosen. It stays as it is, or rows would go from under their finger. */
  const [chosenFrom, setChosenFrom] = useState<{ nearbyStores: Store[]; stores: Store[] }>();

  const listed = chosenFrom?.nearbyStores === nearbyStores ? chosenFrom.stores : nearbyStores.slice(0, 3);
  const isMissing = listed.length > 0 && selectedStore && !listed.some(isSame(selectedStore));
  const stores = isMissing ? [measure(selectedStore, place), ...listed.slice(-3)] : listed;

  return { stores, keepList: () => setChosenFrom({ nearbyStores, stores }) };
}
