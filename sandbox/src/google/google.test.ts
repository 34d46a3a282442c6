import { type AutocompleteResult, type PlaceDetails, type ReverseGeocodeAddress } from '@crunvo/records';

import { buildSandbox, type Sandbox } from '../server';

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

test('without a key Google says no, with status 200', async () => {
  expect(await ask('geocode', { latlng: '0,0', key: '' })).toMatchObject({
    status: 'REQUEST_DENIED',
    results: [],
  });
});
