import { getMaxOrderAmount } from '@crunvo/cart-engine';
import { addAmounts, getProductTotals } from '@crunvo/products';
import { type Cart, type CartProduct, type Store } from '@crunvo/records';

import { getPaidLines } from '@/utils/cart';

type Limits = Pick<Store, 'maxOrderAmount' | 'vendor'>;

/** Whether a line may have one unit more: there are limits to what a customer has of a product, and to the bill. */
export function canGrow(line: CartProduct, cart: Cart | undefined, total: number, store?: Limits): boolean {
  const maximum = store ? getMaxOrderAmount(store) : 0;
  const { unitNetPrice } = getProductTotals(line, line.amount);
  if (maximum > 0 && addAmounts(total, unitNetPrice) > maximum) return false;

  const units = getPaidLines(cart, line.productId).reduce((sum, { amount }) => sum + amount, 0);
  return !line.maxAmountForSale || units < line.maxAmountForSale;
}
