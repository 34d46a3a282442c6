/*
 * Reports the visit to the menu, checks the cart at every focus and tidies the chosen catalogue at
 * the end. The three reports wait until loading is over and a store with id and name is known,
 * then go out again whenever one of their dependencies changes.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';

import {
  logBrazeViewCatalogueUtility,
  logLocalizationFinishUtility,
  logViewCatalogueUtility,
} from '@/analytics';
import { getShoppingCartProducts } from '@/platform/cartEngine';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';

/** A filled cart keeps its service: the next press on pick-up at home would delete it otherwise. */
function returnToDelivery(): void {
  // Read at the moment of leaving through getState, so the cleanup sees the cart as it is then,
  // not as it was at mount.
  const { shoppingCart } = useShoppingCartStore.getState();
  if (getShoppingCartProducts(shoppingCart).length) return;
  useCataloguesStore.getState().reset();
}

/** What begins when a customer comes to the menu, and ends when they leave it. */
export function useMenuVisit(isFetching: boolean): void {
  const { storeId, storeName } = useStoresStore((state) => state.selectedStore) ?? {};
  const workflow = useCataloguesStore((state) => state.selectedCatalogue.name);
  const visitorType = useGlobalStore((state) => state.visitorType);
  const { deepLinkOrigin, deepLinkCollectionParams } = useDeepLinksStore();

  useEffect(() => {
    if (isFetching || !storeId || !storeName) return;
    const view = { workflow, storeName, storeId, visitorType, deepLinkCollectionParams };
    logBrazeViewCatalogueUtility(view);
    logViewCatalogueUtility(view);
    logLocalizationFinishUtility(storeId, storeName, workflow);
  }, [deepLinkOrigin, isFetching, storeId, storeName, visitorType, workflow, deepLinkCollectionParams]);

  // The empty dependencies keep the callback the same; a new one at each render would run the
  // effect again while the menu stays focused.
  useFocusEffect(useCallback(() => useShoppingCartStore.getState().handleMoveShoppingCart(), []));
  // Nothing happens at mount: the function is handed over as the cleanup, which runs at unmount
  // and not when another screen merely covers the menu.
  useEffect(() => returnToDelivery, []);
}
