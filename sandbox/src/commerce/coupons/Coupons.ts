/*
 * Keeps track of which coupons a customer has redeemed and what lies in the wallets, and signs the
 * short-lived codes that a till checks. Coupons aren't stored: they are built from the seeds at
 * each call, and their ids carry the vendor. A code from the app goes through redeem into a wallet
 * document, where use takes units away and giveBack returns them. A restaurant coupon goes through
 * find, which signs a token, and comes back through checkAtTill, which checks it with the same
 * key. Redeemed ids and the key live in sections of the store, wallets in the documents.
 */
import { getWalletPath } from '@crunvo/cart-engine';
import {
  type Benefit,
  type BenefitsWallet,
  type Coupon,
  type CouponCategory,
  type CouponToken,
  type NumericText,
} from '@crunvo/records';
import { errors, jwtVerify, SignJWT } from 'jose';
import { randomBytes, randomUUID } from 'node:crypto';

import { refusal } from '../../apiError';
import { type Documents } from '../../liveData/documents';
import { type Section, type Store } from '../../store';
import { countryCodes, findMarket, markets } from '../countries';
import { buildAppCoupon, buildBenefit, buildStoreCoupon, couponIdIn } from './buildCoupons';
import { appCoupons, storeCategories } from './seeds';

/**
 * In seconds, as the times in a JWT are: 300.
 */
const tokenLifetimeSeconds = 5 * 60;
const accountId = 1;

/**
 * An unknown vendor gives undefined, which the callers pass on or turn into a refusal.
 */
const findCountry = (vendorId: NumericText) => findMarket(vendorId)?.country.code;

/**
 * A token that was signed here but whose coupon is gone or past its end counts as "expired" too;
 * "unknown" is for what can't be verified.
 */
export type TillAnswer = 'good' | 'expired' | 'unknown';

/**
 * The id alone tells the country, because it contains the vendor: 1101 is seed 101 of vendor 1,
 * and 34101 is the same seed in Venezuela.
 */
function findStoreCoupon(couponId: number): { coupon: Coupon; hasCode: boolean } | undefined {
  for (const country of countryCodes)
    for (const seed of storeCategories.flatMap(({ coupons }) => coupons))
      if (couponIdIn(markets[country], seed) === couponId)
        return { coupon: buildStoreCoupon(country, seed), hasCode: !seed.isWithoutCode };
  return undefined;
}

/** Who may save how much: coupons for the restaurants, coupons for the app, and the wallets that those fill. */
export class Coupons {
  /** The coupons that each customer has redeemed, by uid. */
  private readonly redeemed: Section<Record<string, number[]>>;
  /**
   * Signs and checks the tokens. With another key, tokens that are still running would be answered
   * with "unknown".
   */
  private readonly key: Section<{ secret: string }>;

  constructor(
    private readonly store: Store,
    private readonly documents: Documents,
  ) {
    this.redeemed = store.section('redeemedCoupons', () => ({}));
    this.key = store.section('couponKey', () => ({ secret: randomBytes(32).toString('base64') }));
  }

  /** What can be shown in the restaurants of a vendor. The codes are told one by one, to those who sign in. */
  categories(vendorId: NumericText): CouponCategory[] | undefined {
    // For an unknown vendor the && below hands on undefined, which differs from an empty list.
    // Category ids carry the vendor as well: category 2 of vendor 4 is 402.
    const country = findCountry(vendorId);
    return (
      country &&
      storeCategories.map(({ id, name, look, coupons }) => ({
        id: Number(vendorId) * 100 + id,
        name,
        coupons: coupons.map((seed) => buildStoreCoupon(country, seed)),
        image: look
          ? {
              icon_url: `sandbox:/pictures/${look.icon}.svg`,
              image_file_name: `${look.icon}.svg`,
              image_url: `sandbox:/pictures/menu/${look.dish}.svg`,
            }
          : {},
        featured: false,
        vendor_id: vendorId,
      }))
    );
  }

  /** A coupon of the restaurants with a token that is good for five minutes. */
  async find(uid: string, couponId: number): Promise<Coupon | undefined> {
    // There are three outcomes: undefined for an unknown id, the coupon with an empty list of
    // codes where the seed has none, and else the coupon with a newly signed code.
    const coupon = findStoreCoupon(couponId);
    if (!coupon?.hasCode) return coupon?.coupon;
    // checkAtTill takes this prefix off again to get the id, so the two must change together.
    const code = `CR${couponId}`;
    return { ...coupon.coupon, codes: [{ code, jwt: await this.issueToken(uid, code) }] };
  }

  /** What every customer may redeem for a service, and this one hasn't yet. */
  preloaded(uid: string, vendorId: NumericText, channelId: NumericText): Coupon[] | undefined {
    // A seed without a channel suits every service. The seed's channel is a number and the one
    // asked for is text, hence the String below.
    const country = findCountry(vendorId);
    return (
      country &&
      appCoupons
        .filter((seed) => seed.isPreloaded && (!seed.channelId || String(seed.channelId) === channelId))
        .filter((seed) => !this.isRedeemed(uid, couponIdIn(markets[country], seed)))
        .map((seed) => ({
          ...buildAppCoupon(country, seed),
          codes: [{ code: seed.code, jwt: { token: '' } }],
        }))
    );
  }

  /** Puts what a code gives into the customer's wallet, once. */
  redeem(uid: string, typed: string, vendorId: NumericText | undefined): Benefit {
    // Without a vendor the code counts for Ecuador; with an unknown one it is refused below like
    // an unknown code.
    const country = vendorId === undefined ? 'EC' : findCountry(vendorId);
    // Seeds hold their codes in capitals, so " antojo " finds ANTOJO.
    const seed = appCoupons.find(({ code }) => code === typed.trim().toUpperCase());
    if (!seed || !country) throw refusal(404, 'No conocemos ese código.');
    const id = couponIdIn(markets[country], seed);
    // This comes before the check of the days, so a customer who has redeemed a coupon hears that
    // even after it has ended. The id belongs to one country, so the same code can be redeemed
    // once in each.
    if (this.isRedeemed(uid, id)) throw refusal(409, 'Cupón ya canjeado');
    if (seed.days < 0) throw refusal(410, 'El cupón ha expirado');

    const benefit = buildBenefit(country, seed, new Date());
    this.redeemed.value[uid] = [...(this.redeemed.value[uid] ?? []), id];
    // Takes the vendor from the market, since the parameter may be undefined.
    this.changeWallet(uid, markets[country].vendorId, (benefits) => [benefit, ...benefits]);
    return benefit;
  }

  /**
   * A customer without a wallet document has an empty wallet.
   */
  wallet(uid: string, vendorId: NumericText): Benefit[] {
    return this.documents.read<BenefitsWallet>(pathOf(uid, vendorId))?.benefits ?? [];
  }

  /** An order has used a benefit: one unit of it is gone. Says whether there is another one. */
  use(uid: string, vendorId: NumericText, benefitId: number): boolean {
    // A benefit without a quantity counts as one unit. With 2 units it stays with 1; with 1 it
    // falls to 0 and the filter removes it.
    this.changeWallet(uid, vendorId, (benefits) =>
      benefits
        .map((benefit) =>
          benefit.benefitId === benefitId ? { ...benefit, quantity: (benefit.quantity ?? 1) - 1 } : benefit,
        )
        .filter(({ quantity = 1 }) => quantity > 0),
    );
    // Reads the wallet after the change, so a last unit gives false.
    return this.wallet(uid, vendorId).some((benefit) => benefit.benefitId === benefitId);
  }

  /** An order that had used a benefit is canceled: its unit is there again. */
  giveBack(uid: string, vendorId: NumericText, used: Benefit): void {
    // If units are left, one is added to them. If the last one was used, the benefit is no longer
    // in the wallet and returns at the front with quantity 1, whatever quantity the used copy
    // carries.
    this.changeWallet(uid, vendorId, (benefits) => {
      const left = benefits.find(({ benefitId }) => benefitId === used.benefitId);
      return left
        ? benefits.map((benefit) =>
            benefit === left ? { ...left, quantity: (left.quantity ?? 1) + 1 } : benefit,
          )
        : [{ ...used, quantity: 1 }, ...benefits];
    });
  }

  /** What a restaurant's till says to the content of a QR code. */
  async checkAtTill(token: string): Promise<TillAnswer> {
    try {
      // Throws on a wrong signature as well as on a token past its time; the catch tells the two
      // apart.
      const { payload } = await jwtVerify(token, this.secret);
      const found = findStoreCoupon(Number(String(payload.code).replace(/^CR/, '')));
      return found && new Date(found.coupon.end_date) > new Date() ? 'good' : 'expired';
    } catch (failure) {
      // The signature is checked before the time, so a forged token is "unknown" however old it
      // claims to be.
      return failure instanceof errors.JWTExpired ? 'expired' : 'unknown';
    }
  }

  /**
   * Each country has a wallet of its own, so all of them are deleted along with the redeemed ids.
   */
  forget(uid: string): void {
    delete this.redeemed.value[uid];
    countryCodes.forEach((code) => this.documents.delete(pathOf(uid, markets[code].vendorId)));
  }

  private get secret() {
    return Buffer.from(this.key.value.secret, 'base64');
  }

  private isRedeemed(uid: string, couponId: number): boolean {
    return this.redeemed.value[uid]?.includes(couponId) === true;
  }

  /**
   * Nothing is awaited between the read and the write, so two requests can't overwrite each
   * other's change. The change must return a new list.
   */
  private changeWallet(uid: string, vendorId: NumericText, change: (benefits: Benefit[]) => Benefit[]): void {
    this.documents.write(pathOf(uid, vendorId), { benefits: change(this.wallet(uid, vendorId)) });
  }

  private async issueToken(uid: string, code: string): Promise<CouponToken> {
    // Date.now() counts milliseconds, a JWT whole seconds. The random id below makes two tokens
    // differ even within one second.
    const iat = Math.floor(Date.now() / 1000);
    const exp = iat + tokenLifetimeSeconds;
    const token = await new SignJWT({ code })
      .setProtectedHeader({ alg: 'HS256' })
      .setSubject(uid)
      .setJti(randomUUID())
      .setIssuedAt(iat)
      .setExpirationTime(exp)
      .sign(this.secret);
    return { token, dif: tokenLifetimeSeconds, iat, exp };
  }
}

const pathOf = (uid: string, vendorId: NumericText) =>
  getWalletPath({ accountId, customerId: uid, vendorId });
