/*
 * Drives the sandbox's store search, coverage lookup, shipping cost and opening hours, mostly
 * through injected HTTP requests. A fresh sandbox is built before a test and its server closed
 * after it, so what one test steers by hand never reaches the next. The request helper adds a
 * token and flattens the JSON answer beside the status; the store helper goes through it and
 * unwraps the data. Where a clock matters, the tests bypass HTTP and ask the restaurants or the
 * hours function directly with a chosen moment.
 */
import { type Store } from '@crunvo/records';

import { buildSandbox, type Sandbox } from '../../server';
import { markets } from '../countries';
import { isWithinHours } from './openingHours';

let sandbox: Sandbox;
beforeEach(async () => (sandbox = await buildSandbox()));
afterEach(() => sandbox.http.close());

/**
 * Without a token of its own a call goes out as the anonymous user `ana`, which is enough for
 * these routes. Query values become strings, as they would be in a real URL.
 */
const ask = async (path: string, query: Record<string, string | number>, token?: string) => {
  const idToken = token ?? (await sandbox.tokens.issue({ uid: 'ana', isAnonymous: true }, 3600));
  const reply = await sandbox.http.inject({
    path,
    headers: { authorization: `Bearer ${idToken}` },
    query: Object.fromEntries(Object.entries(query).map(([name, value]) => [name, String(value)])),
  });
  // The body is spread last, so a `status` inside it replaces the HTTP status code in the result.
  return { status: reply.statusCode, ...reply.json<{ data: never }>() };
};
const askStores = async (query: Record<string, string | number>): Promise<Store[]> =>
  (await ask('/api/v3/stores', { accountId: 1, ...query })).data;

test.each([
  // Where the app's map opens when it knows no better.
  ['EC', -0.182259, -78.484441],
  ['CL', -33.44, -70.6667],
  ['CO', 4.5, -74],
  ['AR', -34.6, -58.4444],
  ['VE', 8.25, -66.5],
  // The middle of each capital.
  ['EC', -0.2202, -78.5123],
  ['CL', -33.4372, -70.6506],
  ['CO', 4.5981, -74.0758],
  ['CO', 4.711, -74.0721],
  ['AR', -34.6037, -58.3816],
  ['VE', 10.4806, -66.9036],
] as const)('%s can order at %d, %d at any hour', async (code, lat, lng) => {
  const { vendorId, country } = markets[code];
  // The search by `geo-shape` and the coverage lookup must agree: the first store found here has
  // to be the one that `/api/location` names for the same point.
  const query = { vendorId, lat, lng, catalogueId: 1, geoType: 'geo-shape' };
  const [serving] = await askStores(query);
  const location = await ask('/api/location', {
    latitude: lat,
    longitude: lng,
    vendorId,
    countryId: country.id,
  });
  expect(location.data).toMatchObject({
    country: { id: country.id },
    city: { id: expect.any(Number) },
    zone: { id: expect.any(Number) },
    area: { id: expect.any(Number) },
    store: { id: serving?.storeId },
  });

  // The clock is faked only once both requests are answered, so they run on real time. `nextTick`
  // and `setImmediate` stay real because Node's own asynchronous work relies on them.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'], now: new Date('2026-12-27T00:00:00Z') });
  for (let hour = 0; hour < 24 * 7; hour++) {
    // `Date.UTC` carries hours beyond 23 into the following days: hour 24 is 28 December,
    // 00:59:30, and hour 167 is 2 January, 23:59:30. The loop thus visits every hour of one whole
    // week.
    jest.setSystemTime(Date.UTC(2026, 11, 27, hour, 59, 30));
    expect(sandbox.restaurants.isOpenAt(serving?.storeId ?? 0, '1')).toBe(true);
    expect(sandbox.restaurants.isOpenAt(serving?.storeId ?? 0, '3')).toBe(true);
  }
  jest.useRealTimers();
});

test('out at sea nobody delivers, and the coverage lacks an id', async () => {
  const sea = { lat: -1, lng: -85 };
  expect(await askStores({ vendorId: 1, ...sea, geoType: 'geo-shape' })).toEqual([]);
  const { data } = await ask('/api/location', { latitude: sea.lat, longitude: sea.lng, vendorId: 1 });
  // `toEqual` admits no further members with a value, so this also proves that city, zone, area
  // and store are absent, while the country is still known from the vendor.
  expect(data).toEqual({ country: { id: 1, name: 'ECUADOR' } });
});

test('restaurants are found by distance, box, text and as the default', async () => {
  const cumbaya = { lat: -0.2, lng: -78.43 };
  const near = await askStores({ vendorId: 1, ...cumbaya, geoType: 'geo-distance', catalogueId: 3 });
  expect(near[0]).toMatchObject({ storeName: 'Crunvo Cumbayá', distance: 0.16 });
  // `map` makes a new array, so sorting it leaves `near` alone and the comparison shows the order
  // in which the answer came.
  expect(near.map(({ distance }) => distance)).toEqual(
    near.map(({ distance }) => distance).sort((one, other) => one - other),
  );
  expect(near.map(({ storeName }) => storeName)).not.toContain('Crunvo El Condado');

  // The point sent along, latitude -0.2, lies outside this box, which spans -2.3 to -2. Finding
  // Guayaquil therefore shows that the box decides and not the point.
  const guayaquil = { topLat: -2, topLng: -80, bottomLat: -2.3, bottomLng: -79.8 };
  const inBox = await askStores({ vendorId: 1, ...cumbaya, geoType: 'geo-bounding-box', ...guayaquil });
  expect(inBox.map(({ city }) => city.name)).toEqual(['Guayaquil', 'Guayaquil']);

  const found = await askStores({ vendorId: 1, query: 'CUMBAYA', additionalFields: 'polygons' });
  // The typed text has neither the accent nor the case of the name. Matching against an array also
  // fixes its length, so exactly one restaurant may be found.
  expect(found).toMatchObject([{ storeName: 'Crunvo Cumbayá', polygons: [{ type: 'Polygon' }] }]);

  const [chosen, ...others] = await askStores({ vendorId: 10, isDefault: 'true', geoType: 'geo-shape' });
  expect(chosen).toMatchObject({ storeName: 'Crunvo Villa Crespo', vendor: { id: '10' } });
  expect(others).toEqual([]);
});

test('a restaurant can be closed and opened by hand, and each country has one closed from the first day', async () => {
  // With a `storeId` the route answers with a single store instead of a list, hence the cast.
  const isOpen = async (storeId: number) => ((await ask('/api/v3/stores', { storeId })).data as Store).isOpen;
  // `true` and `false` override the state by hand; `null` takes the override away again, so that
  // the restaurant no longer counts as steered.
  const steer = (storeId: number, value: boolean | null) =>
    sandbox.http.inject({
      method: 'PUT',
      path: `/control/restaurants/${storeId}`,
      payload: { isOpen: value },
    });

  expect(await isOpen(101)).toBe(true);
  await steer(101, false);
  expect(await isOpen(101)).toBe(false);
  await steer(101, null);
  expect(await isOpen(101)).toBe(true);

  const closed = sandbox.restaurants
    .list(undefined)
    .filter(({ storeId }) => sandbox.restaurants.isSteered(storeId));
  // The ids are strings and sort as text, which puts '10' and '34' before '4'. Restaurant 101
  // doesn't add a second '1' because its override was removed above.
  expect(closed.map(({ vendor }) => vendor.id).sort()).toEqual(['1', '10', '34', '4', '7']);
  await steer(106, true);
  expect(await isOpen(106)).toBe(true);
});

test('a delivery costs more the farther it goes, but never more than the farthest one', async () => {
  const costTo = async (lat: number) => {
    const reply = await ask('/api/shippingCost', { stores: 101, lat, lng: -78.4832, channelId: 1 });
    return (reply.data as { total: number }).total;
  };
  expect(await costTo(-0.1815)).toBe(1.25);
  expect(await costTo(-0.2)).toBe(1.65);
  // Latitude 20 is some twenty degrees away from the other two points, far beyond any delivery, so
  // the price stops at its upper limit.
  expect(await costTo(20)).toBe(4.25);
});

// These cases use the plain request helper, which adds no `accountId`; that is why the last one
// really names neither an account nor a vendor.
test.each([
  ['an unknown restaurant', '/api/v3/stores', { storeId: 999 }, 404],
  ['the delivery from an unknown restaurant', '/api/shippingCost', { stores: 999, lat: 1, lng: 1 }, 404],
  ['a place that is no place', '/api/location', { vendorId: 1, latitude: 'here', longitude: 1 }, 400],
  ['restaurants of nobody', '/api/v3/stores', { lat: 1, lng: 1 }, 400],
])('%s is refused', async (_name, path, query, status) => {
  const reply = await ask(path, query);
  expect(reply).toMatchObject({ status, message: expect.any(String) });
});

test.each(['/api/location', '/api/shippingCost', '/api/couponByPromotion/categories'])(
  '%s wants to know who asks',
  async (path) => {
    // One query serves three routes, so it carries the place under both spellings, `latitude` and
    // `lat`, together with the store and the vendor.
    const query = { vendorId: 1, latitude: -0.2, longitude: -78.5, stores: 101, lat: -0.2, lng: -78.5 };
    expect((await ask(path, query)).status).toBe(200);
    expect((await ask(path, query, 'forged')).status).toBe(401);
  },
);

/**
 * Times are seconds since midnight of the named day and may pass 24 hours: 26 * 3600 on Monday
 * means Tuesday at 02:00, and 25 * 3600 on Sunday means Monday at 01:00.
 */
const lunchAndNight = [
  { day: 'MONDAY', from: 11 * 3600, to: 15 * 3600, catalogueId: '1' },
  { day: 'MONDAY', from: 18 * 3600, to: 26 * 3600, catalogueId: '1' },
  { day: 'SUNDAY', from: 11 * 3600, to: 25 * 3600, catalogueId: '3' },
] as const;

// 28 December 2026 is a Monday. The closing second no longer counts as open: 15:00 is refused, as
// is 02:00 after the night, while 01:59 is still open.
test.each([
  ['at lunch', '2026-12-28T12:00', '1', true],
  ['between lunch and dinner', '2026-12-28T16:00', '1', false],
  ['at the very closing time', '2026-12-28T15:00', '1', false],
  ['in the night after its day', '2026-12-29T01:59', '1', true],
  ['when that night is over', '2026-12-29T02:00', '1', false],
  ['on Monday after midnight, from Sunday', '2026-12-28T00:30', '3', true],
  ['the same, for the other service', '2026-12-28T00:30', '1', false],
])('hours tell whether a restaurant is open %s', (_name, clock, catalogueId, expected) => {
  const store = { schedules: [...lunchAndNight], timezone: 'GMT-05:00' };
  // The offset in the date string equals the store's `timezone`, so the clock times in the table
  // are local ones, wherever the test runs.
  expect(isWithinHours(store, catalogueId, new Date(`${clock}:00-05:00`))).toBe(expected);
});
