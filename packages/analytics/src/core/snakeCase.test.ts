/*
 * Pins down the exact keys that back ends receive, odd splits included, since a changed key would
 * arrive there as another field.
 */
import { eventParamsToSnakeCase } from './snakeCase';

test.each([
  ['userId', 'user_id'],
  ['QRCode', 'qr_code'],
  ['storeId2Name', 'store_id2_name'],
  ['versionSDK', 'version_sdk'],
  ['userIDs', 'user_i_ds'],
  ['ABC123', 'abc123'],
  ['_id', 'id'],
  ['Content-Type', 'content_type'],
  ['precio_año', 'precio_a_o'],
  ['-', ''],
])('%s is sent as "%s"', (key, sent) => {
  // The inner `asIs` shows that only the outer key is rewritten.
  expect(eventParamsToSnakeCase({ [key]: { asIs: 1 } })).toEqual({ [sent]: { asIs: 1 } });
});

test('of two names for one key, the later one is sent', () => {
  expect(eventParamsToSnakeCase({ storeId: 1, store_id: 2 })).toEqual({ store_id: 2 });
});
