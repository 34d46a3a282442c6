/*
 * Turns the seeds of coupons into the records that the app reads, for one country at a time. Texts
 * pass through sayCouponIn, which first puts in the country's words and then replaces names in
 * square brackets with sums in its currency. App and restaurant coupons share what describe
 * returns and add their own stock and terms, while buildBenefit makes the wallet entry for a
 * redeemed app coupon. Coupon and benefit get the same id from couponIdIn, which ties them
 * together.
 */
import {
  type Benefit,
  type BenefitData,
  type BenefitRule,
  type Coupon,
  type CountryCode,
} from '@crunvo/records';

import { productIdIn } from '../catalogue/buildMenu';
import { type Market, markets } from '../countries';
import { endOfDay } from '../localTime';
import { writeSum } from '../prices';
import { sayIn } from '../sayIn';
import { type AppCouponSeed, type StoreCouponSeed, type SumName, sums } from './seeds';

/** A text of the seeds as the country reads it. */
export const sayCouponIn = (code: CountryCode, text: string): string =>
  sayIn(code, text).replace(/\[(\w+)\]/g, (_token, name: SumName) => writeSum(code, sums[name][code]));

/**
 * Seed 101 is 1101 for vendor 1 and 34101 for vendor 34. Seed ids must stay below 1000: 3101 of
 * vendor 1 would be 4101, the same as 101 of vendor 4. App and restaurant seeds share this range,
 * so they mustn't share ids.
 */
export const couponIdIn = ({ vendorId }: Market, { id }: { id: number }): number =>
  Number(vendorId) * 1000 + id;

const drawnAs = (id: number) => `sandbox:/pictures/coupons/${id}.svg`;

function describe(code: CountryCode, seed: AppCouponSeed | StoreCouponSeed) {
  const market = markets[code];
  const id = couponIdIn(market, seed);
  // Restaurant seeds may have no "uses" at all, hence the test with "in"; a missing or zero value
  // becomes 1.
  const benefit: BenefitData = {
    id,
    name: sayCouponIn(code, seed.name),
    description: sayCouponIn(code, seed.about),
    limit_benefit: ('uses' in seed && seed.uses) || 1,
  };
  return {
    id,
    name: benefit.name,
    text: sayCouponIn(code, seed.title),
    image: { imageUrl: drawnAs(id), app_detail: drawnAs(id), app_list: drawnAs(id) },
    end_date: endOfDay(market.timeZone, seed.days).toISOString(),
    benefits: [benefit],
    type: 'COUPON',
    status: 'ACTIVE' as const,
    vendor_id: market.vendorId,
  };
}

/** A coupon without its codes: those are told only to whom they belong. */
export const buildAppCoupon = (code: CountryCode, seed: AppCouponSeed): Coupon => ({
  ...describe(code, seed),
  codes: [],
  stock: 5000,
  available: true,
  only_store: false,
  term_and_condition: `Un uso por persona en pedidos desde la app. No se suma a otros cupones ni a productos en oferta.`,
});

/**
 * The empty image must come after the spread of describe to replace its pictures. Stock is made
 * from the id: seed 101 shows 401 unless it is gone.
 */
export const buildStoreCoupon = (code: CountryCode, seed: StoreCouponSeed): Coupon => ({
  ...describe(code, seed),
  ...(seed.hasNoPicture && { image: {} }),
  codes: [],
  stock: seed.isGone ? 0 : 300 + seed.id,
  available: !seed.isGone,
  only_store: true,
  additional_info: seed.friendlyCode ? { friendlyCode: seed.friendlyCode } : undefined,
  term_and_condition: `Válido en los locales Crunvo del país, hasta agotar existencias. No aplica a domicilio ni se suma a otras promociones.`,
});

/**
 * Gives one rule for each entry of onDays, then the least total, then the product to buy. A seed
 * without conditions gives an empty list.
 */
function rulesOf(code: CountryCode, { onDays = [], from, with: bought }: AppCouponSeed): BenefitRule[] {
  return [
    ...onDays.map((days): BenefitRule => ({ type: 'DAYS', days })),
    ...(from ? [{ type: 'TOTAL' as const, totalBill: sums[from][code] }] : []),
    ...(bought
      ? [
          {
            type: 'PRODUCT' as const,
            externalId: String(productIdIn(markets[code], bought.productId)),
            amount: bought.amount,
            description: bought.name,
          },
        ]
      : []),
  ];
}

/** What a code puts into the wallet. */
export function buildBenefit(code: CountryCode, seed: AppCouponSeed, now: Date): Benefit {
  const { vendorId, timeZone } = markets[code];
  const { gives } = seed;
  const id = couponIdIn(markets[code], seed);
  const name = sayCouponIn(code, seed.name);
  // Awards that aren't products carry 0 as the product id.
  const gift = gives.type === 'PRODUCT' ? productIdIn(markets[code], gives.productId) : 0;
  // A product award goes out as a list of one, the other kinds as the bare object.
  const award = { productId: gift, benefitId: id, amount: 1, vendorId };
  return {
    benefitId: id,
    type: gives.type,
    title: name,
    description: sayCouponIn(code, seed.about),
    expirationDate: endOfDay(timeZone, seed.days, now).toISOString(),
    createdAt: now.toISOString(),
    channelId: seed.channelId ?? 0,
    rules: rulesOf(code, seed),
    award: gives.type === 'PRODUCT' ? [award] : award,
    discountFixed: gives.type === 'DISCOUNT_FIXED' ? String(sums[gives.sum][code]) : undefined,
    discountPercentage: gives.type === 'DISCOUNT_PERCENTAGE' ? gives.percentage : undefined,
    code: seed.code,
    coupon: { id, name },
    isPreloaded: seed.isPreloaded === true,
    accountId: 1,
    vendorId,
    quantity: seed.uses ?? 1,
    limitBenefit: seed.uses ?? 1,
  };
}
