/*
 * Sends the app's own analytics events for adding to, removing from and viewing the cart. Most
 * senders pair an event with a function that turns the caller's arguments into its payload.
 * Viewing the cart is written out under safely instead, because one call sends two events.
 */
import { takeUnits } from '@crunvo/cart-engine';
import { type ConfiguredProduct, getProductTotals } from '@crunvo/products';
import { type Cart, type CartProduct, type Store, type SuggestionSource } from '@crunvo/records';

import { getShoppingCartProducts, getShoppingCartTotal } from '@/platform/cartEngine';
import { type DeepLinkParams } from '@/stores/useDeepLinksStore';
import { type VisitorType } from '@/stores/useGlobalStore';

import { describeExtras, getProductsFromShoppingCartHelper } from './cartLists';
import {
  type CategoryName,
  firstStoreOf,
  getCurrency,
  linkOrigin,
  nameCategory,
  priceChange,
  userType,
} from './circumstances';
import { customEvent, events, namedEvent } from './events';
import { safely } from './safely';

/**
 * These are the cart event senders, not a cart; logViewCartUtility keeps the customer's cart in a
 * separate variable.
 */
const { shoppingCart } = events;

type StoreName = Pick<Store, 'storeId' | 'storeName'>;

export interface CartAddition {
  product: ConfiguredProduct;
  amount: number;
  store: StoreName;
  workflow?: string;
  category?: CategoryName;
  isCoupon: boolean;
}

export const logAddProductToCartUtility = namedEvent(
  shoppingCart.logAddProductToCart,
  ({ product, amount, store, workflow, category, isCoupon }: CartAddition) => {
    const { externalId } = product.attributes;
    // Worked out for the amount being added, the same amount that takeUnits receives below, so
    // price and product describe the same units.
    const { netPrice } = getProductTotals(product, amount);
    // Amount and coupon go as text: 2 becomes '2' and false becomes 'false'.
    return {
      contentType: 'product',
      fb_content_id: externalId,
      fb_content: JSON.stringify([{ id: externalId, quantity: amount, item_price: netPrice || 0 }]),
      amount: JSON.stringify(amount),
      product: takeUnits(product, amount),
      store,
      coupon: JSON.stringify(isCoupon),
      workflow,
      category: category?.name,
      category_id: category?.categoryId,
      value: netPrice,
    };
  },
);

/**
 * Only product and amount are required; whatever else the caller omits reaches the payload as
 * undefined.
 */
export interface SecondCartAddition {
  product: ConfiguredProduct;
  amount: number;
  workflow?: string;
  category?: CategoryName;
  suggestionSource?: SuggestionSource;
  visitorType?: VisitorType;
  storeId?: number;
  storeName?: string;
  deepLinkCollectionParams?: DeepLinkParams;
}

export const logAddToCart2 = customEvent(
  'add_to_cart_2',
  ({
    product,
    amount,
    workflow,
    category,
    suggestionSource,
    visitorType,
    storeId,
    storeName,
    deepLinkCollectionParams,
  }: SecondCartAddition) => {
    // Used twice: currentPrice fills value, with 0 if it is missing, and all the fields are spread
    // in as well.
    const prices = priceChange(product);
    return {
      amount: JSON.stringify(amount),
      ...nameCategory(category),
      product_name: product.name,
      fb_content_id: product.attributes.externalId,
      value: prices.currentPrice ?? 0,
      suggestion_source: suggestionSource,
      workflow,
      storeId,
      storeName,
      ...linkOrigin(deepLinkCollectionParams),
      ...prices,
      ...userType(),
      user_type2: visitorType,
    };
  },
);

/**
 * cartId may be undefined but must still be passed, because workflow follows it by position.
 */
export const logRemoveProductFromCartUtility = namedEvent(
  shoppingCart.logRemoveProductFromCart,
  (product: CartProduct, store: StoreName, cartId: string | undefined, workflow?: string) => ({
    product,
    store,
    cartId,
    contentType: 'product',
    workflow,
    ...userType(),
  }),
);

/**
 * linkOrigin itself builds the payload, so the deep link is the sole argument.
 */
export const logViewCart2 = customEvent('view_cart_2', linkOrigin);

export const logViewCartUtility = safely(
  (cart: Cart, workflow?: string, link?: DeepLinkParams, visitorType?: VisitorType) => {
    const products = getShoppingCartProducts(cart);
    // The computed total steps in only when the NORMAL total is null or undefined; a stored 0
    // stays 0. As in Braze's view_cart, num_items counts lines, not units.
    shoppingCart.logViewCart({
      cartId: cart.id,
      currency: getCurrency(),
      products,
      contentType: 'product_group',
      content_id: JSON.stringify(products.map(({ productId }) => productId)),
      num_items: products.length,
      value: cart.billTotal?.NORMAL?.total ?? getShoppingCartTotal(cart).total,
      workflow,
      ...firstStoreOf(cart),
      ...userType(),
      user_type2: visitorType,
      ...describeExtras(getProductsFromShoppingCartHelper(cart)),
    });
    // Comes last, so an error while the main event is being built or sent keeps this one from
    // going out too.
    logViewCart2(link);
  },
);
