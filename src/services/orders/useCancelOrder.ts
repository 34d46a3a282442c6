import { logCancelOrderUtility } from '@/analytics';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { notify } from '@/utils/notify';

import { findWaitingOrder } from './findWaitingOrder';
import { usePutCancelOrder } from './hooks';
import { fetchRebuildCart } from './requests';

/**
 * Gives up an order of the present service that still waits for its payment, unless a bank may still pay it. What it held
 * comes back into the cart, unless the customer has filled another one since.
 */
export function useCancelOrder() {
  const { mutateAsync: putCancelOrder } = usePutCancelOrder();

  const cancelOrder = async (): Promise<void> => {
    if (!useAuthStore.getState().uid) return;
    const { selectedCatalogue } = useCataloguesStore.getState();
    try {
      const order = await findWaitingOrder();
      if (!order?.id) return;
      await putCancelOrder(order.id);
      await fetchRebuildCart(order.id, useShoppingCartStore.getState().shoppingCart?.id);
      logCancelOrderUtility(order.id, selectedCatalogue.name);
    } catch (error) {
      notify(error, 'Cancel order', 'useCancelOrder');
      throw error;
    }
  };
  return { cancelOrder };
}
