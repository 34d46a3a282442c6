import { getOrderBill, getPaymentTaxes, type PaymentOfOrder } from '@crunvo/cart-engine';
import {
  type ActivityEntry,
  type Address,
  type Allocation,
  type BillingData,
  type Cart,
  type IsoDate,
  type OrderBillTotal,
  type OrderStatusOption,
  type OrderUser,
  type PaymentStatus,
  type StepCode,
  type StepWorkflow,
} from '@crunvo/records';

import { deliveryChannel, findMarket, type Market } from '../countries';
import { findWorkflow } from './workflows';

export const cashId = 1;
const dataphoneId = 10;

/** Paid at the door or at the counter: nobody waits for a payment. */
export const isPaidOnDelivery = (paymentMethodId: number): boolean =>
  paymentMethodId === cashId || paymentMethodId === dataphoneId;

/** One try to pay an order. */
export interface Attempt {
  id: number;
  /** The method, or for a card its provider. */
  paymentMethodId: number;
  amount: number;
  status: OrderStatusOption;
  at: IsoDate;
}

/** What the customer has decided about an order. */
export interface Placement {
  uid: string;
  /** As the books had it, with the restaurant, the prices and the benefit of that moment. */
  cart: Cart;
  allocation: Allocation;
  paymentMethodId: number;
  tip: number;
  comment: string;
  user: OrderUser;
  address?: Address;
  billing?: BillingData;
  /** When it is promised for. */
  promisedAt: IsoDate;
  isDeliveryTaxed: boolean;
}

/** What the books hold of an order. The record that the app reads is made from it. */
export interface PlacedOrder extends Placement {
  id: number;
  /** Known only to whoever may see the order; opens its tracking page. */
  secret: string;
  placedAt: IsoDate;
  attempts: Attempt[];
  /** The steps passed, the present one last. */
  steps: { code: StepCode; at: IsoDate }[];
  /** When the customer said that they have come to collect it. */
  arrivedAt?: IsoDate;
  rating?: ActivityEntry;
}

export const getStoreOf = ({ cart }: Pick<Placement, 'cart'>) => {
  const [store] = Object.values(cart.stores);
  if (!store) throw new Error('An order comes from a restaurant');
  return store;
};

export function getMarketOf(placement: Pick<Placement, 'cart'>): Market {
  const market = findMarket(getStoreOf(placement).vendor.id);
  if (!market) throw new Error('An order belongs to a country');
  return market;
}

const minute = 60_000;

/** The earliest moment at which a restaurant can have it ready or at the door. */
export function getSoonest({ cart }: Pick<Placement, 'cart'>, now = Date.now()): Date {
  const { delivery, cookTime } = getStoreOf({ cart });
  const minutes = cart.channelId === deliveryChannel ? delivery.deliveryTimeValue : cookTime;
  return new Date(now + Number(minutes) * minute);
}

export function getWorkflowOf(placement: Pick<Placement, 'cart'>) {
  const workflow = findWorkflow(getMarketOf(placement).country.code, placement.cart.channelId);
  if (!workflow) throw new Error('An order has a workflow');
  return workflow;
}

export function getStepOf(order: PlacedOrder, code = order.steps.at(-1)?.code): StepWorkflow {
  const step = getWorkflowOf(order).steps.find((one) => one.code === code);
  if (!step) throw new Error(`An order can't be at ${code}`);
  return step;
}

export const isWaitingForPayment = (order: PlacedOrder): boolean =>
  getStepOf(order).category === 'PAYMENT_IN_PROGRESS';

export const isCanceled = (order: PlacedOrder): boolean => order.steps.at(-1)?.code === 'CANCELED';

export const isUnderWay = (order: PlacedOrder): boolean =>
  ['TO_DO', 'IN_PROGRESS'].includes(getStepOf(order).category);

/** Whether a restaurant has ever heard of it. */
export const wasAccepted = ({ steps }: PlacedOrder): boolean => steps.some(({ code }) => code === 'ORDERED');

/** What is paid in the end, by the rules of the cart. */
export function getBillOf(placement: Placement): OrderBillTotal {
  const { cart, paymentMethodId, tip, isDeliveryTaxed } = placement;
  const { country, cashTaxes } = getMarketOf(placement);
  const cash = { id: cashId, name: 'CASH', methods: [], taxes: cashTaxes };
  const payment: PaymentOfOrder = {
    countryCode: country.code,
    paymentMethodId,
    taxes: getPaymentTaxes(paymentMethodId, cart, [cash], isDeliveryTaxed),
    tip,
  };
  return getOrderBill(cart, payment);
}

export function getPaymentStatusOf(order: PlacedOrder): PaymentStatus {
  const isPaid = order.attempts.at(-1)?.status === 'APPROVED';
  if (isCanceled(order)) return isPaid ? 'REFUNDED' : 'CANCELED';
  return isPaid ? 'PAID' : 'PENDING';
}
