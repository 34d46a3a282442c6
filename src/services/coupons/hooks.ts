import { skipToken, useQuery } from '@tanstack/react-query';

import { CONSTANTS } from '@/config/constants';
import { useVendorsStore } from '@/stores/useVendorsStore';

import { useCustomer } from '../useCustomer';
import { fetchCategoryCoupons, fetchCouponDetail, fetchPreloadedCoupons } from './requests';

const fiveMinutes = 5 * 60 * 1000;

/** Coupons come and go, so the groups are read again every few minutes while a screen shows them. */
export function useFetchCategoryCoupon(isEnabled = true) {
  const vendorId = useVendorsStore((state) => state.selectedVendorId);
  return useQuery({
    queryKey: ['couponsCategory', 'list', vendorId],
    queryFn: () => fetchCategoryCoupons(vendorId),
    enabled: isEnabled && !!vendorId,
    refetchInterval: fiveMinutes,
  });
}

// The codes of a coupon are the customer's own, so the keys end with whose they are.

export function useFetchCouponDetail(couponId: number | string | undefined) {
  const { uid, countryId, isRegistered } = useCustomer();
  return useQuery({
    queryKey: ['couponsDetail', countryId, couponId, uid],
    queryFn: couponId ? () => fetchCouponDetail(countryId, couponId) : skipToken,
    enabled: isRegistered,
    staleTime: fiveMinutes,
  });
}

export function useFetchPreloadedCoupons(channelId: string) {
  const { uid, isRegistered } = useCustomer();
  const vendorId = useVendorsStore((state) => state.selectedVendorId);
  return useQuery({
    queryKey: ['preloadedCoupons', vendorId, channelId, uid],
    queryFn: () => fetchPreloadedCoupons(vendorId, channelId),
    enabled: isRegistered && CONSTANTS.FEATURE_FLAGS.WITH_PRELOADED_COUPONS,
    staleTime: fiveMinutes,
  });
}
