/*
 * Checks when ForgetOneTimeCard deletes the card of an anonymous customer: only once the order is
 * no longer being placed and the placed order is gone. Each case inscribes a card on the bank
 * page, mounts the component during a charge and then changes the checkout store in two steps.
 */
import { type Order } from '@crunvo/records';
import { act, waitFor } from '@testing-library/react-native';

import { CHILE } from '@/config/countries';
import { fetchTransbankCards, registerTransbankCreditCard } from '@/services/payments/transbank/requests';
import { setUpPhone } from '@/services/phone.fixture';
import { type CheckoutState, useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';

import { pressOnPage } from './bankPage.fixture';
import { ForgetOneTimeCard } from './ForgetOneTimeCard';
import { noteOneTimeCard } from './oneTimeCard';

const phone = setUpPhone();
const transbank = 11;
const countCards = async () => (await act(() => fetchTransbankCards(transbank))).length;

const refused: Partial<CheckoutState> = { isOrdering: false };
const left: Partial<CheckoutState> = { placedOrder: undefined };

// The two cases apply the same changes in opposite order, so neither one alone may delete the
// card.
test.each([
  ['after it was refused', refused, left],
  ['while it is being charged', left, refused],
])('an inscribed card can pay again until its customer leaves the payment, %s', async (_name, ...steps) => {
  await phone.enterAnonymously();
  useCountriesStore.getState().setSelectedCountry(CHILE);
  await noteOneTimeCard(transbank);
  const inscription = { email: 'ana@example.com', isAnonymous: true, paymentMethodId: 11, vendorId: '7' };
  const { tbkUser, tbkWebpayUrl } = await registerTransbankCreditCard(inscription);
  await pressOnPage(tbkWebpayUrl, { TBK_TOKEN: tbkUser, card: '4000000000000002' });
  usePaymentsStore.setState({ selectedPaymentProviderId: transbank });
  // Set before the component is mounted, so that it starts in the middle of a charge.
  useCheckoutStore.setState({ step: 'PAY_ORDER', placedOrder: { id: 8 } as Order, isOrdering: true });
  phone.show(ForgetOneTimeCard, () => undefined);

  act(() => useCheckoutStore.setState(steps[0]));
  // Gives a deletion that comes too early the time to happen; otherwise the count of 1 could pass
  // before it.
  await phone.waitForQuiet();
  expect(await countCards()).toBe(1);
  act(() => useCheckoutStore.setState(steps[1]));
  await waitFor(async () => expect(await countCards()).toBe(0));
});
