import { getFullDeliveryCost } from '@crunvo/cart-engine';
import { type Cart } from '@crunvo/records';
import { act, waitFor } from '@testing-library/react-native';

import { PICK_UP } from '@/config/services';
import { settings } from '@/config/settings';
import { useListenCatalogue } from '@/listeners/useListenCatalogue';
import { updateShoppingCart } from '@/platform/cartEngine';
import { locateOwnCart } from '@/services/cart/ownCart';
import { setUpPhone } from '@/services/phone.fixture';
import { fetchNearbyStores } from '@/services/stores/requests';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { pause } from '@/utils/waiting';

import { startCart } from './filledCart.fixture';

jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());
jest.mock('@/analytics');

const phone = setUpPhone(settings.API_URL);
const burger = 20;
const inTheNorth = [-0.1034, -78.4906] as const;

/** The restaurant, service and delivery cost of a cart: "104 1 2.35". */
const describe = ({ stores, channelId, shippingCost }: Cart) =>
  [Object.keys(stores), channelId, shippingCost?.total ?? 'none'].join(' ');

/** A customer with a burger, delivered free, whose cart the screen doesn't show yet. */
async function openApp() {
  await phone.enterAnonymously();
  const cart = await act(() => startCart());
  await act(() => cart.add(burger, 3));
  await act(() => cart.applyCoupon('ENVIOGRATIS'));
  const [north] = await act(() => fetchNearbyStores('1', ...inTheNorth, '1'));
  phone.show(useListenCatalogue, () => undefined);
  const expectCart = (description: string) =>
    waitFor(async () => expect(describe(await cart.read())).toBe(description));
  return { ...cart, north: north!, expectCart };
}

test('a cart that comes late belongs to the restaurant on the screen, and so does its free delivery', async () => {
  const { north, show, read, expectCart } = await openApp();
  const before = (await act(read)).shippingCost!;
  act(() => useStoresStore.setState({ selectedStore: north }));
  await act(show);
  await expectCart(`${north.storeId} 1 0`);
  const { shippingCost } = await act(read);
  expect(getFullDeliveryCost(shippingCost!)).toBeGreaterThan(getFullDeliveryCost(before));

  act(() => useCataloguesStore.getState().setSelectedCatalogue(PICK_UP));
  await expectCart(`${north.storeId} 3 none`);
});

test('two phones in two restaurants do not pull one cart to and fro', async () => {
  const { north, show, read, expectCart } = await openApp();
  const { selectedStore: here } = useStoresStore.getState();
  await act(show);
  await phone.waitForQuiet();
  await expectCart(`${here?.storeId} 1 0`);
  await act(() =>
    updateShoppingCart(
      (cart) => ({ ...cart, stores: { [north.storeId]: { ...Object.values(cart.stores)[0]!, ...north } } }),
      locateOwnCart(),
    ),
  );
  await act(show);
  await act(() => pause(300));
  expect(describe(await act(read))).toBe(`${north.storeId} 1 0`);
});
