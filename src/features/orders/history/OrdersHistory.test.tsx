import 'react-native-gesture-handler/jestSetup';

import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { fireEvent, screen } from '@testing-library/react-native';

import { t } from '@/i18n';
import { go, openApp } from '@/navigation/app.fixture';
import { setUpPhone } from '@/services/phone.fixture';
import { useVendorsStore } from '@/stores/useVendorsStore';

import { OrdersHistoryScreen } from './OrdersHistory';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/analytics');

const phone = setUpPhone();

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
  const retry = await screen.findByRole('button', { name: t('common.tryAgain') });
  expect(screen.queryByText(t('profile.makeFirstOrder'))).toBeNull();

  await phone.control('faults', undefined, 'DELETE');
  fireEvent.press(retry);
  expect(await screen.findByText(t('profile.makeFirstOrder'))).toBeTruthy();
});
