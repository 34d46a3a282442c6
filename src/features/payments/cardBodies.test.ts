/*
 * Pins down what three providers are sent when the same typed card pays an order. Before each test
 * a new customer signs up and the stores are filled with all that was typed and chosen. A test
 * then shows one payment hook, lets it pay through findSent, and compares the request body that
 * comes back. The card is the same throughout, so the differences between the expected bodies are
 * the providers' own formats.
 */
import { type Order } from '@crunvo/records';
import { act } from '@testing-library/react-native';

import { COLOMBIA, ECUADOR } from '@/config/countries';
import { settings } from '@/config/settings';
import { httpClient } from '@/platform/backEnd';
import { setUpPhone } from '@/services/phone.fixture';
import { type CardFormValues, useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { defaultValues, usePaymentsStore } from '@/stores/usePaymentsStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { useDeUna } from './deUna/useDeUna';
import { useEsitef } from './eSitef/useEsitef';
import { useMercadoPagoCo } from './mercadoPago/useMercadoPagoCo';

const phone = setUpPhone();
/**
 * The cast lets the order carry no more than an id and one payment method.
 */
const order = { id: 1234, shoppingCart: { paidPaymentMethods: [{ payment_method_id: 34 }] } } as Order;

/**
 * Written as the form leaves it, with spaces in the number and a slash in the date. The tests
 * expect the number without its spaces.
 */
const card: CardFormValues = {
  ...{ cardNumber: '5555 5555 5555 4444', cardType: 'mastercard', cvv: '123', cardOwner: 'Núria Peña' },
  ...{ expirationDate: '08/27', expirationMonth: '08', expirationYear: '27' },
  ...{ cardDocumentType: 'CI', cardDocument: '1712345678', saveEsitefCard: true, sameInfoInCard: false },
};

const toBase64 = (text: string) => Buffer.from(text, 'utf8').toString('base64');

/** What each request that matches sends when the typed card pays. Every answer is that all is well. */
async function findSent(pay: () => Promise<void>, path: RegExp): Promise<unknown> {
  // The id doubles as the card token, which is why the MercadoPago payment is expected to carry
  // 'token' in base64.
  const answer = { id: 'token', data: 'Approved', order: { payment: { data: { status: 'processed' } } } };
  const send = jest.spyOn(httpClient, 'request').mockImplementation(async ({ url = '' }) => ({
    data: /sitef/.test(url) ? { data: { status: 'APPROVED' } } : answer,
  }));
  await act(pay);
  // Requests without a body are passed over, and the first match counts. If none matches, this is
  // undefined and the comparison in the test fails.
  const sent = send.mock.calls.find(([{ url = '', data }]) => data && path.test(url))?.[0].data as unknown;
  // The MercadoPago test comes here twice, and the second search must not find the calls of the
  // first.
  send.mockRestore();
  return sent;
}

beforeEach(async () => {
  await phone.signUp(`ana${Math.random()}@example.com`);
  act(() => {
    useCheckoutStore.setState({ userFormValues: { phone: '0991234567' } as never });
    usePaymentsStore.setState({ ...defaultValues, selectedCard: { typed: card } });
    useStoresStore.setState({ selectedStore: { storeId: 7, address: 'Av. Central' } as never });
    useCountriesStore.getState().setSelectedCountry(ECUADOR);
  });
});

test('DeUna gets a card in plain words', async () => {
  const { hooks } = phone.show(useDeUna, () => undefined);
  const sent = await findSent(() => hooks().handleDunaPayment(order), /credit-cards$/);
  expect(sent).toMatchObject({
    ...{ cardNumber: '5555555555554444', expiryMonth: '08', expiryYear: '2027', cardCvv: '123' },
    ...{ cardHolder: 'Núria Peña', zip: '001100', city: 'Quito', country: 'EC' },
  });
});

test('MercadoPago gets it with numbers, and its token with all else in base64', async () => {
  act(() => useCountriesStore.getState().setSelectedCountry(COLOMBIA));
  settings.MERCADO_PAGO_API_URL = 'https://mercado-pago.example';
  const { hooks } = phone.show(useMercadoPagoCo, () => undefined);
  // Each findSent pays anew: the first run is searched for the token request, the second for the
  // payment.
  const pay = () => hooks().handleMercadoPagoPaymentCo(order);
  expect(await findSent(pay, /card_tokens$/)).toMatchObject({
    ...{ card_number: '5555555555554444', expiration_month: 8, expiration_year: 2027 },
    device: { os: expect.any(String) },
  });
  // The number is cut to its first six digits, 555555, and the brand 'mastercard' is sent as
  // 'master'.
  expect(await findSent(pay, /mercado_pago\/pay$/)).toMatchObject({
    orderId: toBase64('1234'),
    card: {
      ...{ token: toBase64('token'), number: toBase64('555555'), type: toBase64('master') },
      ...{ installments: toBase64('1'), name: toBase64('Núria Peña'), document: toBase64('1712345678') },
    },
    saveCreditCard: toBase64('true'),
  });
});

test('eSitef gets the card in base64, and its holder plain', async () => {
  const { hooks } = phone.show(useEsitef, () => undefined);
  // toEqual also fails on a field too many, so a holder's name in this body would be noticed. The
  // date joins month and year without the slash: 08/27 becomes 0827.
  expect(await findSent(() => hooks().handleEsitefPayment(order), /sitef\/pay$/)).toEqual({
    orderId: 1234,
    card: {
      ...{ saveCreditCard: true, number: toBase64('5555555555554444'), type: toBase64('mastercard') },
      ...{ securityCode: toBase64('123'), expiryDate: toBase64('0827') },
      ...{ document: '1712345678', documentType: 'CI' },
    },
  });
});
