/*
 * Plays the app's part for tests: it signs in, keeps a cart through the cart engine, and builds
 * and places orders by requests to a running sandbox. `openPhone` signs in first and binds the
 * token to `askAsMe`, which the cart's documents and the engine's requests go through. The usual
 * course is `startCart`, `add`, `buildOrder`, `place`, since the later steps rely on the cart that
 * the earlier ones have left. `configure` answers a product's questions on its way into the cart.
 */
import { type CartDocuments, createCartEngine, getOrderBill, getPaymentTaxes } from '@crunvo/cart-engine';
import {
  type ConfiguredProduct,
  type Modifier,
  type ModifiersForm,
  type QuestionGroup,
  registerModifiersForm,
} from '@crunvo/products';
import {
  type Cart,
  type CountryCode,
  type LiveOrders,
  type LiveReply,
  type Order,
  type ProductDetails,
  type ShippingCost,
  type Store,
  type VersionedDocument,
} from '@crunvo/records';
import { type AddressInfo } from 'node:net';
import { WebSocket } from 'ws';

import { type Sandbox } from '../server';
import { productIdIn } from './catalogue/buildMenu';
import { markets } from './countries';

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** The middle of each capital, where a restaurant is always open. */
export const capitals: Record<CountryCode, { lat: number; lng: number }> = {
  EC: { lat: -0.2202, lng: -78.5123 },
  CO: { lat: 4.711, lng: -74.0721 },
  CL: { lat: -33.4372, lng: -70.6506 },
  AR: { lat: -34.6037, lng: -58.3816 },
  VE: { lat: 10.4806, lng: -66.9036 },
};

/** The questions that still want an answer, also those about an answer. */
const listOpen = (groups: QuestionGroup[]): QuestionGroup[] =>
  groups
    .filter(({ status }) => status !== 'OK')
    .flatMap((group) => {
      const about = group.modifiers
        .filter(({ amount }) => amount > 0)
        .flatMap((chosen) => listOpen(chosen.groups));
      // If a chosen answer has open questions of its own, they take the place of their group, as
      // they have to be settled first. Otherwise the group itself is what is open.
      return about.length ? about : [group];
    });

/** A product with the first answers that it asks for, and with the dearest extra that it offers. */
export function configure(product: ProductDetails): ConfiguredProduct {
  // The callback can hand over a new form after a change, so the forms are collected and `current`
  // reads the newest. Modifiers taken from an older form may show outdated amounts.
  const forms: ModifiersForm[] = [];
  registerModifiersForm(product, (form) => forms.push(form));
  const current = () => forms.at(-1) as ModifiersForm;

  const priceOf = ({ data }: Modifier) => data.prices.NORMAL.netPrice;
  const extras = current().renderer.flatMap(({ modifiers }) => modifiers);
  // Prices of 1, 3 and 2 make the second extra the chosen one. `flatMap` has built a new list, so
  // sorting it leaves the form's own order alone. The extra is taken before the loop, which then
  // also answers the questions that it brings along.
  const [dearest] = extras.sort((one, other) => priceOf(other) - priceOf(one));
  if (dearest) dearest.handleChange(1);
  // The open questions are listed anew after each answer, because an answer can close its group or
  // open others. The first modifier with room is raised by one each time: if a group wants 3 and
  // its first modifier allows 2, that one is taken twice and the next one once. The error for a
  // group without room keeps the loop from running forever.
  for (let [open] = listOpen(current().renderer); open; [open] = listOpen(current().renderer)) {
    const free = open.modifiers.find(({ amount, max }) => amount < max);
    if (!free) throw new Error(`${product.name} can't be configured`);
    free.handleChange(free.amount + 1);
  }
  return current().product;
}

/** What the app does on one phone, over the network and by the same packages, without any of its code. */
export async function openPhone(sandbox: Sandbox, code: CountryCode, email?: string) {
  // The server must be listening by now, as its address is null before that.
  const { port } = sandbox.http.server.address() as AddressInfo;
  const apiURL = `http://localhost:${port}`;
  const { vendorId, country, cashTaxes } = markets[code];
  const at = capitals[code];

  // Takes a full address, or a path of the sandbox without a leading slash. A bad status is
  // returned, not thrown, so that tests can check failures. An empty reply gives an undefined
  // body, since `JSON.parse` would throw on it.
  async function ask<Reply>(method: Method, path: string, body?: object, token?: string) {
    const reply = await fetch(path.startsWith('http') ? path : `${apiURL}/${path}`, {
      method,
      body: body && JSON.stringify(body),
      headers: {
        ...(body && { 'Content-Type': 'application/json' }),
        ...(token && { Authorization: `Bearer ${token}` }),
      },
    });
    const text = await reply.text();
    return { status: reply.status, body: (text ? JSON.parse(text) : undefined) as Reply };
  }

  const signedIn = await ask<{ idToken: string; user: { uid: string } }>(
    'POST',
    email ? 'identity/accounts' : 'identity/sign-in/anonymous',
    email ? { email, password: 'Papas#2026' } : {},
  );
  const { idToken, user } = signedIn.body;
  const { uid } = user;
  const askAsMe = <Reply>(method: Method, path: string, body?: object) =>
    ask<Reply>(method, path, body, idToken);

  const documents: CartDocuments = {
    followDocument: () => () => {},
    readDocument: async <T>(path: string) =>
      (await askAsMe<VersionedDocument>('GET', `documents/${path}`)).body.data as T | undefined,
    changeDocument: async (path, change) => {
      // Writes only if the version just read still stands. A 409 means that another write came
      // first, so the document is read again and `change` runs again on the new data; it must bear
      // being run more than once. Other statuses end the loop without an error, even those of a
      // failure.
      for (;;) {
        const { version, data } = (await askAsMe<VersionedDocument>('GET', `documents/${path}`)).body;
        const next = await change(data as never);
        const { status } = await askAsMe('PUT', `documents/${path}?ifVersion=${version}`, next);
        if (status !== 409) return;
      }
    },
    deleteDocument: async (path) => void (await askAsMe('DELETE', `documents/${path}`)),
  };
  const engine = createCartEngine({
    documents,
    request: async <Reply>(url: string, body: object) => {
      const reply = await askAsMe<Reply & { message?: string }>('POST', url, body);
      // `ask` doesn't throw on a bad status, so a failure becomes an error for the engine here,
      // with the server's message.
      if (reply.status !== 200) throw new Error(reply.body.message);
      return reply.body;
    },
  });
  // `anonymous` has to agree with the way of signing in above: an email gives an account, no email
  // an anonymous customer.
  const owner = { anonymous: !email, accountId: 1, customerId: uid };

  const query = `lat=${at.lat}&lng=${at.lng}`;
  const stores = await ask<{ data: Store[] }>(
    'GET',
    `api/v3/stores?vendorId=${vendorId}&catalogueId=1&geoType=geo-shape&${query}`,
  );
  // At least one store must be found for the capital, as `startCart` reads the id of this one.
  const [store] = stores.body.data as [Store];

  const findProduct = async (seedId: number) =>
    (
      await ask<{ data: ProductDetails }>(
        'GET',
        `v1/products/${productIdIn(markets[code], seedId)}?vendorId=${vendorId}`,
      )
    ).body.data;

  return {
    uid,
    idToken,
    engine,
    owner: { ...owner, apiURL },
    store,
    at,
    ask: askAsMe,
    findProduct,
    getCart: async () => (await engine.getShoppingCart(owner)) as Cart,

    startCart: async (channelId = 1) => {
      const cost = await askAsMe<{ data: ShippingCost | null }>(
        'GET',
        `api/shippingCost?stores=${store.storeId}&${query}&channelId=${channelId}`,
      );
      const cart = { channelId, shippingCost: cost.body.data, latitude: at.lat, longitude: at.lng };
      await engine.createShoppingCart(owner, cart);
    },
    /** Adds a product of the menu by its place there, with the answers that it asks for. */
    add: async (seedId: number, amount = 1) =>
      engine.addProduct(configure(await findProduct(seedId)), { ...owner, store, amount }),

    /** The body with which the checkout places an order of the cart as it stands. */
    buildOrder: async (paymentMethodId = 1, more: { tip?: number } = {}) => {
      // Reads the cart afresh, so the amount fits what is in it now; an order built before another
      // `add` keeps the older total. `more` goes into both the bill and the body, so a tip is
      // counted in `paymentAmount` and also named in the order.
      const cart = (await engine.getShoppingCart(owner)) as Cart;
      const methods = [{ id: 1, name: 'CASH', methods: [], taxes: cashTaxes }];
      const taxes = getPaymentTaxes(paymentMethodId, cart, methods);
      const { total } = getOrderBill(cart, { countryCode: code, paymentMethodId, taxes, ...more });
      return {
        comment: 'Sin Cubiertos',
        countryId: country.id,
        paymentMethod: [{ paymentMethodId, paymentAmount: total, customerCashAmount: 0 }],
        shoppingCartId: cart.id,
        allocation: cart.channelId === 1 ? 'DELIVERY' : 'PICKUP_TO_GO',
        additionalInfo: { version: '3.5.2' },
        user: {
          name: 'Ana',
          lastname: 'Mora',
          email: 'ana@example.com',
          document: '1712345678',
          uid: 'somebody',
        },
        shippingAddress: { mainStreet: 'Av. Central 12', nickname: 'HOME', ...at },
        ...(cart.channelId === 3 && { pickup: { forNow: true, scheduleTime: '2026-12-22 14:00:00' } }),
        ...more,
      };
    },
    place: (body: object) => askAsMe<{ data: Order; statusCode?: number }>('POST', 'api/z-ave/order', body),

    /** Follows the live steps of this country's orders: the codes that an order has shown so far. */
    followOrders: async () => {
      const socket = new WebSocket(`ws://localhost:${port}/live`);
      const seen: LiveOrders[] = [];
      socket.on('message', (message) => {
        const reply = JSON.parse(String(message)) as LiveReply;
        if (reply.type === 'state' && reply.data) seen.push(reply.data as LiveOrders);
      });
      // `ws` throws if something is sent while it is still connecting. The listener is attached
      // earlier, so no reply is missed, and the token goes out before the request to follow.
      await new Promise((resolve) => socket.once('open', resolve));
      socket.send(JSON.stringify({ type: 'authorize', token: idToken }));
      const path = `ordersByUser/${uid}/1/${vendorId}`;
      socket.send(JSON.stringify({ type: 'follow', id: 1, kind: 'value', path }));
      return {
        seen,
        // States without this order add nothing, because `flatMap` drops the empty list. `seen`
        // goes on growing, so a later call can give more codes.
        stepsOf: ({ id, additionalInfo }: Order) =>
          seen.flatMap((orders) => orders[id]?.[String(additionalInfo?.workflowId)]?.code ?? []),
      };
    },
  };
}
