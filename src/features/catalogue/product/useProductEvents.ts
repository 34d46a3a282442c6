/*
 * Reports views of a product in three separate effects: the view itself, a discount and a
 * suggestion. Each has its own dependencies, which decide when it is sent again. The effect events
 * read the newest values, so a category that arrives later, for example, does not cause another
 * report.
 */
import { type BaseProduct, type Category } from '@crunvo/records';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import {
  logBrazeProductViewUtility,
  logProductViewUtility,
  logViewDiscountedProduct,
  logViewItemDelivery,
  logViewItemExpress,
  logViewItemSuggestion,
  logViewOfferProductUtility,
} from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { DELIVERY } from '@/config/services';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useStoresStore } from '@/stores/useStoresStore';

const { DEEP_LINK, ORGANIC } = CONSTANTS.PRODUCT_SOURCE;

/** Tells that a product is looked at, and what led the customer to it. */
export function useProductEvents(product: BaseProduct | undefined, category: Category | undefined): void {
  const { isFromPromotion, isFromDeepLink, suggestionSource } = useRouteParams('ProductDetail');
  const workflow = useCataloguesStore((state) => state.selectedCatalogue.name);
  const isFocused = useIsFocused();
  const productId = product?.productId;

  // Nothing is sent before the product is there; its id then changes from undefined and runs the
  // effect again.
  const logView = useEffectEvent(() => {
    if (!product) return;
    const source = isFromDeepLink ? DEEP_LINK : ORGANIC;
    // The stores are read at the moment of the report, so changes in them neither draw the screen
    // again nor send another view.
    const { storeName, storeId } = useStoresStore.getState().selectedStore ?? {};
    logProductViewUtility({
      product,
      source,
      workflow,
      category,
      visitorType: useGlobalStore.getState().visitorType,
      deepLinkCollectionParams: useDeepLinksStore.getState().deepLinkCollectionParams,
      storeName,
      storeId,
      suggestionSource,
    });
    if (workflow === DELIVERY.name) logViewItemDelivery();
    else logViewItemExpress();
    if (category) logBrazeProductViewUtility(category, product, source);
    if (isFromPromotion) logViewOfferProductUtility(product.productId, workflow);
  });
  // The id stands for the product: the same product read anew is not another view.
  useEffect(() => logView(), [productId, isFromPromotion, workflow]);

  // This one depends on the object, not the id, so a new record is checked again, also when only
  // its price has changed.
  useEffect(() => {
    if (product?.prices.NORMAL?.priceBeforeSale) logViewDiscountedProduct(product);
  }, [product]);

  const logSuggestion = useEffectEvent(() => {
    if (product && suggestionSource) logViewItemSuggestion({ product, workflow, category, suggestionSource });
  });
  // Coming back to the screen reports the suggestion again; losing focus runs the effect too, but
  // sends nothing.
  useEffect(() => {
    if (isFocused) logSuggestion();
  }, [isFocused, productId, workflow, suggestionSource]);
}
