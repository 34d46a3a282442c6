/*
 * Decides whether a tip is asked for, and keeps the chosen amount in the checkout store. Whether
 * that amount was typed is known only to the component that uses the hook. When the answer turns
 * to a plain no, the stored tip is set to zero.
 */
import { type Store } from '@crunvo/records';
import { useEffect, useState } from 'react';

import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { getPickUpModes } from '@/utils/catalogues';

/** Whether the customer is asked for a tip. Undefined as long as nobody can say. */
function isTipAsked(
  { tips, enableTips }: Partial<Pick<Store, 'tips' | 'enableTips'>>,
  catalogueId: string,
  isCard: boolean | undefined,
): boolean | undefined {
  if (isCard === undefined || !tips) return undefined;
  const isPickup = getPickUpModes().some((mode) => mode.catalogueId === catalogueId);
  return tips.length > 0 && isCard && !isPickup && enableTips;
}

/** The tip for whoever brings the order. Only a card can pay it. */
export function useTips(isCard: boolean | undefined) {
  const store = useStoresStore((state) => state.selectedStore);
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const { tipAmount, setTipAmount } = useCheckoutStore();
  const [isTyped, setIsTyped] = useState(false);
  const amounts = (store?.tips ?? []).map(({ value }) => value);
  const isAsked = isTipAsked(store ?? {}, catalogueId, isCard);

  useEffect(() => {
    // Compares with false on purpose: while the answer is undefined, a tip already chosen is kept.
    if (isAsked === false) setTipAmount(0);
  }, [isAsked, setTipAmount]);

  // Gives two setters that differ only in what they remember about the origin of the amount.
  const choose = (isTyped: boolean) => (amount: number) => {
    setTipAmount(amount);
    setIsTyped(isTyped);
  };
  // With proposals of 1000 and 2000, a typed 1000 is custom because `isTyped` is true. A stored
  // 1500 is custom even after a remount, when `isTyped` is false again, because no proposal
  // matches it.
  return {
    isAsked,
    amounts,
    tipAmount,
    isCustom: isTyped || (tipAmount !== 0 && !amounts.includes(tipAmount)),
    pick: choose(false),
    enter: choose(true),
  };
}
