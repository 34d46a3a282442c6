import { type Cart, type Store } from '@crunvo/records';

import { PICK_UP } from '@/config/services';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { getPickUpModes } from '@/utils/catalogues';

import { outlast } from '../outages';
import { fetchNearbyStores } from '../stores/requests';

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

/** A restaurant may have closed since it was chosen, or be gone. Its hours for a pick-up are known at its own door. */
export async function renewChoice({ storeId, vendor, latitude, longitude }: Store): Promise<void> {
  const isWanted = () => {
    const { selectedStore, isStoreChosen } = useStoresStore.getState();
    return isStoreChosen && selectedStore?.storeId === storeId;
  };
  const read = () => fetchNearbyStores(vendor.id, latitude, longitude, PICK_UP.catalogueId);
  const stores = await outlast(read, isWanted);
  const renewed = stores.find((store) => store.storeId === storeId);
  if (!isWanted()) return;
  useStoresStore
    .getState()
    .setSelectedStore((chosen) => renewed && { ...renewed, distance: chosen?.distance ?? renewed.distance });
}

/**
 * Goes on with the pick-up for which a cart was filled before the app was closed: with its service, and its restaurant as
 * the customer's choice. What they have chosen since counts more.
 */
export function resumePickUp(cart: Cart): void {
  const store = findPickUpStore(cart);
  if (!store) return;
  const { isCatalogueChosen, selectedCatalogueId, setSelectedCatalogue } = useCataloguesStore.getState();
  if (isCatalogueChosen && selectedCatalogueId !== PICK_UP.catalogueId) return;
  const mode = getPickUpModes().find(({ name }) => name === cart.allocation) ?? PICK_UP;
  if (!isCatalogueChosen) setSelectedCatalogue(mode);
  if (useStoresStore.getState().isStoreChosen) return;
  useStoresStore.getState().setSelectedStore(store);
  // Whoever can't be asked says nothing against it.
  renewChoice(store).catch(() => {});
}
