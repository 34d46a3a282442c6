/*
 * Feeds news of orders to useSetupLiveOrders by hand and looks at what reaches the orders store
 * and the query cache. mockTell is the listener that the hook registered, tell calls it, and shown
 * shortens the result to texts such as 12✓. The orders store is reset and the hook mounted before
 * each test, while the query client is shared by all of them.
 */
import { type LiveOrders } from '@crunvo/records';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';

import { appParametersIdsByCountry, ECUADOR } from '@/config/countries';
import * as storage from '@/platform/storage';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useOrdersStore } from '@/stores/useOrdersStore';

import { useSetupLiveOrders } from './useSetupLiveOrders';

let mockTell: (orders: LiveOrders | undefined) => void;
jest.mock('@/platform/liveValues', () => ({
  followValue: (path: string, listener: typeof mockTell) => {
    // This checks the path too: uid, account and vendor have to be joined in this order, or the
    // hook's listener never reaches mockTell.
    if (path === 'ordersByUser/ana/1/1') mockTell = listener;
    return () => {};
  },
}));
const readText = jest.spyOn(storage, 'readText');

/**
 * The hook looks only at the values of an order's workflows, so the key 7 has no influence on the
 * result.
 */
const step = (category: string) => ({ 7: { category } });
const orders = (steps: object) => steps as LiveOrders;
/**
 * The listener returns nothing to wait for. The async act lets the storage read behind it settle
 * before the test goes on.
 */
const tell = (news: LiveOrders | undefined) => act(async () => mockTell(news));

/** Each order in progress, the viewed ones with a tick. */
const shown = () =>
  useOrdersStore.getState().ordersInProgress.map(({ orderId, viewed }) => orderId + (viewed ? '✓' : ''));

const cache = new QueryClient();
const isOutdated = (...key: unknown[]) => cache.getQueryState(['ana', ...key])?.isInvalidated;

beforeEach(() => {
  useOrdersStore.getState().reset();
  useAuthStore.setState({ uid: 'ana' });
  useCountriesStore.getState().setSelectedCountry(ECUADOR);
  useAppParametersStore.setState({ appParametersIds: appParametersIdsByCountry.EC });
  renderHook(useSetupLiveOrders, {
    wrapper: ({ children }: PropsWithChildren) =>
      createElement(QueryClientProvider, { client: cache }, children),
  });
});

// Being on the stored list is what ticks an order, hence 12✓ although its viewed is false. An
// object in place of a list and broken JSON both count as nothing viewed.
test.each([
  ['nothing stored', undefined, ['12', '13']],
  ['a list without ticks', '[{"orderId":"12","viewed":false}]', ['12✓', '13']],
  ['no list', '{"orderId":"12"}', ['12', '13']],
  ['something unreadable', '[{', ['12', '13']],
])('orders in progress are new unless the device knows them: %s', async (_name, stored, expected) => {
  readText.mockResolvedValue(stored);
  const progress = step('IN_PROGRESS');
  // Order 11 is done and drops out, and totalOrders is a plain number that must not turn up as an
  // order.
  await tell(orders({ 11: step('DONE'), 12: progress, 13: progress, totalOrders: 3 }));
  expect(shown()).toEqual(expected);
});

test('an old list doesn’t come back when the device is slow, and an open order keeps its last step', async () => {
  let answer = (_text: undefined) => {};
  // The first read hangs until answer is called, so the second news overtakes it. By then lastNews
  // is 2, and the list made for news 1 is thrown away.
  readText.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const last = orders({ 12: step('IN_PROGRESS') });
  await tell(last);
  await tell(undefined);
  await act(async () => answer(undefined));
  await waitFor(() => expect(shown()).toEqual([]));
  expect(useOrdersStore.getState().liveOrders).toBe(last);
});

test('when an order moves on, what was read of it and the lists with it are read anew', async () => {
  const lists = [
    ['order', 12],
    ['orders', 'history', {}],
    ['lastCompleteOrder', '1'],
  ];
  lists.forEach((key) => cache.setQueryData(['ana', ...key], {}));
  const before = orders({ 12: step('IN_PROGRESS') });
  await tell(before);
  // The first news has nothing to compare with and the second has the same JSON text, so neither
  // outdates anything. The undefined that follows is compared as {} and does.
  await tell(before);
  expect(lists.map((key) => isOutdated(...key))).toEqual([false, false, false]);
  await tell(undefined);
  expect(lists.map((key) => isOutdated(...key))).toEqual([true, true, true]);
});
