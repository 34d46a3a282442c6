/*
 * Runs the app's listeners and stores against a sandboxed back end, and checks which restaurant,
 * address, cart and invoice data a customer ends up with. A test starts the app through the
 * fixture, changes a store or the back end as a customer would, waits for quiet, and then reads
 * the stores or the list of requests. The phone's position is a mock that each test can steer,
 * resolved at once or held back. Tests share the stores of this module, so each begins with
 * `app.start()`, directly or through a helper.
 */
import { type Benefit } from '@crunvo/records';
import { waitFor } from '@testing-library/react-native';
import * as Location from 'expo-location';

import { events } from '@/analytics';
import { PICKUP_IN_PLACE } from '@/config/services';
import { settings } from '@/config/settings';
import { addProduct, createShoppingCart, getShoppingCart, updateShoppingCart } from '@/platform/cartEngine';
import { registerWithEmailAndPassword, signOut } from '@/platform/identity';
import { liveAt } from '@/services/addresses/liveAt.fixture';
import { postShippingAddress } from '@/services/addresses/requests';
import { billTo } from '@/services/billingData/billTo.fixture';
import { postBillingData } from '@/services/billingData/requests';
import { fetchNearbyStores } from '@/services/stores/requests';
import { useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { productOf } from '../../packages/cart-engine/src/fixtures';
import { setUpRunningApp } from './runningApp.fixture';

// Jest lifts these mocks above the imports, so a factory can't lean on imported names. That is why
// the settings are fetched with `jest.requireActual` inside it.
jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());
jest.mock('expo-location', () => ({
  Accuracy: {},
  // This answer is fixed. A test that needs a phone without permission sets that in `useGeoStore`
  // instead.
  getForegroundPermissionsAsync: async () => ({ granted: true, status: 'granted' }),
  getLastKnownPositionAsync: jest.fn(),
  // Every point lies in Ecuador on the same street, whatever its coordinates, so a test can tell
  // places apart by coordinates or by `place`, not by street.
  reverseGeocodeAsync: async () => [{ isoCountryCode: 'EC', street: 'Amazonas' }],
}));

/**
 * Called at the top level because it registers `beforeAll` and `afterEach` hooks, which Jest
 * doesn't accept inside a running test.
 */
const app = setUpRunningApp();

/**
 * With delivery, restaurant 101 serves this point and 103 serves `centro`. The ids expected below
 * rest on that.
 */
const laCarolina = { lat: -0.1805, lng: -78.4856 };
const centro = { lat: -0.2202, lng: -78.5123 };

const locate = jest.mocked(Location.getLastKnownPositionAsync);
const toCoords = ({ lat, lng }: typeof centro) =>
  ({ coords: { latitude: lat, longitude: lng } }) as Location.LocationObject;
// Also undoes what a test before left behind: some make `locate` return a promise of their own,
// and that would stay in force for the next one.
beforeEach(() => locate.mockResolvedValue(toCoords(laCarolina)));

const { setSelectedCatalogueId } = useCataloguesStore.getState();
const { setSelectedLocation } = useGeoStore.getState();
const { setSelectedShippingAddress } = useShippingAddressStore.getState();
/**
 * A function, so that `waitFor` reads the store afresh at each attempt.
 */
const served = () => useGeoStore.getState().selectedLocation;

/** What a request was for. The cart's own are left out: they are as many as it takes to agree. */
function describeRequest(path: string): string[] {
  // The recorded path has no host, and `URL` refuses such a path without a base. For example,
  // `/api/v3/productsBy?storeId=101` becomes 'menu of 101'.
  const { pathname, searchParams: question } = new URL(path, settings.API_URL);
  switch (pathname) {
    case '/api/v3/stores':
      // The mere presence of `isDefault` decides, whatever its value.
      return [question.has('isDefault') ? 'default restaurant' : 'restaurants nearby'];
    case '/api/v3/productsBy':
      return [`menu of ${question.get('storeId')}`];
    case '/api/shippingCost':
      return [`delivery from ${question.get('stores')}`];
    default:
      // An empty array vanishes in the `flatMap` of `settle`, which is how the cart's requests
      // drop out. Other paths stand for themselves, without their query.
      return pathname.startsWith('/documents') ? [] : [pathname];
  }
}
/**
 * Sorted, because requests run side by side and may come in any order. Duplicates are kept, so
 * something asked twice shows up twice.
 */
const settle = async (quietMs?: number) => (await app.settle(quietMs)).flatMap(describeRequest).sort();

/**
 * Worked out at each call, since the `uid` changes when somebody registers or signs out.
 */
const locator = () => ({ anonymous: true, accountId: 1, customerId: useAuthStore.getState().uid ?? '' });

async function fillCart(): Promise<void> {
  const { selectedStore } = useStoresStore.getState();
  // The app chooses its restaurant some time after the start, so a test has to settle before it
  // fills a cart.
  if (!selectedStore) throw new Error('No restaurant serves the customer');
  const channelId = Number(useCataloguesStore.getState().selectedCatalogueId);
  // The cart starts without a delivery cost. Where there is a delivery, it is the app that asks
  // for the cost and writes it in.
  await createShoppingCart(locator(), { channelId, shippingCost: null, latitude: 0, longitude: 0 });
  // The id is known only once the cart exists, so it is read back from the engine and then given
  // to the store.
  useShoppingCartStore.getState().setOwnCartId((await getShoppingCart(locator()))?.id);
  await addProduct(productOf(), { ...locator(), amount: 2, store: selectedStore });
}

/** What the cart says about the restaurant, the service and the delivery. */
function readCart() {
  // Without a cart this gives `['', undefined, undefined]`. A `shippingCost` of null also ends as
  // undefined, through the `?.` below.
  const { channelId, shippingCost, stores = {} } = useShoppingCartStore.getState().shoppingCart ?? {};
  // The ids are joined by commas, so '101' also says that no second restaurant is in the cart; two
  // would read '101,103'.
  return [Object.keys(stores).join(), channelId, shippingCost?.total];
}

test('cart, delivery cost, vendor and menu follow every choice, and nobody is asked twice', async () => {
  // Set before the start, so that a vendor change logged during the start would be counted too.
  const logChangeVendor = jest.spyOn(events.vendor, 'logChangeVendor');
  await app.start();
  // No delivery is asked for yet, as the cart is still empty.
  expect(await settle()).toEqual([
    '/api/location',
    '/identity/sign-in/anonymous',
    'default restaurant',
    'menu of 101',
    'restaurants nearby',
  ]);

  await fillCart();
  expect(await settle()).toEqual(['delivery from 101']);
  expect(readCart()).toEqual(['101', 1, 1.3]);

  setSelectedLocation(centro);
  expect(await settle()).toEqual([
    '/api/location',
    'delivery from 101',
    'delivery from 103',
    'menu of 103',
    'restaurants nearby',
  ]);
  // The cart has moved as a whole: 103 has taken the place of 101, and the cost is now that of
  // 103.
  expect(readCart()).toEqual(['103', 1, 1.25]);

  // Whoever picks up is served where they are.
  setSelectedCatalogueId('3');
  expect(await settle()).toEqual([
    'default restaurant',
    'menu of 101',
    'restaurants nearby',
    'restaurants nearby',
  ]);
  // A pick-up has no delivery cost: none was asked for, and the total of 1.25 is gone from the
  // cart.
  expect(readCart()).toEqual(['101', 3, undefined]);

  setSelectedCatalogueId('1');
  // Catalogue 1 was already answered for this point at the start, and the fixture counts answers
  // as fresh for 900,000 ms. Nothing has to be asked again, and the cost is back at 1.3.
  expect(await settle()).toEqual([]);
  expect(readCart()).toEqual(['101', 1, 1.3]);

  expect(logChangeVendor).not.toHaveBeenCalled();
  app.chooseCountry('CO');
  // Waits for five seconds of quiet instead of one. With the five calls before it, this test
  // spends at least ten seconds just waiting, so it needs the long limit at its end.
  expect(await settle(5000)).toEqual([
    '/api/location',
    'default restaurant',
    'delivery from 401',
    'menu of 401',
    'restaurants nearby',
  ]);
  // Dollars would become pesos.
  expect(readCart()).toEqual(['', undefined, undefined]);
  // Exactly one change is logged in the whole test, although the restaurant and the catalogue
  // changed several times before.
  expect(logChangeVendor.mock.calls).toEqual([[{ previousVendorId: '1', nextVendorId: '4' }]]);
}, 90_000);

test('a benefit that pays for the delivery goes on paying when the restaurant changes', async () => {
  await app.start();
  await settle();
  await fillCart();
  await settle();
  const benefits = [{ benefitId: 2, type: 'ALTER_DELIVERY' } as Benefit];
  // The app has settled first, so its own cost of 1.3 is already written and can't land on top of
  // this zero.
  await updateShoppingCart((cart) => ({ ...cart, benefits, shippingCost: { total: 0 } }), locator());
  setSelectedLocation(centro);
  await settle();
  // Without the benefit, this same move costs 1.25, as the first test shows.
  expect(readCart()).toEqual(['103', 1, 0]);
});

test('the restaurant that a customer chose stays chosen, whatever closes, until they are elsewhere', async () => {
  await app.start();
  setSelectedCatalogueId('3');
  const selected = () => {
    const { selectedStore } = useStoresStore.getState();
    return selectedStore && [selectedStore.storeId, selectedStore.isOpen];
  };
  await waitFor(() => expect(selected()).toEqual([101, true]));
  // The list runs from near to far, so its last entry is the restaurant that the app wouldn't take
  // by itself.
  const chosen = (await fetchNearbyStores('1', laCarolina.lat, laCarolina.lng, '3')).at(-1)!;
  useStoresStore.getState().setSelectedStore(chosen);
  // One after the other: each call waits until the app has read its restaurants again. First the
  // app's own choice closes, then the customer's.
  for (const storeId of [101, chosen.storeId]) await app.closeRestaurant(storeId);
  // The choice stays, but its data is renewed: `isOpen` turns false.
  await waitFor(() => expect(selected()).toEqual([chosen.storeId, false]));

  setSelectedLocation(centro);
  await waitFor(() => expect(selected()).toEqual([103, true]));
});

test('a point placed by hand is there for every delivery, and for a pick-up where the phone may not be located', async () => {
  await app.start();
  await waitFor(() => expect(served()).toMatchObject(laCarolina));
  // Sets both fields at once, as a point placed by hand: `pointOnMap` is what remains when a
  // pick-up replaces `selectedLocation`.
  useGeoStore.setState({ selectedLocation: centro, pointOnMap: centro });
  setSelectedCatalogueId('3');
  await waitFor(() => expect(served()).toMatchObject(laCarolina));
  setSelectedCatalogueId('1');
  await waitFor(() => expect(served()).toEqual(centro));

  useGeoStore.getState().setPermissionsGranted(false);
  setSelectedCatalogueId('3');
  // The location is already `centro`, so `waitFor` would pass at once and prove nothing. Settling
  // gives a wrong change the time to happen.
  await settle(300);
  expect(served()).toEqual(centro);
});

/** Ana has her home as the default address, and the office. */
async function startAsAna() {
  await app.start();
  // The time in the address keeps it from being registered twice in the same sandbox.
  await registerWithEmailAndPassword(`ana${Date.now()}@example.com`, 'Papas#2026');
  const home = await postShippingAddress({ ...liveAt('Home', centro), default: true });
  const office = await postShippingAddress(liveAt('Office', laCarolina));
  // The addresses were posted past the app's cache, so the app learns of them only through this
  // reload. It must follow the registration, for it looks up queries by the current `uid`.
  await app.reload();
  await waitFor(() => expect(served()?.place).toBe('Home'));
  return { home, office };
}

test('who picks up is served where they are, until they choose: a late position changes nothing', async () => {
  const { office } = await startAsAna();
  setSelectedCatalogueId('3');
  await waitFor(() => expect(served()).toMatchObject(laCarolina));
  setSelectedCatalogueId('1');
  await waitFor(() => expect(served()?.place).toBe('Home'));

  // A promise runs its function at once, so `find` is the real `resolve` as soon as the next line
  // is done. From then on the phone is still looking for itself until the test calls `find`.
  let find = (_position: Location.LocationObject) => {};
  locate.mockReturnValue(new Promise((resolve) => (find = resolve)));
  setSelectedCatalogueId('3');
  await settle();
  expect(served()?.place).toBe('Home');

  setSelectedShippingAddress(office);
  await waitFor(() => expect(served()?.place).toBe('Office'));
  // The late position arrives after the customer has chosen the office. The new address and the
  // reload then give the app one more occasion to move, and it must take neither.
  find(toCoords(centro));
  await postShippingAddress(liveAt('Gym', centro));
  await app.reload();
  await settle();
  expect(served()?.place).toBe('Office');
});

const selectedStoreId = () => useStoresStore.getState().selectedStore?.storeId;

/** Picks up at the restaurant that is farthest from La Carolina. */
async function chooseFarRestaurant(): Promise<number> {
  setSelectedCatalogueId('3');
  // Lets the app make its own choice first, so that the customer's choice comes after it.
  await settle(300);
  const chosen = (await fetchNearbyStores('1', laCarolina.lat, laCarolina.lng, '3')).at(-1)!;
  useStoresStore.getState().setSelectedStore(chosen);
  return chosen.storeId;
}

test.each([
  ['before there is any place', () => app.start()],
  ['while an address is served', startAsAna],
])(
  'a restaurant chosen %s stays when the phone finds itself, until the customer moves',
  async (_name, start) => {
    // Held back before the start, so the app opens without any position: in the first case nothing
    // is served yet, in the second Ana's home is.
    let find = (_position: Location.LocationObject) => {};
    locate.mockReturnValue(new Promise((resolve) => (find = resolve)));
    await start();
    const chosenId = await chooseFarRestaurant();
    find(toCoords(laCarolina));
    // Makes sure that the position has really arrived before the restaurant is checked.
    await waitFor(() => expect(served()).toMatchObject(laCarolina));
    await settle();
    expect(selectedStoreId()).toBe(chosenId);

    // Here the customer moves, and the choice gives way to 103. The phone finding itself didn't
    // count as a move.
    setSelectedLocation(centro);
    await waitFor(() => expect(selectedStoreId()).toBe(103));
  },
);

test('whoever signs in on the way picks up where they wanted to', async () => {
  await app.start();
  const chosenId = await chooseFarRestaurant();
  // No phone finds itself twice at the very same point.
  const nextPosition = { ...laCarolina, lat: laCarolina.lat + 0.0001 };
  // One ten-thousandth of a degree, from -0.1805 to -0.1804, is about eleven metres: a new value
  // to wait for, yet the same place for a customer.
  locate.mockResolvedValue(toCoords(nextPosition));
  await registerWithEmailAndPassword(`eva${Date.now()}@example.com`, 'Papas#2026');
  await waitFor(() => expect(served()).toMatchObject(nextPosition));
  await settle();
  expect(selectedStoreId()).toBe(chosenId);
});

test('whoever has to be asked where they are picks up where they wanted to', async () => {
  await app.start();
  const chosenId = await chooseFarRestaurant();
  useGeoStore.getState().setPermissionsGranted(false);
  await settle(300);
  // The same call as in the test above, but without permission to locate. Here it answers where
  // the customer is, so the choice stays and 103 doesn't take over.
  setSelectedLocation(centro);
  await settle();
  expect(selectedStoreId()).toBe(chosenId);
});

/** Fills a cart to eat in a restaurant, and restarts the app. Gives the id of the restaurant. */
async function restartWithPickUp(meanwhile: (storeId: number) => Promise<unknown>): Promise<number> {
  await app.start();
  const storeId = await chooseFarRestaurant();
  // Opened whatever its state was, so that closing it during the restart is a change that can be
  // seen.
  await app.steerRestaurant(storeId, true);
  useCataloguesStore.getState().setSelectedCatalogue(PICKUP_IN_PLACE);
  await fillCart();
  await settle();
  expect(readCart()).toEqual([String(storeId), 3, undefined]);
  // `meanwhile` runs after the old app has gone and before the new one opens, so no running app
  // hears of the change.
  await app.restart(() => meanwhile(storeId));
  return storeId;
}

test('a pick-up survives a restart, with its restaurant as it is now', async () => {
  const storeId = await restartWithPickUp((id) => app.steerRestaurant(id, false));
  await waitFor(() =>
    expect(useStoresStore.getState().selectedStore).toMatchObject({ storeId, isOpen: false }),
  );
  // Reading on after some quiet shows that nothing overwrites the restored choice later.
  await settle();
  expect(readCart()).toEqual([String(storeId), 3, undefined]);
  expect(selectedStoreId()).toBe(storeId);
  // The restart has reset the stores of catalogues, restaurants and cart, so all three had to be
  // restored.
  expect(useCataloguesStore.getState().selectedCatalogue).toEqual(PICKUP_IN_PLACE);
});

test('an address that is only noted down moves no order, be it the first one', async () => {
  await app.start();
  await registerWithEmailAndPassword(`leo${Date.now()}@example.com`, 'Papas#2026');
  // Unlike `startAsAna`, this settles before the address is posted, so the customer is already
  // being served where they are. That is why a default address doesn't move them here.
  await settle();
  expect(served()).toMatchObject(laCarolina);
  await postShippingAddress({ ...liveAt('Cottage', centro), default: true });
  await app.reload();
  await settle();
  expect(served()).toMatchObject(laCarolina);
});

test('without the list of addresses, a customer is served where they are', async () => {
  await startAsAna();
  // Four failures cover a first try and the three retries that TanStack Query makes by default.
  await app.demandFault({ kind: 'status', status: 500, path: '/api/z-ave/shipping-address', times: 4 });
  app.chooseCountry('CO');
  await waitFor(() => expect(served()).toMatchObject(laCarolina));
  // A failed list must also end the loading, not only a list that has come.
  expect(useShippingAddressStore.getState().isLoadingAddress).toBe(false);
});

test('what was chosen for the invoice outlasts a reload, but not a new record', async () => {
  await startAsAna();
  const selected = () => useBillingDataStore.getState().selectedBillingData?.name;
  await postBillingData(billTo('Ana'));
  const company = await postBillingData(billTo('Papas S.A.'));
  await app.reload();
  // The first record posted is the one selected by itself, not the latest.
  await waitFor(() => expect(selected()).toBe('Ana'));

  useBillingDataStore.getState().setSelectedBillingData(company);
  await app.reload();
  await settle(300);
  expect(selected()).toBe('Papas S.A.');
  await postBillingData(billTo('Eva'));
  await app.reload();
  // The new record ends the choice of the company, and the selection falls back to Ana's, not to
  // the new one.
  await waitFor(() => expect(selected()).toBe('Ana'));

  // Whoever takes the phone next finds nothing of Ana's.
  await signOut();
  // Ana was served at her home, so this position shows that the app has moved on to the next
  // customer.
  await waitFor(() => expect(served()).toMatchObject(laCarolina));
  expect(selected()).toBeUndefined();
});
