import { type OrderRequest } from '@crunvo/records';
import { type QueryClient, skipToken, useMutation, useQuery } from '@tanstack/react-query';

import { useAuthStore } from '@/stores/useAuthStore';
import { useVendorsStore } from '@/stores/useVendorsStore';
import { notify } from '@/utils/notify';

import { useChange } from '../changes';
import { reportFrom } from '../queryClient';
import { useCustomer } from '../useCustomer';
import { findLastPayment } from './findWaitingOrder';
import {
  fetchLastCompleteOrder,
  fetchOrderDetails,
  fetchOrderHistory,
  type OrderHistoryFilters,
  type OrderId,
  postMigrateAnonymousOrders,
  postOrder,
  postRetryOrder,
  putCancelOrder,
  putNotifyArrival,
} from './requests';

const minute = 60 * 1000;
/** Whether a bank has refused a payment, only the order's record tells. */
const betweenLooks = 10 * 1000;
const quickLooks = 60;
const reportAs = reportFrom('Orders service hooks');

/** One order in the cache; what else is known about it follows. */
export const orderKey = (uid: string | undefined, orderId: OrderId | undefined) =>
  [uid, 'order', orderId] as const;

/** The beginning of all lists of a customer's orders in the cache; the filters follow. */
export const orderHistoryKey = (uid: string | undefined) => [uid, 'orders', 'history'] as const;

/** Reads again whatever tells how a customer's orders come along. What is shown of them stays until then. */
export function readOrdersAgain(cache: QueryClient, uid: string | undefined): void {
  const kinds = ['order', 'order-state', 'orders', 'lastCompleteOrder'];
  for (const queryKey of [...kinds.map((kind) => [uid, kind]), ['order-log-injection']])
    void cache.invalidateQueries({ queryKey });
}

/**
 * One order as it stands now: whoever opens it, or comes back to it, sees it anew, and again each minute until it is
 * over. For ten minutes, the answer of a bank is looked for more often.
 */
export function useFetchOrder(orderId: OrderId | undefined, isInFront = true) {
  const uid = useAuthStore((state) => state.uid);
  return useQuery({
    queryKey: orderKey(uid, orderId),
    queryFn: uid && orderId ? () => fetchOrderDetails(orderId) : skipToken,
    staleTime: 0,
    subscribed: isInFront,
    refetchInterval: ({ state: { data, dataUpdateCount } }) => {
      if (!data || data.stepCategory === 'DONE') return false;
      const isPaymentAwaited = data.stepCategory === 'PAYMENT_IN_PROGRESS';
      return isPaymentAwaited && dataUpdateCount < quickLooks ? betweenLooks : minute;
    },
    meta: reportAs('Fetch order details'),
  });
}

/** The last order that is over, or null. */
export function useFetchLastCompleteOrder() {
  const uid = useAuthStore((state) => state.uid);
  const vendorId = useVendorsStore((state) => state.selectedVendorId);
  return useQuery({
    queryKey: [uid, 'lastCompleteOrder', vendorId],
    queryFn:
      uid && vendorId
        ? async () => (await fetchLastCompleteOrder({ category: 'DONE', size: 1, vendorId })) ?? null
        : skipToken,
    staleTime: 5 * minute,
  });
}

/** The customer's orders in the selected country. */
export function useFetchOrderHistory(filters: OrderHistoryFilters = {}) {
  const uid = useAuthStore((state) => state.uid);
  const vendorId = useVendorsStore((state) => state.selectedVendorId);
  const ownFilters = { ...filters, vendorId };
  return useQuery({
    queryKey: [...orderHistoryKey(uid), ownFilters],
    queryFn: uid ? () => fetchOrderHistory(ownFilters) : skipToken,
    staleTime: 2 * minute,
    meta: reportAs('Fetch order history'),
  });
}

/** What has become of the last payment; null when the history tells all. */
export function useFetchLastPayment(isInFront: boolean) {
  const uid = useAuthStore((state) => state.uid);
  const vendorId = useVendorsStore((state) => state.selectedVendorId);
  return useQuery({
    queryKey: [...orderHistoryKey(uid), 'lastPayment', vendorId],
    queryFn: uid ? findLastPayment : skipToken,
    staleTime: 0,
    subscribed: isInFront,
    refetchInterval: ({ state: { data } }) => data === 'OPEN' && betweenLooks,
    meta: reportAs('Look for the last payment'),
  });
}

/** Changes the orders on their way: their lists are read anew afterwards. */
function useOrderChange<Variables, Reply>(
  send: (variables: Variables) => Promise<Reply>,
  { isSecret }: { isSecret?: boolean } = {},
) {
  const uid = useAuthStore((state) => state.uid);
  const vendorId = useVendorsStore((state) => state.selectedVendorId);
  return useChange({
    send,
    isSecret,
    key: [...orderHistoryKey(uid), { category: 'IN_PROGRESS', vendorId }],
  });
}

/** Sends an order once. Whatever the failure says, only the customer or a look at their orders decides what next. */
export const usePostOrder = () =>
  useOrderChange((order: OrderRequest) =>
    postOrder(order).catch((failure) => {
      notify(failure, 'Error creating order', 'usePostOrder');
      throw failure;
    }),
  );

/** Charges an order, with what a card is known by. */
export const useChargeOrder = <Payment, Reply>(charge: (payment: Payment) => Promise<Reply>) =>
  useOrderChange(charge, { isSecret: true });

export const usePostRetryOrder = () => useOrderChange(postRetryOrder);
export const usePutCancelOrder = () => useOrderChange(putCancelOrder);
export const usePutNotifyArrival = () => useMutation({ mutationFn: putNotifyArrival });

/** Takes the uid that the customer had before signing up. */
export function usePostMigrateAnonymousOrders() {
  const { uid, countryId } = useCustomer();
  return useChange({
    send: (anonymousUid: string) => postMigrateAnonymousOrders(anonymousUid, countryId),
    key: orderHistoryKey(uid),
  });
}
