/*
 * Leads a cart to its order in a fixed sequence: look for an order that an earlier attempt may
 * have made, check the cart, build what is sent, see whether an order already waits for its
 * payment, and then either retry that one or post a new one. Both ways of sending go through one
 * function that turns a bare refusal into a reason the customer can read, where there is one. The
 * checkout store carries the sent choices from one attempt to the next.
 */
import { type Cart, type Order, type PaymentTaxes, type PendingOrder } from '@crunvo/records';

import { logBrazeOrderCompleteUtility } from '@/analytics';
import { t } from '@/i18n';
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
import { ReadableError } from '@/utils/failures';

import { type Attempt, take } from './attempt';
import { checkBeforeOrder } from './checkBeforeOrder';
import { isTimeValid } from './isTimeValid';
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

  const check = (seen: Cart) => checkBeforeOrder(seen, readPaymentMethods);

  /** Who refuses an order says little. What stands in its way since the last check, another one finds. */
  const send = async ({ cart: seen }: Attempt, cart: Cart, post: () => Promise<Order>): Promise<Order> => {
    try {
      return await sendOnce(cart, post);
    } catch (failure) {
      // Perhaps it is an order by now.
      if (useCheckoutStore.getState().unclearCart) throw failure;
      // The hour comes before the new check, so a time that has run out is told without waiting
      // for that check.
      if (!isTimeValid()) throw new ReadableError(t('errors.verifyYourTime'));
      // The catch turns a rejected check into a value, so that its reason can be looked at. If the
      // check passes, or fails with something that is not meant for the customer, the refusal
      // itself is thrown.
      const reason: unknown = await check(seen).catch((found) => found);
      throw reason instanceof ReadableError ? reason : failure;
    }
  };

  /** Another payment for an order that waits for one. */
  const retryOrder = (
    attempt: Attempt,
    waiting: Pick<PendingOrder, 'id'>,
    { cart, taxes }: { cart: Cart; taxes?: PaymentTaxes },
  ): Promise<Order> =>
    take(attempt, 'RETRY_PLACE_ORDER', 'Retry order', async () => {
      const retry = buildRetryOrderPayload(waiting, { cart, taxes });
      const order = await send(attempt, cart, () => postRetryOrder(retry));
      const { service, city } = getServiceAndCity();
      if (city) logBrazeOrderCompleteUtility(order, service, true, city, order.shippingCost);
      return order;
    });

  const getOrder = async (attempt: Attempt): Promise<Order> => {
    const { cart: seen, billingId } = attempt;
    // This has to come before the check: a cart that has become an order may be gone, and checking
    // it would fail although the order exists.
    const unclear = await take(attempt, 'VALIDATE_CART', 'Find order', () => findUnclearOrder(seen));
    if (unclear) return unclear;
    const { cart, taxes } = await take(attempt, 'VALIDATE_CART', 'Validate cart', () => check(seen));
    const { code } = orDefaultCountry(useCountriesStore.getState());
    // What has been checked is sent, whatever is selected meanwhile.
    const order = await take(attempt, 'VALIDATE_CART', 'Place order', () =>
      buildOrderPayload({
        cart,
        taxes,
        billingId,
        invoiceSettings: invoiceSettings ?? getDefaultInvoiceSettings(code),
      }),
    );
    const choices = describeChoices(cart, order);

    const waiting = await take(
      attempt,
      'VERIFY_INCOMPLETE_ORDERS',
      'Verify incomplete orders',
      async (): Promise<PendingOrder | undefined> => {
        const pending = await findWaitingOrder();
        if (!pending) return undefined;
        // Only an order with the very choices of this attempt may be paid again. With any
        // difference it is cancelled first, and the undefined result leads to a new order below.
        if (choices === useCheckoutStore.getState().sentChoices) return pending;
        // Its food would go to the door that the customer has left.
        await cancelOrder();
        return undefined;
      },
    );
    if (waiting) return retryOrder(attempt, waiting, { cart, taxes });

    return take(attempt, 'PLACE_ORDER', 'Place order', () => {
      // The choices are kept before the request goes out. If its answer is lost, the next attempt
      // can still tell that the waiting order is its own.
      useCheckoutStore.setState({ sentChoices: choices });
      return send(attempt, cart, () => postOrder(order));
    });
  };
  return { getOrder, retryOrder };
}
