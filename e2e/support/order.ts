/*
 * Places an order for a stranger through the back end, without touching the app's forms, and reads
 * back which orders a customer has. The session is stored in the page first, since the cart and
 * all later requests take their customer from it. The cart is then filled, read back and billed,
 * and the order is sent with that total. The page must already be at the app's address, from which
 * the requests take their origin.
 */
import { getOrderBill } from '@crunvo/cart-engine';
import { type Cart, type CountryCode, type Order, type ShippingCost } from '@crunvo/records';
import { type Page } from '@playwright/test';

import { openCart } from './cart';
import { keepSession, speakFor } from './customer';

const places = {
  EC: { countryId: 1, vendorId: 1, latitude: -0.2202, longitude: -78.5123 },
  CO: { countryId: 3, vendorId: 4, latitude: 4.711, longitude: -74.0721 },
  AR: { countryId: 5, vendorId: 10, latitude: -34.6037, longitude: -58.3816 },
} satisfies Partial<Record<CountryCode, object>>;

/**
 * Gives the phone to somebody who has ordered ice cream without an account, and tells the order's id. With `pickup`, they
 * collect it: now, or at a time there.
 */
export async function orderAsStranger(
  page: Page,
  code: keyof typeof places,
  pickup?: { forNow: boolean; scheduleTime: string },
): Promise<number> {
  // The same channel serves the cart and the shipping cost: 3 for pick-up, 1 for delivery.
  const channelId = pickup ? 3 : 1;
  const { countryId, ...place } = places[code];
  const { latitude: lat, longitude: lng } = place;
  const stranger = await page.request.post(`${new URL(page.url()).origin}/identity/sign-in/anonymous`);
  // Has to come before openCart and speakFor, which throw when no session is stored.
  await keepSession(page, await stranger.json());
  const cart = await openCart(page);
  await cart.fill({ ...place, amount: 10, channelId });
  // Read back as the back end holds it, because the order needs the cart's id and its store.
  const filled = (await cart.read()) as Cart;

  const { ask } = await speakFor(page);
  // The cart was filled from a single restaurant, so the first key is its store.
  const [store] = Object.keys(filled.stores ?? {});
  const way = `stores=${store}&lat=${lat}&lng=${lng}&channelId=${channelId}`;
  const shippingCost = pickup ? null : (await ask<{ data: ShippingCost }>(`api/shippingCost?${way}`)).data;
  // The shipping cost goes into the bill before the total is taken. A pick-up has none, so its
  // total covers the cart alone.
  const { total } = getOrderBill({ ...filled, shippingCost }, { countryCode: code, paymentMethodId: 1 });
  const { data } = await ask<{ data: Order }>('api/z-ave/order', 'POST', {
    countryId,
    paymentMethod: [{ paymentMethodId: 1, paymentAmount: total, customerCashAmount: 0 }],
    shoppingCartId: filled.id,
    allocation: pickup ? 'PICKUP_TO_GO' : 'DELIVERY',
    pickup,
    user: { name: 'Ana', lastname: 'Mora', email: 'ana@example.com', document: '1712345678' },
    shippingAddress: { mainStreet: 'Av. Central 12', nickname: 'HOME', lat, lng },
  });
  // The app learns who its customer is when it starts, so until this reload it doesn't know the
  // stranger.
  await page.reload();
  return data.id;
}

/** The ids of all orders that belong to the customer whom the app holds. */
export async function readOrders(page: Page): Promise<number[]> {
  const { ask } = await speakFor(page);
  const history = await ask<{ data: { data: Order[] } }>('v2/order/history');
  // The reply wraps the list twice: the outer data is the envelope, the inner one the orders.
  return history.data.data.map(({ id }) => id);
}
