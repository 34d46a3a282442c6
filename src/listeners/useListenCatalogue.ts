import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { DELIVERY } from '@/config/services';
import { keepCartAtStore } from '@/services/cart/bringCartToStore';
import { adoptCart, isLedHere } from '@/services/cart/ownCart';
import { readShippingCost, useShippingCost } from '@/services/shippingCost/hooks';
import { useCustomer } from '@/services/useCustomer';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { isCartInUse, useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { type ShoppingCartState, useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';

const findCartToKeep = ({ shoppingCart: cart }: ShoppingCartState) =>
  cart && isLedHere(cart) ? cart.id : undefined;

/**
 * Keeps the cart with the selected service, restaurant and delivery cost. Each of them starts a new run, and so does a
 * cart that appears, but none of its later changes: two phones would pull it to and fro. What changes while an order is
 * sent waits for its end.
 */
export function useListenCatalogue(): void {
  const cache = useQueryClient();
  const { uid, isRegistered } = useCustomer();
  const { catalogueId, name } = useCataloguesStore((state) => state.selectedCatalogue);
  const country = useCountriesStore((state) => state.selectedCountry);
  const store = useStoresStore((state) => state.selectedStore);
  const cartId = useShoppingCartStore(findCartToKeep);
  const shippingCost = useShippingCost();
  const isInUse = useCheckoutStore(isCartInUse);
  const isCostKnown = catalogueId !== DELIVERY.catalogueId || shippingCost !== null;

  const storeId = store?.storeId;
  // Whoever chooses something here wants it for the cart that they have.
  useEffect(adoptCart, [catalogueId, name, storeId]);

  useEffect(() => {
    if (!uid || !country || !store || !cartId || !isCostKnown || isInUse) return;
    // Whoever pays does it again, and hears of a failure.
    keepCartAtStore((delivery) => readShippingCost(cache, delivery)).catch(() => {});
  }, [
    cache,
    uid,
    isRegistered,
    catalogueId,
    name,
    country,
    store,
    cartId,
    shippingCost,
    isCostKnown,
    isInUse,
  ]);
}
