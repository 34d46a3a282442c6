/*
 * Tests the sending screen inside the real navigation, mostly by where a step back leads in each
 * state of the order. The helper opens the screen on top of checkout and then writes the state
 * under test into the checkout store, which the screen follows. Results are read as the path of
 * open screens, or as texts on the page. The store outlives a single test, so it is reset before
 * each one.
 */
import 'react-native-gesture-handler/jestSetup';

import { act, fireEvent, screen } from '@testing-library/react-native';

import { t } from '@/i18n';
import { getOpenScreens, go, openApp } from '@/navigation/app.fixture';
import { navigationRef } from '@/navigation/navigationRef';
import { type CheckoutState, useCheckoutStore } from '@/stores/useCheckoutStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';

import { SendingOrderScreen } from './SendingOrderScreen';

// A string stands in for the module, so React renders it as a plain element of that name and no
// native animation is needed.
jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/analytics');

/**
 * The title is the one by which `markPayment` finds the payment row.
 */
const payment = { icon: 'coins', title: t('orderDetails.paymentMethod'), content: 'Efectivo' };

/** Without a cart there is nothing to place: the screen shows what the test says of the order. */
function openSendingOrder(checkout: Partial<CheckoutState> = {}) {
  // Chosen before the screen opens, because the view depends on the payment method from its first
  // render.
  usePaymentsStore.setState({ selectedPaymentMethodId: 1 });
  openApp({ screens: { SendingOrder: SendingOrderScreen } });
  go('Checkout');
  go('SendingOrder', { orderInfoItems: [payment] });
  // Set after the screen has mounted, so its opening effect has already run and can't overwrite
  // the state. The store merges: a field that a case leaves out keeps the value it had after
  // opening.
  act(() => useCheckoutStore.setState(checkout));
}
const failure = { message: 'Rechazado', code: '' };
/**
 * The path stays like this when the step back is held up.
 */
const whileSending = 'TabNavigator > Checkout > SendingOrder';
const goBack = () => act(() => navigationRef.goBack());

beforeEach(() => useCheckoutStore.getState().reset());

// A failure whose code is '' is an ordinary one, so the way back stays shut. With '504' the screen
// lets go: to checkout if no payment was under way, to the order history if the step is PAY_ORDER.
// A resolved order opens itself instead.
test.each<[string, Partial<CheckoutState>, string]>([
  ['while it is made', { placementFailure: undefined, step: 'PLACE_ORDER' }, whileSending],
  ['when it has failed', { placementFailure: failure }, whileSending],
  [
    'when it is there',
    { placementFailure: undefined, step: 'RESOLVED', currentOrderId: 7 },
    'TabNavigator > OrderDetail',
  ],
  [
    'when nobody knows',
    { placementFailure: { message: 'Rechazado', code: '504' } },
    'TabNavigator > Checkout',
  ],
  [
    'that may be paid',
    { placementFailure: { message: 'Rechazado', code: '504' }, step: 'PAY_ORDER' },
    'TabNavigator > OrdersHistory',
  ],
])('going back from an order %s', (_name, checkout, expected) => {
  openSendingOrder(checkout);
  goBack();
  expect(getOpenScreens()).toBe(expected);
});

test('its own buttons and a sign-out lead away, and the next order begins anew', () => {
  const paid: Partial<CheckoutState> = {
    placementFailure: failure,
    placedOrder: { shoppingCart: {} } as never,
  };
  openSendingOrder({ placementFailure: failure });
  fireEvent.press(screen.getByRole('button', { name: t('purchaseState.changePaymentMethod') }));
  expect(getOpenScreens()).toBe('ShoppingCart');

  // Opened without params this time, so it has no rows of its own.
  go('SendingOrder');
  act(() => useCheckoutStore.setState(paid));
  // A reset is not among the back actions, so it passes even though this failure would hold up a
  // step back. Closing the screen runs the cleanup that drops `placedOrder`.
  act(() => navigationRef.resetRoot({ index: 0, routes: [{ name: 'TabNavigator' }] }));
  expect(getOpenScreens()).not.toContain('SendingOrder');
  expect(useCheckoutStore.getState().placedOrder).toBeUndefined();
});

// `changedInfo` takes the place of the rows from the route, both on the error view and on the view
// of an order being made.
test('after a change, the rows show what is cooked now, and where', () => {
  const kitchen = { icon: 'store', title: 'Crunvo Centro', content: '2 producto(s)' };
  openSendingOrder({ placementFailure: failure, changedInfo: [kitchen] });
  expect(screen.getByText(kitchen.title)).toBeTruthy();
  act(() => useCheckoutStore.setState({ placementFailure: undefined, step: 'PLACE_ORDER' }));
  expect(screen.getByText(kitchen.title)).toBeTruthy();
});

test('a payment link that comes back to the open screen leaves its rows, and pays nothing', () => {
  openSendingOrder({ placementFailure: failure, step: 'PAY_ORDER' });
  // The params of the first opening are kept, so `redirected` stays false for this screen. Had the
  // search for a waiting order run, the step would now be VALIDATING_PAYMENT.
  go('SendingOrder', { redirected: true });
  expect(getOpenScreens()).toBe(whileSending);
  expect(screen.getByText(payment.content)).toBeTruthy();
  expect(useCheckoutStore.getState().step).toBe('PAY_ORDER');
});
