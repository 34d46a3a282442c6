/*
 * Checks the menu from outside, through requests injected into the sandbox's server, and in places
 * through `sandbox.menu` directly. Each test builds its own sandbox and closes it afterwards.
 * Lists are asked for with one base query that single tests override, and the control routes are
 * used to change the menu before it is read again. Paging, search, lookups, refusals, prices,
 * pictures and recommendations are covered.
 */
import {
  type BaseProduct,
  type CategoryWithProducts,
  type PageReply,
  type ProductDetails,
} from '@crunvo/records';

import { buildSandbox, type Sandbox } from '../../server';
import { markets } from '../countries';

let sandbox: Sandbox;
beforeEach(async () => (sandbox = await buildSandbox()));
afterEach(() => sandbox.http.close());

/**
 * Hands back the status instead of throwing, so refusals can be tested the same way as successes.
 * It parses every body as JSON, so the picture tests call `inject` themselves.
 */
const get = async <T>(path: string, query: Record<string, string> = {}, headers = {}) => {
  const reply = await sandbox.http.inject({ path, query, headers });
  return { status: reply.statusCode, body: reply.json<T>() };
};

const quito = { vendorId: '1', storeId: '101', channelId: '1', catalogueId: '1', groupBy: 'category' };
/**
 * The given query is spread last, so it wins over the base values.
 */
const askMenu = async (query: Record<string, string>) =>
  (await get<PageReply<CategoryWithProducts>>('/api/v3/productsBy', { ...quito, ...query })).body;
const namesIn = ({ data }: PageReply<CategoryWithProducts>) =>
  data.flatMap(({ products }) => products.map(({ name }) => name));

test('pages lead through the whole menu, each category once', async () => {
  const pages: PageReply<CategoryWithProducts>[] = [];
  // The page number is worked out before the push, so the first round asks for page 1. The loop
  // trusts `hasMorePages` of the latest page to end it.
  do pages.push(await askMenu({ size: '6', productsByGroup: '20', page: String(pages.length + 1) }));
  while (pages.at(-1)?.hasMorePages);

  const categories = pages.flatMap(({ data }) => data);
  expect(pages.map(({ page, data }) => [page, data.length])).toEqual([
    [1, 6],
    [2, 6],
    [3, 2],
  ]);
  // The pages hold 6 + 6 + 2 = 14 categories, so 14 different ids prove that none came twice.
  expect(new Set(categories.map(({ categoryId }) => categoryId)).size).toBe(14);
  expect(categories.flatMap(({ products }) => products).length).toBeGreaterThanOrEqual(60);
});

test('a menu can be made as long as somebody wants to measure it, and each product can be opened', async () => {
  const setLength = (payload: object) =>
    sandbox.http.inject({ method: 'PUT', path: '/control/menu-length', payload });
  await setLength({ categories: 100, products: 20 });
  const { data } = await askMenu({ size: '200' });
  const ids = data.flatMap(({ products }) => products.map(({ productId }) => productId));
  // 100 categories of 20 products make 2000. The menu repeats its products to get there, and the
  // ids differ only because `lengthen` appends each position, padded to six digits.
  expect([data.length, new Set(ids).size]).toEqual([100, 2000]);
  const last = await get<{ data: ProductDetails }>(`/v1/products/${ids.at(-1)}`, { vendorId: '1' });
  expect(last.body.data.productId).toBe(ids.at(-1));

  // An empty body overwrites both numbers with undefined, and `menuOf` then falls back to the real
  // menu.
  await setLength({});
  expect((await askMenu({ size: '200' })).data).toHaveLength(14);
});

test('a search finds words whatever their case or accents', async () => {
  // Case, accents, stray spaces and word order don't matter, but every word must match: other
  // products with "Helado" in their name stay out.
  expect(namesIn(await askMenu({ query: ' HELADO  te ' }))).toEqual(['Té Helado de Durazno']);
  expect(namesIn(await askMenu({ query: 'bolon' }))).toEqual(['Bolón Crocante']);
  expect(namesIn(await askMenu({ query: 'sushi' }))).toEqual([]);
  expect(namesIn(await askMenu({ query: 'regalo' }))).toEqual([]);
  expect(namesIn(await askMenu({ query: '' }))).toContain('Combo Crispy');
});

test('a product is found by its id and by its code, also when the code needs encoding', async () => {
  const byId = await get<{ data: ProductDetails }>('/v1/products/1002', { vendorId: '1' });
  // The code has a space and a slash. Encoded, it reads BALDE%2010%2FP, so the slash doesn't split
  // the path.
  const byCode = await get(`/v1/products/externalId/${encodeURIComponent('BALDE 10/P')}`, { vendorId: '1' });
  expect(byId.body.data.name).toBe('Balde Familiar');
  expect(byCode.body).toEqual(byId.body);
});

// `__proto__` is there because a lookup in a plain object would find something under that key. The
// last row sends no token, hence the 401.
test.each([
  ['a product of another country', '/v1/products/4001', { vendorId: '1' }, 404],
  ['an unknown code', '/v1/products/externalId/CR999', { vendorId: '1' }, 404],
  ['the menu of an unknown vendor', '/api/v3/productsBy', { ...quito, vendorId: '__proto__' }, 404],
  ['the menu of an unknown restaurant', '/api/v3/productsBy', { ...quito, storeId: '5' }, 404],
  ['a page before the first', '/api/v3/productsBy', { ...quito, page: '0' }, 400],
  ['a stranger who asks for recommendations', '/api/recommendations/cart', { cartId: '1' }, 401],
])('%s is refused', async (_name, path, query, status) => {
  const reply = await get(path, query);
  expect(reply).toMatchObject({ status, body: { status, message: expect.any(String) } });
});

test('in every country prices contain their taxes, and each picture can be shown', async () => {
  const pictures = new Set<string>();
  for (const { vendorId, decimals } of Object.values(markets)) {
    // The category lists carry no questions, so each product is fetched again by id to reach the
    // prices and pictures of its answers.
    for (const { productId } of sandbox.menu.categories(vendorId)?.flatMap(({ products }) => products) ??
      []) {
      const product = sandbox.menu.product(vendorId, productId);
      const answers = product?.questions.flatMap((question) => question.answers) ?? [];
      for (const { prices, images } of [product ?? [], answers].flat()) {
        // Here `grossPrice` is the amount before taxes and `netPrice` the one that includes them.
        // Each percentage is taken of the gross price, not of a sum already taxed: 10 with a tax
        // of 15 gives 11.5.
        const { grossPrice, netPrice, taxes } = prices.NORMAL;
        const withTaxes = taxes.reduce(
          (sum, { percentage }) => sum + (grossPrice * percentage) / 100,
          grossPrice,
        );
        // Compared as text with the country's decimals, so tiny floating-point differences don't
        // count.
        expect(withTaxes.toFixed(decimals)).toBe(netPrice.toFixed(decimals));
        images.forEach(({ url = '' }) => pictures.add(url));
      }
    }
  }
  for (const url of pictures) {
    const reply = await sandbox.http.inject(url.replace('sandbox:', ''));
    // The url stands on both sides so that a failure names the picture.
    expect([url, reply.headers['content-type']]).toEqual([url, 'image/svg+xml']);
  }
});

test('a picture comes in the size that is asked for, and nothing but numbers gets into it', async () => {
  const show = (resize: object) => {
    // The wish travels as base64 of its JSON within the path.
    const wish = { bucket: 'menu', key: 'brava.svg', edits: { resize: { ...resize, fit: 'cover' } } };
    return sandbox.http.inject(`/images/${Buffer.from(JSON.stringify(wish)).toString('base64')}`);
  };
  expect((await show({ width: 400, height: 200 })).body).toContain('width="400" height="200"');
  // A width that isn't a number gets a 400 instead of ending up in the SVG's markup.
  expect((await show({ width: '"/><script>' })).statusCode).toBe(400);
});

test('a product that has run out says so in the menu, in its details and among the variants of others', async () => {
  await sandbox.http.inject({ method: 'PUT', path: '/control/products/1021', payload: { available: false } });
  const brava = sandbox.menu.product('1', '1020');
  expect(sandbox.menu.product('1', '1021')?.available).toBe(false);
  // The change was made to 1021 alone, yet it shows among the variants of 1020, because
  // `asItStands` applies changes to them too.
  expect(brava?.upSelling?.map(({ productId, available }) => [productId, available])).toEqual([
    ['1021', false],
    ['1022', true],
  ]);
  const { data } = await askMenu({ categoryId: '103' });
  // The sold-out product keeps its second place in the category rather than dropping out of the
  // list.
  expect(data[0]?.products[1]).toMatchObject({ productId: '1021', available: false });
});

test('recommendations go with the cart, without what is in it, and only to its owner', async () => {
  const line = (productId: string) => ({ productId, amount: 1 });
  // Product 1020 is on two lines, to show that it still gets a single entry in the reply.
  sandbox.documents.write('anonymousShoppingCartByUser/ana/1/default', {
    id: '77',
    stores: { 101: { vendor: { id: '1' }, products: { a: line('1020'), b: line('1070'), c: line('1020') } } },
  });
  const askAs = async (uid: string) => {
    const token = await sandbox.tokens.issue({ uid, isAnonymous: true }, 60);
    const headers = { Authorization: `Bearer ${token}` };
    // The query names ana whoever asks; only the token differs. That is how the last check shows
    // that eva gets an empty list for a cart that isn't hers.
    const query = { uid: 'ana', cartId: '77', accountId: '1' };
    const reply = await get<{ productId: string; recommendations: BaseProduct[] }[]>(
      '/api/recommendations/cart',
      query,
      headers,
    );
    return reply.body.map(({ productId, recommendations }) => [
      productId,
      recommendations.map(({ name }) => name),
    ]);
  };
  expect(await askAs('ana')).toEqual([
    ['1020', ['Limonada de la Casa', 'Helado de Vainilla', 'Aros de Cebolla']],
    ['1070', ['Bocaditos', 'Salsas para la Mesa']],
  ]);
  expect(await askAs('eva')).toEqual([]);
});
