/*
 * Checks prices as text where rounding or grouping could go wrong: halves move away from zero, so
 * -2500.5 reads -2.501, and dollar amounts such as 1234.50 get no thousands separator.
 */
import { type CountryCode } from '@crunvo/records';

import { writePrice } from './currencies';

test.each<[CountryCode, number, string]>([
  ['EC', 1234.5, '$ 1234.50'],
  // As a binary fraction it is a little less than that.
  ['EC', 1.005, '$ 1.01'],
  ['VE', 12.5, 'REF 12.50'],
  ['CO', 999, '$ 999'],
  ['CO', 12_500, '$ 12.500'],
  ['CO', 123_456, '$ 123.456'],
  ['CO', 1_234_567_890, '$ 1.234.567.890'],
  ['CO', -2500.5, '$ -2.501'],
  ['CL', 15_990.4, '$ 15.990'],
  ['AR', 15_999.5, '$ 16.000'],
])('in %s %d reads "%s"', (countryCode, amount, text) => {
  expect(writePrice(countryCode, amount)).toBe(text);
});
