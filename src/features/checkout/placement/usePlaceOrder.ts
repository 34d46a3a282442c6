import { type Cart, type Order } from '@crunvo/records';
import { useQueryClient } from '@tanstack/react-query';

import { logBrazeOrderCompleteUtility, logOrderCompleteUtility } from '@/analytics';
import { PaymentMethodId } from '@/config/payments';
import { type RefusedPayment } from '@/features/payments/paymentOutcomes';
import { t } from '@/i18n';
import { useFetchInvoiceSettings } from '@/services/billingData/hooks';
import { orderHistoryKey, usePostOrder, usePostRetryOrder } from '@/services/orders/hooks';
import { fetchIncompleteOrders } from '@/services/orders/requests';
import { useReadPaymentMethods } from '@/services/payments/hooks';
import { useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { type PlacementStep, useCheckoutStore } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { useVendorsStore } from '@/stores/useVendorsStore';
import { getDefaultInvoiceSettings } from '@/utils/countries';
import { getFailureText, ReadableError } from '@/utils/failures';
import { notify } from '@/utils/notify';

import { logFailedPurchase, logPurchase, tidyUpAfterOrder } from './afterPurchase';
import { checkBeforeOrder } from './checkBeforeOrder';
import { getPaymentId, isPaidAtTheDoor, usePaymentHandlers } from './handlers';
import { findUnclearOrder, sendOnce } from './lostAnswers';
import { buildOrderPayload, buildRetryOrderPayload } from './orderBody';
import { pauses } from './pauses';
import { PlacementError } from './PlacementError';
import { openOrder } from './waysOut';

/** One placement: whose it is, and what they saw when it began. */
interface Attempt {
  uid: string | undefined;
  cart: Cart;
  billingId: number | undefined;
}

// Both belong to the app: a second sending screen must not send the same cart again.
let current: Attempt | undefined;
let isPlacing = false;
let detailsTimer: ReturnType<typeof setTimeout> | undefined;

/** Whoever has signed out, or begun anew, hears nothing more of it. */
const isOver = (attempt: Attempt) => attempt !== current || attempt.uid !== useAuthStore.getState().uid;

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

const { CASH_ID, CARD_ID, DATAPHONE_ID, PSE_ID } = PaymentMethodId;
const knownMethods: number[] = [CASH_ID, CARD_ID, DATAPHONE_ID, PSE_ID];

const orderCreationError = () => t('purchaseState.errors.orderCreationError');

function fail(message: string, code = ''): void {
  useCheckoutStore.getState().setPlacementFailure({ message, code });
  if (current) logFailedPurchase(current.cart, message);
}

/** Forgets the last placement. What its order needs to be paid after all stays. */
function reset(): void {
  current = undefined;
  useCheckoutStore.setState({ step: undefined, placedOrder: undefined, placementFailure: undefined });
}

/** What is to be ordered, or why nothing can be. */
function begin(): Attempt | undefined {
  const { selectedPaymentMethodId: methodId, selectedPaymentProviderId } = usePaymentsStore.getState();
  // Once its order exists, a cart is gone, even if nobody has heard of the order.
  const cart = useShoppingCartStore.getState().shoppingCart ?? useCheckoutStore.getState().unclearCart;
  if (!knownMethods.includes(methodId)) fail(t('errors.paymentMethodNotAccepted'));
  else if (!cart?.id || (methodId === CARD_ID && !selectedPaymentProviderId)) fail(orderCreationError());
  else
    current = {
      uid: useAuthStore.getState().uid,
      cart,
      billingId: useBillingDataStore.getState().selectedBillingData?.id,
    };
  return current;
}

/** Tells how far an attempt has come, and reports where it ends. */
async function take<Result>(
  attempt: Attempt,
  step: PlacementStep,
  report: string,
  work: () => Promise<Result>,
): Promise<Result> {
  if (isOver(attempt)) throw new Error('The customer has gone');
  useCheckoutStore.getState().setStep(step);
  try {
    return await work();
  } catch (error) {
    notify((error as Error).cause ?? error, report, 'usePlaceOrder');
    throw error;
  }
}

const getServiceAndCity = () => ({
  service: useCataloguesStore.getState().selectedCatalogue.name,
  city: useStoresStore.getState().selectedStore?.city?.name ?? '',
});

/** Makes an order of the customer's cart and has it paid. One press, one order. */
export function usePlaceOrder() {
  const cache = useQueryClient();
  const { mutateAsync: postOrder } = usePostOrder();
  const { mutateAsync: postRetryOrder } = usePostRetryOrder();
  const readPaymentMethods = useReadPaymentMethods();
  const { data: invoiceSettings } = useFetchInvoiceSettings();
  const handlers = usePaymentHandlers();

  /** The order that exists already, that waits for its payment, or a new one. */
  const getOrder = async (attempt: Attempt): Promise<Order> => {
    const { cart: seen, billingId } = attempt;
    const unclear = await take(attempt, 'VALIDATE_CART', 'Find order', () => findUnclearOrder(seen));
    if (unclear) return unclear;
    const { cart, taxes } = await take(attempt, 'VALIDATE_CART', 'Validate cart', () =>
      checkBeforeOrder(seen, readPaymentMethods),
    );
    const [pending] = await take(attempt, 'VERIFY_INCOMPLETE_ORDERS', 'Verify incomplete orders', () =>
      fetchIncompleteOrders(
        useCataloguesStore.getState().selectedCatalogueId,
        useVendorsStore.getState().selectedVendorId,
      ),
    );
    if (pending)
      return take(attempt, 'RETRY_PLACE_ORDER', 'Retry order', async () => {
        const retry = buildRetryOrderPayload(pending, { cart, taxes });
        const order = await sendOnce(cart, () => postRetryOrder(retry));
        const { service, city } = getServiceAndCity();
        if (city) logBrazeOrderCompleteUtility(order, service, true, city, order.shippingCost);
        return order;
      });
    return take(attempt, 'PLACE_ORDER', 'Place order', async () => {
      const { code } = orDefaultCountry(useCountriesStore.getState());
      const order = await buildOrderPayload({
        cart,
        taxes,
        billingId,
        invoiceSettings: invoiceSettings ?? getDefaultInvoiceSettings(code),
      });
      return sendOnce(cart, () => postOrder(order));
    });
  };

  const succeed = (attempt: Attempt, order: Order) => {
    void cache.invalidateQueries({ queryKey: orderHistoryKey(attempt.uid) });
    if (isOver(attempt)) return;
    tidyUpAfterOrder(cache);
    logPurchase(attempt.cart, order);
    clearTimeout(detailsTimer);
    detailsTimer = setTimeout(() => openOrder(order.id), pauses.beforeDetails);
  };

  const pay = async (attempt: Attempt, order: Order) => {
    const paymentId = getPaymentId(usePaymentsStore.getState());
    try {
      if (!isPaidAtTheDoor(paymentId)) {
        useCheckoutStore.getState().setStep('PAY_ORDER');
        const handler = handlers[paymentId];
        if (!handler) throw new ReadableError(`${t('errors.paymentMethodNotAccepted')} ${paymentId}`);
        await handler(order);
      }
      succeed(attempt, order);
    } catch (error) {
      notify(error, 'Error payment flow', 'usePlaceOrder');
      if (isOver(attempt)) return;
      useShoppingCartStore.getState().setConfirmRepeatOrderEvent(true);
      fail(
        getFailureText(error, 'purchaseState.errors.paymentMethodError'),
        (error as Partial<RefusedPayment>).code,
      );
    }
  };

  const place = async (attempt: Attempt) => {
    try {
      const order = await getOrder(attempt);
      if (isOver(attempt)) return;
      useCheckoutStore.setState({ placedOrder: order, currentOrderId: order.id });
      const { service, city } = getServiceAndCity();
      logOrderCompleteUtility(order, service, false, city);
      await pause(pauses.beforePayment);
      if (!isOver(attempt)) await pay(attempt, order);
    } catch (error) {
      if (isOver(attempt)) return;
      const { text, code }: Partial<PlacementError> = error instanceof PlacementError ? error : {};
      fail(text ?? orderCreationError(), code);
    }
  };

  return {
    /** Begins anew. While a placement runs, nothing happens. */
    placeOrder: () => {
      if (isPlacing) return;
      reset();
      const attempt = begin();
      if (!attempt) return;
      isPlacing = true;
      void place(attempt).finally(() => {
        isPlacing = false;
      });
    },
  };
}
