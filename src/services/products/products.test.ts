/*
 * Runs the product hooks and requests against the sandbox of setUpPhone, and spies on the HTTP
 * client to see what was really sent. The tests cover paging, what is shown while something loads,
 * the escaping of path parts and the normalizing of answers. Hook tests compare the texts a screen
 * showed, in their order.
 */
import { type BaseProduct, type ProductDetails } from '@crunvo/records';
import { act, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { httpClient } from '@/platform/backEnd';

import { setUpPhone } from '../phone.fixture';
import { useFetchCategoriesWithProducts, useFetchProductDetails, useFetchProducts } from './hooks';
import { fetchExternalProductDetails, fetchProductDetails, type MenuPage } from './requests';

/**
 * Must be called at the top level, because it registers hooks that run before and after the tests.
 */
const phone = setUpPhone();
/**
 * The spy still lets requests through to the sandbox; it only records them. Clearing it before
 * each test lets the counts and addresses below start from nothing.
 */
const request = jest.spyOn(httpClient, 'request');
beforeEach(() => request.mockClear());

const menuOf = (storeId: number, vendorId = '1') => ({ vendorId, catalogueId: '1', storeId });

/**
 * Gives undefined until the first page is there, then the names of all pages read so far.
 */
const listCategories = ({ data }: { data?: { pages: MenuPage[] } }) =>
  data?.pages
    .flatMap((page) => page.data)
    .map(({ name }) => name)
    .join(' ');

test('the menu grows page by page until its end', async () => {
  const screen = phone.show(
    () => useFetchCategoriesWithProducts({ ...menuOf(101), page: 1, size: 5 }),
    listCategories,
  );
  await waitFor(() => expect(screen.hooks().hasNextPage).toBe(true));
  while (screen.hooks().hasNextPage) await act(() => screen.hooks().fetchNextPage());
  const pages = request.mock.calls.map(([{ params }]) => (params as { page: number }).page);
  // The pages must be exactly 1, 2, 3 and so on: none skipped, none read twice.
  expect(pages).toEqual(pages.map((_page, index) => index + 1));
  expect(pages.length).toBeGreaterThan(1);
  expect(new Set(screen.shown.at(-1)?.split(' ')).size).toBeGreaterThan(5);

  // After the last page there is no next page parameter, so one more call sends nothing.
  await act(() => screen.hooks().fetchNextPage());
  expect(request).toHaveBeenCalledTimes(pages.length);
});

test('the old menu stays until the new one is there; an old search does not', async () => {
  const screen = phone.show(
    () => {
      // One state for both questions, so that a single call changes the menu's store and the
      // search text together.
      const [asked, ask] = useState({ storeId: 101, query: 'papas' });
      const menu = useFetchCategoriesWithProducts(menuOf(asked.storeId));
      const search = useFetchProducts({ ...menuOf(101), query: asked.query }, true, false);
      return { menu, search, ask };
    },
    ({ menu, search }) => `${menu.data ? 'menu' : 'no menu'}, ${search.data ? 'results' : 'no results'}`,
  );
  await screen.waitFor('menu, results');
  // Forgets what was shown during the first load, so that only the change is compared.
  screen.shown.length = 0;
  act(() => screen.hooks().ask({ storeId: 102, query: 'cola' }));
  await phone.waitForQuiet();
  // The menu keeps its previous pages because the vendor is still '1'. The search was told not to
  // keep them, so it has no data until its answer comes.
  expect(screen.shown).toEqual(['menu, no results', 'menu, results']);
});

test('a product is shown from the menu while it loads, without anything to order it by', async () => {
  // Fills the cache first. The details hook looks for its row under the same vendor, catalogue and
  // store, so both must use the same selection.
  phone.show(() => useFetchCategoriesWithProducts(menuOf(101)), listCategories);
  await phone.waitForQuiet();
  const describe = (product: BaseProduct | ProductDetails | undefined) =>
    product && `${product.name}, ${'questions' in product ? 'to order' : 'to look at'}`;
  const screen = phone.show(
    () => useFetchProductDetails('1020', menuOf(101)),
    ({ data }) => describe(data),
  );
  await phone.waitForQuiet();
  expect(screen.shown).toEqual(['Brava, to look at', 'Brava, to order']);
});

test('what a link names stays within its own part of the path', async () => {
  await expect(fetchProductDetails({ productId: '../x?y', ...menuOf(101) })).rejects.toThrow('404');
  await expect(fetchExternalProductDetails('CR/020#', menuOf(101))).rejects.toThrow('404');
  // Slashes, question marks and hashes are escaped, so '../x?y' cannot climb out of /products/ or
  // start a query.
  expect(request.mock.calls.map(([{ url }]) => url)).toEqual([
    '/v1/products/..%2Fx%3Fy',
    '/v1/products/externalId/CR%2F020%23',
  ]);
});

test('every answer of a product has its list of questions', async () => {
  const answers = [{ productId: '1' }, { productId: '2', questions: [{ questionId: '3' }] }];
  // The outer data is the body of the HTTP response, the inner one the field that requestData
  // unwraps. It serves one call only; later ones reach the sandbox again.
  request.mockResolvedValueOnce({ data: { data: { questions: [{ answers }] } } });
  const { questions } = await fetchProductDetails({ productId: '1', ...menuOf(101) });
  // The first answer came without questions and gets an empty list; the second keeps its one.
  expect(questions[0]?.answers.map((answer) => answer.questions.length)).toEqual([0, 1]);
});
