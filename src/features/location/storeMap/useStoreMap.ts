import { type AutocompleteResult, type PlaceDetails, type Store } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { type RefObject, useEffect, useRef, useState } from 'react';

import { logLocalizationViewUtility } from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { type MapBox, type MapHandle, type MapRegion } from '@/platform/places/map';
import { useFetchNearbyStores, useFetchStoresInBoundaries } from '@/services/stores/hooks';
import { useGeoStore } from '@/stores/useGeoStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { getRegionByCoordsUtility } from '@/utils/location';

import { getMapCountry } from '../map/mapCountry';
import { getDistanceBetweenCoordHelper, getFetchDistance, getNearestHelper } from './distances';

const getRegion = (lat?: number, lng?: number) => getRegionByCoordsUtility(lat, lng, getMapCountry().code);

const getDistance = (from: MapRegion, to: MapRegion) =>
  getDistanceBetweenCoordHelper(from.latitude, from.longitude, to.latitude, to.longitude);

/** The restaurants found so far: those nearby, and then those of every part of the map that was looked at. */
function useListedStores(box: MapBox | undefined) {
  const { data: nearby, isLoading } = useFetchNearbyStores();
  const { data: found = [] } = useFetchStoresInBoundaries(box);
  const [stores, setStores] = useState(nearby ?? []);
  const newOnes = found.filter(({ storeId }) => !stores.some((store) => store.storeId === storeId));
  if (newOnes.length) setStores([...stores, ...newOnes]);
  return { stores, isFetching: isLoading };
}

/** In milliseconds: a move to a restaurant, and when the map comes closer after it. */
const moveTime = 300;
const zoomDelay = 500;

/** Kilometres within which the map rests where the app has sent it. */
const nearby = 0.05;

/** The restaurants on a map: one of them is active, in front of the others. */
export function useStoreMap(map: RefObject<MapHandle | null>) {
  const navigation = useNavigation();
  const [startRegion] = useState(() => {
    const { lat, lng } = useGeoStore.getState().selectedLocation ?? {};
    return getRegion(lat, lng);
  });
  const [box, setBox] = useState<MapBox>();
  const { stores, isFetching } = useListedStores(box);
  const [activeId, setActiveId] = useState(
    () => getNearestHelper(useStoresStore.getState().selectedStore, stores)?.storeId,
  );
  const [isSearching, setIsSearching] = useState(false);
  const [place, setPlace] = useState('');

  const lastFetch = useRef(startRegion);
  /** Where the app has sent the map: what rests there is no move of the customer's. */
  const destination = useRef<MapRegion>(undefined);
  const zoomTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(zoomTimer.current), []);

  const show = ({ storeId, latitude, longitude }: Store, milliseconds: number) => {
    const region = getRegion(latitude, longitude);
    destination.current = region;
    map.current?.animateToRegion(region, milliseconds);
    setActiveId(storeId);
  };

  const moveMapToStore = (store: Store) => {
    show(store, moveTime);
    clearTimeout(zoomTimer.current);
    zoomTimer.current = setTimeout(() => {
      destination.current = undefined;
      map.current?.animateCamera({ zoom: CONSTANTS.INITIAL_ZOOM, altitude: CONSTANTS.INITIAL_ALTITUDE });
    }, zoomDelay);
  };

  /** What is visible, unless the map has gone meanwhile. */
  const readView = () => map.current?.readView().catch(() => undefined);

  const onRegionChange = async (region: MapRegion) => {
    const isOwnMove = destination.current && getDistance(region, destination.current) < nearby;
    destination.current = undefined;
    if (isOwnMove) return;
    // Whoever looks elsewhere by now isn't taken closer to it.
    clearTimeout(zoomTimer.current);
    const view = await readView();
    if (!view || getDistance(region, lastFetch.current) <= getFetchDistance(view.zoom)) return;
    lastFetch.current = region;
    setBox(view.box);
  };

  const getInitialData = async () => {
    const first = stores.find(({ storeId }) => storeId === activeId);
    if (first) return moveMapToStore(first);
    const view = await readView();
    if (view) setBox(view.box);
  };

  return {
    startRegion,
    stores,
    isFetching,
    activeId,
    place,
    isSearching,
    setIsSearching,
    getInitialData: () => void getInitialData(),
    onRegionChange: (region: MapRegion) => void onRegionChange(region),
    moveMapToStore,
    onPressMarker: (store: Store) => {
      moveMapToStore(store);
      logLocalizationViewUtility();
    },
    onSnapItem: (index: number) => {
      const store = stores[index];
      if (store) show(store, 0);
    },
    onPressStoreCarouselItem: (store: Store) => {
      // A second quick press would close the screen below, too.
      if (!navigation.isFocused()) return;
      useStoresStore.getState().setSelectedStore(store);
      navigation.goBack();
    },
    onPressOptionSearcher: (_place: AutocompleteResult, details: PlaceDetails | undefined) => {
      if (!details) return;
      const { lat, lng } = details.geometry.location;
      setPlace(details.name);
      setIsSearching(false);
      map.current?.animateToRegion(getRegion(lat, lng), 0);
    },
  };
}
