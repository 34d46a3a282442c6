import {
  type Allocation,
  type BaseOrder,
  type Order,
  type OrderRequest,
  type PendingOrder,
  type RetryOrderRequest,
  type StepCategory,
} from '@crunvo/records';
import { isAxiosError } from 'axios';

import { PaymentProviderId } from '@/config/payments';
import { answerLater, shouldMock } from '@/utils/mockMode';

import {
  path,
  request,
  requestData,
  RequestError,
  toBackEndMessage,
  toRequestError,
  toText,
} from '../request';

/** A link or a notification spells an order's id, the back end numbers it. */
export type OrderId = number | string;

/**
 * Places an order. The failure comes as it was raised: a time-out or a 504 doesn't say whether the kitchen has
 * the order, so checkout looks at all of it.
 */
export async function postOrder(order: OrderRequest): Promise<Order> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => {
      const { mockOrderDetails, mockPostOrder } = await import('./mocks');
      return mockPostOrder(mockOrderDetails(1));
    });
  const isDeUna = order.paymentMethod[0]?.paymentMethodId === PaymentProviderId.DE_UNA_V2_ID;
  return requestData(
    { method: 'POST', url: isDeUna ? 'api/z-ave/v2/order' : 'api/z-ave/order', data: order },
    (failure) => failure,
  );
}

const notProcessed = 'No se ha podido procesar tu pedido. Por favor, vuelve a intentarlo.';

/** Pays an order that waits for its payment. */
export async function postRetryOrder(retry: RetryOrderRequest): Promise<Order> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockPostOrder(retry));
  return requestData({ method: 'POST', url: '/api/z-ave/order/payment-retry', data: retry }, (failure) =>
    isAxiosError(failure)
      ? new RequestError(notProcessed, failure.response?.status, undefined, notProcessed)
      : toRequestError(failure),
  );
}

export async function putCancelOrder(orderId: OrderId): Promise<unknown> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockOrderDetails(orderId));
  return request({ method: 'PUT', url: path`v2/order/${orderId}/cancel`, data: { toStep: 'CANCELED' } });
}

/** The customer's orders that wait for their payment. */
export async function fetchIncompleteOrders(channelId: string, vendorId: string): Promise<PendingOrder[]> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockIncompleteOrders());
  return requestData({
    url: 'api/order/pending',
    params: { status_payment: 'PENDING', vendor_id: vendorId, channel_id: channelId },
  });
}

/**
 * Puts what an order held back into the cart. It reads like a question, but changes the cart each time: never ask
 * it through the cache or a second time.
 */
export async function fetchRebuildCart(orderId: OrderId, currentShoppingCartId?: string): Promise<void> {
  if (__DEV__ && shouldMock) return answerLater(() => undefined);
  await request(
    {
      url: path`api/order/rebuild-cart/${orderId}`,
      params: { action: 'REPLACE', currentShoppingCartId: currentShoppingCartId || undefined },
      isSentOnce: true,
    },
    toBackEndMessage,
  );
}

export async function fetchOrderDetails(orderId: OrderId): Promise<Order> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockOrderDetails(orderId));
  return requestData({ url: path`v2/order/${orderId}` });
}

export interface OrderHistoryFilters {
  vendorId?: string;
  /** "1" delivery, "3" pick-up. */
  catalogueId?: string;
  category?: StepCategory;
  page?: number;
  /** First and last day, "YYYY-MM-DD". */
  startDate?: string;
  endDate?: string;
  allocation?: Allocation;
  size?: number;
}

export async function fetchOrderHistory({
  vendorId,
  catalogueId,
  category,
  page,
  startDate,
  endDate,
  allocation,
  size,
}: OrderHistoryFilters): Promise<BaseOrder[]> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockOrderHistory());
  const { data } = await requestData<{ data: BaseOrder[] }>({
    url: 'v2/order/history',
    params: {
      vendor_id: vendorId,
      channel_id: catalogueId,
      category,
      page,
      start_date: startDate,
      end_date: endDate,
      allocation,
      size,
    },
  });
  return data;
}

export const fetchLastCompleteOrder = async (filters: OrderHistoryFilters): Promise<BaseOrder | undefined> =>
  (await fetchOrderHistory(filters))[0];

/** Tells the restaurant that the customer is at its door. */
export async function putNotifyArrival({ orderId }: { orderId: OrderId }): Promise<void> {
  if (__DEV__ && shouldMock) return answerLater(() => undefined);
  await request(
    {
      method: 'PUT',
      url: path`/api/orders/${orderId}/delivery-time`,
      headers: { 'standard-channels': 'true' },
    },
    toText('errors.notifyArrivalToTheStore'),
  );
}

/** Gives the orders of an anonymous identity to the customer who has signed up. Never a sample answer. */
export async function postMigrateAnonymousOrders(
  anonymousUid: string,
  countryId: number | undefined,
): Promise<void> {
  await request(
    { method: 'POST', url: path`v2/order/update-user-orders/${anonymousUid}`, data: { countryId } },
    (failure) => failure,
  );
}
