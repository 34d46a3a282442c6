/*
 * Gives an answer component a function to call on each tap, which logs a suggestion event at most
 * once while that component stays mounted.
 */
import { type Modifier } from '@crunvo/products';
import { useRef } from 'react';

import { logSelectSuggestion } from '@/analytics';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { getPricesByCategoryUtility } from '@/utils/products';

import { type CategoryReference } from '../category';

/** Tells of the first tap on an answer that costs something, whatever that tap does. */
export function useSuggestionEvent({ data }: Modifier, category: CategoryReference | undefined): () => void {
  // A ref, because setting it needs no new render and must hold across renders.
  const isTapped = useRef(false);
  return () => {
    if (isTapped.current) return;
    // Set before the price is looked at, so a free answer is also done after its first tap.
    isTapped.current = true;
    if (!getPricesByCategoryUtility(data?.prices)) return;
    logSelectSuggestion({
      product: { productId: data.productId, name: data.name, prices: data.prices },
      suggestionSource: 'cross_sell_complement',
      workflow: useCataloguesStore.getState().selectedCatalogue.name,
      category,
    });
  };
}
