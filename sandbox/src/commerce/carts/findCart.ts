import { getCartsPath } from '@crunvo/cart-engine';
import { type Cart, type NumericText } from '@crunvo/records';

import { type Documents } from '../../liveData/documents';

/** A customer's own cart with its place among the documents, whether it was filled before or after signing in. */
export const findCart = (
  documents: Documents,
  uid: string,
  cartId: NumericText,
): { path: string; cart: Cart } | undefined =>
  [false, true]
    .map((anonymous) => getCartsPath({ anonymous, accountId: 1, customerId: uid }))
    .flatMap((carts) =>
      documents.list<Cart>(carts).map(({ id, data: cart }) => ({ path: `${carts}/${id}`, cart })),
    )
    .find(({ cart }) => cart.id === cartId);
