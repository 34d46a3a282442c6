/*
 * Drives the product screen inside the opened app against a simulated phone and service, and
 * checks the cart that results. Each test starts from a fresh entry, a selected store and an
 * opened app; it may fill the cart, then opens a product, presses the button and reads the lines
 * back through the cart engine. Faults asked of the phone stand for lost, slow or refused
 * requests. The price in the button's name serves as the sign that the screen has reached the
 * expected state.
 */
import 'react-native-gesture-handler/jestSetup';

import { getWalletPath } from '@crunvo/cart-engine';
import { type Benefit, type CartProduct, type Store } from '@crunvo/records';
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { logAddToCart2, logSelectSuggestion } from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { appParametersIdsByCountry } from '@/config/countries';
import { settings } from '@/config/settings';
import { t } from '@/i18n';
import { getOpenScreens, go, openApp } from '@/navigation/app.fixture';
import { navigationRef } from '@/navigation/navigationRef';
import {
  addProduct,
  createShoppingCart,
  getShoppingCart,
  getShoppingCartProducts,
  redeemCoupon,
} from '@/platform/cartEngine';
import { readDocument } from '@/platform/documents';
import { setUpPhone } from '@/services/phone.fixture';
import { fetchProductDetails } from '@/services/products/requests';
import { fetchDefaultStore } from '@/services/stores/requests';
import { useAuthStore } from '@/stores/useAuthStore';
import { useProductsStore } from '@/stores/useProductsStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { useVendorsStore } from '@/stores/useVendorsStore';
import { locateCart } from '@/utils/cart';

import { ProductDetailScreen } from './ProductDetailScreen';

// Jest lifts these mocks above the imports, so the settings are replaced before any module reads
// them; that is why the factory fetches its fixture itself instead of using an import.
jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());
jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/analytics');

const phone = setUpPhone(settings.API_URL);
const demandFault = (fault: object) => act(() => phone.demandFault(fault));
const ids = { offer: '1006', burger: '1020', water: '1090', giftFries: '1110' };
let store: Store;

/**
 * Bottom sheet modals need their provider above them, and the screen is mounted here without the
 * rest of the app's wrapping.
 */
const ProductDetail = () => (
  <BottomSheetModalProvider>
    <ProductDetailScreen />
  </BottomSheetModalProvider>
);

/**
 * A function and not a constant, because the uid is only there once beforeEach has entered.
 */
const owner = () => locateCart(true, useAuthStore.getState().uid ?? '');
const readCart = () => act(() => getShoppingCart(owner()));
/**
 * Keeps four fields, so that an exact comparison isn't upset by hashes and the like. The price is
 * that of one unit: three waters read 1.3, not 3.9.
 */
const readLines = async () =>
  getShoppingCartProducts(await readCart()).map(({ productId, amount, comment, prices }) => ({
    productId,
    amount,
    comment,
    price: prices.NORMAL.netPrice,
  }));

// The order matters: entering comes first because the cart's owner is found by uid, and the app
// opens last so that its first drawing already finds the store and vendor selected.
beforeEach(async () => {
  await phone.enterAnonymously();
  const { vendorId } = appParametersIdsByCountry.EC;
  store = await fetchDefaultStore(vendorId, '1');
  useStoresStore.setState({ selectedStore: store });
  useVendorsStore.getState().setSelectedVendorId(vendorId);
  useShoppingCartStore.getState().reset();
  openApp({ screens: { ProductDetail }, cache: phone.getCache() });
});

/**
 * Waits, since a product that is added must first be fetched.
 */
const addButton = (price: string) => screen.findByRole('button', { name: `${t('common.add')} ${price}` });
/**
 * Doesn't wait: an edited line has to be on the screen at once, and a get that finds nothing fails
 * the test.
 */
const updateButton = (price: string) =>
  screen.getByRole('button', { name: `${t('common.update')} ${price}` });
/**
 * A finished addition closes the product's screen and leaves Home; this is how the tests know that
 * the cart has been written.
 */
const waitForMenu = () => waitFor(() => expect(getOpenScreens()).toBe('Home'));

/** Puts a product into the cart, and gives its line as the cart would hand it over to be edited. */
const fillCart = (productId: string, amount: number): Promise<CartProduct> =>
  act(async () => {
    const product = await fetchProductDetails({ productId, vendorId: '1' });
    // The cart has to exist before a product can go into it.
    await createShoppingCart(owner(), { channelId: 1, shippingCost: null, latitude: 0, longitude: 0 });
    const chosen = { ...product, amount: 1, questionsAndAnswers: [] };
    await addProduct(chosen, { ...owner(), amount, store, comment: 'Bien frío' });
    const shoppingCart = await getShoppingCart(owner());
    // The engine was called directly here, so the store is given the new cart by hand.
    useShoppingCartStore.setState({ shoppingCart });
    return getShoppingCartProducts(shoppingCart)[0]!;
  });

/**
 * Both halves are needed: the store carries the line, and editedHash tells the screen that this
 * visit is meant to edit it.
 */
function edit(line: CartProduct): void {
  act(() => useProductsStore.getState().setSelectedProduct(line));
  go('ProductDetail', { productId: line.productId, editedHash: line.hash });
}

describe('an edited line', () => {
  test('is shown as it stands without asking anybody, and gives way to what becomes of it', async () => {
    const line = await fillCart(ids.water, 2);
    // From here on each request for a product fails, so whatever the screen shows must come from
    // the line itself.
    await demandFault({ kind: 'drop', path: '/v1/products/*' });
    edit(line);
    expect(updateButton('$ 2.60')).toBeVisible();
    fireEvent.changeText(screen.getByLabelText(t('common.comment')), 'Al tiempo');
    fireEvent.press(screen.getByRole('button', { name: t('spoken.addOne') }));
    fireEvent.press(updateButton('$ 3.90'));
    await waitForMenu();
    // Exact equality with a single line proves that the old one was replaced: 2 waters became 3,
    // at 1.30 each, which gave the 3.90 on the button.
    expect(await readLines()).toEqual([
      { productId: ids.water, amount: 3, comment: 'Al tiempo', price: 1.3 },
    ]);
    expect(useProductsStore.getState().selectedProduct).toBeUndefined();
  });

  test('is left alone by the next product, however the customer comes to it', async () => {
    const line = await fillCart(ids.water, 2);
    edit(line);
    // Covering the screen and coming back must not end the editing.
    go('LegalTerms');
    act(() => navigationRef.goBack());
    expect(updateButton('$ 2.60')).toBeVisible();
    // The burger opens without editedHash while the water's screen is still beneath it. It must be
    // added as a line of its own, with an empty comment instead of the water's.
    go('ProductDetail', { productId: ids.burger });
    fireEvent.press(await addButton('$ 4.50'));
    await waitForMenu();
    expect(await readLines()).toMatchObject([
      { productId: ids.water, amount: 2 },
      { productId: ids.burger, amount: 1, comment: '' },
    ]);
  });
});

// The line is left in the store but the route has no editedHash. The button therefore offers one
// burger at 4.50, not two at 9.00, and the cart ends with two lines.
test('whoever was to edit a line, and left before the screen was drawn, adds another one', async () => {
  const line = await fillCart(ids.burger, 2);
  act(() => useProductsStore.getState().setSelectedProduct(line));
  go('ProductDetail', { productId: ids.burger });
  fireEvent.press(await addButton('$ 4.50'));
  await waitForMenu();
  expect(await readLines()).toMatchObject([{ amount: 2 }, { amount: 1 }]);
});

describe('a gift', () => {
  // Redeeming puts the benefit into the customer's wallet; from there it is read back and handed
  // to the screen by way of the store and the route, whose parameter is a string.
  const takeGift = async () => {
    const benefit = await act(async () => {
      await redeemCoupon({ ...owner(), apiURL: settings.API_URL, vendorId: '1' }, 'PAPAS');
      const path = getWalletPath({ accountId: 1, customerId: owner().customerId, vendorId: '1' });
      return (await readDocument<{ benefits: Benefit[] }>(path))?.benefits[0];
    });
    act(() => useShoppingCartStore.getState().setTemporalBenefit(benefit));
    go('ProductDetail', { productId: ids.giftFries, benefitId: String(benefit!.benefitId) });
    return benefit;
  };

  // No cart is filled beforehand, so the addition has to create one. The amount is fixed at 1, and
  // the temporal benefit is gone from the store once the cart has it.
  test('costs nothing, starts the cart by itself and comes with its benefit', async () => {
    const benefit = await takeGift();
    const add = await addButton('$ 0.00');
    expect(screen.getByRole('button', { name: t('spoken.addOne') })).toBeDisabled();
    fireEvent.press(add);
    await waitForMenu();
    expect(await readLines()).toMatchObject([{ productId: ids.giftFries, amount: 1, price: 0 }]);
    expect((await readCart())?.benefits).toMatchObject([{ benefitId: benefit?.benefitId }]);
    expect(useShoppingCartStore.getState().temporalBenefit).toBeUndefined();
  });

  test('that is refused leaves the cart and the way to try again', async () => {
    await fillCart(ids.water, 1);
    await takeGift();
    const message = 'Este cupón ya no está en la billetera.';
    const path = '/api/carts/apply-benefit';
    // Refuses a single time: the first press shows the service's own message and leaves only the
    // water, the second one goes through and makes two lines.
    await demandFault({ kind: 'status', status: 409, body: { message }, path, times: 1 });
    fireEvent.press(await addButton('$ 0.00'));
    await screen.findByText(message);
    expect(await readLines()).toMatchObject([{ productId: ids.water }]);
    fireEvent.press(await addButton('$ 0.00'));
    await waitForMenu();
    expect(await readLines()).toHaveLength(2);
  });
});

describe('the way into the cart', () => {
  test('counts a product once when the answer was lost', async () => {
    await fillCart(ids.burger, 1);
    go('ProductDetail', { productId: ids.water });
    const add = await addButton('$ 1.30');
    // The write arrives but its answer doesn't in time. The customer sees an error although the
    // cart already holds two lines, and pressing again must leave the water at 1 instead of 2.
    await demandFault({ kind: 'late', method: 'PUT', path: '/documents/*', times: 1 });
    fireEvent.press(add);
    await screen.findByText(t('errors.addToCart'));
    expect(await readLines()).toHaveLength(2);
    fireEvent.press(await addButton('$ 1.30'));
    await waitForMenu();
    expect(await readLines()).toMatchObject([{}, { productId: ids.water, amount: 1 }]);
  });

  test('closes only the screen on which it began, and takes one press', async () => {
    go('ProductDetail', { productId: ids.water });
    const add = await addButton('$ 1.30');
    // The delay leaves room for a second press and for a change of screen before the first
    // addition ends.
    await demandFault({ kind: 'slow', milliseconds: 50, path: '/documents/*' });
    fireEvent.press(add);
    fireEvent.press(add);
    act(() => navigationRef.goBack());
    go('ProductDetail', { productId: ids.burger });
    await waitFor(() => expect(useShoppingCartStore.getState().productWereAdded).toBeDefined());
    expect(await readLines()).toMatchObject([{ amount: 1 }]);
    // The addition that began on the water's screen ends while the burger's is open, and must not
    // close it.
    expect(getOpenScreens()).toBe('TabNavigator > ProductDetail');
  });

  // The limit is 3. With 2 in the cart, adding 2 more would make 4 and is refused; editing the
  // line from 2 to 3 replaces it, so 3 × 3.99 = 11.97 stays allowed.
  test('ends where the cart would hold more than one customer may have', async () => {
    const line = await fillCart(ids.offer, 2);
    const refusal = `${t('errors.maxProductsAmount')} 3`;
    go('ProductDetail', { productId: ids.offer });
    await addButton('$ 3.99');
    fireEvent.press(screen.getByRole('button', { name: t('spoken.addOne') }));
    fireEvent.press(await addButton('$ 7.98'));
    await screen.findByText(refusal);
    act(() => navigationRef.goBack());

    edit(line);
    fireEvent.press(screen.getByRole('button', { name: t('spoken.addOne') }));
    expect(updateButton('$ 11.97')).toBeEnabled();
  });
});

test('what costs something extra is told once for each answer, and what is added with its price', async () => {
  const category = CONSTANTS.DEEP_LINK_PRODUCT_CATEGORY;
  go('ProductDetail', { productId: ids.burger, category, suggestionSource: 'delivery_add_prod' });
  await addButton('$ 4.50');
  const press = (name: RegExp) => fireEvent.press(screen.getByRole('checkbox', { name }));
  // Queso is chosen, dropped and chosen again: it ends up selected, which lifts 4.50 to 5.25, yet
  // is reported once. Sin tomate isn't reported at all.
  [/^Sin tomate/, /^Queso/, /^Queso/, /^Queso/].forEach(press);
  expect(jest.mocked(logSelectSuggestion).mock.calls).toMatchObject([
    [{ product: { name: 'Queso' }, suggestionSource: 'cross_sell_complement', workflow: 'DELIVERY' }],
  ]);
  fireEvent.press(await addButton('$ 5.25'));
  await waitForMenu();
  const [addition] = jest.mocked(logAddToCart2).mock.lastCall ?? [];
  expect(addition).toMatchObject({ amount: 1, category, suggestionSource: 'delivery_add_prod' });
  expect(getShoppingCartProducts(await readCart())).toMatchObject([
    { category, suggestionSource: 'delivery_add_prod' },
  ]);
});

// Pressing the suggestion turns the screen to product 1021 at 6.20, and the cart gets that one
// alone, without the burger first opened.
test('a suggestion takes the place of the product, on the screen and in the cart', async () => {
  const { upSelling } = await act(() => fetchProductDetails({ productId: ids.burger, vendorId: '1' }));
  go('ProductDetail', { productId: ids.burger, upSellProducts: upSelling });
  fireEvent.press(await screen.findByText('Brava Doble'));
  fireEvent.press(await addButton('$ 6.20'));
  await waitForMenu();
  expect(await readLines()).toMatchObject([{ productId: '1021', price: 6.2 }]);
});
