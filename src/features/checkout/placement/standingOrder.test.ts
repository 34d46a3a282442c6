/*
 * Compares an order that already stands with the door and restaurant that are selected now, and
 * checks when the two count as different. The cases start from a record that matches the selection
 * and bend a part of it; the stores are set back before every test, so that no case depends on the
 * one before.
 */
import { type Order } from '@crunvo/records';

import { DELIVERY, PICK_UP } from '@/config/services';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { describeWay, isElsewhere } from './standingOrder';

const home = {
  ...{ mainStreet: 'Los Olivos', number: 'N35', secondaryStreet: 'Azuay', reference: '' },
  ...{ lat: -0.18065, lng: -78.4678 },
};

/** An order that stands, as its record tells, and the restaurant and door that are selected now. */
const orderOf = (record: object = {}, storeId = 101) =>
  ({
    allocation: 'DELIVERY',
    shippingAddress: home,
    shoppingCart: { stores: [{ storeId, storeName: 'Crunvo Centro' }] },
    ...record,
  }) as never as Order;
const collected = { allocation: 'PICKUP_TO_GO', shippingAddress: null };

// Everything matches at first: delivery, the same door, restaurant 101, and no restaurant that the
// customer has picked.
beforeEach(() => {
  useCataloguesStore.getState().setSelectedCatalogue(DELIVERY);
  useShippingAddressStore.setState({ selectedShippingAddress: home as never });
  useStoresStore.setState({ storeChoice: undefined });
  useCheckoutStore.setState({ agreedStoreId: 101 });
});

// The limit is 0.0001 degrees: a pin at -0.1817 is 0.00105 away from home and counts as moved,
// while a rounded -0.1807 is 0.00005 away and does not.
test.each<[string, Order, boolean]>([
  ['a house number was corrected since', orderOf({ shippingAddress: { ...home, number: 'N53' } }), true],
  ['the cross street was forgotten', orderOf({ shippingAddress: { ...home, secondaryStreet: '' } }), true],
  ['the pin was moved to another street', orderOf({ shippingAddress: { ...home, lat: -0.1817 } }), true],
  ['it is to be delivered now', orderOf(collected), true],
  [
    'its record spells the same door in another way',
    orderOf({ shippingAddress: { ...home, id: 7, reference: null, lat: '-0.1807', lng: '-78.46780' } }),
    false,
  ],
  ['its record leaves the door out', orderOf({ shippingAddress: null }), false],
  ['another restaurant serves the same door now', orderOf({}, 102), false],
])('of an order for a door: %s', (_name, order, expected) => {
  expect(isElsewhere(order)).toBe(expected);
});

// The same record from restaurant 102 passes in the table above, where nobody has chosen; the
// choice alone turns the answer.
test('a restaurant that its customer has chosen since is another one', () => {
  useStoresStore.setState({ storeChoice: 'CUSTOMER' });
  expect(isElsewhere(orderOf({}, 102))).toBe(true);
});

test('whoever collects their order reads in which restaurant, and no door', () => {
  useCataloguesStore.getState().setSelectedCatalogue(PICK_UP);
  expect([101, 102].map((storeId) => isElsewhere(orderOf(collected, storeId)))).toEqual([false, true]);
  expect(describeWay(orderOf(collected)).map(({ content }) => content)).toEqual(['Crunvo Centro']);
});
