/*
 * Drives the dialog that asks for the customer's place, with navigation and the links and places
 * modules mocked, and reads the outcome from the geo store, the global store and the navigate
 * mock. The dialog is rendered before each test, and the test then sets what the permission calls
 * answer; that is early enough, because the hook asks nothing until a button is pressed. The tests
 * cover a grant, a refusal for good with and without app settings, and a position that can't be
 * found.
 */
import 'react-native-gesture-handler/jestSetup';
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { t } from '@/i18n';
import * as links from '@/platform/links';
import * as places from '@/platform/places';
import { useGeoStore } from '@/stores/useGeoStore';
import { useGlobalStore } from '@/stores/useGlobalStore';

import { LocationUserModal } from './LocationUserModal';

/**
 * Jest lifts the mocks above this line and lets their factories use outer names that begin with
 * "mock". It is read when useNavigation is called, not when the factory runs, so it is set by
 * then.
 */
const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({ navigate: mockNavigate }) }));
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
// The flag is a plain property, so a test can replace it; the dialog and its hook look it up when
// they run, not once at import.
jest.mock('@/platform/links', () => ({
  __esModule: true,
  openAppSettings: jest.fn(),
  hasAppSettings: true,
}));
jest.mock('@/platform/places');

type Permission = Awaited<ReturnType<typeof places.getPermission>>;
const allowed = { granted: true, canAskAgain: true, status: 'granted', expires: 'never' } as Permission;
const refused = { ...allowed, granted: false, status: 'denied' } as Permission;
/**
 * With canAskAgain false the hook stops before requestPermission, while a plain refusal goes on to
 * it.
 */
const refusedForGood = { ...refused, canAskAgain: false };

const quito = { lat: -0.18, lng: -78.48 };
const press = (text: Parameters<typeof t>[0]) =>
  userEvent.press(screen.getByRole('button', { name: t(text) }));

beforeEach(() => {
  // This forgets calls but keeps implementations, so the answers below are set anew; a rejected
  // position would otherwise outlast its test.
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  useGeoStore.getState().reset();
  useGlobalStore.setState({ messageError: undefined });
  jest.mocked(places.getPosition).mockResolvedValue(quito);
  jest.mocked(places.reverseGeocode).mockResolvedValue([{ countryCode: 'EC', streetName: 'Amazonas' }]);
  render(<LocationUserModal visible />);
});

test('whoever allows it is served where they are', async () => {
  jest.mocked(places.getPermission).mockResolvedValue(refused);
  jest.mocked(places.requestPermission).mockResolvedValue(allowed);
  await press('common.allowCurrentLocation');
  // The press doesn't wait for the permission and the position behind it, so the store is polled.
  await waitFor(() => expect(useGeoStore.getState().selectedLocation).toMatchObject(quito));
  expect(useGeoStore.getState().permissionsGranted).toBe(true);
});

test('whoever refused for good is led to the settings, and can still use the map', async () => {
  jest.mocked(places.getPermission).mockResolvedValue(refusedForGood);
  await press('common.allowCurrentLocation');
  // It is the same first button: the refusal for good has changed its text, and coming back from
  // the settings changes it back.
  await press('common.goToAppSettings');
  expect(links.openAppSettings).toHaveBeenCalledTimes(1);
  expect(await screen.findByText(t('common.allowCurrentLocation'))).toBeVisible();

  await press('common.locateMeInMap');
  expect(mockNavigate).toHaveBeenCalledWith('ChooseLocationMap', undefined);
});

test('whoever refused for good in a browser reads how to allow it, and tries again', async () => {
  jest.replaceProperty(links, 'hasAppSettings', false);
  screen.rerender(<LocationUserModal visible />);
  jest.mocked(places.getPermission).mockResolvedValue(refusedForGood);
  await press('common.allowCurrentLocation');
  expect(screen.getByText(t('locationUserModal.enablePermissionsInYourBrowserDescription'))).toBeVisible();

  // The dialog already points to the settings here, but without app settings the hook skips its
  // early return and asks again, so a permission given meanwhile counts.
  jest.mocked(places.getPermission).mockResolvedValue(allowed);
  await press('common.allowCurrentLocation');
  await waitFor(() => expect(useGeoStore.getState().selectedLocation).toMatchObject(quito));
  expect(links.openAppSettings).not.toHaveBeenCalled();
});

test('a phone that does not find itself says so, and can be asked again', async () => {
  jest.mocked(places.getPermission).mockResolvedValue(allowed);
  jest.mocked(places.getPosition).mockRejectedValue(new Error('no satellites'));
  await press('common.allowCurrentLocation');
  await waitFor(() => expect(useGlobalStore.getState().messageError?.show).toBe(true));
  expect(useGeoStore.getState().selectedLocation).toBeUndefined();

  act(() => useGlobalStore.setState({ messageError: { show: false, errorMessage: {} } }));
  expect(screen.getByRole('button', { name: t('common.allowCurrentLocation') })).toBeEnabled();

  // On the map, the customer finds themselves.
  await press('common.locateMeInMap');
  // The position still fails, but on the way to the map that failure is swallowed: the map opens
  // without a start, and no new message appears.
  expect(mockNavigate).toHaveBeenCalledWith('ChooseLocationMap', undefined);
  expect(useGlobalStore.getState().messageError?.show).toBe(false);
});
