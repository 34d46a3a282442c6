import { type Coupon, type CouponCategory } from '@crunvo/records';

/** A group of coupons, with those of them that can be had now. */
export function getCouponCategoryAndCouponsHelper(
  categoryId: number | undefined,
  categories: CouponCategory[] | undefined,
): { couponCategory: CouponCategory; coupons: Coupon[] } | undefined {
  const couponCategory = categories?.find(({ id }) => id === categoryId);
  return (
    couponCategory && { couponCategory, coupons: couponCategory.coupons.filter(({ available }) => available) }
  );
}
