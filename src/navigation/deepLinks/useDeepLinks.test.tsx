/*
 * Runs both link hooks inside an app from the fixture and checks where links lead: which screens
 * are open, whether the loading page covers them and what the stores hold. Links enter through a
 * replaced followLinks, and the answers of the back end come from a mocked useLinkLookups, so a
 * test decides when something is found. The stores are shared by all tests and are set anew before
 * the app is opened. Time is faked, so the delay before a cart opens passes only when a test
 * advances it.
 */
import { type Store } from '@crunvo/records';
import { act, screen } from '@testing-library/react-native';

import { logULAppOpen } from '@/analytics';
import { ECUADOR } from '@/config/countries';
import { t } from '@/i18n';
import * as links from '@/platform/links';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { getOpenScreens, go, openApp } from '../app.fixture';
import { navigationRef } from '../navigationRef';
import { useHeldRemoval } from '../useHeldRemoval';
import { useRouteParams } from '../useRouteParams';
import { endDeepLink, useDeepLinkEnd } from './endDeepLink';
import { type LinkLookups } from './lookups';
import { useDeepLinks } from './useDeepLinks';
import { useDynamicLinkListener } from './useDynamicLinkListener';
import { useLinkLookups } from './useLinkLookups';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/analytics');
jest.mock('./useLinkLookups');
jest.useFakeTimers();

/**
 * A lookup without an answer: nothing is found, yet it has not failed either, so a link with an id
 * keeps waiting.
 */
const running = { isRunning: true, isInVain: false };
/**
 * No search for stores is running here, so a test that also removes the selected store leaves the
 * customer stranded, and the cover has to go.
 */
const nothingYet: LinkLookups = {
  product: running,
  category: running,
  coupon: { isRunning: false, isInVain: false },
  isSearchingStores: false,
};
const inVain = { isRunning: false, isInVain: true };
const postres = { categoryId: 111, name: 'Postres', displayInMenu: true, images: [], products: [] };

/** Another link from outside. */
let follow: (link: string) => void;

/**
 * Both hooks register their own listener and get the same links. takeLink skips whatever
 * isSignInLink accepts, so a sign-in link is opened by the first hook alone.
 */
const Listener = () => {
  useDynamicLinkListener();
  useDeepLinks();
  return null;
};

const Home = () => {
  useDeepLinkEnd('launch');
  return null;
};

const showCategory = jest.fn();

/**
 * Hands its category to showCategory, which lets a test see that a screen already open has reacted
 * to a second link.
 */
const Coupons = () => {
  const { couponCategoryId } = useRouteParams('Coupons');
  useDeepLinkEnd('promotions', () => showCategory(couponCategoryId));
  return null;
};

/** Nobody leaves it until the address is known. */
const SecondStep = () => {
  // The set-up leaves the email undefined, so this screen is held from the start; a test releases
  // it by setting an address.
  useHeldRemoval(useAuthStore(({ email }) => email === undefined));
  return null;
};

const place = { lat: -0.18, lng: -78.48 };

beforeEach(() => {
  // A set, because two hooks listen at the same time and a link has to reach both.
  const listeners = new Set<(link: string) => void>();
  jest.spyOn(links, 'followLinks').mockImplementation((listener) => {
    listeners.add(listener);
    // The hooks use this function as their clean-up, so an unmounted app no longer hears links.
    return () => listeners.delete(listener);
  });
  // Inside act, the store changes and the effects they cause are finished before the next line of
  // a test looks at the screens.
  follow = (link) => act(() => listeners.forEach((listener) => listener(link)));
  jest.mocked(useLinkLookups).mockReturnValue(nothingYet);

  useAuthStore.setState({ uid: 'ana', isAnonymous: false, email: undefined });
  useCountriesStore.getState().setSelectedCountry(ECUADOR);
  useCataloguesStore.getState().reset();
  useCheckoutStore.getState().reset();
  useDeepLinksStore.getState().reset();
  useGeoStore.setState({ selectedLocation: place, permissionsGranted: false });
  // No link may navigate before isNavigationReady is true, so it starts as false, whatever an
  // earlier test has left.
  useGlobalStore.setState({ loading: undefined, isNavigationReady: false });
  useStoresStore.setState({ selectedStore: { storeId: 101 } as Store });
  // Comes after the stores and mocks are set, since the hooks read them when they are first drawn.
  openApp({ Listener, screens: { Home, Coupons, SecondStep } });
  // The first picture appears.
  act(() => jest.advanceTimersByTime(20));
});

/** The back end answers, and the app looks at the link again. */
const findOut = (found: Partial<LinkLookups>) => {
  // Starts from nothingYet each time, so answers given in an earlier call are gone unless they are
  // passed again. An entry is replaced whole, which is why callers spread running into theirs.
  jest.mocked(useLinkLookups).mockReturnValue({ ...nothingYet, ...found });
  // Even an empty change gives the auth store a new state object. useDeepLinks reads that store
  // without a selector, so it is drawn again and picks up the new lookups.
  act(() => useAuthStore.setState({}));
};

/**
 * Before anything has set the loading state it is undefined, which counts as uncovered.
 */
const isCovered = () => useGlobalStore.getState().loading?.show ?? false;

// The ids arrive as text and are opened as numbers: promotions/3 gives couponCategoryId 3, while
// promotions without an id gives no number and falls back to the list. The coupon 55 is passed on
// because the customer of the set-up is not anonymous.
test.each([
  ['launch', 'Home', undefined],
  ['menu', 'Home > CategoriesHome', undefined],
  ['coupons', 'TabNavigator > CouponBenefitList', { couponCatalogue: 'delivery' }],
  ['coupons?service=pickup', 'TabNavigator > CouponBenefitList', { couponCatalogue: 'express' }],
  ['coupon/55', 'CouponsCategoryList', { couponId: 55 }],
  ['promotions', 'CouponsCategoryList', undefined],
  ['promotions/3', 'TabNavigator > Coupons', { couponCategoryId: 3 }],
  ['profile', 'Profile', undefined],
  ['shopping-cart', 'ShoppingCart', undefined],
  ['paymentRedirect', 'TabNavigator > SendingOrder', { redirected: true }],
  ['magic-link?mode=signIn&key=1', 'TabNavigator > LoginConfirmation', {}],
])('the link %s opens %s, however often it is looked at', (link, openScreens, params) => {
  follow(`crunvo://${link}`);
  for (let pass = 0; pass < 3; pass += 1) findOut({});
  expect(getOpenScreens()).toBe(openScreens);
  if (params) expect(navigationRef.getCurrentRoute()?.params).toMatchObject(params);
});

test.each([
  ['menu', 'Home > CategoriesHome'],
  ['launch', 'Home'],
  ['magic-link?mode=signIn&key=1', 'TabNavigator > LoginConfirmation'],
])('the link %s waits while an order is sent or paid, and takes nobody away from it', (link, openScreens) => {
  act(() => useCheckoutStore.setState({ isOrdering: true }));
  // With the place missing as well, the app would go to the home screen to ask for it. The order
  // has to hold that back too, so the cart stays open.
  act(() => useGeoStore.setState({ selectedLocation: undefined }));
  go('ShoppingCart');
  follow(`crunvo://${link}`);
  expect([getOpenScreens(), isCovered()]).toEqual(['ShoppingCart', false]);
  act(() => useGeoStore.setState({ selectedLocation: place }));
  act(() => useCheckoutStore.getState().reset());
  expect(getOpenScreens()).toBe(openScreens);
});

test.each([
  ['menu', 'Home > CategoriesHome'],
  ['coupons/2X1', 'ShoppingCart'],
])('the link %s waits for a form that must not be left, and does not cover it', (link, openScreens) => {
  go('SecondStep');
  follow(`crunvo://${link}`);
  act(() => jest.advanceTimersByTime(2000));
  expect([getOpenScreens(), isCovered()]).toEqual(['TabNavigator > SecondStep', false]);
  act(() => useAuthStore.setState({ email: 'ana@example.com' }));
  // Time has to pass once more, because the cart opens 2000 ms after the link is routed, and the
  // form has only now been released.
  act(() => jest.advanceTimersByTime(2000));
  expect(getOpenScreens()).toBe(openScreens);
});

// Here the timer is already running when the form opens. On firing it finds the screen held and
// forgets the link in linkOfCart; without that, the routing after the release would take the cart
// as opened and start no second timer.
test('a coupon code opens the cart after a form that came in between', () => {
  follow('crunvo://coupons/2X1');
  go('SecondStep');
  act(() => jest.advanceTimersByTime(2000));
  expect([getOpenScreens(), isCovered()]).toEqual(['TabNavigator > SecondStep', false]);
  act(() => useAuthStore.setState({ email: 'ana@example.com' }));
  act(() => jest.advanceTimersByTime(2000));
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ couponCode: '2X1', channelId: '1' });
});

// The same isOrdering that holds back a menu link must not hold this one, as the payment could
// then never be completed in the app.
test('the way back from a payment leads to the order that is being paid', () => {
  act(() => useCheckoutStore.setState({ isOrdering: true }));
  follow('crunvo://paymentRedirect');
  expect(getOpenScreens()).toBe('TabNavigator > SendingOrder');
});

test('a screen that is open already ends a link when it shows what that names', () => {
  // Category 3 opens the screen and 4 finds it open, so the second pass fails if a link is ended
  // only when its screen is mounted.
  for (const category of [3, 4]) {
    follow(`crunvo://promotions/${category}`);
    expect(showCategory).toHaveBeenLastCalledWith(category);
  }
});

test('a product opens above the tabs once it is found, covered until it can be shown', () => {
  follow('crunvo://product/CR001');
  expect([getOpenScreens(), isCovered()]).toEqual(['Home', true]);
  findOut({ product: { found: '1001', ...running } });
  // openProduct resets the pending link before it navigates, so a further look has nothing to
  // open. The cover stays too, since useLinkCover leaves the page alone when no link is pending.
  findOut({ product: { found: '1001', ...running } });
  expect([getOpenScreens(), isCovered()]).toEqual(['TabNavigator > ProductDetail', true]);
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ productId: '1001', isFromDeepLink: true });
});

test('a category opens in the home tab, also from another tab', async () => {
  go('ShoppingCart');
  follow('crunvo://categories/postres');
  findOut({ category: { found: { category: postres, index: 10 }, ...running } });
  // openCategory first awaits the stored layout, so its promise has to settle before the screen
  // can be checked.
  await act(() => jest.runOnlyPendingTimersAsync());
  expect(getOpenScreens()).toBe('Home > ProductsHome');
  act(endDeepLink);
  expect(isCovered()).toBe(false);
});

// Links without an id fail although the product and category lookups still run; those with the id
// 0 fail once the lookup is in vain.
test.each([
  ['product', {}, 'deepLinks.productNotFound'],
  ['product/0', { product: inVain }, 'deepLinks.productNotFound'],
  ['categories', {}, 'deepLinks.categoryNotFound'],
  ['categories/0', { category: inVain }, 'deepLinks.categoryNotFound'],
  ['coupon', {}, 'deepLinks.couponNotFound'],
] as const)('the link %s leads to nothing, and nobody waits for it', (link, found, text) => {
  follow(`crunvo://${link}`);
  findOut(found);
  expect(screen.getByText(t(text))).toBeTruthy();
  expect([useDeepLinksStore.getState().startDeepLinksFlow, isCovered()]).toEqual([false, false]);
});

test('a link to a place that the app does not know is reported, and nobody waits for it', () => {
  follow('https://ec.crunvo.example/launch-offer');
  expect([getOpenScreens(), isCovered()]).toEqual(['Home', false]);
});

// Catalogue 3 is the pick-up and 1 the delivery. A menu link without a service switches to
// delivery, a profile link keeps what is selected, and the way back from a payment ignores the
// service it names.
test.each([
  ['profile', '3'],
  ['profile?service=delivery', '1'],
  ['menu', '1'],
  ['menu?service=pickup', '3'],
  ['paymentRedirect?service=delivery', '3'],
])('a customer who picks up follows the link %s: the service is then %s', (link, catalogueId) => {
  act(() => useCataloguesStore.getState().setSelectedCatalogueId('3'));
  follow(`crunvo://${link}`);
  expect(useCataloguesStore.getState().selectedCatalogueId).toBe(catalogueId);
});

// Catalogue 1 is selected after a reset as well, so the id cannot tell a default from a choice;
// isCatalogueChosen does.
test.each([
  ['shopping-cart', false],
  ['menu', true],
  ['profile?service=delivery', true],
])('the link %s counts as the choice of a delivery: %s', (link, isChosen) => {
  follow(`crunvo://${link}`);
  const { selectedCatalogueId, isCatalogueChosen } = useCataloguesStore.getState();
  expect([selectedCatalogueId, isCatalogueChosen]).toEqual(['1', isChosen]);
});

test('a link that needs a place asks for it, and leaves the map free while it is chosen there', () => {
  const isAsked = () => useGeoStore.getState().isLocationUserModalVisible;
  act(() => useGeoStore.setState({ selectedLocation: undefined }));
  go('ShoppingCart');
  follow('crunvo://menu');
  expect([getOpenScreens(), isAsked(), isCovered()]).toEqual(['Home', true, true]);
  go('ChooseLocationMap');
  expect([isAsked(), isCovered()]).toEqual([false, false]);
  act(() => useGeoStore.setState({ selectedLocation: place }));
  // The place is known now, but the link still waits while the map is in front; leaving the map is
  // what lets it open.
  expect(getOpenScreens()).toBe('TabNavigator > ChooseLocationMap');
  act(() => navigationRef.goBack());
  expect(getOpenScreens()).toBe('Home > CategoriesHome');
});

test('a link to the home screen asks for a place there, and ends with the answer', () => {
  const getState = () => [
    useGeoStore.getState().isLocationUserModalVisible,
    useDeepLinksStore.getState().startDeepLinksFlow,
  ];
  act(() => useGeoStore.setState({ selectedLocation: undefined }));
  follow('crunvo://launch');
  expect(getState()).toEqual([true, true]);
  act(() => useGeoStore.setState({ selectedLocation: place }));
  expect(getState()).toEqual([false, false]);
});

test('where no restaurant serves, a waiting link leaves the app free, and another service can be chosen', () => {
  act(() => useStoresStore.setState({ selectedStore: undefined }));
  follow('crunvo://product/CR001?service=delivery');
  expect(isCovered()).toBe(false);
  // The link names delivery, but its service is applied once: linkWithService remembers its
  // params, so the customer's later choice of 3 is not overwritten.
  act(() => useCataloguesStore.getState().setSelectedCatalogueId('3'));
  expect(useCataloguesStore.getState().selectedCatalogueId).toBe('3');
});

test('a coupon code opens the cart once, unless another link has come', () => {
  const openCart = jest.spyOn(navigationRef.current!, 'navigate');
  follow('crunvo://coupons/2X1');
  for (let pass = 0; pass < 3; pass += 1) findOut({});
  act(() => jest.advanceTimersByTime(2000));
  expect(openCart).toHaveBeenCalledTimes(1);
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ couponCode: '2X1', channelId: '1' });

  follow('crunvo://coupons/3X1');
  // Replaces the pending record while the cart's timer for 3X1 runs. isStillPending compares the
  // params by identity, so that timer then opens nothing.
  follow('crunvo://profile');
  act(() => jest.advanceTimersByTime(2000));
  expect(getOpenScreens()).toBe('Profile');
});

// The link begins with the known word launch, yet takeLink drops it before any store changes, so
// the cart stays in front.
test('the way back from a sign-in page leads to where the customer is', () => {
  go('ShoppingCart');
  follow('crunvo://launch/googleusercontent?token=1');
  expect([getOpenScreens(), isCovered()]).toEqual(['ShoppingCart', false]);
});

test('every link counts as an opening of the app, also the same one again', () => {
  // Drops the calls recorded earlier, because the whole list of calls is compared below.
  jest.mocked(logULAppOpen).mockClear();
  follow('crunvo://profile?origin=braze');
  follow('crunvo://profile?origin=braze');
  expect(jest.mocked(logULAppOpen).mock.calls).toEqual([[{ origin: 'braze' }], [{ origin: 'braze' }]]);
});
