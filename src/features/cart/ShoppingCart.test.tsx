/*
 * Opens the cart screen in a test app and follows a press on the pay button to its end, or a
 * change of the lines to the cart that remains. The fixture fills the cart; a test may then change
 * the cart, the stores or the service's answers without the screen knowing. `cart.show` brings the
 * kept cart to the screen, while `cart.read` is used to check what is kept. Staying on
 * 'ShoppingCart' means that the customer was held back, and 'AdditionalUserInfo' or 'Checkout'
 * that they were let through.
 */
import 'react-native-gesture-handler/jestSetup';

import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { logCancelOrderUtility } from '@/analytics';
import { PaymentProviderId } from '@/config/payments';
import { PICK_UP } from '@/config/services';
import { settings } from '@/config/settings';
import { t, type TextKey } from '@/i18n';
import { getOpenScreens, go, openApp } from '@/navigation/app.fixture';
import { getShoppingCartProducts } from '@/platform/cartEngine';
import { setUpPhone } from '@/services/phone.fixture';
import { fetchNearbyStores } from '@/services/stores/requests';
import { postUser } from '@/services/users/requests';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { startCart } from './filledCart.fixture';
import { ShoppingCartScreen } from './ShoppingCartScreen';

// The factory runs before the imports of this module are ready, so it has to load the fixture
// itself.
jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());
// With a string for a module, the animation renders as a plain element and needs no native code.
jest.mock('lottie-react-native', () => 'Animation');
// The functions of this module become mocks that do nothing, so that a test can ask how
// `logCancelOrderUtility` was called.
jest.mock('@/analytics');

const phone = setUpPhone(settings.API_URL);
/**
 * These are seed ids; in a product's id they follow a 10, so the burger is product 1020 and the
 * water 1090.
 */
const burger = 20;
const water = 90;

/**
 * Bottom sheet modals need this provider above them in the tree.
 */
const ShoppingCart = () => (
  <BottomSheetModalProvider>
    <ShoppingCartScreen />
  </BottomSheetModalProvider>
);

/**
 * Adds the products one after another and shows the cart before the app opens, so the screen
 * starts with all lines. A pair such as [20, 4] means four burgers.
 */
const openCart = async (products: [seedId: number, amount: number][]) => {
  const cart = await act(() => startCart());
  await act(async () => {
    for (const [seedId, amount] of products) await cart.add(seedId, amount);
    await cart.show();
  });
  openApp({ screens: { ShoppingCart }, cache: phone.getCache() });
  go('ShoppingCart');
  return cart;
};

/**
 * The name is matched from its start, so text that follows the label on the button doesn't matter.
 */
const payButton = () => screen.getByRole('button', { name: new RegExp(`^${t('common.goToPay')}`) });
const pay = () => fireEvent.press(payButton());
const accept = () => fireEvent.press(screen.getByRole('button', { name: t('common.accept') }));
const waitForScreen = (name: string) =>
  waitFor(() => expect(getOpenScreens()).toBe(`TabNavigator > ${name}`));

// The global store outlives a test, and a dialog left open by one would still be there in the
// next.
beforeEach(() => useGlobalStore.getState().reset());

// A row breaks one request on the way to pay. Reading and writing the cart share a path, so only
// `method` tells those two faults apart.
test.each([
  ['unpaid orders are looked up', { path: '/api/order/pending' }],
  ['the unpaid order is given up', { path: '/v2/order/*/cancel' }],
  ['its cart comes back', { path: '/api/order/rebuild-cart/*' }],
  ['the cart is read', { path: '/documents/*', method: 'GET' }],
  ['the delivery cost is read', { path: '/api/shippingCost' }],
  ['the cart goes to the restaurant', { path: '/documents/*', method: 'PUT' }],
  ['the cart is checked', { path: '/api/carts/validate' }],
])('a customer whose way to pay breaks off as %s can go it again', async (_name, fault) => {
  await phone.enterAnonymously();
  const cart = await openCart([[burger, 1]]);
  // Without an order left unpaid there would be nothing to give up and no cart to bring back, and
  // the faults on those requests would not be met.
  await act(() => cart.order(PaymentProviderId.DE_UNA_V2_ID));
  // The fault holds for one request, so the second try can get past the same point.
  await act(() => phone.demandFault({ kind: 'status', status: 503, times: 1, ...fault }));
  pay();
  await screen.findByText(t('errors.fallback'));
  // The failed try has to end its loading state before the customer tries again.
  expect(useShoppingCartStore.getState().isLoading).toBe(false);
  accept();
  pay();
  await waitForScreen('AdditionalUserInfo');
  // One line shows that the broken first try neither lost the product nor listed it twice.
  expect(getShoppingCartProducts(await act(cart.read))).toHaveLength(1);
});

test('dinner is cooked by the restaurant on the screen, wherever the cart was filled', async () => {
  await phone.enterAnonymously();
  const cart = await openCart([[burger, 1]]);
  const inTheNorth = { lat: -0.1034, lng: -78.4906 };
  // Its kitchen rests in the afternoon.
  await act(() => phone.control('restaurants/104', { isOpen: true }, 'PUT'));
  const [north] = await act(() => fetchNearbyStores('1', inTheNorth.lat, inTheNorth.lng, '1'));
  // Only the phone's stores change here; the kept cart still belongs to the restaurant it was
  // filled for, and paying has to carry it over.
  act(() => {
    useGeoStore.setState({ selectedLocation: inTheNorth as never });
    useStoresStore.setState({ selectedStore: north });
  });
  pay();
  await waitForScreen('AdditionalUserInfo');
  // The cart's stores are keyed by id, and object keys are text, hence `String`. The comparison is
  // exact, so the former restaurant must be gone as well.
  expect(Object.keys((await act(cart.read)).stores)).toEqual([String(north?.storeId)]);
});

test('a dinner chosen after a payment was given up is the one that is paid', async () => {
  await phone.enterAnonymously();
  const cart = await openCart([[burger, 1]]);
  // This order holds one burger, and the new cart below gets three; an amount of 1 at the end
  // would mean that the old cart had come back over the new one.
  const { id } = await act(() => cart.order(PaymentProviderId.DE_UNA_V2_ID));
  await act(async () => {
    await cart.startAnew();
    await cart.add(burger, 3);
    await cart.show();
  });
  pay();
  await waitForScreen('AdditionalUserInfo');
  // The order given up is still reported, though its cart is no longer wanted.
  expect(logCancelOrderUtility).toHaveBeenCalledWith(id, 'DELIVERY');
  expect(getShoppingCartProducts(await act(cart.read))).toMatchObject([{ amount: 3 }]);
});

test('whoever has told all about themselves comes to checkout, with the usual tip', async () => {
  await phone.signUp('ana@example.com');
  const phoneNumber = { countryCode: '+593', countryIsoCode: 'EC', number: '0991234567' };
  const ana = {
    name: 'Ana',
    lastname: 'Mora',
    document: '1712345678',
    documentType: 'CI',
    phone: phoneNumber,
  };
  await act(() => postUser({ ...ana, country: { id: 1, name: 'ECUADOR' } } as never));
  // The profile can't be read at first, nor on the second try.
  await act(() => phone.demandFault({ kind: 'status', status: 503, path: '/api/z-ave/users', times: 2 }));
  await openCart([[burger, 1]]);
  // The app is left to settle before its store is changed by hand.
  await phone.waitForQuiet();
  const { selectedStore } = useStoresStore.getState();
  const tips = { enableTips: true, tips: [{ value: 2, selected: true }] };
  // The tips are added to the store on the phone alone; if none is selected, the value stays
  // undefined.
  act(() => useStoresStore.setState({ selectedStore: selectedStore && { ...selectedStore, ...tips } }));
  pay();
  await waitForScreen('Checkout');
  // The 2 comes from the tip marked as selected. The rest comes from the profile in the form's own
  // shape: `lastname` becomes `lastName`, and the phone is the bare number without +593.
  expect(useCheckoutStore.getState()).toMatchObject({
    tipAmount: 2,
    userFormValues: { name: 'Ana', lastName: 'Mora', phone: '0991234567' },
  });
});

test('what another phone has put into the cart is shown before it is paid', async () => {
  await phone.enterAnonymously();
  const cart = await openCart([[burger, 1]]);
  // There is no `cart.show` after this, so the screen still has one line while the kept cart has
  // two.
  await act(() => cart.add(water));
  pay();
  await screen.findByText(t('shoppingCart.hasChanged'));
  expect(getOpenScreens()).toBe('ShoppingCart');
});

test('what the customer has just added is no change that surprises them', async () => {
  await phone.enterAnonymously();
  const cart = await openCart([[burger, 1]]);
  fireEvent.press(screen.getByRole('button', { name: t('spoken.addOne') }));
  // Waits until the tap has reached the kept cart, so that paying meets an amount of 2 the
  // customer asked for.
  await waitFor(async () =>
    expect(getShoppingCartProducts(await cart.read())).toMatchObject([{ amount: 2 }]),
  );
  pay();
  // The new amount is shown while the payment is already under way, and this must not be taken for
  // a change made elsewhere.
  await act(cart.show);
  await waitForScreen('AdditionalUserInfo');
});

test('nobody is led on to pay without what could not be added', async () => {
  await phone.enterAnonymously();
  await openCart([[burger, 1]]);
  // The single refusal is set up before the tap on plus, so that the addition is what it strikes.
  await act(() => phone.demandFault({ kind: 'status', status: 503, path: '/documents/*', times: 1 }));
  fireEvent.press(screen.getByRole('button', { name: t('spoken.addOne') }));
  // Pressed at once, without waiting for the addition, whose failure must hold back this payment
  // too.
  pay();
  // The button being enabled again tells that the try is over; before that, an unchanged screen
  // would prove nothing.
  await waitFor(() => expect(payButton()).toBeEnabled());
  expect(getOpenScreens()).toBe('ShoppingCart');
  expect(screen.queryByText(t('common.accept'))).toBeNull();
});

// A row gives the lines, a change made to the product afterwards, and the text to expect. The
// first two rows need no change: one water stays below 4.00, and 45 burgers go above 200.00.
test.each([
  ['less than the least order', [[water, 1]], undefined, `${t('errors.minOrderAmount')}4.00`],
  ['more than the largest order', [[burger, 45]], undefined, `${t('errors.maxOrderAmount')}200.00`],
  ['what has run out', [[burger, 1]], { available: false }, /: Brava$/],
  ['what has become dearer', [[burger, 1]], { price: 5 }, /: Brava$/],
] as const)('%s stops the order, and says so', async (_name, lines, change, text) => {
  await phone.enterAnonymously();
  // `as const` makes the lines readonly, which the parameter's type doesn't accept, hence the
  // cast.
  await openCart(lines as never);
  // The product changes once the cart is filled, so the cart was put together under the old price
  // and availability.
  if (change) await act(() => phone.control(`products/10${burger}`, change, 'PUT'));
  pay();
  await screen.findByText(text);
  expect(getOpenScreens()).toBe('ShoppingCart');
});

test('without a place on the map nothing is sent', async () => {
  await phone.enterAnonymously();
  await openCart([[burger, 1]]);
  // A latitude of 0 counts as no place, even with a longitude beside it.
  act(() => useGeoStore.setState({ selectedLocation: { lat: 0, lng: 1 } as never }));
  pay();
  await screen.findByText(t('errors.selectALocation'));
});

test('a pick-up time that has passed is told before anything is sent', async () => {
  await phone.enterAnonymously();
  await openCart([[burger, 1]]);
  await phone.waitForQuiet();
  act(() => {
    useCataloguesStore.getState().setSelectedCatalogue(PICK_UP);
    useCheckoutStore.getState().setSelectedPickupTime('2026-01-01T12:00:00.000Z');
  });
  pay();
  await screen.findByText(t('errors.verifyYourTime'));
  expect(useShoppingCartStore.getState().isLoading).toBe(false);
  // `beforeEach` resets only the global store, so the passed time is cleared here and doesn't
  // reach the next test.
  act(() => useCheckoutStore.getState().reset());
});

/** Changes the first line, and ends when it can be changed again. */
async function pressAndWait(name: TextKey): Promise<void> {
  // Looks the button up anew on each call, since a render may have replaced it. `getAllByRole`
  // throws when nothing matches, so the first entry exists.
  const find = () => screen.getAllByRole('button', { name: t(name) })[0]!;
  fireEvent.press(find());
  await waitFor(() => expect(find()).toBeEnabled());
}

test('a deleted line takes along the coupon that needed it, and the last one the cart', async () => {
  await phone.enterAnonymously();
  const cart = await openCart([
    [burger, 4],
    [water, 1],
  ]);
  // Shows the cart after the deletion, so that the next call finds the following line in first
  // place.
  const deleteFirst = async () => {
    await pressAndWait('common.delete');
    await act(cart.show);
  };
  await act(async () => {
    await cart.applyCoupon('ENVIOGRATIS');
    await cart.show();
  });
  await deleteFirst();
  // The burgers were the first line; with only the water left, both the benefit and its discount
  // on shipping must be gone.
  expect(await act(cart.read)).toMatchObject({ benefits: [], shippingCost: { discounts: [] } });
  await deleteFirst();
  // A cart without lines is not kept as an empty one: reading it gives undefined.
  expect(await act(cart.read)).toBeUndefined();
});

test('what comes into the cart unseen outlasts the deletion of all that is shown', async () => {
  await phone.enterAnonymously();
  const cart = await openCart([[burger, 1]]);
  await act(() => cart.add(water));
  // On the screen the burger is the last line, but the kept cart has the water too; deleting the
  // whole cart here would lose it.
  await pressAndWait('common.delete');
  const [line, ...others] = getShoppingCartProducts(await act(cart.read));
  // Compares both parts at once: the water is there, and no other line is.
  expect([line?.productId, others]).toEqual([`10${water}`, []]);
});

test('taps on minus that come before the new number never delete the last one', async () => {
  await phone.enterAnonymously();
  const cart = await openCart([[burger, 2]]);
  // Three taps meet an amount of 2: the first brings it to 1, and the other two must leave it
  // there. The cart isn't shown in between, so the screen may lag behind.
  for (let tap = 1; tap <= 3; tap++) await pressAndWait('spoken.removeOne');
  expect(getShoppingCartProducts(await act(cart.read))).toMatchObject([{ amount: 1 }]);
});
