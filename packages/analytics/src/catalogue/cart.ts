/*
 * Builds the cart and wishlist loggers around a single product line. Small readers derive
 * quantity, price and content from the event, tables for Facebook, its relay and the other back
 * ends combine them, and the loggers spread those tables together. Spreads replace whole keys
 * instead of merging them, so the order of the spreads and the restated keys decide what is sent.
 */
import {
  getNetPrice,
  getProductContent,
  getProductContentForConversionAPI,
  mapProductToGoogleItem,
  type ProductLine,
} from '../core/commerce';
import { type Differences, event } from '../core/event';
import {
  currency,
  facebookContentType,
  fields,
  given,
  productId,
  productName,
  segmentProducts,
  storeId,
  storeName,
  type WithFields,
  type WithProducts,
  type WithStore,
} from './values';

/**
 * The fields other than product are optional; priceCategory and product are raw input that the
 * tables below turn into prices, ids and contents before sending.
 */
interface ProductEvent {
  product: ProductLine;
  /** In place of the product's own. */
  priceCategory?: string | null;
  contentType?: string;
}

const amount = ({ product }: ProductEvent) => product.amount;

/**
 * Yields the net price when the line is paid in the given way and 0 otherwise, so one line never
 * counts as both money and points. With a net price of 120 and a product category of 'POINTS',
 * value is 0 and points is 120; passing priceCategory 'NORMAL' swaps them. Null or undefined falls
 * back to the product's own category, and a category that is neither of the two gives 0 for both.
 */
const priceIn =
  (paidWith: string) =>
  ({ product, priceCategory }: ProductEvent) =>
    (priceCategory ?? product.priceCategory) === paidWith ? getNetPrice(product) : 0;
const value = priceIn('NORMAL');
const points = priceIn('POINTS');

const content = ({ product }: ProductEvent) => getProductContent(product);

const facebookProduct = {
  without: ['currency', 'contentType'],
  added: { amount },
  fixed: {
    fb_content_id: productId,
    fb_content_name: productName,
    fb_content: content,
    fb_currency: currency,
    fb_content_type: given('contentType'),
    points,
  },
  valueToSum: value,
} satisfies Differences<ProductEvent>['facebook'];

/**
 * The same facts under names without the fb_ prefix. Ids and contents are wrapped in arrays of
 * one, since the plural keys hold lists even for a single product.
 */
const facebookProductForRelay = {
  content_ids: (params: ProductEvent) => [productId(params)],
  content_name: productName,
  contents: ({ product }: ProductEvent) => [getProductContentForConversionAPI(product)],
  currency,
  content_type: given('contentType'),
  points,
};

const addedProduct = {
  without: ['product', 'priceCategory'],
  firebase: {
    added: { currency },
    fixed: {
      // The currency is resolved from the parameters and the provider together and handed to the
      // item, so the item agrees with the currency added beside it.
      items: (params, provider) => [mapProductToGoogleItem(params.product, currency(params, provider))],
      value,
      points,
    },
  },
  facebook: { ...facebookProduct, fixedForRelay: facebookProductForRelay },
  segment: {
    added: { productId, quantity: amount, name: productName, currency },
    fixed: { price: value, points },
  },
} satisfies Differences<ProductEvent>;

/** A product that already lies there is told without the list of items. */
const knownProduct = {
  ...addedProduct,
  firebase: { added: { productId, productName, currency }, fixed: { value, points } },
  facebook: facebookProduct,
} satisfies Differences<ProductEvent>;

/**
 * Spread after a product table, this replaces its without, so the earlier entries are repeated
 * here, giving 'product', 'priceCategory' and 'store'. Dropping them would let the raw product
 * through. The product tables have no top-level added that could be lost.
 */
const inStore = {
  without: [...addedProduct.without, 'store'],
  added: { storeId, storeName },
} satisfies Differences<ProductEvent & WithStore>;

/**
 * The cart update restates added and firebase after both spreads for the same reason: it needs the
 * store readers as well as fields, and the known product's Firebase entry as well as the exclusion
 * of callback.
 */
export const shoppingCart = {
  logAddProductToCart: event<ProductEvent & WithStore>(
    'addProductToCart',
    ['add_to_cart', ['fb_mobile_add_to_cart', 'AddToCart'], 'Product Added'],
    { ...addedProduct, ...inStore },
  ),
  logAddProductToWishlist: event<ProductEvent>(
    'addProductToWishlist',
    ['add_to_wishlist', ['fb_mobile_add_to_wishlist', 'AddToWishlist'], 'Add Product To Wishlist'],
    addedProduct,
  ),
  logClearCart: event<{ contentType?: string }>('clearCart', ['clear_cart', 'ClearCart', 'Clear Cart'], {
    facebook: facebookContentType,
  }),
  logRemoveProductFromCart: event<ProductEvent & WithStore>(
    'removeProductFromCart',
    ['remove_product_from_cart', 'RemoveProductFromCart', 'Product Removed'],
    { ...knownProduct, ...inStore },
  ),
  logRemoveProductFromWishlist: event<ProductEvent>(
    'removeProductFromWishlist',
    ['remove_product_from_wishlist', 'RemoveProductFromWishlist', 'Remove Product From Wishlist'],
    knownProduct,
  ),
  logUpdateProductInCart: event<ProductEvent & WithStore & WithFields & { callback?: unknown }>(
    'updateProductInCart',
    ['update_product_in_cart', 'UpdateProductInCart', 'Update Product In Cart'],
    {
      ...knownProduct,
      ...inStore,
      added: { ...inStore.added, fields },
      firebase: { ...knownProduct.firebase, without: ['callback'] },
    },
  ),
  logUpdateProductInWishlist: event<ProductEvent & WithFields>(
    'updateProductInWishlist',
    ['update_product_in_wishlist', 'UpdateProductInWishlist', 'Update Product In Wishlist'],
    { ...knownProduct, added: { fields } },
  ),
  logViewCart: event<WithProducts & { contentType?: string }>(
    'viewCart',
    ['view_cart', 'ViewCart', 'Cart Viewed'],
    {
      without: ['products'],
      facebook: facebookContentType,
      segment: { fixed: { products: segmentProducts } },
    },
  ),
};
