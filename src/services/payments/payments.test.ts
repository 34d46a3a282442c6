/*
 * Checks payment methods, inscribed cards and store credentials through the real hooks, shown on a
 * simulated phone. Each test sets the stores that the hooks read, and a `show` call turns the
 * query into one string to wait for.
 */
import { type Store } from '@crunvo/records';
import { act } from '@testing-library/react-native';

import { PaymentProviderId } from '@/config/payments';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { getCreditCardIconByTypeUtility } from '@/utils/cards';

import { setUpPhone } from '../phone.fixture';
import { useFetchPaymentMethods } from './hooks';
import { useFetchCards, useFetchStorePaymentCredentials } from './inscriptions/hooks';
import { fetchPaymentMethods } from './requests';

const phone = setUpPhone();
const { DUNA_ID, KUSHKI_ID, PAY_PHONE_ID } = PaymentProviderId;

/**
 * A method is written as its name followed by its providers' ids, such as "CREDIT_CARD 41 4"; one
 * without providers is just its name. The expected texts therefore also fix the order.
 */
const showMethods = (vendorId: string) =>
  phone.show(
    () => useFetchPaymentMethods(vendorId),
    ({ data }) =>
      data
        ?.map(({ name, methods }) => [name, ...methods.map((provider) => provider.id)].join(' '))
        .join(', '),
  );

test('each country is paid in its own ways, and somebody who has not signed in sees them too', async () => {
  await showMethods('1').waitFor('CASH, CREDIT_CARD 41 4, DATAPHONE');
  await showMethods('4').waitFor('CASH, CREDIT_CARD 13, DATAPHONE, PSE');
});

test('every brand that a provider takes has its picture', async () => {
  const brands = (await fetchPaymentMethods('1', '1')).flatMap(({ methods }) =>
    methods.flatMap(({ cc_brands }) => cc_brands.map(({ name }) => name)),
  );
  // Without this an empty list of brands would pass the next check without testing anything.
  expect(brands.length).toBeGreaterThan(0);
  // The brands without a picture are collected rather than counted, so a failure names them.
  expect(brands.filter((name) => !getCreditCardIconByTypeUtility(name.toLowerCase()))).toEqual([]);
});

test('inscribed cards are those of an account, with a provider that inscribes them', async () => {
  const card = { id: 7, lastFour: '1111' };
  // A "fault" with status 200 serves here as a prepared answer, so the card is ready from the
  // start and only the hook's own conditions hold it back.
  await phone.demandFault({ kind: 'status', status: 200, path: '/api/payment-*', body: { data: [card] } });
  await phone.enterAnonymously();
  useStoresStore.setState({ selectedStore: { storeId: 101 } as Store });
  usePaymentsStore.setState({ selectedPaymentProviderId: KUSHKI_ID });
  const screen = phone.show(useFetchCards, ({ data, fetchStatus }) => data?.[0]?.lastFour ?? fetchStatus);
  // Store and provider are already set, so the missing account alone keeps the query idle.
  await screen.waitFor('idle');
  await phone.signUp('ana@example.com');
  await screen.waitFor('1111');
  // DUNA isn't among the providers with inscribed cards. The new key has no data, so the text
  // falls back to the fetch status, and the earlier card must not linger.
  act(() => usePaymentsStore.setState({ selectedPaymentProviderId: DUNA_ID }));
  await screen.waitFor('idle');
});

const noCredentials = 'No se ha podido obtener las credenciales de la tienda';

// The third row proves that a key in Kushki's field isn't taken for PayPhone's, and the last that
// a reply without data ends in the same message.
test.each([
  ['Kushki', KUSHKI_ID, { key: 'of Kushki' }, 'of Kushki'],
  ['PayPhone', PAY_PHONE_ID, { additional_info: { encryption_key: 'of PayPhone' } }, 'of PayPhone'],
  ['PayPhone without a key of its own', PAY_PHONE_ID, { key: 'of Kushki' }, noCredentials],
  ['Kushki without any', KUSHKI_ID, undefined, noCredentials],
])('a restaurant is paid through %s', async (_name, selectedPaymentProviderId, data, expected) => {
  await phone.demandFault({ kind: 'status', status: 200, path: '/api/payment-method/*', body: { data } });
  useStoresStore.setState({ selectedStore: { storeId: 101 } as Store });
  usePaymentsStore.setState({ selectedPaymentProviderId });
  await phone
    .show(useFetchStorePaymentCredentials, ({ data, error }) => data ?? error?.message)
    .waitFor(expected);
});
