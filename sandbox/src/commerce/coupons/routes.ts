/*
 * Serves the coupon endpoints: each handler checks who is asking, turns the request's texts into
 * plain values for the sandbox's `coupons` and wraps the result in `data`. The three lookups
 * answer 404 when they get nothing back. Redeeming turns a code into the limit of the benefit it
 * gave.
 */
import { type RedeemCouponReply, type RedeemCouponRequest, serverPaths } from '@crunvo/cart-engine';
import { type NumericText } from '@crunvo/records';

import { notFound } from '../../apiError';
import { requireCustomer } from '../../customers/callers';
import { type Sandbox } from '../../server';

export function addCouponRoutes(sandbox: Sandbox): void {
  const { http, coupons, tokens } = sandbox;

  http.get<{ Querystring: { vendorId?: NumericText } }>(
    '/api/couponByPromotion/categories',
    async (request) => {
      // Awaited only for its check; the categories don't depend on who asks.
      await tokens.requireCaller(request);
      const { vendorId = '' } = request.query;
      const categories = coupons.categories(vendorId);
      if (!categories) throw notFound(`There is no vendor ${vendorId}`);
      return { data: categories };
    },
  );

  http.get<{ Querystring: { vendorId?: NumericText; channelId?: NumericText } }>(
    '/api/coupon/preloaded',
    async (request) => {
      const { vendorId = '', channelId = '' } = request.query;
      const preloaded = coupons.preloaded((await requireCustomer(sandbox, request)).uid, vendorId, channelId);
      if (!preloaded) throw notFound(`There is no vendor ${vendorId}`);
      return { data: preloaded };
    },
  );

  // `/api/coupon/preloaded` fits this pattern too, but a fixed path goes before one with a
  // parameter.
  http.get<{ Params: { id: string } }>('/api/coupon/:id', async (request) => {
    const { uid } = await requireCustomer(sandbox, request);
    const coupon = await coupons.find(uid, Number(request.params.id));
    if (!coupon) throw notFound(`There is no coupon ${request.params.id}`);
    return { data: coupon };
  });

  http.post<{ Body?: Partial<RedeemCouponRequest> }>(
    serverPaths.redeemCoupon,
    async (request): Promise<RedeemCouponReply> => {
      const { uid } = await tokens.requireCaller(request);
      // A request without a body, or without a code, goes on as the code "".
      const { code = '', vendorId } = request.body ?? {};
      // Without a `vendorId`, undefined is passed on instead of the text "undefined"; a missing
      // limit counts as 1.
      const { limitBenefit = 1 } = coupons.redeem(uid, String(code), vendorId && String(vendorId));
      return { data: [{ code: String(code), benefit: { limit_benefit: limitBenefit } }] };
    },
  );
}
