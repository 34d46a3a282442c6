import { type Card } from '@crunvo/records';
import { type QueryKey } from '@tanstack/react-query';

import { useStoresStore } from '@/stores/useStoresStore';
import { useVendorsStore } from '@/stores/useVendorsStore';

import { removeFromList, useChange } from '../changes';

/** Saved cards change only through the app, which then reads them anew. */
export const cardsStayFresh = 60 * 60 * 1000;

/** Where cards are asked for: each place has a list of its own in the cache. */
export function useCardsPlace(vendorId?: string) {
  const storeId = useStoresStore((state) => state.selectedStore?.storeId);
  const selectedVendorId = useVendorsStore((state) => state.selectedVendorId);
  return { storeId, chosenVendorId: selectedVendorId || vendorId };
}

/** Deletes a saved card. It leaves every list at once, and comes back if the provider keeps it. */
export const useDeleteCard = <Variables, Reply>(
  key: QueryKey,
  send: (variables: Variables) => Promise<Reply>,
  getCardId: (variables: Variables) => number | string,
) =>
  useChange({
    send,
    key,
    showAtOnce: (cache, variables: Variables) =>
      removeFromList<Omit<Card, 'id'> & { id: number | string }>(cache, key, getCardId(variables)),
  });
