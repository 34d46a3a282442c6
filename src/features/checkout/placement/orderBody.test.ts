/*
 * Checks what the builders make of the stores: the payment of a retry, the pickup time, the
 * invoice's customer, and the description that tells whether a waiting order still fits. Each test
 * starts from the same state, a customer with an account in Ecuador at a frozen hour, changes the
 * stores it is about and then calls a builder. The stores outlive a test, so whatever the setup
 * doesn't put back must be set by the test that needs it.
 */
import { buildCart } from '@crunvo/cart-engine';
import { type Cart, type CountryCode } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { PICK_UP } from '@/config/services';
import { writeText } from '@/platform/storage';
import { useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { buildOrderPayload, buildRetryOrderPayload, describeChoices } from './orderBody';

/** Only its delivery costs something. */
const cartOf = (total: number): Cart =>
  buildCart({ channelId: 1, shippingCost: { total }, latitude: 1, longitude: 1 }, new Date());

const circumstances = { taxes: undefined, invoiceSettings: undefined, billingId: undefined };
const enter = (code: CountryCode) =>
  useCountriesStore
    .getState()
    .setSelectedCountry(CONSTANTS.TESSAL.COUNTRIES.find((country) => country.code === code));

beforeEach(() => {
  // Months count from 0, so 11 is December. The clock stands still at 13:50, while nextTick and
  // setImmediate stay real for asynchronous work that relies on them.
  jest.useFakeTimers({ now: new Date(2026, 11, 23, 13, 50), doNotFake: ['nextTick', 'setImmediate'] });
  [useCataloguesStore, useCheckoutStore, usePaymentsStore].forEach((store) => store.getState().reset());
  enter('EC');
  useAuthStore.setState({ uid: 'ana', isAnonymous: false });
  useShippingAddressStore.setState({ selectedShippingAddress: { id: 5 } as never });
});
afterEach(() => jest.useRealTimers());

// The columns are name, country, payment choice, checkout values, cart total and expected payment.
// In Chile 7345 in cash becomes 7350, and the tip of 500 is left out. The card pays 12.5 + 1 =
// 13.5, and its cash amount is 0 although 20 was typed.
test.each<[string, CountryCode, object, object, number, object]>([
  [
    'cash with change',
    'EC',
    { selectedPaymentMethodId: 1 },
    { customerCashAmount: '20' },
    12.5,
    { paymentMethodId: 1, paymentAmount: 12.5, customerCashAmount: 20 },
  ],
  [
    'Chilean cash, in whole coins and without a tip',
    'CL',
    { selectedPaymentMethodId: 1 },
    { customerCashAmount: '10000', tipAmount: 500 },
    7345,
    { paymentMethodId: 1, paymentAmount: 7350, customerCashAmount: 10000 },
  ],
  [
    'a card under the name of its provider',
    'EC',
    { selectedPaymentMethodId: 2, selectedPaymentProviderId: 41 },
    { customerCashAmount: '20', tipAmount: 1 },
    12.5,
    { paymentMethodId: 41, paymentAmount: 13.5, customerCashAmount: 0 },
  ],
])('%s', (_name, code, payments, checkout, total, expected) => {
  enter(code);
  usePaymentsStore.setState(payments);
  useCheckoutStore.setState(checkout);
  expect(buildRetryOrderPayload({ id: 7 }, { cart: cartOf(total), taxes: undefined })).toMatchObject({
    orderId: 7,
    ...expected,
  });
});

test('whoever collects their order at once comes when it is cooked, gives no tip and has no address', async () => {
  useCataloguesStore.getState().setSelectedCatalogue(PICK_UP);
  // The cooking time is text and is added to the frozen clock: 13:50 and 15 minutes make 14:05.
  useStoresStore.setState({ selectedStore: { cookTime: '15' } as never });
  useCheckoutStore.setState({ tipAmount: 1 });
  const order = await buildOrderPayload({ ...circumstances, cart: cartOf(5) });
  expect(order).toMatchObject({
    allocation: 'PICKUP_TO_GO',
    pickup: { forNow: true, scheduleTime: '2026-12-23 14:05:00' },
  });
  // toMatchObject passes over additional fields, so their absence needs lines of its own. The tip
  // of 1 and address 5 are both in the stores and would be sent with a delivery.
  expect(order).not.toHaveProperty('tip');
  expect(order).not.toHaveProperty('shippingAddressByUserId');
});

test.each([
  ['always, where only they get one', true, false, 'false', 9],
  ['when they want it, where end consumers get one', true, true, 'true', 9],
  ['not when they do not want it', true, true, 'false', undefined],
  ['not where there are none', false, false, 'true', undefined],
])(
  'an invoice names the customer %s',
  async (_name, allowInvoicing, allowEndConsumerInvoicing, wanted, id) => {
    await writeText(CONSTANTS.STORAGE.WANT_BILLING_INFO, wanted);
    // With no billing record selected, the id can only come from billingId, the one from when the
    // placement began.
    useBillingDataStore.setState({ selectedBillingData: undefined });
    const invoiceSettings = { allowInvoicing, allowEndConsumerInvoicing, showBusinessInvoicing: false };
    const order = await buildOrderPayload({
      ...circumstances,
      cart: cartOf(5),
      invoiceSettings,
      billingId: 9,
    });
    expect(order.billingDataByUserId).toBe(id);
  },
);

const home = { id: 5, mainStreet: 'Los Olivos', number: 'N35', lat: -0.18, lng: -78.48, default: true };
const invoice = { id: 9, name: 'Ana Mora', document: '1710034065', email: 'ana@example.com' };

// The last row changes only what the description leaves out or evens out: default and updatedAt
// aren't part of it, "-0.180" is read as the number -0.18, and null, empty and absent all become
// "".
test.each<[string, object, object, boolean]>([
  ['a corrected house number makes a new order', { number: 'N36' }, {}, true],
  ['a corrected invoice makes a new order', {}, { document: '1710034065001' }, true],
  [
    'addresses that were only read again leave the order that waits',
    { default: false, updatedAt: '2026-12-23', reference: null, lat: '-0.180' },
    { default: true, phone: '' },
    false,
  ],
])('%s', async (_name, address, billing, isNew) => {
  // These settings name the customer whatever the device has stored, as the first invoice row
  // above shows. Without a named customer the corrected document would not be described.
  const invoiceSettings = {
    allowInvoicing: true,
    allowEndConsumerInvoicing: false,
    showBusinessInvoicing: false,
  };
  const cart = cartOf(5);
  // The body holds only the ids, which stay 5 and 9. The corrections are read from the stores, so
  // both must be set before the description is made, and the two calls must follow one another.
  const choose = async (shippingAddress: object, billingData: object) => {
    useShippingAddressStore.setState({ selectedShippingAddress: shippingAddress as never });
    useBillingDataStore.setState({ selectedBillingData: billingData as never });
    return describeChoices(cart, await buildOrderPayload({ ...circumstances, cart, invoiceSettings }));
  };
  const before = await choose(home, invoice);
  const after = await choose({ ...home, ...address }, { ...invoice, ...billing });
  expect(after !== before).toBe(isNew);
});
