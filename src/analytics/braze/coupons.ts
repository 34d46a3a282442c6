/*
 * Describes to Braze what customers do with coupons and benefits: looking at them, redeeming a
 * code, choosing, applying or removing a benefit. Each event is a function made by `brazeEvent`
 * from a name and a description of the payload. `couponsWorkflow` is sent where the caller gives
 * no workflow or can't give one, except in the two wallet events that pass the caller's on as it
 * is. The kind of coupon is fixed text or comes from `getCouponType` or `typeByCode`.
 */
import { type Benefit, type Coupon } from '@crunvo/records';

import { type VisitorType } from '@/stores/useGlobalStore';

import { couponsWorkflow, getCouponType, selectedStore, userType, visitor } from '../circumstances';
import { type QRCouponView, type RedeemedCode } from '../coupons';
import { brazeEvent } from './gate';

/**
 * With `||` an empty workflow falls back as well, not just a missing one.
 */
export const logBrazeViewCatalogueCoupons = brazeEvent('view_catalogue_coupons', (workflow?: string) => ({
  workflow: workflow || couponsWorkflow,
  ...visitor(),
}));
export const logBrazeViewDigitalCouponsUtility = brazeEvent(
  'view_digital_coupons',
  (category: string, workflow?: string, user_type2?: VisitorType) => ({
    category,
    coupon_type: 'digital_coupon',
    workflow: workflow || couponsWorkflow,
    user_type2,
  }),
);
/**
 * The title serves as both source and category. Its default covers undefined, but not null.
 */
export const logBrazeViewStoreCouponsUtility = brazeEvent(
  'view_store_coupons',
  (title = '', workflow?: string) => ({
    source: title,
    category: title,
    type: 'store_coupon',
    workflow: workflow || couponsWorkflow,
  }),
);
/**
 * The id is sent as text, while the end date goes out just as the coupon holds it.
 */
export const logBrazeViewQRStoreCouponBrazeUtility = brazeEvent(
  'view_qr_store_coupon',
  ({ coupon, source, category, visitorType }: QRCouponView) => ({
    coupon_id: String(coupon.id),
    coupon_name: coupon.name,
    coupon_end_date: coupon.end_date,
    source,
    workflow: couponsWorkflow,
    category,
    user_type2: visitorType,
  }),
);
/**
 * One code fills `code`, `name` and `digital_coupon`. The type depends on whether the coupon was
 * preloaded, unlike in the events that send a fixed one.
 */
export const logBrazeRedeemCouponCodeUtility = brazeEvent(
  'redeem_coupon_code',
  ({
    couponCode,
    vendorId,
    preloaded,
    workflowContext,
    visitorType,
    benefitAmountRedeemed,
    category,
  }: RedeemedCode) => ({
    code: couponCode,
    name: couponCode,
    digital_coupon: couponCode,
    vendor_id: vendorId,
    coupon_type: getCouponType(preloaded),
    workflow: workflowContext || couponsWorkflow,
    user_type2: visitorType,
    benefit_amount: benefitAmountRedeemed,
    category,
  }),
);
export const logBrazeCouponCodeErrorUtility = brazeEvent(
  'coupon_code_error',
  (code: string, message: string, statusCode: number) => ({
    code,
    message,
    statusCode,
    workflow: couponsWorkflow,
    coupon_type: 'digital_coupon',
  }),
);
/**
 * No fallback here: a workflow that isn't given stays undefined.
 */
export const logBrazeViewDigitalCouponsWalletUtility = brazeEvent(
  'view_digital_coupons_wallet',
  (workflow?: string) => {
    // Read inside the description and not at the top of the module, so it is the store selected
    // when the event is described.
    const { storeId, storeName } = selectedStore();
    return { workflow, ...userType(), store_id: storeId, store_name: storeName };
  },
);
export const logBrazeViewBenefitsWalletUtility = brazeEvent(
  'view_benefits_wallet',
  (walletId: number | undefined, userId: string | undefined) => ({
    userId,
    walletId,
    coupon_type: 'digital_coupon',
    workflow: couponsWorkflow,
  }),
);

/**
 * Needs a benefit, for it takes it apart at once; the exported function below sees to that. A
 * benefit without a code gets an empty name.
 */
const logSelectedBenefit = brazeEvent(
  'select_digital_coupon_wallet',
  (workflow: string | undefined, { benefitId, code, expirationDate, isPreloaded }: Benefit) => ({
    coupon_id: String(benefitId),
    coupon_name: code ?? '',
    coupon_end_date: expirationDate,
    workflow,
    coupon_type: getCouponType(isPreloaded),
  }),
);

/** Choosing nothing is no event. */
export function logBrazeSelectDigitalCouponWallet(workflow?: string, benefit?: Benefit): void {
  // Without this check, taking apart an undefined benefit would throw.
  if (benefit) logSelectedBenefit(workflow, benefit);
}

/**
 * Goes by whether there is a code, not by whether the benefit was preloaded: null, undefined and
 * an empty code all give an empty type.
 */
const typeByCode = (code?: string | null) => (code ? 'digital_coupon' : '');

/**
 * The benefit may be missing here, and its fields are then undefined. `JSON.stringify` keeps a
 * missing id undefined, where `String` would make it the word "undefined".
 */
export const logBrazeApplyBenefitUtility = brazeEvent(
  'apply_benefit',
  (benefit: Benefit | undefined, workflow?: string, user_type2?: VisitorType) => ({
    benefitId: JSON.stringify(benefit?.benefitId),
    benefitName: benefit?.title,
    discount: benefit?.description,
    digital_coupon: benefit?.code,
    coupon_type: typeByCode(benefit?.code),
    workflow: workflow || couponsWorkflow,
    user_type2,
  }),
);
/**
 * The name is the code here but the title when a benefit is applied, and the id goes out
 * unconverted, so the two events can't be matched by name.
 */
export const logBrazeRemoveBenefitUtility = brazeEvent(
  'remove_benefit',
  ({ benefitId, code, description }: Benefit) => ({
    benefitId,
    benefitName: code,
    discount: description,
    digital_coupon: code,
    coupon_type: typeByCode(code),
    workflow: couponsWorkflow,
  }),
);
/**
 * The names of all benefits travel in one text, such as `["A","B"]`; a coupon without benefits
 * gives `[]`.
 */
export const logBrazeAddCouponToWalletUtility = brazeEvent(
  'add_digital_coupon_wallet',
  ({ id, benefits }: Coupon) => ({
    promocode_id: String(id),
    digital_coupon: JSON.stringify(benefits.map(({ name }) => name)),
    coupon_type: 'digital_coupon',
    workflow: couponsWorkflow,
  }),
);
