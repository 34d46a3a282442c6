/*
 * Describes an order from the request that places it to the record that the history shows.
 * `OrderRequest` names a cart and its payments; the resulting `BaseOrder` holds a frozen
 * `OrderCart`, whose stores hold lines, whose lines hold nested questions and answers. Payments
 * hang on the same cart, each with its last attempt, while `allRetries` lists attempts separately.
 * Workflow position appears both as a nested step and as flat fields. Amounts are numbers in some
 * shapes and text in others, so check the type before calculating.
 */
import { type BillTotalNormalCategory, type Cart } from './cart';
import { type Address, type BillingData, type Settings, type User } from './customer';
import { type StepCategory, type StepCode, type StepWorkflowGroup } from './fulfilment';
import { type CatalogueName, type NumericText } from './reference';
import { type StoreSchedule } from './store';

/**
 * `as const` keeps the literal values for the union below, and `satisfies` makes the compiler
 * reject an entry that is not a `CatalogueName`, without widening the list to that type.
 */
export const allocationOptions = [
  'PICKUP_TO_GO',
  'PICKUP_IN_PLACE',
  'DELIVERY',
] as const satisfies CatalogueName[];
export const paymentStatus = ['CANCELED', 'PAID', 'PENDING', 'REFUNDED'] as const;
/**
 * Not interchangeable with `paymentStatus`: a settled payment is 'APPROVED' here and 'PAID' there,
 * and only 'PENDING' occurs in both.
 */
export const orderStatusOptions = ['APPROVED', 'PENDING', 'REJECTED'] as const;

export type Allocation = (typeof allocationOptions)[number];
export type PaymentStatus = (typeof paymentStatus)[number];
export type OrderStatusOption = (typeof orderStatusOptions)[number];

export interface Status {
  status_category: string;
  status_code: string;
  status_name: string;
  status_id: number;
}

/**
 * An alias, not a copy: a change to `StepWorkflowGroup` reaches orders too.
 */
export type OrderStepGroup = StepWorkflowGroup;

export interface OrderStepAdditionalInfo {
  client_frontend: boolean;
  client_frontend_error: boolean;
  operators_frontend: boolean;
  /**
   * Required here, though the workflow's own step leaves `group` optional, so a workflow step's
   * info cannot be assigned to this type unchecked.
   */
  group: OrderStepGroup;
}

/** A step of the workflow as an order carries it. */
export interface OrderStep {
  /**
   * Open text, unlike `StepCode`; narrow it before passing it to code that expects the union.
   */
  code: string;
  category: string;
  title_frontend: string;
  description_frontend: string;
  subtitle_frontend?: string;
  id?: number;
  name?: string;
  description?: string;
  color?: string;
  additional_info?: OrderStepAdditionalInfo;
}

export interface TaxCalculation {
  code: number;
  name: string;
  percentage: number;
  /**
   * Text, while `percentage` beside it is a number; convert it before arithmetic, since `+` would
   * join the two as strings.
   */
  vat_rate: NumericText;
  tax_base: number;
  value: number;
  vat_rate_code: number;
}

export interface OrderLineDiscount {
  type: string;
  value_fixed: number;
}

export interface OrderProductPriceCategory {
  category: string;
  net_price: number;
  gross_price: number;
  /**
   * Absent is not the same as 0: give this and the other optional amounts a default before adding
   * them up, or the sum becomes NaN.
   */
  price_before_sale?: number;
  amount?: number;
  discount?: number;
  discount_gross_price?: number;
  discount_net_price?: number;
  discount_total?: number;
  discounts: OrderLineDiscount[];
  subtotal_before_taxes?: number;
  subtotal_before_taxes_before_discounts?: number;
  subtotal_without_taxes?: number;
  subtotal_zero?: number;
  tax_total?: number;
  total?: number;
  taxes?: TaxCalculation[];
  /**
   * Taxes may come as a list, as this keyed record, or not at all, so a reader has to allow for
   * both members being absent.
   */
  tax_calcs?: Record<string, TaxCalculation>;
  name?: string;
  product_id?: number;
  symbol?: string;
}

export interface OrderLinePriceSet {
  /**
   * The one price category that is certain to be there; check `points` and `suggested` before
   * reading them.
   */
  normal: OrderProductPriceCategory;
  points?: OrderProductPriceCategory;
  suggested?: OrderProductPriceCategory;
}

export interface OrderLineAttributes {
  cantidad: NumericText;
  external_id: string;
  show_in_menu: boolean;
}

export interface OrderLineImage {
  bucket?: string | null;
  cloud_front_url?: string;
  key?: string;
  name: string;
  url: string;
}

/** The product as it was sold. */
export interface OrderLineAdditionalInfo {
  description: string;
  images: OrderLineImage[];
  prices: OrderLinePriceSet;
  /**
   * Both bill members are optional, whereas `prices` is required and can be read without a check.
   */
  bill_product?: OrderLinePriceSet;
  bill_product_and_answers?: OrderLinePriceSet;
  attributes?: OrderLineAttributes;
  available?: boolean;
  is_price_vip?: boolean;
  out_of_service?: boolean;
  out_of_stock?: boolean;
  sponsored?: boolean;
  max_amount_for_sale?: number;
  new_store?: number;
  stock?: number;
  status?: string;
  suggested_price?: NumericText;
  type?: string;
  measure?: string;
  price_category?: string;
}

export interface OrderLineBillTotal extends BillTotalNormalCategory {
  discountTotal: number;
}

/** A chosen option of a line; its `amount` counts for the whole line. */
export interface OrderLineAnswer {
  productName: string;
  billAnswer: { amount: number; total: number };
  additionalInfo: OrderLineAdditionalInfo;
  /**
   * Answers hold questions, which hold answers again, so totals or texts of a line need a
   * recursive walk. An empty list ends a branch.
   */
  questionsAndAnswers: OrderLineQuestion[];
}

export interface OrderLineQuestion {
  questionId?: NumericText;
  name?: string;
  answers: OrderLineAnswer[];
}

/** One ordered product. */
export interface OrderLine {
  id: number;
  productId: number;
  productName: string;
  comment: string;
  /**
   * The intersection makes `amount` a required number on this bill, whatever the shared bill type
   * says about it.
   */
  billProduct: OrderLineBillTotal & { amount: number };
  billProductAndAnswers: OrderLineBillTotal;
  questionsAndAnswers: OrderLineQuestion[];
  additionalInfo: OrderLineAdditionalInfo;
}

export interface OrderStoreDelivery {
  delivery_time_unit: string;
  delivery_time_value: NumericText;
  express: boolean;
  free_delivery: boolean;
}

export interface OrderStoreAdditionalInfo {
  /**
   * Arrives as a number or as text, so pass it through `Number` before computing distances or
   * placing a marker.
   */
  latitude: number | NumericText;
  longitude: number | NumericText;
  address?: string;
  coverage?: boolean;
  schedules?: StoreSchedule[];
  phone?: string;
  sponsored?: boolean;
  timezone?: string;
  channel_name?: string;
  order_symbol?: string;
  external_id?: string;
  is_drinks_store?: boolean;
  show_drinks_store?: boolean;
  max_order_amount?: number;
  min_order_amount?: number;
  store_external_code?: string;
  delivery?: OrderStoreDelivery;
}

export interface OrderStore {
  id: number;
  orderId: number;
  storeId: number;
  storeName: string;
  products: OrderLine[];
  billStoreTotal: OrderLineBillTotal;
  additionalInfo: OrderStoreAdditionalInfo;
  statusId?: number;
  statusName?: string;
  statusCode?: string;
  digitalCommandSent?: string;
}

export interface OrderTax {
  name: string;
  value: number;
}

/** The bill of a whole order: flat, not by price category. */
export interface OrderBillTotal extends OrderLineBillTotal {
  /**
   * A list of name and value only; the rates and bases are found in the `TaxCalculation` entries
   * of the lines.
   */
  taxes: OrderTax[];
  subtotalTaxedWithoutTaxes: number;
  subtotalZero: number;
  tip: number;
}

export interface Suborder extends Status {
  id: number;
  order_id: number;
  store_id: number;
  store_name: string;
  vendor: string;
  digital_command_sent: string;
  /**
   * Text here, unlike the structured `additionalInfo` of `OrderStore`, so its members cannot be
   * read directly.
   */
  additional_info: string;
  created_at: string;
  updated_at: string;
}

/** The order as a payment attempt sees it. */
export interface OrderRetryPaymentMethod extends Status {
  id: number;
  account_id: number;
  vendor_id: number;
  channel_id: number;
  allocation: string;
  uid: string;
  billing_data_by_user_id: string;
  shopping_cart_id: string;
  /**
   * Declared as text in this shape, where the store's coordinates may also be numbers.
   */
  latitude: string;
  longitude: string;
  created_at: string;
  updated_at: string;
  sent_fulfillment: string;
  step: number;
  payment_status: string;
  seq_val: string;
  suborders: Suborder[];
}

export interface PaymentMethodByOrder extends Status {
  id: number;
  order_id: number;
  payment_method_id: number;
  sri_payment_method_id: number;
  amount: NumericText;
  status: string;
  created_at: string;
  updated_at: string;
  /**
   * The nesting ends below this: a retry leads to its payment, the payment to the order, and the
   * order to its suborders, none of which point back.
   */
  order: OrderRetryPaymentMethod;
}

/** One payment attempt. */
export interface OrderRetry extends Partial<Status> {
  id: number;
  amount: NumericText;
  created_at: string;
  /** The provider's payment page. */
  process_url?: string;
  /** Cash has none. */
  reference?: string;
  /**
   * Free text, unlike the closed `status` of `OrderPaymentMethod`. The inherited `status_*`
   * members may also be missing, because the type extends `Partial<Status>`.
   */
  status?: string;
  /**
   * The key is required but may be null, so use optional chaining before reading the id.
   */
  payment_method: { id: number } | null;
  updated_at?: string;
  ip_address?: string;
  platform?: string;
  user_agent?: string;
  request_id?: string;
  payment_method_by_order_id?: number;
  payment_method_by_order?: PaymentMethodByOrder;
  step?: OrderStep;
}

/** One payment of an order; for a card `payment_method_id` is the provider's id. */
export interface OrderPaymentMethod {
  id: number;
  payment_method_id: number;
  /**
   * Just the latest attempt; the cart's `allRetries` is the place for a longer list.
   */
  lastRetry: OrderRetry;
  status: OrderStatusOption;
  total: NumericText;
  payment_method_name: string;
  step?: OrderStep;
}

/** The cart frozen inside an order. Unlike a `Cart`, its stores are a list and its bill is flat. */
export interface OrderCart extends Omit<
  Cart,
  'stores' | 'billTotal' | 'benefits' | 'pickUpTime' | 'additional_info'
> {
  /**
   * The names omitted above must stay omitted: an interface may not redeclare an inherited member
   * with an incompatible type. `benefits` and `pickUpTime` are dropped without a replacement.
   */
  stores: OrderStore[];
  billTotal: OrderBillTotal;
  /**
   * Paid and rejected payments are separate optional lists, so one order can carry both; treat an
   * absent list as empty.
   */
  paidPaymentMethods?: OrderPaymentMethod[];
  rejectedPaymentMethods?: OrderPaymentMethod[];
  allRetries?: OrderRetry[];
  paymentStatus: PaymentStatus;
  statusId?: number;
  statusName?: string;
  statusCode?: string;
  issueId?: string;
  invoiceNumber?: string;
  comment?: string;
  instructions?: string;
  /**
   * Its type is given up on purpose of the frozen form: nothing about the content is promised, so
   * narrow it before use.
   */
  additional_info?: unknown;
}

export interface OrderUser extends User {
  settings?: Settings;
}

export interface OperatorInformation {
  id: string;
  name: string;
  email: string;
  skill: string;
  document: string;
}

/** One order as the history lists it. */
export interface BaseOrder {
  id: number;
  seq_id: string;
  allocation: Allocation;
  channelId: number;
  /** "DD MMM YYYY" with an English month. */
  orderDate: string;
  orderTime: string;
  pickupDate: string | null;
  /** The promised time of day, "hh:mm a". */
  pickupTime: string | null;
  /**
   * Three forms are possible: a number, digits as text, or null. Rule out null first, because
   * `Number(null)` gives 0 and would pass for a real time.
   */
  pickupCooktime: number | NumericText | null;
  /**
   * The flat members below repeat the step's position. `stepCode` and `stepCategory` are closed
   * unions, so they suit a switch better than the open texts inside `step`.
   */
  step: OrderStep;
  stepCategory: StepCategory;
  stepCode: StepCode;
  stepId: number;
  stepName: string;
  shoppingCart: OrderCart;
  vendorName: string;
  vendorId: number;
  accountId: number;
  uid: string;
  transactionId: number;
  issueId?: string;
  hash?: string;
  channelName?: string;
  billingDataByUserId?: string;
  shippingAddressByUserId?: string;
  comment?: string;
  additionalMessage?: string;
  user?: OrderUser;
  createdByOperator?: OperatorInformation;
}

export interface OrderShippingCost {
  net_price: number;
  discount_net_price?: number;
  discounts?: unknown[];
}

/** One order with its details. */
export interface Order extends BaseOrder {
  billingData?: BillingData;
  shippingAddress?: Address;
  shippingCost?: OrderShippingCost;
  /**
   * Both the object and its `workflowId` may be absent, so an order cannot be looked up in
   * `LiveOrders` before this has been checked.
   */
  additionalInfo?: { workflowId?: number; dragontail?: string };
}

/** An order that waits for its payment. */
export interface PendingOrder {
  id: number;
  created_at: string;
  /**
   * Null when there is no issue, whereas `BaseOrder` leaves out its `issueId` instead.
   */
  issue_id: string | null;
  payment_status: string;
  seq_val: string;
  status_category: string;
  status_code: string;
  status_id: number;
  status_name: string;
  uid: string;
}

/** One entry of the log of an order's way into the restaurant's point-of-sale system. */
export interface LogInjection {
  createdAt: string;
}

export interface InjectionDetail {
  causa: string;
  codigo: number;
  mensaje: string;
}

export interface IntegrationMessage {
  /**
   * `NumericText` is an alias of string, so the compiler accepts any key; that keys are digits is
   * a convention only.
   */
  crunvoInjection: Record<NumericText, InjectionDetail>;
}

export interface OrderPayment {
  /** The method's id; for a card the provider's. */
  paymentMethodId: number;
  /**
   * For example, a cash payment of 12 handed over as 20 has 12 here and 20 in
   * `customerCashAmount`.
   */
  paymentAmount: number;
  /** What the customer pays with, in cash; 0 for a card. */
  customerCashAmount: number;
}

/** The body that places an order. A registered customer refers to saved records, an anonymous one sends them. */
export interface OrderRequest {
  comment: string;
  countryId: number;
  /**
   * A list, so one order can be split over several payments, each with its own amount.
   */
  paymentMethod: OrderPayment[];
  shoppingCartId: NumericText;
  allocation: Allocation;
  /**
   * Accepts any further keys, but `version` must be present and be text.
   */
  additionalInfo: Record<string, unknown> & { version: string };
  /**
   * Optional, as is the inline address below. The type does not enforce that one of the two is
   * given, so the code that builds the body has to see to it.
   */
  shippingAddressByUserId?: number;
  billingDataByUserId?: number;
  pickup?: { forNow: boolean; scheduleTime: string };
  tip?: number;
  /** The phone is as it was typed. */
  user?: Omit<Partial<User>, 'phone'> & { phone?: string };
  /**
   * `Partial` lets a body through with fields missing, so completeness has to be checked before
   * sending.
   */
  shippingAddress?: Partial<Address>;
  billingData?: Partial<BillingData>;
}

/**
 * Carries a single payment directly in the body, not in a list, and names an existing order by
 * `orderId` where `OrderRequest` names a cart.
 */
export interface RetryOrderRequest extends OrderPayment {
  comment: string;
  orderId: number;
  tip?: number;
}
