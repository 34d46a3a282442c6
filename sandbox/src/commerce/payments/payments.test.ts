import { type Card, type CountryCode } from '@crunvo/records';

import { buildSandbox, type Sandbox } from '../../server';
import { openPhone } from '../phone.fixture';

let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await buildSandbox();
  await sandbox.http.listen({ port: 0 });
});
afterEach(() => sandbox.http.close());

async function orderIn(code: CountryCode, providerId: number) {
  const phone = await openPhone(sandbox, code);
  await phone.startCart();
  await phone.add(20, 2);
  const { body } = await phone.place(await phone.buildOrder(providerId));
  return { phone, orderId: body.data.id };
}
type Phone = Awaited<ReturnType<typeof orderIn>>['phone'];

const readBook = () => sandbox.chargeBook.entries.map(({ kind, status }) => `${kind} ${status}`);
const isPaid = (orderId: number) => sandbox.orders.get(orderId)?.steps.at(-1)?.code === 'ORDERED';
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
  expect(readBook()).toEqual(['charge REJECTED', 'charge APPROVED', 'charge APPROVED']);

  expect((await register(phone, '4000000000000101')).body.code).toBe('error.credit_card_exist');
  expect((await register(phone, '3530111333300000')).body.code).toBe('error.credit_card_validation');
  const stranger = await openPhone(sandbox, 'EC');
  expect((await stranger.ask('DELETE', `api/z-ave/credit-cards/${refused.id}`)).status).toBe(404);
  expect((await stranger.ask('GET', 'api/z-ave/credit-cards')).body).toEqual([]);
});

test('a code confirms one payment, and only the last one that was sent', async () => {
  const { phone, orderId } = await orderIn('EC', 34);
  const { id: cardId } = (await register(phone, '4000000000003220')).body;
  const pay = () => phone.ask<DeUnaReply>('POST', 'api/z-ave/order/pay', { orderId, cardId });
  const confirm = (otp: string | undefined) =>
    phone.ask<DeUnaReply>('POST', 'api/z-ave/order/confirm-payment-otp', { orderId, otp });
  const readCode = () => sandbox.outbox.texts.at(-1)?.text.slice(0, 6);

  expect(answerOf(await pay())).toBe('COMPLETE-ORDER-WITH-OTP');
  const first = readCode();
  await pay();
  expect(answerOf(await confirm(first))).toBe('OTP');
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 6 * 60_000);
  expect((await confirm(readCode())).body.error?.message).toContain('failure OTP');
  now.mockRestore();
  expect(answerOf(await confirm(readCode()))).toBe('processed');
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

  const { body } = await pay({ number: encode('4000000000000077'), saveCreditCard: true });
  expect(body.data.status).toBe('PENDING');
  const [saved] = await list();
  expect(saved).toMatchObject({ ...owner, number: '400000******0077', type: 'visa' });
  await phone.ask('PUT', `v2/order/${orderId}/cancel`);
  await sandbox.http.inject({ method: 'POST', url: '/control/charges/1/pay' });
  expect(readBook()).toEqual(['charge APPROVED', 'refund APPROVED']);

  await phone.ask('DELETE', `api/order/sitef/inscription/${saved?.id}`);
  expect(await list()).toEqual([]);
});

test('a MercadoPago token pays once, and a saved card pays again', async () => {
  const { phone, orderId } = await orderIn('CO', 13);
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
  expect((await pay(id)).status).toBe(400);

  const [saved] = (await phone.ask<{ data: Card[] }>('GET', 'api/credit-cards?paymentMethodId=13')).body.data;
  expect(saved?.cardHolder).toBe('José Peña');
  const again = (await tokenize({ card_id: saved?.token })).json<{ id: string }>();
  expect((await pay(again.id)).body.data).toBe('Rejected');
});
