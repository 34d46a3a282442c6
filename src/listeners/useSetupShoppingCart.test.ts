import { act, renderHook } from '@testing-library/react-native';

import { buildTessalHeaders } from '@/platform/backEnd';
import { listenBenefitsWallet } from '@/platform/cartEngine';
import { useAuthStore } from '@/stores/useAuthStore';

import { useSetupShoppingCart } from './useSetupShoppingCart';

jest.mock('@/platform/cartEngine', () => ({
  listenBenefitsWallet: jest.fn(),
  listenShoppingCart: jest.fn(),
}));
jest.mock('@/platform/backEnd', () => ({ buildTessalHeaders: jest.fn() }));
const listen = jest.mocked(listenBenefitsWallet);

test('a customer who left before the headers were there has no wallet followed', async () => {
  const end = jest.fn();
  listen.mockReturnValue(end);
  let answer = (_headers: Headers) => {};
  jest
    .mocked(buildTessalHeaders)
    .mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
    .mockRejectedValueOnce(new Error('Network Error'));

  useAuthStore.setState({ uid: 'ana', isAnonymous: false });
  const { unmount } = renderHook(useSetupShoppingCart);
  await act(async () => useAuthStore.setState({ uid: 'eva' }));
  await act(async () => answer(new Headers()));

  expect(listen.mock.calls.map(([, { customerId }]) => customerId)).toEqual(['eva']);
  unmount();
  expect(end).toHaveBeenCalledTimes(1);
});
