import { skipToken, useQuery } from '@tanstack/react-query';

import { CONSTANTS } from '@/config/constants';
import { type MapBox } from '@/platform/places/map';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { isComplete } from '@/utils/records';

import { reportFrom } from '../queryClient';
import {
  fetchDefaultStore,
  fetchNearbyStores,
  fetchStoreDetails,
  fetchStores,
  fetchStoresInBoundaries,
} from './requests';

const hour = 60 * 60 * 1000;
const reportAs = reportFrom('Stores service hooks');

/** Every question about restaurants is asked for one vendor and one service. */
function useVendorAndService() {
  const vendorId = useAppParametersStore((state) => state.appParametersIds?.vendorId);
  const selectedCatalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  return { vendorId, selectedCatalogueId };
}

/** The restaurants around a point, or around the selected place. The first one serves it. */
export function useFetchNearbyStores(point?: { lat?: number; lng?: number }) {
  const { vendorId, selectedCatalogueId } = useVendorAndService();
  const selectedLocation = useGeoStore((state) => state.selectedLocation);
  const hasCountry = useCountriesStore((state) => !!state.selectedCountry);
  const { lat, lng } = point ?? selectedLocation ?? {};
  return useQuery({
    queryKey: ['stores', { vendorId, lat, lng, selectedCatalogueId }],
    queryFn:
      vendorId && hasCountry && lat !== undefined && lng !== undefined
        ? () => fetchNearbyStores(vendorId, lat, lng, selectedCatalogueId)
        : skipToken,
    meta: reportAs('Fetch nearby stores'),
  });
}

/** Fails with a text for the customer when the vendor has none. */
export function useFetchDefaultStore() {
  const { vendorId, selectedCatalogueId } = useVendorAndService();
  return useQuery({
    queryKey: ['stores', { vendorId, selectedCatalogueId, default: true }],
    queryFn:
      vendorId && selectedCatalogueId ? () => fetchDefaultStore(vendorId, selectedCatalogueId) : skipToken,
    staleTime: hour,
    meta: reportAs('Fetch default store'),
  });
}

/**
 * Whether no restaurant serves the customer, and the way to look again. As long as one is being looked for, nobody can
 * say so.
 */
export function useMissingStore(): { isStoreMissing: boolean; searchAgain: () => void } {
  const nearby = useFetchNearbyStores();
  const standIn = useFetchDefaultStore();
  const isSearching = nearby.isFetching || standIn.isFetching || !standIn.isFetched;
  return {
    isStoreMissing: !isSearching && !nearby.data?.length && !standIn.data,
    searchAgain: () => [nearby, standIn].forEach(({ isFetched, refetch }) => isFetched && void refetch()),
  };
}

/** Whoever moves the map back by a hair's breadth sees the same restaurants. */
const roundCorner = (degrees: number | undefined) => degrees?.toFixed(CONSTANTS.STORE_COORDINATES_DECIMALS);

/** The restaurants in the visible part of a map. */
export function useFetchStoresInBoundaries(box?: MapBox) {
  const { vendorId, selectedCatalogueId } = useVendorAndService();
  const { lat, lng } = useGeoStore((state) => state.selectedLocation) ?? {};
  const corners = {
    topLat: box?.northEast.latitude,
    topLng: box?.southWest.longitude,
    bottomLat: box?.southWest.latitude,
    bottomLng: box?.northEast.longitude,
  };
  const question = { ...corners, vendorId, catalogueId: selectedCatalogueId, lat, lng };
  return useQuery({
    queryKey: [
      'stores',
      'boundaries',
      ...Object.values(corners).map(roundCorner),
      { vendorId, selectedCatalogueId, lat, lng },
    ],
    queryFn: isComplete(question) ? () => fetchStoresInBoundaries(question) : skipToken,
  });
}

/** The restaurants whose name or place holds a text. */
export function useFetchStores(query: string) {
  const { vendorId, selectedCatalogueId } = useVendorAndService();
  return useQuery({
    queryKey: ['stores', { vendorId, selectedCatalogueId, query }],
    queryFn: vendorId ? () => fetchStores(vendorId, selectedCatalogueId, query) : skipToken,
    meta: reportAs('Fetch stores'),
  });
}

export const useFetchStoreDetails = (storeId: number) =>
  useQuery({
    queryKey: ['stores', storeId],
    queryFn: () => fetchStoreDetails(storeId),
    staleTime: hour,
    meta: reportAs('Fetch store details'),
  });
