/*
 * Keeps the amount and the comment together with the id of the product they belong to, so that a
 * change of product on the same screen can be noticed.
 */
import { type CartProduct } from '@crunvo/records';
import { useState } from 'react';

import { useRouteParams } from '@/navigation/useRouteParams';

interface Entry {
  productId: string | undefined;
  amount: number;
  comment: string;
}

/**
 * An edited line brings its own values; otherwise the entry starts with one unit and no comment.
 */
const startEntry = (productId: string | undefined, edited?: CartProduct): Entry => ({
  productId,
  amount: edited?.amount ?? 1,
  comment: edited?.comment ?? '',
});

/** How many the customer wants, and what the kitchen should know. A suggestion takes both over. */
export function useEntry(edited: CartProduct | undefined) {
  const { productId, suggestionSource } = useRouteParams('ProductDetail');
  const [entry, setEntry] = useState(() => startEntry(productId, edited));
  // Setting state while rendering makes React start over before it draws the children, so the old
  // entry is not shown with the new product. The new id ends the loop. With 3 units chosen, a
  // suggestion from the modal keeps the 3; another product starts again.
  if (entry.productId !== productId)
    setEntry(suggestionSource === 'up_sell_modal' ? { ...entry, productId } : startEntry(productId, edited));

  return {
    ...entry,
    setAmount: (amount: number) => setEntry((current) => ({ ...current, amount })),
    setComment: (comment: string) => setEntry((current) => ({ ...current, comment })),
  };
}
