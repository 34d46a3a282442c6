/*
 * Turns products and carts into the values that the analytics back ends take. Prices all come from
 * `getNetPrice`, and the cart functions first get their lines from `getShoppingCartProducts`, then
 * map each line with the function for a single product. Nothing is kept between calls.
 */
import { type CartContents, getShoppingCartProducts } from '@crunvo/cart-engine';
import { getProductTotals, type PricedProduct } from '@crunvo/products';
import { type BaseProduct, type PriceCategoryName } from '@crunvo/records';

export type Product = PricedProduct & Pick<BaseProduct, 'productId' | 'name'>;

/** A product as it lies in a cart or a wish list, or is about to. */
export type ProductLine = Product & { amount: number; priceCategory: PriceCategoryName };

/** Of one unit with its chosen answers: back ends multiply by the quantity themselves. */
export const getNetPrice = (product: Product) => getProductTotals(product).netPrice;

/**
 * ["red", "blue"] becomes "red,blue", and an empty list becomes an empty string.
 */
export const transformArrayParam = (list: unknown[]) => list.join(',');

/**
 * Three units at a net price of 5 give quantity 3 and price 5, not 15.
 */
export const mapProductToGoogleItem = (product: Product, currency: string) => ({
  item_id: product.productId,
  item_name: product.name,
  quantity: product.amount,
  price: getNetPrice(product),
  currency,
});

export const mapProductsToGoogleItems = (cart: CartContents, currency: string) =>
  getShoppingCartProducts(cart).map((line) => mapProductToGoogleItem(line, currency));

const mapProductToSegmentProduct = (product: Product) => ({
  product_id: product.productId,
  name: product.name,
  price: getNetPrice(product),
});

export const mapProductsToSegmentProducts = (products: Product[]) => products.map(mapProductToSegmentProduct);

/**
 * A product "Cup" at 4.5 gives "Cup:4.5".
 */
export const getProductContent = (product: Product) => `${product.name}:${getNetPrice(product)}`;

export const getProductContentForConversionAPI = (product: Product) =>
  JSON.stringify({ id: product.productId, item_price: getNetPrice(product) });

export const getProductIdsFromShoppingCart = (cart: CartContents) =>
  getShoppingCartProducts(cart).map(({ productId }) => productId);

export const getProductContentFromShoppingCart = (cart: CartContents) =>
  getShoppingCartProducts(cart).map(getProductContent);

/**
 * Gives a list of JSON strings, one for each line, not one JSON text for the whole cart.
 */
export const getProductContentForConversionsAPIFromShoppingCart = (cart: CartContents) =>
  getShoppingCartProducts(cart).map(getProductContentForConversionAPI);
