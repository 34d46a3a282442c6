/*
 * Drives useChooseCountry and then looks at what the stores, the storage and the price format say.
 * getSelections gathers these marks of a country in one object, so a change that stops halfway
 * shows up as a difference. Each test starts in Ecuador with a place and a cart. Covered are the
 * start with a remembered country, a complete move to Chile, and moves that fail at the
 * subscription or at the cart.
 */
import { type Cart } from '@crunvo/records';
import { act } from '@testing-library/react-native';

import { CONSTANTS } from '@/config/constants';
import { CHILE, ECUADOR } from '@/config/countries';
import { deleteShoppingCart } from '@/platform/cartEngine';
import { readText, writeText } from '@/platform/storage';
import * as devices from '@/services/devices/requests';
import { setUpPhone } from '@/services/phone.fixture';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useVendorsStore } from '@/stores/useVendorsStore';
import { currencyFormatUtility } from '@/utils/money';

import { selectCountry, storeCountry } from './selection';
import { useChooseCountry } from './useChooseCountry';

jest.mock('@/platform/cartEngine', () => ({ deleteShoppingCart: jest.fn() }));
// Says yes while beforeEach puts false into the store, so the true expected after a move shows
// that the permission was asked for again.
jest.mock('expo-location', () => ({ getForegroundPermissionsAsync: async () => ({ granted: true }) }));

const phone = setUpPhone();
const { COUNTRY_TOKEN } = CONSTANTS.STORAGE;

/**
 * Hands back a function, which the tests call anew after act to read the current isModalVisible.
 */
const open = () => phone.show(useChooseCountry, ({ isModalVisible }) => String(isModalVisible)).hooks;

/** Everything that says in which country the customer orders. */
const getSelections = async () => ({
  country: useCountriesStore.getState().selectedCountry?.code,
  vendor: useVendorsStore.getState().selectedVendorId,
  menu: useAppParametersStore.getState().appParametersIds?.vendorId,
  price: currencyFormatUtility({ number: 1000 }),
  stored: JSON.parse((await readText(COUNTRY_TOKEN)) ?? '{}').code,
});

const place = { lat: -0.18, lng: -78.48 };

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  selectCountry(ECUADOR);
  await storeCountry(ECUADOR);
  useGeoStore.setState({ selectedLocation: place, permissionsGranted: false });
  // An empty object is enough, as deleteCart only asks whether there is a cart.
  useShoppingCartStore.setState({ shoppingCart: {} as Cart });
});

// The broken records fail at different points: the half country in JSON.parse, Peru only in
// getCountryIds. Both come out of readStoredCountry as undefined, so the customer is asked.
test.each([
  ['no country', undefined, true],
  ['half a country', '{"code":"C', true],
  ['a country that nobody serves', '{"id":9,"name":"PERU","code":"PE"}', true],
  ['Chile', JSON.stringify(CHILE), false],
])('a phone that remembers %s', async (_name, text = '', isAsked) => {
  // Undoes the Ecuador of beforeEach, which would otherwise still be selected when the test
  // expects no country.
  useCountriesStore.getState().setSelectedCountry(undefined);
  await writeText(COUNTRY_TOKEN, text);
  const hooks = open();
  await act(() => hooks().handleShowModalCountries());
  expect(hooks().isModalVisible).toBe(isAsked);
  expect(useCountriesStore.getState().selectedCountry?.code).toBe(isAsked ? undefined : 'CL');
});

test('in another country nothing is left of the old one', async () => {
  await phone.enterAnonymously();
  const hooks = open();
  await act(() => hooks().handleChangeCountry(CHILE));
  expect(await getSelections()).toEqual({
    country: 'CL',
    vendor: '7',
    menu: '7',
    price: '$ 1.000',
    stored: 'CL',
  });
  expect(useGeoStore.getState()).toMatchObject({ selectedLocation: undefined, permissionsGranted: true });
  expect(useShoppingCartStore.getState().shoppingCart).toBeUndefined();
  // An anonymous session counts as not registered, so the cart is located with anonymous set to
  // true.
  expect(deleteShoppingCart).toHaveBeenCalledWith(expect.objectContaining({ anonymous: true, accountId: 1 }));
  expect(useGlobalStore.getState().loading).toEqual({ show: false });
});

// The topics tell how far each move got. A refused subscription leaves one attempt, towards Chile;
// a refused cart comes after that step, so a second call leads back to Ecuador.
test.each([
  [
    'the messages of the old country cannot be ended',
    () => phone.demandFault({ kind: 'status', status: 500, path: '*handleSubscription' }),
    ['CRUNVO_CL'],
  ],
  [
    'the cart cannot be deleted',
    async () => void jest.mocked(deleteShoppingCart).mockRejectedValueOnce(new Error('Status 500')),
    ['CRUNVO_CL', 'CRUNVO_EC'],
  ],
])('when %s, the customer stays in their country, with their cart', async (_name, refuse, topics) => {
  await phone.enterAnonymously();
  await refuse();
  // Clears the calls counted so far, so that those of an earlier case don't end up in the list of
  // topics.
  const subscribe = jest.spyOn(devices, 'subscribeToTopic').mockClear();
  const before = await getSelections();
  const hooks = open();
  // The rejection is awaited inside act, so the way back is finished before anything is compared.
  await act(() => expect(hooks().handleChangeCountry(CHILE)).rejects.toThrow('500'));
  expect(await getSelections()).toEqual(before);
  expect(subscribe.mock.calls.map(([{ topic }]) => topic.toTopic)).toEqual(topics);
  expect(useGeoStore.getState().selectedLocation).toEqual(place);
  expect(useShoppingCartStore.getState().shoppingCart).toBeDefined();
  // The loading state has to end after a failure as well, which the finally in handleChangeCountry
  // sees to.
  expect(useGlobalStore.getState().loading).toEqual({ show: false });
});
