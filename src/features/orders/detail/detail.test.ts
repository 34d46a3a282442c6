/*
 * Tests the helpers behind the order detail without rendering anything: current step, progress
 * counts, pick-up time, totals, ticket rows, payment reference and ride map. `order` and `live`
 * cast partial objects to full records, so a case names only the fields it is about. The compiler
 * therefore does not notice a field that a helper needs and a case lacks. No test changes shared
 * data, so their order does not matter.
 */
import { type LiveOrderStep, type Order } from '@crunvo/records';

import { getItemListHelper, getPaymentReference } from './orderInfo';
import { getRideMap } from './status/rideMap';
import { getCurrentStep, getStepNumberHelper, getTotalStepsHelper } from './steps';
import { getOrderTotals } from './totals';
import { readPickupTime } from './useArrival';

/** Records of the back end come with gaps. */
const order = (record: object) => record as Order;
/**
 * The category defaults to a step under way; the cancelled courier passes 'DONE' instead.
 */
const live = (code: string, category = 'IN_PROGRESS') => ({ code, category }) as LiveOrderStep;

// The columns are the name, the record's code and category, the live step and the code expected.
// Together the cases say that a live step wins when it is ahead, that a record in 'DONE' ignores
// it, and that a cancellation still gets through.
test.each([
  ['the live step is first to know', 'ORDERED', 'IN_PROGRESS', live('ON_ROUTE'), 'ON_ROUTE'],
  ['without one, the record tells', 'ORDERED', 'IN_PROGRESS', undefined, 'ORDERED'],
  ['what is over stays over, whatever was left live', 'DISPATCHED', 'DONE', live('ON_ROUTE'), 'DISPATCHED'],
  [
    'a live step that stands still takes nobody back',
    'ON_ROUTE',
    'IN_PROGRESS',
    live('TO_ASSIGN'),
    'ON_ROUTE',
  ],
  ['nor from the kitchen to the till', 'TO_ASSIGN', 'IN_PROGRESS', live('ORDERED'), 'TO_ASSIGN'],
  ['a step that only the restaurant sees is none', 'ORDERED', 'IN_PROGRESS', live('RECEIVED'), 'ORDERED'],
  ['a courier can be called back', 'ON_ROUTE', 'IN_PROGRESS', live('CANCELED', 'DONE'), 'CANCELED'],
])('%s', (_name, code, stepCategory, liveStep, shown) => {
  expect(getCurrentStep(order({ step: { code }, stepCategory }), liveStep)?.code).toBe(shown);
});

test('bars stand for the stages that customers see', () => {
  // The 3 expected from five entries fits 'TO_DO', 'IN_PROGRESS' counted once, and 'DONE', with
  // the payment left out.
  const steps = ['PAYMENT_IN_PROGRESS', 'TO_DO', 'IN_PROGRESS', 'IN_PROGRESS', 'DONE'] as const;
  expect(getTotalStepsHelper(steps.map((category) => ({ category })))).toBe(3);
  expect(getTotalStepsHelper(undefined)).toBe(0);
  // `map` also passes the index and the array, so this short form holds only while the helper
  // ignores further arguments.
  expect(['ORDERED', 'ON_ROUTE', 'DISPATCHED', undefined].map(getStepNumberHelper)).toEqual([1, 2, 3, 1]);
});

// The hour after midnight is the edge case: 12:05 am has to become 00:05, not 12:05.
test.each([
  ['07:45 pm', '19:45'],
  ['12:05 am', '00:05'],
  ['soon', undefined],
  [null, undefined],
])('a pick-up promised for "%s" is due at %s', (text, time) => {
  expect(readPickupTime(text)?.format('HH:mm')).toBe(time);
});

/**
 * The ids 1 and 34 become one cart paid in cash and one paid by card, in that order.
 */
const [cash, card] = [1, 34].map((payment_method_id) => ({ paidPaymentMethods: [{ payment_method_id }] }));
const tax = { name: 'IGTF', value: 3 };
// An empty payment stands for an order nobody has paid yet. Chile treats it like cash, so 1235
// becomes 1240, while Venezuela does not and applies no tax.
test.each([
  ['Chile rounds cash', 'CL', cash, 1240, undefined],
  ['and what nobody has paid yet', 'CL', {}, 1240, undefined],
  ['but no card', 'CL', card, 1235, undefined],
  ['Venezuela taxes cash', 'VE', cash, 1235, [tax]],
  ['but neither cards nor what nobody has paid', 'VE', {}, 1235, undefined],
] as const)('%s', (_name, country, payment, total, taxes) => {
  // Both taxes are in each cart, so the cases also check that IVA is never listed as applied.
  const shoppingCart = { ...payment, billTotal: { total: 1235, taxes: [{ name: 'IVA', value: 1 }, tax] } };
  const totals = getOrderTotals(order({ shoppingCart }), false, country);
  expect([totals.total, totals.taxes?.appliedTaxes]).toEqual([total, taxes]);
});

test('a ticket shows what its order has, also when that is nothing', () => {
  const contents = (record?: Order) =>
    getItemListHelper(record, 'EC', undefined).map(({ content }) => content);
  // No order at all still gives four rows, and `' -  '` is what remains of a row whose parts are
  // missing.
  expect(contents()).toEqual(['', ' -  ', '', expect.any(String)]);
  const shippingAddress = { mainStreet: 'Av. Amazonas' };
  expect(contents(order({ allocation: 'DELIVERY', shippingAddress }))).toContain('Av. Amazonas');
});

/**
 * Shared by two cases. The second adds an empty list of paid methods, and that alone turns the
 * expected answer from the retry's reference into cash.
 */
const refused = { rejectedPaymentMethods: [{ payment_method_id: 34, lastRetry: { reference: 'R-1' } }] };
test.each([
  ['a refused card', refused, 'R-1'],
  ['cash after a refused card', { ...refused, paidPaymentMethods: [] }, 'Cash payment'],
  ['the machine at the door', { paidPaymentMethods: [{ payment_method_id: 10 }] }, 'Card at home'],
])('the payment of %s can be found again', (_name, shoppingCart, reference) => {
  expect(getPaymentReference(order({ shoppingCart }), 'EC')).toBe(reference);
});

test('a ride is shown with both its ends, or not at all', () => {
  // Coordinates come as strings and as numbers, so the helper has to cope with both.
  const stores = [{ additionalInfo: { latitude: '-0.2', longitude: -78.4 } }];
  const ride = (lat: number | string) =>
    getRideMap(order({ shoppingCart: { stores }, shippingAddress: { lat, lng: '-78.6' } }), false)?.region;
  // The centre lies midway between the ends: (-0.2 + -0.1) / 2 = -0.15. The ends are 0.2 apart in
  // longitude, and the expected 0.32 is 1.6 times that, which leaves a margin around them.
  expect(ride('-0.1')?.latitude).toBeCloseTo(-0.15);
  expect(ride('-0.1')?.longitudeDelta).toBeCloseTo(0.32);
  // A latitude of 0 counts as missing, so there is no region.
  expect(ride(0)).toBeUndefined();
});
