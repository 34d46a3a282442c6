import { type Benefit, type Cart } from '@crunvo/records';

import { logBrazeRemoveBenefitUtility, logRemoveBenefitUtility } from '@/analytics';
import { settings } from '@/config/settings';
import * as engine from '@/platform/cartEngine';
import { locateOwnCart } from '@/services/cart/ownCart';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';

/** Notes that a benefit has left the cart, however that came about. */
export function noteBenefitRemoval(benefit: Benefit): void {
  logRemoveBenefitUtility(benefit);
  logBrazeRemoveBenefitUtility(benefit);
  useShoppingCartStore.getState().setTemporalBenefit(undefined);
}

/**
 * Takes a benefit out of the cart, and its gift with it. A cart that holds nothing but the gift goes as a whole. Whoever
 * has just read the cart hands it over: the one on the screen may lag behind.
 */
export async function removeBenefit(benefit: Benefit, stored?: Cart): Promise<void> {
  const owner = locateOwnCart();
  const cart = stored ?? (await engine.getShoppingCart(owner));
  const isGiftAlone = engine
    .getShoppingCartProducts(cart)
    .every(({ benefitId }) => benefitId === benefit.benefitId);
  if (isGiftAlone) await engine.deleteShoppingCart(owner);
  else await engine.removeBenefit({ ...owner, apiURL: settings.API_URL, benefitId: benefit.benefitId });
  noteBenefitRemoval(benefit);
}
