/*
 * Checks what reaches Braze, and in which order, under different customers and countries. Two
 * things decide whether events are let through: the mocked current user and the country set with
 * `setCurrencyCountryUtility`. Each test acts first, then awaits `listen()` and compares
 * everything heard since. Before every test the customer is Ana again and the country Ecuador.
 */
import { type BaseOrder, type CountryCode, type User } from '@crunvo/records';
import { act, renderHook } from '@testing-library/react-native';

import { COLOMBIA, VENEZUELA } from '@/config/countries';
import { type IdentityUser } from '@/platform/identity';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { setCurrencyCountryUtility } from '@/utils/money';

import {
  initializeUser,
  logBrazeOrderCompleteUtility,
  logBrazeViewOrderHistoryUtility,
  setPushNotificationSubscriptionType,
  setUserAttributesBraze,
} from '..';
import { hearServices } from '../services.fixture';
import { useIdentifyToBraze } from './profile';

const ana: IdentityUser = { uid: 'ana', email: 'ana@example.com', isAnonymous: false, providerIds: [] };
/**
 * Jest lifts `jest.mock` above the imports and lets its factory use a variable of this file only
 * if the name begins with "mock". The factory's function reads it at each call, so a test can swap
 * the user at any time.
 */
let mockUser: IdentityUser | undefined;
jest.mock('@/platform/identity', () => ({ getCurrentUser: () => mockUser }));

const { listen } = hearServices();
const warn = jest.spyOn(console, 'warn').mockImplementation();

beforeEach(() => {
  // This forgets the calls but keeps the console silent; otherwise the warnings of one case would
  // count in the next.
  warn.mockClear();
  mockUser = ana;
  setCurrencyCountryUtility('EC');
});

// The last two columns say whether the event is heard and how many warnings appear. A missing user
// still counts as registered; an anonymous one is held back with a warning, Venezuela without one.
test.each<[string, IdentityUser | undefined, CountryCode, boolean, number]>([
  ['a registered customer', ana, 'CL', true, 0],
  ['a customer who is just signing out', undefined, 'EC', true, 0],
  ['an anonymous customer', { ...ana, isAnonymous: true }, 'EC', false, 1],
  ['a customer in Venezuela', ana, 'VE', false, 0],
])('%s: their events and their wishes about messages', async (_name, user, country, isHeard, warnings) => {
  mockUser = user;
  setCurrencyCountryUtility(country);
  logBrazeViewOrderHistoryUtility();
  setPushNotificationSubscriptionType(false);
  // The wish about messages gets through in all four cases, even where the event is held back.
  expect((await listen()).braze).toEqual([
    ...(isHeard ? [{ name: 'view_order_history' }] : []),
    { name: 'setPushNotificationSubscriptionType', payload: { state: 'unsubscribed' } },
  ]);
  expect(warn).toHaveBeenCalledTimes(warnings);
});

test('who signed in under Venezuela is known as soon as they order elsewhere', async () => {
  // The country is kept in two places, the store and the money utility, and both have to change
  // together. `act` lets the mounted hook react before the test goes on.
  const choose = (country: typeof COLOMBIA) =>
    act(() => {
      useCountriesStore.getState().setSelectedCountry(country);
      setCurrencyCountryUtility(country.code);
    });
  choose(VENEZUELA);
  // The hook has to be mounted before the country changes, because it must notice the change.
  const { unmount } = renderHook(useIdentifyToBraze);
  initializeUser(ana);
  // Undefined, not an empty list: nothing at all was told to Braze.
  expect((await listen()).braze).toBeUndefined();

  // Nobody calls `initializeUser` again; the new country alone must bring out the identity that
  // was held back.
  choose(COLOMBIA);
  expect((await listen()).braze).toEqual([
    { name: 'changeUser', payload: { userId: 'ana' } },
    { name: 'addToCustomUserAttributeArray', payload: { key: 'user_type', value: 'Registered' } },
    { name: 'setEmail', payload: { email: 'ana@example.com' } },
    { name: 'addAlias', payload: { aliasName: 'email', aliasLabel: 'ana@example.com' } },
  ]);
  unmount();
});

test('a profile is told as far as it is filled in', async () => {
  // The birthdate is split into numbers, so "07" becomes 7. The phone goes out without its
  // dialling code and serves twice, as an attribute and as an alias. There is no last name or
  // email, so no call is expected for them.
  const phone = { countryCode: '+593', countryIsoCode: 'EC', number: '0987654321' };
  setUserAttributesBraze({ uid: 'ana', name: 'Ana', birthdate: '1990-07-15', phone } as User);
  expect((await listen()).braze).toEqual([
    { name: 'setDateOfBirth', payload: { year: 1990, month: 7, day: 15 } },
    { name: 'setFirstName', payload: { firstName: 'Ana' } },
    { name: 'setPhoneNumber', payload: { phoneNumber: '0987654321' } },
    { name: 'addAlias', payload: { aliasName: 'phone', aliasLabel: '0987654321' } },
  ]);
});

test('an order is worth what it costs without its delivery', async () => {
  const line = (productName: string, amount: number) => ({ productName, billProduct: { amount } });
  const shoppingCart = {
    billTotal: { total: 20.3, taxTotal: 2 },
    stores: [
      { storeName: 'Norte', products: [line('Combo', 2), line('Jugo', 1)] },
      { storeName: 'Sur', products: [line('Helado', 1)] },
    ],
  };
  const order = { id: 99, shoppingCart } as unknown as BaseOrder;
  // The value is 20.3 − 2.1 = 18.2, with the tax of 2 still in it. The products are numbered
  // across both stores: Norte's two come first, so Sur's only one is `product_3`.
  logBrazeOrderCompleteUtility(order, 'DELIVERY', true, 'Quito', { net_price: 2.1 });
  expect((await listen()).braze).toEqual([
    { name: 'setCustomUserAttribute', payload: { key: 'last_order_value', value: 18.2 } },
    {
      name: 'order_complete',
      payload: {
        value: 18.2,
        transaction_id: '99',
        tax: 2,
        shipping: 2.1,
        store: 'Norte, Sur',
        workflow: 'DELIVERY',
        repeat_order: true,
        currency: 'USD',
        city: 'Quito',
        product_1: 'x2 Combo',
        product_2: 'x1 Jugo',
        product_3: 'x1 Helado',
      },
    },
  ]);
});
