/*
 * Covers amounts in both directions, written for customers and read from a field, along with the
 * saving between two prices. The chosen country is state of the module, shared by all these tests.
 */
import { t } from '@/i18n';

import {
  currencyFormatUtility,
  getPercentageDiffBetweenPrices,
  readTypedAmount,
  setCurrencyCountryUtility,
} from './money';

test('without a country, amounts follow the one that was chosen', () => {
  expect(currencyFormatUtility({ number: 4990 })).toBe('$ 4990.00');
  setCurrencyCountryUtility('CL');
  expect(currencyFormatUtility({ number: 4990 })).toBe('$ 4.990');
  // Puts the starting country back, since later calls without a country would otherwise follow CL.
  setCurrencyCountryUtility('EC');
});

test('a plain number can be read back', () => {
  expect(currencyFormatUtility({ number: 12_500, countryCode: 'CO', noSymbol: true })).toBe('12500');
});

test('an amount that never came is not shown as 0', () => {
  expect(currencyFormatUtility({ number: undefined, noSymbol: true })).toBe(t('common.notAvailable'));
  expect(currencyFormatUtility({ number: NaN })).toBe(t('common.notAvailable'));
});

// 2500 saved of 10000 is 25. A previous price of 0 gives null before anything is divided by it.
test.each([
  [10_000, 7500, '25'],
  [10, 10, '0'],
  [7500, 10_000, null],
  [0, 10, null],
  [10, undefined, null],
])('from %p to %p saves %p percent', (previous, current, saving) => {
  expect(getPercentageDiffBetweenPrices(previous, current)).toBe(saving);
});

// In VE "1.250,5" becomes "1.250.5", and only the last mark stays. In AR the final ".00" goes
// first, then the other marks.
test.each([
  ['EC', '12,50', '12.50'],
  ['VE', '1.250,5', '1250.5'],
  ['EC', '12.', '12.'],
  ['CO', '5.000', '5000'],
  ['CL', '5.', '5'],
  ['AR', '5.000,00', '5000'],
  ['EC', 'diez', 'diez'],
] as const)('in %s, the typed amount "%s" is %s', (country, typed, expected) => {
  expect(readTypedAmount(typed, country)).toBe(expected);
});
