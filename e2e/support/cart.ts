import { addLine, buildCart, getCartPath, settleCart } from '@crunvo/cart-engine';
import { configureProduct } from '@crunvo/products';
import { type ProductDetails, type Store, type VersionedDocument } from '@crunvo/records';
import { type Page } from '@playwright/test';

import { speakFor } from './customer';

interface Contents {
  latitude: number;
  longitude: number;
  vendorId?: number;
  amount?: number;
}

/** The cart of the customer whom the app holds, as another phone of theirs would read and write it. */
export async function openCart(page: Page) {
  const { user, ask } = await speakFor(page);
  const owner = { anonymous: user.isAnonymous, accountId: 1, customerId: user.uid };
  const document = `documents/${getCartPath(owner)}`;

  return {
    /** Puts ice cream into a new cart, from the restaurant near a place. */
    fill: async ({ latitude, longitude, vendorId = 1, amount = 1 }: Contents) => {
      const place = `geoType=geo-shape&lat=${latitude}&lng=${longitude}`;
      const restaurants = `api/v3/stores?vendorId=${vendorId}&catalogueId=1&${place}`;
      const { data: stores } = await ask<{ data: [Store] }>(restaurants);
      const iceCream = `v1/products/${vendorId * 1000 + 90}?vendorId=${vendorId}`;
      const { data: details } = await ask<{ data: ProductDetails }>(iceCream);
      const now = new Date();
      const cart = buildCart({ channelId: 1, shippingCost: null, latitude, longitude }, now);
      const product = configureProduct(details, { amount, questionsAndAnswers: [] });
      const filled = addLine(cart, product, { store: stores[0], amount }, now.toISOString());
      await ask(document, 'PUT', settleCart(filled, now.toISOString()));
    },
    /** What the back end holds of it. */
    read: async () => (await ask<VersionedDocument>(document)).data,
  };
}
