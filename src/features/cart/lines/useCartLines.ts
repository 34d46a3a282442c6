/*
 * Deletes a single line or the whole cart on a tap, and shows a toast when that fails. Both
 * handlers go through the same `run`, so they share one turn, and the key of the running deletion
 * is what the list gets as `leaving`. The change itself is wrapped in `saveTap`, and `useGoToPay`
 * waits for `areTapsSaved` before it goes on.
 */
import { type CartProduct } from '@crunvo/records';
import Toast from 'react-native-toast-message';

import { useOneAtATime } from '@/components/global/useOneAtATime';
import { t } from '@/i18n';
import { deleteShoppingCart } from '@/platform/cartEngine';
import { locateOwnCart } from '@/services/cart/ownCart';
import { saveTap } from '@/services/cart/taps';
import { useAuthStore } from '@/stores/useAuthStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { getFailureText } from '@/utils/failures';
import { notify } from '@/utils/notify';

import { deleteLine } from './deleteLine';

/** Takes lines out of the cart, or all of it. Deletions take turns: the last line is deleted in another way. */
export function useCartLines() {
  const { running: leaving, run } = useOneAtATime<CartProduct['hash']>();

  const deleteHandler = (line: CartProduct) =>
    run(line.hash, async () => {
      // Read at the tap, not at render, so the line is deleted with the restaurant chosen at that
      // moment. Without one, nothing happens.
      const { selectedStore } = useStoresStore.getState();
      if (!selectedStore) return;
      try {
        await saveTap(() => deleteLine(line, selectedStore));
      } catch (error) {
        notify(error, 'Delete handler', 'ShoppingCartProduct');
        Toast.show({ type: 'error', text1: getFailureText(error) });
      }
    });

  const onDeleteShoppingCart = () =>
    run('all', async () => {
      // This return comes before the loading flag is set, so there is nothing to reset.
      if (!useAuthStore.getState().uid) return Toast.show({ type: 'warning', text1: t('errors.noUid') });
      const { setIsLoading } = useShoppingCartStore.getState();
      setIsLoading(true);
      try {
        await saveTap(() => deleteShoppingCart(locateOwnCart()));
      } catch (error) {
        notify(error, 'Delete shopping cart', 'ShoppingCartProductsList');
        Toast.show({ type: 'error', text1: getFailureText(error, 'errors.shoppingCart.deleteCart') });
      } finally {
        // Also runs after a failure. Otherwise the delete button, which is disabled by this flag,
        // would stay so.
        setIsLoading(false);
      }
    });

  return { leaving, deleteHandler, onDeleteShoppingCart };
}
