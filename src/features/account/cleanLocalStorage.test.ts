/*
 * Makes each removal from the disk fail, and still cleanLocalStorage doesn't throw. What counts
 * here are the keys it asks to remove, their order, and those it must leave alone.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { cleanLocalStorage } from './cleanLocalStorage';

test('all that one customer chose is forgotten, country by country; the phone keeps its own', () => {
  const removeItem = jest.spyOn(AsyncStorage, 'removeItem').mockRejectedValue(new Error('The disk is full'));
  cleanLocalStorage('ana');
  const keys = removeItem.mock.calls.map(([key]) => key);

  // Six fixed keys, 30 for the ways to pay (5 countries × 2 choices × 3 channels), 30 for cards (5
  // × 6 providers) and one pending order make 67. The set would come out smaller if two keys were
  // the same.
  expect(new Set(keys).size).toBe(67);
  expect(keys.slice(6, 13)).toEqual([
    '1-1-paymentMethodId',
    '1-3-paymentMethodId',
    '1-4-paymentMethodId',
    '1-1-paymentProviderId',
    '1-3-paymentProviderId',
    '1-4-paymentProviderId',
    '3-1-paymentMethodId',
  ]);
  const cardsInEcuador = [34, 41, 4, 32, 13, 11].map((provider) => `1-${provider}-selectedCard`);
  expect(keys.slice(36, 43)).toEqual([...cardsInEcuador, '3-34-selectedCard']);
  expect(keys.at(-1)).toBe('tessal-pending-orderana');
  expect(keys).not.toContain('tessal-selected-country');
  expect(keys).not.toContain('tessal-magic-link');
});
