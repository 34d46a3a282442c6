import { type Cart, type NumericText, type ShippingCost, type Store } from '@crunvo/records';
import { useEffect } from 'react';

import { getShoppingCartProducts, updateShoppingCart } from '@/platform/cartEngine';
import { useShippingCost } from '@/services/shippingCost/hooks';
import { useCustomer } from '@/services/useCustomer';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { getBenefitOfShoppingCartUtility, locateCart } from '@/utils/cart';

interface Selection {
  store: Store;
  catalogueId: NumericText;
  /** Null for whoever picks up, and while it isn't known. */
  shippingCost: ShippingCost | null;
}

/** The cart as the selected restaurant prepares it. A benefit that pays for the delivery goes on doing so. */
function moveCart(
  { pickUpTime: _chosenBefore, ...cart }: Cart,
  { store, catalogueId, shippingCost }: Selection,
): Cart {
  const isDeliveryPaid = getBenefitOfShoppingCartUtility(cart)?.type === 'ALTER_DELIVERY';
  const lines = getShoppingCartProducts(cart);
  const products = Object.fromEntries(lines.map((line) => [line.hash, line]));
  return {
    ...cart,
    channelId: Number(catalogueId),
    shippingCost: isDeliveryPaid ? cart.shippingCost : shippingCost,
    stores: lines.length ? { [store.storeId]: { ...store, products, alerts: [] } } : cart.stores,
  };
}

/**
 * Keeps the cart with the selected service, restaurant and delivery cost. Each of them starts a new run, but
 * never the cart: it changes with every run.
 */
export function useListenCatalogue(): void {
  const { uid, isRegistered } = useCustomer();
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const country = useCountriesStore((state) => state.selectedCountry);
  const store = useStoresStore((state) => state.selectedStore);
  const shippingCost = useShippingCost();

  useEffect(() => {
    const { shoppingCart } = useShoppingCartStore.getState();
    if (!store || !shoppingCart || !country || !uid) return;

    let isOvertaken = false;
    const move = (cart: Cart) => {
      if (isOvertaken) throw new Error('A newer selection is being written');
      return moveCart(cart, { store, catalogueId, shippingCost });
    };
    // A cart that couldn't be moved is moved with the next change.
    updateShoppingCart(move, locateCart(!isRegistered, uid)).catch(() => {});
    return () => {
      isOvertaken = true;
    };
  }, [uid, isRegistered, catalogueId, country, store, shippingCost]);
}
