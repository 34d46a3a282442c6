import { type BaseProduct, type NumericText, type ProductDetails } from '@crunvo/records';
import {
  type InfiniteData,
  type QueryClient,
  skipToken,
  type UseInfiniteQueryResult,
  useInfiniteQuery,
  useQuery,
  useQueryClient,
} from '@tanstack/react-query';
import { useEffect } from 'react';

import { getShoppingCartProducts } from '@/platform/cartEngine';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { useVendorsStore } from '@/stores/useVendorsStore';

import { reportFrom } from '../queryClient';
import {
  fetchCategoriesWithProducts,
  fetchExternalProductDetails,
  fetchProductDetails,
  fetchProducts,
  fetchRecommendedProductsByCart,
  type MenuPage,
  type MenuQuestion,
  type MenuSelection,
  type ProductsQuestion,
} from './requests';

const reportAs = reportFrom('Products service hooks');

const menuKey = ['categories', 'products'];

interface Pages<Question> {
  key: string[];
  question: Question;
  fetchPage: (question: Question) => Promise<MenuPage>;
  isEnabled: boolean;
  /** Whether the pages of the last question stay until the first one of the new question is there. */
  keepPrevious: boolean;
  failure: string;
}

const isOfVendor = (question: unknown, vendorId: string | undefined) =>
  (question as MenuSelection | undefined)?.vendorId === vendorId;

/** All pages of one question stand in the cache together, so its key has no page. */
function usePages<Question extends MenuSelection & { page?: number }>({
  key,
  question,
  fetchPage,
  isEnabled,
  keepPrevious,
  failure,
}: Pages<Question>) {
  const { page: _page, ...questionOfAllPages } = question;
  return useInfiniteQuery({
    queryKey: [...key, questionOfAllPages],
    queryFn: ({ pageParam }) => fetchPage({ ...question, page: pageParam }),
    initialPageParam: 1,
    getNextPageParam: ({ page, hasMorePages }) => (hasMorePages ? page + 1 : undefined),
    enabled: !!question.storeId && isEnabled,
    // Another country writes its prices in another way.
    placeholderData: (menu, query) =>
      keepPrevious && isOfVendor(query?.queryKey.at(-1), question.vendorId) ? menu : undefined,
    meta: reportAs(failure),
  });
}

/** The menu of a restaurant. Screens ask for its next page themselves. */
export const useFetchCategoriesWithProducts = (
  question: MenuQuestion,
  isEnabled = true,
  keepPrevious = true,
) =>
  usePages({
    key: menuKey,
    question,
    fetchPage: fetchCategoriesWithProducts,
    isEnabled,
    keepPrevious,
    failure: 'Fetch categories with products',
  });

/**
 * Reads one page after the other, as long as more is wanted. When one fails, it is asked for again as soon as the list is
 * well. Tells whether there is still something to wait for.
 */
export function useReadOn(
  { data, isFetching, isError, hasNextPage, fetchNextPage }: UseInfiniteQueryResult,
  isMoreWanted: boolean,
): boolean {
  const isMoreToCome = isMoreWanted && hasNextPage && !isError;
  useEffect(() => {
    // Several screens may wait for the same page.
    if (isMoreToCome && !isFetching) void fetchNextPage({ cancelRefetch: false });
    // A page may come before anybody has seen that it was asked for.
  }, [isMoreToCome, isFetching, fetchNextPage, data]);
  return isFetching || isMoreToCome;
}

/** What the search finds. */
export const useFetchProducts = (question: ProductsQuestion, isEnabled = true, keepPrevious = true) =>
  usePages({
    key: ['products'],
    question,
    fetchPage: fetchProducts,
    isEnabled,
    keepPrevious,
    failure: 'Fetch products',
  });

function findInMenu(
  cache: QueryClient,
  productId: NumericText | undefined,
  { vendorId, catalogueId, storeId }: MenuSelection,
): BaseProduct | undefined {
  const queryKey = [...menuKey, { vendorId, catalogueId, storeId }];
  return cache
    .getQueriesData<InfiniteData<MenuPage>>({ queryKey })
    .flatMap(([, menu]) => menu?.pages ?? [])
    .flatMap(({ data }) => data)
    .flatMap(({ products }) => products)
    .find((product) => String(product.productId) === String(productId));
}

/**
 * One product. While it loads, its row of the menu is shown: that one has no `questions`, so it can be looked at,
 * but not ordered.
 */
export function useFetchProductDetails(
  productId: NumericText | undefined,
  selection: MenuSelection & { categoryId?: number },
) {
  const cache = useQueryClient();
  return useQuery<BaseProduct | ProductDetails>({
    queryKey: ['products', productId, selection],
    queryFn:
      productId && selection.storeId ? () => fetchProductDetails({ productId, ...selection }) : skipToken,
    placeholderData: () => findInMenu(cache, productId, selection),
    meta: reportAs('Fetch product details'),
  });
}

/** Reads anew all that is known about a product, and tells whether that went well. */
export function useRefreshProduct(productId: NumericText | undefined): () => Promise<boolean> {
  const cache = useQueryClient();
  return async () => {
    const queryKey = ['products', productId];
    await cache.refetchQueries({ queryKey });
    return cache
      .getQueryCache()
      .findAll({ queryKey, type: 'active' })
      .every(({ state }) => !state.error);
  };
}

/** The product with a point-of-sale code, as the selected restaurant sells it. */
export function useFetchExternalProductDetails(externalProductId: string | undefined) {
  const selectedVendorId = useVendorsStore((state) => state.selectedVendorId);
  const selectedCatalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const storeId = useStoresStore((state) => state.selectedStore?.storeId);
  const selection = { vendorId: selectedVendorId, catalogueId: selectedCatalogueId, storeId };
  return useQuery({
    queryKey: [
      'products',
      'externalId',
      { selectedVendorId, storeId, selectedCatalogueId, externalProductId },
    ],
    queryFn:
      externalProductId && storeId && selectedCatalogueId
        ? () => fetchExternalProductDetails(externalProductId, selection)
        : skipToken,
    meta: reportAs('Fetch external product details'),
  });
}

/** What goes well with the cart, in countries that recommend something. */
export function useFetchRecommendedProductsByCart() {
  const uid = useAuthStore((state) => state.uid);
  const shoppingCart = useShoppingCartStore((state) => state.shoppingCart);
  const isOffered = useAppParametersStore(
    ({ appParameters }) => !!appParameters?.featureFlags?.withCrossSell,
  );
  const cartId = shoppingCart?.id;
  const productIds = getShoppingCartProducts(shoppingCart).map(({ productId }) => productId);
  return useQuery({
    queryKey: ['products', 'recommended', uid, productIds],
    queryFn: isOffered && uid && cartId ? () => fetchRecommendedProductsByCart({ uid, cartId }) : skipToken,
  });
}
