/*
 * Answers HTTP questions about countries, restaurants, coverage and delivery cost. Query values
 * arrive as text, so the require helpers turn them into numbers and points, or throw a bad
 * request, before Restaurants is asked. A list is narrowed in steps: Restaurants picks by vendor
 * and, for geo-shape, by delivery area; the route then filters by default flag, box, distance and
 * words. Location and shipping cost first wait for tokens.requireCaller.
 */
import { type Country, type NumericText, type Store } from '@crunvo/records';

import { badRequest, notFound } from '../../apiError';
import { type Sandbox } from '../../server';
import { markets } from '../countries';
import { includesWords } from '../words';
import { type Point } from './geography';

interface StoresQuestion {
  storeId?: string;
  vendorId?: NumericText;
  catalogueId?: NumericText;
  geoType?: 'geo-shape' | 'geo-distance' | 'geo-bounding-box';
  lat?: string;
  lng?: string;
  topLat?: string;
  topLng?: string;
  bottomLat?: string;
  bottomLng?: string;
  isDefault?: string;
  query?: string;
  additionalFields?: string;
}

const requireNumber = (name: string, text: string | undefined): number => {
  const value = Number(text);
  // Number('') is 0, so empty text has to be refused on its own, while '0' is non-empty and
  // passes. 'abc' gives NaN and 'Infinity' isn't finite, so both throw.
  if (!text || !Number.isFinite(value)) throw badRequest(`${name} must be a number`);
  return value;
};

const requirePoint = (lat: string | undefined, lng: string | undefined): Point => ({
  lat: requireNumber('lat', lat),
  lng: requireNumber('lng', lng),
});

/** As far as customers go to pick up their food, in kilometres. */
const farthestPickUp = 10;

const requireVendor = (vendorId: NumericText | undefined): NumericText => {
  if (vendorId) return vendorId;
  throw badRequest('vendorId is missing');
};

const unknownStore = (storeId: string | undefined) => notFound(`There is no store ${storeId}`);

export function addStoreRoutes({ http, restaurants, tokens }: Sandbox): void {
  http.get('/api/countries', async (): Promise<{ data: Country[] }> => ({
    data: Object.values(markets)
      .map(({ country }) => country)
      .sort((one, other) => one.id - other.id),
  }));

  /** One restaurant by its id, else the restaurants of a vendor that the question picks. */
  http.get<{ Querystring: StoresQuestion }>('/api/v3/stores', async ({ query }) => {
    const { storeId, catalogueId, geoType, lat, lng } = query;
    // An id settles the question alone: vendorId isn't required and none of the filters below run.
    if (storeId !== undefined) {
      const store = restaurants.byId(storeId, { catalogueId });
      if (!store) throw unknownStore(storeId);
      return { data: store };
    }

    const vendorId = requireVendor(query.vendorId);
    // One coordinate without the other is refused, since requirePoint checks both. With neither,
    // point stays undefined and each distance is 0.
    const point = lat !== undefined || lng !== undefined ? requirePoint(lat, lng) : undefined;
    const reader = { catalogueId, point, withPolygons: query.additionalFields?.includes('polygons') };
    const stores =
      geoType === 'geo-shape' && point
        ? restaurants.serving(vendorId, { ...reader, point })
        : restaurants.list(vendorId, reader);
    // boxOf reads the corners once, before filtering, so a missing corner is refused even when
    // there is no store to test.
    const isInBox = geoType === 'geo-bounding-box' ? boxOf(query) : () => true;
    const isInReach = ({ distance }: Store) => geoType !== 'geo-distance' || distance <= farthestPickUp;
    return {
      data: stores
        .filter(({ isDefault }) => query.isDefault !== 'true' || isDefault)
        .filter(isInBox)
        .filter(isInReach)
        .filter(({ storeName, address, city }) =>
          includesWords(`${storeName} ${address} ${city.name}`, query.query),
        ),
    };
  });

  /** Which country, city, zone, area and restaurant serve a point. */
  http.get<{ Querystring: { latitude?: string; longitude?: string; vendorId?: NumericText } }>(
    '/api/location',
    async (request) => {
      await tokens.requireCaller(request);
      const { latitude, longitude, vendorId } = request.query;
      return { data: restaurants.coverageOf(requireVendor(vendorId), requirePoint(latitude, longitude)) };
    },
  );

  /** What a delivery costs. Whoever picks up pays none. */
  http.get<{ Querystring: { stores?: string; lat?: string; lng?: string; channelId?: string } }>(
    '/api/shippingCost',
    async (request) => {
      await tokens.requireCaller(request);
      const { stores, lat, lng, channelId } = request.query;
      // The cost is worked out before channelId is looked at, so a pick-up also gets an error for
      // a bad point or an unknown store. A missing stores becomes '', which matches no store id.
      const cost = restaurants.shippingCost(stores ?? '', requirePoint(lat, lng));
      if (!cost) throw unknownStore(stores);
      return { data: channelId === '3' ? null : cost };
    },
  );
}

/** A box is given by its north-west and its south-east corner. */
function boxOf(query: StoresQuestion) {
  const north = requireNumber('topLat', query.topLat);
  const west = requireNumber('topLng', query.topLng);
  const south = requireNumber('bottomLat', query.bottomLat);
  const east = requireNumber('bottomLng', query.bottomLng);
  return ({ latitude, longitude }: { latitude: number; longitude: number }) =>
    south <= latitude && latitude <= north && west <= longitude && longitude <= east;
}
