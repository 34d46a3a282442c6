/*
 * Turns a placed order into the records that are handed out: the full order, a short form for the
 * list of pending payments, and an issue with the order's history. `describeOrder` builds its cart
 * through `describeCart`, which in turn calls on the store, payment and attempt helpers. Step,
 * market, bill and payment status are worked out anew from the `PlacedOrder` at each call, through
 * the getters of `placedOrder`. Nothing is kept here and the order isn't changed, so a record
 * shows the order as it stood at that call.
 */
import { getBill, getOrderShippingCost, getShoppingCartTotal } from '@crunvo/cart-engine';
import {
  type Issue,
  type IssueHistory,
  type Order,
  type OrderCart,
  type OrderPaymentMethod,
  type OrderRetry,
  type OrderStore,
  type PendingOrder,
} from '@crunvo/records';

import { clockAt, longDayAt } from '../localTime';
import { describeLines } from './describeLines';
import {
  type Attempt,
  getBillOf,
  getMarketOf,
  getPaymentStatusOf,
  getStepOf,
  getStoreOf,
  getWorkflowOf,
  isPaidOnDelivery,
  isWaitingForPayment,
  type PlacedOrder,
} from './placedOrder';
import { processPageOf } from './processPage';
import { toOrderStep } from './workflows';

/**
 * Attempts with this method are the ones that get a `process_url`; for others the field stays
 * undefined.
 */
const placeToPayId = 4;

/** The number by which people speak of an order, twice, as the restaurants' tills write it. */
export const getSequence = ({ id }: Pick<PlacedOrder, 'id'>): string => `0000${id}-${id}`;

/** Orders count as one transaction each, under a number that the QR code shows at the counter. */
const getTransactionId = ({ id }: PlacedOrder): number => 7_000_000 + id;

/** The present step, as an order's cart and restaurant name it. */
const describeStatus = (order: PlacedOrder) => {
  // The result is spread into the cart and into its store, so both show the same step.
  const { id, name, code } = getStepOf(order);
  return { statusId: id, statusName: name, statusCode: code };
};

/**
 * An id that is missing here is shown as 'CC' by `describePayment`, as 41 would be. A new method
 * that isn't a card needs its entry.
 */
const methodNames: Record<number, string> = { 1: 'CASH', 10: 'DATAPHONE', 19: 'PSE' };

/**
 * `attempt` has to be the very object that is in `order.attempts`: `indexOf` compares by identity,
 * and a copy would give -1 in the reference.
 */
function describeAttempt(order: PlacedOrder, attempt: Attempt): OrderRetry {
  // Whatever isn't paid on delivery counts as a card here and gets a reference. The second attempt
  // of order 57 has index 1 and reads `000057-57.001`.
  const isCard = !isPaidOnDelivery(attempt.paymentMethodId);
  return {
    id: attempt.id,
    amount: String(attempt.amount),
    created_at: attempt.at,
    updated_at: attempt.at,
    reference: isCard ? `${getSequence(order)}.00${order.attempts.indexOf(attempt)}` : undefined,
    status: attempt.status,
    payment_method: { id: attempt.paymentMethodId },
    process_url: attempt.paymentMethodId === placeToPayId ? processPageOf(order, attempt) : undefined,
  };
}

/**
 * The entry and its `lastRetry` come from the same attempt, so id, status and amount agree between
 * them.
 */
const describePayment = (order: PlacedOrder, attempt: Attempt): OrderPaymentMethod => ({
  id: attempt.id,
  payment_method_id: attempt.paymentMethodId,
  payment_method_name: methodNames[attempt.paymentMethodId] ?? 'CC',
  status: attempt.status,
  total: String(attempt.amount),
  lastRetry: describeAttempt(order, attempt),
});

/**
 * An order has one store, so its record's id can be made from the order's: order 57 gives 571. In
 * `billStoreTotal` the discount is written after the spread, so the cart's total of discounts
 * takes the place of whatever the normal bill holds under that name.
 */
function describeStore(order: PlacedOrder): OrderStore {
  const { cart } = order;
  const store = getStoreOf(order);
  const { country } = getMarketOf(order);
  return {
    id: order.id * 10 + 1,
    orderId: order.id,
    storeId: store.storeId,
    storeName: store.storeName,
    products: describeLines(cart, Object.values(store.products), order.id),
    billStoreTotal: { ...getBill(cart).NORMAL, discountTotal: getShoppingCartTotal(cart).totalDiscounts },
    ...describeStatus(order),
    digitalCommandSent: String(!isWaitingForPayment(order)),
    additionalInfo: {
      address: store.address,
      latitude: store.latitude,
      longitude: store.longitude,
      coverage: store.coverage,
      schedules: store.schedules,
      timezone: store.timezone,
      order_symbol: country.currency?.sign,
      max_order_amount: store.maxOrderAmount,
      min_order_amount: store.minOrderAmount,
      delivery: {
        delivery_time_unit: store.delivery.deliveryTimeUnit,
        delivery_time_value: store.delivery.deliveryTimeValue,
        express: store.delivery.express === true,
        free_delivery: store.delivery.freeDelivery === true,
      },
    },
  };
}

function describeCart(order: PlacedOrder): OrderCart {
  const { id, name, channelId, latitude, longitude, createdAt, updatedAt, shippingCost } = order.cart;
  // Refused attempts are all kept, in the order in which they were made.
  const rejected = order.attempts.filter(({ status }) => status === 'REJECTED');
  // At most the last attempt that wasn't refused: REJECTED, PENDING, APPROVED leaves just
  // APPROVED. Where all were refused the list is empty, and `paidPaymentMethods` becomes undefined
  // instead of an empty list.
  const current = order.attempts.filter(({ status }) => status !== 'REJECTED').slice(-1);
  return {
    id,
    name,
    channelId,
    latitude,
    longitude,
    createdAt,
    updatedAt,
    shippingCost,
    stores: [describeStore(order)],
    billTotal: getBillOf(order),
    // The app looks at the rejected payments only where there is no other list.
    paidPaymentMethods: current.length ? current.map((one) => describePayment(order, one)) : undefined,
    rejectedPaymentMethods: rejected.map((one) => describePayment(order, one)),
    allRetries: order.attempts.map((one) => describeAttempt(order, one)),
    paymentStatus: getPaymentStatusOf(order),
    ...describeStatus(order),
    issueId: String(order.id),
    comment: order.comment,
  };
}

/** The record that the app reads. `trackingPage` is where a delivery can be watched. */
export function describeOrder(order: PlacedOrder, trackingPage?: string): Order {
  // Dates and times are written in the market's time zone, not in that of the server.
  const { country, timeZone, vendorId } = getMarketOf(order);
  const step = getStepOf(order);
  const placedAt = new Date(order.placedAt);
  const promisedAt = new Date(order.promisedAt);
  // Decides the channel's name, the pick-up date and the shipping cost. Any allocation but
  // DELIVERY reads as a pick-up; `pickupTime` is filled for both, from the promised time.
  const isDelivery = order.allocation === 'DELIVERY';
  return {
    id: order.id,
    seq_id: getSequence(order),
    allocation: order.allocation,
    channelId: order.cart.channelId,
    channelName: isDelivery ? 'Delivery' : 'Pick-up',
    orderDate: longDayAt(timeZone, placedAt),
    orderTime: clockAt(timeZone, placedAt),
    pickupDate: isDelivery ? null : longDayAt(timeZone, promisedAt),
    pickupTime: clockAt(timeZone, promisedAt),
    pickupCooktime: Number(getStoreOf(order).cookTime),
    step: toOrderStep(step),
    stepCategory: step.category,
    stepCode: step.code,
    stepId: step.id,
    stepName: step.name,
    shoppingCart: describeCart(order),
    vendorName: 'Crunvo',
    vendorId: Number(vendorId),
    accountId: 1,
    uid: order.uid,
    transactionId: getTransactionId(order),
    issueId: String(order.id),
    hash: order.secret,
    billingDataByUserId: order.billing?.id ? String(order.billing.id) : undefined,
    shippingAddressByUserId: order.address?.id ? String(order.address.id) : undefined,
    comment: order.comment,
    user: { ...order.user, country: { id: country.id, name: country.name } },
    billingData: order.billing,
    shippingAddress: order.address,
    shippingCost: isDelivery ? getOrderShippingCost(order.cart) : undefined,
    additionalInfo: { workflowId: getWorkflowOf(order).id, dragontail: trackingPage },
  };
}

/**
 * The short form for an order whose payment is awaited. It takes number, step and payment status
 * from the same helpers as `describeOrder`, so the two can't disagree about an order.
 */
export function describePending(order: PlacedOrder): PendingOrder {
  const step = getStepOf(order);
  return {
    id: order.id,
    created_at: order.placedAt,
    issue_id: null,
    payment_status: getPaymentStatusOf(order),
    seq_val: getSequence(order),
    status_id: step.id,
    status_category: step.category,
    status_code: step.code,
    status_name: step.name,
    uid: order.uid,
  };
}

/** How an order has come through its workflow. */
export function describeIssue(order: PlacedOrder): Issue {
  const { id, steps } = getWorkflowOf(order);
  const step = getStepOf(order);
  // One object, shared by the issue and each entry of its history.
  const info = { stores: [getStoreOf(order).storeId], uid: order.uid };
  return {
    id: order.id,
    client_issue_id: String(order.id),
    transaction_id: getTransactionId(order),
    workflow_id: id,
    step_id: step.id,
    vendor_id: Number(getMarketOf(order).vendorId),
    account_id: 1,
    step,
    history: order.steps.map(({ code, at }, index): IssueHistory => {
      // With a code, `getStepOf` looks up that step instead of the present one.
      const passed = getStepOf(order, code);
      // The step before, in the workflow's own form, since that one lists the transitions. The
      // first entry has none, so its `transition_id` falls back to 0, as it does where no
      // transition leads from one step to the next. For order 57, the entry at index 2 gets id
      // 5702 and ends when the entry at index 3 begins; the last one has an empty `finished_at`.
      const before = steps.find((one) => one.code === order.steps[index - 1]?.code);
      return {
        id: order.id * 100 + index,
        step_id: passed.id,
        step_name: passed.name,
        transition_id: before?.transitions?.find((way) => way.to_step_id === passed.id)?.id ?? 0,
        created_at: at,
        finished_at: order.steps[index + 1]?.at ?? '',
        additional_info: info,
        conditions: [],
      };
    }),
    additional_info: info,
    parent_issue_id: null,
    related_issue_id: null,
    conditions: [],
    children: [],
    related: [],
  };
}
