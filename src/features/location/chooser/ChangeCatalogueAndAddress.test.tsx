/*
 * Opens the screen for changing the catalogue and the address inside the app's navigation and
 * checks where it leads, which restaurants it lists and what it asks for. The stores are set
 * directly, and the screen reads them as it would in use. Since they are shared by the whole file,
 * beforeEach puts the location, the country's parameters and the selected store back, while open
 * sets the catalogue. Where a customer ends up is read from the path of open screens.
 */
import 'react-native-gesture-handler/jestSetup';

import { type SelectedLocation } from '@crunvo/records';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { BackHandler, Platform } from 'react-native';

import { appParametersIdsByCountry, CHILE, ECUADOR } from '@/config/countries';
import { DELIVERY, PICK_UP } from '@/config/services';
import { t } from '@/i18n';
import { getOpenScreens, go, openApp } from '@/navigation/app.fixture';
import { navigationRef } from '@/navigation/navigationRef';
import { type ComingFrom } from '@/navigation/routes';
import { setUpPhone } from '@/services/phone.fixture';
import { fetchNearbyStores } from '@/services/stores/requests';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { ChangeCatalogueAndAddressScreen } from './ChangeCatalogueAndAddressScreen';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/analytics');

const phone = setUpPhone();
const quito = { lat: -0.1807, lng: -78.4678 };

beforeEach(async () => {
  await phone.enterAnonymously();
  useAppParametersStore.setState({ appParametersIds: appParametersIdsByCountry.EC });
  useGeoStore.setState({ selectedLocation: { ...quito, place: 'Av. de los Shyris' } });
  useStoresStore.setState({ selectedStore: undefined });
});

/**
 * The catalogue is set before the app is mounted, so the first render already shows the right
 * half. ProductsHome is opened underneath, which gives the leaving tests a screen to return to.
 */
function open(catalogue: typeof DELIVERY, comingFrom?: ComingFrom) {
  useCataloguesStore.getState().setSelectedCatalogue(catalogue);
  openApp({
    screens: { ChangeCatalogueAndAddress: ChangeCatalogueAndAddressScreen },
    cache: phone.getCache(),
  });
  go('ProductsHome');
  go('ChangeCatalogueAndAddress', { comingFrom });
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * The store is changed from outside the components, so act is needed for the screen to have
 * rendered before the next press.
 */
const moveToChile = () => act(() => useCountriesStore.getState().setSelectedCountry(CHILE));

describe('leaving', () => {
  const list = 'Home > ProductsHome';
  const menu = 'Home > ProductsHome > CategoriesHome';

  // The origin and the country decide together. A move to Chile ends at the menu for someone from
  // ProductsHome, but leaves someone from ShoppingCart on the list that lay underneath.
  test.each([
    ['the products of another country are left for its menu', 'ProductsHome', moveToChile, menu],
    ['the products of the same country are still there', 'ProductsHome', () => {}, list],
    ['whoever came from elsewhere returns there', 'ShoppingCart', moveToChile, list],
  ] as const)('%s', (_name, comingFrom, change, expected) => {
    // Confirming and closing must lead to the same place. Each round mounts the app anew and puts
    // Ecuador back, or the second would begin in Chile and the move there would change nothing.
    for (const way of ['common.confirm', 'spoken.close'] as const) {
      open(DELIVERY, comingFrom);
      change();
      press(t(way));
      expect(getOpenScreens()).toBe(expected);
      screen.unmount();
      act(() => useCountriesStore.getState().setSelectedCountry(ECUADOR));
    }
  });

  test('the phone’s own back button does the same, but not for the screens above', () => {
    jest.replaceProperty(Platform, 'OS', 'android');
    // Stands in for the system's list of handlers. A Set keeps the order in which they were added,
    // and remove takes a handler out again.
    const handlers = new Set<Parameters<typeof BackHandler.addEventListener>[1]>();
    jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, handler) => {
      handlers.add(handler);
      return { remove: () => handlers.delete(handler) };
    });
    open(DELIVERY, 'ProductsHome');
    // Counted once the screen is open, so handlers of the navigation itself don't matter: the
    // change of country has to add exactly one.
    const before = handlers.size;
    moveToChile();
    expect(handlers.size).toBe(before + 1);
    // With another screen on top the handler must be gone, or the back button would leave this
    // screen instead of the one above.
    go('AddressList');
    expect(handlers.size).toBe(before);

    act(() => navigationRef.goBack());
    // Android asks the handler added last first, so calling the last of the Set imitates a press
    // of the back button.
    act(() => void [...handlers].at(-1)?.({} as never));
    expect(getOpenScreens()).toBe(menu);
    jest.restoreAllMocks();
  });
});

test('the selected restaurant comes first when it is further away, and nothing moves under the finger', async () => {
  const nearby = await fetchNearbyStores('1', quito.lat, quito.lng, PICK_UP.catalogueId);
  const names = nearby.map(({ storeName }) => storeName);
  // The last of the nearby restaurants is selected, one that wouldn't lead the list by its own
  // place in it.
  useStoresStore.setState({ selectedStore: nearby.at(-1) });
  open(PICK_UP, 'CategoriesHome');

  const readRows = () =>
    screen
      .getAllByRole('radio', { name: /Crunvo/ })
      .map(({ props }) => String(props['aria-label'] ?? props.accessibilityLabel).split(',')[0]);
  // Four rows are expected: for nearby restaurants A, B, C, D and E, with E selected, they are E,
  // A, B and C.
  const expected = [names.at(-1), ...names.slice(0, 3)];
  await waitFor(() => expect(readRows()).toEqual(expected));

  fireEvent.press(screen.getByRole('radio', { name: new RegExp(`^${names[1]}`) }));
  expect(useStoresStore.getState().selectedStore?.storeName).toBe(names[1]);
  // B is now selected but stays in the third row: the order is settled on opening and not by later
  // choices.
  expect(readRows()).toEqual(expected);
});

test('without restaurants to show, one can look elsewhere or ask again', async () => {
  await phone.demandFault({ kind: 'status', status: 500, path: '/api/v3/stores', times: 8 });
  open(PICK_UP, 'CategoriesHome');
  const title = t('stores.noStoresAvailable').toUpperCase();
  await screen.findByText(title);
  press(t('stores.changeLocation'));
  // Changing the location brings up the search within the same screen, which is why the path of
  // open screens stays as it was.
  expect(screen.getByRole('button', { name: t('chooseLocationMap.searchLocation') })).toBeVisible();
  expect(getOpenScreens()).toBe('TabNavigator > ChangeCatalogueAndAddress');

  go('ChangeCatalogueAndAddress', { comingFrom: 'CategoriesHome' });
  await screen.findByText(title);
  press(t('common.tryAgain'));
  expect(await screen.findByText(t('common.pickupAt').toUpperCase())).toBeVisible();
});

test('whoever picks up without a place is asked for it, and then sees the restaurants', async () => {
  useGeoStore.setState({ selectedLocation: undefined });
  open(PICK_UP, 'CategoriesHome');
  expect(screen.getByRole('button', { name: t('chooseLocationMap.searchLocation') })).toBeVisible();
  // The restaurants must follow from the store alone, without opening the screen again. The cast
  // is there because quito holds just the coordinates.
  act(() => useGeoStore.setState({ selectedLocation: quito as SelectedLocation }));
  expect(await screen.findByText(t('common.pickupAt').toUpperCase())).toBeVisible();
});

test('who may not be located is asked first', () => {
  open(DELIVERY, 'Home');
  press(t('chooseLocationMap.useCurrentLocation'));
  // The modal opens over this screen, and nothing is navigated to before the customer has
  // answered.
  expect(screen.getByText(t('locationUserModal.title').toUpperCase())).toBeVisible();
  expect(getOpenScreens()).toBe('TabNavigator > ChangeCatalogueAndAddress');
});
