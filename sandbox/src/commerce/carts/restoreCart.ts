import { getCartPath, settleCart } from '@crunvo/cart-engine';
import { type Cart } from '@crunvo/records';

import { type Documents } from '../../liveData/documents';
import { type Caller } from '../../tokens';
import { findCart } from './ownCarts';

/**
 * Gives a customer back the cart that an order was made of, in the place of the present one. Where it still
 * stands it stays as it is: the customer may have put more into it since.
 */
export function restoreCart(documents: Documents, { uid, isAnonymous }: Caller, cart: Cart): void {
  if (findCart(documents, uid, cart.id)) return;
  const path = getCartPath({ anonymous: isAnonymous, accountId: 1, customerId: uid });
  documents.write(path, settleCart(cart, new Date().toISOString()));
}
