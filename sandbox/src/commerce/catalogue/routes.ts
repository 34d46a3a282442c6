/*
 * Registers the HTTP routes that read the menu: pages of categories, single products and
 * suggestions for a cart. A question about the menu goes through fixed steps: vendor and store
 * must exist, the numbers are checked, the categories are narrowed down by store, id and search,
 * and only then is a page cut out. Both product routes share `answer`, so they reply and fail
 * alike. The cart route is the one that requires a caller.
 */
import {
  type CategoryWithProducts,
  type NumericText,
  type PageReply,
  type ProductDetails,
} from '@crunvo/records';

import { badRequest, notFound } from '../../apiError';
import { type Sandbox } from '../../server';
import { includesWords } from '../words';
import { recommendFor } from './recommendations';

/**
 * Everything arrives as text from the query string. `countOf` turns the numeric limits into
 * numbers; the ids stay text.
 */
interface MenuQuestion {
  vendorId: NumericText;
  storeId: NumericText;
  categoryId?: NumericText;
  /** What somebody typed into the search; typed nothing, they see what most people want. */
  query?: string;
  /**
   * Counts from 1, which is also the default.
   */
  page?: string;
  /**
   * Categories on a page, not products; 20 if absent.
   */
  size?: string;
  /**
   * Most products shown in a category. If absent there is no limit.
   */
  productsByGroup?: string;
}

interface ProductQuestion {
  vendorId: NumericText;
  /**
   * Only the exact text "true" counts; anything else gives null for the categories.
   */
  withCategories?: string;
}

/**
 * An absent value takes the default, but an empty one is an error, because Number('') is 0. "0",
 * "-1", "2.5" and "abc" are refused as well.
 */
const countOf = (name: string, text: string | undefined, whenAbsent: number): number => {
  if (text === undefined) return whenAbsent;
  const value = Number(text);
  if (Number.isInteger(value) && value > 0) return value;
  throw badRequest(`${name} must be a whole number above 0`);
};

/** The categories that hold what somebody looks for, each with those products only. */
function search(categories: CategoryWithProducts[], query: string): CategoryWithProducts[] {
  // A blank query keeps the first product of each category. The category's name is searched along
  // with the product's own words, so a product can be found by the name of its category.
  const isWanted = (category: string, name: string, description: string, position: number) =>
    query.trim() ? includesWords(`${category} ${name} ${description}`, query) : position === 0;
  // Hidden products go in a filter of their own first, so `position` counts the visible ones and a
  // blank query gets the first of those. Categories left empty are dropped here, before paging, so
  // they take up no room on a page.
  return categories
    .filter(({ displayInMenu }) => displayInMenu)
    .map((category) => ({
      ...category,
      products: category.products
        .filter(({ attributes }) => attributes.showInMenu)
        .filter(({ name, description }, position) => isWanted(category.name, name, description, position)),
    }))
    .filter(({ products }) => products.length > 0);
}

export function addCatalogueRoutes(sandbox: Sandbox): void {
  const { http, menu, restaurants, tokens } = sandbox;

  /** The menu of a restaurant, a page of categories at a time, always in the same order. */
  http.get<{ Querystring: MenuQuestion }>(
    '/api/v3/productsBy',
    async ({ query }): Promise<PageReply<CategoryWithProducts>> => {
      const categories = menu.categories(query.vendorId);
      if (!categories) throw notFound(`There is no vendor ${query.vendorId}`);
      const store = restaurants.byId(query.storeId);
      if (!store) throw notFound(`There is no store ${query.storeId}`);

      const page = countOf('page', query.page, 1);
      const size = countOf('size', query.size, 20);
      const productsByGroup = countOf('productsByGroup', query.productsByGroup, Infinity);
      // A restaurant sells nothing of another country's menu.
      const sold = store.vendor.id === query.vendorId ? categories : [];
      // Ids are compared as text, since the one from the query string is text.
      const asked = sold.filter(
        ({ categoryId }) => query.categoryId === undefined || String(categoryId) === query.categoryId,
      );
      // An absent query and an empty one differ: without a query the categories pass unfiltered,
      // while an empty one goes through `search` and brings one product for each category that has
      // a visible one.
      const found = query.query === undefined ? asked : search(asked, query.query);
      // With 45 categories and a size of 20, page 2 holds 21 to 40 and has more after it, and page
      // 3 holds the last 5. A page past the end is empty, not an error. Products are cut on a copy
      // of the category, so the menu keeps its full lists.
      return {
        data: found
          .slice((page - 1) * size, page * size)
          .map((category) => ({ ...category, products: category.products.slice(0, productsByGroup) })),
        page,
        hasMorePages: page * size < found.length,
        size,
      };
    },
  );

  // `asked` is the id or code from the address and serves only the message. The reply is a copy
  // with `categories` always present, as a list or as null, so the menu's own product isn't
  // changed.
  const answer = (product: ProductDetails | undefined, asked: string, withCategories?: string) => {
    if (!product) throw notFound(`There is no product ${asked}`);
    return { data: { ...product, categories: withCategories === 'true' ? product.categories : null } };
  };

  http.get<{ Params: { productId: string }; Querystring: ProductQuestion }>(
    '/v1/products/:productId',
    async ({ params: { productId }, query: { vendorId, withCategories } }) =>
      answer(menu.product(vendorId, productId), productId, withCategories),
  );

  // One segment longer than the route above, so an id and a code can't be mistaken for each other.
  http.get<{ Params: { code: string }; Querystring: ProductQuestion }>(
    '/v1/products/externalId/:code',
    async ({ params: { code }, query: { vendorId, withCategories } }) =>
      answer(menu.productByCode(vendorId, code), code, withCategories),
  );

  /** What goes well with the caller's own cart. */
  http.get<{ Querystring: { cartId: string } }>('/api/recommendations/cart', async (request) =>
    recommendFor(sandbox, await tokens.requireCaller(request), request.query.cartId),
  );
}
