/*
 * Builds the loggers from the start of checkout to the finished purchase. Most of the work is in
 * readers that take the whole shopping cart and derive totals, ids, contents and items from it
 * when an event is logged, so callers pass the cart and not precomputed sums. The tables built on
 * those readers remove the raw cart and place the results under each back end's own keys. Billing
 * and payment events carry no cart and need little more than names, currency or changed fields.
 */
import { type CartContents, getShoppingCartProducts, getShoppingCartTotal } from '@crunvo/cart-engine';

import {
  getProductContentForConversionsAPIFromShoppingCart,
  getProductContentFromShoppingCart,
  getProductIdsFromShoppingCart,
  mapProductsToGoogleItems,
  mapProductsToSegmentProducts,
  transformArrayParam,
} from '../core/commerce';
import { type Differences, event } from '../core/event';
import { type CommonFields } from '../core/handlers';
import { type CurrencyHolder } from '../core/shape';
import { currency, fields, given, type WithFields } from './values';

/**
 * The cart is required because the readers below take it apart without a check; contentType is
 * optional and is passed on for Facebook.
 */
interface CartEvent {
  shoppingCart: CartContents;
  contentType?: string;
}

/**
 * This and the next three readers each ask the cart engine for the totals anew, so they agree only
 * as long as the cart is not changed while an event is being built.
 */
const total = ({ shoppingCart }: CartEvent) => getShoppingCartTotal(shoppingCart).total;
const points = ({ shoppingCart }: CartEvent) => getShoppingCartTotal(shoppingCart).totalPoints;
const shipping = ({ shoppingCart }: CartEvent) => getShoppingCartTotal(shoppingCart).shippingCost;
const tax = ({ shoppingCart }: CartEvent) => getShoppingCartTotal(shoppingCart).totalTaxes;

const productIds = ({ shoppingCart }: CartEvent) => getProductIdsFromShoppingCart(shoppingCart);
const contents = ({ shoppingCart }: CartEvent) => getProductContentFromShoppingCart(shoppingCart);
const contentsForRelay = ({ shoppingCart }: CartEvent) =>
  getProductContentForConversionsAPIFromShoppingCart(shoppingCart);
/**
 * Counts the entries in the list of product ids; quantities are not summed here.
 */
const itemCount = (params: CartEvent) => productIds(params).length;

/**
 * Turns a reader of a list into a reader of that list passed through transformArrayParam. The keys
 * with the fb_ prefix use this form, while the relay's keys take the lists themselves.
 */
const joined = (list: (params: CartEvent) => unknown[]) => (params: CartEvent) =>
  transformArrayParam(list(params));

/**
 * Needs the provider as well as the parameters, because the currency of the items is resolved from
 * both.
 */
const items = (params: CartEvent & CommonFields, provider: CurrencyHolder) =>
  mapProductsToGoogleItems(params.shoppingCart, currency(params, provider));

/**
 * The part shared by all events that carry a cart. It has no Firebase or Facebook entry, so an
 * event can spread it and add its own without overwriting anything; a new segment entry after the
 * spread would replace this one entirely.
 */
const cartEvent = {
  without: ['shoppingCart'],
  segment: {
    added: { currency },
    fixed: {
      total,
      // Revenue leaves out tax and shipping: a total of 120 with 15 tax and 5 shipping gives 100.
      // The full 120 is still sent as total.
      revenue: (params) => total(params) - tax(params) - shipping(params),
      shipping,
      tax,
      products: ({ shoppingCart }) => mapProductsToSegmentProducts(getShoppingCartProducts(shoppingCart)),
      points,
    },
  },
} satisfies Differences<CartEvent>;

/**
 * Used for both an attempted and a failed purchase, which therefore differ only in their names.
 * Neither has an order id yet, so Facebook's fb_content_id holds the product ids.
 */
const unpaidPurchase = {
  ...cartEvent,
  firebase: { added: { currency }, fixed: { products: joined(contents), value: total, points } },
  facebook: {
    without: ['currency', 'contentType'],
    fixed: {
      fb_content_id: joined(productIds),
      fb_contents: joined(contents),
      fb_num_items: itemCount,
      fb_content_type: given('contentType'),
      fb_currency: currency,
      points,
    },
    valueToSum: total,
  },
} satisfies Differences<CartEvent>;

/**
 * Starting the checkout is the one event here with a relay table, which repeats the cart facts
 * under unprefixed keys and also carries contentCategory.
 */
export const checkout = {
  logCheckoutAction: event(
    'checkoutAction',
    ['checkout_action', 'CheckoutAction', 'Checkout Step Completed'],
    // Firebase is always told the provider's currency here.
    { firebase: { added: { currency: (_params, provider) => provider.currency } } },
  ),
  logInitiateCheckout: event<CartEvent & { contentCategory?: string }>(
    'initiateCheckout',
    ['begin_checkout', ['fb_mobile_initiated_checkout', 'InitiateCheckout'], 'Initiate Checkout'],
    {
      ...cartEvent,
      firebase: { added: { currency }, fixed: { items, value: total, points } },
      facebook: {
        without: ['currency', 'contentType'],
        fixed: {
          fb_content_id: joined(productIds),
          fb_contents: joined(contentsForRelay),
          fb_num_items: itemCount,
          fb_currency: currency,
          fb_content_type: given('contentType'),
          points,
        },
        fixedForRelay: {
          content_ids: productIds,
          contents: contentsForRelay,
          num_items: itemCount,
          currency,
          content_category: given('contentCategory'),
          points,
        },
        valueToSum: total,
      },
    },
  ),
};

export const billing = {
  logAddBillingInfo: event('addBillingInfo', ['add_billing_info', 'AddBillingInfo', 'Add Billing Info']),
  logSelectBillingInfo: event('selectBillingInfo', [
    'select_billing_info',
    'SelectBillingInfo',
    // Sent under exactly this name.
    'SelectBilling Info',
  ]),
  logUpdateBillingInfo: event<WithFields>(
    'updateBillingInfo',
    ['update_billing_info', 'UpdateBillingInfo', 'Update Billing Info'],
    { added: { fields } },
  ),
};

/**
 * The fb_success value is a constant, so it is 1 on every call and says nothing about whether a
 * later payment goes through.
 */
export const payment = {
  logChangePaymentType: event(
    'changePaymentType',
    ['change_payment_type', 'ChangePaymentType', 'Change Payment Type'],
    { added: { currency } },
  ),
  logSelectPaymentType: event(
    'selectPaymentType',
    ['select_payment_type', 'SelectPaymentType', 'Select Payment Type'],
    { added: { currency } },
  ),
  logSetPaymentInfo: event(
    'setPaymentInfo',
    ['add_payment_info', ['fb_mobile_add_payment_info', 'AddPaymentInfo'], 'Set Payment Info'],
    { added: { currency }, facebook: { fixed: { fb_success: 1 } } },
  ),
};

/**
 * A successful purchase has an order id, which becomes transaction_id for Firebase and
 * fb_content_id for Facebook; the product ids move to fb_contents_id. It is also the only event in
 * this group marked isPurchase. Shipping and tax go to Firebase here as separate fields beside the
 * full total.
 */
export const purchase = {
  logPurchaseAttempt: event<CartEvent>(
    'purchaseAttempt',
    ['purchase_attempt', 'PurchaseAttempt', 'Purchase Attempt'],
    unpaidPurchase,
  ),
  logPurchaseFail: event<CartEvent>(
    'purchaseFail',
    ['purchase_fail', 'PurchaseFail', 'Purchase Fail'],
    unpaidPurchase,
  ),
  logPurchaseSuccess: event<CartEvent & { orderId: string | number }>(
    'purchaseSuccess',
    ['purchase', 'Purchase', 'Order Completed'],
    {
      ...cartEvent,
      firebase: {
        without: ['orderId'],
        added: { currency },
        fixed: { items, value: total, points, transaction_id: given('orderId'), shipping, tax },
      },
      facebook: {
        without: ['currency', 'orderId', 'contentType'],
        fixed: {
          fb_content_id: given('orderId'),
          fb_contents_id: joined(productIds),
          fb_contents: joined(contents),
          fb_num_items: itemCount,
          fb_content_type: given('contentType'),
          points,
        },
        valueToSum: total,
        isPurchase: true,
      },
    },
  ),
};
