import {
  type AddressComponent,
  type AutocompleteResult,
  type Coordinates,
  type PlaceDetails,
  type ReverseGeocodeAddress,
  type Viewport,
} from '@crunvo/records';

import { sendPicture } from '../sendPicture';
import { type Sandbox } from '../server';
import { findAddress, findById, search, type Spot } from './places';
import { drawTile } from './tiles';

const plusCodeDigits = '23456789CFGHJMPQRVWX';

/** Latitude and longitude as people can tell each other on the phone. */
function writePlusCode({ lat, lng }: Coordinates): string {
  const spell = (degrees: number) =>
    [4, 3, 2, 1, 0].map((power) => plusCodeDigits[Math.floor((degrees * 8000) / 20 ** power) % 20]);
  const east = spell(lng + 180);
  const code = spell(lat + 90).map((digit, index) => `${digit}${east[index]}`);
  return `${code.slice(0, 4).join('')}+${code[4]}`;
}

const viewportAround = ({ lat, lng }: Coordinates): Viewport => ({
  northeast: { lat: lat + 0.0013, lng: lng + 0.0013 },
  southwest: { lat: lat - 0.0013, lng: lng - 0.0013 },
});

const isText = (text: string | undefined): text is string => !!text;

/** The parts of an address from the smallest to the largest: the first one is what the place is called. */
const namesOf = ({ street, house, district, city }: Spot): string[] =>
  [[street, house].filter(isText).join(' '), district, city.name, city.country].filter(isText);

const typesOf = ({ street, house, district }: Spot): string[] => {
  if (street) return [house ? 'street_address' : 'route'];
  return [district ? 'sublocality' : 'locality', 'political'];
};

function describeAddress(spot: Spot): ReverseGeocodeAddress {
  const { city, street, house, district, id, at } = spot;
  const component = (type: string, long_name?: string, short_name = long_name): AddressComponent[] =>
    long_name && short_name ? [{ long_name, short_name, types: [type] }] : [];
  const code = writePlusCode(at);
  return {
    formatted_address: namesOf(spot).join(', '),
    place_id: id,
    address_components: [
      ...component('street_number', house),
      ...component('route', street),
      ...component('sublocality', district),
      ...component('locality', city.name),
      ...component('country', city.country, city.countryCode),
      ...component('postal_code', city.postalCode),
    ],
    geometry: {
      location: at,
      location_type: house ? 'ROOFTOP' : 'GEOMETRIC_CENTER',
      viewport: viewportAround(at),
    },
    plus_code: { compound_code: `${code.slice(4)} ${city.name}, ${city.country}`, global_code: code },
    types: typesOf(spot),
  };
}

/** What was typed of a text, as far as it stands there in one piece. */
function findTyped(text: string, input: string) {
  const offset = text.toLowerCase().indexOf(input.trim().toLowerCase());
  return offset < 0 ? [] : [{ offset, length: input.trim().length }];
}

function describePrediction(spot: Spot, input: string): AutocompleteResult {
  const names = namesOf(spot);
  const [main_text = '', ...rest] = names;
  const description = names.join(', ');
  return {
    description,
    matched_substrings: findTyped(description, input),
    place_id: spot.id,
    reference: spot.id,
    structured_formatting: {
      main_text,
      main_text_matched_substrings: findTyped(main_text, input),
      secondary_text: rest.join(', '),
    },
    terms: names.map((value, index) => ({
      value,
      offset: names.slice(0, index).join(', ').length + (index && 2),
    })),
    types: [...typesOf(spot), 'geocode'],
  };
}

const describeDetails = (spot: Spot): PlaceDetails => ({
  name: namesOf(spot)[0] ?? '',
  geometry: { location: spot.at, viewport: viewportAround(spot.at) },
});

const statusOf = (found: unknown[]) => (found.length ? 'OK' : 'ZERO_RESULTS');
const mostPredictions = 5;

interface Question {
  key?: string;
  address?: string;
  latlng?: string;
  input?: string;
  components?: string;
  place_id?: string;
}

/** Google's geocoding and place search. Refusals come with HTTP status 200, as Google sends them. */
export function addGoogle({ http }: Sandbox): void {
  const answer = (path: string, empty: object, reply: (question: Question) => object | undefined) =>
    http.get<{ Querystring: Question }>(`/maps/api/${path}/json`, async ({ query }) => {
      if (!query.key) return { ...empty, status: 'REQUEST_DENIED', error_message: 'You must use an API key' };
      return reply(query) ?? { ...empty, status: 'INVALID_REQUEST' };
    });

  answer('geocode', { results: [] }, ({ address, latlng }) => {
    const [lat = NaN, lng = NaN] = latlng?.split(',').map(Number) ?? [];
    if (!address && !Number.isFinite(lat + lng)) return undefined;
    const found = address ? search(address).slice(0, 1) : [findAddress({ lat, lng })];
    return { results: found.map(describeAddress), status: statusOf(found) };
  });

  answer('place/autocomplete', { predictions: [] }, ({ input, components }) => {
    if (!input) return undefined;
    const found = search(input, components?.replace('country:', '')).slice(0, mostPredictions);
    return { predictions: found.map((spot) => describePrediction(spot, input)), status: statusOf(found) };
  });

  answer('place/details', {}, ({ place_id }) => {
    const spot = place_id && findById(place_id);
    return spot ? { result: describeDetails(spot), status: 'OK' } : undefined;
  });

  /** Pictures of the map for browsers. Phones draw theirs with Google's own software. */
  http.get<{ Params: Record<'zoom' | 'x' | 'y', string> }>(
    '/maps/tiles/:zoom(^\\d{1,2}$)/:x(^\\d+$)/:y(^\\d+$).svg',
    ({ params: { zoom, x, y } }, reply) => sendPicture(reply, drawTile(Number(zoom), Number(x), Number(y))),
  );
}
