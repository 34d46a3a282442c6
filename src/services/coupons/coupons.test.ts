/*
 * Checks which coupons are asked for at each stage of a customer's identity, how an id is written
 * into a path, and how failures read. The client's request is replaced by a spy with an empty list
 * as its standard answer, and asked() lists the urls of its calls in order. Resetting the spy
 * before each test keeps those lists apart.
 */
import { httpClient } from '@/platform/backEnd';

import { setUpPhone } from '../phone.fixture';
import { useFetchCategoryCoupon, useFetchCouponDetail, useFetchPreloadedCoupons } from './hooks';
import { fetchCategoryCoupons, fetchCouponDetail, fetchPreloadedCoupons } from './requests';

const phone = setUpPhone();
const request = jest.spyOn(httpClient, 'request');
const asked = () => request.mock.calls.map(([{ url }]) => url);
beforeEach(() => request.mockReset().mockResolvedValue({ data: { data: [] } }));

test('an anonymous customer sees the coupons, but none of their codes', async () => {
  const showCoupons = () =>
    phone.show(
      () => [useFetchCategoryCoupon(), useFetchCouponDetail(7), useFetchPreloadedCoupons('1')],
      ([categories]) => categories?.status,
    );
  await phone.enterAnonymously();
  await showCoupons().waitFor('success');
  expect(asked()).toEqual(['/api/couponByPromotion/categories']);

  // The screen stays open during the sign-up, so the two hooks that wait for isRegistered start by
  // themselves.
  await phone.signUp('ana@example.com');
  await phone.waitForQuiet();
  expect(asked().slice(1)).toEqual(['api/coupon/7', 'api/coupon/preloaded']);
});

test('an id from a link stays within its own part of the path', async () => {
  await fetchCouponDetail(1, '../users?x=1');
  expect(asked()).toEqual(['api/coupon/..%2Fusers%3Fx%3D1']);
});

test.each([
  ['Error loading coupon list', () => fetchCategoryCoupons('1')],
  ['Error loading coupon details', () => fetchCouponDetail(1, 7)],
  ['Error loading preloaded coupon list', () => fetchPreloadedCoupons('1', '1')],
])('whatever goes wrong, the customer reads "%s"', async (text, fetchThem) => {
  request.mockRejectedValueOnce(new Error('Network Error'));
  await expect(fetchThem()).rejects.toThrow(text);
  // This request succeeds but its answer lacks the inner data field, which has to count as a
  // failure too.
  request.mockResolvedValueOnce({ data: { message: 'no data' } });
  await expect(fetchThem()).rejects.toThrow(text);
});
