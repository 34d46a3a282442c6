/*
 * Tests the coupons through HTTP requests to a whole sandbox: signed codes and the till, redeeming
 * into the wallet, and the lists and pictures of every country. The helper enter creates a
 * customer and returns functions that ask with that customer's token, so each test can play
 * several people. Tests share nothing, because each gets its own sandbox.
 */
import { type Coupon, type CouponCategory, type NumericText } from '@crunvo/records';

import { buildSandbox, type Sandbox } from '../../server';
import { markets } from '../countries';

let sandbox: Sandbox;
// A new sandbox for each test, so coupons redeemed in one are still free in the next.
beforeEach(async () => (sandbox = await buildSandbox()));
afterEach(() => sandbox.http.close());

/**
 * Without an address the account is anonymous, which is how the tests get a guest.
 */
async function enter(email?: string) {
  const account = sandbox.identities.create({ email, isAnonymous: !email });
  const authorization = `Bearer ${await sandbox.tokens.issue(account, 3600)}`;
  // Puts the status beside the fields of the reply's body, so a test can check both in one object.
  const ask = async <Data>(method: 'GET' | 'POST', url: string, payload?: object) => {
    const reply = await sandbox.http.inject({ method, url, payload, headers: { authorization } });
    return { status: reply.statusCode, ...reply.json<{ data: Data; message?: string }>() };
  };
  const redeem = (code: string, vendorId: NumericText = '1') =>
    ask('POST', '/api/carts/redeem-coupon', { accountId: 1, code, vendorId });
  const preloaded = async (channelId: number) =>
    (await ask<Coupon[]>('GET', `/api/coupon/preloaded?vendorId=1&channelId=${channelId}`)).data;
  return { uid: account.uid, ask, redeem, preloaded };
}

test('a coupon shows a new code at each look, good for five minutes, to registered customers only', async () => {
  const [ana, guest] = [await enter('ana@example.com'), await enter()];
  // 1101 is seed 101 of vendor 1, Ecuador.
  const look = async () => (await ana.ask<Coupon>('GET', '/api/coupon/1101?countryId=1')).data.codes[0]?.jwt;
  const [first, second] = [await look(), await look()];
  expect(first?.token).not.toBe(second?.token);
  // The middle one of a JWT's three parts is its payload, JSON in base64url.
  const [, payload = ''] = first?.token.split('.') ?? [];
  const { exp, iat, sub } = JSON.parse(Buffer.from(payload, 'base64url').toString());
  expect([exp - iat, sub]).toEqual([300, ana.uid]);
  // Whoever finds the code on a screen must not sign in with it.
  expect(await sandbox.tokens.read(first?.token)).toBeUndefined();
  // The guest has a valid token as well; it is the missing registration that gives 403.
  expect((await guest.ask('GET', '/api/coupon/1101?countryId=1')).status).toBe(403);
});

test('a till takes a code for five minutes, and none of somebody else’s making', async () => {
  const ana = await enter('ana@example.com');
  const askTill = async (token?: string) =>
    (await sandbox.http.inject({ method: 'POST', url: '/control/till', payload: { token } })).json();
  const { data: coupon } = await ana.ask<Coupon>('GET', '/api/coupon/1101?countryId=1');
  const token = coupon.codes[0]?.jwt.token;
  expect(await askTill(token)).toEqual({ answer: 'good' });
  // One more character spoils the signature, so this is "unknown" and not "expired".
  expect(await askTill(`${token}x`)).toEqual({ answer: 'unknown' });
  // One second past the 300 that a token lasts. nextTick and setImmediate stay real, since the
  // injected request needs them to finish.
  jest.useFakeTimers({ now: Date.now() + 301_000, doNotFake: ['nextTick', 'setImmediate'] });
  expect(await askTill(token)).toEqual({ answer: 'expired' });
  jest.useRealTimers();
});

test('a redeemed coupon leaves the list and joins the wallet, once', async () => {
  const ana = await enter('ana@example.com');
  const names = async () => (await ana.preloaded(1)).map(({ name }) => name);
  expect(await names()).toEqual(['Papas por la casa', 'Envío gratis', '$ 3 menos', 'Finde crocante']);
  // Channel 3 is pick-up, which has coupons that delivery doesn't list.
  expect((await ana.preloaded(3)).map(({ name }) => name)).toContain('Helado al paso');

  expect(await ana.redeem('ANTOJO')).toMatchObject({
    data: [{ code: 'ANTOJO', benefit: { limit_benefit: 1 } }],
  });
  expect(await names()).not.toContain('$ 3 menos');
  // The fixed discount is text, in the currency of the vendor's country.
  expect(sandbox.coupons.wallet(ana.uid, '1')).toMatchObject([{ title: '$ 3 menos', discountFixed: '3' }]);
  expect(await ana.redeem('ANTOJO')).toMatchObject({ status: 409, message: 'Cupón ya canjeado' });
  // This code is known but its days are over, so it gets 410, where an unknown one gets 404.
  expect(await ana.redeem('CUMPLE')).toMatchObject({ status: 410 });
  expect(await ana.redeem('NADA')).toMatchObject({ status: 404 });
});

test.each(Object.values(markets))(
  'the coupons of $country.name name no secret codes, and all but one have a picture',
  async ({ vendorId }) => {
    // A guest is enough to see the list.
    const { ask } = await enter();
    const path = `/api/couponByPromotion/categories?vendorId=${vendorId}`;
    const { data: categories } = await ask<CouponCategory[]>('GET', path);
    const coupons = categories.flatMap((category) => category.coupons);
    expect(categories.map(({ name }) => name)).toContain('KIOSKOS');
    expect(coupons.flatMap(({ codes }) => codes)).toEqual([]);
    // The seeds hold exactly one coupon that has ended; a second one would fail here.
    expect(coupons.filter(({ end_date }) => new Date(end_date) < new Date())).toHaveLength(1);
    // A coupon without a picture has an empty image and so adds nothing to this list.
    const pictures = coupons.flatMap(({ image }) => image.app_list ?? []);
    expect(pictures).toHaveLength(coupons.length - 1);
    for (const address of pictures) {
      const picture = await sandbox.http.inject(address);
      expect(picture.headers['content-type']).toBe('image/svg+xml');
      // A square bracket would be the name of a sum that wasn't replaced; NaN would come from a
      // failed measurement.
      expect(picture.body).not.toMatch(/NaN|undefined|\[/);
    }
  },
);
