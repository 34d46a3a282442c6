/*
 * Drives the order page inside the running app against a simulated phone and service. Each test
 * places an order through openOrder, which fills a cart, orders and opens the page, and then
 * steers the service through phone.control. The tests look at headings and open screens, so they
 * cover the path from a live message to what the customer sees.
 */
import { type Order } from '@crunvo/records';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { WebSocket } from 'ws';

import { appParametersIdsByCountry } from '@/config/countries';
import { PaymentMethodId, PaymentProviderId } from '@/config/payments';
import { settings } from '@/config/settings';
import { t } from '@/i18n';
import { useSetupLiveOrders } from '@/listeners/useSetupLiveOrders';
import { getOpenScreens, go, openApp } from '@/navigation/app.fixture';
import { getShoppingCartProducts } from '@/platform/cartEngine';
import { setUpPhone } from '@/services/phone.fixture';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useOrdersStore } from '@/stores/useOrdersStore';

import { startCart } from '../../cart/filledCart.fixture';
import { OrderDetailScreen } from './OrderDetail';

// Jest lifts these calls above the imports, so the factory fetches its fixture itself with
// requireActual; an imported name would not be ready yet.
jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());
jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/platform/places/map', () => ({ MapView: () => null, pinSize: {} }));
// The tracking page hangs: nothing is heard of it.
jest.mock('@/platform/webPages', () => ({ WebPage: () => null }));
jest.mock('@/analytics');

const phone = setUpPhone(settings.API_URL);

/**
 * Hooks need a component to run in. This one draws nothing and keeps the live orders connected
 * while the app is open.
 */
function Listener() {
  useSetupLiveOrders();
  return null;
}

type OwnCart = Awaited<ReturnType<typeof startCart>>;

/** Somebody without an account has ordered burgers, in cash if nothing else is said, and looks at their order. */
async function openOrder(
  place = (cart: OwnCart): Promise<Order> => cart.order(PaymentMethodId.CASH_ID),
): Promise<Order> {
  const order = await act(async () => {
    const cart = await startCart();
    await cart.add(20, 2);
    return place(cart);
  });
  // Set before the app opens, so that the page finds its parameters at the first render.
  useAppParametersStore.setState({
    appParametersIds: appParametersIdsByCountry.EC,
    appParameters: { featureFlags: { withDragonTail: true } },
  });
  openApp({ screens: { OrderDetail: OrderDetailScreen }, Listener, cache: phone.getCache() });
  go('OrderDetail', { orderId: order.id });
  return order;
}
/**
 * Moves the order one step on by default; act lets the updates that follow settle inside React.
 */
const moveOn = ({ id }: Order, action = 'next') => act(() => phone.control(`orders/${id}/${action}`));
const findTitle = (name: string) => screen.findByRole('heading', { name });

// Code that expects the platform's global WebSocket finds the one of ws here.
beforeAll(() => void Object.assign(globalThis, { WebSocket }));
beforeEach(async () => {
  // The store lives in a module and outlasts a test, so orders of the one before have to be
  // cleared.
  useOrdersStore.getState().reset();
  // Without a pace of its own, the order waits for moveOn, and the titles can be checked one at a
  // time.
  await phone.control('order-pace', { secondsPerStep: null }, 'PUT');
  await phone.enterAnonymously();
});

test('an order comes to the door without a touch, and its page leads back to the tabs that are there', async () => {
  const order = await openOrder();
  await findTitle('¡PEDIDO RECIBIDO!');
  for (const title of ['EN LA COCINA', '¡VA EN CAMINO!', '¡ENTREGADO!']) {
    // The title is looked for twice: at once, and again when requests have settled, so that a late
    // answer that puts back an older step fails the test.
    await moveOn(order);
    await findTitle(title);
    await phone.waitForQuiet();
    await findTitle(title);
  }
  // openOrder sets no executedGoBack, so closing goes to the profile instead of one screen back.
  fireEvent.press(screen.getByRole('button', { name: t('spoken.close') }));
  await waitFor(() => expect(getOpenScreens()).toBe('Profile'));
});

test('an order that can’t be read says so instead of showing one of nothing', async () => {
  // The fault has to be there before the order is opened, as the page reads it right away.
  await act(() => phone.demandFault({ path: '/v2/order/*', kind: 'status', status: 404 }));
  await openOrder();
  const retry = await screen.findByRole('button', { name: t('common.tryAgain') });
  expect(screen.queryByText(t('shoppingCart.total'))).toBeNull();
  // Lifted before the press, or the retry would meet the same 404.
  await act(() => phone.control('faults', undefined, 'DELETE'));
  fireEvent.press(retry);
  await findTitle('¡PEDIDO RECIBIDO!');
});

test('what a bank refuses to pay comes back, also into a cart that was emptied', async () => {
  let cart: OwnCart | undefined;
  // The order is rejected and the cart begun anew before the page opens, so the page meets a
  // refused payment and has to bring the products back itself.
  await openOrder(async (filled) => {
    cart = filled;
    const order = await filled.order(PaymentProviderId.DE_UNA_V2_ID);
    await phone.control(`orders/${order.id}/reject`);
    await filled.startAnew();
    return order;
  });
  await findTitle(t('purchaseState.paymentRefused').toUpperCase());
  fireEvent.press(screen.getByRole('button', { name: t('common.seeCart') }));
  await waitFor(() => expect(getOpenScreens()).toBe('ShoppingCart'));
  // The single add in openOrder comes back as a single product line.
  expect(getShoppingCartProducts(await cart?.read())).toHaveLength(1);
});
