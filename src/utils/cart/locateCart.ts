import { type CartLocator } from '@crunvo/cart-engine';

import { CONSTANTS } from '@/config/constants';

const { ACCOUNT_ID, SHOPPING_CART_DEFAULT_NAME } = CONSTANTS.TESSAL;

/** Which cart is meant, as the cart engine asks for it: the customer's own, unless another one is named. */
export const locateCart = (
  anonymous: boolean,
  customerId: string,
  shoppingCartName: string = SHOPPING_CART_DEFAULT_NAME,
): CartLocator => ({ shoppingCartName, anonymous, accountId: ACCOUNT_ID, customerId });
