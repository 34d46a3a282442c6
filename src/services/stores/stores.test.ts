/*
 * Shows the hooks for restaurants and shipping cost on a test phone and checks two things: what
 * the screen reads, and which params went through `httpClient.request`. Service 1 is the delivery,
 * service 3 is not. `takeQuestions` empties the record as it reads it, so each expectation covers
 * only the requests since the previous one.
 */
import { type Cart, type Store } from '@crunvo/records';
import { act } from '@testing-library/react-native';

import { appParametersIdsByCountry } from '@/config/countries';
import { httpClient } from '@/platform/backEnd';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { setUpPhone } from '../phone.fixture';
import { useShippingCost } from '../shippingCost/hooks';
import { useFetchDefaultStore, useFetchNearbyStores, useFetchStoresInBoundaries } from './hooks';

const phone = setUpPhone();
/**
 * Without a replacement the spy only records; calls still go through and get their answers.
 */
const request = jest.spyOn(httpClient, 'request');

/** What was asked since the last time somebody looked. */
function takeQuestions() {
  const questions = request.mock.calls.map(([{ params }]) => params as Record<string, unknown>);
  request.mockClear();
  return questions;
}

const chooseVendor = (vendorId: string | undefined) =>
  useAppParametersStore.setState({
    appParametersIds: vendorId ? { ...appParametersIdsByCountry.EC, vendorId } : undefined,
  });
const chooseService = (id: string) => act(() => useCataloguesStore.getState().setSelectedCatalogueId(id));

beforeEach(() => {
  chooseVendor('1');
  chooseService('1');
  useGeoStore.setState({ selectedLocation: { lat: -0.2202, lng: -78.5123 } });
  // Comes last, to drop whatever the previous test and the lines above have asked.
  takeQuestions();
});

test('the restaurant that serves the place comes first, for each service anew', async () => {
  const screen = phone.show(useFetchNearbyStores, ({ data }) => data?.[0]?.storeName);
  await screen.waitFor('Crunvo Centro Histórico');
  const before = screen.hooks().data;
  await act(() => screen.hooks().refetch());
  // The same object, not just an equal one: React Query keeps the old data when a refetch brings
  // nothing new.
  expect(screen.hooks().data).toBe(before);

  chooseService('3');
  await screen.waitFor('Crunvo Centro Histórico');
  chooseService('1');
  // Three questions: the first read, the refetch and service 3. The return to service 1 adds none,
  // because its answer is still fresh in the cache.
  expect(takeQuestions().map(({ catalogueId, geoType }) => [catalogueId, geoType])).toEqual([
    ['1', 'geo-shape'],
    ['1', 'geo-shape'],
    ['3', 'geo-distance'],
  ]);
});

test.each([
  ['a vendor', () => chooseVendor(undefined)],
  ['a country', () => useCountriesStore.getState().setSelectedCountry(undefined)],
  ['a place', () => useGeoStore.setState({ selectedLocation: undefined })],
])('nobody is asked without %s', (_what, forget) => {
  // Done before the hook is first shown, so that it never sees a complete question.
  forget();
  phone.show(useFetchNearbyStores, ({ fetchStatus }) => fetchStatus);
  expect(takeQuestions()).toEqual([]);
});

test('a map that has hardly moved shows the same restaurants, another service its own', async () => {
  const showMap = (south: number) =>
    phone.show(
      () =>
        useFetchStoresInBoundaries({
          northEast: { latitude: -0.1, longitude: -78.4 },
          southWest: { latitude: south, longitude: -78.6 },
        }),
      ({ data }) => data && String(data.length),
    );
  await showMap(-0.21).waitFor('4');
  // Differs only in the eleventh decimal, which `roundCorner` drops from the query key, so the
  // first answer is found again.
  await showMap(-0.21000000001).waitFor('4');
  expect(takeQuestions()).toHaveLength(1);

  chooseService('3');
  await phone.waitForQuiet();
  // The top left corner is made of the north-east latitude and the south-west longitude. The
  // request carries the corners unrounded.
  expect(takeQuestions()).toMatchObject([{ catalogueId: '3', topLat: -0.1, topLng: -78.6 }]);
});

test('a vendor without a default restaurant says so in words', async () => {
  const screen = phone.show(useFetchDefaultStore, ({ data, error }) => data?.storeName ?? error?.message);
  await screen.waitFor('Crunvo La Carolina');
  // Another vendor means another query key, so the former restaurant's data is gone and the error
  // shows.
  act(() => chooseVendor('99'));
  await screen.waitFor('No default store');
});

test('a delivery has its price as soon as there is a cart to deliver', async () => {
  await phone.enterAnonymously();
  act(() => useStoresStore.setState({ selectedStore: { storeId: 101 } as Store }));
  const screen = phone.show(useShippingCost, (cost) => (cost ? String(cost.total) : 'none'));
  // Service, restaurant and place are all known by now; only the cart is lacking.
  expect(takeQuestions()).toEqual([]);
  // An empty object will do, since the hook checks only that there is a cart.
  act(() => useShoppingCartStore.setState({ shoppingCart: {} as Cart }));
  await screen.waitFor('2.35');
  chooseService('3');
  await screen.waitFor('none');
  // The price was asked once. Service 3 isn't delivered, so it reads "none" without a question.
  expect(takeQuestions()).toHaveLength(1);
});
