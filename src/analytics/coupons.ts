/*
 * Reports what customers do with coupons: redeeming codes, applying and removing benefits, opening
 * the wallet and looking at lists or single coupons. Each exported logger maps its arguments to
 * event fields and hands them to customEvent or namedEvent. Where a logger accepts a workflow,
 * several fall back to couponsWorkflow if it is missing or empty. Some take the visitor type from
 * the caller, others read it from the global store through visitor(), so a caller has to check
 * which kind it uses.
 */
import { type Benefit, type Coupon } from '@crunvo/records';

import { type VisitorType } from '@/stores/useGlobalStore';

import { couponsWorkflow, getCouponType, selectedStore, userType, visitor } from './circumstances';
import { customEvent, events, namedEvent } from './events';

/**
 * Under the name `coupon` this group would be shadowed inside logViewQRStoreCouponUtility, which
 * takes a field of that name from its argument.
 */
const { coupon: couponEvents } = events;

// Codes

export interface RedeemedCode {
  /**
   * Goes out three times, as code, name and digital_coupon.
   */
  couponCode: string;
  vendorId?: string;
  /**
   * Missing counts as not preloaded and gives the type 'digital_coupon'.
   */
  preloaded?: boolean;
  category?: string;
  /**
   * Missing or empty, it is reported as 'Coupons'.
   */
  workflowContext?: string;
  visitorType?: VisitorType;
  /** How many units of benefits the code brought. */
  benefitAmountRedeemed?: number;
}

export const logRedeemCouponCodeUtility = namedEvent(
  couponEvents.logRedeemCouponCode,
  ({
    couponCode,
    vendorId,
    preloaded,
    category,
    workflowContext,
    visitorType,
    benefitAmountRedeemed,
  }: RedeemedCode) => ({
    code: couponCode,
    name: couponCode,
    digital_coupon: couponCode,
    vendor_id: vendorId,
    coupon_type: getCouponType(preloaded),
    workflow: workflowContext || couponsWorkflow,
    benefitAmount: benefitAmountRedeemed,
    ...userType(),
    user_type2: visitorType,
    category,
  }),
);
/**
 * The type is fixed, because nothing passed in here says whether the refused code was preloaded.
 */
export const logCouponCodeErrorUtility = namedEvent(
  couponEvents.logCouponCodeError,
  (code: string, message: string, statusCode: number) => ({
    code,
    message,
    statusCode,
    coupon_type: 'digital_coupon',
    ...userType(),
  }),
);

// Benefits in the cart

export const logApplyBenefitUtility = namedEvent(
  couponEvents.logApplyBenefit,
  (benefit: Benefit | undefined, workflow?: string, visitorType?: VisitorType) => ({
    benefitId: JSON.stringify(benefit?.benefitId),
    benefitName: benefit?.title,
    digital_coupon: benefit?.title,
    discount: '',
    coupon_type: getCouponType(benefit?.isPreloaded),
    workflow: workflow || couponsWorkflow,
    ...userType(),
    user_type2: visitorType,
    ...selectedStore(),
  }),
);
/**
 * JSON.stringify leaves a numeric id as its digits but would put quotes around a text id, unlike
 * the String() used for the wallet. The description of the benefit serves as the discount.
 */
export const logRemoveBenefitUtility = namedEvent(
  couponEvents.logRemoveBenefit,
  ({ benefitId, title, description }: Benefit) => ({
    benefitId: JSON.stringify(benefitId),
    benefitName: title,
    discount: description,
    digital_coupon: title,
    coupon_type: 'digital_coupon',
    ...userType(),
  }),
);

// The wallet

export const logViewDigitalCouponsWalletUtility = customEvent(
  'view_digital_coupons_wallet',
  (workflow?: string) => {
    // The store is renamed to store_id and store_name for this event; the loggers that spread
    // selectedStore() send storeId and storeName.
    const { storeId, storeName } = selectedStore();
    return { workflow, ...visitor(), store_id: storeId, store_name: storeName };
  },
);

/**
 * Takes its second argument apart at once, so a benefit must be there;
 * logSelectDigitalCouponWallet checks this before calling. A benefit without a code is sent with
 * an empty coupon_name.
 */
const logSelectedBenefit = customEvent(
  'select_digital_coupon_wallet',
  (workflow: string | undefined, { benefitId, code, expirationDate }: Benefit) => ({
    coupon_id: String(benefitId),
    coupon_name: code ?? '',
    coupon_end_date: expirationDate,
    workflow,
    coupon_type: 'digital_coupon',
    ...visitor(),
  }),
);

/** Choosing nothing is no event. */
export function logSelectDigitalCouponWallet(workflow?: string, benefit?: Benefit): void {
  if (benefit) logSelectedBenefit(workflow, benefit);
}

/**
 * Benefits without a code appear as null in the JSON string, so it has as many entries as there
 * are benefits.
 */
export const logSelectedDigitalCouponsWalletUtility = customEvent(
  'selected_digital_coupon_wallet',
  (coupon_name: string, coupon_type: string, benefits: Benefit[]) => ({
    coupon_name,
    coupon_type,
    coupon_code: JSON.stringify(benefits.map(({ code }) => code)),
  }),
);

// The list of coupons

export const logViewCatalogueCoupons = customEvent('view_catalogue_coupons', (workflow?: string) => ({
  workflow: workflow || couponsWorkflow,
  ...visitor(),
}));
/**
 * Reads the visitor type from the global store, whereas logViewDigitalCouponsUtility below expects
 * it as its third argument.
 */
export const logViewStoreCouponsUtility = customEvent(
  'view_store_coupons',
  (category: string, workflow?: string) => ({
    category,
    type: 'store_coupon',
    workflow: workflow || couponsWorkflow,
    ...visitor(),
  }),
);
export const logViewDigitalCouponsUtility = customEvent(
  'view_digital_coupons',
  (category: string, workflow?: string, visitorType?: VisitorType) => ({
    category,
    coupon_type: 'digital_coupon',
    workflow: workflow || couponsWorkflow,
    ...userType(),
    user_type2: visitorType,
  }),
);

// One coupon

export interface QRCouponView {
  coupon: Coupon;
  source?: string;
  category?: string;
  visitorType?: VisitorType;
}

/**
 * The workflow is fixed to couponsWorkflow here, so where the view came from can be told just by
 * source and category.
 */
export const logViewQRStoreCouponUtility = namedEvent(
  couponEvents.logViewQRStoreCoupon,
  ({ coupon, source, category, visitorType }: QRCouponView) => ({
    coupon_id: String(coupon.id),
    coupon_name: coupon.name,
    coupon_end_date: coupon.end_date,
    source,
    category,
    ...userType(),
    user_type2: visitorType,
    workflow: couponsWorkflow,
  }),
);
/**
 * The same id fills item_id and fb_content_id, with its type unchanged.
 */
export const logCouponView = customEvent(
  'coupon_view',
  (item_id: number | string, item_name: string, currency: string) => ({
    item_id,
    item_name,
    fb_content_id: item_id,
    fb_content_type: 'promotions',
    fb_currency: currency,
    ...userType(),
  }),
);

/**
 * Shared by both detail events. Of the whole coupon, just the id is reported.
 */
const describeCoupon = ({ id }: Coupon) => ({ item_id: id, ...userType() });
const logShowPhysicalCoupon = customEvent('show_physical_coupon_detail', describeCoupon);
const logShowDigitalCoupon = customEvent('show_digital_coupon_detail', describeCoupon);

/**
 * A truthy only_store picks the physical event; false or missing picks the digital one. Exactly
 * one of the two is sent.
 */
export const logShowPhysicalCouponDetail = (coupon: Coupon): void =>
  coupon.only_store ? logShowPhysicalCoupon(coupon) : logShowDigitalCoupon(coupon);
