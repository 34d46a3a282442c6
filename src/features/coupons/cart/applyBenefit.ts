import { type Benefit, type Cart, type ShippingCost } from '@crunvo/records';

import {
  logApplyBenefitUtility,
  logBrazeApplyBenefitUtility,
  logBrazeCouponCodeErrorUtility,
  logBrazeRemoveBenefitUtility,
  logCouponCodeErrorUtility,
  logRemoveBenefitUtility,
} from '@/analytics';
import { settings } from '@/config/settings';
import { t } from '@/i18n';
import * as engine from '@/platform/cartEngine';
import { saveTap } from '@/services/cart/taps';
import { showError, useGlobalStore } from '@/stores/useGlobalStore';
import { getBenefitOfShoppingCartUtility, locateCart } from '@/utils/cart';

/** Tells those who count that a code, or the benefit that came of it, was refused. */
export function logCouponError(code: string | null, failure: unknown): void {
  const { message = '', code: status } = (failure ?? {}) as { message?: string; code?: unknown };
  const details = [code ?? '', message, Number(status) || 0] as const;
  logCouponCodeErrorUtility(...details);
  logBrazeCouponCodeErrorUtility(...details);
}

interface Application {
  benefit: Benefit;
  shoppingCart: Cart;
  isAnonymous: boolean;
  customerId: string;
  shippingCost: ShippingCost | null;
}

/**
 * Applies a benefit that gives no product away. An earlier benefit goes in the same step; a refusal is told, and
 * leaves the cart as it was. Says whether the cart has the benefit now.
 */
export async function handleApplyBenefitUtility({
  benefit,
  shoppingCart,
  isAnonymous,
  customerId,
  shippingCost,
}: Application): Promise<boolean> {
  const { id: shoppingCartId, latitude, longitude } = shoppingCart;
  try {
    await saveTap(() =>
      engine.applyBenefit({
        ...locateCart(isAnonymous, customerId),
        apiURL: settings.API_URL,
        benefitId: benefit.benefitId,
        shoppingCartId,
        latitude,
        longitude,
        shippingCost,
      }),
    );
  } catch (failure) {
    logCouponError(benefit.code, failure);
    showError({ title: t('coupons.generalTitle'), description: t('coupons.errors.errorApplyCoupon') });
    return false;
  }
  const replaced = getBenefitOfShoppingCartUtility(shoppingCart);
  if (replaced) {
    logRemoveBenefitUtility(replaced);
    logBrazeRemoveBenefitUtility(replaced);
  }
  const { selectedWorkflow, visitorType } = useGlobalStore.getState();
  logApplyBenefitUtility(benefit, selectedWorkflow, visitorType);
  logBrazeApplyBenefitUtility(benefit, selectedWorkflow, visitorType);
  return true;
}
