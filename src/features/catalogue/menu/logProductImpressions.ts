/*
 * Reports a batch of products to two analytics calls under the current catalogue's name, with the
 * currency for the first one only.
 */
import { type BaseProduct } from '@crunvo/records';

import { logBrazeProductImpressionsUtility, logProductImpressionsUtility } from '@/analytics';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { getParametersByCountryUtility } from '@/utils/money';

/** Tells which products the customer has before their eyes. */
export function logProductImpressions(products: BaseProduct[]): void {
  // A row without products passes an empty slice, which must not become an event.
  if (!products.length) return;
  const workflow = useCataloguesStore.getState().selectedCatalogue.name;
  logProductImpressionsUtility(products, workflow, getParametersByCountryUtility().currency);
  logBrazeProductImpressionsUtility(products, workflow);
}
