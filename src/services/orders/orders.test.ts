/*
 * Tests how orders are sent, retried, rebuilt and listed, by watching what passes through the HTTP
 * client. The spy lets requests through to the fixture's back end, except where a test gives it a
 * single answer or failure beforehand. Faults demanded from the phone fixture stand for a back end
 * that refuses or can't be reached.
 */
import { type OrderRequest } from '@crunvo/records';
import { AxiosError } from 'axios';

import { httpClient } from '@/platform/backEnd';
import { useVendorsStore } from '@/stores/useVendorsStore';
import * as reports from '@/utils/notify';

import { setUpPhone } from '../phone.fixture';
import { useFetchLastCompleteOrder, useFetchOrderHistory, usePostOrder } from './hooks';
import { fetchRebuildCart, postOrder, postRetryOrder } from './requests';

const phone = setUpPhone();
const request = jest.spyOn(httpClient, 'request');
// Calls are counted from zero in each test, while the spy itself stays in place.
beforeEach(() => request.mockClear());

const payWith = (paymentMethodId: number) =>
  ({ paymentMethod: [{ paymentMethodId, paymentAmount: 5, customerCashAmount: 0 }] }) as OrderRequest;

/** A phone whose screen can order, and shows what is on its way. */
const showOrders = () =>
  phone.show(
    () => ({
      history: useFetchOrderHistory({ category: 'IN_PROGRESS', vendorId: '4' }),
      order: usePostOrder(),
    }),
    ({ history }) => history.data && String(history.data.length),
  );

// A refusal carries a body that must reach the caller unchanged; a lost answer leaves no response,
// hence undefined.
test.each([
  ['refuses', { kind: 'status', status: 504, body: { statusCode: 504 } }, { statusCode: 504 }],
  ['loses the answer', { kind: 'lose' }, undefined],
])('an order is sent once, also when the back end %s', async (_name, fault, body) => {
  const notify = jest.spyOn(reports, 'notify').mockReset();
  await phone.enterAnonymously();
  const screen = showOrders();
  await screen.waitFor('0');
  await phone.demandFault({ ...fault, method: 'POST', path: '/api/z-ave/order' });

  const failure = await screen
    .hooks()
    .order.mutateAsync(payWith(1))
    .catch((error) => error);
  expect(failure).toBeInstanceOf(AxiosError);
  expect(failure.response?.data).toEqual(body);
  // A repeated request could still be on its way, so the count waits until nothing is going on.
  await phone.waitForQuiet();
  // Reading the history also goes through the spy, so only the POST requests count.
  const sent = request.mock.calls.filter(([{ method }]) => method === 'POST');
  expect(sent).toHaveLength(1);
  expect(notify.mock.calls).toEqual([[failure, 'Error creating order', 'usePostOrder']]);
});

test.each([
  [41, 'api/z-ave/v2/order'],
  [4, 'api/z-ave/order'],
])('an order paid with %d goes to %s', async (paymentMethodId, url) => {
  request.mockResolvedValueOnce({ data: { data: {} } });
  await postOrder(payWith(paymentMethodId));
  // The arrays must match in length too, so this also proves that exactly one request was made.
  expect(request.mock.calls).toMatchObject([[{ method: 'POST', url }]]);
});

test('a payment that fails again says so in one sentence; another fault speaks for itself', async () => {
  const retry = { comment: '', orderId: 1, paymentMethodId: 1, paymentAmount: 5, customerCashAmount: 0 };
  // A failure of the request itself is put into the readable sentence, while the plain error below
  // keeps its own message.
  request.mockRejectedValueOnce(new AxiosError('timeout of 30000ms exceeded'));
  await expect(postRetryOrder(retry)).rejects.toThrow('No se ha podido procesar tu pedido.');
  request.mockRejectedValueOnce(new Error('No token'));
  await expect(postRetryOrder(retry)).rejects.toThrow('No token');
});

test('a cart that cannot be rebuilt tells why', async () => {
  await phone.enterAnonymously();
  await expect(fetchRebuildCart(7)).rejects.toThrow('There is no order 7');
  await phone.demandFault({ kind: 'drop', path: '/api/order/*', times: 1 });
  await expect(fetchRebuildCart(7, 'a&b')).rejects.toThrow('Network Error');
  // The host is cut off, leaving path and query. The & in 'a&b' must arrive as %26, or it would
  // start another parameter.
  expect(request.mock.calls.map(([asked]) => httpClient.getUri(asked).replace(/^http:..[^/]+/, ''))).toEqual([
    '/api/order/rebuild-cart/7?action=REPLACE',
    '/api/order/rebuild-cart/7?action=REPLACE&currentShoppingCartId=a%26b',
  ]);
});

test('the history is that of the selected vendor; who never ordered has no last order', async () => {
  useVendorsStore.getState().setSelectedVendorId('1');
  await phone.enterAnonymously();
  await showOrders().waitFor('0');
  // The hook puts the selected vendor over the one in the filters, so '1' is asked for although
  // showOrders passes '4'.
  expect(request.mock.calls).toMatchObject([[{ params: { vendor_id: '1', category: 'IN_PROGRESS' } }]]);
  // The hook turns a missing order into null, since a query can't hold undefined; while loading,
  // the text would be 'undefined'.
  await phone.show(useFetchLastCompleteOrder, ({ data }) => String(data)).waitFor('null');
});
