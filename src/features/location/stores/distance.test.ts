/*
 * Runs each distance through the translated text, whose own words are taken from t with blank
 * placeholders.
 */
import { t } from '@/i18n';

import { getDistance } from './distance';

test.each([
  [0.35, '350m'],
  [0.57, '570m'],
  [0.0125, '12.5m'],
  [1, '1km'],
  [2.4, '2.4km'],
])('%s kilometres read %s', (kilometres, text) =>
  expect(t('stores.nearYou', getDistance(kilometres))).toBe(
    `${text} ${t('stores.nearYou', { distance: '', unit: '' }).trim()}`,
  ),
);
