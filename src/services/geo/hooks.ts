/*
 * Turns points, typed texts and the selected place into cached geo queries. Every input of a
 * request is part of its key, so a change of input leads to an entry of its own, and answers stay
 * fresh for an hour. As long as a needed input is missing, skipToken stands in for the request and
 * nothing is sent.
 */
import { type Coordinates } from '@crunvo/records';
import { skipToken, useQuery } from '@tanstack/react-query';

import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useVendorsStore } from '@/stores/useVendorsStore';

import { reportFrom } from '../queryClient';
import {
  fetchAutocompletePrediction,
  fetchGeocodeAddress,
  fetchLocationSectorInfo,
  fetchReverseGeocodeAddress,
} from './requests';

/** Streets stay where they are. */
const staleTime = 60 * 60 * 1000;
const reportAs = reportFrom('Geo service hooks');

// Where nothing is found, the data is null: the cache has no place for undefined.

export const useFetchGoogleAddressFromCoords = (point?: Coordinates) =>
  useQuery({
    queryKey: ['googleAddressFromCoords', point],
    queryFn: point ? async () => (await fetchReverseGeocodeAddress(point)) ?? null : skipToken,
    staleTime,
    meta: reportAs('Get address from coords'),
  });

/**
 * An empty address counts as missing, so clearing a field asks for nothing.
 */
export const useFetchCoordsFromGoogleAddress = (address?: string) =>
  useQuery({
    queryKey: ['coordsFromGoogleAddress', address],
    queryFn: address ? async () => (await fetchGeocodeAddress(address)) ?? null : skipToken,
    staleTime,
    meta: reportAs('Get coords from google address'),
  });

/** The places of the selected country that a text may mean. */
export function useFetchAutocompletePrediction(query?: string, selectedCoordinates?: Coordinates) {
  // The default country lets the search work before one is chosen. Its code is in the key because
  // the same text means other places elsewhere.
  const { code } = useCountriesStore(orDefaultCountry);
  // Keys are compared by content: a new coordinates object with the same numbers finds the same
  // entry, while each further letter typed starts another.
  return useQuery({
    queryKey: ['autocompletePrediction', { query, selectedCoordinates, code }],
    queryFn:
      query && selectedCoordinates
        ? async () => (await fetchAutocompletePrediction(query, selectedCoordinates, code)) ?? null
        : skipToken,
    staleTime,
    meta: reportAs('Get autocomplete prediction'),
  });
}

/** What covers the selected place. */
export function useFetchLocationSectorInfo() {
  // Without a selected location both are undefined, and the query waits. Only these two numbers
  // enter the key, so other changes to the location cause no new read.
  const { lat, lng } = useGeoStore((state) => state.selectedLocation) ?? {};
  const vendorId = useVendorsStore((state) => state.selectedVendorId);
  const countryId = useCountriesStore((state) => state.selectedCountryId);
  return useQuery({
    queryKey: ['locationSectorInfo', lat, lng, countryId, vendorId],
    queryFn:
      lat && lng && countryId && vendorId
        ? () => fetchLocationSectorInfo({ lat, lng }, vendorId, countryId)
        : skipToken,
    staleTime,
    meta: reportAs('Get location sector info'),
  });
}
