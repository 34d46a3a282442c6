import { type Cart, type Store } from '@crunvo/records';

import { DELIVERY, PICK_UP } from '@/config/services';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { isBegun, useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { getPickUpModes } from '@/utils/catalogues';

import { isAsSelected } from './ownCart';

/** Where a filled cart is to be picked up, unless the selected country has no such restaurant. */
function findPickUpStore({ channelId, stores }: Cart): Store | undefined {
  const { appParameters, appParametersIds } = useAppParametersStore.getState();
  const isOffered = !appParameters || appParameters.servicesAvailability?.pickup?.active;
  if (String(channelId) !== PICK_UP.catalogueId || !isOffered) return undefined;
  const filled = Object.values(stores).find(({ products }) => Object.keys(products).length > 0);
  if (!filled || filled.vendor?.id !== appParametersIds?.vendorId) return undefined;
  const { products: _products, alerts: _alerts, ...store } = filled;
  return store;
}

/**
 * Goes on with what a cart was filled for: its service and, when it is picked up, its restaurant. What the customer has
 * chosen here counts more than a cart from before the app was closed, but less than one that `isLatest`.
 */
export function resumeCart(cart: Cart, isLatest = false): void {
  const { selectedCatalogueId, reset: returnToDelivery, ...catalogues } = useCataloguesStore.getState();
  const isCatalogueChosen = catalogues.isCatalogueChosen && !isLatest;
  if (String(cart.channelId) === DELIVERY.catalogueId && !isCatalogueChosen) return returnToDelivery();
  const store = findPickUpStore(cart);
  if (!store || (isCatalogueChosen && selectedCatalogueId !== PICK_UP.catalogueId)) return;
  const mode = getPickUpModes().find(({ name }) => name === cart.allocation) ?? PICK_UP;
  if (!isCatalogueChosen)
    useCataloguesStore.setState({
      selectedCatalogue: mode,
      selectedCatalogueId: mode.catalogueId,
      isCatalogueChosen,
    });
  if (useStoresStore.getState().storeChoice && !isLatest) return;
  useStoresStore.setState({ selectedStore: store, storeChoice: { cartId: cart.id } });
}

/** Goes where the customer has brought their cart in another window, unless they have chosen something here since. */
export function followCart(cart: Cart): void {
  const { ownCartId, setOwnCartId } = useShoppingCartStore.getState();
  if (!isBegun(cart)) return;
  if (isAsSelected(cart)) setOwnCartId(undefined);
  else if (cart.id !== ownCartId) resumeCart(cart, true);
}
