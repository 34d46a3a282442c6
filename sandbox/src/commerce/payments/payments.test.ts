/*
 * Runs the sandbox's payment providers against a server that listens on a real port. Most tests
 * place an order through the phone fixture, pay it by the provider's own routes, and compare the
 * answers with the order's steps and the book of charges. A new sandbox is built before each test,
 * so orders and book entries don't leak from one into the next. The last test skips the phone and
 * calls `charge` directly under fake timers.
 */
import { type Card, type CountryCode, type Order, type PaymentValidation } from '@crunvo/records';

import { buildSandbox, type Sandbox } from '../../server';
import { type PlacedOrder } from '../orders/placedOrder';
import { openPhone } from '../phone.fixture';
import { charge } from './charge';

let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await buildSandbox();
  // Port 0 lets the system pick a free one. `openPhone` reads it from the server's address, so the
  // server has to listen before a phone is opened.
  await sandbox.http.listen({ port: 0 });
});
afterEach(() => sandbox.http.close());

/**
 * Leaves an unpaid order of two pieces of one product. The steps can't be swapped: `add` needs a
 * started cart, and `buildOrder` works out the amount from what is in it.
 */
async function orderIn(code: CountryCode, providerId: number) {
  const phone = await openPhone(sandbox, code);
  await phone.startCart();
  await phone.add(20, 2);
  const { body } = await phone.place(await phone.buildOrder(providerId));
  return { phone, orderId: body.data.id };
}
type Phone = Awaited<ReturnType<typeof orderIn>>['phone'];

/**
 * Turns the whole book into short texts, so one comparison checks the kind, the result, the number
 * and the order of the entries.
 */
const readBook = () => sandbox.chargeBook.entries.map(({ kind, status }) => `${kind} ${status}`);
/**
 * Looks at the last step alone, so an order that has moved on past "ORDERED" gives false, and so
 * does an unknown id.
 */
const isPaid = (orderId: number) => sandbox.orders.get(orderId)?.steps.at(-1)?.code === 'ORDERED';
/**
 * Base64 of the value as text, so the number 1 becomes "MQ==".
 */
const encode = (value: string | number) => Buffer.from(String(value)).toString('base64');

const register = (phone: Phone, cardNumber: string) =>
  phone.ask<Card & { code?: string }>('POST', 'api/z-ave/credit-cards', {
    cardNumber,
    cardHolder: 'Ana Mora',
    cardHolderDni: '1712345678',
    expiryMonth: '08',
    expiryYear: '2031',
  });

interface DeUnaReply {
  order?: { payment: { data: { status: string } } };
  error?: { code: string; message: string };
}
/**
 * Gives the payment's status if the reply holds an order, else the error's code, so both outcomes
 * can be compared with one text.
 */
const answerOf = ({ body }: { body: DeUnaReply }) => body.order?.payment.data.status ?? body.error?.code;

test('DeUna charges registered cards, and its book shows a second charge that the order hides', async () => {
  const { phone, orderId } = await orderIn('EC', 41);
  const pay = (cardId: number, cvv?: string) =>
    phone.ask<DeUnaReply>('POST', 'api/z-ave/v2/order/pay', { orderId, cardId, cvv });

  const refused = (await register(phone, '4000000000000002')).body;
  expect(answerOf(await pay(refused.id))).toBe('rejected');
  const wantsCvv = (await register(phone, '4000000000000101')).body;
  expect(answerOf(await pay(wantsCvv.id))).toBe('DP-4100');
  expect(isPaid(orderId)).toBe(false);
  expect(answerOf(await pay(wantsCvv.id, '123'))).toBe('processed');
  expect(isPaid(orderId)).toBe(true);
  await pay(wantsCvv.id, '123');
  // Four calls of `pay` leave three entries: the try without a security code books nothing, while
  // the repeat on the paid order books a second approval.
  expect(readBook()).toEqual(['charge REJECTED', 'charge APPROVED', 'charge APPROVED']);

  expect((await register(phone, '4000000000000101')).body.code).toBe('error.credit_card_exist');
  // This card is turned down at registration, whereas the one ending in 0002 registers and fails
  // only when it is charged.
  expect((await register(phone, '3530111333300000')).body.code).toBe('error.credit_card_validation');
  const stranger = await openPhone(sandbox, 'EC');
  // Another customer's card is answered as a missing one.
  expect((await stranger.ask('DELETE', `api/z-ave/credit-cards/${refused.id}`)).status).toBe(404);
  expect((await stranger.ask('GET', 'api/z-ave/credit-cards')).body).toEqual([]);
});

test('a code confirms one payment, and only the last one that was sent', async () => {
  await sandbox.http.inject({ method: 'PUT', url: '/control/de-una/34' });
  const { phone, orderId } = await orderIn('EC', 34);
  const { id: cardId } = (await register(phone, '4000000000003220')).body;
  const pay = () => phone.ask<DeUnaReply>('POST', 'api/z-ave/order/pay', { orderId, cardId });
  const confirm = (otp: string | undefined) =>
    phone.ask<DeUnaReply>('POST', 'api/z-ave/order/confirm-payment-otp', { orderId, otp });
  // Takes the first six characters of the newest text, so the result changes with each message.
  // `first` therefore has to be kept before the second `pay` sends another code.
  const readCode = () => sandbox.outbox.texts.at(-1)?.text.slice(0, 6);

  expect(answerOf(await pay())).toBe('COMPLETE-ORDER-WITH-OTP');
  const first = readCode();
  await pay();
  expect(answerOf(await confirm(first))).toBe('OTP');
  // Sets the clock 6 * 60,000 = 360,000 ms ahead, too late for the code. The spy still passes
  // through to the real clock while its argument is worked out. The late try doesn't use the code
  // up: the same one is accepted after `mockRestore`.
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 6 * 60_000);
  expect((await confirm(readCode())).body.error?.message).toContain('failure OTP');
  now.mockRestore();
  expect(answerOf(await confirm(readCode()))).toBe('processed');
  // The code is spent by now, so this try fails and the book keeps its single charge.
  expect(answerOf(await confirm(readCode()))).toBe('OTP');
  expect(readBook()).toEqual(['charge APPROVED']);
});

test('eSitef saves the card that has paid, and money for a canceled order goes back', async () => {
  const { phone, orderId } = await orderIn('VE', 32);
  const owner = { document: '12345678', documentType: 'V' };
  const pay = (card: object) =>
    phone.ask<{ data: { status: string } }>('POST', 'api/order/sitef/pay', {
      orderId,
      card: { ...owner, ...card },
    });
  const list = async () =>
    (await phone.ask<{ data: Card[] }>('GET', 'api/payment-inscriptions/list/method/32')).body.data;

  // The card ending in 0077 leaves the payment pending, which gives the test time to cancel the
  // order. The card is listed as saved all the same.
  const { body } = await pay({ number: encode('4000000000000077'), saveCreditCard: true });
  expect(body.data.status).toBe('PENDING');
  const [saved] = await list();
  expect(saved).toMatchObject({ ...owner, number: '400000******0077', type: 'visa' });
  await phone.ask('PUT', `v2/order/${orderId}/cancel`);
  // Settles the pending charge after the cancellation. Its entry turns into an approved one
  // instead of a second being added, and the refund follows it.
  await sandbox.http.inject({ method: 'POST', url: '/control/charges/1/pay' });
  expect(readBook()).toEqual(['charge APPROVED', 'refund APPROVED']);

  await phone.ask('DELETE', `api/order/sitef/inscription/${saved?.id}`);
  expect(await list()).toEqual([]);
});

test('a MercadoPago token pays once, and a saved card pays again', async () => {
  const { phone, orderId } = await orderIn('CO', 13);
  // The key ends in 57, so it belongs to Colombia, where the order is placed.
  const key = 'public_key=APP_USR-00000000-0000-0000-0000-000000000057';
  const { http } = sandbox;
  const tokenize = async (payload: object, headers = {}) =>
    http.inject({ method: 'POST', url: `/mercado-pago/v1/card_tokens?${key}`, payload, headers });
  const pay = (token: string, saveCreditCard = false) =>
    phone.ask<{ data?: string }>('POST', 'api/order/mercado_pago/pay', {
      orderId: encode(orderId),
      card: { token: encode(token), name: encode('José Peña') },
      saveCreditCard: encode(String(saveCreditCard)),
    });

  const typed = { card_number: '4000000000000101', security_code: '123' };
  expect((await tokenize(typed, { authorization: `Bearer ${phone.idToken}` })).statusCode).toBe(400);
  const { id } = (await tokenize(typed)).json<{ id: string }>();
  expect((await pay(id, true)).body.data).toBe('Approved');
  // The first payment has removed the token, so the same one is now invalid.
  expect((await pay(id)).status).toBe(400);

  const [saved] = (await phone.ask<{ data: Card[] }>('GET', 'api/credit-cards?paymentMethodId=13')).body.data;
  expect(saved?.cardHolder).toBe('José Peña');
  // The saved card stands in for the number, and no security code is sent. Behind its mask is the
  // `cvv` card, so the new token is valid but the charge is refused.
  const again = (await tokenize({ card_id: saved?.token })).json<{ id: string }>();
  expect((await pay(again.id)).body.data).toBe('Rejected');
});

const submit = (url: string, fields: Record<string, string>) =>
  sandbox.http.inject({
    method: 'POST',
    url,
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    payload: new URLSearchParams(fields).toString(),
  });

test('Transbank charges a card that was inscribed on its own page', async () => {
  const { phone, orderId } = await orderIn('CL', 11);
  const created = await phone.ask<{ data: { tbkUser: string; tbkWebpayUrl: string } }>(
    'POST',
    'api/payment-inscriptions/create',
    {},
  );
  const { tbkUser: TBK_TOKEN, tbkWebpayUrl } = created.body.data;
  const { pathname } = new URL(tbkWebpayUrl);
  expect((await submit(pathname, { TBK_TOKEN })).body).toContain('Inscribe tu tarjeta');
  const { headers } = await submit(pathname, { TBK_TOKEN, card: '4111111111111111' });
  expect(headers.location).toContain('/api/payment-inscriptions/confirmation');
  // The submit before this one has used the token up, so even another good card gets 400.
  expect((await submit(pathname, { TBK_TOKEN, card: '5555555555554444' })).statusCode).toBe(400);

  const list = 'api/payment-inscriptions/list/method/11';
  const [card] = (await phone.ask<{ data: Card[] }>('GET', list)).body.data;
  const body = { orderId, inscriptionId: card?.id };
  expect((await phone.ask('POST', 'api/order/payingTransbank', body)).body).toEqual({ message: 'Approved' });
  expect(isPaid(orderId)).toBe(true);
});

test('a page of PlaceToPay takes one payment, and a retry has a page of its own', async () => {
  const { phone, orderId } = await orderIn('EC', 4);
  const readPage = async () => {
    const { body } = await phone.ask<{ data: Order }>('GET', `v2/order/${orderId}`);
    // Reads the address from the order's last retry, so the same helper finds the new page once a
    // retry has been made. Only the path is kept, as `inject` needs no host.
    return new URL(String(body.data.shoppingCart.paidPaymentMethods?.[0]?.lastRetry.process_url)).pathname;
  };
  const validate = async () =>
    (await phone.ask<{ data: PaymentValidation }>('GET', `api/order/${orderId}/validatePayment`)).body.data;

  const first = await readPage();
  await submit(first, { choice: 'leave' });
  expect(await validate()).toMatchObject({ status: 'PENDING', reason: 'PC' });
  await submit(first, { choice: 'refuse' });
  // The refusal has settled this page, so paying on it afterwards changes neither the status nor
  // the book.
  await submit(first, { choice: 'pay' });
  expect(await validate()).toMatchObject({ status: 'REJECTED' });

  const { paymentMethod, tip } = await phone.buildOrder(4, { tip: 0 });
  const retry = { orderId, tip, ...paymentMethod[0] };
  expect((await phone.ask('POST', 'api/z-ave/order/payment-retry', retry)).status).toBe(200);
  const second = await readPage();
  expect(second).not.toBe(first);
  await submit(second, { choice: 'pay' });
  // A second press on the paid page books nothing, which the single approval below proves.
  await submit(second, { choice: 'pay' });
  expect(await validate()).toMatchObject({ status: 'APPROVED' });
  expect(readBook()).toEqual(['charge REJECTED', 'charge APPROVED']);
});

test('a PSE transfer starts at a known bank, for the customer who has ordered', async () => {
  const { phone, orderId } = await orderIn('CO', 19);
  const start = async (uid: string) => {
    const reply = await sandbox.http.inject({
      method: 'POST',
      url: '/api/order/mercado_pago/pse/pay',
      headers: { authorization: `Bearer ${phone.idToken}`, deviceId: '{}', uid },
      payload: { orderId: encode(orderId), financialInstitution: '1040' },
    });
    return reply.json<{
      data: { status: unknown; transaction_details?: { external_resource_url: string } };
    }>().data;
  };
  // The bearer token is the right one, but the `uid` header names somebody else, and that alone
  // makes the request fail.
  expect((await start('somebody')).status).toBe(400);
  const { status, transaction_details: details } = await start(phone.uid);
  expect(status).toBe('pending');
  const { headers } = await submit(new URL(String(details?.external_resource_url)).pathname, {
    choice: 'pay',
  });
  expect(headers.location).toContain('/notification');
  expect(isPaid(orderId)).toBe(true);
});

test('a late payment arrives by itself, but not in a world that has begun anew', async () => {
  // The listed functions stay real, so promises and the clock go on as usual, while timers such as
  // `setTimeout` wait for `runAllTimers`.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'Date'] });
  try {
    const order = { id: 1, paymentMethodId: 4, attempts: [{ id: 10, paymentMethodId: 4, amount: 5 }] };
    const pay = () => charge(sandbox, order as PlacedOrder, { behaviour: 'late' });
    pay();
    // The reset comes while the late payment is still waiting. Its timer must not settle the
    // charge made afterwards for the same order, so that one has to stay pending.
    sandbox.store.reset();
    charge(sandbox, order as PlacedOrder, { behaviour: 'pending' });
    jest.runAllTimers();
    expect(readBook()).toEqual(['charge PENDING']);
    // With no reset in between, the late charge is approved once the timers run, and a refund
    // follows.
    pay();
    jest.runAllTimers();
    expect(readBook()).toEqual(['charge PENDING', 'charge APPROVED', 'refund APPROVED']);
  } finally {
    // Stands in `finally` so that `afterEach` closes the server with real timers even if an
    // expectation has failed.
    jest.useRealTimers();
  }
});
