import { type Store } from '@crunvo/records';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import Toast from 'react-native-toast-message';

import { events } from '@/analytics';
import { PICK_UP } from '@/config/services';
import { renewChoice } from '@/services/cart/resumePickUp';
import { useFetchLocationSectorInfo } from '@/services/geo/hooks';
import { useFetchDefaultStore, useFetchNearbyStores } from '@/services/stores/hooks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { type GeoState, isPlaceMissing, useGeoStore } from '@/stores/useGeoStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { getFailureText } from '@/utils/failures';
import { isGeoOutOfCoverage } from '@/utils/location';
import { getNextChange } from '@/utils/storeHours';

function selectStore(nextStore: Store | undefined): void {
  const { selectedStore: previousStore } = useStoresStore.getState();
  useStoresStore.setState({ selectedStore: nextStore, isStoreChosen: false });
  if (!nextStore) return;
  if (!previousStore) events.store.logSetStore({ store: nextStore });
  else if (previousStore.storeId !== nextStore.storeId)
    events.store.logChangeStore({ previousStore, nextStore });
}

/** Only customers move: where the phone finds itself, or where they are when the app has to ask, is no other place. */
function isMove({ selectedLocation: now, foundLocation }: GeoState, before: GeoState): boolean {
  if (now === foundLocation || isPlaceMissing(before)) return false;
  const { selectedLocation: last } = before;
  return now?.lat !== last?.lat || now?.lng !== last?.lng;
}

/**
 * A restaurant belongs to one country, and its menu to one service. It goes together with them, not with the
 * next render, or somebody asks it for a menu that it doesn't have. Whoever moves has chosen it for where they were; it
 * stays until it is known who cooks at the new place.
 */
function endChoices(): () => void {
  const forget = () => useStoresStore.getState().setSelectedStore(undefined);
  const endings = [
    useCataloguesStore.subscribe((now, before) => {
      if (now.selectedCatalogueId !== before.selectedCatalogueId) forget();
    }),
    useAppParametersStore.subscribe((now, before) => {
      if (now.appParametersIds?.vendorId !== before.appParametersIds?.vendorId) forget();
    }),
    useGeoStore.subscribe((now, before) => {
      if (isMove(now, before)) useStoresStore.getState().setIsStoreChosen(false);
    }),
  ];
  return () => endings.forEach((end) => end());
}

/** What the back end offers: the restaurants around the served place, and the one that serves anywhere. */
interface Offer {
  nearbyStores?: Store[];
  defaultStore?: Store;
}

/** Whoever picks up may have chosen a restaurant that is far away, and in no list around them. */
function renewFarChoice(): void {
  const { selectedStore, isStoreChosen } = useStoresStore.getState();
  const isPickUp = useCataloguesStore.getState().selectedCatalogueId === PICK_UP.catalogueId;
  if (selectedStore && isStoreChosen && isPickUp) renewChoice(selectedStore).catch(() => {});
}

/** What is new about the selected restaurant: it may have closed since. */
function renewStore({ nearbyStores = [], defaultStore }: Offer): void {
  const { selectedStore } = useStoresStore.getState();
  const renewed = [...nearbyStores, defaultStore].find((store) => store?.storeId === selectedStore?.storeId);
  if (renewed) useStoresStore.setState({ selectedStore: renewed });
  else if (nearbyStores.length) renewFarChoice();
}

/** Back ends open and close by clocks of their own. */
const clockDifferenceMs = 20_000;

/** Reads the restaurants anew when the selected one opens or closes: the customer may be waiting for that. */
function useFollowHours(): void {
  const cache = useQueryClient();
  const store = useStoresStore((state) => state.selectedStore);
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  useEffect(() => {
    const next = store?.schedules && getNextChange(store, catalogueId);
    if (!next) return;
    const readAgain = () => {
      void cache.invalidateQueries({ queryKey: ['stores'] });
      renewFarChoice();
    };
    const timer = setTimeout(readAgain, next + clockDifferenceMs - Date.now());
    return () => clearTimeout(timer);
  }, [cache, store, catalogueId]);
}

/**
 * Selects the restaurant that serves the customer: the first one nearby, or else the vendor's default. One that
 * the customer chose stays until they move, or choose another service or country, whatever opens or closes around it.
 */
export function useListenStores(): void {
  const { data: nearbyStores, fetchStatus } = useFetchNearbyStores();
  const { data: defaultStore, error } = useFetchDefaultStore();
  const { data: coverage } = useFetchLocationSectorInfo();
  const hasStore = useStoresStore((state) => !!state.selectedStore);
  const lastOffer = useRef<Offer>({});
  const isAwaitingNearby = !nearbyStores && fetchStatus !== 'idle';

  useEffect(endChoices, []);
  useFollowHours();

  useEffect(() => {
    if (defaultStore) useStoresStore.getState().setDefaultStore(defaultStore);
  }, [defaultStore]);

  const failure = error && getFailureText(error);
  useEffect(() => {
    if (failure) Toast.show({ type: 'error', text1: failure });
  }, [failure]);

  useEffect(() => {
    const before = lastOffer.current;
    const isSameDefault = defaultStore === before.defaultStore;
    const isSameOffer = isSameDefault && nearbyStores === before.nearbyStores;
    // Until the restaurants of a new place are known, the cart stays where it is, and so does the menu.
    if (hasStore && (isSameOffer || (isSameDefault && isAwaitingNearby))) return;
    const offer = { nearbyStores, defaultStore };
    lastOffer.current = offer;
    if (useStoresStore.getState().isStoreChosen) renewStore(offer);
    else selectStore(nearbyStores?.[0] ?? defaultStore);
  }, [nearbyStores, defaultStore, isAwaitingNearby, hasStore]);

  useEffect(() => {
    if (coverage) useStoresStore.getState().setNoCoverage(isGeoOutOfCoverage(coverage));
  }, [coverage]);
}
