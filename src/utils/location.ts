import {
  type Coordinates,
  type CountryCode,
  type LocationSectorInfo,
  type SelectedLocation,
} from '@crunvo/records';

import { DEFAULT_CAPITAL_COUNTRIES_COORDINATES, DEFAULT_LOCATIONS } from '@/config/countries';
import { getMapKey } from '@/config/settings';
import {
  getBackgroundPermission,
  getPermission,
  getPosition,
  requestBackgroundPermission,
  requestPermission,
  reverseGeocode,
  setGoogleApiKey,
} from '@/platform/places';

import { notify } from './notify';
import { withTimeLimit } from './waiting';

/** Lets the geocoder ask Google where the device knows nothing. */
export const initGoogleApiKey = (): void => setGoogleApiKey(getMapKey());

/** Neither of the two ever asks the customer. */
export const getPermissionStatusUtility = getPermission;
export const getBackgroundPermissionStatusUtility = getBackgroundPermission;

const askFor = (request: typeof requestPermission) => async () => {
  const { status } = await request();
  return { hasPermissions: status === 'granted', status };
};

/** A phone that can't answer counts as one that may not be located. */
export async function isLocationAllowed(): Promise<boolean> {
  try {
    return (await getPermission()).granted;
  } catch (error) {
    notify(error, 'Read location permission', 'Location utilities');
    return false;
  }
}

export const requestPermissionUtility = askFor(requestPermission);
export const requestBackgroundPermissionUtility = askFor(requestBackgroundPermission);

export const isSamePoint = (one?: Coordinates, other?: Coordinates): boolean =>
  one?.lat === other?.lat && one?.lng === other?.lng;

/** What customers call a place: its whole address where it is known. */
export const getLocationText = ({ formattedAddress, place }: SelectedLocation): string =>
  formattedAddress || place?.trim() || '';

/** The whole address of a place, where it is known. */
export const getShippingAddress = (location: SelectedLocation | undefined): string | undefined =>
  location?.formattedAddress;

/** What is known of a point beside its coordinates. */
export type Place = Required<
  Pick<SelectedLocation, 'place' | 'city' | 'sector' | 'zone' | 'streetNumber' | 'isStreetUnknown'>
> &
  Pick<SelectedLocation, 'zipCode' | 'countryName' | 'formattedAddress'> & { countryCode: CountryCode };

const findDefaultLocation = (countryCode: string) =>
  Object.hasOwn(DEFAULT_LOCATIONS, countryCode) ? DEFAULT_LOCATIONS[countryCode as CountryCode] : undefined;

let lastReported: string | undefined;

/** The same question is asked again for as long as an outage lasts. */
function reportOnce(error: Error): void {
  if (error.message !== lastReported) notify(error);
  lastReported = error.message;
}

/** The address at a point. Only the countries of the brand have places. */
export async function getGeocodePosition({
  latitude,
  longitude,
}: {
  latitude: number;
  longitude: number;
}): Promise<Place> {
  try {
    const [found = {}] = await reverseGeocode({ lat: latitude, lng: longitude });
    const { countryCode = 'EC', streetName, formattedAddress } = found;
    const location = findDefaultLocation(countryCode);
    if (!location) throw new Error(`Country location with countryCode ${countryCode} does not exist`);
    lastReported = undefined;
    const isStreetUnknown = !streetName?.trim();
    const streetNumber = (streetName && found.streetNumber) || '';
    const otherName = [found.feature, formattedAddress].find((text) => text?.trim());
    return {
      ...location,
      place: isStreetUnknown ? (otherName ?? 'S/N') : `${streetName} ${streetNumber}`,
      isStreetUnknown,
      streetNumber,
      zipCode: found.postalCode,
      countryName: found.country,
      countryCode: countryCode as CountryCode,
      formattedAddress,
    };
  } catch (error) {
    reportOnce(error as Error);
    throw error;
  }
}

/** Whatever went wrong, screens have one sentence for it. The cause tells whether asking again may help. */
const failToLocate = (cause?: unknown) => {
  throw new Error('An error occurred while trying to obtain geolocation', { cause });
};

const toPoint = ({ lat, lng }: Coordinates) => ({ latitude: lat, longitude: lng });

export const getPlaceUtility = (point: Coordinates): Promise<Place> =>
  getGeocodePosition(toPoint(point)).catch(failToLocate);

/** In milliseconds. Indoors a position may never come. */
const longestSearch = 20_000;

async function find(withPlace: boolean): Promise<Coordinates & Partial<Place>> {
  const position = await getPosition();
  return withPlace ? { ...(await getGeocodePosition(toPoint(position))), ...position } : position;
}

const isAllowed = async () =>
  (await getPermission()).granted || (await requestPermissionUtility()).hasPermissions;

/** Where the customer is, and on request what stands there. Asks for permission when there is none yet. */
export function getGeoLocationUtility(withPlace: true): Promise<Coordinates & Place>;
export function getGeoLocationUtility(withPlace?: boolean): Promise<Coordinates & Partial<Place>>;
export async function getGeoLocationUtility(withPlace = false): Promise<Coordinates & Partial<Place>> {
  // The customer may take their time to answer; the search may not.
  return (await isAllowed().catch(failToLocate))
    ? withTimeLimit(longestSearch, find(withPlace)).catch(failToLocate)
    : failToLocate();
}

export const getCurrentLocationUtility = getGeoLocationUtility;

/** The part of a map around a point, or around the country's capital. */
export function getRegionByCoordsUtility(lat?: number, lng?: number, countryCode: CountryCode = 'EC') {
  const capital = DEFAULT_CAPITAL_COUNTRIES_COORDINATES[countryCode];
  return {
    latitude: lat ?? capital.lat,
    longitude: lng ?? capital.lng,
    latitudeDelta: 0.025,
    longitudeDelta: 0.025,
  };
}

/** A point is served only where country, city, zone, area and restaurant are all known. */
export const isGeoOutOfCoverage = ({ country, city, zone, area, store }: LocationSectorInfo = {}): boolean =>
  ![country, city, zone, area, store].every((part) => part?.id);
