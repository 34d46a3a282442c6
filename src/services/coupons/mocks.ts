import { type Coupon } from '@crunvo/records';

import { couponBuilders } from '@/builders';

/** A coupon as the back end sends it: still to be had, with a code that people can type. */
export const mockCouponDetail = (): Coupon =>
  couponBuilders.buildCoupon({ available: true, additional_info: { friendlyCode: 'CRUNVOSAMPLECOUPON' } });
