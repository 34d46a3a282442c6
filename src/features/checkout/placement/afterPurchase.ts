/*
 * Reports purchases that succeeded or failed, and clears the stores once an order is through. What
 * the reports need beyond their arguments is read from the stores at the moment of the call.
 * `logPurchase` also resets the deep link origin and the suggestion source, so that neither
 * carries over to the next order. `tidyUpAfterOrder` empties what the placement left behind and
 * has order history and loyalty read again.
 */
import { type Cart, type Order } from '@crunvo/records';
import { type QueryClient } from '@tanstack/react-query';

import {
  getUserAuthenticationType,
  logBrazePurchaseUtility,
  logPurchaseDelivery,
  logPurchaseExpress,
  logPurchaseFailUtility,
  logPurchaseSuccessUtility,
} from '@/analytics';
import { forgetCards } from '@/features/payments/chosenCard';
import { orderHistoryKey } from '@/services/orders/hooks';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useOrdersStore } from '@/stores/useOrdersStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';

import { pauses } from './pauses';

/** What was bought, and what has led to it. */
export function logPurchase(shoppingCart: Cart, { id }: Order): void {
  const { name: workflow } = useCataloguesStore.getState().selectedCatalogue;
  const { selectedPaymentMethodId } = usePaymentsStore.getState();
  const { suggestionSource, visitorType, previousWorkflow } = useGlobalStore.getState();
  const { deepLinkCollectionParams } = useDeepLinksStore.getState();
  // Shared by both purchase reports, which name the rest differently: one takes the order id as it
  // is and the workflow as `fulfillmentType`, the other takes the id as text.
  const purchase = {
    shoppingCart,
    selectedPaymentMethodId,
    authenticationType: getUserAuthenticationType(),
    isRepeatingOrder: false,
    suggestionSource,
    previousWorkflow,
  };
  logPurchaseSuccessUtility({
    ...purchase,
    orderId: id,
    fulfillmentType: workflow,
    visitorType,
    deepLinkCollectionParams,
  });
  // Whatever isn't 'DELIVERY' counts as express.
  (workflow === 'DELIVERY' ? logPurchaseDelivery : logPurchaseExpress)();
  useDeepLinksStore.getState().setDeepLinkOrigin(undefined);
  logBrazePurchaseUtility({ ...purchase, orderId: String(id), workflow });
  useGlobalStore.getState().setSuggestionSource(undefined);
}

/**
 * The cart is passed in because `fail` reports the one its attempt began with; the method and the
 * workflow are those at the time of the failure.
 */
export const logFailedPurchase = (cart: Cart, message: string): void =>
  logPurchaseFailUtility(
    cart,
    usePaymentsStore.getState().selectedPaymentMethodId,
    useCataloguesStore.getState().selectedCatalogue.name,
    message,
    0,
  );

/** What belonged to this order is not for the next one: cards and bank data least of all. */
export function tidyUpAfterOrder(cache: QueryClient): void {
  const { uid } = useAuthStore.getState();
  // Only the fields named here change. `placedOrder` stays until `beginAttempt` clears it, and the
  // payment question until the timer below runs out.
  useCheckoutStore.setState({
    step: 'RESOLVED',
    placementFailure: undefined,
    unclearCart: undefined,
    sentChoices: undefined,
    changedInfo: undefined,
  });
  forgetCards();
  // A code that was right is seen to be right.
  setTimeout(() => useCheckoutStore.getState().setPaymentQuestion(undefined), pauses.afterCode);
  useShoppingCartStore.setState({ temporalBenefit: undefined, utensils: '', confirmRepeatOrderEvent: true });
  useOrdersStore.getState().setIsRepeatingOrder(false);
  // Nobody waits for these: the queries are marked stale, and those in use fetch again in the
  // background. The loyalty key is a prefix, so it reaches each query whose key begins with it.
  void cache.invalidateQueries({ queryKey: orderHistoryKey(uid) });
  void cache.invalidateQueries({ queryKey: [uid, 'loyalty'] });
}
