/*
 * Suggests further products for those in a caller's cart. The cart is flattened into pairs of
 * vendor and product, each product is matched to a list of codes by its first category, and the
 * codes are looked up in that vendor's menu. One set of known product ids runs through the whole
 * pass, so the order of the cart decides who gets a shared suggestion.
 */
import { type BaseProduct, type NumericText } from '@crunvo/records';

import { type Sandbox } from '../../server';
import { type Caller } from '../../tokens';
import { findCart } from '../carts/ownCarts';
import { toRow } from './menu';

/**
 * `productId` is the product in the cart that the suggestions belong to.
 */
interface Recommendation {
  productId: NumericText;
  recommendations: BaseProduct[];
}

/** What goes with the products of a category, by point-of-sale codes; the best match first. */
const companions: Record<string, string[]> = {
  acompanantes: ['CR081', 'CR044', 'CR078'],
  bebidas: ['CR092', 'CR095', 'CR044'],
  postres: ['CR087', 'CR085', 'CR092'],
};
/**
 * Used for any category without a list of its own, and for a product whose category isn't found.
 */
const companionsOfMeals = ['CR070', 'CR081', 'CR090', 'CR076', 'CR091'];
const recommendationsPerLine = 3;

/** For each product of a cart what goes with it: nothing twice, and nothing that is in the cart already. */
export function recommendFor(
  { documents, menu }: Sandbox,
  caller: Caller,
  cartId: NumericText,
): Recommendation[] {
  // Looked up by the caller's own uid. If no cart is found, there are no lines and the answer is
  // an empty list, not an error.
  const cart = findCart(documents, caller.uid, cartId)?.cart;
  const lines = Object.values(cart?.stores ?? {}).flatMap(({ vendor, products }) =>
    Object.values(products ?? {}).map(({ productId }) => ({ vendorId: vendor.id, productId })),
  );
  // Filled with the whole cart before the first suggestion is made, so a product from a later line
  // can't be suggested for an earlier one.
  const known = new Set(lines.map(({ productId }) => productId));

  // The same product may be on several lines. The map keeps one entry for it, at the place of its
  // first line but with the vendor of its last.
  return [...new Map(lines.map((line) => [line.productId, line])).values()].flatMap(
    ({ vendorId, productId }) => {
      const category = menu.product(vendorId, productId)?.categories?.[0]?.additionalInfo?.externalId;
      // Codes that the vendor doesn't have are dropped. Filtering comes before the cut to three,
      // so a product that is sold out or known makes room for the next code.
      const recommendations = (companions[String(category)] ?? companionsOfMeals)
        .flatMap((code) => menu.productByCode(vendorId, code) ?? [])
        .filter((product) => product.available && !known.has(product.productId))
        .slice(0, recommendationsPerLine);
      // Has to happen before the next product's turn. With two drinks in the cart, the first may
      // use up all three codes of `bebidas`, and the second then gets nothing and is left out of
      // the answer.
      recommendations.forEach((product) => known.add(product.productId));
      return recommendations.length ? [{ productId, recommendations: recommendations.map(toRow) }] : [];
    },
  );
}
