import { addLine, buildCart, getCartPath, settleCart } from '@crunvo/cart-engine';
import { configureProduct } from '@crunvo/products';
import { type ProductDetails, type Store, type VersionedDocument } from '@crunvo/records';
import { type Page } from '@playwright/test';

import { getSession } from './customer';

/** The cart of the customer whom the app holds, as another phone of theirs would read and write it. */
export async function openCart(page: Page) {
  const { origin } = new URL(page.url());
  const session = await getSession(page);
  if (!session) throw new Error('The app holds no customer');
  const { user, refreshToken } = session;
  let headers: Record<string, string> = {};
  const ask = async <Reply>(path: string, method = 'GET', data?: object): Promise<Reply> => {
    const reply = await page.request.fetch(`${origin}/${path}`, { method, data, headers });
    if (!reply.ok()) throw new Error(`${path} answers with ${reply.status()}`);
    return (reply.status() === 204 ? undefined : await reply.json()) as Reply;
  };
  const { idToken } = await ask<{ idToken: string }>('identity/tokens', 'POST', { refreshToken });
  headers = { Authorization: `Bearer ${idToken}` };

  const owner = { anonymous: user.isAnonymous, accountId: 1, customerId: user.uid };
  const document = `documents/${getCartPath(owner)}`;

  return {
    /** Puts a bottle of water into a new cart, from the restaurant that delivers to a place in Ecuador. */
    fill: async ({ latitude, longitude }: { latitude: number; longitude: number }) => {
      const place = `vendorId=1&catalogueId=1&geoType=geo-shape&lat=${latitude}&lng=${longitude}`;
      const { data: stores } = await ask<{ data: [Store] }>(`api/v3/stores?${place}`);
      const { data: water } = await ask<{ data: ProductDetails }>('v1/products/1090?vendorId=1');
      const now = new Date();
      const cart = buildCart({ channelId: 1, shippingCost: null, latitude, longitude }, now);
      const product = configureProduct(water, { amount: 1, questionsAndAnswers: [] });
      const filled = addLine(cart, product, { store: stores[0], amount: 1 }, now.toISOString());
      await ask(document, 'PUT', settleCart(filled, now.toISOString()));
    },
    /** What the back end holds of it. */
    read: async () => (await ask<VersionedDocument>(document)).data,
  };
}
