/*
 * Runs useListenStores against mocked requests and a fake clock, and checks which restaurant ends
 * up selected. The requests answer from one table that a test may change midway, so a restaurant
 * can open or vanish between two reads. The state stores are shared by the tests, hence set anew
 * before each. A test opens the app, writes a choice, a cart or a checkout step into those stores,
 * and then moves the clock so that reads and effects can follow.
 */
import { type Cart, type Store } from '@crunvo/records';
import { focusManager, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { type PropsWithChildren } from 'react';

import { appParametersIdsByCountry, ECUADOR } from '@/config/countries';
import { PICK_UP } from '@/config/services';
import { buildQueryClient } from '@/services/queryClient';
import { fetchDefaultStore, fetchNearbyStores } from '@/services/stores/requests';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { useListenStores } from './useListenStores';

jest.mock('@/services/stores/requests');
// Without data there is no coverage to judge, so the effect that sets it stays out of these tests.
jest.mock('@/services/geo/hooks', () => ({ useFetchLocationSectorInfo: () => ({}) }));
jest.mock('@/analytics');

/**
 * The id doubles as both coordinates: build(7) stands at 7, 7, and asking for restaurants at
 * latitude 7 looks up cooks[7].
 */
const build = (storeId: number, isOpen = true) =>
  ({ storeId, isOpen, latitude: storeId, longitude: storeId, schedules: [] }) as unknown as Store;

const here = 1;
const farAway = 7;
/** The restaurants by where one asks for them. */
let cooks: Record<number, Store[]>;

const selected = () => useStoresStore.getState().selectedStore;
const choose = (store: Store) => act(() => useStoresStore.getState().setSelectedStore(store));
/**
 * The async variant also lets promises settle between timers, so answers to requests arrive while
 * the clock moves.
 */
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/** Somebody in Quito who picks up. */
async function openApp(): Promise<void> {
  // A new cache for each start keeps restaurants read in one test from answering in the next.
  const cache = buildQueryClient();
  renderHook(useListenStores, {
    wrapper: ({ children }: PropsWithChildren) => (
      <QueryClientProvider client={cache}>{children}</QueryClientProvider>
    ),
  });
  await wait(1);
}

beforeEach(() => {
  // This has to come before the hook is rendered, or its interval would run on the real clock.
  jest.useFakeTimers();
  cooks = { [here]: [build(here)], [farAway]: [build(farAway)] };
  // Each read gets its own copy, as from a network, so an unchanged restaurant is equal to the
  // last one but not the same object.
  jest
    .mocked(fetchNearbyStores)
    .mockImplementation(async (_vendorId, lat) => structuredClone(cooks[lat] ?? []));
  jest.mocked(fetchDefaultStore).mockImplementation(async () => build(here));
  useAppParametersStore.setState({ appParametersIds: appParametersIdsByCountry.EC });
  useCountriesStore.getState().setSelectedCountry(ECUADOR);
  useGeoStore.setState({ selectedLocation: { lat: here, lng: here } });
  useCataloguesStore.getState().setSelectedCatalogue(PICK_UP);
  useStoresStore.getState().reset();
  useShoppingCartStore.getState().reset();
  useCheckoutStore.getState().reset();
});
afterEach(() => {
  focusManager.setFocused(undefined);
  jest.useRealTimers();
});

// In the first row the list around the customer holds the restaurant; in the second only a request
// at its own coordinates finds it, so both ways of renewing a choice are covered.
test.each([
  ['nearby', here],
  ['chosen far away', farAway],
])(
  'whoever waits for a closed restaurant %s sees it open within a minute, whatever its hours say',
  async (_name, place) => {
    cooks[place] = [build(place, false)];
    await openApp();
    choose(build(place, false));
    await wait(1);
    const before = selected();
    await wait(70);
    // Identity matters here, not equality: reads that bring nothing new must leave the record
    // untouched, since the cart follows it.
    expect(selected()).toBe(before);

    cooks[place] = [build(place)];
    // Out of focus the hook skips its looks, so 70 seconds pass and the restaurant still counts as
    // closed.
    focusManager.setFocused(false);
    await wait(70);
    expect(selected()?.isOpen).toBe(false);
    focusManager.setFocused(true);
    // The hook looks every 5 seconds, so 6 seconds hold at least one look.
    await wait(6);
    expect(selected()).toMatchObject({ storeId: place, isOpen: true });
  },
);

// Nobody cooks at 7 any more, so the request there gives an empty list. That ends the choice, and
// the restaurant at 1 takes over.
test('a restaurant that is gone is chosen no more', async () => {
  cooks[farAway] = [];
  await openApp();
  choose(build(farAway));
  await wait(1);
  expect(selected()?.storeId).toBe(here);
});

const fill = (id: string, products: object = { line: {} }) =>
  ({ id, stores: { [farAway]: { products } } }) as unknown as Cart;

/** Somebody goes on with an old cart. */
function resume(): void {
  act(() => useShoppingCartStore.getState().setShoppingCart(fill('old')));
  // A choice that names a cart is what ties the restaurant to it; one made through
  // setSelectedStore is not tied.
  act(() => useStoresStore.setState({ selectedStore: build(farAway), storeChoice: { cartId: 'old' } }));
}

// Each row breaks the tie differently: no cart at all, the same id without products, and another
// id.
test.each([
  ['deleted', undefined],
  ['emptied line by line', fill('old', {})],
  ['replaced', fill('new')],
])(
  'the restaurant of an old cart goes when that is %s, unless the customer chooses it',
  async (_name, next) => {
    await openApp();
    const { setShoppingCart } = useShoppingCartStore.getState();
    resume();
    await wait(70);
    expect(selected()?.storeId).toBe(farAway);

    // Until it is told that all went well, an order has its restaurant.
    act(() => useCheckoutStore.getState().setStep('RESOLVED'));
    act(() => setShoppingCart(next));
    expect(selected()?.storeId).toBe(farAway);
    // Nothing happens to the cart at this moment: the end of the order alone must make the hook
    // check again.
    act(() => useCheckoutStore.getState().setStep(undefined));
    await wait(1);
    expect(selected()?.storeId).toBe(here);

    resume();
    // Choosing the same restaurant by hand replaces the tie to the cart, so losing the cart no
    // longer matters.
    choose(build(farAway));
    act(() => setShoppingCart(next));
    await wait(1);
    expect(selected()?.storeId).toBe(farAway);
  },
);

test('a cart that may be an order keeps its restaurant only for whoever is still in checkout', async () => {
  await openApp();
  resume();
  // With the cart gone, the unclear one stands in for it, and its id still matches the choice.
  // Closing the checkout takes that substitute away.
  act(() => useCheckoutStore.setState({ unclearCart: fill('old'), isCheckoutOpen: true }));
  act(() => useShoppingCartStore.getState().setShoppingCart(undefined));
  expect(selected()?.storeId).toBe(farAway);
  act(() => useCheckoutStore.getState().setIsCheckoutOpen(false));
  await wait(1);
  expect(selected()?.storeId).toBe(here);
});
