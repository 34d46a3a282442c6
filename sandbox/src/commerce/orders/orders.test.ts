/*
 * Drives the whole way of an order, from cart to rating, against a sandbox that listens on a real
 * port. Phones from `openPhone` act as customers, while `push` uses the control routes for what
 * happens on the other side: steps, payments, refusals. Most expectations read the answers of the
 * API; some look straight into the sandbox's orders, coupons, mails and live values. Each test
 * starts with a new sandbox, so neither orders nor customers carry over.
 */
import { getCartPath, getShoppingCartProducts } from '@crunvo/cart-engine';
import {
  type ActivityEntry,
  type Address,
  type BaseOrder,
  type CartProduct,
  type CartStore,
  type CountryCode,
  type Issue,
  type LogInjection,
  type Order,
  type PendingOrder,
} from '@crunvo/records';

import { buildSandbox, type Sandbox } from '../../server';
import { countryCodes, markets } from '../countries';
import { openPhone } from '../phone.fixture';

/**
 * Helpers below read this variable when they run, so they get the sandbox of the current test.
 */
let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await buildSandbox();
  // Port 0 lets the system pick a free one, so test files can run side by side.
  await sandbox.http.listen({ port: 0 });
});
// Without this each test would leave a server listening.
afterEach(() => sandbox.http.close());

type Phone = Awaited<ReturnType<typeof openPhone>>;

/**
 * The answer wraps the list twice, in `data` and again in `data`.
 */
const history = async (phone: Phone, query = '') =>
  (await phone.ask<{ data: { data: BaseOrder[] } }>('GET', `v2/order/history?${query}`)).body.data.data;
/**
 * Goes into the server by `inject`, without the network and without a customer. Nothing checks the
 * status here, so a push that fails shows up in the expectations that follow it.
 */
const push = (id: number, action: string) =>
  sandbox.http.inject({ method: 'POST', url: `/control/orders/${id}/${action}` });

/** The sum of the rows that an order detail shows. */
function addUpRows({ shoppingCart, shippingCost }: Order): number {
  // Adds up independently of the bill: lines, plus shipping, minus discounts, plus tip and taxes.
  // A test can then hold the result against the total that was paid.
  const lines = shoppingCart.stores.flatMap(({ products }) => products);
  const subtotal = lines.reduce((sum, { billProductAndAnswers }) => sum + billProductAndAnswers.total, 0);
  const { taxes, tip, discountTotal } = shoppingCart.billTotal;
  // The tip is the starting value of the sum: a tip of 1 with taxes of 1.2 and 0.3 gives 2.5.
  const added = taxes.reduce((sum, { value }) => sum + value, tip);
  return subtotal + (shippingCost?.net_price ?? 0) - discountTotal + added;
}

// Runs once per country, since currency, taxes and decimals differ between them.
test.each(countryCodes)(
  'in %s a stranger fills a cart, uses a coupon, pays in cash and follows the order to the door',
  async (code) => {
    const { vendorId, country, decimals } = markets[code];
    const ana = await openPhone(sandbox, code);
    await ana.startCart();
    await ana.add(20, 2);
    await ana.add(1);
    await ana.engine.redeemCoupon({ ...ana.owner, vendorId }, 'HOLA20');
    // Redeeming puts the coupon in the wallet, and its `benefitId` has to be read from there
    // before it can be applied to the cart.
    const [benefit] = sandbox.coupons.wallet(ana.uid, vendorId);
    await ana.engine.applyBenefit({ ...ana.owner, benefitId: Number(benefit?.benefitId) });
    // Two empty lists mean that validation found nothing to correct.
    expect(await ana.engine.validateShoppingCart(ana.owner)).toEqual({ stores: [], products: [] });

    // Following starts before the order is placed, otherwise the first steps could be missed.
    const live = await ana.followOrders();
    const body = await ana.buildOrder();
    // Read before placing, because an accepted order empties the cart, as is checked further down.
    const cart = await ana.getCart();
    const { status, body: reply } = await ana.place(body);
    expect([status, reply]).toEqual([200, expect.anything()]);
    const order = reply.data;
    const paid = body.paymentMethod[0]?.paymentAmount;
    expect(order.shoppingCart.billTotal.total).toBe(paid);
    // The second argument counts decimals: 2 allows a difference below 0.005, while -1 for Chile
    // allows one below 5, so rows that are rounded singly may drift a little from the total.
    expect(paid).toBeCloseTo(addUpRows(order), code === 'CL' ? -1 : decimals);
    expect(order.shoppingCart.billTotal.discountTotal).toBeGreaterThan(0);
    const lines = order.shoppingCart.stores[0]?.products.map(({ additionalInfo }) => additionalInfo);
    // Lists must have the same length and order to match, so no line may be lost or moved.
    expect(lines).toMatchObject(getShoppingCartProducts(cart).map(({ name }) => ({ description: name })));
    expect(await ana.getCart()).toBeUndefined();
    expect(sandbox.coupons.wallet(ana.uid, vendorId)).toEqual([]);

    // Three pushes lead from ORDERED through TO_ASSIGN and ON_ROUTE to DISPATCHED.
    for (let step = 0; step < 3; step += 1) await push(order.id, 'next');
    const delivered = (await ana.ask<{ data: Order }>('GET', `v2/order/${order.id}`)).body.data;
    expect(delivered).toMatchObject({ stepCode: 'DISPATCHED', shoppingCart: { paymentStatus: 'PAID' } });
    expect(await history(ana, `vendor_id=${vendorId}&category=DONE`)).toMatchObject([
      { id: order.id, shoppingCart: { billTotal: { total: paid } } },
    ]);
    // Five steps though only three were pushed: a cash order goes through RECEIVED to ORDERED by
    // itself.
    expect(live.stepsOf(order)).toEqual(['RECEIVED', 'ORDERED', 'TO_ASSIGN', 'ON_ROUTE', 'DISPATCHED']);
    // The list has to match in length as well, so five steps bring exactly one mail.
    expect(sandbox.outbox.mails).toMatchObject([{ to: 'ana@example.com' }]);
    expect(country.id).toBe(delivered.user?.country?.id);
  },
);

/** Somebody with one burger in the cart. */
async function openHungryPhone(code: CountryCode = 'EC', channelId = 1) {
  const phone = await openPhone(sandbox, code);
  await phone.startCart(channelId);
  await phone.add(20);
  return phone;
}

/**
 * Builds the body from the cart as it is now, so the cart must be filled first. The status isn't
 * looked at; tests of refusals use `place` directly.
 */
const order = async (phone: Phone, paymentMethodId = 1, more = {}) =>
  (await phone.place(await phone.buildOrder(paymentMethodId, more))).body.data;
const read = async (phone: Phone, id: number) =>
  (await phone.ask<{ data: Order }>('GET', `v2/order/${id}`)).body.data;
const listPending = async (phone: Phone) =>
  (
    await phone.ask<{ data: PendingOrder[] }>(
      'GET',
      'api/order/pending?status_payment=PENDING&vendor_id=1&channel_id=1',
    )
  ).body.data;

/**
 * Cash is accepted at once and paid at the door; the card leaves the order waiting until `pay` is
 * pushed.
 */
const [card, cash] = [41, 1];

test.each([cash, card])(
  'an order sent twice at the same moment is one order, paid with %d',
  async (method) => {
    const ana = await openHungryPhone();
    const body = await ana.buildOrder(method);
    // The three requests leave without waiting for each other, so the later ones may arrive while
    // the first is still being handled.
    const replies = await Promise.all([ana.place(body), ana.place(body), ana.place(body)]);
    // A set drops duplicates, so a size of 1 means that all three answers named the same order.
    expect(new Set(replies.map((reply) => reply.body.data.id)).size).toBe(1);
    expect(sandbox.orders.all).toHaveLength(1);
  },
);

describe('an order that is paid with a card', () => {
  test('keeps cart and coupon until the money is there, and is accepted once however often that is said', async () => {
    const ana = await openHungryPhone();
    await ana.add(1);
    await ana.engine.redeemCoupon({ ...ana.owner, vendorId: '1' }, 'amigos');
    await ana.engine.applyBenefit({ ...ana.owner, benefitId: 1007 });
    const { id } = await order(ana, card);
    // A refused payment doesn't end the order: it stays at START and can be paid again.
    await push(id, 'reject');
    expect(await listPending(ana)).toMatchObject([{ id, status_code: 'START', payment_status: 'PENDING' }]);
    // Until it is accepted the order is found among the pending ones and not in the history.
    expect(await history(ana)).toEqual([]);
    // The cart with its benefit is still valid, since nothing has been spent yet.
    expect(await ana.engine.validateShoppingCart(ana.owner)).toEqual({ stores: [], products: [] });
    const refused = (await read(ana, id)).shoppingCart;
    expect(refused).toMatchObject({ rejectedPaymentMethods: [{ payment_method_id: card }] });
    // With its only attempt refused, the order leaves this list out altogether, so that the app
    // turns to the rejected ones.
    expect(refused.paidPaymentMethods).toBeUndefined();

    await push(id, 'pay');
    // The second message of the same payment must change nothing, neither the step nor what is
    // left of the coupon.
    await push(id, 'pay');
    expect(await read(ana, id)).toMatchObject({
      stepCode: 'ORDERED',
      shoppingCart: { paymentStatus: 'PAID', paidPaymentMethods: [{ payment_method_id: card }] },
    });
    expect(await ana.getCart()).toBeUndefined();
    // The coupon has uses left, so it stays in the wallet with a lower quantity instead of
    // vanishing.
    expect(sandbox.coupons.wallet(ana.uid, '1')).toMatchObject([{ quantity: 2 }]);
    expect(await listPending(ana)).toEqual([]);
  });

  test('can be paid in cash after all', async () => {
    const ana = await openHungryPhone();
    const { id } = await order(ana, card);
    // This works because the cart outlives an unpaid order; its first payment entry is then sent
    // as the retry.
    const { paymentMethod } = await ana.buildOrder(cash);
    const retry = { orderId: id, comment: '', tip: 0, ...paymentMethod[0] };
    const { body } = await ana.ask<{ data: Order }>('POST', 'api/z-ave/order/payment-retry', retry);
    // ORDERED and PENDING go together here: cash is taken at the door, so the order is accepted
    // before it is paid.
    expect(body.data).toMatchObject({ id, stepCode: 'ORDERED', shoppingCart: { paymentStatus: 'PENDING' } });
    // Once accepted, the order can no longer be paid anew, canceled by the customer or turned back
    // into a cart. The first answers 404, the other two 409.
    expect((await ana.ask('POST', 'api/z-ave/order/payment-retry', retry)).status).toBe(404);
    expect((await ana.ask('PUT', `v2/order/${id}/cancel`, { toStep: 'CANCELED' })).status).toBe(409);
    expect((await ana.ask('GET', `api/order/rebuild-cart/${id}?action=REPLACE`)).status).toBe(409);
  });

  test('gives its cart back when it is given up, and money that comes too late', async () => {
    const ana = await openHungryPhone();
    const { id } = await order(ana, card);
    // Kept to compare with the cart that is rebuilt at the end.
    const ordered = await ana.getCart();
    expect((await ana.ask('PUT', `v2/order/${id}/cancel`, { toStep: 'CANCELED' })).status).toBe(200);

    const rebuild = () => ana.ask('GET', `api/order/rebuild-cart/${id}?action=REPLACE`);
    await ana.engine.deleteShoppingCart(ana.owner);
    await ana.startCart();
    await ana.add(90);
    await rebuild();
    expect(getShoppingCartProducts(await ana.getCart())).toMatchObject([{ productId: '1090' }]);
    // Second case: the new cart is empty, so the order's lines come back and the bill equals the
    // one from before.
    await ana.engine.deleteShoppingCart(ana.owner);
    await ana.startCart();
    await rebuild();
    expect((await ana.getCart()).billTotal).toEqual(ordered.billTotal);

    // Money that arrives after the cancellation doesn't revive the order; it goes back to the
    // customer.
    await push(id, 'pay');
    expect(await read(ana, id)).toMatchObject({
      stepCode: 'CANCELED',
      shoppingCart: { paymentStatus: 'REFUNDED' },
    });
  });
});

test('a coupon pays for one order only: another that waits for its payment with it is canceled', async () => {
  const ana = await openHungryPhone();
  await ana.engine.redeemCoupon({ ...ana.owner, vendorId: '1' }, 'HOLA20');
  const [benefit] = sandbox.coupons.wallet(ana.uid, '1');
  // Called once for each cart, with the same benefit, so both orders claim one coupon.
  const useCoupon = () => ana.engine.applyBenefit({ ...ana.owner, benefitId: Number(benefit?.benefitId) });
  await useCoupon();
  const delivery = await order(ana, card);

  // The card order hasn't been paid, so its cart is still there and has to go before a second one
  // can be started.
  await ana.engine.deleteShoppingCart(ana.owner);
  await ana.startCart(3);
  await ana.add(20);
  await useCoupon();
  // Cash is accepted at once, so this order is the one that uses up the coupon, although it was
  // placed later.
  const pickUp = await order(ana, cash);
  // The payment finds the coupon gone. The order can't be had at the agreed price any more, so it
  // is canceled and the money returned.
  await push(delivery.id, 'pay');
  expect(await read(ana, delivery.id)).toMatchObject({
    stepCode: 'CANCELED',
    shoppingCart: { paymentStatus: 'REFUNDED' },
  });

  // Used up, it doesn't come back with the cart.
  await ana.ask('GET', `api/order/rebuild-cart/${delivery.id}?action=REPLACE`);
  expect((await ana.getCart()).benefits).toEqual([]);
  // Canceling the order that did use the coupon puts it back into the wallet.
  await push(pickUp.id, 'cancel');
  expect(sandbox.coupons.wallet(ana.uid, '1')).toMatchObject([{ code: 'HOLA20', quantity: 1 }]);
});

describe('an order is refused', () => {
  // Gets a valid body and returns the fields to replace in it.
  type Change = (body: Awaited<ReturnType<Phone['buildOrder']>>) => object;
  // The amount is all that varies; 0.5 is less than any order here costs.
  const pay = (amount: number) => ({
    paymentMethod: [{ paymentMethodId: cash, paymentAmount: amount, customerCashAmount: 0 }],
  });

  // Each row spoils a body that would otherwise be accepted. Fields are replaced whole, not
  // merged: `user: { name: 'Ana' }` also takes away everything else that was known of her. The
  // number is the expected status: 422 for a body that makes no sense in itself, 409 for one that
  // doesn't fit the cart or the restaurant, 404 for a cart that can't be found.
  test.each<[string, number, Change]>([
    ['for less than it costs', 409, () => pay(0.5)],
    ['with a tip that takes money off', 422, () => ({ ...pay(1), tip: -5 })],
    [
      'to where the restaurant never rides',
      409,
      () => ({ shippingAddress: { mainStreet: 'Lejos', lat: 1, lng: 1 } }),
    ],
    ['without an address', 422, () => ({ shippingAddress: undefined })],
    ['from nobody', 422, () => ({ user: { name: 'Ana' } })],
    ['of a cart that is not there', 404, () => ({ shoppingCartId: '1' })],
    ['for another service than the cart', 409, () => ({ allocation: 'PICKUP_TO_GO' })],
    ['with an unknown way to pay', 422, () => ({ paymentMethod: [{ paymentMethodId: 99 }] })],
  ])('%s', async (_name, status, change) => {
    const ana = await openHungryPhone();
    const body = await ana.buildOrder();
    // The change is spread last so that it wins over the valid fields.
    const reply = await ana.place({ ...body, ...change(body) });
    expect(reply).toMatchObject({ status, body: { statusCode: status } });
    // A refusal must leave nothing behind, not even an order that waits.
    expect(sandbox.orders.all).toEqual([]);
  });

  test('when the customer has written its prices', async () => {
    const ana = await openHungryPhone();
    // Rewrites each `netPrice` in the stored cart, whatever its depth, by way of its JSON text.
    await ana.engine.updateShoppingCart(
      (cart) => JSON.parse(JSON.stringify(cart).replace(/"netPrice":[\d.]+/g, '"netPrice":0.1')),
      ana.owner,
    );
    // The payment is built from the altered cart and so agrees with it. The refusal has to come
    // from a comparison with the menu's prices.
    expect((await ana.place(await ana.buildOrder())).status).toBe(409);
    expect(await ana.engine.validateShoppingCart(ana.owner)).toMatchObject({ products: [{ type: 'PRICE' }] });
  });

  // The function changes each line of the cart. What it returns need not be a line at all, hence
  // `unknown`.
  test.each<[string, (line: CartProduct) => unknown]>([
    ['without lines', () => undefined],
    ['with a line that is nothing', () => null],
    ['with a line that is a text', () => 'Brava'],
    ['with a line without prices', ({ prices, ...line }) => line],
    ['with choices that are none', (line) => ({ ...line, questionsAndAnswers: [{ answers: [null] }] })],
    ['with half a burger', (line) => ({ ...line, amount: 0.5 })],
  ])('of a cart %s', async (_name, change) => {
    const ana = await openHungryPhone();
    // Built while the cart is still sound, so that only the stored cart is broken when the order
    // arrives.
    const body = await ana.buildOrder();
    const path = `documents/${getCartPath(ana.owner)}`;
    const cart = await ana.getCart();
    // The cart holds lines of a single store, so the first entry is the whole of it.
    const [[id, store]] = Object.entries(cart.stores) as [[string, CartStore]];
    // Lines keep their keys and change their content. `undefined` has no place in JSON, so the
    // first row ends up with a store without lines.
    const products = Object.fromEntries(
      Object.entries(store.products ?? {}).map(([hash, line]) => [hash, change(line)]),
    );
    // Writes the document directly, past the engine, which would build proper lines.
    await ana.ask('PUT', path, { ...cart, stores: { [id]: { ...store, products } } });
    expect(await ana.place(body)).toMatchObject({ status: 409 });
    expect(sandbox.orders.all).toEqual([]);
  });

  test('for the price of a shorter way than the one to its address', async () => {
    const ana = await openHungryPhone();
    const body = await ana.buildOrder();
    // 0.02 degrees of latitude are a little over two kilometres, enough to change the shipping
    // cost while the restaurant still delivers there.
    const farther = { ...body.shippingAddress, lat: ana.at.lat - 0.02 };
    // The body still pays for the nearer address, so it is refused.
    expect((await ana.place({ ...body, shippingAddress: farther })).status).toBe(409);
    // Validating with the new position brings the cart's shipping cost up to date; a payment built
    // after that fits the farther address.
    await ana.engine.validateShoppingCart({ ...ana.owner, latitude: farther.lat, longitude: farther.lng });
    const { paymentMethod } = await ana.buildOrder();
    expect((await ana.place({ ...body, paymentMethod, shippingAddress: farther })).status).toBe(200);
  });

  test('when the customer has given themselves a coupon', async () => {
    const ana = await openHungryPhone();
    // `as never` gets the invented benefit past the type check, as a customer's own write to the
    // cart would not be held back by types.
    await ana.engine.updateShoppingCart(
      (cart) => ({
        ...cart,
        benefits: [{ benefitId: 5, type: 'DISCOUNT_PERCENTAGE', discountPercentage: 99 } as never],
      }),
      ana.owner,
    );
    // The amount already has the 99 percent taken off, so it fits the cart; what is missing is the
    // coupon in the wallet.
    expect((await ana.place(await ana.buildOrder())).status).toBe(409);
  });
});

test('a second customer reaches nothing of an order', async () => {
  const ana = await openHungryPhone();
  const leo = await openPhone(sandbox, 'EC', 'leo@example.com');
  const body = await ana.buildOrder();
  // Leo sends Ana's own body, which names her cart; to him that cart doesn't exist.
  expect((await leo.place(body)).status).toBe(404);
  const { id } = await order(ana);
  // Every route answers 404 and not 403, so a stranger doesn't even learn that the order exists.
  // The path is compared along with the status so that a failure names its route.
  for (const [method, path, payload] of [
    ['GET', `v2/order/${id}`],
    ['PUT', `v2/order/${id}/cancel`, { toStep: 'CANCELED' }],
    ['GET', `api/order/rebuild-cart/${id}?action=REPLACE`],
    ['GET', `api/issues?clientIssueId=${id}`],
    ['GET', `api/distribution/log-injection/order/${id}`],
    ['PUT', `api/orders/${id}/delivery-time`],
    ['GET', `api/activities/activityEntry/findByRelatedEntity/${id}`],
    ['POST', 'api/activities/activityEntry', { relatedEntityId: String(id), additionalInfo: { rate: 1 } }],
    ['POST', 'api/z-ave/order/payment-retry', { orderId: id, paymentMethodId: cash }],
  ] as const)
    expect([path, (await leo.ask(method, path, payload)).status]).toEqual([path, 404]);
  expect(await history(leo)).toEqual([]);
});

test('a registered customer orders to an address of their own, and leaves without a trace', async () => {
  const [ana, leo] = [
    await openPhone(sandbox, 'EC', 'ana@example.com'),
    await openPhone(sandbox, 'EC', 'leo@example.com'),
  ];
  await ana.startCart();
  await ana.add(20);
  // Takes address and user out of the body, so that from here on both must come from what the
  // server has stored.
  const { shippingAddress, user, ...body } = await ana.buildOrder();
  const saveAddress = async (phone: Phone) =>
    (
      await phone.ask<Address>('POST', 'api/z-ave/shipping-address', {
        ...shippingAddress,
        country: { id: 1 },
      })
    ).body.id;
  // The same address saved by two customers gives two ids, each belonging to the one who saved it.
  const [own, foreign] = [await saveAddress(ana), await saveAddress(leo)];
  // Signing in isn't enough: without a profile there is no user to put on the order.
  expect(await ana.place({ ...body, shippingAddressByUserId: own })).toMatchObject({
    status: 404,
    body: { error: `No user for uid: ${ana.uid}` },
  });

  await ana.ask('POST', 'api/z-ave/users', { name: 'Ana', lastname: 'Mora', country: { id: 1 } });
  // An id that belongs to somebody else is refused as invalid.
  expect((await ana.place({ ...body, shippingAddressByUserId: foreign })).status).toBe(422);
  // The name in the body is ignored in favour of the profile, which says Ana.
  const placed = (await ana.place({ ...body, shippingAddressByUserId: own, user: { name: 'Leo' } })).body
    .data;
  expect(placed).toMatchObject({ user: { name: 'Ana' }, shippingAddress: { id: own, nickname: 'HOME' } });
  // The order holds the address as it was when placed, so a later correction must not show up in
  // it.
  const corrected = { ...shippingAddress, number: 'N36', country: { id: 1 } };
  expect((await ana.ask('PUT', `api/z-ave/shipping-address/${own}`, corrected)).status).toBe(200);
  expect((await read(ana, placed.id)).shippingAddress).toEqual(placed.shippingAddress);

  // Leaving takes the customer's orders along, and their live steps too.
  await ana.ask('DELETE', 'api/z-ave/users/unsubscribe');
  expect(sandbox.orders.all).toEqual([]);
  expect(sandbox.liveValues.read('ordersByUser')).toBeUndefined();
});

test('a pick-up order is promised for a time, shows a code, and is brought forward by whoever comes early', async () => {
  // Channel 3 is the pick-up service.
  const ana = await openHungryPhone('AR', 3);
  const body = await ana.buildOrder();
  // The `en-CA` locale writes year-month-day, the form that `scheduleTime` needs. The market's
  // time zone matters: near midnight the server's own date could be another day.
  const tomorrow = new Date(Date.now() + 24 * 3600_000).toLocaleDateString('en-CA', {
    timeZone: markets.AR.timeZone,
  });
  const pickup = { forNow: false, scheduleTime: `${tomorrow} 19:45:00` };
  const yesterday = { ...pickup, scheduleTime: '2026-01-01 19:45:00' };
  // A time that has passed can't be promised.
  expect((await ana.place({ ...body, pickup: yesterday })).status).toBe(422);
  const placed = (await ana.place({ ...body, pickup })).body.data;
  // 19:45 local time comes back as 07:45 pm, which shows that the time is read and written in the
  // same zone.
  expect(placed).toMatchObject({ pickupTime: '07:45 pm', allocation: 'PICKUP_TO_GO', stepCode: 'ORDERED' });
  expect(placed.shippingCost).toBeUndefined();

  const issue = await ana.ask<Issue>('GET', `api/issues?clientIssueId=${placed.id}`);
  // The issue must carry the same transaction number and workflow as the order, though it is read
  // from another route.
  expect(issue.body).toMatchObject({
    transaction_id: placed.transactionId,
    workflow_id: placed.additionalInfo?.workflowId,
    history: [{ step_name: 'Sent to the restaurant' }, { step_name: 'Accepted by the restaurant' }],
  });
  const log = await ana.ask<LogInjection[]>('GET', `api/distribution/log-injection/order/${placed.id}`);
  expect(log.body).toEqual([{ createdAt: expect.any(String) }]);

  // The customer says they are there already, so the promised time moves from tomorrow evening to
  // an earlier one.
  expect((await ana.ask('PUT', `api/orders/${placed.id}/delivery-time`)).status).toBe(200);
  const { pickupDate, pickupTime } = placed;
  // Passes as soon as either date or time differs from the ones first promised.
  expect(await read(ana, placed.id)).not.toMatchObject({ pickupDate, pickupTime });
});

test('an order is rated once, by whoever got it, after they got it', async () => {
  const ana = await openHungryPhone();
  const { id } = await order(ana);
  // Sends a foreign `ownerId` on purpose; the stored rating must name the customer who asked.
  const rate = (stars: number) =>
    ana.ask<ActivityEntry>('POST', 'api/activities/activityEntry', {
      relatedEntityId: String(id),
      ownerId: 'somebody',
      activity: 2,
      additionalInfo: { rate: stars },
      completed: 1,
    });
  // Refused until the order has been delivered, which takes the three pushes below.
  expect((await rate(5)).status).toBe(409);
  for (let step = 0; step < 3; step += 1) await push(id, 'next');
  const findRating = () =>
    ana.ask<ActivityEntry>('GET', `api/activities/activityEntry/findByRelatedEntity/${id}`);
  // An order without a rating is no error: the answer is 200 with no body.
  expect(await findRating()).toEqual({ status: 200, body: undefined });
  expect((await rate(9)).status).toBe(422);
  await rate(5);
  // The second rating doesn't replace the first, so 5 stars remain.
  await rate(1);
  expect((await findRating()).body).toMatchObject({ ownerId: ana.uid, additionalInfo: { rate: 5 } });
});

test('orders move to a new account from an anonymous customer only, with their live steps', async () => {
  const ana = await openHungryPhone();
  const placed = await order(ana);
  const [eva, leo] = [
    await openPhone(sandbox, 'EC', 'eva@example.com'),
    await openPhone(sandbox, 'EC', 'leo@example.com'),
  ];
  // The new owner makes the request and names the old one in the path.
  const move = (to: Phone, from: Phone) =>
    to.ask('POST', `v2/order/update-user-orders/${from.uid}`, { countryId: 1 });
  expect((await move(eva, ana)).status).toBe(200);
  // Eva has an account, so her orders can't be taken over, not even those she has just received
  // herself.
  expect((await move(leo, eva)).status).toBe(403);

  expect(await history(ana)).toEqual([]);
  expect(await history(eva)).toMatchObject([{ id: placed.id, uid: eva.uid }]);
  // The live entry has to move as well, or the new owner's app would hear nothing of further
  // steps.
  expect(sandbox.liveValues.read(`ordersByUser/${ana.uid}`)).toBeUndefined();
  expect(sandbox.liveValues.read(`ordersByUser/${eva.uid}/1/1/${placed.id}/11`)).toMatchObject({
    code: 'ORDERED',
  });
});

test('orders move by themselves at the pace that is set, and a ride can be watched', async () => {
  const ana = await openHungryPhone();
  const placed = await order(ana);
  // One step each 60 seconds.
  sandbox.orders.setPace(60);
  // Counts from the real clock each time, so the minutes of earlier calls don't add up. The extra
  // second makes sure that the full minute is over.
  const soon = (minutes: number) => sandbox.orders.passTime(Date.now() + minutes * 60_000 + 1000);
  // No minute has passed yet, so the order stays where it is.
  soon(0);
  expect((await read(ana, placed.id)).stepCode).toBe('ORDERED');
  soon(1);
  // One step on, at TO_ASSIGN, there is nothing to watch yet; the link comes with ON_ROUTE.
  expect((await read(ana, placed.id)).additionalInfo?.dragontail).toBeUndefined();
  soon(1);
  const onRoute = await read(ana, placed.id);
  expect(onRoute.stepCode).toBe('ON_ROUTE');
  const ride = `${onRoute.additionalInfo?.dragontail}/ride`;
  expect((await ana.ask('GET', ride)).body).toMatchObject({ isDelivered: false, store: ana.store.storeName });
  soon(1);
  expect((await ana.ask('GET', ride)).body).toMatchObject({ isDelivered: true, progress: 1 });
  // Right after the delivery the live entry is still there, so an app can show the last step; it
  // is gone a minute later.
  expect(sandbox.liveValues.read(`ordersByUser/${ana.uid}`)).toBeDefined();
  soon(1);
  expect(sandbox.liveValues.read(`ordersByUser/${ana.uid}`)).toBeUndefined();
});
