import { type Category } from '@crunvo/records';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { useFetchCategoriesWithProducts, useReadOn } from '@/services/products/hooks';
import { getMenuCategories } from '@/services/products/menu';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useStoresStore } from '@/stores/useStoresStore';

/** How much of this restaurant's menu is there. The menu of the former one stays until the first page has come. */
function getExtent({
  data,
  isPlaceholderData,
  hasNextPage,
}: ReturnType<typeof useFetchCategoriesWithProducts>) {
  if (!data) return 'nothing';
  if (isPlaceholderData) return 'former';
  return hasNextPage ? 'some' : 'all';
}

export const isSame = (one: Category) => (other: Category) => other.categoryId === one.categoryId;

/**
 * The menu of the selected restaurant. All its screens share the same pages. It is read as far as the customer has looked,
 * and on until there is something to see: the category that is wanted, or else any.
 */
export function useMenu(wanted?: Category) {
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const storeId = useStoresStore((state) => state.selectedStore?.storeId);
  const vendorId = useAppParametersStore((state) => state.appParametersIds?.vendorId);
  const cache = useQueryClient();
  const question = { catalogueId, storeId, vendorId, page: 1, size: 6 };
  const menu = useFetchCategoriesWithProducts(question, vendorId !== undefined);

  const categories = getMenuCategories(menu.data?.pages);
  const count = menu.data?.pages.length ?? 0;
  // The end of the list is reached once.
  const [wantedCount, setWantedCount] = useState(0);
  const hasSomething = wanted?.displayInMenu ? categories.some(isSame(wanted)) : categories.length > 0;
  const isReading = useReadOn(menu, wantedCount > count || !hasSomething);
  const extent = getExtent(menu);

  return {
    categories,
    extent,
    /** Whose menu it is. Nobody cooks any more what the former restaurant had. */
    storeId: extent === 'former' ? undefined : storeId,
    isFetching: menu.isFetching,
    isFetchingMore: menu.isFetchingNextPage,
    /** The customer has asked for it, or a link has: the list itself stays as it is. */
    isRefreshing: menu.isRefetching && !menu.isFetchingNextPage,
    /** Nothing is on its way: what isn't there couldn't be read, or doesn't exist. */
    isAtRest: !isReading && storeId !== undefined,
    loadMore: () => setWantedCount(count + 1),
    refresh: () => void cache.invalidateQueries({ queryKey: ['categories'] }),
  };
}

export type Menu = ReturnType<typeof useMenu>;
