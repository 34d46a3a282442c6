/*
 * Places orders through the real hook against a sandbox, and checks how an attempt ends, how many
 * orders and charges it leaves, and whether a card is kept. A test first brings a customer to the
 * pay button, then demands faults or changes a store, a price or the clock, presses, and reads the
 * outcome from the checkout store. That store, the cart and the selected payment live outside the
 * tests, so every test begins by filling them anew. Faults with a count end by themselves; those
 * without one go on until they are ended.
 */
import { type CartProduct, type CartStore, type Store } from '@crunvo/records';
import { act, waitFor } from '@testing-library/react-native';

import { CONSTANTS } from '@/config/constants';
import { PICK_UP } from '@/config/services';
import { settings } from '@/config/settings';
import { startCart } from '@/features/cart/filledCart.fixture';
import { ForgetOneTimeCard } from '@/features/payments/ForgetOneTimeCard';
import { t } from '@/i18n';
import { useListenCatalogue } from '@/listeners/useListenCatalogue';
import { httpClient } from '@/platform/backEnd';
import { deleteShoppingCart, updateShoppingCart } from '@/platform/cartEngine';
import { removeText } from '@/platform/storage';
import { locateOwnCart } from '@/services/cart/ownCart';
import { fetchOrderHistory } from '@/services/orders/requests';
import { isKnownAsUnpaid } from '@/services/orders/unpaidOrders';
import { fetchDunaCards } from '@/services/payments/deUna/requests';
import { setUpPhone } from '@/services/phone.fixture';
import { fetchNearbyStores } from '@/services/stores/requests';
import { useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { getShoppingCartTotals } from '@/utils/cart';
import { pause } from '@/utils/waiting';

import { useCheckoutTotals } from '../useCheckoutTotals';
import { getReceiver } from './describeOrder';
import { pauses } from './pauses';
import { usePlaceOrder } from './usePlaceOrder';
import { openOrder } from './waysOut';

// Jest lifts these mocks above the imports, so the settings already point at the sandbox when the
// phone is set up from API_URL below.
jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());
jest.mock('@/analytics');
// Waits shrink from seconds to milliseconds, but leave enough room where it matters: 300 with
// looks 20 apart allow about fifteen looks at an unclear payment.
jest.mock('./pauses', () => ({
  pauses: {
    ...{ beforePayment: 1, beforeDetails: 1, afterCode: 1 },
    ...{ forUnclearPayment: 300, forRefusal: 300, betweenLooks: 20 },
  },
}));

jest.mock('./waysOut');

const phone = setUpPhone(settings.API_URL);
/**
 * The routes that control the dish put 10 in front of this number, so the burger is products/1020
 * there.
 */
const burger = 20;
const cash = 1;

/** A customer without an account who has come to the pay button with a burger, and pays in cash. */
async function comeToCheckout() {
  await phone.enterAnonymously();
  const cart = await act(() => startCart());
  await act(async () => {
    await cart.add(burger);
    await cart.show();
  });
  // Read only after the cart has been shown, since the agreed total and the address below are both
  // taken from this copy.
  const { shoppingCart } = useShoppingCartStore.getState();
  act(() => {
    useCheckoutStore.getState().reset();
    usePaymentsStore.getState().reset();
    usePaymentsStore.setState({ selectedPaymentMethodId: cash });
    useShippingAddressStore.setState({
      selectedShippingAddress: {
        mainStreet: 'Av. Central 12',
        lat: shoppingCart?.latitude,
        lng: shoppingCart?.longitude,
      } as never,
    });
    // These agreements match what a placement finds by itself. Were one of them different, the
    // first press would only report a change instead of ordering.
    useCheckoutStore.setState({
      agreedStoreId: useStoresStore.getState().selectedStore?.storeId,
      agreedTotal: getShoppingCartTotals(cash, 0, shoppingCart, [{ id: cash, name: '', methods: [] }]),
      agreedReceiver: getReceiver(),
      userFormValues: {
        name: 'Ana',
        lastName: 'Mora',
        email: 'ana@example.com',
        phone: '0991234567',
        documentType: 'CI',
        document: '1712345678',
      },
    });
  });
  const screen = phone.show(usePlaceOrder, () => undefined);
  return { cart, press: () => act(() => screen.hooks().placeOrder()) };
}

const send = jest.spyOn(httpClient, 'request');
/**
 * Only this exact address counts, so an order that is to be paid by card, which takes the v2
 * address, is not among them.
 */
const countSent = () => send.mock.calls.filter(([{ url }]) => url === 'api/z-ave/order').length;
beforeEach(() => {
  send.mockClear();
  jest.mocked(openOrder).mockClear();
  // The next world gives the same numbers to its orders.
  return removeText(CONSTANTS.STORAGE.UNPAID_ORDERS);
});

const countOrders = async () => (await act(() => fetchOrderHistory({}))).length;

/** How the running placement ends: "RESOLVED", or the code and message of its failure. */
async function findOutcome(): Promise<string> {
  // A failure is looked at before the step, and while there is neither, undefined keeps the wait
  // going. A failure with an empty code leaves only its message, because the trim removes the
  // space in front.
  const read = () => {
    const { step, placementFailure } = useCheckoutStore.getState();
    if (placementFailure) return `${placementFailure.code} ${placementFailure.message}`.trim();
    return step === 'RESOLVED' ? step : undefined;
  };
  await waitFor(() => expect(read()).toBeDefined(), { timeout: 10_000 });
  return read() ?? '';
}

const notCreated = t('purchaseState.errors.orderCreationError');
const orders = '/api/z-ave/order';
const endFaults = () => act(() => phone.control('faults', undefined, 'DELETE'));

// In both cases the order is made and only the answer goes missing, so the placement must find it
// in the records and not send a second one.
test.each([
  ['the gateway gives up', 'late'],
  ['the connection breaks', 'lose'],
])('an order that exists is a success, although %s before anybody says so', async (_name, kind) => {
  const { press } = await comeToCheckout();
  await act(() => phone.demandFault({ kind, path: orders, times: 1 }));
  press();
  expect(await findOutcome()).toBe('RESOLVED');
  expect(await countOrders()).toBe(1);
});

// Here no order was made. Both faults end as 504, even the dropped connection that never had a
// status, and the second press succeeds because the fault counts only once.
test.each([
  ['the gateway is too late', { kind: 'status', status: 504 }],
  ['the connection is gone', { kind: 'drop' }],
])('an order that does not exist because %s can be placed by trying again', async (_name, fault) => {
  const { press } = await comeToCheckout();
  await act(() => phone.demandFault({ ...fault, path: orders, times: 1 }));
  press();
  expect(await findOutcome()).toBe(`504 ${notCreated}`);
  expect(await countOrders()).toBe(0);
  press();
  expect(await findOutcome()).toBe('RESOLVED');
  expect(await countOrders()).toBe(1);
});

// Neither fault has a count, so both outlast the second press, which must fail without sending.
// Once they end, the third press finds the order even though the cart is gone from the phone: one
// request and one order for three presses.
test('nothing is sent as long as nobody can say what became of the cart, not even when it has gone', async () => {
  const { press } = await comeToCheckout();
  await act(() => phone.demandFault({ kind: 'late', path: orders }));
  await act(() => phone.demandFault({ kind: 'status', status: 503, path: '/v2/order/history' }));
  press();
  expect(await findOutcome()).toBe(`504 ${notCreated}`);
  press();
  expect(await findOutcome()).toBe(`504 ${notCreated}`);

  await endFaults();
  act(() => useShoppingCartStore.setState({ shoppingCart: undefined }));
  press();
  expect(await findOutcome()).toBe('RESOLVED');
  expect([countSent(), await countOrders()]).toEqual([1, 1]);
});

test('an order that is cooked for cash is not charged to the card that its customer has chosen since', async () => {
  const { press } = await comeToCheckout();
  await act(() => phone.demandFault({ kind: 'lose', path: orders, times: 1 }));
  await act(() => phone.demandFault({ kind: 'status', status: 503, path: '/v2/order/history' }));
  press();
  expect(await findOutcome()).toBe(`504 ${notCreated}`);
  await endFaults();
  act(() => useShoppingCartStore.setState({ shoppingCart: undefined }));
  // The card comes after the order for cash was sent, so the total must stay the agreed one and
  // the order must not be listed as unpaid.
  typeCard('4111 1111 1111 1111');
  const { hooks } = phone.show(useCheckoutTotals, () => undefined);
  expect(hooks().total).toBe(useCheckoutStore.getState().agreedTotal);
  press();
  expect(await findOutcome()).toBe('RESOLVED');
  const { placedOrder } = useCheckoutStore.getState();
  expect(await isKnownAsUnpaid(placedOrder!.id)).toBe(false);
});

test.each([
  ['opens for whoever has got an account meanwhile', true, 1],
  ['stays closed for the next customer', false, 0],
])('the page of an order that has succeeded %s', async (_name, isSame, count) => {
  const { press } = await comeToCheckout();
  const { uid } = useAuthStore.getState();
  // The usual millisecond would be over before the account can change. With 200 the change falls
  // into the wait, and the 400 below let it run out before the calls are counted.
  const opening = jest.replaceProperty(pauses, 'beforeDetails', 200);
  press();
  expect(await findOutcome()).toBe('RESOLVED');
  act(() => useAuthStore.setState({ uid: 'eva', anonymousUid: isSame ? uid : undefined }));
  await act(() => pause(400));
  expect(openOrder).toHaveBeenCalledTimes(count);
  opening.restore();
});

test('two taps are one order', async () => {
  const { press } = await comeToCheckout();
  press();
  press();
  expect(await findOutcome()).toBe('RESOLVED');
  expect(countSent()).toBe(1);
});

test('a new price is told before anything is sent, and agreed to by trying again', async () => {
  const { press } = await comeToCheckout();
  const { agreedTotal } = useCheckoutStore.getState();
  await act(() => phone.control(`products/10${burger}`, { price: 9 }, 'PUT'));
  press();
  const outcome = await findOutcome();
  const { agreedTotal: newTotal = 0 } = useCheckoutStore.getState();
  // The refusal has already stored the new total as the agreed one, which is why the second press
  // goes through without any further step.
  expect(newTotal).toBeGreaterThan(agreedTotal ?? 0);
  expect(outcome).toContain(newTotal.toFixed(2));
  expect(await countOrders()).toBe(0);

  press();
  expect(await findOutcome()).toBe('RESOLVED');
  const [order] = await act(() => fetchOrderHistory({}));
  expect(order?.shoppingCart.billTotal.total).toBe(newTotal);
});

test('a way to pay that nobody takes money for starts nothing', async () => {
  const { press } = await comeToCheckout();
  // Nothing takes this id: it has no handler and is not paid at the door, so the placement ends
  // with a message that has no code.
  act(() => usePaymentsStore.setState({ selectedPaymentMethodId: 11 }));
  press();
  expect(await findOutcome()).toBe(t('errors.paymentMethodNotAccepted'));
});

/** The same customer pays with a card of DeUna. */
async function comeWithCard(cardNumber: string) {
  const { press } = await comeToCheckout();
  typeCard(cardNumber);
  return { press };
}

/**
 * A card that was only typed, not yet registered. The const stands below some tests that use it,
 * which works because their bodies run after the whole module has loaded.
 */
const typeCard = (cardNumber: string) =>
  act(() => {
    const typed = {
      ...{ cardNumber, expirationDate: '08/31', expirationMonth: '08', expirationYear: '31', cvv: '123' },
      ...{ cardType: 'visa', cardOwner: 'Ana Mora', cardDocumentType: 'CI', cardDocument: '1712345678' },
      ...{ saveEsitefCard: false, sameInfoInCard: true },
    };
    usePaymentsStore.setState({
      selectedPaymentMethodId: 2,
      selectedPaymentProviderId: 41,
      selectedCard: { typed },
    });
  });

/** What the open app does beside all screens. */
const watchCards = () => phone.show(ForgetOneTimeCard, () => undefined);
const countCards = async () => (await act(() => fetchDunaCards(1))).length;
const expectNoCard = () => waitFor(async () => expect(await countCards()).toBe(0), { timeout: 5000 });

const readCharges = async () => {
  const book = (await act(() => phone.control('charges', undefined, 'GET'))) as {
    id: number;
    orderId: number;
    status: string;
  }[];
  // Charges of other orders are left out, so this must be read while the checkout store still
  // names the order in question.
  return book.filter(({ orderId }) => orderId === useCheckoutStore.getState().currentOrderId);
};
const paymentError = t('purchaseState.errors.paymentMethodError');

test('a charge of which nobody hears again is not made twice', async () => {
  const { press } = await comeWithCard('4111 1111 1111 1111');
  await act(() => phone.demandFault({ kind: 'lose', path: '/api/z-ave/v2/order/pay', times: 1 }));
  // The lost answer hides the charge, and the 503 hides the records that could tell of it. When
  // the records answer again, the second press learns that the order is paid and charges nothing.
  await act(() => phone.demandFault({ kind: 'status', status: 503, path: '/v2/order/*' }));
  press();
  expect(await findOutcome()).toBe(`504 ${paymentError}`);
  await endFaults();
  press();
  expect(await findOutcome()).toBe('RESOLVED');
  expect(await readCharges()).toHaveLength(1);
});

test('whoever goes back from the code of the bank can pay with the same card all the same', async () => {
  const { press } = await comeWithCard('4000 0000 0000 3220');
  watchCards();
  const codeWanted = `COMPLETE-ORDER-WITH-OTP ${paymentError}`;
  press();
  expect(await findOutcome()).toBe(codeWanted);
  // Closing the question is what going back amounts to. The second press asks for a code again
  // with the same card, and the single card afterwards shows that it was not registered twice.
  act(() => useCheckoutStore.getState().setPaymentQuestion(undefined));
  press();
  expect(await findOutcome()).toBe(codeWanted);
  expect(await countCards()).toBe(1);
  act(() => useCheckoutStore.getState().setPaymentQuestion(undefined));
  await expectNoCard();
});

test.each([
  ['has paid', '4111 1111 1111 1111', undefined],
  ['has paid, though the answer got lost', '4111 1111 1111 1111', '/api/z-ave/v2/order/pay'],
  ['was refused', '4000 0000 0000 0002', undefined],
  ['was registered, though the answer got lost', '4111 1111 1111 1111', '/api/z-ave/credit-cards'],
])('the card of a stranger is forgotten once it %s', async (_name, cardNumber, path) => {
  const { press } = await comeWithCard(cardNumber);
  watchCards();
  // Naming the method keeps the fault to the POST, so other requests to the same address go on as
  // usual.
  if (path) await act(() => phone.demandFault({ kind: 'lose', method: 'POST', path, times: 1 }));
  press();
  await findOutcome();
  await expectNoCard();
});

test('a card is kept as long as a bank may pay with it, and forgotten when the app is open again', async () => {
  const { press } = await comeWithCard('4000 0000 0000 0077');
  const { unmount } = watchCards();
  press();
  expect(await findOutcome()).toBe('RESOLVED');
  // The placement is resolved while the bank still decides, so quiet must come before the count: a
  // card forgotten by mistake would be gone only after its request has ended.
  await phone.waitForQuiet();
  expect(await countCards()).toBe(1);

  unmount();
  const [charge] = await readCharges();
  await act(() => phone.control(`charges/${charge?.id}/refuse`));
  // The first attempt to delete fails, and the card is still there. Only the next mount, which
  // stands for another opening of the app, gets rid of it.
  await act(() => phone.demandFault({ kind: 'status', method: 'DELETE', times: 1 }));
  const isDeleting = expect.objectContaining({ method: 'DELETE' });
  const later = watchCards();
  await waitFor(() => expect(send).toHaveBeenCalledWith(isDeleting));
  await phone.waitForQuiet();
  expect(await countCards()).toBe(1);
  later.unmount();
  watchCards();
  await expectNoCard();
});

/** The customer opens the app anew, and comes to the same button. */
const restart = () =>
  act(() => {
    // Only these four values are carried over the reset. They let the next press go through
    // without stopping at a change that the customer would have to agree to again.
    const { agreedStoreId, agreedTotal, agreedReceiver, userFormValues } = useCheckoutStore.getState();
    useCheckoutStore.getState().reset();
    useCheckoutStore.setState({ agreedStoreId, agreedTotal, agreedReceiver, userFormValues });
  });

test.each([
  ['was refused', '4000 0000 0000 0002', `rejected ${paymentError}`],
  ['could not even be registered', '3530 1113 3330 0000', paymentError],
  ['wants a code that never comes', '4000 0000 0000 3220', `COMPLETE-ORDER-WITH-OTP ${paymentError}`],
])(
  'whoever has a card that %s can pay in cash, also after a restart, though nobody validates it',
  async (_name, card, expected) => {
    const { press } = await comeWithCard(card);
    // The missing validation must not stand in the way: with the 404 in place until the end, the
    // payment in cash still has to make the order succeed.
    await act(() => phone.demandFault({ kind: 'status', status: 404, path: '/api/order/*/validatePayment' }));
    press();
    expect(await findOutcome()).toBe(expected);
    restart();
    act(() => usePaymentsStore.setState({ selectedPaymentMethodId: cash }));
    press();
    expect(await findOutcome()).toBe('RESOLVED');
    await endFaults();
  },
);

const moveNextDoor = () =>
  useShippingAddressStore.setState(({ selectedShippingAddress: address }) => ({
    selectedShippingAddress: { ...address, mainStreet: 'Av. Shyris 7' } as never,
  }));

test.each([
  ['goes to another door', moveNextDoor],
  [
    'names somebody else on its invoice',
    () => useBillingDataStore.setState({ selectedBillingData: { document: '1790012345001' } as never }),
  ],
])('no order %s unasked, whatever another phone has changed', async (_name, change) => {
  const { press } = await comeToCheckout();
  // The receiver was read before the form values were stored, so the document of the form is put
  // into the agreement here. Then each row changes just one thing, the street or the document.
  act(() =>
    useCheckoutStore.setState(({ agreedReceiver }) => ({
      agreedReceiver: { ...agreedReceiver!, document: '1712345678' },
    })),
  );
  act(change);
  press();
  expect(await findOutcome()).toBe(t('purchaseState.errors.receiverHasChanged'));
  expect(await countOrders()).toBe(0);
  press();
  expect(await findOutcome()).toBe('RESOLVED');
});

test('a card order that nobody has heard of can be paid in cash at once, though nobody validates it', async () => {
  const { press } = await comeWithCard('4111 1111 1111 1111');
  await act(() => phone.demandFault({ kind: 'status', status: 404, path: '/api/order/*/validatePayment' }));
  // Card orders go to the v2 address, so what gets lost is the answer to the order itself, before
  // any payment was tried.
  await act(() => phone.demandFault({ kind: 'lose', path: '/api/z-ave/v2/order', times: 1 }));
  press();
  expect(await findOutcome()).toBe(`504 ${notCreated}`);
  act(() => usePaymentsStore.setState({ selectedPaymentMethodId: cash }));
  press();
  expect(await findOutcome()).toBe('RESOLVED');
  await endFaults();
});

test('after a refusal, the same order is paid by trying again, but a new address makes a new order', async () => {
  const { press } = await comeWithCard('4000 0000 0000 0002');
  press();
  expect(await findOutcome()).toBe(`rejected ${paymentError}`);
  const { currentOrderId: first } = useCheckoutStore.getState();
  press();
  expect(await findOutcome()).toBe(`rejected ${paymentError}`);
  expect(useCheckoutStore.getState().currentOrderId).toBe(first);

  // The new receiver is agreed to along with the move. Otherwise the press would stop at the
  // changed receiver and never come to the order that is compared here.
  act(() => {
    moveNextDoor();
    useCheckoutStore.getState().setAgreedReceiver(getReceiver());
  });
  press();
  expect(await findOutcome()).toBe(`rejected ${paymentError}`);
  expect(useCheckoutStore.getState().currentOrderId).not.toBe(first);
});

test.each([
  ['the same restaurant', 0.01],
  ['the restaurant that serves it', 0.07],
])('whoever changes the address at checkout is served there by %s', async (_name, north) => {
  const { press } = await comeToCheckout();
  const { lat = 0, lng = 0 } = useGeoStore.getState().selectedLocation ?? {};
  const address = { mainStreet: 'Av. Shyris 7', lat: lat + north, lng };
  // Its kitchen rests in the afternoon.
  await act(() => phone.control('restaurants/104', { isOpen: true }, 'PUT'));
  // The first store in the answer is taken as the one that serves the door, and the order must
  // come from it in the end.
  const [store] = await act(() => fetchNearbyStores('1', address.lat, lng, '1'));
  act(() => {
    useShippingAddressStore.setState({ selectedShippingAddress: address as never });
    useGeoStore.setState({ selectedLocation: address as never });
    useStoresStore.setState({ selectedStore: store });
    useCheckoutStore.getState().setAgreedReceiver(getReceiver());
  });
  press();
  expect(await findOutcome()).toContain(useCheckoutStore.getState().agreedTotal?.toFixed(2));
  press();
  expect(await findOutcome()).toBe('RESOLVED');
  const [order] = await act(() => fetchOrderHistory({}));
  expect(order?.shoppingCart.stores[0]?.storeId).toBe(store?.storeId);
});

/** Presses, and has something happen when the order has been checked, but not sent. */
async function pressAndThen(press: () => void, happen: () => unknown) {
  // The slow answer holds the placement for 400 milliseconds at the look for waiting orders. That
  // step follows the check and precedes the sending, so whatever happens now is not seen by that
  // check.
  await act(() =>
    phone.demandFault({ kind: 'slow', milliseconds: 400, path: '/api/order/pending', times: 1 }),
  );
  press();
  await waitFor(() => expect(useCheckoutStore.getState().step).toBe('VERIFY_INCOMPLETE_ORDERS'));
  await act(async () => happen());
}

const here = () => useStoresStore.getState().selectedStore?.storeId;

test.each([
  [
    'the restaurant closes before it is checked',
    'restaurants',
    'isOpen',
    'errors.storeClosedPurchase',
    false,
  ],
  [
    'the restaurant closes just before it is sent',
    'restaurants',
    'isOpen',
    'errors.storeClosedPurchase',
    true,
  ],
  ['the dish is sold out', 'products', 'available', 'errors.productMustBeDeleted', false],
] as const)('an order is refused with the reason: %s', async (_name, kind, state, reason, isLate) => {
  const { press } = await comeToCheckout();
  const path = `${kind}/${kind === 'products' ? `10${burger}` : here()}`;
  const close = () => phone.control(path, { [state]: false }, 'PUT');
  // A late closing slips past the check before the order, so its reason can only come from the
  // second check that follows a refusal. An early one is found by the first check.
  if (isLate) await pressAndThen(press, close);
  else {
    await act(close);
    press();
  }
  expect(await findOutcome()).toContain(t(reason));
  await act(() => phone.control(path, { [state]: true }, 'PUT'));
  press();
  expect(await findOutcome()).toBe('RESOLVED');
});

/** Another restaurant that the customer could have chosen. */
async function findOther(catalogueId = '1'): Promise<Store> {
  const { lat = 0, lng = 0 } = useGeoStore.getState().selectedLocation ?? {};
  await act(() => phone.control('restaurants/104', { isOpen: true }, 'PUT'));
  const stores = await act(() => fetchNearbyStores('1', lat + 0.07, lng, catalogueId));
  return stores.find(({ storeId }) => storeId !== here())!;
}
const readKitchen = async () => (await act(() => fetchOrderHistory({})))[0]?.shoppingCart.stores[0]?.storeId;

test('nobody picks up in another restaurant unasked, not even at the same price', async () => {
  const { press } = await comeToCheckout();
  act(() => {
    useCataloguesStore.getState().setSelectedCatalogue(PICK_UP);
    useCheckoutStore.getState().setAgreedReceiver(getReceiver());
  });
  press();
  // The change to picking up alters the total, and this press settles that. The next one then
  // stops for the restaurant alone.
  expect(await findOutcome()).toContain(t('purchaseState.errors.totalHasChanged', { total: '' }));

  const other = await findOther('3');
  act(() => useStoresStore.setState({ selectedStore: other }));
  press();
  expect(await findOutcome()).toContain(other.storeName);
  const { changedInfo } = useCheckoutStore.getState();
  expect(changedInfo?.find(({ icon }) => icon === 'store')?.title).toBe(other.storeName);
  expect(await countOrders()).toBe(0);
  press();
  expect(await findOutcome()).toBe('RESOLVED');
  expect(await readKitchen()).toBe(other.storeId);
});

test('an order that a new price makes too small says so', async () => {
  const { press } = await comeToCheckout();
  await act(() => phone.control(`products/10${burger}`, { price: 0.5 }, 'PUT'));
  press();
  // This press only tells the new total and takes it as agreed. The minimum amount comes up at the
  // second one.
  await findOutcome();
  press();
  expect(await findOutcome()).toContain(t('errors.minOrderAmount'));
  await act(() => phone.control(`products/10${burger}`, { price: 9 }, 'PUT'));
});

test('whoever comes back to an order after its hour reads that it is too late for it', async () => {
  const { press } = await comeToCheckout();
  act(() => {
    useCataloguesStore.getState().setSelectedCatalogue(PICK_UP);
    useCheckoutStore.setState({
      selectedSchedule: CONSTANTS.TESSAL.SCHEDULES[1],
      selectedPickupTime: new Date(Date.now() - 10 * 3_600_000).toISOString(),
    });
  });
  press();
  await findOutcome();
  press();
  expect(await findOutcome()).toBe(t('errors.verifyYourTime'));
});

test('a restaurant selected while an order is sent cooks only what comes after it', async () => {
  const { cart, press } = await comeToCheckout();
  phone.show(useListenCatalogue, () => undefined);
  const [first, other] = [here(), await findOther()];
  const choose = () => useStoresStore.setState({ selectedStore: other });
  await act(() => phone.demandFault({ kind: 'drop', path: orders, times: 1 }));
  // The restaurant changes between check and sending. After the dropped order, the cart moves to
  // the new restaurant; when the order succeeds, it is still cooked by the first one, because the
  // checked cart is what is sent.
  await pressAndThen(press, choose);
  expect(await findOutcome()).toBe(`504 ${notCreated}`);
  const readStores = async () => Object.keys((await cart.read()).stores);
  await waitFor(async () => expect(await readStores()).toEqual([String(other.storeId)]));

  await comeToCheckout();
  await pressAndThen(press, choose);
  expect(await findOutcome()).toBe('RESOLVED');
  expect(await readKitchen()).toBe(first);
});

test.each([
  ['ordered', () => deleteShoppingCart(locateOwnCart())],
  ['emptied', () => updateShoppingCart((cart) => ({ ...cart, stores: {} }), locateOwnCart())],
])('whoever pays for a cart that another phone has %s reads that it is empty', async (_name, change) => {
  const { press } = await comeToCheckout();
  await act(change);
  press();
  expect(await findOutcome()).toBe(t('shoppingCart.emptyCart'));
});

test('a meal that another phone has changed is not ordered unseen, although it costs the same', async () => {
  const { cart, press } = await comeToCheckout();
  // The new wish leaves the price alone, so the total cannot give the change away; what differs is
  // the hash and the comment. The line is stored under its new hash as the only product.
  const changeWish = (line: CartProduct) => ({ ...line, hash: 'plain', comment: 'Sin cebolla' });
  await act(() =>
    updateShoppingCart(({ stores, ...rest }) => {
      const [[id, store]] = Object.entries(stores) as [[string, CartStore]];
      const plain = changeWish(Object.values(store.products)[0]!);
      return { ...rest, stores: { [id]: { ...store, products: { plain } } } };
    }, locateOwnCart()),
  );
  press();
  expect(await findOutcome()).toBe(t('shoppingCart.hasChanged'));
  await act(cart.show);
  press();
  expect(await findOutcome()).toBe('RESOLVED');
});

const { now } = Date;
// Put back after every test, even one that failed, or the shifted clock would reach the next.
afterEach(() => void (Date.now = now));

test.each([
  ['one dinner that a bank still looks at is not charged again', 0, 1],
  ['after ten minutes without an answer, dinner can be ordered anew', 11, 2],
])('%s', async (_name, minutes, orders) => {
  const pending = '4000 0000 0000 0077';
  const { press } = await comeWithCard(pending);
  press();
  expect(await findOutcome()).toBe('RESOLVED');
  await waitFor(() => expect(openOrder).toHaveBeenCalledTimes(1));

  // The clock is moved ahead, not stopped: eleven minutes add 660,000 milliseconds to a time that
  // goes on running, so waits still end.
  Date.now = () => now() + minutes * 60_000;
  typeCard(pending);
  press();
  await waitFor(() => expect(openOrder).toHaveBeenCalledTimes(2), { timeout: 10_000 });
  // Both presses open a page, so the count of different orders tells the rows apart: one if the
  // same order was opened twice, two if a new one was made.
  expect(new Set(jest.mocked(openOrder).mock.calls.flat()).size).toBe(orders);
  // The charges are those of the latest order alone, hence one in both rows.
  expect(await readCharges()).toHaveLength(1);
});
