import { type Coupon, type CouponCategory } from '@crunvo/records';

import { answerLater, shouldMock } from '@/utils/mockMode';

import { path, requestData, toText } from '../request';

// Whatever goes wrong, the customer reads one sentence.

/** The coupons of a vendor, in groups. Never a sample answer. */
export const fetchCategoryCoupons = (
  vendorId: string,
  paginated?: boolean,
  sortBy = 'ASC',
  orderBy = 'created_at',
): Promise<CouponCategory[]> =>
  requestData(
    { url: '/api/couponByPromotion/categories', params: { vendorId, sortBy, orderBy, paginated } },
    toText('coupons.errors.errorLoadingCouponList'),
  );

export async function fetchCouponDetail(
  countryId: number | undefined,
  couponId: number | string,
): Promise<Coupon> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockCouponDetail());
  return requestData(
    { url: path`api/coupon/${couponId}`, params: { countryId } },
    toText('coupons.errors.errorLoadingCouponDetails'),
  );
}

/** The coupons that every customer of a service has from the start. */
export async function fetchPreloadedCoupons(vendorId: string, channelId: string): Promise<Coupon[]> {
  if (__DEV__ && shouldMock) return answerLater(async () => [(await import('./mocks')).mockCouponDetail()]);
  return requestData(
    { url: 'api/coupon/preloaded', params: { vendorId, channelId } },
    toText('coupons.errors.errorLoadingPreloadedCouponList'),
  );
}
