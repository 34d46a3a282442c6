import { DELIVERY } from '@/config/services';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { isValidPickupTime } from '@/utils/storeHours';

/** Whether the kitchen can have the order ready when the customer comes for it. */
export function isTimeValid(): boolean {
  const { selectedStore: store } = useStoresStore.getState();
  const { selectedCatalogueId: catalogueId } = useCataloguesStore.getState();
  if (!store || catalogueId === DELIVERY.catalogueId) return true;
  return isValidPickupTime(store, catalogueId, useCheckoutStore.getState().selectedPickupTime);
}
