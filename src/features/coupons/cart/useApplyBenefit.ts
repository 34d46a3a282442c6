/*
 * Puts a benefit through its checks, then either applies it to the cart or opens the product it
 * gives. The checks run in order (selected catalogue, expiration date, the awaited validation, the
 * cart's products), and the first refusal ends the attempt. A benefit of type PRODUCT is left in
 * the cart store and carried on to the product screen; others go to handleApplyBenefitUtility,
 * which needs a cart and a uid.
 */
import { type Benefit } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import Toast from 'react-native-toast-message';

import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { useShippingCost } from '@/services/shippingCost/hooks';
import { useCustomer } from '@/services/useCustomer';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import {
  getBenefitOfShoppingCartUtility,
  isValidBenefitExpirationDate,
  isValidCatalogueInBenefitUtility,
  validateApplyBenefitUtility,
  validateProductsFromShoppingCart,
} from '@/utils/cart';
import { getBenefitProductId } from '@/utils/products';

import { handleApplyBenefitUtility } from './applyBenefit';

/** A longer text stays longer. */
const longToastMs = 8000;

/** Applies a benefit of the wallet to the cart, or tells why it can't be. */
export function useApplyBenefit() {
  const navigation = useNavigation();
  const shippingCost = useShippingCost();
  const { uid, isRegistered } = useCustomer();
  const shoppingCart = useShoppingCartStore((state) => state.shoppingCart);
  const benefitApplied = getBenefitOfShoppingCartUtility(shoppingCart);

  const openGift = (benefit: Benefit, productId: string) => {
    // The route carries only the benefit's id, as a string, so the whole benefit is put in the
    // store before the screen changes.
    useShoppingCartStore.getState().setTemporalBenefit(benefit);
    navigation.navigate('ProductDetail', {
      productId,
      category: CONSTANTS.PRODUCT_COUPON_CATEGORY,
      benefitId: String(benefit.benefitId),
    });
  };

  /** `onFinish` is called once, whatever comes of it, but not for the benefit that the cart has already. */
  const applyBenefit = async (onFinish: () => void, benefit: Benefit): Promise<void> => {
    if (benefit.benefitId === benefitApplied?.benefitId) return;
    // Calls onFinish itself, so a caller returns right after it and must not finish again. Without
    // a visibilityTime the key is left out, and the toast keeps its usual duration.
    const refuse = (type: 'warning' | 'error', text1: string, visibilityTime?: number) => {
      Toast.show({ type, text1, ...(visibilityTime && { visibilityTime }) });
      onFinish();
    };

    const service = isValidCatalogueInBenefitUtility(
      useCataloguesStore.getState().selectedCatalogueId,
      benefit,
    );
    if (!service.isValid) return refuse('warning', service.reason);
    const validity = isValidBenefitExpirationDate(benefit);
    if (!validity.isValid) return refuse('error', validity.reason);
    const { setMessageError } = useGlobalStore.getState();
    // The validation is handed onFinish and setMessageError, so a false result returns without
    // going through refuse.
    if (!(await validateApplyBenefitUtility({ setMessageError, benefit, onFinish, shoppingCart }))) return;
    const lines = validateProductsFromShoppingCart(benefit, shoppingCart);
    if (!lines.benefitShouldBeAdded) return refuse('error', lines.reason, longToastMs);

    // A gift is only opened here, not applied, which is why this branch comes before the check for
    // a cart and a uid.
    if (benefit.type === 'PRODUCT') {
      const productId = getBenefitProductId(benefit);
      if (!productId) return refuse('error', t('coupons.errors.benefitsHasNoProduct'));
      onFinish();
      return openGift(benefit, productId);
    }
    if (!shoppingCart || !uid) return refuse('warning', t('coupons.errors.errorBenefitNoShoppingCart'));

    const isApplied = await handleApplyBenefitUtility({
      benefit,
      shoppingCart,
      isAnonymous: !isRegistered,
      customerId: uid,
      shippingCost,
    });
    onFinish();
    // benefitApplied was captured when this function was created, so even after the await it is
    // the benefit that the cart had before. A first benefit brings no toast.
    if (isApplied && benefitApplied) Toast.show({ type: 'success', text1: t('coupons.benefitReplaced') });
  };

  return { applyBenefit, benefitApplied };
}
