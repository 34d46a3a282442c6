/*
 * Checks the address search and the location helpers, from a typed text or the device's position
 * to a named place. The device's location module is replaced by empty mock functions, so each test
 * states what permission, position or address the device gives. Failures of the device are
 * expected to reach the caller as one common message, while an unsupported country is named by
 * getGeocodePosition itself.
 */
import { type CountryCode } from '@crunvo/records';
import * as Location from 'expo-location';

import * as settings from '@/config/settings';
import { useCountriesStore } from '@/stores/useCountriesStore';
import {
  getCurrentLocationUtility,
  getGeocodePosition,
  getPlaceUtility,
  getRegionByCoordsUtility,
  initGoogleApiKey,
} from '@/utils/location';

import { setUpPhone } from '../phone.fixture';
import { useFetchAutocompletePrediction, useFetchCoordsFromGoogleAddress } from './hooks';

jest.mock('expo-location', () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: jest.fn(),
  requestForegroundPermissionsAsync: jest.fn(),
  getLastKnownPositionAsync: jest.fn(),
  getCurrentPositionAsync: jest.fn(),
  reverseGeocodeAsync: jest.fn(),
}));
const device = jest.mocked(Location);

const phone = setUpPhone();
beforeEach(() => jest.spyOn(settings, 'getMapKey').mockReturnValue('demo'));

const quito = { lat: -0.1805, lng: -78.4856 };
const common = 'An error occurred while trying to obtain geolocation';

test('a typed text reaches the search whole, and only the own country is searched', async () => {
  // With no country selected, the hook falls back on the default one, whose code limits the
  // search.
  useCountriesStore.getState().setSelectedCountry(undefined);
  const find = (text: string) =>
    phone.show(
      () => useFetchAutocompletePrediction(text, quito),
      ({ data }) => data?.map(({ description }) => description).join('; '),
    );
  // The # would begin the fragment of a url if it were not encoded, and the house number after it
  // would be lost.
  await find('Av. Amazonas #N34-20').waitFor(
    'Av. Amazonas N34-20, Iñaquito, Quito, Ecuador; Av. Amazonas, La Mariscal, Quito, Ecuador',
  );
  // An empty text proves that an empty list has arrived: while the search is running, data is
  // undefined and so is what is shown.
  await find('Providencia').waitFor('');
});

test('an address that nobody knows is an answer, too', async () => {
  const screen = phone.show(
    () => useFetchCoordsFromGoogleAddress('Calle Falsa 123'),
    ({ data }) => data?.formatted_address ?? String(data),
  );
  // String(data) tells the two apart: 'undefined' while loading, 'null' once the answer is that
  // nothing was found.
  await screen.waitFor('null');
});

const found = (parts: object) => device.reverseGeocodeAsync.mockResolvedValue([parts as never]);
const at = { latitude: quito.lat, longitude: quito.lng };

// Each row gives what the device knows, then the expected place and city. The city follows from
// the country code, with Guayaquil where there is none. A street keeps the space before its
// missing number, a name is used where there is no street, then the formatted address, and S/N is
// the last resort.
test.each([
  [
    'a street without a number',
    { isoCountryCode: 'EC', street: 'Amazonas', name: 'x' },
    'Amazonas ',
    'Guayaquil',
  ],
  [
    'a park',
    { isoCountryCode: 'CL', name: 'Parque Forestal', streetNumber: '7' },
    'Parque Forestal',
    'Santiago de Chile',
  ],
  [
    'the countryside',
    { isoCountryCode: 'CO', formattedAddress: 'Choachí, Colombia' },
    'Choachí, Colombia',
    'Bogota',
  ],
  ['nothing at all', {}, 'S/N', 'Guayaquil'],
])('a point at %s has a name and a city', async (_name, parts, place, city) => {
  found(parts);
  expect(await getGeocodePosition(at)).toMatchObject({ place, city: { name: city }, streetNumber: '' });
});

test('a place in a country without restaurants is none', async () => {
  found({ isoCountryCode: 'PE' });
  await expect(getGeocodePosition(at)).rejects.toThrow('Country location with countryCode PE does not exist');
  // The same refusal, seen through getPlaceUtility, turns into the common message.
  await expect(getPlaceUtility(quito)).rejects.toThrow(common);
});

test('where the device knows no address, Google does', async () => {
  device.reverseGeocodeAsync.mockRejectedValue(new Error('No geocoder'));
  // Google can't step in before initGoogleApiKey has run, so the device's failure is final here.
  await expect(getPlaceUtility(quito)).rejects.toThrow(common);
  initGoogleApiKey();
  expect(await getPlaceUtility(quito)).toMatchObject({
    place: expect.stringMatching(/^Av. Amazonas N\d\d-\d\d$/),
    countryCode: 'EC' satisfies CountryCode,
    zipCode: '170143',
  });
});

const permission = (status: string) => ({ status, granted: status === 'granted' }) as never;

test('the position is asked for once it is allowed, and the customer only when it is not', async () => {
  device.getForegroundPermissionsAsync.mockResolvedValue(permission('granted'));
  device.getCurrentPositionAsync.mockResolvedValue({ coords: at } as never);
  expect(await getCurrentLocationUtility()).toEqual(quito);
  // A permission granted earlier must not bring up the question again.
  expect(device.requestForegroundPermissionsAsync).not.toHaveBeenCalled();

  device.getForegroundPermissionsAsync.mockResolvedValue(permission('undetermined'));
  device.requestForegroundPermissionsAsync.mockResolvedValue(permission('denied'));
  await expect(getCurrentLocationUtility()).rejects.toThrow(common);
});

test('a position that never comes is given up after 20 seconds, however long the customer took to allow it', async () => {
  jest.useFakeTimers();
  const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
  // The customer takes 60 seconds to answer, and the position requested afterwards never arrives.
  const allow = new Promise<never>((resolve) => setTimeout(() => resolve(permission('granted')), 60_000));
  device.getForegroundPermissionsAsync.mockResolvedValue(permission('undetermined'));
  device.requestForegroundPermissionsAsync.mockReturnValue(allow);
  device.getCurrentPositionAsync.mockReturnValue(new Promise(() => {}));

  const giveUp = jest.fn();
  // The handler is attached at once and nothing is awaited, since the promise settles only when
  // the fake clock is moved.
  getCurrentLocationUtility().catch(giveUp);
  // The 20 seconds count from the permission: 60 + 20 = 80, so at 79 the wait goes on and one
  // second later it ends. Counted from the call, it would have ended at 20.
  await pass(79);
  expect(giveUp).not.toHaveBeenCalled();
  await pass(1);
  expect(giveUp).toHaveBeenCalledWith(new Error(common));
  jest.useRealTimers();
});

test('a map opens at the capital, unless the point is where the equator begins', () => {
  expect(getRegionByCoordsUtility(undefined, undefined, 'CL')).toMatchObject({ latitude: -33.44 });
  // Zero is a real coordinate: a check for truthiness would take this point for a missing one and
  // open the map at the capital.
  expect(getRegionByCoordsUtility(0, 0)).toMatchObject({ latitude: 0, longitude: 0 });
});
