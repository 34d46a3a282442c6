/*
 * Reports the way from the start of checkout through the choice of payment to the purchase or its
 * failure. Simple steps are built with namedEvent or customEvent, which work out their fields anew
 * at each call. The start of checkout and the successful purchase each send several events, so
 * they compute the cart's lists, benefit and origin first and share them among the reports. A
 * successful purchase also sends one event for each cart line through logPurchaseItem, and ends
 * with a Facebook event.
 */
import { type Cart, type SuggestionSource } from '@crunvo/records';

import { DELIVERY } from '@/config/services';
import { getShoppingCartProducts, getShoppingCartTotal } from '@/platform/cartEngine';
import { type DeepLinkParams } from '@/stores/useDeepLinksStore';
import { type VisitorType, type WorkflowName } from '@/stores/useGlobalStore';
import { getBenefitOfShoppingCartUtility } from '@/utils/cart';
import { getFulfillmentType } from '@/utils/catalogues';
import { getPaymentMethodCodeNameByIdUtility } from '@/utils/payments';

import { describeDiscounts, describeExtras, getProductsFromShoppingCartHelper } from './cartLists';
import { firstStoreOf, getCouponType, getCurrency, linkOrigin, priceChange, userType } from './circumstances';
import { type AuthenticationType } from './customer';
import { customEvent, events, namedEvent } from './events';
import { logFacebookEvent } from './providers';
import { safely } from './safely';

/**
 * namedEvent receives functions taken from these groups when the module loads and calls them
 * without the group as receiver, so they must work without `this`.
 */
const { checkout, payment, purchase } = events;

/** What led to a purchase. */
interface Journey {
  shoppingCart: Cart;
  suggestionSource?: SuggestionSource;
  /**
   * Comes from the caller and goes out as user_type2. The separate user_type says whether the
   * customer has an account.
   */
  visitorType?: VisitorType;
  previousWorkflow?: WorkflowName;
  deepLinkCollectionParams?: DeepLinkParams;
}

/**
 * The check on benefit matters: getCouponType(undefined) answers 'digital_coupon', so without it a
 * cart with no benefit would be reported as having a coupon type.
 */
const getBenefit = (cart: Cart) => {
  const benefit = getBenefitOfShoppingCartUtility(cart);
  return { coupon: benefit?.coupon, couponType: benefit && getCouponType(benefit.isPreloaded) };
};

// Checkout

export interface CheckoutStart extends Journey {
  workflow?: string;
}

export const logInitiateCheckoutUtility = safely(
  ({
    shoppingCart,
    workflow,
    suggestionSource,
    visitorType,
    previousWorkflow,
    deepLinkCollectionParams,
  }: CheckoutStart) => {
    const lists = getProductsFromShoppingCartHelper(shoppingCart);
    // A line without a category appears as null in the JSON strings, so the names and ids of
    // categories keep the same positions as the products.
    checkout.logInitiateCheckout({
      shoppingCart,
      contentType: 'product_group',
      payment_info_available: 0,
      workflow,
      category_list: JSON.stringify(lists.categoryNames),
      category_ids: JSON.stringify(lists.categoryIds),
      product_list: JSON.stringify(lists.productNames),
      suggestionSource,
      ...describeDiscounts(lists),
      ...userType(),
    });
    events.logCustomEvent('begin_checkout_2', {
      ...describeExtras(lists),
      workflow,
      previousWorkflow,
      suggestionSource,
      user_type2: visitorType,
      couponType: getBenefit(shoppingCart).couponType,
      ...firstStoreOf(shoppingCart),
      ...linkOrigin(deepLinkCollectionParams),
      ...userType(),
    });
  },
);

// How it is paid

const paidWith = (methodId: number | undefined, orderTotal: number) => ({
  paymentType: getPaymentMethodCodeNameByIdUtility(methodId),
  orderTotal,
  ...userType(),
});

export const logSelectPaymentTypeUtility = namedEvent(payment.logSelectPaymentType, paidWith);
export const logSetPaymentInfoUtility = namedEvent(payment.logSetPaymentInfo, paidWith);
/**
 * The previous method may be undefined, while the next one is required, since a change always ends
 * in a choice.
 */
export const logChangePaymentTypeUtility = namedEvent(
  payment.logChangePaymentType,
  (previousMethodId: number | undefined, nextMethodId: number, orderTotal: number) => ({
    previousPaymentType: getPaymentMethodCodeNameByIdUtility(previousMethodId),
    nextPaymentType: getPaymentMethodCodeNameByIdUtility(nextMethodId),
    orderTotal,
    ...userType(),
  }),
);

// The purchase

const describeAttempt = (shoppingCart: Cart, methodId: number | undefined, catalogueName?: string) => ({
  shoppingCart,
  selectedPaymentType: getPaymentMethodCodeNameByIdUtility(methodId),
  fulfillmentType: getFulfillmentType(catalogueName),
});

/**
 * The parameters are borrowed from describeAttempt, so a change to its signature reaches the
 * callers of this function as well. logPurchaseFailUtility spells them out and has to be adapted
 * by hand.
 */
export const logPurchaseAttemptUtility = namedEvent(
  purchase.logPurchaseAttempt,
  (...attempt: Parameters<typeof describeAttempt>) => ({ ...describeAttempt(...attempt), ...userType() }),
);
export const logPurchaseFailUtility = namedEvent(
  purchase.logPurchaseFail,
  (
    shoppingCart: Cart,
    methodId: number | undefined,
    catalogueName: string | undefined,
    errorMessage: string,
    statusCode: number,
  ) => ({
    ...describeAttempt(shoppingCart, methodId, catalogueName),
    errorMessage,
    statusCode,
    ...userType(),
  }),
);

/**
 * userType is handed over uncalled, so the account is looked up when the event is sent and not
 * when the module loads.
 */
export const logPurchaseDelivery = customEvent('purchase_delivery', userType);
export const logPurchaseExpress = customEvent('purchase_express', userType);

/** What is bought by somebody whom a link has brought. */
export const logULPurchase = customEvent('ul_purchase', (purchased: Record<string, unknown>) => purchased);

/**
 * Sends one event for each cart line, whatever its amount, and none for a cart without lines. The
 * fields in common are worked out once, before the loop.
 */
export const logPurchaseItem = safely(
  (shoppingCart: Cart, workflow?: string, link?: DeepLinkParams, visitorType?: VisitorType) => {
    const common = {
      workflow,
      ...firstStoreOf(shoppingCart),
      ...linkOrigin(link),
      ...userType(),
      user_type2: visitorType,
    };
    for (const line of getShoppingCartProducts(shoppingCart)) {
      // The current price goes out twice, as price and as currentPrice. A line reduced from 10 to
      // 8 gives price 8, currentPrice 8 and previousPrice 10; without a NORMAL price all three are
      // undefined.
      const prices = priceChange(line);
      events.logCustomEvent('purchase_item', {
        category_name: line.category?.name,
        product_names: line.name,
        suggestion_source: line.suggestionSource,
        price: prices.currentPrice,
        ...prices,
        ...common,
      });
    }
  },
);

export interface Purchase extends Journey {
  /**
   * purchase_2 sends this as a string, while the other reports pass it on as it comes.
   */
  orderId: number | string;
  /** The name of the chosen service. */
  fulfillmentType?: string;
  selectedPaymentMethodId?: number;
  isRepeatingOrder: boolean;
  /**
   * Used as user_type in the reports built below, except for those of logPurchaseItem, which looks
   * the account up itself.
   */
  authenticationType: AuthenticationType;
}

/**
 * The incoming fulfillmentType is a service name and is called workflow from here on; the
 * fulfillmentType that gets reported is derived from it by getFulfillmentType.
 */
export const logPurchaseSuccessUtility = safely(
  ({
    shoppingCart,
    orderId,
    fulfillmentType: workflow,
    selectedPaymentMethodId,
    isRepeatingOrder,
    authenticationType,
    suggestionSource,
    visitorType,
    previousWorkflow,
    deepLinkCollectionParams,
  }: Purchase) => {
    const lists = getProductsFromShoppingCartHelper(shoppingCart);
    const { storeId, storeName } = firstStoreOf(shoppingCart);
    const { coupon, couponType } = getBenefit(shoppingCart);
    const origin = linkOrigin(deepLinkCollectionParams);
    const products = {
      category_list: JSON.stringify(lists.categoryNames),
      product_list: JSON.stringify(lists.productNames),
    };
    // Shared by the package's purchase event and the Facebook one. Without a coupon name the last
    // spread adds no keys, so digital_coupon and couponType are absent here, although purchase_2
    // still gets a couponType whenever the cart has a benefit.
    const common = {
      selectedPaymentType: getPaymentMethodCodeNameByIdUtility(selectedPaymentMethodId),
      repeat_order: isRepeatingOrder ? 'Repeat order' : 'New order',
      fulfillmentType: getFulfillmentType(workflow),
      ...products,
      workflow,
      user_type: authenticationType,
      currency: getCurrency(),
      ...(coupon?.name && { digital_coupon: coupon.name, couponType }),
    };

    // The origin alone decides: a link with just a campaign or medium does not lead to
    // ul_purchase.
    if (origin.origin) {
      logULPurchase({ ...products, user_type: authenticationType, workflow, storeName, ...origin });
    }
    purchase.logPurchaseSuccess({ ...common, shoppingCart, orderId, storeId, storeName });
    events.logCustomEvent('purchase_2', {
      ...describeExtras(lists),
      workflow,
      suggestionSource,
      user_type2: visitorType,
      couponType,
      previousWorkflow,
      storeName,
      orderId: String(orderId),
      ...origin,
      ...describeDiscounts(lists),
      user_type: authenticationType,
      couponId: coupon?.id,
      couponName: coupon?.name,
    });
    logPurchaseItem(shoppingCart, workflow, deepLinkCollectionParams, visitorType);

    const { total, totalPoints, totalTaxes, shippingCost } = getShoppingCartTotal(shoppingCart);
    // The event name depends on the service: 'Subscribe' for delivery, 'StartTrial' for anything
    // else. The comparison needs the raw service name, not the derived fulfillmentType.
    logFacebookEvent(workflow === DELIVERY.name ? 'Subscribe' : 'StartTrial', {
      ...common,
      points: totalPoints,
      transaction_id: orderId,
      shipping: shippingCost,
      tax: totalTaxes,
      value: total,
    });
  },
);
