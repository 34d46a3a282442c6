/*
 * Builds the loggers for coupons, credits and loyalty points. Simple events pass names alone or
 * add the currency, while the amounts of credits and points are mapped to the field each back end
 * reads. Those mappings are constants shared by related events, and they must stand above the
 * groups that use them because event receives them while the module loads.
 */
import { type Differences, event } from '../core/event';
import { currency, given } from './values';

export const coupon = {
  logApplyBenefit: event('applyBenefit', ['apply_benefit', 'ApplyBenefit', 'Apply Benefit'], {
    added: { currency },
  }),
  logCouponCodeError: event(
    'couponCodeError',
    ['coupon_code_error', 'CouponCodeError', 'Coupon Code Error'],
    { added: { currency } },
  ),
  logRedeemCouponCode: event('redeemCouponCode', [
    'redeem_coupon_code',
    'RedeemCouponCode',
    'Redeem Coupon Code',
  ]),
  logRemoveBenefit: event('removeBenefit', ['remove_benefit', 'RemoveBenefit', 'Remove Benefit'], {
    added: { currency },
  }),
  logViewBenefitDetails: event(
    'viewBenefitDetails',
    ['view_benefit_details', 'ViewBenefitDetails', 'View Benefit Details'],
    { added: { currency } },
  ),
  logViewBenefitsWallet: event('viewBenefitsWallet', [
    'view_benefits_wallet',
    'ViewBenefitsWallet',
    'View Benefits Wallet',
  ]),
  logViewQRStoreCoupon: event('viewQRStoreCoupon', [
    'view_qr_store_coupon',
    'ViewQRStoreCoupon',
    'View QR Store Coupon',
  ]),
};

interface Credits {
  amount?: number;
}

/**
 * An amount of 50 goes out as amount, and again as value for Firebase and Segment and as
 * valueToSum for Facebook. Facebook gets the currency under fb_currency, which is why the plain
 * key is dropped there.
 */
const credits = {
  added: { amount: given('amount') },
  firebase: { added: { currency, value: given('amount') } },
  facebook: { without: ['currency'], fixed: { fb_currency: currency }, valueToSum: given('amount') },
  segment: { added: { currency, value: given('amount') } },
} satisfies Differences<Credits>;

/**
 * Adding and spending share one table, so the amount is passed with the same sign in both; only
 * the event name tells the direction.
 */
export const credit = {
  logAddCredits: event<Credits>('addCredits', ['add_credits', 'AddCredits', 'Add Credits'], credits),
  logSpendCredits: event<Credits>(
    'spendCredits',
    ['spend_credits', 'fb_mobile_spent_credits', 'Spend Credits'],
    credits,
  ),
  logViewCredits: event('viewCredits', ['view_credits', 'ViewCredits', 'View Credits']),
};

interface Points {
  /** What the points are called. */
  currencyName?: string;
  amount?: number;
}

/**
 * Checked with satisfies rather than annotated, so the parameter names are verified against Points
 * while the narrow type is kept for both events below.
 */
const firebasePoints = {
  without: ['currencyName', 'amount'],
  fixed: { virtual_currency_name: given('currencyName'), value: given('amount') },
} satisfies Differences<Points>['firebase'];

/**
 * Only spending sends Facebook a sum: 200 points leave the ordinary parameters there and become
 * valueToSum. Earning has no Facebook entry, so its table changes nothing for that back end.
 */
export const loyalty = {
  logEarnPoints: event<Points>('earnPoints', ['earn_virtual_currency', 'EarnPoints', 'Earn Points'], {
    firebase: firebasePoints,
  }),
  logSharePoints: event('sharePoints', ['share_points', 'SharePoints', 'Share Points']),
  logSpendPoints: event<Points & { contentType?: string }>(
    'spendPoints',
    ['spend_virtual_currency', 'SpendPoints', 'Spend Points'],
    {
      firebase: firebasePoints,
      facebook: {
        without: ['amount', 'contentType'],
        fixed: { fb_content_type: given('contentType') },
        valueToSum: given('amount'),
      },
    },
  ),
  logViewLoyaltyLevel: event('viewLoyaltyLevel', [
    'view_loyalty_level',
    'ViewLoyaltyLevel',
    'View Loyalty Level',
  ]),
};
