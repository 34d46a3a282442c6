import { getCartPath, getShoppingCartProducts, settleCart } from '@crunvo/cart-engine';
import { type Cart } from '@crunvo/records';

import { type Documents } from '../../liveData/documents';
import { type Caller } from '../../tokens';
import { requireReadable } from './ownCarts';

/** Gives a customer back the cart that an order was made of, unless they have filled another one since. */
export function restoreCart(documents: Documents, { uid, isAnonymous }: Caller, cart: Cart): void {
  const path = getCartPath({ anonymous: isAnonymous, accountId: 1, customerId: uid });
  const present = documents.read<Cart>(path);
  if (present) requireReadable(present);
  if (getShoppingCartProducts(present).length === 0)
    documents.write(path, settleCart(cart, new Date().toISOString()));
}
