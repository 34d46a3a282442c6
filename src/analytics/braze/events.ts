/*
 * Tells Braze what customers do, from logging in to paying, as custom events and purchases.
 * Everything goes through `executeBrazeEvent`, which is handed a function, so a payload is put
 * together only when that function runs. Simple events come from `brazeEvent`, given a name and
 * perhaps a description; the completed order and the purchase call `executeBrazeEvent` themselves,
 * because they send more than a single event. Payloads mix the caller's arguments with
 * circumstances read at that moment, such as the currency or the selected store.
 */
import { addAmounts, getProductTotals } from '@crunvo/products';
import {
  type BaseOrder,
  type BaseProduct,
  type Benefit,
  type Cart,
  type CartProduct,
  type Coupon,
  type OrderShippingCost,
  type Store,
  type SuggestionSource,
} from '@crunvo/records';

import { braze } from '@/platform/eventSinks';
import { getShoppingCartProducts } from '@/platform/cartEngine';
import { type DeepLinkParams } from '@/stores/useDeepLinksStore';
import { useGlobalStore, type VisitorType, type WorkflowName } from '@/stores/useGlobalStore';
import { getPaymentMethodCodeNameByIdUtility } from '@/utils/payments';
import { getPricesByCategoryUtility } from '@/utils/products';

import { getProductsFromAllStoresHelper, getProductsFromShoppingCartHelper } from '../cartLists';
import {
  type CategoryName,
  couponsWorkflow,
  firstStoreOf,
  getCouponType,
  getCurrency,
  linkOrigin,
  selectedStore,
  userType,
  visitor,
} from '../circumstances';
import { type QRCouponView, type RedeemedCode } from '../coupons';
import { type AuthenticationType } from '../customer';
import { type CategoryChoice } from '../products';
import { type CatalogueView } from '../visits';
import { executeBrazeEvent } from './gate';
import { setCustomUserAttributesBraze } from './profile';

// Twins of the app's other events. What they say differs on purpose: campaigns are built on it.

/** A function that tells Braze of one thing a customer does. */
const brazeEvent =
  <Args extends unknown[] = []>(name: string, describe?: (...args: Args) => object) =>
  (...args: Args): void =>
    executeBrazeEvent(() => braze.logCustomEvent(name, describe?.(...args)));

/**
 * Without a category both keys are there but undefined, so callers can spread the result without a
 * check.
 */
const describeCategory = (category?: CategoryName) => ({
  category_id: category?.categoryId,
  category_name: category?.name,
});

// Account

const byMethod = (method: string) => ({ method });

/**
 * `byMethod` serves both events, so a key added there shows up in logging in and signing up alike.
 */
export const logBrazeLogInUtility = brazeEvent('log_in', byMethod);
export const logBrazeSignUpUtility = brazeEvent('sign_up', byMethod);

// Menu

export const logBrazeViewCatalogueUtility = brazeEvent(
  'view_catalogue',
  ({ storeId, storeName, workflow, deepLinkCollectionParams, visitorType }: CatalogueView) => ({
    workflow,
    select_workflow: workflow,
    store_name: storeName,
    store_id: storeId,
    user_type2: visitorType,
    ...linkOrigin(deepLinkCollectionParams),
  }),
);
/**
 * The store goes out as `storeName` and `storeId` here, but as `store_name` and `store_id` when
 * the catalogue is viewed. Campaigns rely on the keys, so making them alike would break what is
 * built on either.
 */
export const logBrazeSelectCategoryUtility = brazeEvent(
  'select_category',
  ({ category, workflow, visitorType, storeName, storeId, deepLinkCollectionParams }: CategoryChoice) => ({
    ...describeCategory(category),
    workflow,
    user_type2: visitorType,
    storeName,
    ...linkOrigin(deepLinkCollectionParams),
    storeId,
  }),
);
/**
 * One event covers the whole list, its names packed into a single text: Combo and Jugo give
 * `["Combo","Jugo"]`. An empty list is still an event, with `[]`.
 */
export const logBrazeProductImpressionsUtility = brazeEvent(
  'product_impressions',
  (products: Pick<BaseProduct, 'name'>[], workflow?: string) => ({
    products: JSON.stringify(products.map(({ name }) => name)),
    currency: getCurrency(),
    workflow,
  }),
);
/**
 * The category is optional, as a product can be chosen outside one; the product's id is its
 * external one, not `productId`.
 */
export const logBrazeProductSelectUtility = brazeEvent(
  'select_item',
  (
    { attributes, name }: Pick<BaseProduct, 'attributes' | 'name'>,
    workflow?: string,
    category?: CategoryName,
  ) => ({
    ...describeCategory(category),
    product_id: attributes.externalId,
    product_name: name,
    workflow,
  }),
);
/**
 * Unlike on selection, the category is required. The price comes out of the product's `prices`, so
 * the currency has to be read along with it.
 */
export const logBrazeProductViewUtility = brazeEvent(
  'view_item',
  (
    category: CategoryName,
    { attributes, prices }: Pick<BaseProduct, 'attributes' | 'prices'>,
    source: 'deep_link' | 'organic',
  ) => ({
    content_type: 'product',
    product_id: attributes.externalId,
    price: getPricesByCategoryUtility(prices),
    currency: getCurrency(),
    ...describeCategory(category),
    source,
  }),
);
/**
 * `getState` reads the visitor type without a hook, so this can be called outside a component and
 * gets the value of that moment.
 */
export const logBrazeSelectedWorkflowUtility = brazeEvent(
  'select_workflow',
  (index: number, content: string) => ({
    index,
    content,
    user_type2: useGlobalStore.getState().visitorType,
  }),
);

/**
 * Takes anything with a title, so that seeing and choosing a promotion are described by the same
 * key.
 */
const named = ({ title }: { title: string }) => ({ promotion_name: title });

export const logBrazePromotionImpressionsUtility = brazeEvent('promotion_impression', named);
export const logBrazeSelectPromotionUtility = brazeEvent('select_promotion', named);
/**
 * Without a description the event takes no arguments and Braze gets undefined in place of a
 * payload. The other events defined by a bare name work the same way.
 */
export const logBrazeOutOfCoverageCouponUtility = brazeEvent('out_of_coverage');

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
    // The lists come from the cart as it was handed in, so the new product isn't among them. With
    // no cart yet, the helper is given undefined.
    const lists = getProductsFromShoppingCartHelper(cart);
    // The lists are sent as JSON texts. `coupon` exists only for a coupon: spreading `false` adds
    // no key, so its absence means no, and there is never a "NO".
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
 * Here the quantity is the amount on the cart's own line. The line counts as a coupon when it
 * carries a benefit's id, whereas adding to the cart relies on a flag from the caller.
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
 * The part that viewing the cart and beginning the checkout have in common. The number of products
 * is the length of the very list sent as `products_ids`, so the two can't disagree. A cart without
 * a normal total is priced at 0.
 */
const describeCart = (cart: Cart) => {
  const { productIds } = getProductsFromShoppingCartHelper(cart);
  return {
    products_ids: JSON.stringify(productIds),
    currency: getCurrency(),
    content_type: 'product_group',
    num_products: productIds.length,
    price: cart.billTotal?.NORMAL?.total ?? 0,
  };
};

/**
 * A cart can hold several stores, but only the first one's name is told. The link's origin is
 * spread last and would win over an equal key before it.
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

// Coupons and benefits

export const logBrazeViewCatalogueCoupons = brazeEvent('view_catalogue_coupons', (workflow?: string) => ({
  workflow: workflow || couponsWorkflow,
  ...visitor(),
}));
/**
 * An empty workflow falls back like a missing one, because of `||`. The visitor type has no
 * fallback and may be undefined.
 */
export const logBrazeViewDigitalCouponsUtility = brazeEvent(
  'view_digital_coupons',
  (category: string, workflow?: string, user_type2?: VisitorType) => ({
    category,
    coupon_type: 'digital_coupon',
    workflow: workflow || couponsWorkflow,
    user_type2,
  }),
);
/**
 * The customer sees one title, which is told as source and category alike; without it both are
 * empty texts. The key for the kind is `type` here, not `coupon_type`.
 */
export const logBrazeViewStoreCouponsUtility = brazeEvent(
  'view_store_coupons',
  (title = '', workflow?: string) => ({
    source: title,
    category: title,
    type: 'store_coupon',
    workflow: workflow || couponsWorkflow,
  }),
);
/**
 * The caller has no say in the workflow. The coupon's id becomes text, its name and end date are
 * passed on unchanged.
 */
export const logBrazeViewQRStoreCouponBrazeUtility = brazeEvent(
  'view_qr_store_coupon',
  ({ coupon, source, category, visitorType }: QRCouponView) => ({
    coupon_id: String(coupon.id),
    coupon_name: coupon.name,
    coupon_end_date: coupon.end_date,
    source,
    workflow: couponsWorkflow,
    category,
    user_type2: visitorType,
  }),
);
/**
 * The customer knows the coupon by its code alone, so the code stands in three fields. `preloaded`
 * decides the type through `getCouponType`, and an empty workflow context gives way to
 * `couponsWorkflow`.
 */
export const logBrazeRedeemCouponCodeUtility = brazeEvent(
  'redeem_coupon_code',
  ({
    couponCode,
    vendorId,
    preloaded,
    workflowContext,
    visitorType,
    benefitAmountRedeemed,
    category,
  }: RedeemedCode) => ({
    code: couponCode,
    name: couponCode,
    digital_coupon: couponCode,
    vendor_id: vendorId,
    coupon_type: getCouponType(preloaded),
    workflow: workflowContext || couponsWorkflow,
    user_type2: visitorType,
    benefit_amount: benefitAmountRedeemed,
    category,
  }),
);
/**
 * The message and status are passed on as the caller gives them, so whoever calls this decides how
 * much of an error Braze learns.
 */
export const logBrazeCouponCodeErrorUtility = brazeEvent(
  'coupon_code_error',
  (code: string, message: string, statusCode: number) => ({
    code,
    message,
    statusCode,
    workflow: couponsWorkflow,
    coupon_type: 'digital_coupon',
  }),
);
/**
 * The workflow is the caller's or undefined; this event doesn't fall back on `couponsWorkflow`.
 */
export const logBrazeViewDigitalCouponsWalletUtility = brazeEvent(
  'view_digital_coupons_wallet',
  (workflow?: string) => {
    // Asked for within the description, so the store is the one selected when the event is
    // described, not when the module was loaded.
    const { storeId, storeName } = selectedStore();
    return { workflow, ...userType(), store_id: storeId, store_name: storeName };
  },
);
/**
 * Both ids may be undefined, for instance before they are known, and that doesn't hold the event
 * back.
 */
export const logBrazeViewBenefitsWalletUtility = brazeEvent(
  'view_benefits_wallet',
  (walletId: number | undefined, userId: string | undefined) => ({
    userId,
    walletId,
    coupon_type: 'digital_coupon',
    workflow: couponsWorkflow,
  }),
);

/**
 * Takes the benefit apart in its parameters and therefore can't cope with a missing one, which is
 * why it isn't exported. Null or undefined as a code becomes an empty name.
 */
const logSelectedBenefit = brazeEvent(
  'select_digital_coupon_wallet',
  (workflow: string | undefined, { benefitId, code, expirationDate, isPreloaded }: Benefit) => ({
    coupon_id: String(benefitId),
    coupon_name: code ?? '',
    coupon_end_date: expirationDate,
    workflow,
    coupon_type: getCouponType(isPreloaded),
  }),
);

/** Choosing nothing is no event. */
export function logBrazeSelectDigitalCouponWallet(workflow?: string, benefit?: Benefit): void {
  // This check keeps undefined away from the destructuring above, where it would throw.
  if (benefit) logSelectedBenefit(workflow, benefit);
}

/**
 * A benefit with a code counts as a digital coupon; null, undefined and an empty text give an
 * empty type. Whether it was preloaded plays no part, unlike with `getCouponType`.
 */
const typeByCode = (code?: string | null) => (code ? 'digital_coupon' : '');

/**
 * Copes with a missing benefit: its fields are undefined and the type is empty. `JSON.stringify`
 * turns an id of 7 into "7" but leaves a missing one undefined.
 */
export const logBrazeApplyBenefitUtility = brazeEvent(
  'apply_benefit',
  (benefit: Benefit | undefined, workflow?: string, user_type2?: VisitorType) => ({
    benefitId: JSON.stringify(benefit?.benefitId),
    benefitName: benefit?.title,
    discount: benefit?.description,
    digital_coupon: benefit?.code,
    coupon_type: typeByCode(benefit?.code),
    workflow: workflow || couponsWorkflow,
    user_type2,
  }),
);
/**
 * Requires the benefit, unlike applying it. The name told is the code, not the title, and the id
 * isn't turned into text, so compare the two events by `digital_coupon`.
 */
export const logBrazeRemoveBenefitUtility = brazeEvent(
  'remove_benefit',
  ({ benefitId, code, description }: Benefit) => ({
    benefitId,
    benefitName: code,
    discount: description,
    digital_coupon: code,
    coupon_type: typeByCode(code),
    workflow: couponsWorkflow,
  }),
);
/**
 * A coupon may bring several benefits, and their names share one JSON text in the order of the
 * list.
 */
export const logBrazeAddCouponToWalletUtility = brazeEvent(
  'add_digital_coupon_wallet',
  ({ id, benefits }: Coupon) => ({
    promocode_id: String(id),
    digital_coupon: JSON.stringify(benefits.map(({ name }) => name)),
    coupon_type: 'digital_coupon',
    workflow: couponsWorkflow,
  }),
);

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
    // The same cart is read twice: `describeCart` gives the ids and the price, these lists add the
    // names and the categories. `product_list` therefore holds names, while `products_ids` holds
    // ids.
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
 * Braze is told the method's code name, looked up from the id. The id is optional, and the lookup
 * is called even without one.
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
    // Without a shipping cost nothing is taken off, and the value equals the total.
    const shipping = shippingCost?.net_price ?? 0;
    // Shipping is added as a negative amount: 20.3 and −2.1 give 18.2. Tax is not taken off,
    // although it is also told separately.
    const value = addAmounts(billTotal.total, -shipping);
    // One list over all stores, so the numbering of products below runs on from store to store and
    // no key is used twice.
    const { products } = getProductsFromAllStoresHelper(shoppingCart);

    // The attribute is set ahead of the event, and the tests hold to this order.
    setCustomUserAttributesBraze({ last_order_value: value });
    // Each product gets a key of its own, counted from 1: two Combos and one Jugo become
    // `product_1` "x2 Combo" and `product_2` "x1 Jugo". How many such keys there are depends on
    // the order.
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
 * What the purchases need beyond the cart's lines. All of it is the same for every line of one
 * order.
 */
export interface BrazePurchase {
  /**
   * May be undefined, and then no purchase is logged.
   */
  shoppingCart: Cart | undefined;
  /**
   * Already text, whereas the completed order turns its numeric id into text itself.
   */
  orderId: string;
  /**
   * Sent as the bare id, not as the code name that `add_payment_info` tells.
   */
  selectedPaymentMethodId?: number;
  isRepeatingOrder: boolean;
  suggestionSource?: SuggestionSource;
  previousWorkflow?: WorkflowName;
  /**
   * Told to Braze as `user_type`.
   */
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
    // The default spares the checks below a missing list; a cart without benefits gets no coupon
    // keys at all.
    const { benefits = [], shippingCost } = shoppingCart;
    // An empty cart logs no purchase, since there is no line to go through.
    for (const line of getShoppingCartProducts(shoppingCart)) {
      const { productId, name, comment, category, prices, amount } = line;
      // Braze multiplies the price by the amount, so it must be the price of one piece: 2 pieces
      // at 4.5 count as 9, and a line's total would be multiplied once more. Shipping, discount
      // and benefits belong to the whole cart and are repeated with each line, so they mustn't be
      // summed over the purchases. `coupon_id` lists all benefits, while `digital_coupon` is the
      // first one's code.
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
/**
 * Has no payload, which makes it the simplest probe for whether events get through; the tests use
 * it for that.
 */
export const logBrazeViewOrderHistoryUtility = brazeEvent('view_order_history');
