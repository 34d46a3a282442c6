import { type ConfiguredProduct } from '@crunvo/products';
import { type Cart, type Store } from '@crunvo/records';

import { settings } from '@/config/settings';
import { applyBenefit } from '@/platform/cartEngine';

import { locateCart } from './locateCart';

interface ChosenGift {
  store: Store;
  benefitId: number;
  /** The gift as the customer configured it. */
  product: ConfiguredProduct;
  isAnonymous: boolean;
  customerId: string;
  /** The cart must be there: a gift starts none by itself. */
  shoppingCart: Pick<Cart, 'shippingCost'> | undefined;
}

/**
 * Applies a benefit that gives a product away, and puts the gift into the cart. An earlier benefit goes in the
 * same step; a refusal leaves the cart as it was.
 */
export async function applyBenefitProductHelper({
  store,
  benefitId,
  product,
  isAnonymous,
  customerId,
  shoppingCart,
}: ChosenGift): Promise<void> {
  const owner = locateCart(isAnonymous, customerId);
  await applyBenefit({
    ...owner,
    apiURL: settings.API_URL,
    benefitId,
    product,
    productConfig: { ...owner, amount: 1, store },
    shippingCost: shoppingCart?.shippingCost ?? null,
  });
}
