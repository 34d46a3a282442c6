/*
 * Plays through what a customer can do on the page of PlaceToPay and checks two things: how the
 * handler ends, and what the back end then says of the order. The visit is mocked, so the choice
 * is pressed directly on the page's address while the order and its payment go through the phone
 * fixture.
 */
import { act } from '@testing-library/react-native';

import { settings } from '@/config/settings';
import { startCart } from '@/features/cart/filledCart.fixture';
import { fetchOrderDetails } from '@/services/orders/requests';
import { setUpPhone } from '@/services/phone.fixture';

import { pressOnPage } from '../bankPage.fixture';
import { LeftUnpaid, type RefusedPayment } from '../paymentOutcomes';
import { visitProvider } from '../visitProvider';
import { usePlaceToPay } from './usePlaceToPay';

// Jest lifts this above the imports, so the settings are replaced before phone reads API_URL. The
// factory therefore has to load its fixture itself.
jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());
jest.mock('@/analytics');
jest.mock('../visitProvider');

const phone = setUpPhone(settings.API_URL);

test.each([
  ['pay', 'a record', 'paid', 'PAID'],
  ['late', 'a record', 'paid', 'PENDING'],
  // What isn't paid is gone before anybody can try again.
  ['refuse', 'a record', 'REJECTED', 'CANCELED'],
  ['leave', 'a record', 'PENDING', 'CANCELED'],
  ['leave', 'no record', 'PENDING', 'CANCELED'],
  // What was done on the page may still be paid.
  ['late', 'no answer', 'left unpaid', 'PENDING'],
])('after "%s" on a page with %s, an order is %s', async (choice, record, expected, status) => {
  // "No record" is a good answer with an empty list; "no answer" is a 404. The order has no id
  // yet, so the path has a wildcard.
  if (record !== 'a record')
    await phone.demandFault({
      ...{ kind: 'status', status: record === 'no record' ? 200 : 404, body: { data: [] } },
      path: '/api/order/*/validatePayment',
    });
  await phone.enterAnonymously();
  const cart = await act(() => startCart());
  await act(() => cart.add(20, 3));
  const order = await act(() => cart.order(4));
  // The choice is made before the visit ends, as the handler asks for the outcome after it.
  jest.mocked(visitProvider).mockImplementation(async (_route, url) => {
    await pressOnPage(url, { choice });
    return false;
  });
  const { hooks } = phone.show(usePlaceToPay, () => undefined);
  const outcome = await act(() =>
    hooks()
      .handlePlaceToPayPayment(order)
      .then(
        () => 'paid',
        (failure: RefusedPayment) => (failure instanceof LeftUnpaid ? 'left unpaid' : failure.code),
      ),
  );
  expect(outcome).toBe(expected);
  // Read from the back end, since the handler may end well while the order is still PENDING, as in
  // the second row.
  expect((await fetchOrderDetails(order.id)).shoppingCart.paymentStatus).toBe(status);
});
