/*
 * Checks which keys the device is asked to remove for a customer with two uids, while it refuses
 * each removal.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { cleanLocalStorage } from './cleanLocalStorage';

test('all that one customer chose is forgotten, country by country; the phone keeps its own', () => {
  const removeItem = jest.spyOn(AsyncStorage, 'removeItem').mockRejectedValue(new Error('The disk is full'));
  cleanLocalStorage(['ana', 'a1']);
  const keys = removeItem.mock.calls.map(([key]) => key);

  // A key asked for twice counts once. The number depends on the countries: each brings up to
  // fourteen keys, six for the way to pay, six for cards and two for orders.
  expect(new Set(keys).size).toBe(82);
  expect(keys).toEqual(
    expect.arrayContaining([
      'tessal-selected-shipping-address',
      'wantBillingInfo',
      '1-4-paymentProviderId',
      '3-1-paymentMethodId',
      ...[34, 41, 4, 32, 13, 11].map((provider) => `1-${provider}-selectedCard`),
      'inProgressOrders-CL',
      'movedOrders-CO',
      'tessal-pending-orderana',
      'tessal-pending-ordera1',
    ]),
  );
  expect(keys).not.toContain('tessal-selected-country');
  expect(keys).not.toContain('tessal-magic-link');
});
