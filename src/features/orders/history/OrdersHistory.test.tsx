/*
 * Opens the order history in the app against a simulated back end and checks what it says when
 * reads fail. Each test first demands a fault, looks at the page, then lifts the fault and presses
 * the retry button. The point of both is that a payment under way, or one nobody can tell about,
 * must never look like having no orders.
 */
import 'react-native-gesture-handler/jestSetup';

import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { PaymentMethodId, PaymentProviderId } from '@/config/payments';
import { settings } from '@/config/settings';
import { t } from '@/i18n';
import { go, openApp } from '@/navigation/app.fixture';
import { setUpPhone } from '@/services/phone.fixture';
import { useVendorsStore } from '@/stores/useVendorsStore';

import { startCart } from '../../cart/filledCart.fixture';
import { OrdersHistoryScreen } from './OrdersHistory';

// Jest hoists these calls above the imports, so the factory fetches its module by requireActual
// instead of using an imported name.
jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/analytics');

const phone = setUpPhone(settings.API_URL);

const OrdersHistory = () => (
  <BottomSheetModalProvider>
    <OrdersHistoryScreen />
  </BottomSheetModalProvider>
);

test('nobody reads that they have no order while a bank may still pay one', async () => {
  await phone.enterAnonymously();
  useVendorsStore.getState().setSelectedVendorId('1');
  await phone.demandFault({ kind: 'status', status: 500, path: '/api/order/pending' });
  openApp({ screens: { OrdersHistory }, cache: phone.getCache() });
  go('OrdersHistory');
  // Waiting for the button first gives the check below its worth: before the failure has arrived,
  // the invitation would be absent anyway.
  const retry = await screen.findByRole('button', { name: t('common.tryAgain') });
  expect(screen.queryByText(t('profile.makeFirstOrder'))).toBeNull();

  await phone.control('faults', undefined, 'DELETE');
  fireEvent.press(retry);
  // Only now has the back end confirmed that no payment is pending, so the invitation may appear.
  expect(await screen.findByText(t('profile.makeFirstOrder'))).toBeTruthy();
});

test('whoever has ordered before reads of a payment under way, and of their orders also when nobody can tell', async () => {
  await phone.enterAnonymously();
  await act(async () => {
    const cart = await startCart();
    // Two orders: the cash one is to show up in the lists, the other one to leave a payment
    // pending.
    for (const payment of [PaymentMethodId.CASH_ID, PaymentProviderId.DE_UNA_V2_ID]) {
      await cart.startAnew();
      await cart.add(20, 2);
      await cart.order(payment);
    }
  });
  // In capitals, since PaymentNote writes its title so.
  const beingPaid = { name: t('purchaseState.validatingPayment').toUpperCase() };
  // A pattern, because the button's name may hold more than this text.
  const order = { name: new RegExp(t('profile.orderDetail')) };
  await phone.demandFault({ kind: 'status', status: 500, path: '/api/order/pending' });
  openApp({ screens: { OrdersHistory }, cache: phone.getCache() });
  go('OrdersHistory');
  // The failing payment read must not hide orders that were read well.
  expect(await screen.findByRole('button', order)).toBeTruthy();
  const retry = await screen.findByRole('button', { name: t('common.tryAgain') });

  await phone.control('faults', undefined, 'DELETE');
  // The pending payment can be read again, but asking for its validation answers 404: the page
  // must still say that the payment is being checked.
  await phone.demandFault({ kind: 'status', status: 404, path: '/api/order/*/validatePayment' });
  fireEvent.press(retry);
  expect(await screen.findByRole('heading', beingPaid)).toBeTruthy();
  expect(screen.getByRole('button', order)).toBeTruthy();
});
