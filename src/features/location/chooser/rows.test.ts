/*
 * Checks getRows with a table in which each entry holds a situation and the exact rows expected
 * for it, order included.
 */
import { storeBuilders } from '@/builders/stores';
import { DELIVERY, PICK_UP } from '@/config/services';

import { getRows } from './rows';

const delivery = DELIVERY.catalogueId;
const pickup = PICK_UP.catalogueId;
const some = [storeBuilders.buildStore()];

// The second case fixes the order of the checks in getRows: a delivery with an empty store list
// still gets country and address, because the catalogue is looked at before the stores.
test.each([
  ['a delivery goes to an address in a country', { catalogueId: delivery }, ['country', 'address']],
  ['also where nobody cooks', { catalogueId: delivery, nearbyStores: [] }, ['country', 'address']],
  ['home asks only for the address', { catalogueId: pickup, comingFrom: 'Home' as const }, ['address']],
  [
    'a pick-up has all its choices',
    { catalogueId: pickup, nearbyStores: some },
    ['pickUpMode', 'pickUpTime', 'stores'],
  ],
  ['also before the restaurants are known', { catalogueId: pickup }, ['pickUpMode', 'pickUpTime', 'stores']],
  [
    'whoever keeps their place to themselves is asked for it',
    { catalogueId: pickup, isPlaceUnknown: true },
    ['pickUpMode', 'pickUpTime', 'address'],
  ],
  ['no restaurant, nothing to choose about it', { catalogueId: pickup, nearbyStores: [] }, ['stores']],
])('%s', (_name, situation, rows) => expect(getRows(situation)).toEqual(rows));
