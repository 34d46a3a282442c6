import { type Coordinates, type CountryCode } from '@crunvo/records';

import { distanceBetween } from '../commerce/stores/geography';
import { includesWords } from '../commerce/words';
import { type CitySeed, citySeeds, newEstates } from './seeds';

interface City extends Omit<CitySeed, 'streets'> {
  name: string;
  country: string;
  countryCode: CountryCode;
}

/** What an address names: a street, a whole district or a whole city. */
export interface Place {
  city: City;
  district?: string;
  street?: string;
  from: Coordinates;
  to: Coordinates;
  /** The first and the last house. */
  numbers: [number, number];
}

/** A place with its point, and with a house where there is a street. */
export interface Spot extends Pick<Place, 'city' | 'district' | 'street'> {
  id: string;
  house?: string;
  at: Coordinates;
}

const countryNames: Record<CountryCode, string> = {
  EC: 'Ecuador',
  CO: 'Colombia',
  CL: 'Chile',
  AR: 'Argentina',
  VE: 'Venezuela',
};

const listStreets = (city: City, { streets }: CitySeed): Place[] =>
  streets.map(([street, district, [fromLat, fromLng], [toLat, toLng], numbers]) => ({
    city,
    district,
    street,
    from: { lat: fromLat, lng: fromLng },
    to: { lat: toLat, lng: toLng },
    numbers,
  }));

/** All main streets. */
export const streets = (Object.keys(citySeeds) as CountryCode[]).flatMap((countryCode) =>
  Object.entries(citySeeds[countryCode]).flatMap(([name, seed]) =>
    listStreets({ ...seed, name, country: countryNames[countryCode], countryCode }, seed),
  ),
);

/** A city or a district lies around its first street. */
const firstStreets = (isSame: (one: Place, other: Place) => boolean) =>
  streets.filter((street) => streets.find((other) => isSame(street, other)) === street);

const places: Place[] = [
  ...firstStreets((one, other) => one.city === other.city).map((place) => ({
    ...place,
    street: undefined,
    district: undefined,
  })),
  ...firstStreets((one, other) => one.city === other.city && one.district === other.district).map(
    (place) => ({ ...place, street: undefined }),
  ),
  ...streets,
];

const writeHouse = ({ blocks }: City, house: number) =>
  blocks ? `${blocks}${Math.floor(house / 100)}-${String(house % 100).padStart(2, '0')}` : String(house);

const readHouse = ({ blocks }: City, text: string) => {
  const [first = 0, metre = 0] = (text.match(/\d+/g) ?? []).map(Number);
  return blocks ? first * 100 + (metre % 100) : first;
};

const writeId = (text: string) => Buffer.from(text).toString('base64url');

/** Without a house, the middle of the street. */
function toSpot(place: Place, house?: number): Spot {
  const { city, district, street, from, to, numbers } = place;
  const [first, last] = numbers;
  const share = house === undefined ? 0.5 : (house - first) / (last - first);
  return {
    city,
    district,
    street,
    id: writeId(`${places.indexOf(place)} ${house ?? ''}`),
    house: house === undefined ? undefined : writeHouse(city, house),
    at: { lat: from.lat + (to.lat - from.lat) * share, lng: from.lng + (to.lng - from.lng) * share },
  };
}

/** How far along a street the point lies that is nearest to another: 0 at its beginning, 1 at its end. */
function nearestShare({ from, to }: Place, { lat, lng }: Coordinates): number {
  const narrowing = Math.cos((lat * Math.PI) / 180);
  const east = (to.lng - from.lng) * narrowing;
  const north = to.lat - from.lat;
  const along = (lng - from.lng) * narrowing * east + (lat - from.lat) * north;
  return Math.min(Math.max(along / (east ** 2 + north ** 2), 0), 1);
}

const sideStreets = ['Los Cedros', 'Sucre', 'Las Flores', 'Independencia', 'La Paz', 'Los Pinos', 'Bolívar'];

/** Off the main streets, every strip of 0.002 degrees, some 200 metres, has a street of its own in its middle. */
export const nameSideStreet = (lng: number) =>
  sideStreets[Math.abs(Math.floor(lng * 500)) % sideStreets.length] ?? '';

/** Whether a point lies in one of the new estates, each some 800 metres wide. */
export const isInNewEstate = (point: Coordinates): boolean =>
  Object.values(newEstates).some(([lat, lng]) => distanceBetween({ lat, lng }, point) < 0.4);

/** The address at a point: there always is one, if need be that of the nearest city. */
export function findAddress(point: Coordinates): Spot {
  const [nearest] = streets
    .map((place) => {
      const [first, last] = place.numbers;
      const spot = toSpot(place, Math.round(first + (last - first) * nearestShare(place, point)));
      return { spot, distance: distanceBetween(spot.at, point) };
    })
    .sort((one, other) => one.distance - other.distance);
  if (!nearest) throw new Error('There are no streets');
  const { spot, distance } = nearest;
  if (distance < 0.1) return spot;
  const id = writeId(`@${point.lat},${point.lng}`);
  if (isInNewEstate(point)) return { city: spot.city, id, at: point };

  return {
    ...spot,
    id,
    street: nameSideStreet(point.lng),
    house: writeHouse(spot.city, 100 + (Math.abs(Math.round(point.lat * 10_000)) % 2900)),
    at: point,
  };
}

export function findById(id: string): Spot | undefined {
  const text = Buffer.from(id, 'base64url').toString();
  const [lat, lng] = text.startsWith('@') ? text.slice(1).split(',').map(Number) : [];
  if (lat !== undefined && lng !== undefined) return findAddress({ lat, lng });
  const [index, house] = text.split(' ').map(Number);
  const place = places[index ?? -1];
  return place && toSpot(place, house || undefined);
}

const spellings = [
  ['Avenida', 'Av.'],
  ['Carrera', 'Cra.'],
  ['Calle', 'Cl.'],
];

/** Everything by which somebody may call a place. */
function listNames({ street = '', district = '', city }: Place): string {
  const kinds = spellings.filter((pair) => pair.some((spelling) => street.startsWith(spelling))).flat();
  return [street, ...kinds, district, city.name, city.country].join(' ');
}

/** The places whose names hold every word of a text, with the house that it may name; best matches first. */
export function search(text: string, countryCode?: string): Spot[] {
  const words = text.split(/[\s,#]+/).filter(Boolean);
  const fitOf = ({ street, district, city, house }: Spot) =>
    Number(words.some((word) => includesWords(street ?? district ?? city.name, word))) + Number(!!house);

  return places
    .filter(({ city }) => !countryCode || city.countryCode === countryCode.toUpperCase())
    .flatMap((place) => {
      const [unknown, ...others] = words.filter((word) => !includesWords(listNames(place), word));
      if (!unknown) return toSpot(place);
      if (others.length || !place.street || !/\d/.test(unknown)) return [];
      const house = readHouse(place.city, unknown);
      const [first, last] = place.numbers;
      return toSpot(place, first <= house && house <= last ? house : undefined);
    })
    .sort((one, other) => fitOf(other) - fitOf(one));
}
