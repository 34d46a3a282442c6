/*
 * Holds the one cart line under edit, if there is one; a reset goes back to none.
 */
import { type CartProduct } from '@crunvo/records';

import { createFieldStore } from './createFieldStore';

export interface ProductsState {
  /** The cart line that is being edited. */
  selectedProduct: CartProduct | undefined;
}

export const defaultValues: ProductsState = { selectedProduct: undefined };

export const useProductsStore = createFieldStore(defaultValues, (set) => ({
  reset: () => set(defaultValues),
}));
