/*
 * Tells Braze about the cart, addresses, checkout and finished orders. Plain events come from
 * brazeEvent, whose describe functions flatten a cart into JSON strings and counts. Order
 * completion and purchases call executeBrazeEvent themselves, because each may make several Braze
 * calls behind one gate check. Completion also writes the order's value to the customer's profile
 * through setCustomUserAttributesBraze.
 */
import { addAmounts, getProductTotals } from '@crunvo/products';
import {
  type BaseOrder,
  type BaseProduct,
  type Cart,
  type CartProduct,
  type OrderShippingCost,
  type Store,
  type SuggestionSource,
} from '@crunvo/records';

import { getShoppingCartProducts } from '@/platform/cartEngine';
import { braze } from '@/platform/eventSinks';
import { type DeepLinkParams } from '@/stores/useDeepLinksStore';
import { type WorkflowName } from '@/stores/useGlobalStore';
import { getPaymentMethodCodeNameByIdUtility } from '@/utils/payments';
import { getPricesByCategoryUtility } from '@/utils/products';

import { getProductsFromAllStoresHelper, getProductsFromShoppingCartHelper } from '../cartLists';
import { firstStoreOf, getCurrency, linkOrigin } from '../circumstances';
import { type AuthenticationType } from '../customer';
import { brazeEvent, executeBrazeEvent } from './gate';
import { setCustomUserAttributesBraze } from './profile';

// Cart

export const logBrazeAddToCartUtility = brazeEvent(
  'add_to_cart',
  (
    { attributes, name, prices }: Pick<BaseProduct, 'attributes' | 'name' | 'prices'>,
    store: Store | undefined,
    cartId: string | undefined,
    isCoupon: boolean,
    workflow: string | undefined,
    /** As it was before the product came in. */
    cart: Cart | undefined,
  ) => {
    // Read once and shared by the fields below; product_names and product_list carry the same
    // string.
    const lists = getProductsFromShoppingCartHelper(cart);
    // Spreading false adds nothing, so coupon is either 'YES' or absent, and never 'NO'. A filter
    // on this event has to test whether the key exists.
    return {
      item_id: attributes.externalId,
      item_name: name,
      item_quantity: lists.productIds.length,
      price: getPricesByCategoryUtility(prices),
      workflow,
      currency: getCurrency(),
      store,
      cartId,
      product_names: JSON.stringify(lists.productNames),
      category_list: JSON.stringify(lists.categoryNames),
      category_ids: JSON.stringify(lists.categoryIds),
      product_list: JSON.stringify(lists.productNames),
      product_ids: JSON.stringify(lists.productIds),
      ...(isCoupon && { coupon: 'YES' }),
    };
  },
);
/**
 * Here the coupon mark comes from the line itself: a truthy benefitId sets it, while add_to_cart
 * is told by its caller.
 */
export const logBrazeRemoveFromCartUtility = brazeEvent(
  'remove_from_cart',
  ({ attributes, name, category, amount, prices, benefitId }: CartProduct, workflow?: string) => ({
    item_id: attributes.externalId,
    item_name: name,
    item_category: category?.name,
    item_quantity: amount,
    price: getPricesByCategoryUtility(prices),
    currency: getCurrency(),
    workflow,
    ...(benefitId && { coupon: 'YES' }),
  }),
);

/**
 * Shared by view_cart and initiated_checkout, so a change here reaches both events. Both callers
 * spread it first, which lets their own fields win if a key is ever repeated.
 */
const describeCart = (cart: Cart) => {
  const products = getShoppingCartProducts(cart);
  // num_products counts cart lines, not units: two lines with amounts 3 and 1 give 2. A cart
  // without a NORMAL total reports a price of 0.
  return {
    products_ids: JSON.stringify(products.map(({ productId }) => productId)),
    currency: getCurrency(),
    content_type: 'product_group',
    num_products: products.length,
    price: cart.billTotal?.NORMAL?.total ?? 0,
  };
};

/**
 * Only the first store's name is sent, even if the cart holds several stores.
 */
export const logBrazeViewCartUtility = brazeEvent(
  'view_cart',
  (cart: Cart, workflow?: string, link?: DeepLinkParams) => ({
    ...describeCart(cart),
    workflow,
    storeName: firstStoreOf(cart).storeName,
    ...linkOrigin(link),
  }),
);
export const logBrazeConfirmRepeatOrderUtility = brazeEvent('confirm_repeat_order');
export const logBrazeBeginRepeatOrderUtility = brazeEvent('repeat_order', (origin: string) => ({ origin }));
export const logBrazeAddProductsRepeatOrderUtility = brazeEvent('add_products_repeat_order');

// Addresses and invoices

export const logBrazeAddressLookupUtility = brazeEvent('address_lookup');
export const logBrazeNewAddressLookupUtility = brazeEvent('new_address_lookup');
export const logBrazeMoveToLocationUtility = brazeEvent('move_to_location');
export const logBrazeNewAddressConfirmedUtility = brazeEvent('new_address_confirmed');
export const logBrazeShippingAddressAddedUtility = brazeEvent('shipping_address_added');
export const logBrazeBillingInfoAddedUtility = brazeEvent('billing_info_added');

// Checkout

export const logBrazeBeginCheckoutUtility = brazeEvent(
  'initiated_checkout',
  (cart: Cart, workflow?: string, suggestion_source?: SuggestionSource, link?: DeepLinkParams) => {
    // describeCart gives only the product ids; these lists add the product names and the
    // categories.
    const lists = getProductsFromShoppingCartHelper(cart);
    return {
      ...describeCart(cart),
      category_list: JSON.stringify(lists.categoryNames),
      category_ids: JSON.stringify(lists.categoryIds),
      product_list: JSON.stringify(lists.productNames),
      workflow,
      suggestion_source,
      ...linkOrigin(link),
    };
  },
);
/**
 * Sends the method's code name, whereas logBrazePurchaseUtility sends the bare id. The id may be
 * undefined and is then passed to the lookup as it is.
 */
export const logBrazeAddPaymentMethodUtility = brazeEvent('add_payment_info', (paymentMethodId?: number) => ({
  payment_type: getPaymentMethodCodeNameByIdUtility(paymentMethodId),
}));
export const logBrazeCashChangeSetUtility = brazeEvent('cash_change_set', (payWithExactAmount: boolean) => ({
  payWithExactAmount,
}));
export const logBrazePickupTimeUtility = brazeEvent('selected_pickup_time', (hour: string) => ({ hour }));
export const logBrazeOtpLoginLoadedUtility = brazeEvent('otp_login_loaded');
export const logBrazeOtpAcceptedUtility = brazeEvent('otp_accepted');
export const logBrazeOtpRejectedUtility = brazeEvent('otp_rejected');

// Orders

export const logBrazeOrderCompleteUtility = (
  { id, shoppingCart }: Pick<BaseOrder, 'id' | 'shoppingCart'>,
  workflow: string | undefined,
  repeat_order: boolean,
  city?: string,
  shippingCost?: Partial<OrderShippingCost>,
): void =>
  executeBrazeEvent(() => {
    const { billTotal, stores } = shoppingCart;
    // Without a shipping cost this is 0, so the value below equals the full total.
    const shipping = shippingCost?.net_price ?? 0;
    // Adding the negated shipping subtracts it: a total of 12.5 with shipping of 2.5 gives 10. The
    // event therefore reports value and shipping as separate parts of the total.
    const value = addAmounts(billTotal.total, -shipping);
    const { products } = getProductsFromAllStoresHelper(shoppingCart);

    // Passes the gate a second time, because the setter has its own check. The profile and the
    // event get the same value, so keep both on this one variable.
    setCustomUserAttributesBraze({ last_order_value: value });
    // Products become numbered keys starting at 1, across all stores: two units of Soup in first
    // place give product_1 with 'x2 Soup'. The number of keys thus varies from order to order.
    // Store names are joined into one text, such as 'North, South'.
    braze.logCustomEvent('order_complete', {
      value,
      transaction_id: String(id),
      tax: billTotal.taxTotal,
      shipping,
      store: stores.map(({ storeName }) => storeName).join(', '),
      workflow,
      repeat_order,
      currency: getCurrency(),
      city: city ?? {},
      ...Object.fromEntries(
        products.map(({ billProduct, productName }, index) => [
          `product_${index + 1}`,
          `x${billProduct.amount} ${productName}`,
        ]),
      ),
    });
  });

/**
 * Everything that the purchases of one order share. The caller gathers it, since apart from the
 * currency nothing is looked up at sending time.
 */
export interface BrazePurchase {
  /**
   * When undefined, no purchase is sent.
   */
  shoppingCart: Cart | undefined;
  orderId: string;
  selectedPaymentMethodId?: number;
  isRepeatingOrder: boolean;
  suggestionSource?: SuggestionSource;
  previousWorkflow?: WorkflowName;
  authenticationType: AuthenticationType;
  workflow?: string;
}

/** One purchase for each line. Braze adds up price times amount, so they come to what the products cost. */
export const logBrazePurchaseUtility = ({
  shoppingCart,
  orderId,
  selectedPaymentMethodId,
  isRepeatingOrder,
  suggestionSource,
  previousWorkflow,
  authenticationType,
  workflow,
}: BrazePurchase): void =>
  executeBrazeEvent(() => {
    if (!shoppingCart) return;
    // The default covers a cart without benefits: the list is then empty and the four coupon
    // fields are left out together. Otherwise coupon_id lists every benefit, while digital_coupon
    // takes the code of the first alone.
    const { benefits = [], shippingCost } = shoppingCart;
    // An empty cart sends nothing, and a cart of three lines sends three purchases with the same
    // orderId, which is what ties them together.
    for (const line of getShoppingCartProducts(shoppingCart)) {
      const { productId, name, comment, category, prices, amount } = line;
      // The price goes as a string and amount as the quantity, so a net price of 4 with amount 2
      // counts as 8 in revenue. Shipping and discount belong to the whole cart but are repeated on
      // each purchase: with three lines and shipping of 2, adding them up would give 6. Read them
      // once per orderId.
      braze.logPurchase(name, String(getProductTotals(line).netPrice), getCurrency(), amount, {
        paymentMethod: selectedPaymentMethodId,
        orderId,
        product_id: productId,
        workflow,
        repeat_order: isRepeatingOrder,
        tax: prices.NORMAL?.taxes,
        user_type: authenticationType,
        shipping: shippingCost?.total,
        category_name: category?.name,
        product_names: name,
        comment,
        price: getPricesByCategoryUtility(prices),
        suggestion_source: suggestionSource,
        previous_workflow: previousWorkflow,
        ...(benefits.length > 0 && {
          coupon_id: JSON.stringify(benefits.map(({ benefitId }) => benefitId)),
          digital_coupon: benefits[0]?.code,
          coupon_type: 'digital_coupon',
          discount: shippingCost?.discountTotal,
        }),
      });
    }
  });
export const logBrazeViewOrderHistoryUtility = brazeEvent('view_order_history');
