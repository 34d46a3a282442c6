import { type Store } from '@crunvo/records';
import { focusManager, replaceEqualDeep, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import Toast from 'react-native-toast-message';

import { events } from '@/analytics';
import { getShoppingCartProducts } from '@/platform/cartEngine';
import { useFetchLocationSectorInfo } from '@/services/geo/hooks';
import { useFetchDefaultStore, useFetchNearbyStores } from '@/services/stores/hooks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { hasOrderInHand, useCheckoutStore } from '@/stores/useCheckoutStore';
import { type GeoState, isPlaceMissing, useGeoStore } from '@/stores/useGeoStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { getFailureText } from '@/utils/failures';
import { isGeoOutOfCoverage } from '@/utils/location';
import { getNextReading } from '@/utils/storeHours';

function selectStore(nextStore: Store | undefined): void {
  const { selectedStore: previousStore } = useStoresStore.getState();
  useStoresStore.setState({ selectedStore: nextStore, storeChoice: undefined });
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

/** A restaurant that came with a cart goes with it: the next order is cooked where the customer is. */
function endWithCart(): void {
  const { storeChoice, setSelectedStore } = useStoresStore.getState();
  const checkout = useCheckoutStore.getState();
  if (typeof storeChoice !== 'object' || hasOrderInHand(checkout)) return;
  // Whoever is still in checkout may go on with an order of which nobody knows.
  const unclearCart = checkout.isCheckoutOpen ? checkout.unclearCart : undefined;
  const cart = useShoppingCartStore.getState().shoppingCart ?? unclearCart;
  const isStillThere = cart?.id === storeChoice.cartId && getShoppingCartProducts(cart).length > 0;
  if (!isStillThere) setSelectedStore(undefined);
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
      if (isMove(now, before)) useStoresStore.getState().setStoreChoice(undefined);
    }),
    useShoppingCartStore.subscribe(endWithCart),
    useCheckoutStore.subscribe(endWithCart),
  ];
  return () => endings.forEach((end) => end());
}

/** What the back end offers: the restaurants around the served place, and the one that serves anywhere. */
interface Offer {
  nearbyStores?: Store[];
  defaultStore?: Store;
}

/** How often to look whether a restaurant has to be read again. */
const lookMs = 5000;

/** Reads the restaurants anew when the selected one may have opened or closed: the customer may be waiting for that. */
function useFollowHours(): void {
  const cache = useQueryClient();
  useEffect(() => {
    let readAt = new Date();
    let isReading = false;
    const isDue = () => {
      const { selectedStore: store } = useStoresStore.getState();
      const { selectedCatalogueId } = useCataloguesStore.getState();
      return store && Date.now() >= getNextReading(store, selectedCatalogueId, readAt);
    };
    const look = async () => {
      if (isReading || !focusManager.isFocused() || !isDue()) return;
      isReading = true;
      await cache.invalidateQueries({ queryKey: ['stores'] });
      readAt = new Date();
      isReading = false;
    };
    const timer = setInterval(() => void look(), lookMs);
    return () => clearInterval(timer);
  }, [cache]);
}

/** Keeps what is known of a chosen restaurant as it is now. One that is gone is chosen no more. */
function useRenewChoice({ nearbyStores, defaultStore }: Offer, isAwaitingNearby: boolean): void {
  const store = useStoresStore((state) => (state.storeChoice ? state.selectedStore : undefined));
  const find = (stores: (Store | undefined)[] = []) =>
    stores.find((candidate) => candidate?.storeId === store?.storeId);
  const listed = find(nearbyStores) ?? find([defaultStore]);
  // Whoever picks up may have chosen one that is far away, and in no list around them.
  const isFar = store !== undefined && !listed && !isAwaitingNearby;
  const { data: storesThere } = useFetchNearbyStores(
    isFar ? { lat: store.latitude, lng: store.longitude } : undefined,
  );
  const known = isFar ? find(storesThere) : listed;
  const isGone = isFar && storesThere !== undefined && !known;

  useEffect(() => {
    // Another one may have been chosen since.
    if (!store || useStoresStore.getState().selectedStore !== store) return;
    if (isGone) useStoresStore.getState().setSelectedStore(undefined);
    // Only news is written: the cart follows the record.
    if (known) useStoresStore.setState({ selectedStore: replaceEqualDeep(store, known) });
  }, [store, known, isGone]);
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
  useRenewChoice({ nearbyStores, defaultStore }, isAwaitingNearby);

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
    lastOffer.current = { nearbyStores, defaultStore };
    if (!useStoresStore.getState().storeChoice) selectStore(nearbyStores?.[0] ?? defaultStore);
  }, [nearbyStores, defaultStore, isAwaitingNearby, hasStore]);

  useEffect(() => {
    if (coverage) useStoresStore.getState().setNoCoverage(isGeoOutOfCoverage(coverage));
  }, [coverage]);
}
