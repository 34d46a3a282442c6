/*
 * Collects the chosen category and its circumstances into one object and hands that to two
 * analytics calls, so both report the same. The stores are read at the moment of the call, which
 * lets event handlers use it without subscribing to anything.
 */
import { type Category } from '@crunvo/records';

import { logBrazeSelectCategoryUtility, logSelectCategoryUtility } from '@/analytics';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useStoresStore } from '@/stores/useStoresStore';

/** Tells which category the customer has chosen, and under which circumstances. */
export function logCategoryChoice(category: Category): void {
  // With no restaurant selected, both fields are undefined and the choice is still reported.
  const { storeId, storeName } = useStoresStore.getState().selectedStore ?? {};
  const choice = {
    category,
    workflow: useCataloguesStore.getState().selectedCatalogue.name,
    visitorType: useGlobalStore.getState().visitorType,
    deepLinkCollectionParams: useDeepLinksStore.getState().deepLinkCollectionParams,
    storeId,
    storeName,
  };
  logSelectCategoryUtility(choice);
  logBrazeSelectCategoryUtility(choice);
}
