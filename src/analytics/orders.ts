/*
 * Reports the life of an order: placing it, confirming by one-time code, looking back, ordering
 * again and rating. The loggers are all made by customEvent, so the fields are computed at the
 * call and the account status is current at that moment. Placed orders are read through
 * getProductsFromAllStoresHelper, live carts through getShoppingCartProducts, and the two keep
 * their totals in different places.
 */
import { type BaseOrder, type BaseProduct, type Cart } from '@crunvo/records';

import { getShoppingCartProducts } from '@/platform/cartEngine';
import { type VisitorType } from '@/stores/useGlobalStore';

import { getProductsFromAllStoresHelper } from './cartLists';
import { type CategoryName, userType, visitor } from './circumstances';
import { customEvent } from './events';

// Placing

export interface GuestData {
  name?: string;
  phone?: string;
  email?: string;
}

/**
 * May be called with no argument at all: the default empty object leaves name, phone and email
 * undefined.
 */
export const logAnonymousPlacedOrderUtility = customEvent(
  'guest_checkout',
  ({ name, phone, email }: GuestData = {}) => ({
    name,
    phone,
    email,
    'marketing-opt-in': 'true',
    ...userType(),
  }),
);
export const logOrderCompleteUtility = customEvent(
  'order_complete',
  (
    { shoppingCart }: Pick<BaseOrder, 'shoppingCart'>,
    workflow: string | undefined,
    isRepeated: boolean,
    city?: string,
  ) => {
    // Gathers the products of all stores of the order. An entry counts once whatever its amount,
    // so num_items is a number of entries and not of units.
    const { productsIds } = getProductsFromAllStoresHelper(shoppingCart);
    // Ids and count are sent as strings: three products give num_items "3". A repeated order is
    // marked with 1 or 0, while the purchase events use words for it.
    return {
      content_id: JSON.stringify(productsIds),
      content_type: 'product_group',
      num_items: JSON.stringify(productsIds.length),
      workflow,
      city,
      value: shoppingCart.billTotal.total,
      repeat_order: isRepeated ? 1 : 0,
      ...userType(),
    };
  },
);
export const logCancelOrderUtility = customEvent(
  'cancel_order',
  (order_id: number | string, workflow?: string) => ({
    order_id,
    workflow,
    ...userType(),
  }),
);
/**
 * The last parameter bears the field's name so that it can be passed on directly; it comes from
 * the caller and not from the global store.
 */
export const logPickupTimeUtility = customEvent(
  'selected_pickup_time',
  (pickupTime: string, type: 'ASAP' | 'SCHEDULED', user_type2?: VisitorType) => ({
    pickupTime,
    type,
    ...userType(),
    user_type2,
  }),
);
export const logCashChangeSetUtility = customEvent('cash_change_set', (payWithExactAmount: boolean) => ({
  payWithExactAmount,
  ...userType(),
}));

export const logOtpLoginLoadedUtility = customEvent('otp_login_loaded', userType);
export const logOtpAcceptedUtility = customEvent('otp_accepted', userType);
export const logOtpRejectedUtility = customEvent('otp_rejected', userType);

// Looking back and ordering again

export const logViewOrderHistoryUtility = customEvent('view_order_history', userType);
/**
 * This origin is the caller's own text and has nothing to do with the link origin that purchases
 * report.
 */
export const logBeginRepeatOrderUtility = customEvent('repeat_order', (origin: string) => ({
  origin,
  ...userType(),
}));
export const logAddProductsRepeatOrderUtility = customEvent('add_products_repeat_order', userType);
export const logConfirmRepeatOrderUtility = customEvent('confirm_repeat_order', userType);
/**
 * The total of a live cart is read under NORMAL, whereas a placed order has it directly in
 * billTotal. num_items is a number here, counting lines and not units.
 */
export const logReorderClickUtility = customEvent(
  'reorder_button_click',
  (cart: Cart, currency: string, item_list_name: string) => ({
    currency,
    value: cart.billTotal.NORMAL.total,
    num_items: getShoppingCartProducts(cart).length,
    item_list_name,
    ...userType(),
  }),
);
/**
 * The product must have a NORMAL price, which is read without a check. Its external id, not its
 * productId, identifies the single item.
 */
export const logReorderAddToCartUtility = customEvent(
  'reorder_add_to_cart',
  (
    category: Pick<CategoryName, 'name'>,
    { attributes, name, prices }: Pick<BaseProduct, 'attributes' | 'name' | 'prices'>,
    currency: string,
  ) => ({
    currency,
    value: prices.NORMAL.netPrice,
    items: [{ item_id: attributes.externalId, item_name: name, item_category: category.name }],
    ...userType(),
  }),
);

// Rating

const ofOrder = (orderId: number | string) => ({ orderId: String(orderId) });

export const logViewRatingModal = customEvent('view_rating_modal', (orderId: number | string) => ({
  ...ofOrder(orderId),
  ...visitor(),
}));
/**
 * The criteria become one JSON string, "[]" if none was chosen.
 */
export const logRatingCriteria = customEvent(
  'rating_successful',
  (orderId: number | string, order_rating: number, criteria: string[]) => ({
    ...ofOrder(orderId),
    order_rating,
    rating_criteria: JSON.stringify(criteria),
    ...visitor(),
  }),
);
/**
 * Sends the account status without the visitor type, unlike the other two rating events.
 */
export const logSelectHelpRatingModal = customEvent(
  'select_help_rating_modal',
  (orderId: number | string) => ({ ...ofOrder(orderId), ...userType() }),
);
