import { type Cart, type Store } from '@crunvo/records';

import { PICK_UP } from '@/config/services';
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
 * Goes on with the pick-up for which a cart was filled before the app was closed, or in another window: with its service
 * and its restaurant. What the customer has chosen here counts more.
 */
export function resumePickUp(cart: Cart): void {
  const store = findPickUpStore(cart);
  if (!store) return;
  const { isCatalogueChosen, selectedCatalogueId, setSelectedCatalogue } = useCataloguesStore.getState();
  if (isCatalogueChosen && selectedCatalogueId !== PICK_UP.catalogueId) return;
  const mode = getPickUpModes().find(({ name }) => name === cart.allocation) ?? PICK_UP;
  if (!isCatalogueChosen) setSelectedCatalogue(mode);
  if (useStoresStore.getState().storeChoice) return;
  useStoresStore.setState({ selectedStore: store, storeChoice: { cartId: cart.id } });
}
