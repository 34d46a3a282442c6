import { getShoppingCartProducts } from '@crunvo/cart-engine';
import { type ConfiguredProduct } from '@crunvo/products';
import {
  type Benefit,
  type BenefitsWallet,
  type Cart,
  type CartProduct,
  type SelectedLocation,
} from '@crunvo/records';

import { createFieldStore } from './createFieldStore';
import { useGeoStore } from './useGeoStore';
import { useGlobalStore } from './useGlobalStore';

export interface ShoppingCartState {
  /** The cart, the wallet and the wish list mirror the cart engine: only its listeners write them. */
  shoppingCart: Cart | undefined;
  /**
   * The cart that has yet to go where the customer has chosen in this window. Once it is there, it goes wherever they
   * choose next, in whichever window.
   */
  ownCartId: Cart['id'] | undefined;
  benefitsWallet: BenefitsWallet | undefined;
  wishlist: Cart | undefined;
  /** Something is being done with the whole cart, so its buttons wait. */
  isLoading: boolean;
  /** Whether the present cart may still report that a past order is repeated. */
  confirmRepeatOrderEvent: boolean;
  /** The product of the added-to-cart sheet. */
  productWereAdded: ConfiguredProduct | undefined;
  /** Waits until its gift is in the cart. */
  temporalBenefit: Benefit | undefined;
  /** The answer to the question about cutlery. */
  utensils: string;
}

export const defaultValues: ShoppingCartState = {
  shoppingCart: undefined,
  ownCartId: undefined,
  benefitsWallet: undefined,
  wishlist: undefined,
  isLoading: false,
  confirmRepeatOrderEvent: true,
  productWereAdded: undefined,
  temporalBenefit: undefined,
  utensils: '',
};

/** Whether the cart was filled for another place than the selected one. Nobody can say while one is unknown. */
function isCartElsewhere({ latitude, longitude }: Cart, selected: SelectedLocation | undefined): boolean {
  if (!selected?.lat || !selected.lng || !latitude || !longitude) return false;
  return Number(latitude) !== selected.lat || Number(longitude) !== selected.lng;
}

/** It holds something, and is told for which service. A moment earlier, only the window that fills it knows. */
export const isBegun = (cart: Cart): boolean =>
  cart.allocation !== undefined && getShoppingCartProducts(cart).length > 0;

export const useShoppingCartStore = createFieldStore(defaultValues, (set, get) => ({
  /** Asks what becomes of a cart that was filled for another place. */
  handleMoveShoppingCart: (onPressNewShoppingCart?: () => void, onPressKeepShoppingCart?: () => void) => {
    const { shoppingCart } = get();
    if (!shoppingCart || !isCartElsewhere(shoppingCart, useGeoStore.getState().selectedLocation)) return;
    useGlobalStore
      .getState()
      .setMoveCartConfig({ show: true, onPressNewShoppingCart, onPressKeepShoppingCart });
  },
  reset: () => set(defaultValues),
}));

/** The chosen options of a cart line: "Papas x 1, Cola x 2". */
export const showModifiers = ({ questionsAndAnswers }: Pick<CartProduct, 'questionsAndAnswers'>): string =>
  questionsAndAnswers
    .flatMap(({ answers }) => answers)
    .filter(({ amount }) => amount)
    .map(({ name, amount }) => `${name} x ${amount}`)
    .join(', ');
