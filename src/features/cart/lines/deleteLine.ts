import { removeLine } from '@crunvo/cart-engine';
import { type CartProduct, type Store } from '@crunvo/records';

import { logBrazeRemoveFromCartUtility, logRemoveProductFromCartUtility } from '@/analytics';
import {
  deleteShoppingCart,
  getShoppingCart,
  getShoppingCartProducts,
  removeProduct,
} from '@/platform/cartEngine';
import { locateOwnCart } from '@/services/cart/ownCart';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useOrdersStore } from '@/stores/useOrdersStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { getBenefitOfShoppingCartUtility, validateBenefitRules } from '@/utils/cart';

import { noteBenefitRemoval, removeBenefit } from '../removeBenefit';

/** Takes a line out of the cart, and the benefit that had its reason in it. The last line takes the cart along. */
export async function deleteLine(line: CartProduct, store: Store): Promise<void> {
  const owner = locateOwnCart();
  // What stands on the screen may lag behind: another dish may have come, or the one before may be gone.
  const cart = await getShoppingCart(owner);
  if (!cart) return;
  const isLast = getShoppingCartProducts(cart).every(({ hash }) => hash === line.hash);
  if (isLast) await deleteShoppingCart(owner);
  else await removeProduct(line, { ...owner, store });

  const workflow = useCataloguesStore.getState().selectedCatalogue.name;
  logRemoveProductFromCartUtility(line, store, cart.id, workflow);
  logBrazeRemoveFromCartUtility(line, workflow);
  useOrdersStore.getState().setIsRepeatingOrder(false);

  const benefit = getBenefitOfShoppingCartUtility(cart);
  if (!benefit) return;
  if (line.benefitId === benefit.benefitId) useShoppingCartStore.getState().setTemporalBenefit(undefined);
  if (isLast) {
    if (benefit.type === 'ALTER_DELIVERY') noteBenefitRemoval(benefit);
    return;
  }
  const rest = removeLine(cart, line.hash);
  const left = getBenefitOfShoppingCartUtility(rest);
  if (left && !validateBenefitRules(left, rest).isValid) await removeBenefit(left, rest);
}
