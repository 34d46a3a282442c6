import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { useFetchCategoriesWithProducts } from '@/services/products/hooks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useStoresStore } from '@/stores/useStoresStore';

/** The menu of the selected restaurant, as far as it has been read. All its screens share the same pages. */
export function useMenu() {
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const storeId = useStoresStore((state) => state.selectedStore?.storeId);
  const vendorId = useAppParametersStore((state) => state.appParametersIds?.vendorId);
  const cache = useQueryClient();
  const question = { catalogueId, storeId, vendorId, page: 1, size: 6 };
  const menu = useFetchCategoriesWithProducts(question, vendorId !== undefined);
  const { data, isFetching, isError, hasNextPage, fetchNextPage } = menu;

  const count = data?.pages.length ?? 0;
  const [wantedCount, setWantedCount] = useState(0);
  const isMoreWanted = wantedCount > count && hasNextPage && storeId !== undefined;
  // The end of the list is reached once. When the next page fails, it is asked for again as soon as the menu is well.
  useEffect(() => {
    if (isMoreWanted && !isFetching && !isError) void fetchNextPage();
  }, [isMoreWanted, isFetching, isError, fetchNextPage]);

  const allCategories = data?.pages.flatMap((page) => page.data) ?? [];
  return {
    /** Those that the menu shows. */
    categories: allCategories.filter(({ displayInMenu }) => displayInMenu),
    /** Links count the others, too. */
    allCategories,
    isFetching,
    isFetchingMore: menu.isFetchingNextPage,
    /** The customer has asked for it, or a link has: the list itself stays as it is. */
    isRefreshing: menu.isRefetching && !menu.isFetchingNextPage,
    isMissing: !count && !isFetching && storeId !== undefined,
    loadMore: () => setWantedCount(count + 1),
    refresh: () => void cache.invalidateQueries({ queryKey: ['categories'] }),
  };
}

export type Menu = ReturnType<typeof useMenu>;
