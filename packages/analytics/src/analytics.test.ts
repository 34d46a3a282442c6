/*
 * Tests the analytics package from its public entry to the calls that its back ends receive.
 * Facebook, Firebase and Segment get SDKs that only write down who was called and with what, in
 * one shared list, and `fetch` does the same for the relay. `load` gives a fresh copy of the
 * package, since its setup may happen once per copy; `start` also sets it up and then empties the
 * list. A test logs an event and compares the list with the exact calls it expects, their order
 * included.
 */
import { type CartContents } from '@crunvo/cart-engine';
import { type CartStore } from '@crunvo/records';

import { type AnalyticsConfig } from './core/setup';
import type * as analyticsPackage from '.';

/**
 * A type import loads nothing, so the package first runs inside `load`.
 */
type Package = typeof analyticsPackage;
type FacebookSettings = Partial<ConstructorParameters<Package['Providers']['FacebookPixel']>[0]>;

/** What the back ends were told, in order: who, and what. */
let received: unknown[][];
/**
 * `hear('firebase')('login', data)` adds `['firebase', 'login', data]`. The list is looked up at
 * each call, so it may be replaced between tests. `void` keeps the length that `push` returns from
 * reaching the package.
 */
const hear =
  (who: string) =>
  (...what: unknown[]) =>
    void received.push([who, ...what]);
/**
 * Returns a promise, as Segment's calls do here, but the entry is written at once, before anything
 * is awaited. Tests can therefore look at the list right after the event.
 */
const hearLater =
  (who: string) =>
  async (...what: unknown[]) =>
    hear(who)(...what);

/**
 * Leaves the name out and keeps the arguments of each call. `[[]]` thus means one call without
 * arguments, and `[]` no call.
 */
const told = (who: string) => received.filter(([name]) => name === who).map(([, ...what]) => what);

/**
 * Made once for all tests; the reset before each one forgets the calls of the last.
 */
const printWarning = jest.spyOn(console, 'warn');
const printError = jest.spyOn(console, 'error');

beforeEach(() => {
  received = [];
  printWarning.mockReset();
  printError.mockReset();
  // No request leaves the machine. Each is written down under 'relay' and then refused with a 500,
  // whose message a later test expects to be printed.
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, request) => {
    hear('relay')(address, request?.headers, JSON.parse(String(request?.body)));
    return Response.json({ status: 'error', message: 'No such data set' }, { status: 500 });
  });
});

/** The package as a new start of the app finds it: its state lasts as long as the process. */
function load(facebookSettings: FacebookSettings = {}) {
  // Has to come before the package is required, or the copy that is already set up would be handed
  // out again.
  jest.resetModules();
  const analytics = jest.requireActual<Package>('.');
  const { FacebookPixel, GoogleAnalytics, Segment } = analytics.Providers;
  const client = {
    track: hearLater('track'),
    screen: hearLater('screen'),
    identify: hearLater('identify'),
    reset: hearLater('reset'),
  };
  // The settings of a test come last, so they can replace even the SDK.
  const facebook = new FacebookPixel({
    name: 'Facebook',
    sdk: { initialize: hear('initialize'), logEvent: hear('facebook'), logPurchase: hear('purchase') },
    ...facebookSettings,
  });
  const firebase = new GoogleAnalytics({
    name: 'Firebase',
    vendors: ['1', '10'],
    userId: 'provider-user',
    sdk: { logEvent: hear('firebase') },
  });
  // Writes down the options and then gives the client back, as the value after the comma is what
  // counts.
  const segment = new Segment({
    name: 'Segment',
    vendors: [],
    writeKey: 'key',
    sdk: { createClient: (options) => (hear('createClient')(options), client) },
  });
  // Hands the client's four calls to the provider itself, the same way in which a later test swaps
  // `track` for one that fails.
  segment.updateConfig(client);
  return { ...analytics, facebook, firebase, segment };
}

/**
 * A test's own `config` wins over these defaults. The list is emptied after the setup, so tests
 * see the calls of their events and not `initialize` or `createClient`.
 */
function start(config: Partial<AnalyticsConfig> = {}, facebookSettings?: FacebookSettings) {
  const analytics = load(facebookSettings);
  const { facebook, firebase, segment } = analytics;
  analytics.initAnalytics({ providers: [facebook, firebase, segment], activeVendor: -1, ...config });
  received = [];
  return analytics;
}

/**
 * The numbers to remember: two pieces at 12.5 make 25, and with the cart's shipping of 3 a
 * purchase comes to 28. There is a price for 'NORMAL' only.
 */
const product = {
  productId: '7',
  name: 'Combo',
  prices: { NORMAL: { category: 'NORMAL' as const, netPrice: 12.5, grossPrice: 12.5, taxes: [] } },
  amount: 2,
  priceCategory: 'NORMAL' as const,
};
const store = { storeId: 5, storeName: 'Norte' };
const shoppingCart: CartContents = {
  stores: { 5: { ...store, products: { line: product } } as unknown as CartStore },
  shippingCost: { total: 3 },
};
/**
 * What each event carries unless a test changes it. The caller's fields are spread around it in
 * the expectations.
 */
const meta = { vendor_id: -1, platform: 'android', version_sdk: '0.3.0-canary.121' };

describe('what is sent', () => {
  // The vendor is set by its id alone, so the metadata has no name for it, and still 'Another
  // vendor' must not get through. `toEqual` treats a field that is undefined like one that is
  // missing. The caller's value of 1 stays.
  test('the metadata wins over the caller, even without a value, and the caller over what is worked out', () => {
    const { events, updateActiveVendor } = start();
    updateActiveVendor('1');
    events.product.logProductImpression({ product, value: 1, vendorName: 'Another vendor' });
    expect(told('firebase')).toEqual([
      [
        'product_impression',
        {
          ...meta,
          vendor_id: '1',
          vendor_name: undefined,
          value: 1,
          product_id: '7',
          product_name: 'Combo',
          currency: 'USD',
          user_id: 'provider-user',
          tessal_event: 'productImpression',
        },
      ],
    ]);
  });

  // Both undefined and null fall back to what the provider was given: its user and the currency
  // 'COP'. Only a real value of the event's own wins.
  test.each([
    [undefined, 'provider-user', 'COP'],
    [null, 'provider-user', 'COP'],
    ['own', 'own', 'own'],
  ])('an event with %s as its user and currency has %s and %s', (own, user_id, currency) => {
    const { events, firebase } = start();
    firebase.updateConfig({ currency: 'COP' });
    events.payment.logSetPaymentInfo({ userId: own, currency: own });
    expect(told('firebase')).toEqual([
      ['add_payment_info', { ...meta, tessal_event: 'setPaymentInfo', user_id, currency }],
    ]);
  });

  // The category of the sale goes before that of the product. Sold for points, the same 12.5 moves
  // from `price` to `points`; 'SUGGESTED' has no price in the product, so both are 0.
  test.each([
    ['NORMAL', undefined, { price: 12.5, points: 0 }],
    ['NORMAL', 'POINTS', { price: 0, points: 12.5 }],
    ['SUGGESTED', undefined, { price: 0, points: 0 }],
  ] as const)('a product priced as %s and sold for %s counts as %j', (own, priceCategory, expected) => {
    const { events } = start();
    events.shoppingCart.logAddProductToCart({
      product: { ...product, priceCategory: own },
      priceCategory,
      store,
    });
    expect(told('track')).toEqual([['Product Added', expect.objectContaining({ ...expected, store_id: 5 })]]);
  });

  // Facebook and Firebase report 28 with the shipping, and Segment splits it into a total of 28
  // and a revenue of 25. `fb_num_items` is 1 because it counts the lines of the cart, not the two
  // pieces. The whole list is compared, so an additional `logEvent` to Facebook would fail the
  // test.
  test('a purchase reaches each back end in its own form, Facebook by its purchase call only', () => {
    const { events } = start();
    events.purchase.logPurchaseSuccess({ shoppingCart, orderId: 9 });
    const common = { ...meta, tessal_event: 'purchaseSuccess', points: 0 };
    expect(received).toEqual([
      [
        'purchase',
        28,
        'USD',
        { ...common, fb_content_id: 9, fb_contents_id: '7', fb_contents: 'Combo:12.5', fb_num_items: 1 },
      ],
      [
        'firebase',
        'purchase',
        {
          ...common,
          user_id: 'provider-user',
          transaction_id: 9,
          items: [{ item_id: '7', item_name: 'Combo', quantity: 2, price: 12.5, currency: 'USD' }],
          currency: 'USD',
          value: 28,
          shipping: 3,
          tax: 0,
        },
      ],
      [
        'track',
        'Order Completed',
        {
          ...common,
          order_id: 9,
          products: [{ product_id: '7', name: 'Combo', price: 12.5 }],
          currency: 'USD',
          total: 28,
          revenue: 25,
          shipping: 3,
          tax: 0,
        },
      ],
    ]);
  });

  // 'menu' is replaced by 'product', while an empty text is sent as it is.
  test('a content type gives way to the fixed one only when it holds something', () => {
    const { events } = start();
    events.product.logSelectProduct({ product, contentType: 'menu' });
    events.product.logSelectProduct({ product, contentType: '' });
    expect(told('firebase')).toEqual([
      ['select_content', expect.objectContaining({ content_type: 'product' })],
      ['select_content', expect.objectContaining({ content_type: '' })],
    ]);
  });

  // The caller's 'mine' is dropped, and each back end has its own spelling of the mark. Facebook's
  // last argument is the value of the event, which a custom event without products lacks.
  test('a custom event keeps its name and says that it is one', () => {
    const { events } = start();
    events.logCustomEvent('sing_up_start', { tessalEvent: 'mine' });
    expect(received).toEqual([
      ['facebook', 'sing_up_start', { ...meta, tessal_event: 'CustomEvent' }, undefined],
      ['firebase', 'sing_up_start', { ...meta, tessal_event: 'custom_event', user_id: 'provider-user' }],
      ['track', 'sing_up_start', { ...meta, tessal_event: 'Custom Event' }],
    ]);
  });
});

describe("Segment's user and screens", () => {
  // The name of the event fills a gap only: a null in `identify` counts as an answer and is kept.
  test.each([
    ['the name in the event', { id: 'u1' }, { id: 'u1', name: 'Ana' }],
    ['their own, even if that is null', { id: 'u1', name: null }, { id: 'u1', name: null }],
  ])('whoever signs in is known by %s', (_case, identify, traits) => {
    const { events } = start();
    events.auth.logSignIn({ name: 'Ana', identify });
    // The first two entries belong to Facebook and Firebase, which are told before Segment.
    expect(received.slice(2)).toEqual([
      ['track', 'Signed In', { ...meta, tessal_event: 'signIn', username: 'Ana' }],
      ['identify', 'u1', traits],
    ]);
    // What is meant for Segment's `identify` must not travel on to Firebase.
    expect(told('firebase')).toEqual([['login', expect.not.objectContaining({ identify })]]);
  });

  // Segment gets the screen through `screen` and not through `track` as well, so the one tracked
  // event is the sign-out.
  test('signing out forgets the user, and a screen is shown under its own name', () => {
    const { events } = start();
    events.auth.logSignOut();
    events.other.logScreenView({ screenName: 'Menu', userId: 'u1' });
    expect(told('reset')).toEqual([[]]);
    expect(told('screen')).toEqual([['Menu', { ...meta, tessal_event: 'screenView', user_id: 'u1' }]]);
    expect(told('track')).toHaveLength(1);
  });

  test.each([
    [true, [['Offline']]],
    [false, []],
  ])('with debug %s, a failed call prints %j', async (debug, printed) => {
    const { events, segment } = start({ debug });
    segment.updateConfig({ track: async () => Promise.reject(new Error('Offline')) });
    events.settings.logViewSettings();
    // The failure is handled in promise callbacks, which run before `setImmediate` fires. Without
    // this wait the list of printed errors would still be empty.
    await new Promise(setImmediate);
    expect(printError.mock.calls).toEqual(printed);
  });
});

describe('the two ways to Facebook', () => {
  const conversionsApiConfig = {
    apiURL: 'https://back.end',
    authToken: 'Bearer x',
    advertiserTrackingEnabled: false,
  };

  // `isTrackingAllowed` decides whether the SDK is called; with it on, `withConversionsAPI`
  // changes only the names and the form of the record. With both off, Facebook hears nothing.
  test.each([
    ['the SDK', true, false, 'facebook', 'fb_mobile_add_to_cart', { fb_content_id: '7', value: 1 }],
    [
      'the SDK in the form of the relay',
      true,
      true,
      'facebook',
      'AddToCart',
      { content_ids: ['7'], value: 1 },
    ],
    ['nobody', false, false, 'nobody', '', {}],
  ])('%s is told', (_name, isTrackingAllowed, withConversionsAPI, channel, name, record) => {
    const { events } = start({}, { isTrackingAllowed, withConversionsAPI, conversionsApiConfig });
    events.shoppingCart.logAddProductToCart({ product, store, value: 1 });
    const toFacebook = received.filter(([who]) => who !== 'firebase' && who !== 'track');
    // The record keeps the caller's value of 1, but the argument after it is the worked out 12.5.
    expect(toFacebook).toEqual(
      channel === 'nobody' ? [] : [[channel, name, expect.objectContaining(record), 12.5]],
    );
  });

  // Unlike in the SDK's record, the caller's 1 is replaced by 12.5 in `customData`. The account
  // from the metadata appears twice, as the `Account` header and as `account_id`.
  test('the relay is told when the SDK may not be, with the worked out value', async () => {
    const { events } = start(
      { meta: { accountId: 1 }, debug: true },
      { isTrackingAllowed: false, withConversionsAPI: true, conversionsApiConfig },
    );
    events.shoppingCart.logAddProductToCart({ product, store, value: 1 });
    expect(told('facebook')).toEqual([]);
    expect(told('relay')).toEqual([
      [
        'https://back.end/api/fb-conversion-api/conversions-api',
        { 'Content-Type': 'application/json', Platform: 'android', Authorization: 'Bearer x', Account: '1' },
        {
          eventName: 'AddToCart',
          actionSource: 'app',
          platform: 'android',
          advertiserTrackingEnabled: false,
          applicationTrackingEnabled: true,
          customData: {
            ...meta,
            account_id: 1,
            tessal_event: 'addProductToCart',
            store_id: 5,
            store_name: 'Norte',
            amount: 2,
            content_ids: ['7'],
            content_name: 'Combo',
            contents: ['{"id":"7","item_price":12.5}'],
            currency: 'USD',
            points: 0,
            value: 12.5,
          },
        },
      ],
    ]);
    // The request was written down at once, but its answer is read later. Only then is the message
    // of the refusal printed, as debug is on.
    await new Promise(setImmediate);
    expect(printError.mock.calls).toEqual([['No such data set']]);
  });
});

describe('who is told', () => {
  // Facebook takes the package's vendors, Firebase has "1" and "10", Segment a list without any.
  test.each([
    ['every vendor', -1, ['1'], ['facebook', 'firebase', 'track'], 0],
    ['a vendor of both lists', '1', ['1'], ['facebook', 'firebase'], 0],
    ['a vendor of one list', '10', ['1'], ['firebase'], 0],
    ['a vendor of no list', '7', undefined, ['facebook'], 0],
    ['no vendor', undefined, undefined, ['facebook'], 2],
    ['a vendor without an id', '', ['1'], [], 0],
  ] as const)('%s', (_name, vendor, vendors, expected, warnings) => {
    // The table is read-only and the package takes a list that can change, so a copy is passed. An
    // undefined list stays undefined and leaves the package without vendors of its own.
    const { events, updateActiveVendor } = start({ vendors: vendors && [...vendors] });
    updateActiveVendor(vendor);
    events.settings.logViewSettings();
    // Vendor '10' is on Firebase's list but not on the package's `['1']`, so Facebook is passed
    // over. With -1 everyone is told, even Segment with its empty list.
    expect(received.map(([who]) => who)).toEqual(expected);
    expect(printWarning).toHaveBeenCalledTimes(warnings);
  });

  // Facebook comes first and throws, so Firebase and Segment are not reached and the list stays
  // empty.
  test('a back end that fails ends the event, and the caller learns of it', () => {
    const broken = () => {
      throw new Error('Broken');
    };
    const sdk = { initialize: hear('initialize'), logEvent: broken, logPurchase: broken };
    const { events } = start({}, { sdk });
    expect(() => events.settings.logViewSettings()).toThrow('Broken');
    expect(received).toEqual([]);
  });
});

describe('the start', () => {
  // The arguments of one styled console call: the text, then a style for each `%c` in it.
  const printed = (text: string) => [
    `%c(Error) %ctessal-rn/analytics:\n${text}`,
    'font-weight: bold',
    'font-weight: normal',
  ];

  // The second call changes nothing: each back end is readied a single time, and Segment keeps the
  // debug setting of the first.
  test('readies the back ends in order, once', () => {
    const { initAnalytics, facebook, segment } = load();
    initAnalytics({ providers: [facebook, segment], debug: true });
    initAnalytics({ providers: [facebook, segment] });
    expect(received).toEqual([
      ['initialize'],
      ['createClient', { writeKey: 'key', trackAppLifecycleEvents: true, debug: true }],
    ]);
    expect(segment.segmentClient).toBeDefined();
  });

  // The repeated provider makes the first call fail, yet that call uses up the one setup. The
  // second is correct and still has no effect, so the event finds no providers and prints the
  // other error.
  test('counts even if it is refused, and then no event gets out', () => {
    const { initAnalytics, events, facebook } = load();
    initAnalytics({ providers: [facebook, facebook] });
    initAnalytics({ providers: [facebook] });
    events.settings.logViewSettings();
    expect(received).toEqual([]);
    expect(printError.mock.calls).toEqual([
      printed('Providers must be unique, check that no provider are repeated'),
      printed(
        'There are no set providers, make sure you have called the initAnalytics function before emiting any event',
      ),
    ]);
  });

  // That Firebase is told at all shows that vendor '10' was kept, since without a vendor it would
  // be passed over. The metadata has no `vendor_id`, though, as the setup builds it from its own
  // settings. The caller's platform and version give way to the package's.
  test('builds the metadata anew, and keeps a vendor that was chosen before', () => {
    const { initAnalytics, updateActiveVendor, events, firebase } = load();
    updateActiveVendor({ id: '10', name: 'Argentina' });
    initAnalytics({ providers: [firebase], meta: { appName: 'crunvo', platform: 'ios', versionSDK: '1' } });
    events.settings.logViewSettings();
    expect(told('firebase')).toEqual([
      [
        'view_settings',
        {
          ...meta,
          vendor_id: undefined,
          app_name: 'crunvo',
          tessal_event: 'viewSettings',
          user_id: 'provider-user',
        },
      ],
    ]);
  });
});

// A number, null and a boolean each print one error. The vendor stays -1, so all three back ends
// still hear the event.
test('a vendor that is none changes nothing', () => {
  const { updateActiveVendor, events } = start();
  for (const vendor of [5, null, true]) updateActiveVendor(vendor as unknown as string);
  events.settings.logViewSettings();
  expect(received).toHaveLength(3);
  expect(printError).toHaveBeenCalledTimes(3);
});

// In `updateConfig`, undefined leaves the old user in place and null removes it. When a provider
// is made, null counts as not given, so `isTrackingAllowed` takes its default of true.
test('a setting without a value is not given, null is', () => {
  const { firebase, facebook } = load({ isTrackingAllowed: null });
  firebase.updateConfig({ userId: undefined, currency: 'ARS' });
  expect(firebase).toMatchObject({ userId: 'provider-user', currency: 'ARS' });
  firebase.updateConfig({ userId: null });
  expect(firebase).toMatchObject({ userId: null, currency: 'ARS' });
  expect(facebook).toMatchObject({ isTrackingAllowed: true, withConversionsAPI: false, currency: 'USD' });
});
