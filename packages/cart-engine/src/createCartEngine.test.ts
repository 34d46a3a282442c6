/*
 * Runs the engine against documents held in memory and a mocked back end. A call that changes a
 * cart hands its rule to `changeDocument`, which stores the settled result, and the tests then
 * read the cart back. Validation and benefits touch no document, so for those the tests look at
 * the posted url and body instead.
 */
import { type Cart } from '@crunvo/records';

import { benefitOf, productOf, storeOf } from './fixtures';
import { type CartDocuments, createCartEngine, getShoppingCartProducts } from '.';

const copy = <T>(data: T): T => JSON.parse(JSON.stringify(data)) as T;

/** Documents that take their time, so that whoever writes meets others who do. */
function buildDocuments() {
  // Kept as text, so each read parses a fresh copy and a caller that mutates it doesn't touch what
  // is stored.
  const stored = new Map<string, string>();
  const read = async <T>(path: string) => {
    await new Promise((resolve) => setTimeout(resolve, 1));
    const text = stored.get(path);
    return { text, data: text === undefined ? undefined : (JSON.parse(text) as T) };
  };
  const documents: CartDocuments = {
    followDocument: <T>(path: string, listener: (data: T | undefined) => void) => {
      void read<T>(path).then(({ data }) => listener(data));
      return () => {};
    },
    readDocument: async <T>(path: string) => (await read<T>(path)).data,
    changeDocument: async (path, change) => {
      for (;;) {
        const { text, data } = await read<never>(path);
        const next = JSON.stringify(await change(data));
        // Somebody wrote during the waits, so the result rests on an old cart: read again and run
        // `change` on the new one. No wait lies between this check and the `set`, so nobody can
        // slip in there. For a missing document both sides are undefined, which lets the first of
        // two creators win.
        if (stored.get(path) !== text) continue;
        stored.set(path, next);
        return;
      }
    },
    deleteDocument: async (path) => void stored.delete(path),
  };
  return documents;
}

const owner = { anonymous: true, accountId: 1, customerId: 'ana' };
const store = storeOf();
const newCart = { channelId: 1, shippingCost: null, latitude: -0.18, longitude: -78.48 };

function open() {
  const request = jest.fn().mockResolvedValue(undefined);
  return { request, engine: createCartEngine({ documents: buildDocuments(), request }) };
}

test('two phones that fill one cart at the same moment lose no line', async () => {
  const { engine } = open();
  await Promise.all([engine.createShoppingCart(owner, newCart), engine.createShoppingCart(owner, newCart)]);
  const add = (id: string) => engine.addProduct(productOf({ id }), { ...owner, amount: 1, store });
  // All four read the same cart before one of them writes, so the others have to run their rule
  // again.
  await Promise.all(['papas', 'cola', 'papas', 'alitas'].map(add));

  const cart = (await engine.getShoppingCart(owner)) as Cart;
  const units = getShoppingCartProducts(cart).map(({ productId, amount }) => [productId, amount]);
  expect(Object.fromEntries(units)).toEqual({ papas: 2, cola: 1, alitas: 1 });
  // Four units at the default price of 5, without delivery.
  expect(cart.billTotal.NORMAL.total).toBe(20);
});

test('a cart that is there is never created anew, and one that is not is nothing', async () => {
  const { engine } = open();
  expect(await engine.getShoppingCart(owner)).toBeUndefined();
  // The rule throws before anything is stored, so the failed call leaves no cart behind.
  await expect(engine.addProduct(productOf(), { ...owner, amount: 1, store })).rejects.toThrow();
  expect(await engine.getShoppingCart(owner)).toBeUndefined();

  await engine.createShoppingCart(owner, newCart);
  await engine.addProduct(productOf(), { ...owner, amount: 1, store });
  await engine.createShoppingCart(owner, { ...newCart, channelId: 3 });
  // Channel 1 and the line in restaurant 10 show that the second creation gave back the stored
  // cart.
  expect(await engine.getShoppingCart(owner)).toMatchObject({ channelId: 1, stores: { 10: {} } });
});

test('a cart that the app rewrites gets the bill that belongs to it', async () => {
  const { engine } = open();
  await engine.createShoppingCart(owner, newCart);
  await engine.addProduct(productOf(), { ...owner, amount: 2, store });
  await engine.updateShoppingCart((cart) => ({ ...cart, shippingCost: { total: 1.25 } }), owner);
  // The mutator passes on the old bill of 10 untouched; settling works it out anew as 2 × 5 +
  // 1.25.
  expect((await engine.getShoppingCart(owner))?.billTotal.NORMAL.total).toBe(11.25);
});

test('the back end hears which cart is meant, and of the gift with its restaurant', async () => {
  const { engine, request } = open();
  const server = { ...owner, apiURL: 'https://api.example' };
  const gift = productOf({ id: '9' });
  const { benefitId } = benefitOf('PRODUCT');
  await engine.validateShoppingCart({ ...server, latitude: 1, longitude: 2 });
  await engine.applyBenefit({
    ...server,
    benefitId,
    shippingCost: null,
    product: gift,
    productConfig: { ...owner, amount: 1, store },
  });
  // The owner names no cart, so the default name goes out; `customerId` isn't sent.
  const cart = { shoppingCartName: 'default', anonymous: true, accountId: 1 };
  expect(request.mock.calls.map(([url, body]) => [url, copy(body)])).toEqual([
    ['https://api.example/api/carts/validate', { ...cart, latitude: 1, longitude: 2 }],
    [
      'https://api.example/api/carts/apply-benefit',
      { ...cart, benefitId, shippingCost: null, gift: { product: copy(gift), store } },
    ],
  ]);
});
