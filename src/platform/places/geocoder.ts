import { type Coordinates, type ReverseGeocodeAddress } from '@crunvo/records';
import { type LocationGeocodedAddress, reverseGeocodeAsync } from 'expo-location';
import { Platform } from 'react-native';

import { askForPoint } from './google';

/** What stands at a point, as far as it is known. */
export interface FoundAddress {
  countryCode?: string;
  country?: string;
  postalCode?: string;
  streetName?: string;
  streetNumber?: string;
  /** What the place is called, where no street leads to it. */
  feature?: string;
  formattedAddress?: string;
}

const fromDevice = (found: LocationGeocodedAddress): FoundAddress => ({
  countryCode: found.isoCountryCode ?? undefined,
  country: found.country ?? undefined,
  postalCode: found.postalCode ?? undefined,
  streetName: found.street ?? undefined,
  streetNumber: found.streetNumber ?? undefined,
  feature: found.name ?? undefined,
  // An iPhone gives the parts only.
  formattedAddress:
    found.formattedAddress ?? [found.name, found.city, found.country].filter(Boolean).join(', '),
});

function fromGoogle({ address_components, formatted_address }: ReverseGeocodeAddress): FoundAddress {
  const find = (type: string) => address_components.find(({ types }) => types.includes(type));
  return {
    countryCode: find('country')?.short_name,
    country: find('country')?.long_name,
    postalCode: find('postal_code')?.long_name,
    streetName: find('route')?.long_name,
    streetNumber: find('street_number')?.long_name,
    feature: find('premise')?.long_name,
    formattedAddress: formatted_address,
  };
}

async function askDevice({ lat, lng }: Coordinates): Promise<FoundAddress[]> {
  // Browsers have no geocoder.
  if (Platform.OS === 'web') return [];
  return (await reverseGeocodeAsync({ latitude: lat, longitude: lng })).map(fromDevice);
}

async function askGoogle(point: Coordinates, key: string): Promise<FoundAddress[]> {
  const { status, results = [] } = await askForPoint(point, key);
  if (status !== 'OK' && status !== 'ZERO_RESULTS') throw new Error(`Google geocoding answers ${status}`);
  return results.map(fromGoogle);
}

let googleKey = '';

/** From here on Google is asked where the device knows nothing. */
export const setGoogleApiKey = (key: string): void => void (googleKey = key);

/** The addresses at a point, the best one first. */
export async function reverseGeocode(point: Coordinates): Promise<FoundAddress[]> {
  if (!googleKey) return askDevice(point);
  const found = await askDevice(point).catch(() => []);
  return found.length ? found : askGoogle(point, googleKey);
}
