import { type Store } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';

export const convertDegreesToRadiansHelper = (degrees: number): number => (degrees * Math.PI) / 180;

const earthRadius = 6371;

/** Kilometres between two points as the crow flies. */
export function getDistanceBetweenCoordHelper(
  fromLat: number,
  fromLng: number,
  toLat: number,
  toLng: number,
): number {
  const halfSquare = (from: number, to: number) =>
    Math.sin(convertDegreesToRadiansHelper(to - from) / 2) ** 2;
  const narrowing =
    Math.cos(convertDegreesToRadiansHelper(fromLat)) * Math.cos(convertDegreesToRadiansHelper(toLat));
  const a = halfSquare(fromLat, toLat) + narrowing * halfSquare(fromLng, toLng);
  return earthRadius * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
}

/** How many kilometres the map has to move before it asks for other restaurants. */
export const getFetchDistance = (zoom = 0): number => Math.abs(CONSTANTS.INITIAL_ZOOM - zoom) * 2 + 1;

/** The restaurant to begin with: the selected one where it is listed, or else the first. */
export const getNearestHelper = (selected: Store | undefined, stores: Store[] = []): Store | undefined =>
  stores.some(({ storeId }) => storeId === selected?.storeId) ? selected : stores[0];
