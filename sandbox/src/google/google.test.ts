import {
  type AutocompleteResult,
  type CountryCode,
  type PlaceDetails,
  type ReverseGeocodeAddress,
} from '@crunvo/records';

import { markets } from '../commerce/countries';
import { buildSandbox, type Sandbox } from '../server';
import { newEstates } from './seeds';

let sandbox: Sandbox;
beforeAll(async () => (sandbox = await buildSandbox()));
afterAll(() => sandbox.http.close());

interface Reply {
  status: string;
  results: ReverseGeocodeAddress[];
  predictions: AutocompleteResult[];
  result: PlaceDetails;
}

const ask = async (path: string, query: Record<string, string>): Promise<Reply> =>
  (await sandbox.http.inject({ path: `/maps/api/${path}/json`, query: { key: 'demo', ...query } })).json();

const searchIn = async (country: string, input: string) =>
  (await ask('place/autocomplete', { input, components: `country:${country}` })).predictions;

test.each([
  ['EC', 'Av. Amazonas', 'Av. Amazonas, La Mariscal, Quito, Ecuador'],
  ['ec', 'avenida amazonas n34-20', 'Av. Amazonas N34-20, Iñaquito, Quito, Ecuador'],
  ['CO', 'Carrera 13 # 59-42', 'Carrera 13 #59-42, Chapinero, Bogotá, Colombia'],
  ['CL', 'Providencia', 'Providencia, Santiago, Chile'],
  ['AR', 'corrientes 5436 buenos aires', 'Av. Corrientes 5436, Villa Crespo, Buenos Aires, Argentina'],
  ['VE', 'Maracaibo', 'Maracaibo, Venezuela'],
])('who types in %s "%s" finds %s, and its point', async (country, input, expected) => {
  const found = await searchIn(country, input);
  const place = found.find(({ description }) => description === expected);
  expect(place).toBeDefined();

  const { result } = await ask('place/details', { place_id: place?.place_id ?? '' });
  expect(result.name).toBe(place?.structured_formatting.main_text);
  const [geocoded] = (await ask('geocode', { address: expected })).results;
  expect(geocoded?.geometry.location).toEqual(result.geometry.location);
});

test('only the asked country is searched', async () => {
  expect(await searchIn('CL', 'Quito')).toEqual([]);
});

test.each([
  ['EC', 'where the map opens', '-0.182259,-78.484441'],
  ['CO', 'in the mountains', '4.5,-74'],
  ['CL', 'in the far south', '-52.5,-71.2'],
  ['AR', 'at the foot of the Andes', '-32.9,-68.8'],
  ['VE', 'on the plains', '8.25,-66.5'],
])('a point in %s %s has a street and a number', async (country, _where, latlng) => {
  const [found] = (await ask('geocode', { latlng })).results;
  const parts = Object.fromEntries(
    found?.address_components.map(({ types, short_name }) => [types[0], short_name]) ?? [],
  );
  expect(parts).toMatchObject({
    country,
    route: expect.any(String),
    street_number: expect.stringMatching(/\d/),
  });
});

test.each(Object.entries(newEstates))(
  'a new estate in %s gets deliveries, but of its addresses only the town is known',
  async (country, [lat, lng]) => {
    const [found] = (await ask('geocode', { latlng: `${lat},${lng}` })).results;
    expect(found?.address_components.map(({ types }) => types[0])).toEqual([
      'locality',
      'country',
      'postal_code',
    ]);
    const { vendorId } = markets[country as CountryCode];
    expect(sandbox.restaurants.serving(vendorId, { point: { lat, lng } })).not.toEqual([]);
  },
);

test('without a key Google says no, with status 200', async () => {
  expect(await ask('geocode', { latlng: '0,0', key: '' })).toMatchObject({
    status: 'REQUEST_DENIED',
    results: [],
  });
});

/** The picture of the map on which a point lies. */
async function lookAt(latlng: string, zoom: number): Promise<string> {
  const [lat = 0, lng = 0] = latlng.split(',').map(Number);
  const height = Math.asinh(Math.tan((lat * Math.PI) / 180)) / Math.PI;
  const [x, y] = [(lng + 180) / 360, (1 - height) / 2].map((share) => Math.floor(share * 2 ** zoom));
  return (await sandbox.http.inject(`/maps/tiles/${zoom}/${x}/${y}.svg`)).body;
}

test.each([
  ['on an avenue', '-0.1765,-78.4855', 15],
  ['on a side street', '-33.4301,-70.5689', 17],
  ['in the countryside', '8.3003,-66.4311', 17],
])('%s, the map shows the street that the address names', async (_where, latlng, zoom) => {
  const [found] = (await ask('geocode', { latlng })).results;
  const street = found?.address_components.find(({ types }) => types.includes('route'))?.long_name;
  expect(await lookAt(latlng, zoom)).toContain(`>${street}</text>`);
});

test.each(['-0.18,-78.48', '4.5,-74', '-52.5,-71.2', '-32.9,-68.8', '8.25,-66.5'])(
  'the map has something to show at %s, from a whole continent to a single house',
  async (latlng) => {
    for (let zoom = 3; zoom <= 19; zoom += 1) {
      const picture = await lookAt(latlng, zoom);
      expect(picture).toMatch(/<path [^>]*d="M/);
      expect(picture).not.toMatch(/NaN|Infinity|undefined/);
    }
  },
);
