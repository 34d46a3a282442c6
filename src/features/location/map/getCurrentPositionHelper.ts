import { type Coordinates } from '@crunvo/records';

import { type MapRegion } from '@/platform/places/map';
import { getCurrentLocationUtility } from '@/utils/location';

interface Look extends Coordinates {
  latDelta?: number;
  lngDelta?: number;
}

/** A map that moves less than this, some 50 metres, hardly moves at all. */
const nearby = 0.0005;

/** The device's position as a part of the map, and whether it lies away from where the map is. */
export async function getCurrentPositionHelper({ lat, lng, latDelta = 0.004, lngDelta = 0.004 }: Look) {
  const position = await getCurrentLocationUtility(true);
  const region: MapRegion = {
    latitude: position.lat,
    longitude: position.lng,
    latitudeDelta: latDelta,
    longitudeDelta: lngDelta,
  };
  const holdOnMap = Math.abs(position.lat - lat) >= nearby || Math.abs(position.lng - lng) >= nearby;
  return { holdOnMap, region, countryCode: position.countryCode };
}
