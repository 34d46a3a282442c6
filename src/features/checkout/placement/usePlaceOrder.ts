import { type Order } from '@crunvo/records';
import { useQueryClient } from '@tanstack/react-query';

import { logOrderCompleteUtility } from '@/analytics';
import { useDeUna } from '@/features/payments/deUna/useDeUna';
import { type RefusedPayment, UnclearPayment } from '@/features/payments/paymentOutcomes';
import { t } from '@/i18n';
import { OrderBeingPaid } from '@/services/orders/findWaitingOrder';
import { orderHistoryKey } from '@/services/orders/hooks';
import { readAnew } from '@/services/orders/readAnew';
import { noteUnpaid } from '@/services/orders/unpaidOrders';
import { rememberCustomer } from '@/stores/useAuthStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { getFailureText, ReadableError } from '@/utils/failures';
import { notify } from '@/utils/notify';
import { pause } from '@/utils/waiting';

import { logPurchase, tidyUpAfterOrder } from './afterPurchase';
import {
  type Attempt,
  beginAttempt,
  fail,
  getAttempt,
  isBusy,
  isOver,
  orderCreationError,
  runAlone,
} from './attempt';
import { charge } from './charge';
import { isOrdered, isUnclear, lost } from './lostAnswers';
import { pauses } from './pauses';
import { getPaymentId, isPaidAtTheDoor } from './paymentId';
import { PlacementError } from './PlacementError';
import { isElsewhere } from './standingOrder';
import { getServiceAndCity, useGetOrder } from './useGetOrder';
import { usePaymentHandlers } from './usePaymentHandlers';
import { openOrder } from './waysOut';

let detailsTimer: ReturnType<typeof setTimeout> | undefined;

/** Tells why an order isn't paid, or that nobody knows. */
function failPayment(attempt: Attempt, error: unknown): void {
  notify((error as Error).cause ?? error, 'Error payment flow', 'usePlaceOrder');
  if (isOver(attempt)) return;
  useShoppingCartStore.getState().setConfirmRepeatOrderEvent(true);
  const isUnclear = error instanceof UnclearPayment;
  // Should the customer order once more, their orders are asked first: money may come after all.
  useCheckoutStore.getState().setUnclearCart(attempt.cart);
  fail(
    getFailureText(error, 'purchaseState.errors.paymentMethodError'),
    isUnclear ? lost : (error as Partial<RefusedPayment>).code,
  );
}

/** Whoever finds the order that they have placed in cash may have chosen a card meanwhile. */
const isToBeCharged = ({ shoppingCart }: Order): boolean =>
  !isOrdered(shoppingCart) && !isPaidAtTheDoor(getPaymentId(usePaymentsStore.getState()));

/** The order that a bank has asked something about. */
function getOpenOrder(): { attempt: Attempt; order: Order } | undefined {
  const attempt = getAttempt();
  const { placedOrder: order, step } = useCheckoutStore.getState();
  return attempt && order && step !== 'RESOLVED' && !isBusy() ? { attempt, order } : undefined;
}

/** Makes an order of the customer's cart and has it paid. One press, one order; one order, one charge. */
export function usePlaceOrder() {
  const cache = useQueryClient();
  const { getOrder, retryOrder } = useGetOrder();
  const handlers = usePaymentHandlers();
  const { confirmDunaPayment } = useDeUna();

  const succeed = (attempt: Attempt, order: Order) => {
    void cache.invalidateQueries({ queryKey: orderHistoryKey(attempt.uid) });
    if (isOver(attempt)) return;
    tidyUpAfterOrder(cache);
    logPurchase(attempt.cart, order);
    clearTimeout(detailsTimer);
    // Nobody is taken away from what they have to read.
    if (useCheckoutStore.getState().isPlacedElsewhere) return;
    const isStillHere = rememberCustomer();
    detailsTimer = setTimeout(() => {
      if (isStillHere()) openOrder(order.id);
    }, pauses.beforeDetails);
  };

  const pay = async (attempt: Attempt, order: Order, cvv?: string) => {
    try {
      if (isToBeCharged(order)) {
        useCheckoutStore.getState().setStep('PAY_ORDER');
        const paymentId = getPaymentId(usePaymentsStore.getState());
        const handler = handlers[paymentId];
        if (!handler) throw new ReadableError(`${t('errors.paymentMethodNotAccepted')} ${paymentId}`);
        await charge(order, () => handler(order, cvv));
      }
    } catch (error) {
      return failPayment(attempt, error);
    }
    succeed(attempt, order);
  };

  const place = async (attempt: Attempt, get: () => Promise<Order>) => {
    const wasSent = isUnclear(attempt.cart);
    try {
      const order = await get();
      // The app may be closed before a bank is asked.
      if (isToBeCharged(order)) await noteUnpaid(order.id);
      if (isOver(attempt)) return;
      useCheckoutStore.setState({
        placedOrder: order,
        currentOrderId: order.id,
        isPlacedElsewhere: wasSent && isElsewhere(order),
      });
      const { service, city } = getServiceAndCity();
      logOrderCompleteUtility(order, service, false, city);
      await pause(pauses.beforePayment);
      if (!isOver(attempt)) await pay(attempt, order);
    } catch (error) {
      if (isOver(attempt)) return;
      if (error instanceof OrderBeingPaid) return openOrder(error.orderId);
      readAnew(cache, (error as Error).cause ?? error);
      if (error instanceof ReadableError) return fail(error.text);
      const { text, code }: Partial<PlacementError> = error instanceof PlacementError ? error : {};
      fail(text ?? orderCreationError(), code);
    }
  };

  return {
    /** Begins anew. While an order is sent or charged, nothing happens. */
    placeOrder: () => {
      const attempt = isBusy() ? undefined : beginAttempt();
      if (attempt) void runAlone(attempt, () => place(attempt, () => getOrder(attempt)));
    },

    /** For whoever doesn't wait until it opens by itself. */
    seeOrder: () => {
      clearTimeout(detailsTimer);
      const { currentOrderId } = useCheckoutStore.getState();
      if (currentOrderId !== undefined) openOrder(currentOrderId);
    },

    /** Charges the same order again, with what the bank has asked for. */
    cardPaymentHandler: (cvv: string) => {
      const open = getOpenOrder();
      if (!open) return;
      useCheckoutStore.setState({ placementFailure: undefined, paymentQuestion: undefined });
      void runAlone(open.attempt, () => pay(open.attempt, open.order, cvv));
    },

    /** Pays with the code that the bank has sent. Fails with what the customer reads beside it. */
    confirmPayment: async (otp: string) => {
      const open = getOpenOrder();
      if (!open) throw new ReadableError(t('purchaseState.processingPayment'));
      const { attempt, order } = open;
      await runAlone(attempt, async () => {
        try {
          await charge(order, () => confirmDunaPayment(order.id, otp));
        } catch (error) {
          if (error instanceof UnclearPayment) failPayment(attempt, error);
          throw error;
        }
        succeed(attempt, order);
      });
    },

    /** Has the bank send a new code for the same order, and ends when it has been asked. */
    verifyIncompleteOrders: async () => {
      const open = getOpenOrder();
      if (!open) return;
      const { attempt, order } = open;
      let isGivenUp = false;
      const end = useCheckoutStore.subscribe(({ paymentQuestion }) => (isGivenUp ||= !paymentQuestion));
      await runAlone(attempt, () => place(attempt, () => retryOrder(attempt, order, { cart: attempt.cart })));
      end();
      // Whoever has gone back meanwhile isn't asked again.
      if (isGivenUp) useCheckoutStore.getState().setPaymentQuestion(undefined);
    },
  };
}
