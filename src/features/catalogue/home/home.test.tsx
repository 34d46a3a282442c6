/*
 * Runs the home screen inside the opened app and steers it through stores, storage and fake
 * timers. The tests cover the country at the start, the change of service while a cart is being
 * deleted, and how long the splash strips play. Each test opens the app, lets pending work settle
 * with pass, and then checks the stores or the open screens.
 */
import 'react-native-gesture-handler/jestSetup';

import { type AppParameters, type Cart } from '@crunvo/records';
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { CONSTANTS } from '@/config/constants';
import { CHILE, ECUADOR } from '@/config/countries';
import { t } from '@/i18n';
import { getOpenScreens, go, openApp } from '@/navigation/app.fixture';
import { deleteShoppingCart } from '@/platform/cartEngine';
import { getPermission } from '@/platform/places';
import * as storage from '@/platform/storage';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';

import { HomeScreen } from './HomeScreen';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/analytics');
// Everything else in the module stays real; only the deletion is replaced, so that a test can
// decide when it ends.
jest.mock('@/platform/cartEngine', () => ({
  ...jest.requireActual('@/platform/cartEngine'),
  deleteShoppingCart: jest.fn(),
}));
jest.mock('@/platform/places');
jest.useFakeTimers();

const Home = () => (
  <BottomSheetModalProvider>
    <HomeScreen />
  </BottomSheetModalProvider>
);
/**
 * The async variant also lets promises run between the timers, so pass(0) settles finished work
 * without moving the clock. Wrapping it in act applies the resulting React updates.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const open = async () => {
  openApp({ screens: { Home } });
  await pass(0);
};
const receive = (appParameters: AppParameters) =>
  act(() => useAppParametersStore.setState({ appParameters }));

/**
 * Only pickup has a name of its own. The tests find its button as "PIDE Y RETIRA", in capitals.
 */
const both: AppParameters = {
  servicesAvailability: { delivery: { active: true }, pickup: { active: true, name: 'Pide y retira' } },
};

// The stores outlive a single test, so they are put back here. The stored country is Ecuador
// unless a test overwrites it, and the permission request fails throughout.
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(getPermission).mockRejectedValue(new Error('No answer'));
  useAppParametersStore.setState({ appParameters: undefined });
  useCountriesStore.getState().setSelectedCountry(undefined);
  useGlobalStore.setState({ showHomeStrips: true, isImageLoaded: false });
  useCataloguesStore.getState().reset();
  await storage.writeText(CONSTANTS.STORAGE.COUNTRY_TOKEN, JSON.stringify(ECUADOR));
});

test('a phone that cannot say whether it may be located starts in the customer’s country', async () => {
  // Replaces the Ecuador of beforeEach, so finding Chile afterwards shows that the country was
  // read from storage.
  await storage.writeText(CONSTANTS.STORAGE.COUNTRY_TOKEN, JSON.stringify(CHILE));
  await open();
  expect(useCountriesStore.getState().selectedCountry).toEqual(CHILE);
  expect(screen.queryByText(t('chooseCountryModal.title'))).toBeNull();
});

/** Opens the app for a customer with a cart, and gives the way to end its deletion. */
async function openWithCart() {
  // The empty function only satisfies the compiler: a promise runs its executor at once, so
  // endDeletion is already the real resolve when it is returned.
  let endDeletion = () => {};
  const deletion = new Promise<void>((resolve) => (endDeletion = resolve));
  // mockClear drops the calls of earlier tests; otherwise the count of one deletion further down
  // would include them.
  jest.mocked(deleteShoppingCart).mockClear().mockReturnValue(deletion);
  useAuthStore.setState({ uid: 'ana', isAnonymous: true });
  useShoppingCartStore.setState({ shoppingCart: {} as Cart });
  await open();
  await receive(both);
  return endDeletion;
}

test('whoever has gone elsewhere meanwhile is not called back to another service', async () => {
  const endDeletion = await openWithCart();
  fireEvent.press(screen.getByRole('button', { name: 'PIDE Y RETIRA' }));
  // The customer leaves while the deletion is still pending. Once it ends, the catalogue does
  // change to 3, but the open screen must stay.
  go('CouponsCategoryList');
  endDeletion();
  await pass(0);
  expect(getOpenScreens()).toBe('CouponsCategoryList');
  expect(useCataloguesStore.getState().selectedCatalogueId).toBe('3');
});

test('another service shows once the old cart is gone, and a second press starts nothing', async () => {
  const endDeletion = await openWithCart();
  const button = screen.getByRole('button', { name: 'PIDE Y RETIRA' });
  fireEvent.press(button);
  // Comes while the first press still waits for the deletion, so the catalogue has to remain 1 and
  // no screen may open yet.
  fireEvent.press(button);
  await pass(0);
  expect(getOpenScreens()).toBe('Home');
  expect(useCataloguesStore.getState().selectedCatalogueId).toBe('1');

  endDeletion();
  await pass(0);
  expect(getOpenScreens()).toBe('Home > CategoriesHome');
  expect(useCataloguesStore.getState().selectedCatalogueId).toBe('3');
  // A press after the change must not delete again either: the count covers all three presses.
  fireEvent.press(button);
  await pass(0);
  expect(deleteShoppingCart).toHaveBeenCalledTimes(1);
});

describe('the strips of the splash play', () => {
  const homeImageUrl = 'https://pictures.example/home.png';
  const arePlaying = () => useGlobalStore.getState().showHomeStrips;
  const remember = (address: string) => storage.writeText('EC-homeImageUrl', address);

  // beforeEach does not touch this key, so a remembered picture would otherwise leak into the next
  // test.
  afterEach(() => storage.removeText('EC-homeImageUrl'));

  test('until the picture is there', async () => {
    await remember(homeImageUrl);
    await open();
    await receive({ ...both, homeImageUrl });
    // Three seconds are below the longest wait, so only the loaded picture can end the strips
    // here.
    await pass(3000);
    expect(arePlaying()).toBe(true);
    act(() => useGlobalStore.getState().setIsImageLoaded(true));
    expect(arePlaying()).toBe(false);
  });

  test('no longer than a customer can bear', async () => {
    await remember(homeImageUrl);
    await open();
    // Brackets the limit: the strips still play after 5000 milliseconds and have stopped by 6500.
    await pass(5000);
    expect(arePlaying()).toBe(true);
    await pass(1500);
    expect(arePlaying()).toBe(false);
  });

  test.each<[string, () => Promise<void>, AppParameters | undefined]>([
    ['there was no picture the last time', async () => {}, undefined],
    ['the brand shows none any more', () => remember(homeImageUrl), both],
    [
      'nobody can say whether there was one',
      async () => void jest.spyOn(storage, 'readText').mockRejectedValueOnce(new Error('Disk error')),
      undefined,
    ],
  ])('no longer when %s', async (_name, prepare, parameters) => {
    // The app opens before the case is prepared, because the failing readText works only once and
    // a read during the start could use it up. Taking the country away and setting it again then
    // makes the app look for the picture under the prepared conditions.
    await open();
    act(() => useCountriesStore.getState().setSelectedCountry(undefined));
    await prepare();
    act(() => useCountriesStore.getState().setSelectedCountry(ECUADOR));
    if (parameters) await receive(parameters);
    // Ten milliseconds are far below the longest wait, so the strips must have ended because of
    // the case itself.
    await pass(10);
    expect(arePlaying()).toBe(false);
  });
});
