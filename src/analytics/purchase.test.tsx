/*
 * Plays a whole purchase through the analytics functions and checks what each outside service
 * hears of it. `beforeAll` fills the stores and renders a small layout, which starts the providers
 * and hands them the Segment client; `buy` then reports the steps, and `listen` returns the events
 * caught by the replaced `fetch` since the last call. The tests compare order, amounts and the
 * behaviour when a service throws or never answers. They share one set of providers, so the active
 * vendor and the errors already reported carry over from test to test.
 */
import { addLine, buildCart } from '@crunvo/cart-engine';
import { type ConfiguredProduct } from '@crunvo/products';
import { type Category, type Store } from '@crunvo/records';
import { render } from '@testing-library/react-native';
import { type PropsWithChildren, useState } from 'react';

import { DELIVERY, PICK_UP } from '@/config/services';
import { useAuthStore } from '@/stores/useAuthStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { SegmentClientContext } from './segmentClient';
import { hearServices, type Told } from './services.fixture';
import * as analytics from '.';

/**
 * The name must begin with `mock`: Jest lifts `jest.mock` above the other code and lets its
 * factory use outer variables only with that prefix.
 */
let mockFailure: Error | undefined;
// Only Facebook and Braze can be made to fail; Firebase and Segment keep their real sinks, so they
// show whether events still arrive.
jest.mock('@/platform/eventSinks', () => {
  const sinks = jest.requireActual('@/platform/eventSinks');
  const failing = (calls: Record<string, (...args: unknown[]) => void>) =>
    Object.fromEntries(
      Object.entries(calls).map(([name, call]) => [
        name,
        (...args: unknown[]) => {
          // Looked up at each call, not when the sinks are wrapped. The providers take their
          // functions once, on loading, and a test must still be able to switch the failure on
          // later.
          if (mockFailure) throw mockFailure;
          call(...args);
        },
      ]),
    );
  return { ...sinks, facebookEvents: failing(sinks.facebookEvents), braze: failing(sinks.braze) };
});
// The same uid goes into `useAuthStore` below, so both sources agree on a signed-in user, which
// the expected `user_type` 'Registered' relies on.
jest.mock('@/platform/identity', () => ({
  getCurrentUser: () => ({ uid: 'ana', email: 'ana@example.com', isAnonymous: false }),
}));

/**
 * Registers its own `beforeEach` here, ahead of the one below. Jest runs them in that order, so
 * `fetch` is already replaced when `listen` is first called.
 */
const { answer, listen } = hearServices();

const store = { storeId: 10, storeName: 'Norte', country: { id: '1', name: 'ECUADOR' } } as Store;
const category: Category = { categoryId: 3, name: 'Combos', displayInMenu: true, images: [] };
/**
 * Without taxes gross equals net, which keeps the sums easy to follow. A `priceBeforeSale` of 0 is
 * the default; the combo alone has one, 6.5, and it comes back in `previous_prices`.
 */
const price = (netPrice: number, priceBeforeSale = 0) => ({
  NORMAL: { category: 'NORMAL' as const, netPrice, grossPrice: netPrice, taxes: [], priceBeforeSale },
});
const product: ConfiguredProduct = {
  productId: '7',
  name: 'Combo',
  description: '',
  images: [],
  prices: price(5, 6.5),
  attributes: { externalId: 'POS7', showInMenu: true },
  available: true,
  questions: [],
  maxAmountForSale: 0,
  amount: 1,
  category,
  questionsAndAnswers: [
    {
      questionId: '1',
      name: 'Extras',
      description: '',
      min: 0,
      max: 2,
      type: null,
      answers: [
        {
          productId: '70',
          name: 'Queso',
          images: [],
          prices: price(1),
          type: 'MODIFIER',
          renderType: null,
          questions: [],
          amount: 1,
          priceCategory: 'NORMAL',
          comment: '',
          questionsAndAnswers: [],
        },
      ],
    },
  ],
};
const link = { origin: 'social', campaign: 'friday', medium: 'post' };

/**
 * The provider has no client on the first drawing. `useSetupAnalytics` puts it into state, the
 * context changes, and `Navigator` passes its methods on to the Segment provider.
 */
function Layout({ children }: PropsWithChildren) {
  const [client, setClient] = useState<analytics.SegmentClient>();
  analytics.useSetupAnalytics(setClient);
  return <SegmentClientContext value={client}>{children}</SegmentClientContext>;
}
function Navigator() {
  analytics.useSegmentHandOver();
  return null;
}

/** From the product to the paid order, as the screens report it. */
function buy(workflow: string) {
  // Read at the time of the call, so the 'new' set in `beforeAll` comes out as `user_type2`.
  const { visitorType, previousWorkflow } = useGlobalStore.getState();
  const empty = buildCart(
    { channelId: 1, latitude: 0, longitude: 0, shippingCost: { total: 1.5 } },
    new Date(),
  );
  const added = { product, amount: 2, workflow, category, ...store };
  const context = { visitorType, previousWorkflow, deepLinkCollectionParams: link };

  analytics.logAddProductToCartUtility({ ...added, store, isCoupon: false });
  analytics.logAddToCart2({ ...added, ...context });
  analytics.logBrazeAddToCartUtility(product, store, empty.id, false, workflow, empty);

  // One unit costs 5 plus 1 for the extra, so two make 12, and the cart's shipping of 1.5 brings
  // the total to 13.5.
  const shoppingCart = addLine(empty, product, { amount: 2, store }, new Date().toISOString());
  analytics.logInitiateCheckoutUtility({ shoppingCart, workflow, ...context });
  analytics.logBrazeBeginCheckoutUtility(shoppingCart, workflow, undefined, link);
  analytics.logPurchaseAttemptUtility(shoppingCart, 1, workflow);
  // The total is written out here, not read from the cart: change it along with the prices.
  analytics.logSetPaymentInfoUtility(1, 13.5);

  const purchase = {
    shoppingCart,
    selectedPaymentMethodId: 1,
    isRepeatingOrder: false,
    authenticationType: analytics.getUserAuthenticationType(),
  };
  // The order id is a number here and a string for Braze below; the tests expect 99 as a number
  // from Facebook and Segment.
  analytics.logPurchaseSuccessUtility({ ...purchase, ...context, orderId: 99, fulfillmentType: workflow });
  analytics.logBrazePurchaseUtility({ ...purchase, orderId: '99', workflow });
}

/** What each step of `buy` is called by Facebook, Firebase and Segment. */
const steps = [
  ['fb_mobile_add_to_cart', 'add_to_cart', 'Product Added'],
  ['add_to_cart_2', 'add_to_cart_2', 'add_to_cart_2'],
  ['fb_mobile_initiated_checkout', 'begin_checkout', 'Initiate Checkout'],
  ['begin_checkout_2', 'begin_checkout_2', 'begin_checkout_2'],
  ['PurchaseAttempt', 'purchase_attempt', 'Purchase Attempt'],
  ['fb_mobile_add_payment_info', 'add_payment_info', 'Set Payment Info'],
  ['ul_purchase', 'ul_purchase', 'ul_purchase'],
  ['logPurchase', 'purchase', 'Order Completed'],
  ['purchase_2', 'purchase_2', 'purchase_2'],
  ['purchase_item', 'purchase_item', 'purchase_item'],
];
/**
 * Picks one column of the table: 0 is Facebook, 1 Firebase, 2 Segment.
 */
const stepsFor = (service: number) => steps.map((names) => names[service]);
/**
 * Stays undefined for a service that heard nothing, since `listen` has no entry for it. An empty
 * list would not equal the undefined expected for Segment in Argentina.
 */
const names = (told?: Told[]) => told?.map(({ name }) => name);

beforeAll(() => {
  useAuthStore.setState({ uid: 'ana', isAnonymous: false });
  useStoresStore.getState().setSelectedStore(store);
  useGlobalStore.getState().setVisitorType('new');
  render(
    <Layout>
      <Navigator />
    </Layout>,
  );
});
// Throws away what the rendering or an earlier test left behind, so that each test hears its own
// events only.
beforeEach(async () => {
  await listen();
  mockFailure = undefined;
});

// Segment's provider lists the vendors 1, 4 and 7, so vendor 10 leaves it silent while the others
// hear everything. Delivery ends with 'Subscribe' at Facebook, pick-up with 'StartTrial'.
test.each([
  ['Ecuador', '1', DELIVERY.name, 'Subscribe', stepsFor(2)],
  ['Argentina, which Segment leaves out,', '10', PICK_UP.name, 'StartTrial', undefined],
])('a purchase in %s is told step by step', async (_country, vendor, workflow, ownOfFacebook, ofSegment) => {
  analytics.updateActiveVendor(vendor);
  buy(workflow);
  const { facebookEvents, firebaseAnalytics, segment, braze } = await listen();

  // Order counts as well as content: Facebook's own event has to come after the ten steps.
  expect(names(facebookEvents)).toEqual([...stepsFor(0), ownOfFacebook]);
  expect(names(firebaseAnalytics)).toEqual(stepsFor(1));
  expect(names(segment)).toEqual(ofSegment);
  expect(names(braze)).toEqual(['add_to_cart', 'initiated_checkout', 'logPurchase']);
});

test('two combos of 5 with an extra for 1 and a delivery for 1.5 are worth that everywhere', async () => {
  analytics.updateActiveVendor('1');
  buy(DELIVERY.name);
  const heard = await listen();
  // Takes the first event of that name. If none was heard the payload is undefined and the match
  // fails.
  const told = (service: string, name: string) =>
    heard[service]?.find((event) => event.name === name)?.payload;

  expect(told('firebaseAnalytics', 'add_to_cart')).toMatchObject({
    value: 12,
    items: [{ item_id: '7', quantity: 2, price: 6 }],
  });
  expect(told('facebookEvents', 'logPurchase')).toMatchObject({ amount: 13.5, currency: 'USD' });
  expect(told('facebookEvents', 'Subscribe')).toMatchObject({
    value: 13.5,
    shipping: 1.5,
    transaction_id: 99,
  });
  // `revenue` leaves the delivery out, 12, while `total` includes it, 13.5.
  expect(told('segment', 'Order Completed')).toMatchObject({ total: 13.5, revenue: 12, order_id: 99 });
  expect(told('segment', 'purchase_2')).toMatchObject({
    cross_sell_complement_list: '["Queso"]',
    cross_sell_complement_value: 2,
    previous_prices: '[6.5]',
    user_type: 'Registered',
    user_type2: 'new',
  });
  // Braze gets the price of one unit as a string, next to the quantity: 6 times 2, without
  // delivery.
  expect(told('braze', 'logPurchase')).toMatchObject({ productId: 'Combo', price: '6', quantity: 2 });
});

// Sets no vendor and relies on the '1' from the test before, without which Segment would stay
// silent.
test('services that break keep no event from the others, and are reported once', async () => {
  mockFailure = new Error('SDK is not ready');
  buy(DELIVERY.name);
  buy(DELIVERY.name);
  const { firebaseAnalytics, segment, errors } = await listen();
  expect(names(firebaseAnalytics)).toEqual([...stepsFor(1), ...stepsFor(1)]);
  expect(names(segment)).toEqual([...stepsFor(2), ...stepsFor(2)]);
  // Two services fail throughout two purchases, yet one report is left, because errors are told
  // apart by their text alone. That memory outlasts a test: another one throwing the same text
  // would hear no error.
  expect(errors).toEqual([
    { name: 'Send event', payload: expect.objectContaining({ message: 'SDK is not ready' }) },
  ]);
});

test('a service that never answers holds up neither the customer nor the others', async () => {
  // Lasts for this test only, as the fixture resets `answer` before each one.
  answer.mockImplementation((service) => (service === 'segment' ? new Promise(() => {}) : { status: 204 }));
  buy(DELIVERY.name);
  expect(names((await listen()).firebaseAnalytics)).toEqual(stepsFor(1));
  // The second purchase shows that the unanswered request does not block later sendings either.
  buy(DELIVERY.name);
  expect(names((await listen()).firebaseAnalytics)).toEqual(stepsFor(1));
});

test("what can't be worked out is lost to the services only", async () => {
  // Without a cart the event's details can't be built. The error must stop inside the function and
  // turn up as a single report.
  expect(() => analytics.logPurchaseAttemptUtility(undefined as never, 1)).not.toThrow();
  expect((await listen()).errors).toHaveLength(1);
});
