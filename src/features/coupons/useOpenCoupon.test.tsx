/*
 * Presses a text wired to useOpenCoupon twice, and compares the open screens once the customer's
 * read has been answered. The read stays pending until the test calls answer, so the first round
 * can move to Home in between, while the second stays on the list.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { getOpenScreens, go, openApp } from '@/navigation/app.fixture';
import { useReadUser } from '@/services/users/hooks';
import { useAuthStore } from '@/stores/useAuthStore';

import { useOpenCoupon } from './useOpenCoupon';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/analytics');
jest.mock('@/services/users/hooks', () => ({ useFetchUser: () => ({}), useReadUser: jest.fn() }));
jest.mock('@/utils/customers', () => ({
  ...jest.requireActual('@/utils/customers'),
  isUserCompletelyRegisteredUtility: () => true,
}));
jest.useFakeTimers();

function CouponsCategoryList() {
  const openCoupon = useOpenCoupon();
  return <Text onPress={() => void openCoupon({} as never)}>2X1</Text>;
}

test('a coupon opens once its customer is known, but not over the screen where they have gone meanwhile', async () => {
  let answer = () => {};
  // Each read puts its own resolver into answer, so answer() settles the latest read.
  const read = () => new Promise<undefined>((resolve) => (answer = () => resolve(undefined)));
  jest.mocked(useReadUser).mockReturnValue(read);
  useAuthStore.setState({ uid: 'ana', isAnonymous: false });
  openApp({ screens: { CouponsCategoryList } });
  go('CouponsCategoryList');

  fireEvent.press(screen.getByText('2X1'));
  go('Home');
  // Home has the focus when the read settles, so the hook must stop before it navigates.
  await act(async () => answer());
  expect(getOpenScreens()).toBe('Home');

  go('CouponsCategoryList');
  fireEvent.press(screen.getByText('2X1'));
  await act(async () => answer());
  expect(getOpenScreens()).toBe('CouponsCategoryList > CouponDetails');
});
