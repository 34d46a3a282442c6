/*
 * Runs the card hooks and requests of four payment providers against the phone fixture, which
 * signs customers in, mounts hooks and can be told to answer with a fault. Most tests follow one
 * path: enter as somebody, choose a country, show a card list as text, then act and wait for the
 * text that must follow. The spy on httpClient lets requests through and only records them. Stores
 * and settings are shared by all tests, so some are set again before each.
 */
import { type Card } from '@crunvo/records';
import { act } from '@testing-library/react-native';

import { CHILE, COLOMBIA, VENEZUELA } from '@/config/countries';
import { PaymentProviderId } from '@/config/payments';
import { settings } from '@/config/settings';
import { t } from '@/i18n';
import { httpClient } from '@/platform/backEnd';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { setUpPhone } from '../phone.fixture';
import { useDeleteDunaCard, useFetchDunaCards, usePostDunaCard } from './deUna/hooks';
import { type DunaCardBody, type DunaError, postDunaOrder, postOTPDunaOrder } from './deUna/requests';
import { useFetchEsitefCards, usePostEsitefOrder } from './eSitef/hooks';
import { useFetchMercadoPagoCards, useFetchMercadoPagoCoDocumentsTypes } from './mercadoPago/hooks';
import { postMercadoPagoGenerateToken } from './mercadoPago/requests';
import { useFetchTransbankCards, usePostTransbankCreditCard } from './transbank/hooks';

const phone = setUpPhone();
const request = jest.spyOn(httpClient, 'request');

beforeEach(() => {
  // Forgets the recorded calls but keeps the spy, so a test counts just its own requests.
  request.mockClear();
  settings.MERCADO_PAGO_API_URL = `${httpClient.defaults.baseURL}/mercado-pago/v1`;
  settings.MERCADO_PAGO_PUBLIC_KEY_CO = 'APP_USR-00000000-0000-0000-0000-000000000057';
  useStoresStore.setState({ selectedStore: { storeId: 7 } as never });
  // Otherwise an inscription begun in one test would still be in the store for the next.
  usePaymentsStore.getState().reset();
});

/**
 * Gives undefined while there are no data and "" for an empty list, so waiting for "" means
 * waiting until the list has been read.
 */
const list = (cards: Card[] | undefined) => cards?.map(({ lastFour }) => lastFour).join(' ');

/**
 * Cards made here differ in their number alone, so the same number twice is the same card twice.
 */
const newCard = (cardNumber: string): DunaCardBody => ({
  cardNumber,
  cardCvv: '987',
  cardHolder: 'Ana Mora',
  cardHolderDni: '1712345678',
  expiryMonth: '08',
  expiryYear: '2031',
  address1: 'Av. Central 12',
  zip: '001100',
  city: 'Quito',
  state: 'Quito',
  country: 'EC',
  phone: '0991234567',
  countryId: 1,
});

test('a DeUna card is in the list at once, is refused twice, and stays when it cannot be deleted', async () => {
  await phone.signUp('ana@example.com');
  const screen = phone.show(
    () => ({ cards: useFetchDunaCards(), add: usePostDunaCard(), remove: useDeleteDunaCard() }),
    ({ cards }) => list(cards.data),
  );
  await screen.waitFor('');
  await screen.hooks().add.mutateAsync(newCard('4111111111111111'));
  // The list has to settle on one card first, or the texts compared below could still belong to
  // the first addition.
  await phone.waitForQuiet();
  await expect(screen.hooks().add.mutateAsync(newCard('4111111111111111'))).rejects.toThrow(
    'This card number is already registered',
  );
  await phone.waitForQuiet();
  // The second card is shown before the back end has answered, and taken out again once it is
  // refused: one card, two, one.
  expect(screen.shown.slice(-3)).toEqual(['1111', '1111 1111', '1111']);

  const [card] = screen.hooks().cards.data ?? [];
  const deletion = { dunaCardId: String(card?.id), countryId: 1 };
  const refusal = { status: 409, message: 'La tarjeta paga un pedido' };
  // The refusal comes with HTTP status 200 and has its 409 only in the body, so the hook has to
  // read the body to fail. With times at 1, the same deletion goes through at the second attempt.
  await phone.demandFault({ kind: 'status', status: 200, method: 'DELETE', times: 1, body: refusal });
  await expect(screen.hooks().remove.mutateAsync(deletion)).rejects.toThrow(refusal.message);
  await phone.waitForQuiet();
  await screen.waitFor('1111');
  await screen.hooks().remove.mutateAsync(deletion);
  await screen.waitFor('');
});

test('a refused charge says what the bank wants, and nothing of the card', async () => {
  await phone.enterAnonymously();
  const path = '/api/z-ave/v2/order/pay';
  await phone.demandFault({ kind: 'status', status: 400, path, body: { error: { code: 'DP-4100' } } });
  const payment = { orderId: 1, paymentMethodId: 41, cardId: '8', countryId: 1, cvv: '987' };
  const failure = await postDunaOrder(payment).catch((error: DunaError) => error);
  expect(failure).toMatchObject({ code: 'DP-4100', status: 400 });
  // An Axios error carries the body of its request, here with the cvv, and would spell it out when
  // turned into JSON. What is thrown must not.
  expect(JSON.stringify(failure)).not.toContain('987');
});

// A message that starts with "failure OTP" reaches the customer as it is. The other one is
// replaced by the app's own text.
test.each([
  ['failure OTP: el código ha vencido', 'failure OTP: el código ha vencido'],
  ['Wrong code', 'The code you entered is not correct'],
])('a code refused with "%s" reads "%s"', async (message, text) => {
  await phone.enterAnonymously();
  await phone.demandFault({ kind: 'status', status: 400, body: { error: { message } } });
  await expect(postOTPDunaOrder({ orderId: 1, otp: '123456' })).rejects.toThrow(text);
});

// The sandbox refuses whoever shows MercadoPago the customer's token.
test('MercadoPago gets the card, but never the token of the customer', async () => {
  await phone.signUp('eva@example.com');
  // Chosen before the hooks are shown, so that their first read is already for Colombia.
  useCountriesStore.getState().setSelectedCountry(COLOMBIA);
  await phone.show(useFetchMercadoPagoCards, ({ data }) => list(data)).waitFor('');
  await phone
    .show(useFetchMercadoPagoCoDocumentsTypes, ({ data }) => data?.map(({ id }) => id).join(' '))
    .waitFor('CC CE NIT Otro');

  const general = t('errors.cards.generalMessage');
  const card = { card_number: '4111111111111111', security_code: '987' } as never;
  const { id } = await postMercadoPagoGenerateToken({ card, deviceId: '{}' }, 'CO');
  expect(id).toEqual(expect.any(String));
  // The deviceId is JSON in a text: "{}" can be parsed, "{" can't. The customer gets the general
  // message, not the parser's.
  const unreadable = postMercadoPagoGenerateToken({ card, deviceId: '{' }, 'CO');
  await expect(unreadable).rejects.toThrow(general);
  // The setup gives a public key for CO. Asked for CL, the same card and deviceId fail, again with
  // the general message.
  await expect(postMercadoPagoGenerateToken({ card, deviceId: '{}' }, 'CL')).rejects.toThrow(general);
});

test('eSitef is asked as Venezuela, and only there', async () => {
  await phone.signUp('luz@example.com');
  const screen = phone.show(useFetchEsitefCards, ({ data }) => list(data));
  // The hook is mounted, but the country isn't Venezuela yet, so it must keep still. Only the
  // change of country below sets it off.
  expect(request).not.toHaveBeenCalled();
  act(() => useCountriesStore.getState().setSelectedCountry(VENEZUELA));
  await screen.waitFor('');
  // An array has to match in length too: exactly one request was made, and its country header is
  // the text "2".
  expect(request.mock.calls).toMatchObject([[{ headers: { country: '2' } }]]);
});

test('a card that eSitef has saved is in the list, though nobody has heard that it paid', async () => {
  await phone.signUp('luz@example.com');
  useCountriesStore.getState().setSelectedCountry(VENEZUELA);
  const screen = phone.show(
    () => ({ cards: useFetchEsitefCards(), pay: usePostEsitefOrder() }),
    ({ cards }) => list(cards.data),
  );
  await screen.waitFor('');
  const saved = { data: [{ id: 8, lastFour: '1111' }] };
  // Both faults are set after the first, empty read, so the saved card can only come from a read
  // that follows the payment.
  await phone.demandFault({ kind: 'status', status: 200, method: 'GET', body: saved });
  await phone.demandFault({ kind: 'drop', method: 'POST' });
  // The connection drops, so the payment fails for the app. The list must be read again all the
  // same, because the card may have been saved before the answer was lost.
  await expect(screen.hooks().pay.mutateAsync({ orderId: 1, card: {} })).rejects.toThrow();
  await screen.waitFor('1111');
});

test('an inscription with Transbank begins without an account, and opens its page', async () => {
  await phone.enterAnonymously();
  useCountriesStore.getState().setSelectedCountry(CHILE);
  const screen = phone.show(
    () => ({ cards: useFetchTransbankCards(), begin: usePostTransbankCreditCard() }),
    ({ cards }) => list(cards.data),
  );
  await screen.waitFor('');
  await screen.hooks().begin.mutateAsync({
    email: 'ana@example.com',
    isAnonymous: true,
    paymentMethodId: PaymentProviderId.TRANSBANK_ID,
    vendorId: '7',
  });
  // The mutation returns nothing that is checked here: what counts is that it leaves the address
  // of the page and the flag for the redirection in the store, which the setup had reset.
  expect(usePaymentsStore.getState()).toMatchObject({
    transbankInscriptionInfo: { tbkWebpayUrl: expect.stringContaining('/transbank/inscription') },
    transkbankInscriptionRedirection: true,
  });
});
