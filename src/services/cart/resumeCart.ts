import { type Cart, type Store } from '@crunvo/records';

import { DELIVERY, PICK_UP } from '@/config/services';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { getPickUpModes } from '@/utils/catalogues';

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
 * Goes on with what a cart was filled for before the app was closed, or in another window: its service and, when it is
 * picked up, its restaurant. What the customer has chosen here counts more.
 */
export function resumeCart(cart: Cart): void {
  const { isCatalogueChosen, selectedCatalogueId, reset: returnToDelivery } = useCataloguesStore.getState();
  if (String(cart.channelId) === DELIVERY.catalogueId && !isCatalogueChosen) return returnToDelivery();
  const store = findPickUpStore(cart);
  if (!store || (isCatalogueChosen && selectedCatalogueId !== PICK_UP.catalogueId)) return;
  const mode = getPickUpModes().find(({ name }) => name === cart.allocation) ?? PICK_UP;
  if (!isCatalogueChosen)
    useCataloguesStore.setState({ selectedCatalogue: mode, selectedCatalogueId: mode.catalogueId });
  if (useStoresStore.getState().storeChoice) return;
  useStoresStore.setState({ selectedStore: store, storeChoice: { cartId: cart.id } });
}
