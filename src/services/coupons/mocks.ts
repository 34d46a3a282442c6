/*
 * Builds an available coupon with a fixed friendly code, anew on each call.
 */
import { type Coupon } from '@crunvo/records';

import { couponBuilders } from '@/builders';

export const mockCouponDetail = (): Coupon =>
  couponBuilders.buildCoupon({
    available: true,
    additional_info: { friendlyCode: 'CRUNVOSAMPLECOUPON' },
  });
