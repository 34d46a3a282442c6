import { type CartLocator } from '@crunvo/cart-engine';
import { type Cart } from '@crunvo/records';

import { DELIVERY } from '@/config/services';
import { t } from '@/i18n';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { isBegun, useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { locateCart } from '@/utils/cart';
import { ReadableError } from '@/utils/failures';

/** The cart of whoever uses the phone now. Fails as long as the identity service hasn't said who that is. */
export function locateOwnCart(): CartLocator {
  const identity = useAuthStore.getState();
  if (!identity.uid) throw new ReadableError(t('errors.noUid'));
  return locateCart(!hasAccount(identity), identity.uid);
}

/** Whether a cart is for the selected service and, when it is picked up, for the selected restaurant. */
export function isAsSelected({ channelId, allocation, stores }: Cart): boolean {
  const { catalogueId, name } = useCataloguesStore.getState().selectedCatalogue;
  if (String(channelId) !== catalogueId) return false;
  const { selectedStore } = useStoresStore.getState();
  const isCookedThere = Object.keys(stores ?? {}).includes(String(selectedStore?.storeId));
  return catalogueId === DELIVERY.catalogueId || (allocation === name && isCookedThere);
}

/** Whether this window may write where the cart goes. Otherwise the customer has chosen that in another one. */
export const isLedHere = (cart: Cart): boolean =>
  cart.id === useShoppingCartStore.getState().ownCartId || isAsSelected(cart);

/** Has a cart go where the customer has chosen here, unless it is there. */
export function leadCart(cart: Cart): void {
  if (!isBegun(cart) || !isAsSelected(cart)) useShoppingCartStore.getState().setOwnCartId(cart.id);
}

/** The same for the cart on the screen, whichever window has filled it. */
export function adoptCart(): void {
  const { shoppingCart: cart } = useShoppingCartStore.getState();
  if (cart && isBegun(cart)) leadCart(cart);
}
