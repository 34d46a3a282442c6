import { getCartPath, getShoppingCartProducts, removeBenefit, settleCart } from '@crunvo/cart-engine';
import { type Benefit, type Cart } from '@crunvo/records';

import { type Documents } from '../../liveData/documents';
import { type Caller } from '../../tokens';
import { requireReadable } from './ownCarts';

/**
 * Gives a customer back the cart that an order was made of, unless they have filled another one since. A coupon that
 * another order has used up is no longer in it.
 */
export function restoreCart(
  documents: Documents,
  { uid, isAnonymous }: Caller,
  ordered: Cart,
  wallet: Benefit[],
): void {
  const path = getCartPath({ anonymous: isAnonymous, accountId: 1, customerId: uid });
  const present = documents.read<Cart>(path);
  if (present) requireReadable(present);
  const cart = (ordered.benefits ?? [])
    .filter(({ benefitId }) => !wallet.some((benefit) => benefit.benefitId === benefitId))
    .reduce((rest, { benefitId }) => removeBenefit(rest, benefitId), ordered);
  if (getShoppingCartProducts(present).length === 0)
    documents.write(path, settleCart(cart, new Date().toISOString()));
}
