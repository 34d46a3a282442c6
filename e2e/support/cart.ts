import { addLine, buildCart, getCartPath, getOrderBill, settleCart } from '@crunvo/cart-engine';
import { configureProduct } from '@crunvo/products';
import {
  type Cart,
  type Order,
  type ProductDetails,
  type Store,
  type VersionedDocument,
} from '@crunvo/records';
import { type Page } from '@playwright/test';

import { enterAs, quito, speakFor } from './customer';

interface Contents {
  latitude: number;
  longitude: number;
  vendorId?: number;
  amount?: number;
  /** 1 to be delivered, 3 to be collected. */
  channelId?: number;
}

/** The cart of the customer whom the app holds, as another phone of theirs would read and write it. */
export async function openCart(page: Page) {
  const { user, ask } = await speakFor(page);
  const owner = { anonymous: user.isAnonymous, accountId: 1, customerId: user.uid };
  const document = `documents/${getCartPath(owner)}`;

  return {
    /** Puts ice cream into a new cart, from the restaurant near a place. */
    fill: async ({ latitude, longitude, vendorId = 1, amount = 1, channelId = 1 }: Contents) => {
      const place = `geoType=geo-shape&lat=${latitude}&lng=${longitude}`;
      const restaurants = `api/v3/stores?vendorId=${vendorId}&catalogueId=${channelId}&${place}`;
      const { data: stores } = await ask<{ data: [Store] }>(restaurants);
      const iceCream = `v1/products/${vendorId * 1000 + 90}?vendorId=${vendorId}`;
      const { data: details } = await ask<{ data: ProductDetails }>(iceCream);
      const now = new Date();
      const cart = buildCart({ channelId, shippingCost: null, latitude, longitude }, now);
      const product = configureProduct(details, { amount, questionsAndAnswers: [] });
      const filled = addLine(cart, product, { store: stores[0], amount }, now.toISOString());
      await ask(document, 'PUT', settleCart(filled, now.toISOString()));
    },
    /** Orders it as a stranger who begins to pay with a card, and leaves it at that. */
    order: async ({ latitude: lat, longitude: lng }: { latitude: number; longitude: number }) => {
      const { data: cart } = await ask<{ data: Cart }>(document);
      const card = 41;
      const { total } = getOrderBill(cart, { countryCode: 'EC', paymentMethodId: card });
      const { data: order } = await ask<{ data: Order }>('api/z-ave/order', 'POST', {
        shoppingCartId: cart.id,
        countryId: 1,
        allocation: 'DELIVERY',
        paymentMethod: [{ paymentMethodId: card, paymentAmount: total, customerCashAmount: 0 }],
        user: { name: 'Ana', email: 'ana@example.com' },
        shippingAddress: { mainStreet: 'Av. Amazonas', lat, lng },
      });
      return order.id;
    },
    /** What the back end holds of it. */
    read: async () => (await ask<VersionedDocument>(document)).data,
  };
}

/** Ana, who has an account, stands before her cart: a delivery that she only has to pay. */
export async function enterWithCart(page: Page) {
  const ana = await enterAs(page, 'Ana', 'Los Olivos');
  await ana.ask('api/z-ave/users?countryId=1', 'PUT', { document: '1710034065', documentType: 'CI' });
  await page.goto('/shopping-cart');
  await (await openCart(page)).fill({ ...quito, amount: 5 });
  return ana;
}
