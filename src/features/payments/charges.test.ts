/*
 * Pays orders through the app's own request functions, against the server that the sandbox
 * settings name. Each test places an order with orderIn, pays it in the way of one provider, and
 * then asks the server what has become of it, so a friendly reply alone isn't enough. DeUna,
 * eSitef and MercadoPago are sent a card or its token, while PSE and PlaceToPay need a button
 * pressed on a bank's page, which chooseAtBank does.
 */
import { type CountryCode } from '@crunvo/records';

import { settings } from '@/config/settings';
import { startCart } from '@/features/cart/filledCart.fixture';
import { fetchOrderDetails } from '@/services/orders/requests';
import { postDunaCard, postDunaOrder, postOTPDunaOrder } from '@/services/payments/deUna/requests';
import { fetchEsitefCards, postEsitefPayOrder } from '@/services/payments/eSitef/requests';
import {
  fetchMercadoPagoCards,
  postMercadoPagoCoOrder,
  postMercadoPagoGenerateToken,
} from '@/services/payments/mercadoPago/requests';
import { fetchPseFinancialInstitutions, payPse } from '@/services/payments/pse/requests';
import { fetchValidatePayment } from '@/services/payments/requests';
import { setUpPhone } from '@/services/phone.fixture';
import { useAuthStore } from '@/stores/useAuthStore';

import { pressOnPage } from './bankPage.fixture';

// Jest lifts this above the imports, so the request modules already load with the sandbox's
// settings. For the same reason the factory fetches its fixture itself and uses no import.
jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());

const phone = setUpPhone(settings.API_URL);

async function orderIn(code: CountryCode, providerId: number): Promise<number> {
  await phone.enterAnonymously();
  const cart = await startCart(code);
  await cart.add(20, 3);
  return (await cart.order(providerId)).id;
}
/**
 * Fetches the order anew each time, because the one that orderIn received can't show a later
 * payment.
 */
const readStatus = async (id: number) => (await fetchOrderDetails(id)).shoppingCart.paymentStatus;

test.each([34, 41])('DeUna %d charges a registered card when the code is confirmed', async (provider) => {
  await phone.control(`de-una/${provider}`, undefined, 'PUT');
  const orderId = await orderIn('EC', provider);
  const card = await postDunaCard({ cardNumber: '4000000000003220', expiryYear: '2031' } as never);
  const payment = { orderId, paymentMethodId: provider, cardId: String(card.id), countryId: 1 };
  // This refusal is the expected course: the first request charges nothing and asks for a code, so
  // the order is still pending below.
  await expect(postDunaOrder(payment)).rejects.toMatchObject({ code: 'COMPLETE-ORDER-WITH-OTP' });
  expect(await readStatus(orderId)).toBe('PENDING');

  const texts = (await phone.control('texts', undefined, 'GET')) as { text: string }[];
  // The newest text is the one for this payment, and its first six characters are the code.
  const otp = String(texts.at(-1)?.text.slice(0, 6));
  const reply = await postOTPDunaOrder({ orderId, otp });
  expect(reply.order?.payment?.data?.status).toBe('processed');
  expect(await readStatus(orderId)).toBe('PAID');
});

test('eSitef charges a new card and keeps it', async () => {
  const orderId = await orderIn('VE', 32);
  // No hook prepares the card here, so the test encodes it itself. The expiry is month and year
  // without a slash: 0831 is August 2031.
  const card = {
    saveCreditCard: true,
    number: btoa('4111111111111111'),
    type: btoa('visa'),
    securityCode: btoa('123'),
    expiryDate: btoa('0831'),
  };
  expect(await postEsitefPayOrder({ orderId, card })).toEqual({ status: 'APPROVED' });
  expect(await readStatus(orderId)).toBe('PAID');
  // The array must match in length too, so exactly one card is kept. Its number shows the first
  // six and last four digits around six stars.
  expect(await fetchEsitefCards()).toMatchObject([{ number: '411111******1111' }]);
});

test('MercadoPago charges a token once', async () => {
  settings.MERCADO_PAGO_API_URL = `${settings.API_URL}/mercado-pago/v1`;
  settings.MERCADO_PAGO_PUBLIC_KEY_AR = 'APP_USR-00000000-0000-0000-0000-000000000054';
  const orderId = await orderIn('AR', 13);
  const card = { card_number: '5555555555554444', security_code: '123' } as never;
  const { id = '' } = await postMercadoPagoGenerateToken({ card, deviceId: '{}' }, 'AR');
  const payment = {
    orderId: btoa(String(orderId)),
    uid: '',
    card: { token: btoa(id), number: btoa('555555'), type: btoa('master'), installments: btoa('1') },
  };
  expect(await postMercadoPagoCoOrder(payment)).toEqual({ data: 'Approved' });
  // The very same body is sent again. Its token is spent, so the answer is 400, and the order
  // stays paid.
  await expect(postMercadoPagoCoOrder(payment)).rejects.toThrow('400');
  expect(await readStatus(orderId)).toBe('PAID');
  // Nothing in the payment asked for the card to be saved, unlike in the eSitef test.
  expect(await fetchMercadoPagoCards(13)).toEqual([]);
});

const chooseAtBank = (page: string | undefined, choice: string) => pressOnPage(page, { choice });

test('a transfer with PSE is paid on the page of a bank', async () => {
  const orderId = await orderIn('CO', 19);
  const [bank] = await fetchPseFinancialInstitutions();
  const { data } = await payPse({
    body: { orderId: btoa(String(orderId)), financialInstitution: bank?.value, identification: {} },
    fingerPrint: '{}',
    uid: String(useAuthStore.getState().uid),
  });
  expect(data?.status).toBe('pending');
  // The transfer is still pending until the button is pressed. Fetch follows redirects, so the url
  // is where the customer ends up after the bank.
  const { url } = await chooseAtBank(data?.transaction_details?.external_resource_url, 'pay');
  expect(url).toContain('/notification');
  expect(await readStatus(orderId)).toBe('PAID');
});

// The last two rows are both pending, and only the reason tells them apart: PT for 'late', PC for
// 'leave'.
test.each([
  ['pay', 'APPROVED', '00'],
  ['refuse', 'REJECTED', '05'],
  ['late', 'PENDING', 'PT'],
  ['leave', 'PENDING', 'PC'],
])('who chooses to "%s" at PlaceToPay has a payment that is %s', async (choice, status, reason) => {
  const orderId = await orderIn('EC', 4);
  // No request to pay is made here: the order already carries the address of the page, in the last
  // try of its first payment method.
  const { paidPaymentMethods } = (await fetchOrderDetails(orderId)).shoppingCart;
  await chooseAtBank(paidPaymentMethods?.[0]?.lastRetry.process_url, choice);
  expect(await fetchValidatePayment(orderId)).toMatchObject({ status, reason });
});
