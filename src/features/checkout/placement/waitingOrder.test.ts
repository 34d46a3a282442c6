/*
 * Checks what findWaitingOrder says about an order after its customer has pressed something on a
 * bank's page. Each test orders, presses a choice, may replace the sandbox's answers with faults,
 * and lets look put the outcome into words.
 */
import { act } from '@testing-library/react-native';

import { DELIVERY, PICK_UP } from '@/config/services';
import { settings } from '@/config/settings';
import { startCart } from '@/features/cart/filledCart.fixture';
import { pressOnPage } from '@/features/payments/bankPage.fixture';
import { findWaitingOrder, OrderBeingPaid } from '@/services/orders/findWaitingOrder';
import { fetchIncompleteOrders, fetchOrderDetails } from '@/services/orders/requests';
import { setUpPhone } from '@/services/phone.fixture';
import { useCataloguesStore } from '@/stores/useCataloguesStore';

// Jest lifts this call above the imports, so settings.API_URL below already comes from the
// sandbox's settings. The factory loads its fixture with requireActual, since it runs before the
// imports are there.
jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());

const phone = setUpPhone(settings.API_URL);
const placeToPay = 4;
const validation = '/api/order/*/validatePayment';
// Without this, a fault demanded for one row would still answer in the next.
afterEach(() => phone.control('faults', undefined, 'DELETE'));

/** Somebody has ordered dinner to their door, and chosen this on the page of a bank. */
async function orderAndChoose(choice: string): Promise<number> {
  await phone.enterAnonymously();
  const cart = await startCart();
  await cart.add(20, 3);
  const { id, shoppingCart } = await cart.order(placeToPay);
  await pressOnPage(shoppingCart.paidPaymentMethods?.[0]?.lastRetry.process_url, { choice });
  return id;
}

/**
 * An order with another id, or no order, counts as 'none'; a rejection counts as 'is being paid'
 * only if it names this very order, and otherwise as 'unknown'.
 */
const look = (id: number) =>
  findWaitingOrder().then(
    (order) => (order?.id === id ? 'can be paid anew' : 'none'),
    (error) => (error instanceof OrderBeingPaid && error.orderId === id ? 'is being paid' : 'unknown'),
  );

/**
 * 'tells' has no entry, so no fault is demanded and the sandbox itself answers.
 */
const answers: Record<string, object | undefined> = {
  'has no record of it': { status: 200, body: { data: [] } },
  'wants to hear nothing of it': { status: 404 },
  'is silent': { status: 503 },
};

test.each([
  ['refuse', 'tells', 'can be paid anew'],
  ['leave', 'tells', 'can be paid anew'],
  ['late', 'tells', 'is being paid'],
  // The order's own record knows.
  ['late', 'has no record of it', 'is being paid'],
  ['refuse', 'wants to hear nothing of it', 'can be paid anew'],
  ['late', 'wants to hear nothing of it', 'is being paid'],
  ['refuse', 'is silent', 'can be paid anew'],
  ['leave', 'is silent', 'unknown'],
])('after "%s" at a bank that %s, an order: %s', async (choice, answer, expected) => {
  const id = await act(() => orderAndChoose(choice));
  // Demanded only after the bank's page, so that ordering and choosing run undisturbed.
  if (answers[answer]) await phone.demandFault({ kind: 'status', path: validation, ...answers[answer] });
  expect(await act(() => look(id))).toBe(expected);
});

test('an order that has been paid since it was listed is shown, also when the provider knows nothing of it', async () => {
  const id = await act(() => orderAndChoose('leave'));
  // Taken before the payment and served again as the pending list, so the lookup meets a list that
  // is out of date.
  const data = await fetchIncompleteOrders(DELIVERY.catalogueId, '1');
  await phone.demandFault({ kind: 'status', status: 200, path: '/api/order/pending', body: { data } });
  await phone.demandFault({ kind: 'status', status: 404, path: validation });
  const { shoppingCart } = await fetchOrderDetails(id);
  await pressOnPage(shoppingCart.paidPaymentMethods?.[0]?.lastRetry.process_url, { choice: 'pay' });
  expect(await act(() => look(id))).toBe('is being paid');
});

test.each([
  ['late', 'is being paid'],
  ['refuse', 'none'],
])(
  'after "%s" at the bank, the order of whoever would rather collect dinner: %s',
  async (choice, expected) => {
    const id = await act(() => orderAndChoose(choice));
    // The order was made before this switch, so the lookup runs under another service than the
    // order.
    act(() => useCataloguesStore.getState().setSelectedCatalogue(PICK_UP));
    expect(await act(() => look(id))).toBe(expected);
    act(() => useCataloguesStore.getState().setSelectedCatalogue(DELIVERY));
  },
);
