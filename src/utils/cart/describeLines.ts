import { type Cart } from '@crunvo/records';

import { getShoppingCartProducts } from '@/platform/cartEngine';

/** What is for dinner, as a text that only changes with it. */
export const describeLines = (cart: Cart | undefined): string =>
  getShoppingCartProducts(cart)
    .map(({ hash, amount }) => `${amount} ${hash}`)
    .sort()
    .join();
