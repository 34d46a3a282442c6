/*
 * Tests how an address and invoice data typed without an account get into a new one. signUp makes
 * the account and then fills the stores, and show gives the function under test. Nobody can await
 * that function, so each test waits for a sign that the work is over before it looks at the
 * result.
 */
import { type Address, type BillingData } from '@crunvo/records';
import { waitFor } from '@testing-library/react-native';

import { reportError } from '@/platform/errorReporter';
import { liveAt } from '@/services/addresses/liveAt.fixture';
import { fetchShippingAddress } from '@/services/addresses/requests';
import { billTo } from '@/services/billingData/billTo.fixture';
import { fetchBillingDataList } from '@/services/billingData/requests';
import { setUpPhone } from '@/services/phone.fixture';
import { useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';

import { useMoveAnonymousData } from './useMoveAnonymousData';

jest.mock('@/platform/errorReporter');

const phone = setUpPhone();

/**
 * The last but one test compares with toBe, so this very object has to be in the store still.
 */
const typedAddress: Address = { ...liveAt('Av. Shyris', { nickname: 'HOME', number: 'N35' }), id: 0 };

/** Somebody has typed an address and an invoice without a street, and gets an account. */
async function signUp(email: string): Promise<string> {
  await phone.signUp(email);
  useShippingAddressStore.setState({ anonymousShippingAddress: typedAddress });
  useBillingDataStore.setState({ anonymousBillingData: billTo('Ana Mora', { address: '' }) as BillingData });
  // The invoice has an empty address, so this place stands in for it. The spaces around it show
  // that it is trimmed: 'Av. Shyris y Naciones Unidas' is expected below.
  useGeoStore.setState({
    selectedLocation: { lat: -0.18, lng: -78.48, place: ' Av. Shyris y Naciones Unidas ' },
  });
  return useAuthStore.getState().uid ?? '';
}

const show = () => phone.show(useMoveAnonymousData, () => undefined).hooks();

test('what a customer typed before they had an account is in it afterwards, once', async () => {
  const uid = await signUp('ana@example.com');
  const move = show();
  move(uid);
  // The second call has to end at once. Were it to post again, the lists below would hold two
  // records instead of one.
  move(uid);
  await waitFor(() => expect(useShippingAddressStore.getState().anonymousShippingAddress).toBeUndefined());
  await waitFor(() => expect(useBillingDataStore.getState().anonymousBillingData).toBeUndefined());

  expect(await fetchShippingAddress(1)).toEqual([
    expect.objectContaining({ mainStreet: 'Av. Shyris', default: true }),
  ]);
  expect(await fetchBillingDataList(1)).toEqual([
    expect.objectContaining({ name: 'Ana Mora', address: 'Av. Shyris y Naciones Unidas', default: true }),
  ]);
});

test('what could not be moved is reported, and stays until the customer goes', async () => {
  const uid = await signUp('eva@example.com');
  // Only the address request fails, and only once, so exactly one report is expected although the
  // invoice is moved at the same time.
  await phone.demandFault({ kind: 'status', status: 500, path: '/api/z-ave/shipping-address', times: 1 });
  show()(uid);
  await waitFor(() => expect(reportError).toHaveBeenCalledTimes(1));
  expect(useShippingAddressStore.getState().anonymousShippingAddress).toBe(typedAddress);
});

test('nothing is written in the name of whoever comes next', async () => {
  const uid = await signUp('leo@example.com');
  const move = show();
  await phone.signUp('mia@example.com');
  // The uid is still the first customer's, while the store holds the second one's, so the move has
  // to stop before its first request.
  move(uid);
  // Nothing is meant to happen, so there is no change to wait for; the list is read only once the
  // phone is quiet.
  await phone.waitForQuiet();
  expect(await fetchShippingAddress(1)).toEqual([]);
});
