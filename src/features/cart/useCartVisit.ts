/*
 * Runs the steps that belong to a visit to the cart: the view is logged, `adoptCart` is called,
 * and the deep link to the cart is dealt with. The first two run again whenever the screen regains
 * focus, not only when it mounts.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { logBrazeViewCartUtility, logViewCartUtility } from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { useDeepLinkEnd } from '@/navigation/deepLinks/endDeepLink';
import { adoptCart } from '@/services/cart/ownCart';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';

function logView(): void {
  const cart = useShoppingCartStore.getState().shoppingCart;
  // Without a cart in the store, the visit isn't logged.
  if (!cart) return;
  const workflow = useCataloguesStore.getState().selectedCatalogue.name;
  const link = useDeepLinksStore.getState().deepLinkCollectionParams;
  logViewCartUtility(cart, workflow, link, useGlobalStore.getState().visitorType);
  logBrazeViewCartUtility(cart, workflow, link);
}

/** What happens whenever a customer comes to their cart. */
export function useCartVisit(): void {
  // `useFocusEffect` runs again when its callback changes. Without `useCallback`, every render of
  // the focused screen would log another view.
  useFocusEffect(useCallback(() => logView(), []));
  useFocusEffect(adoptCart);
  useDeepLinkEnd(CONSTANTS.DEEP_LINK_COLLECTIONS.CART_DEEP_LINK);
}
