/*
 * Mounts useSetupShoppingCart with the headers, the live listeners and the cart's follow-up
 * mocked, so that each test decides when something arrives. One test covers the wallet, which is
 * listened to only after the headers have been settled. The other hands carts to the registered
 * listener and sees whether they go to resumeCart or followCart.
 */
import { type Cart, type Store } from '@crunvo/records';
import { act, renderHook } from '@testing-library/react-native';

import { ECUADOR } from '@/config/countries';
import { buildTessalHeaders } from '@/platform/backEnd';
import { listenBenefitsWallet, listenShoppingCart } from '@/platform/cartEngine';
import { followCart, resumeCart } from '@/services/cart/resumeCart';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { useSetupShoppingCart } from './useSetupShoppingCart';

// Whatever isn't mocked comes from the real engine, as the hook needs getShoppingCartProducts to
// tell a filled cart from an empty one.
jest.mock('@/platform/cartEngine', () => ({
  ...jest.requireActual('@crunvo/cart-engine'),
  listenBenefitsWallet: jest.fn(),
  listenShoppingCart: jest.fn(),
}));
jest.mock('@/services/cart/resumeCart', () => ({ followCart: jest.fn(), resumeCart: jest.fn() }));
jest.mock('@/platform/backEnd', () => ({ buildTessalHeaders: jest.fn() }));
const listen = jest.mocked(listenBenefitsWallet);

test('a customer who left before the headers were there has no wallet followed', async () => {
  const end = jest.fn();
  listen.mockReturnValue(end);
  let answer = (_headers: Headers) => {};
  // Ana's headers hang until answer is called, and eva's are refused. The refusal must not stop
  // her wallet from being followed without them.
  jest
    .mocked(buildTessalHeaders)
    .mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
    .mockRejectedValueOnce(new Error('Network Error'));

  useAuthStore.setState({ uid: 'ana', isAnonymous: false });
  const { unmount } = renderHook(useSetupShoppingCart);
  await act(async () => useAuthStore.setState({ uid: 'eva' }));
  // Ana's effect has been cleaned up by now. Her late headers find isOver set, and nothing is
  // listened to that nobody would end.
  await act(async () => answer(new Headers()));

  expect(listen.mock.calls.map(([, { customerId }]) => customerId)).toEqual(['eva']);
  unmount();
  expect(end).toHaveBeenCalledTimes(1);
});

const fill = (id: string, products: object = { line: {} }) =>
  ({ id, allocation: 'PICKUP_TO_GO', stores: { 101: { products } } }) as unknown as Cart;

test('a cart from before is gone on with, and followed from then on', async () => {
  jest.mocked(buildTessalHeaders).mockResolvedValue(new Headers());
  const told: ((cart: Cart | undefined) => void)[] = [];
  jest.mocked(listenShoppingCart).mockImplementation((tell) => {
    told.push(tell);
    return () => {};
  });
  // The hook listens anew when the customer or the restaurant changes, so the newest listener
  // counts. If the wishlist were followed too, the last one would be the wishlist's, which is
  // registered after the cart's.
  const tell = (cart?: Cart) => act(async () => told.at(-1)?.(cart));

  useAuthStore.setState({ uid: 'ana', isAnonymous: false });
  useCountriesStore.getState().setSelectedCountry(ECUADOR);
  useStoresStore.getState().setSelectedStore({ storeId: 101 } as Store);
  const { unmount } = renderHook(useSetupShoppingCart);
  // Takes the calls out of the mock while reading them, so each expectation sees only the carts
  // since the one before.
  const take = (told: typeof resumeCart | typeof followCart) =>
    jest
      .mocked(told)
      .mock.calls.splice(0)
      .map(([{ id }]) => id);
  // The first filled cart after mounting is resumed. That sets isCartKnown, so the same cart told
  // again is only followed.
  await tell(fill('before'));
  expect([take(resumeCart), take(followCart)]).toEqual([['before'], []]);
  await tell(fill('before'));
  expect([take(resumeCart), take(followCart)]).toEqual([[], ['before']]);

  // A new customer resets isCartKnown, and the undefined cart sets it again: looked for, nothing
  // found. The cart told after the change of restaurant therefore isn't one from before.
  await act(async () => useAuthStore.setState({ uid: 'eva' }));
  await tell();
  // The cart is told anew whenever there is a restaurant again.
  await act(async () => useStoresStore.getState().setSelectedStore(undefined));
  await act(async () => useStoresStore.getState().setSelectedStore({ storeId: 102 } as Store));
  await tell(fill('later'));
  expect([take(resumeCart), take(followCart)]).toEqual([[], ['later']]);
  unmount();
});
