/*
 * Plays a customer's way through the card section of checkout, the list of cards, the form for a
 * new one and the Transbank page, in one test app. `open` signs a customer up, saves two cards and
 * resets the stores; `show` then mounts the screens with the phone's query cache, and `choose`
 * presses a provider. What a test changes in stores or cache goes between `open` and `show` if the
 * first render should meet it. A fault has to be demanded before the request it should slow down
 * or fail. Results are read from the screen, the payments store and the navigator.
 */
import 'react-native-gesture-handler/jestSetup';

import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { paymentBuilders } from '@/builders';
import { CHILE } from '@/config/countries';
import { t } from '@/i18n';
import { getOpenScreens, go, openApp } from '@/navigation/app.fixture';
import { navigationRef } from '@/navigation/navigationRef';
import { postDunaCard } from '@/services/payments/deUna/requests';
import { setUpPhone } from '@/services/phone.fixture';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useAuthStore } from '@/stores/useAuthStore';
import { type CardFormValues, useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { pressOnPage } from '../bankPage.fixture';
import { NewCardScreen } from '../cardForm/NewCard';
import { useCardForm } from '../cardForm/useCardForm';
import { useCvvForm } from '../cardForm/useCvvForm';
import { TransbankScreen } from '../transbank/Transbank';
import { CardListScreen } from './CardList';
import { CardPayment } from './CardPayment';
import { forgetRememberedCard, readRememberedCard, rememberCard } from './rememberedCard';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
// A module that is a plain string renders as a host element of that name, so no native animation
// is needed.
jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/analytics');
// The bank's page draws nothing in these tests. pressOnPage does what a customer would do on it.
jest.mock('@/platform/webPages', () => ({ WebPage: () => null }));

// With this fixture, the tests press the entry for deleting directly, without opening a menu
// first.
jest.mock('@/components/global/RowMenu', () =>
  jest.requireActual('@/components/global/RowMenu/openMenu.fixture'),
);

const phone = setUpPhone();
const [deUna, deUnaV2, transbank] = [34, 41, 11];
/**
 * The builder fills in the rest. The empty brands keep icons out of the rows.
 */
const providers = [deUna, deUnaV2, transbank].map((id) =>
  paymentBuilders.buildPaymentProvider({ id, name: '', cc_brands: [] }),
);

/**
 * The forms come from hooks, which can only be called inside a component, so this wrapper creates
 * them as the real checkout's owner would.
 */
const Checkout = () => (
  <BottomSheetModalProvider>
    <CardPayment
      paymentProviders={providers}
      cardPaymentFormMethods={useCardForm()}
      cvvFormMethods={useCvvForm()}
    />
  </BottomSheetModalProvider>
);

const NewCard = () => (
  <BottomSheetModalProvider>
    <NewCardScreen />
  </BottomSheetModalProvider>
);

// `open` resets two stores, but remembered cards are read and written apart from them. One left by
// an earlier test would change which card a provider comes with.
beforeEach(() => Promise.all([deUna, deUnaV2].map(forgetRememberedCard)));

/**
 * The cast lets a body through that has just the fields these tests need.
 */
const save = (cardNumber: string) =>
  postDunaCard({ cardNumber, cardHolder: 'Ana Mora', expiryMonth: '08', expiryYear: '2031' } as never);

/** A customer with a Visa and a MasterCard comes to checkout. */
async function open() {
  await phone.signUp('ana@example.com');
  // Saved one after the other, so the Visa is the first in the list. Tests that expect "the first
  // one" count on 1111.
  const cards = [await save('4111111111111111'), await save('5555555555554444')] as const;
  act(() => {
    usePaymentsStore.getState().reset();
    useCheckoutStore.getState().reset();
    usePaymentsStore.setState({ selectedPaymentMethodId: 2 });
    useStoresStore.setState({ selectedStore: { storeId: 7 } as never });
  });
  return cards;
}
/**
 * Apart from `open`, so that a test can prepare faults, stores and remembered cards before
 * anything is drawn.
 */
function show() {
  openApp({
    screens: { Checkout, CardList: CardListScreen, NewCard, Transbank: TransbankScreen },
    cache: phone.getCache(),
  });
  go('Checkout');
}
/**
 * Mind the names: `duna` is the row of the constant deUna (34), and `deUna` is the row of deUnaV2
 * (41), as the first test shows with its remembered cards.
 */
const choose = (name: 'duna' | 'deUna' | 'transbank') =>
  fireEvent.press(screen.getByRole('radio', { name: t(`checkout.providerMethods.${name}`) }));
/**
 * Undefined when no card is chosen, and also when the chosen one was typed.
 */
const getCard = () => usePaymentsStore.getState().selectedCard?.saved?.lastFour;

test('a provider comes with the card that paid last, or the first one when that is gone', async () => {
  const [, masterCard] = await open();
  await rememberCard(deUna, masterCard);
  // No saved card has the id 4711, so this one counts as gone. The second provider has to fall
  // back to the Visa, while the first one finds its MasterCard.
  await rememberCard(deUnaV2, { ...masterCard, id: 4711 });
  show();
  choose('duna');
  expect(await screen.findByText(/Mastercard 5555 .* 4444/)).toBeTruthy();
  choose('deUna');
  expect(await screen.findByText(/Visa 4111 .* 1111/)).toBeTruthy();
});

/**
 * Slow enough to look at the screen while the list is under way. Tests spread it and replace the
 * fields that differ.
 */
const slowList = { kind: 'slow', milliseconds: 300, method: 'GET', path: '/api/z-ave/credit-cards' };
/**
 * A query instead of a `get`, because several tests expect the field to be absent, and that must
 * give null instead of an error.
 */
const findNumber = () => screen.queryByLabelText(t('cardForm.labelNumber'));

test('nobody types a card while the saved one that will pay is still being looked up', async () => {
  await open();
  // What is known of the customer's cards is old: a payment has added them.
  const { uid } = useAuthStore.getState();
  // The key has to equal the one that the hook for the cards builds, with store 7 from `open`.
  // Otherwise the empty list would sit in the cache unread, and the test would prove nothing.
  phone.getCache().setQueryData([uid, 'duna-cards', { storeId: 7, chosenVendorId: '1' }], []);
  // Marks the empty list as stale, so that mounting the screens fetches it again while the old
  // answer is still at hand.
  await phone.getCache().invalidateQueries();
  await phone.demandFault(slowList);
  show();
  choose('duna');
  // Without this wait, the field could be missing merely because the lookup had not begun.
  await waitFor(() => expect(phone.getCache().isFetching()).toBeGreaterThan(0));
  expect(findNumber()).toBeNull();
  expect(await screen.findByText(/Visa 4111/)).toBeTruthy();
});

test('a card that is being typed stays, whatever is heard of saved ones', async () => {
  await open();
  // The list fails first, so there is no saved card to offer and the form opens for typing.
  await phone.demandFault({ ...slowList, kind: 'status', status: 400 });
  show();
  choose('duna');
  await phone.waitForQuiet();
  fireEvent.changeText(findNumber()!, '4000');
  // Takes the failure back before the slow answer is demanded, so that this time the list does
  // arrive, with two cards in it.
  await phone.control('faults', undefined, 'DELETE');
  await phone.demandFault(slowList);
  // `void` keeps act from waiting for the answer: the next steps must happen while the fetch is
  // running.
  act(() => void phone.getCache().refetchQueries());
  choose('duna');
  await waitFor(() => expect(phone.getCache().isFetching()).toBeGreaterThan(0));
  expect(findNumber()).toBeTruthy();
  await phone.waitForQuiet();
  // The form groups digits by four, so the typed 4000 is kept as "4000 " with a space. The same
  // value after the list has come shows that the form was not replaced.
  expect(findNumber()?.props.value).toBe('4000 ');
});

test('a list that comes late takes no provider back from whoever has gone over to cash', async () => {
  await open();
  moveToChile();
  await phone.demandFault({ ...slowList, path: '/api/payment-inscriptions/list/*' });
  show();
  choose('transbank');
  // The customer changes the method while the list is still on its way. Its late answer may
  // neither open the list nor select the provider again.
  act(() => usePaymentsStore.setState({ selectedPaymentMethodId: 1 }));
  await phone.waitForQuiet();
  expect(getOpenScreens()).not.toContain('CardList');
  expect(usePaymentsStore.getState().selectedPaymentProviderId).toBeUndefined();
});

test('a card with which somebody pays gives way to no saved one that is found later', async () => {
  await open();
  await phone.demandFault(slowList);
  show();
  choose('duna');
  const typed = { cardNumber: '3782 8224 6310 005' } as CardFormValues;
  // The typed card is set before the slow list answers. When the Visa and the MasterCard arrive,
  // the typed one must still be selected, and nothing may be left waiting.
  act(() => usePaymentsStore.getState().setSelectedCard({ typed, isInForm: true }));
  await phone.waitForQuiet();
  expect(usePaymentsStore.getState()).toMatchObject({ selectedCard: { typed }, isCardAwaited: false });
});

test('a card that was typed and one that is saved take turns', async () => {
  await open();
  show();
  choose('duna');
  await screen.findByText(/Visa 4111/);
  // The last four digits reach over a gap: "6310 005" ends in 0 and 005, which is shown as 0005.
  const typed = { cardNumber: '3782 8224 6310 005', cardType: 'amex', cvv: '1234' } as CardFormValues;
  act(() => usePaymentsStore.getState().setSelectedCard({ typed }));
  expect(screen.getByText(/Amex 3782 .* 0005/)).toBeTruthy();

  go('CardList', { paymentProviderId: deUna });
  fireEvent.press(await screen.findByRole('radio', { name: /5555/ }));
  // The whole path is compared, to show that the press has closed the list and opened nothing
  // else.
  await waitFor(() => expect(getOpenScreens()).toBe('TabNavigator > Checkout'));
  expect(getCard()).toBe('4444');
});

test('a new card pays only for whoever has waited for it', async () => {
  await open();
  act(() => {
    useStoresStore.setState({ selectedStore: { storeId: 7, address: 'Av. Central' } as never });
    useCheckoutStore.setState({ userFormValues: { phone: '0991234567' } as never });
  });
  show();
  choose('duna');
  await screen.findByText(/Visa 4111/);
  go('CardList', { paymentProviderId: deUna });
  go('NewCard');
  const answers = {
    'cardForm.labelNumber': '4000000000000002',
    'cardForm.labelDate': '0831',
    'cardForm.labelCode': '123',
    'cardForm.labelName': 'Ana Mora',
    'common.documentNumber': '1710034065001',
  } as const;
  for (const [label, text] of Object.entries(answers))
    fireEvent.changeText(await screen.findByLabelText(t(label as keyof typeof answers)), text);
  // The button becomes enabled only when the form accepts the answers, so finding it enabled is
  // also the sign that they are complete.
  const save = await screen.findByRole('button', { name: t('cards.save'), disabled: false });
  // Demanded this late so that it slows the saving of the card. The customer leaves the form
  // before the answer comes.
  await phone.demandFault({ ...slowList, method: 'POST' });
  fireEvent.press(save);
  act(() => navigationRef.goBack());
  expect(await screen.findByRole('radio', { name: /0002/ })).toBeTruthy();
  await phone.waitForQuiet();
  // The new card has reached the list, as the line with 0002 shows, but the Visa chosen before
  // still pays.
  expect(getCard()).toBe('1111');
});

test('a deleted card is forgotten wherever it would pay, but not before its provider agrees', async () => {
  const [visa] = await open();
  // The same card is remembered for two providers, though it will be deleted in the list of one.
  // Both memories have to be gone at the end.
  await rememberCard(deUna, visa);
  await rememberCard(deUnaV2, visa);
  show();
  choose('duna');
  await screen.findByText(/Visa 4111/);
  go('CardList', { paymentProviderId: deUna });
  await screen.findByRole('radio', { name: /4111/ });

  // `times: 1` spends the fault on the first attempt: that one fails with 409 and must change
  // nothing, and the second goes through.
  await phone.demandFault({ kind: 'status', status: 409, method: 'DELETE', times: 1 });
  // The first button belongs to the Visa, which was saved first.
  const remove = () => fireEvent.press(screen.getAllByRole('button', { name: t('common.delete') })[0]!);
  remove();
  await phone.waitForQuiet();
  expect(await screen.findByRole('radio', { name: /4111/ })).toBeTruthy();
  expect(getCard()).toBe('1111');

  remove();
  await waitFor(() => expect(getCard()).toBeUndefined());
  expect([await readRememberedCard(deUna), await readRememberedCard(deUnaV2)]).toEqual([
    undefined,
    undefined,
  ]);
});

test('what is heard of the customer later fills the form, but leaves their own words alone', async () => {
  await open();
  act(() => useStoresStore.setState({ selectedStore: undefined }));
  show();
  choose('duna');
  fireEvent.changeText(await screen.findByLabelText(t('cardForm.labelName')), 'Eva Leal');
  act(() =>
    useCheckoutStore.setState({
      userFormValues: { name: 'Ana', lastName: 'Mora', document: '1710034065', documentType: 'CI' } as never,
    }),
  );
  // The number of the document proves that the late data has reached the form. Checked without
  // this wait, the name would be unchanged for lack of any news.
  await waitFor(() =>
    expect(screen.getByLabelText(t('common.documentNumber')).props.value).toBe('1710034065'),
  );
  expect(screen.getByLabelText(t('cardForm.labelName')).props.value).toBe('Eva Leal');
});

/**
 * Tests further up call this too. That works because their bodies run after the whole module has
 * been evaluated.
 */
const moveToChile = () =>
  act(() => {
    useCountriesStore.getState().setSelectedCountry(CHILE);
    useAppParametersStore.setState({ appParametersIds: { vendorId: '7' } as never });
    useCheckoutStore.setState({ userFormValues: { email: 'ana@example.com' } as never });
  });

test('the page of an inscription that came too late is not shown while the next one begins', async () => {
  await open();
  await phone.enterAnonymously();
  moveToChile();
  // Stands in the store as if an earlier inscription had answered after its time. The page may
  // open, but with other data than this.
  const late = { tbkUser: 'late', tbkWebpayUrl: 'https://bank.example.com/late' };
  act(() => usePaymentsStore.setState({ transbankInscriptionInfo: late }));
  show();
  choose('transbank');
  await waitFor(() => expect(getOpenScreens()).toContain('Transbank'));
  expect(usePaymentsStore.getState().transbankInscriptionInfo).not.toEqual(late);
});

test('whoever chooses Transbank comes to the list of their cards, also when that is slow', async () => {
  await open();
  moveToChile();
  // The list takes 6000 ms and the wait below gives up after 4000, so the screen has to open
  // before the cards are known.
  await phone.demandFault({ ...slowList, path: '/api/payment-inscriptions/list/*', milliseconds: 6000 });
  show();
  choose('transbank');
  await waitFor(() => expect(getOpenScreens()).toContain('CardList'), { timeout: 4000 });
  // Removes the fault before the test ends, as its answer is still outstanding.
  await phone.control('faults', undefined, 'DELETE');
});

test('whoever has gone on to another screen is not taken away to Transbank', async () => {
  await open();
  await phone.enterAnonymously();
  moveToChile();
  show();
  await phone.demandFault({ ...slowList, method: 'POST', path: '/api/payment-inscriptions/create' });
  choose('transbank');
  go('NewCard');
  // Makes sure that the inscription was answered after the customer had moved on. Before that, the
  // absence of the Transbank screen would mean nothing.
  await waitFor(() => expect(usePaymentsStore.getState().transbankInscriptionInfo).toBeDefined());
  await phone.waitForQuiet();
  expect(getOpenScreens()).not.toContain('Transbank');
});

test('a card is in the list when the page that has inscribed it is gone, however it was left', async () => {
  await open();
  moveToChile();
  show();
  go('CardList', { paymentProviderId: transbank });
  await phone.waitForQuiet();
  fireEvent.press(screen.getByRole('button', { name: t('cards.add') }));
  await waitFor(() => expect(getOpenScreens()).toContain('Transbank'));
  const { tbkUser = '', tbkWebpayUrl } = usePaymentsStore.getState().transbankInscriptionInfo ?? {};
  // Finishes the inscription at the bank. The customer then leaves with "back" instead of being
  // sent on by the page, and the card must be listed all the same.
  await act(() => pressOnPage(tbkWebpayUrl, { TBK_TOKEN: tbkUser, card: '4111111111111111' }));
  act(() => navigationRef.goBack());
  expect(await screen.findByRole('radio', { name: /4111 .* 1111/ })).toBeTruthy();
});
