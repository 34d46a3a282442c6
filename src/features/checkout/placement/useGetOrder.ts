import { type Cart, type Order, type PaymentTaxes, type PendingOrder } from '@crunvo/records';

import { logBrazeOrderCompleteUtility } from '@/analytics';
import { useFetchInvoiceSettings } from '@/services/billingData/hooks';
import { findWaitingOrder } from '@/services/orders/findWaitingOrder';
import { usePostOrder, usePostRetryOrder } from '@/services/orders/hooks';
import { useCancelOrder } from '@/services/orders/useCancelOrder';
import { useReadPaymentMethods } from '@/services/payments/hooks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { getDefaultInvoiceSettings } from '@/utils/countries';

import { type Attempt, take } from './attempt';
import { checkBeforeOrder } from './checkBeforeOrder';
import { findUnclearOrder, sendOnce } from './lostAnswers';
import { buildOrderPayload, buildRetryOrderPayload, describeChoices } from './orderBody';

export const getServiceAndCity = () => ({
  service: useCataloguesStore.getState().selectedCatalogue.name,
  city: useStoresStore.getState().selectedStore?.city?.name ?? '',
});

/** Makes a cart an order, or finds the one that it has become. */
export function useGetOrder() {
  const { mutateAsync: postOrder } = usePostOrder();
  const { mutateAsync: postRetryOrder } = usePostRetryOrder();
  const { cancelOrder } = useCancelOrder();
  const readPaymentMethods = useReadPaymentMethods();
  const { data: invoiceSettings } = useFetchInvoiceSettings();

  /** Another payment for an order that waits for one. */
  const retryOrder = (
    attempt: Attempt,
    waiting: Pick<PendingOrder, 'id'>,
    { cart, taxes }: { cart: Cart; taxes?: PaymentTaxes },
  ): Promise<Order> =>
    take(attempt, 'RETRY_PLACE_ORDER', 'Retry order', async () => {
      const retry = buildRetryOrderPayload(waiting, { cart, taxes });
      const order = await sendOnce(cart, () => postRetryOrder(retry));
      const { service, city } = getServiceAndCity();
      if (city) logBrazeOrderCompleteUtility(order, service, true, city, order.shippingCost);
      return order;
    });

  const getOrder = async (attempt: Attempt): Promise<Order> => {
    const { cart: seen, billingId } = attempt;
    const unclear = await take(attempt, 'VALIDATE_CART', 'Find order', () => findUnclearOrder(seen));
    if (unclear) return unclear;
    const { cart, taxes } = await take(attempt, 'VALIDATE_CART', 'Validate cart', () =>
      checkBeforeOrder(readPaymentMethods),
    );
    const { code } = orDefaultCountry(useCountriesStore.getState());
    const build = () =>
      buildOrderPayload({
        cart,
        taxes,
        billingId,
        invoiceSettings: invoiceSettings ?? getDefaultInvoiceSettings(code),
      });

    const waiting = await take(
      attempt,
      'VERIFY_INCOMPLETE_ORDERS',
      'Verify incomplete orders',
      async (): Promise<PendingOrder | undefined> => {
        const pending = await findWaitingOrder();
        if (!pending) return undefined;
        if (describeChoices(cart, await build()) === useCheckoutStore.getState().sentChoices) return pending;
        // Its food would go to the door that the customer has left.
        await cancelOrder();
        return undefined;
      },
    );
    if (waiting) return retryOrder(attempt, waiting, { cart, taxes });

    return take(attempt, 'PLACE_ORDER', 'Place order', async () => {
      const order = await build();
      useCheckoutStore.setState({ sentChoices: describeChoices(cart, order) });
      return sendOnce(cart, () => postOrder(order));
    });
  };
  return { getOrder, retryOrder };
}
