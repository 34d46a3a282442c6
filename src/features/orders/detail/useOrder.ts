/*
 * Gathers the record of an order, its state, its workflow and its live step into one object for
 * the page. The order comes first: its channel and vendor select the workflow, and the time of its
 * last read tells useCurrentStep when to let the record speak again. Reading again at the
 * customer's wish is kept apart from reads in the background, so that only the former shows as
 * loading.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import {
  useFetchFulfillmentWorkflow,
  useFetchLogInjection,
  useFetchOrderState,
} from '@/services/orders/fulfillment/hooks';
import { useFetchOrder } from '@/services/orders/hooks';
import { isPaymentRefused } from '@/services/orders/paymentOutcome';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useAuthStore } from '@/stores/useAuthStore';

import { getOrderKind } from './orderKind';
import { useCurrentStep } from './useCurrentStep';

/** An order with all that is known of its way. What the customer hasn't asked for changes in place. */
export function useOrder(orderId: number) {
  const uid = useAuthStore((state) => state.uid);
  const flags = useAppParametersStore((state) => state.appParameters?.featureFlags);
  const { data: order, dataUpdatedAt, ...details } = useFetchOrder(orderId, useIsFocused());
  const issue = useFetchOrderState(orderId);
  const { data: injection } = useFetchLogInjection(orderId);
  const channelId = order?.channelId?.toString();
  // Both ids are undefined until the order has arrived.
  const workflow = useFetchFulfillmentWorkflow(channelId, order?.vendorId?.toString());
  const step = useCurrentStep(order, dataUpdatedAt);
  const [isAsked, setIsAsked] = useState(false);
  /** How often the customer has waited for this page. */
  const [visit, setVisit] = useState(1);

  const { refetch } = details;
  // Only the order is waited for; its state and workflow are read alongside and don't hold the
  // page back.
  const readAgain = async () => {
    setIsAsked(true);
    setVisit((last) => last + 1);
    void issue.refetch();
    void workflow.refetch();
    await refetch();
    setIsAsked(false);
  };

  const { isDelivery, isPickup } = getOrderKind(order);
  const hasTrackingPage = !!flags?.withDragonTail;
  // The step can come from the live store and so be ahead of the record, which then lacks what the
  // tracking page needs.
  const isTrackingPageMissing =
    hasTrackingPage && step?.code === 'ON_ROUTE' && !isPickup && !order?.additionalInfo?.dragontail;
  // Hangs on the flag, not on the order: a record that comes back still incomplete leaves the flag
  // true and starts no further read, so this can't loop.
  useEffect(() => {
    if (isTrackingPageMissing) void refetch();
  }, [isTrackingPageMissing, refetch]);

  // Without a network nothing is being read, and nobody shall wait for it.
  const isRefreshing = isAsked && details.isFetching;
  const isNumberedBySequence = flags?.withVelmorIdForOrderQR;
  // Text, waiting and retry of the QR code must go by the same query: the order's for seq_id, the
  // state's for transaction_id.
  const qrSource = isNumberedBySequence ? details : issue;
  return {
    order,
    step,
    visit,
    isLoading: !uid || isRefreshing || details.isLoading,
    isRefreshing,
    isDelivery,
    isPickup,
    isPaymentRefused: !!order?.shoppingCart && isPaymentRefused(order.shoppingCart),
    hasTrackingPage,
    injectionTime: injection?.createdAt,
    workflowSteps: workflow.data?.steps,
    qrText: isNumberedBySequence ? order?.seq_id : issue.data?.transaction_id,
    isQrAwaited: qrSource.isFetching,
    retryQrCode: () => void qrSource.refetch(),
    readAgain,
  };
}

export type OrderOnItsWay = ReturnType<typeof useOrder>;
