import { type Order } from '@crunvo/records';

import { type MapRegion } from '@/platform/places/map';

interface Point {
  latitude: number;
  longitude: number;
}

/** Coordinates come as numbers or texts. Nobody orders at 0: that is a gap, too. */
function toPoint(latitude: unknown, longitude: unknown): Point | undefined {
  const point = { latitude: Number(latitude), longitude: Number(longitude) };
  return point.latitude && point.longitude ? point : undefined;
}

export function getStorePoint(order: Order | undefined): Point | undefined {
  const { latitude, longitude } = order?.shoppingCart?.stores?.[0]?.additionalInfo ?? {};
  return toPoint(latitude, longitude);
}

/** A little above a restaurant, so that the bars over the map don't hide it. */
export const getStoreRegion = ({ latitude, longitude }: Point, span: number): MapRegion => ({
  latitude: latitude + span / 6,
  longitude,
  latitudeDelta: span,
  longitudeDelta: span,
});

export interface RideMap {
  region: MapRegion;
  store: Point;
  customer?: Point;
}

const margin = 1.6;

/** For a delivery, both ends of the ride; for a pick-up, the restaurant. Nothing while one of them is unknown. */
export function getRideMap(order: Order | undefined, isPickup: boolean): RideMap | undefined {
  const store = getStorePoint(order);
  if (!store) return undefined;
  if (isPickup) return { region: getStoreRegion(store, 0.004), store };
  const customer = toPoint(order?.shippingAddress?.lat, order?.shippingAddress?.lng);
  if (!customer) return undefined;
  const region = {
    latitude: (customer.latitude + store.latitude) / 2,
    longitude: (customer.longitude + store.longitude) / 2,
    latitudeDelta: Math.abs(customer.latitude - store.latitude) * margin,
    longitudeDelta: Math.abs(customer.longitude - store.longitude) * margin,
  };
  return { region, store, customer };
}
