import {
  type AutocompleteResult,
  type Coordinates,
  type PlaceDetails,
  type ReverseGeocodeAddress,
} from '@crunvo/records';
import { create } from 'axios';

import { getMapKey, settings } from '@/config/settings';

import { askThroughSilence } from '../askThroughSilence';

interface GoogleReply {
  /** "OK", "ZERO_RESULTS", or why there is no answer: refusals come with HTTP status 200, too. */
  status?: string;
  results?: ReverseGeocodeAddress[];
  predictions?: AutocompleteResult[];
  result?: PlaceDetails;
}

/** In milliseconds. Shorter than the whole search for a position, which has to learn who didn't answer. */
const timeout = 15_000;

/** Google learns neither who asks nor anything that our own back end is told. */
async function ask(path: string, params: object, key = getMapKey()): Promise<GoogleReply> {
  const { data } = await askThroughSilence((config) =>
    create().get<GoogleReply>(`${settings.GOOGLE_WEB_SERVICES_URL}/maps/api/${path}/json`, {
      ...config,
      timeout,
      params: { ...params, key },
      paramsSerializer: { encode: encodeURIComponent },
    }),
  );
  return data;
}

export const askForAddress = (address: string) => ask('geocode', { address });

export const askForPoint = ({ lat, lng }: Coordinates, key?: string) =>
  ask('geocode', { latlng: `${lat},${lng}` }, key);

/** The places of a country that somebody may mean who has typed so far. */
export async function searchPlaces(
  input: string,
  countryCode: string,
  language?: string,
): Promise<AutocompleteResult[] | undefined> {
  const params = { input, components: `country:${countryCode}`, language };
  const { status = 'OK', predictions } = await ask('place/autocomplete', params);
  if (status !== 'OK' && status !== 'ZERO_RESULTS') throw new Error(`Google place search answers ${status}`);
  return predictions;
}

/** Where a found place lies. */
export async function getPlaceDetails(placeId: string, language?: string): Promise<PlaceDetails | undefined> {
  const params = { place_id: placeId, fields: 'name,geometry', language };
  return (await ask('place/details', params)).result;
}
