/*
 * Decides whether a benefit fits a cart, a product, a service or a date, and words each refusal
 * for the customer. The cart engine judges price types and rules; the functions here turn its
 * answers into flags and translated texts, and keep no state. `validateApplyBenefitUtility` stops
 * at the first refusal and reports it through the caller's callbacks. It doesn't look at price
 * types, service or expiry, which have their own functions to call.
 */
import { canMeetBenefit, findUnmetRule, getPriceType, getProductsSubtotal } from '@crunvo/cart-engine';
import { type Benefit, type BenefitRule, type Cart, type NumericText, type Prices } from '@crunvo/records';

import { DELIVERY } from '@/config/services';
import { t } from '@/i18n';
import { getShoppingCartProducts } from '@/platform/cartEngine';

import { hasEnded } from '../dates';
import { currencyFormatUtility } from '../money';

type MaybeCart = Cart | undefined;

/** Whether a check was passed, and otherwise the text that tells why not. */
export interface RuleResult {
  isValid: boolean;
  /**
   * May hold text after a passed check too, as in `validateBenefitRules`, so decide by `isValid`
   * and not by an empty reason.
   */
  reason: string;
}

/** The benefit that counts. */
export const getBenefitOfShoppingCartUtility = (cart: MaybeCart): Benefit | undefined => cart?.benefits?.[0];

/**
 * Searches the whole list, unlike `getBenefitOfShoppingCartUtility`, which takes the first entry:
 * a benefit further back still counts as applied.
 */
export const findBenefitAppliedUtility = (
  benefitId: number,
  benefits: Benefit[] | undefined,
): Benefit | undefined => benefits?.find((benefit) => benefit.benefitId === benefitId);

export const getProductType = getPriceType;

export function validateProductsFromShoppingCart(
  benefit: Benefit,
  cart: MaybeCart,
): { benefitShouldBeAdded: boolean; reason: string } {
  // The gift itself starts the cart.
  if (!cart && benefit.type !== 'PRODUCT')
    return { benefitShouldBeAdded: false, reason: t('coupons.errors.errorBenefitNoShoppingCart') };
  // One line that can't meet the benefit refuses it for the whole cart. Without lines `every` is
  // true, which lets a gift through when there is no cart.
  return getShoppingCartProducts(cart).every((line) => canMeetBenefit(getProductType(line), benefit))
    ? { benefitShouldBeAdded: true, reason: '' }
    : { benefitShouldBeAdded: false, reason: t('coupons.errors.cantApplyCoupon') };
}

/**
 * The reverse of `validateProductsFromShoppingCart`: the benefit is already there and a product
 * wants to join. Both ask `canMeetBenefit`, so the order of adding doesn't change the answer.
 */
export function verifyProductAndBenefitRules(
  product: { prices: Prices },
  appliedBenefit: Benefit | undefined,
): { productShouldBeAdded: boolean; reason: string } {
  return !appliedBenefit?.type || canMeetBenefit(getProductType(product), appliedBenefit)
    ? { productShouldBeAdded: true, reason: '' }
    : { productShouldBeAdded: false, reason: t('coupons.errors.cantAddProduct') };
}

/**
 * One object shared by several checks, so a caller must not modify the result.
 */
const valid: RuleResult = { isValid: true, reason: '' };
const invalid = (reason: string): RuleResult => ({ isValid: false, reason });

export function isValidCatalogueInBenefitUtility(
  catalogueId: NumericText,
  benefit: Benefit | undefined,
): RuleResult {
  if (!benefit) return invalid(t('walletCoupons.benefitNotFound'));
  // A `channelId` of 0 or none fits every service. Otherwise '3' is turned into 3 before
  // comparing, since the strict comparison would never match a text.
  if (!benefit.channelId || benefit.channelId === Number(catalogueId)) return valid;
  // The text names the service the benefit is meant for, not the one the customer chose.
  return invalid(
    t(benefit.channelId === Number(DELIVERY.catalogueId) ? 'coupons.deliveryOnly' : 'coupons.pickupOnly'),
  );
}

/**
 * A benefit without a date is refused as expired. `now` can be passed in to check against a fixed
 * moment.
 */
export const isValidBenefitExpirationDate = (
  { expirationDate }: Pick<Benefit, 'expirationDate'>,
  now = new Date(),
): RuleResult =>
  expirationDate && !hasEnded(expirationDate, now) ? valid : invalid(t('coupons.errors.expiredCoupon'));

/**
 * The order matters: a weekday can be judged without a cart, while the texts after the cart check
 * would ask for a total or a product where nothing has been started. Whatever is neither `DAYS`
 * nor `TOTAL` gets the product text, with one unit if no amount is given.
 */
const describeUnmetRule = (rule: BenefitRule, { title }: Benefit, cart: MaybeCart): string => {
  if (rule.type === 'DAYS') return t('walletCoupons.benefitDayNotValid', { benefitTitle: title });
  if (!cart) return t('coupons.errors.errorBenefitNoShoppingCart');
  if (rule.type === 'TOTAL')
    return t('walletCoupons.benefitTotalNotValid', {
      minTotal: currencyFormatUtility({ number: rule.totalBill }),
    });
  return t('walletCoupons.benefitProductNotValid', {
    productName: rule.description ?? '',
    productAmount: rule.amount ?? 1,
  });
};

export function validateBenefitRules(benefit: Benefit, cart: MaybeCart, now = new Date()): RuleResult {
  if (!benefit.rules?.length) return { isValid: true, reason: 'No rules to check' };
  // `getDay` gives the weekday in local time, from 0 for Sunday to 6 for Saturday.
  const unmet = findUnmetRule(benefit, cart, now.getDay());
  return unmet
    ? invalid(describeUnmetRule(unmet, benefit, cart))
    : { isValid: true, reason: 'All rules checked' };
}

/** Opens the error dialog. */
export type MessageErrorSetter = (config: {
  show: boolean;
  errorMessage: { title?: string; description?: string; onPressMainButton?: () => void };
}) => void;

interface ApplyCheck {
  setMessageError: MessageErrorSetter;
  benefit: Benefit;
  /** Ends the caller's work after a refusal; a benefit that may be applied leaves it running. */
  onFinish: () => void;
  shoppingCart: MaybeCart;
}

/** Whether a benefit may be applied to the cart. A refusal is told in the error dialog. */
export async function validateApplyBenefitUtility({
  setMessageError,
  benefit,
  onFinish,
  shoppingCart: cart,
}: ApplyCheck): Promise<boolean> {
  // Returns false so that each check can end with `return refuse(...)`. The caller's work is ended
  // before the dialog opens.
  const refuse = (title: string, description?: string) => {
    onFinish();
    setMessageError({ show: true, errorMessage: { title, description, onPressMainButton: () => {} } });
    return false;
  };
  const title = t('coupons.generalTitle');

  // A cart without stores is refused like a missing one, since there is no delivery to make free.
  if (benefit.type === 'ALTER_DELIVERY' && Object.keys(cart?.stores ?? {}).length === 0)
    return refuse(title, t('coupons.errors.errorBenefitNoShoppingCart'));
  if (findBenefitAppliedUtility(benefit.benefitId, cart?.benefits))
    return refuse(title, t('coupons.errors.errorAlreadyAppliedBenefit'));
  // Strictly less: a discount of 15 on products worth 15 passes, 15.01 doesn't. `discountFixed`
  // can be text, hence the conversion.
  if (benefit.type === 'DISCOUNT_FIXED' && cart && getProductsSubtotal(cart) < Number(benefit.discountFixed))
    return refuse(title, t('coupons.errors.errorDiscountGreaterSubtotal'));

  const { isValid, reason } = validateBenefitRules(benefit, cart);
  // An unmet rule puts its reason in the dialog's title and leaves the description out, unlike the
  // refusals above.
  return isValid || refuse(reason);
}
