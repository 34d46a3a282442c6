/*
 * Places many orders in a row through the real usePlaceOrder hook while the back end is told to
 * fail at random. Each round brings a new or known customer, fills a cart, writes payment, address
 * and agreed total into the stores, orders some faults and presses until checkout is resolved.
 * Only then are the books compared: each customer's history against the totals agreed, and the
 * charges against the orders paid online. The rounds share one phone, one set of stores and one
 * row of dice, so they can't run side by side.
 */
import { moneyParameters, roundToCoin } from '@crunvo/products';
import { type Address, type BaseOrder, type CountryCode } from '@crunvo/records';
import { act } from '@testing-library/react-native';

import { PaymentMethodId } from '@/config/payments';
import { settings } from '@/config/settings';
import { startCart } from '@/features/cart/filledCart.fixture';
import { pressOnPage } from '@/features/payments/bankPage.fixture';
import { httpClient } from '@/platform/backEnd';
import { postShippingAddress } from '@/services/addresses/requests';
import { fetchOrderHistory } from '@/services/orders/requests';
import { fetchPaymentMethods } from '@/services/payments/requests';
import { fetchTransbankCards, registerTransbankCreditCard } from '@/services/payments/transbank/requests';
import { setUpPhone } from '@/services/phone.fixture';
import { postUser } from '@/services/users/requests';
import { type CardFormValues, type CheckoutState, useCheckoutStore } from '@/stores/useCheckoutStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { type SelectedCard, usePaymentsStore } from '@/stores/usePaymentsStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { useVendorsStore } from '@/stores/useVendorsStore';
import { getShoppingCartTotals } from '@/utils/cart';

import { getReceiver } from './describeOrder';
import { usePlaceOrder } from './usePlaceOrder';

jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());
jest.mock('@/analytics');
jest.mock('@/utils/notify');
// Shorter waits than a customer would bear, so that a run with many failing payments ends in time.
jest.mock('./pauses', () => ({
  pauses: {
    ...{ beforePayment: 0, beforeDetails: 0, afterCode: 0 },
    ...{ forUnclearPayment: 1500, forRefusal: 500, betweenLooks: 50 },
  },
}));
jest.mock('@/features/payments/visitProvider', () => ({
  // It has no limit of its own: a press that fails counts as not paid yet, and only an answer that
  // is ok ends the loop.
  visitProvider: async (route: string, url: string) => {
    // The customer presses until the page says that they have paid.
    for (let isDone = false; !isDone;)
      isDone = await mockPayAtBank(url).then(
        ({ ok }) => ok,
        () => false,
      );
    return route === 'PseWebView';
  },
}));
/**
 * Jest lifts the mocks above the imports and lets a factory use outer variables only if their
 * names begin with "mock". It is read when a page is visited, long after this line has run.
 */
const mockPayAtBank = (url: string) => pressOnPage(url, { choice: 'pay' });

/** `ORDERS=1000 npx jest --selectProjects app manyOrders` takes some minutes. */
const wanted = Number(process.env.ORDERS ?? 25);
const phone = setUpPhone(settings.API_URL);
const { CASH_ID, CARD_ID, DATAPHONE_ID, PSE_ID } = PaymentMethodId;

/** Who charges cards in each country, and the transfers of Colombia. */
const onlinePayments: Record<CountryCode, [methodId: number, providerId?: number][]> = {
  EC: [
    [CARD_ID, 34],
    [CARD_ID, 41],
    [CARD_ID, 4],
  ],
  CO: [[CARD_ID, 13], [PSE_ID]],
  CL: [[CARD_ID, 11]],
  AR: [[CARD_ID, 13]],
  VE: [[CARD_ID, 32]],
};

const typedCard: CardFormValues = {
  ...{
    cardNumber: '4111 1111 1111 1111',
    expirationDate: '08/31',
    expirationMonth: '08',
    expirationYear: '31',
  },
  ...{
    cvv: '123',
    cardType: 'visa',
    cardOwner: 'Ana Mora',
    cardDocumentType: 'CI',
    cardDocument: '1712345678',
  },
  ...{ saveEsitefCard: false, sameInfoInCard: true },
};

/** On the page of Transbank, which takes the number. */
async function inscribeCard(): Promise<SelectedCard | undefined> {
  // Only provider 11 leads here, which only Chilean carts get, and their customers are anonymous
  // in this test. The card is listed only after the page was pressed, so the order of these calls
  // matters.
  const inscription = { email: 'ana@example.com', isAnonymous: true, paymentMethodId: 11, vendorId: '7' };
  const { tbkUser, tbkWebpayUrl } = await registerTransbankCreditCard(inscription);
  await pressOnPage(tbkWebpayUrl, { TBK_TOKEN: tbkUser, card: '4111111111111111' });
  const [saved] = await fetchTransbankCards(11);
  return saved && { saved };
}

/** In milliseconds: the app's own, which only the faults are to try. */
const patience = 30_000;

let seed = 20_261_223;
/** The same dice in each run. */
const roll = (sides: number) => {
  // The product stays below 2^53, so it is exact, and the seed never becomes 0. The first roll
  // makes it 924436048, which is even: roll(2) gives 0 and the first customer has an account.
  seed = (seed * 48_271) % 2_147_483_647;
  return seed % sides;
};
/**
 * The list must not be empty: a roll of 0 sides is NaN, and the item would be undefined.
 */
const pick = <Item,>(items: readonly Item[]) => items[roll(items.length)] as Item;

/**
 * A path that stands here twice is drawn twice as often: 2 times in 10 instead of 1.
 */
const paths = [
  '/api/z-ave/order',
  '/api/z-ave/order',
  '/api/carts/validate',
  '/api/order/pending',
  '/v2/order/history',
  '/v2/order/*',
  // What takes money.
  '/api/z-ave/*order/pay',
  '/api/order/*',
  '/api/order/*',
  '*',
];
const faults = [
  { kind: 'late' },
  { kind: 'lose' },
  { kind: 'drop' },
  { kind: 'status', status: 500 },
  { kind: 'status', status: 504 },
  // Longer than the app's patience: the order is made when nobody listens any more.
  { kind: 'slow', milliseconds: 500 },
];

/**
 * The customers take turns on one phone, so enter is called again before each order and before
 * their history is read. The amounts in agreed are in cents.
 */
interface Customer {
  enter: () => void;
  isRegistered: boolean;
  /** What they have agreed to pay for each order. */
  agreed: number[];
}

async function arrive(number: number): Promise<Customer> {
  const isRegistered = roll(2) === 0;
  const enter = await (isRegistered ? phone.signUp(`ana${number}@example.com`) : phone.enterAnonymously());
  if (isRegistered)
    await postUser({ name: 'Ana', lastname: 'Mora', country: { id: 1, name: 'ECUADOR' } } as never);
  return { enter, isRegistered, agreed: [] };
}

/** The customer fills a cart and comes to the pay button. */
async function comeToCheckout({ isRegistered }: Customer): Promise<void> {
  // Whoever has an account was registered in Ecuador and stays there; the others may come back in
  // another country.
  const code = isRegistered ? 'EC' : pick(['EC', 'CO', 'CL', 'AR', 'VE'] as const);
  const cart = await startCart(code);
  await cart.add(pick([20, 24]), 3 + roll(3), roll(2) === 0);
  await cart.show();
  const { lat, lng } = useGeoStore.getState().selectedLocation ?? {};
  const { shoppingCart } = useShoppingCartStore.getState();
  const address = {
    ...{ nickname: 'HOME', default: true, mainStreet: 'Av. Central 12', number: 'N35' },
    ...{ secondaryStreet: '', reference: '', numberContactAddress: '0991234567', lat, lng },
    country: { id: 1, name: 'ECUADOR' },
  } as Address;
  // An account's order names its address by id, so that address is posted first; an anonymous
  // order carries the whole address. Either way it must be in the store before getReceiver() reads
  // it below.
  useShippingAddressStore.setState({
    selectedShippingAddress: isRegistered ? await postShippingAddress(address) : address,
  });

  // Half of the orders are paid online, with a provider where the country's list names one. The
  // rest are paid at the door and have none.
  const [methodId, providerId] = roll(2) ? pick(onlinePayments[code]) : [pick([CASH_ID, DATAPHONE_ID])];
  if (providerId === 34 || providerId === 41) await phone.control(`de-una/${providerId}`, undefined, 'PUT');
  const methods = await fetchPaymentMethods('1', useVendorsStore.getState().selectedVendorId);
  const tipAmount = methodId === CASH_ID ? 0 : pick([0, 1]);
  usePaymentsStore.setState({
    selectedPaymentMethodId: methodId,
    selectedPaymentProviderId: providerId,
    selectedCard: providerId === 11 ? await inscribeCard() : { typed: typedCard },
  });
  const total = getShoppingCartTotals(methodId, tipAmount, shoppingCart, methods, code) ?? 0;
  // First the reset, then the new values, or it would wipe them. If the last order's RESOLVED
  // stayed, the loop that presses would end before its first press.
  useCheckoutStore.getState().reset();
  useCheckoutStore.setState({
    tipAmount,
    pseFormValues: { financialInstitution: '1040' } as never,
    agreedStoreId: useStoresStore.getState().selectedStore?.storeId,
    agreedTotal: roundToCoin(total, moneyParameters[code].decimalPoints),
    agreedReceiver: getReceiver(),
    userFormValues: {
      ...{ name: 'Ana', lastName: 'Mora', email: 'ana@example.com', phone: '0991234567' },
      ...{ documentType: 'CI', document: '1712345678' },
    },
  });
}

const hasEnded = ({ step, placementFailure }: CheckoutState) => step === 'RESOLVED' || placementFailure;

const waitForEnd = () =>
  new Promise<void>((resolve) => {
    // A subscription tells of changes only, not of the state as it is, so it has to begin before
    // the press that it waits for.
    const end = useCheckoutStore.subscribe((state) => {
      if (!hasEnded(state)) return;
      end();
      resolve();
    });
  });

/**
 * Whole cents can be compared exactly: 4.35 * 100 is 434.99999999999994 and becomes 435.
 */
const readCents = ({ shoppingCart }: BaseOrder) => Math.round(shoppingCart.billTotal.total * 100);

test(
  `${wanted} orders through random faults: none is lost, none doubled, each costs what was agreed and is charged once`,
  async () => {
    settings.MERCADO_PAGO_API_URL = `${settings.API_URL}/mercado-pago/v1`;
    settings.MERCADO_PAGO_PUBLIC_KEY_CO = 'APP_USR-00000000-0000-0000-0000-000000000057';
    settings.MERCADO_PAGO_PUBLIC_KEY_AR = 'APP_USR-00000000-0000-0000-0000-000000000054';
    const customers: Customer[] = [];
    const seen = { faults: 0, presses: 0, newTotals: 0 };
    const screen = phone.show(usePlaceOrder, () => undefined);
    let paidOnline = 0;

    for (let number = 0; number < wanted; number++) {
      // The last round has left 400 ms here. Arriving and filling the cart are not on trial and
      // get the full time.
      httpClient.defaults.timeout = patience;
      const isKnown = customers.length > 0 && roll(2) === 0;
      const customer = isKnown ? pick(customers) : await act(() => arrive(number));
      if (!isKnown) customers.push(customer);
      act(() => customer.enter());
      await act(() => comeToCheckout(customer));

      // One time in ten a price changes after the total was agreed: to between 4.00 and 6.99 for
      // vendors 1 and 34, else to between 9000 and 9490. An order that holds the product can then
      // no longer cost what was agreed.
      if (roll(10) === 0) {
        const vendorId = Number(useVendorsStore.getState().selectedVendorId);
        const price = {
          price: vendorId === 1 || vendorId === 34 ? 4 + roll(300) / 100 : 9000 + roll(50) * 10,
        };
        await act(() => phone.control(`products/${vendorId * 1000 + 20}`, price, 'PUT'));
      }
      for (let count = roll(4); count > 0; count--) {
        await phone.demandFault({ ...pick(faults), path: pick(paths), times: 1 + roll(2) });
        seen.faults++;
      }
      // Less than the 500 ms of a slow answer, so that such a request is given up while the back
      // end still works on it.
      httpClient.defaults.timeout = 400;
      let agreed: number | undefined;
      // Presses 0 to 5 may meet faults, presses 6 to 11 meet none that were ordered, and a
      // thirteenth fails the test.
      for (let press = 0; useCheckoutStore.getState().step !== 'RESOLVED'; press++) {
        if (press === 12) throw new Error(`Order ${number} can't be placed`);
        // Nobody has to try more often than a few times.
        if (press === 6) await phone.control('faults', undefined, 'DELETE');
        // The total is read before each press, as a failed one may have led to a new total. What
        // remains after the loop is the total of the press that went through.
        const before = agreed;
        agreed = useCheckoutStore.getState().agreedTotal;
        if (before !== undefined && before !== agreed) seen.newTotals++;
        seen.presses++;
        await act(async () => {
          const end = waitForEnd();
          // Twice in a row, like an impatient finger: a second order would show up in the history
          // below.
          screen.hooks().placeOrder();
          screen.hooks().placeOrder();
          await end;
        });
      }
      customer.agreed.push(Math.round((agreed ?? 0) * 100));
      const { selectedPaymentMethodId: methodId } = usePaymentsStore.getState();
      if (methodId === CARD_ID || methodId === PSE_ID) paidOnline++;
      // A fault that wasn't used up would otherwise hit the next customer's arrival.
      await phone.control('faults', undefined, 'DELETE');
    }

    httpClient.defaults.timeout = patience;
    // What was made too late is there by now.
    await new Promise((resolve) => setTimeout(resolve, 1000));
    // Sorted, because the history needn't come in the order of placing. The lists must also be
    // equally long, so a lost order shows as well as a doubled one.
    const sort = (amounts: number[]) => amounts.sort((one, other) => one - other);
    for (const customer of customers) {
      act(() => customer.enter());
      const orders = await act(() => fetchOrderHistory({ size: 1000 }));
      expect(sort(orders.map(readCents))).toEqual(sort(customer.agreed));
    }
    const book = (await phone.control('charges', undefined, 'GET')) as { kind: string; orderId: number }[];
    const charged = book.filter(({ kind }) => kind === 'charge').map(({ orderId }) => orderId);
    // With three orders paid online and one of them charged twice this would be [3, 4] instead of
    // [3, 3]; a charge that is missing lowers the first number too.
    expect([new Set(charged).size, charged.length]).toEqual([paidOnline, paidOnline]);
    if (wanted > 100) console.log(`${wanted} orders of ${customers.length} customers`, seen);
  },
  30 * 60_000,
);
