import { getCartsPath } from '@crunvo/cart-engine';
import { type Cart, type NumericText } from '@crunvo/records';

import { type Documents } from '../../liveData/documents';

/** A customer's carts with their places among the documents, filled before or after signing in. */
export const listCarts = (documents: Documents, uid: string): { path: string; cart: Cart }[] =>
  [false, true]
    .map((anonymous) => getCartsPath({ anonymous, accountId: 1, customerId: uid }))
    .flatMap((carts) =>
      documents.list<Cart>(carts).map(({ id, data: cart }) => ({ path: `${carts}/${id}`, cart })),
    );

export const findCart = (documents: Documents, uid: string, cartId: NumericText) =>
  listCarts(documents, uid).find(({ cart }) => cart.id === cartId);
