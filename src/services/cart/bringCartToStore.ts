import { waiveDelivery } from '@crunvo/cart-engine';
import { type Cart, type ShippingCost } from '@crunvo/records';

import { DELIVERY } from '@/config/services';
import { t } from '@/i18n';
import { getShoppingCartProducts, updateShoppingCart } from '@/platform/cartEngine';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { isCartInUse, useCheckoutStore } from '@/stores/useCheckoutStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { getBenefitOfShoppingCartUtility, isFromOtherCountry } from '@/utils/cart';
import { ReadableError } from '@/utils/failures';

import { type Delivery, fetchShippingCost } from '../shippingCost/requests';
import { isLedHere, locateOwnCart } from './ownCart';

type ReadCost = (delivery: Delivery) => Promise<ShippingCost | null>;

/** Nothing for whoever picks up. */
async function readSelectedCost(storeId: number, readCost: ReadCost): Promise<ShippingCost | null> {
  const { selectedCatalogueId: catalogueId } = useCataloguesStore.getState();
  if (catalogueId !== DELIVERY.catalogueId) return null;
  const { lat, lng } = useGeoStore.getState().selectedLocation ?? {};
  if (lat === undefined || lng === undefined) throw new ReadableError(t('errors.selectALocation'));
  return readCost({ storeId, catalogueId, lat, lng });
}

/** The cart as the selected restaurant prepares it. A benefit that pays for the delivery pays for the new one, too. */
async function moveCart({ pickUpTime: _chosenBefore, ...cart }: Cart, readCost: ReadCost): Promise<Cart> {
  const { selectedStore: store } = useStoresStore.getState();
  const { selectedCatalogue } = useCataloguesStore.getState();
  if (!store) throw new ReadableError(t('stores.noStoresAvailable'));
  if (isFromOtherCountry(cart, store)) throw new ReadableError(t('shoppingCart.emptyCart'));
  const cost = await readSelectedCost(store.storeId, readCost);
  const benefit = getBenefitOfShoppingCartUtility(cart);
  const lines = getShoppingCartProducts(cart);
  const products = Object.fromEntries(lines.map((line) => [line.hash, line]));
  return {
    ...cart,
    channelId: Number(selectedCatalogue.catalogueId),
    allocation: selectedCatalogue.name,
    shippingCost: cost && benefit?.type === 'ALTER_DELIVERY' ? waiveDelivery(cost, benefit) : cost,
    stores: lines.length ? { [store.storeId]: { ...store, products, alerts: [] } } : cart.stores,
  };
}

/**
 * Has the customer's cart belong to the service, restaurant and place on the screen. Whoever sends or charges it waits
 * for this and tells a failure: else another restaurant would cook. Each write looks at the selection anew, so the
 * last one holds the latest.
 */
export const bringCartToStore = (readCost: ReadCost = fetchShippingCost): Promise<void> =>
  updateShoppingCart((cart) => moveCart(cart, readCost), locateOwnCart());

/**
 * The same for whoever only keeps it fresh. What is on its way to the kitchen stays as it is, and so does what another
 * window has just brought elsewhere.
 */
export const keepCartAtStore = (readCost: ReadCost): Promise<void> =>
  updateShoppingCart(async (cart) => {
    if (!isLedHere(cart)) throw new Error('The cart goes where another window wants it');
    const moved = await moveCart(cart, readCost);
    // The button may have been pressed since.
    if (isCartInUse(useCheckoutStore.getState())) throw new Error('The cart is being ordered');
    return moved;
  }, locateOwnCart());
