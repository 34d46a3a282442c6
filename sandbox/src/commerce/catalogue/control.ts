import { writePrice } from '@crunvo/products';

import { ApiError } from '../../apiError';
import { type Sandbox } from '../../server';
import { markets, roundTo } from '../countries';
import { type ProductChange } from './menu';

/** Lets people and tests have products run out, come back, and cost something else. */
export function addCatalogueControl({ http, menu, controlSections }: Sandbox): void {
  const findProduct = (productId: string) => {
    for (const { vendorId } of Object.values(markets)) {
      const product = menu.product(vendorId, productId);
      if (product) return product;
    }
    throw new ApiError(404, { message: 'No such product' });
  };

  /** Has a product run out or come back, or changes its price: {"available": false}, {"price": 5.5}. */
  http.put<{ Params: { productId: string }; Body: ProductChange }>(
    '/control/products/:productId',
    async ({ params, body }, reply) => {
      menu.change(findProduct(params.productId).productId, body);
      return reply.code(204).send();
    },
  );

  /** Makes every menu long: {"categories": 100, "products": 20}, the products of each. {} gives the real ones back. */
  http.put<{ Body: { categories?: number; products?: number } }>(
    '/control/menu-length',
    async ({ body }, reply) => {
      menu.setLength(body.categories, body.products);
      return reply.code(204).send();
    },
  );

  // Hundreds of products would bury the page: it shows the first two of each country and what has run out.
  controlSections.add('Products', () =>
    Object.values(markets).flatMap(({ vendorId, country, decimals }) =>
      (menu.categories(vendorId) ?? [])
        .flatMap(({ products }) => products)
        .filter(({ available }, position) => position < 2 || !available)
        .map(({ productId, name, available, prices: { NORMAL } }) => ({
          name: `${name}, ${country.code} (${productId})`,
          state: `${available ? 'on sale' : 'sold out'}, ${writePrice(country.code, NORMAL.netPrice)}`,
          buttons: [
            {
              label: available ? 'Sell out' : 'Bring back',
              method: 'PUT' as const,
              path: `/control/products/${productId}`,
              body: { available: !available },
            },
            {
              label: 'Make dearer',
              method: 'PUT' as const,
              path: `/control/products/${productId}`,
              body: { price: roundTo(NORMAL.netPrice * 1.1, decimals) },
            },
          ],
        })),
    ),
  );
}
