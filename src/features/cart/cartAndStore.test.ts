/*
 * Checks how the catalogue listener keeps the cart in step with the selected restaurant and
 * service, and when it must leave the cart alone. Each test starts from `openApp`, then changes
 * the stores, the cart or both, and compares the cart as read back through the engine with a short
 * description. Expected changes are polled for; expected calm is checked after a pause.
 */
import { getFullDeliveryCost } from '@crunvo/cart-engine';
import { type Cart, type Store } from '@crunvo/records';
import { act, waitFor } from '@testing-library/react-native';

import { PICK_UP } from '@/config/services';
import { settings } from '@/config/settings';
import { useListenCatalogue } from '@/listeners/useListenCatalogue';
import { updateShoppingCart } from '@/platform/cartEngine';
import { locateOwnCart } from '@/services/cart/ownCart';
import { setUpPhone } from '@/services/phone.fixture';
import { fetchNearbyStores } from '@/services/stores/requests';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { pause } from '@/utils/waiting';

import { startCart } from './filledCart.fixture';

// The factory loads the fixture with `requireActual` because Jest hoists this call above the
// imports, where an imported name couldn't be used yet.
jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());
jest.mock('@/analytics');

const phone = setUpPhone(settings.API_URL);
const burger = 20;
/**
 * Latitude, then longitude, spread in that order into `fetchNearbyStores`.
 */
const inTheNorth = [-0.1034, -78.4906] as const;

/** The restaurant, service and delivery cost of a cart: "104 1 2.35". */
const describe = ({ stores, channelId, shippingCost }: Cart) =>
  [Object.keys(stores), channelId, shippingCost?.total ?? 'none'].join(' ');

/** A customer with a burger, delivered free, whose cart the screen doesn't show yet. */
async function openApp() {
  // Signing in comes first, since `startCart` works for the customer who is signed in.
  await phone.enterAnonymously();
  const cart = await act(() => startCart());
  await act(() => cart.add(burger, 3));
  await act(() => cart.applyCoupon('ENVIOGRATIS'));
  const [north] = await act(() => fetchNearbyStores('1', ...inTheNorth, '1'));
  // The listener starts once the cart is filled and has its coupon, so the setup itself isn't
  // subject to it.
  phone.show(useListenCatalogue, () => undefined);
  // Reads the cart again at every try, so a change that is still being written gets time to
  // arrive.
  const expectCart = (description: string) =>
    waitFor(async () => expect(describe(await cart.read())).toBe(description));
  return { ...cart, north: north!, expectCart };
}

test('a cart that comes late belongs to the restaurant on the screen, and so does its free delivery', async () => {
  const { north, show, read, expectCart } = await openApp();
  // Kept from before the move, to compare the full delivery costs later.
  const before = (await act(read)).shippingCost!;
  // The restaurant is chosen before `show`, which makes the cart the late one.
  act(() => useStoresStore.setState({ selectedStore: north }));
  await act(show);
  await expectCart(`${north.storeId} 1 0`);
  const { shippingCost } = await act(read);
  // The coupon makes the total 0 in both places, so the total alone couldn't show that the cost
  // was worked out again for the new restaurant.
  expect(getFullDeliveryCost(shippingCost!)).toBeGreaterThan(getFullDeliveryCost(before));

  // Pick-up changes the channel from 1 to 3 and removes the shipping cost, hence "none".
  act(() => useCataloguesStore.getState().setSelectedCatalogue(PICK_UP));
  await expectCart(`${north.storeId} 3 none`);
});

/** The customer chooses another restaurant on their other phone. */
const moveElsewhere = (store: Store) =>
  act(() =>
    updateShoppingCart(
      (cart) => ({ ...cart, stores: { [store.storeId]: { ...Object.values(cart.stores)[0]!, ...store } } }),
      locateOwnCart(),
    ),
  );

test('two phones in two restaurants do not pull one cart to and fro', async () => {
  const { north, show, read, expectCart } = await openApp();
  const { selectedStore: here } = useStoresStore.getState();
  await act(show);
  await phone.waitForQuiet();
  await expectCart(`${here?.storeId} 1 0`);
  // Changes the cart alone: `selectedStore` on this phone is still the earlier restaurant.
  await moveElsewhere(north);
  await act(show);
  // `waitFor` would pass at its first look here, before the listener had a chance to move the cart
  // back. The pause gives it that chance, and a single read follows.
  await act(() => pause(300));
  expect(describe(await act(read))).toBe(`${north.storeId} 1 0`);
});

test('news of a restaurant bring back no pick-up that another phone has just moved', async () => {
  const { north, show, read, expectCart } = await openApp();
  const { selectedStore: here } = useStoresStore.getState();
  act(() => useCataloguesStore.getState().setSelectedCatalogue(PICK_UP));
  await act(show);
  await expectCart(`${here?.storeId} 3 none`);
  await act(show);
  // Undoes the `ownCartId` that `show` has just set, while the shown cart stays in the store.
  act(() => useShoppingCartStore.getState().setOwnCartId(undefined));
  await moveElsewhere(north);
  // A copy with the same content: the new reference makes it news for the store's subscribers,
  // though the restaurant is the same.
  act(() => useStoresStore.setState({ selectedStore: { ...here! } }));
  await act(() => pause(300));
  expect(describe(await act(read))).toBe(`${north.storeId} 3 none`);
});
