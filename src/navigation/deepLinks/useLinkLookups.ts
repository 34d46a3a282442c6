/*
 * Turns the pending deep link into lookups that tell what was found, whether the search still runs
 * and whether it was in vain. The link's word decides which of product, coupon or category
 * receives the id, while the other two get undefined. The hooks run on every render, as React
 * demands, and the two store searches run beside them without regard to the word.
 */
import { CONSTANTS } from '@/config/constants';
import { useFetchCouponDetail } from '@/services/coupons/hooks';
import {
  useFetchCategoriesWithProducts,
  useFetchExternalProductDetails,
  useReadOn,
} from '@/services/products/hooks';
import { RequestError } from '@/services/request';
import { useFetchDefaultStore, useFetchNearbyStores } from '@/services/stores/hooks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { useVendorsStore } from '@/stores/useVendorsStore';

import { findCategoryAndPageHelper } from './decoding';
import { type LinkLookups, type Lookup } from './lookups';

const { DEEP_LINK_COLLECTIONS: words } = CONSTANTS;

interface Query {
  isFetching: boolean;
  isFetched: boolean;
  failureReason: Error | null;
}

/** What the back end doesn't know, it won't know at the next attempt either. */
const isUnknown = (failure: Error | null) => failure instanceof RequestError && failure.status === 404;

/**
 * A 404 settles the matter at once, even while `isFetching` is still true; any other failure
 * counts as in vain only after fetching has ended without a result.
 */
const toLookup = <Found>(
  { isFetching, isFetched, failureReason }: Query,
  found: Found | undefined,
): Lookup<Found> => ({
  found,
  isRunning: isFetching,
  isInVain: !found && ((isFetched && !isFetching) || isUnknown(failureReason)),
});

/** Reads the menu page by page, as far as the category with this point-of-sale code. */
function useCategoryLookup(code: string | undefined): LinkLookups['category'] {
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const storeId = useStoresStore((state) => state.selectedStore?.storeId);
  const vendorId = useVendorsStore((state) => state.selectedVendorId);
  const question = { catalogueId, storeId, vendorId, page: 1, size: 6 };
  const menu = useFetchCategoriesWithProducts(question, code !== undefined, false);
  const { category, index } = findCategoryAndPageHelper(menu.data?.pages ?? [], code ?? '');
  // Stands in for the menu's own `isFetching`, so that a category missing from the pages read so
  // far isn't reported as in vain while reading goes on.
  const isReading = useReadOn(menu, code !== undefined && !category);
  return toLookup({ ...menu, isFetching: isReading }, category && { category, index });
}

/** Asks the back end about the place that the pending link names. The screens find the answers in the cache. */
export function useLinkLookups(): LinkLookups {
  const { deepLinkCollection: word, deepLinkCollectionId: id } = useDeepLinksStore();
  const getIdOf = (wanted: string) => (word === wanted ? id : undefined);

  const product = useFetchExternalProductDetails(getIdOf(words.PRODUCT_DETAILS_DEEP_LINK));
  // The id has to become a number: '12' gives 12, while undefined or 'abc' gives NaN, which ends
  // up as undefined, as 0 does.
  const coupon = useFetchCouponDetail(Number(getIdOf(words.QR_COUPON_DETAILS_DEEP_LINK)) || undefined);
  const category = useCategoryLookup(getIdOf(words.CATEGORIES_DEEP_LINK));
  const defaultStore = useFetchDefaultStore();
  const nearbyStores = useFetchNearbyStores();

  return {
    product: toLookup(product, product.data?.productId),
    category,
    coupon: toLookup(coupon, coupon.data),
    isSearchingStores: defaultStore.isFetching || nearbyStores.isFetching,
  };
}
