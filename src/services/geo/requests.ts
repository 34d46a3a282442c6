import {
  type AutocompleteResult,
  type Coordinates,
  type Geocode,
  type LocationSectorInfo,
  type PlaceDetails,
  type ReverseGeocodeAddress,
} from '@crunvo/records';

import { isAxiosError } from 'axios';

import { askForAddress, askForPoint, getPlaceDetails, searchPlaces } from '@/platform/places';
import { answerLater, shouldMock } from '@/utils/mockMode';

import { requestData, toRequestError } from '../request';

/** Failures of Google carry the key: only their message goes on. */
const failAs = (failure: unknown) => {
  throw isAxiosError(failure) ? toRequestError(failure) : failure;
};

export async function fetchGeocodeAddress(address: string): Promise<Geocode | undefined> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockGeocode);
  return (await askForAddress(address).catch(failAs)).results?.[0];
}

export async function fetchReverseGeocodeAddress(
  point: Coordinates,
): Promise<ReverseGeocodeAddress[] | undefined> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockReverseGeocodeAddress);
  return (await askForPoint(point).catch(failAs)).results;
}

/** The places of a country that somebody may mean who has typed so far. Wherever they are, they find the same. */
export async function fetchAutocompletePrediction(
  input: string,
  _coordinate: Coordinates,
  countryCode: string,
): Promise<AutocompleteResult[] | undefined> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).genPredictions());
  return searchPlaces(input, countryCode).catch(failAs);
}

/** The same by their Spanish names, whoever asks. */
export const fetchPlaces = (input: string, countryCode: string): Promise<AutocompleteResult[] | undefined> =>
  searchPlaces(input, countryCode, 'es').catch(failAs);

/** Where a found place lies. */
export const fetchPlaceDetails = (placeId: string): Promise<PlaceDetails | undefined> =>
  getPlaceDetails(placeId, 'es').catch(failAs);

/** What covers a point, if anything does. */
export async function fetchLocationSectorInfo(
  { lat, lng }: Coordinates,
  vendorId: string,
  countryId: number,
): Promise<LocationSectorInfo> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockLocationSectorInfo);
  return requestData({
    url: '/api/location',
    params: { latitude: lat, longitude: lng, vendorId, countryId },
  });
}
