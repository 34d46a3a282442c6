import { type Cart, type Order } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { type ScheduleOption } from '@/config/services';

import { createFieldStore } from './createFieldStore';

/** How far the placement of an order has come. */
export type PlacementStep =
  | 'VALIDATE_CART'
  | 'VERIFY_INCOMPLETE_ORDERS'
  | 'PLACE_ORDER'
  | 'RETRY_PLACE_ORDER'
  | 'PAY_ORDER'
  | 'VALIDATING_PAYMENT'
  | 'RESOLVED';

/** Who orders. */
export interface UserFormValues {
  name: string;
  lastName: string;
  documentType: string;
  document: string;
  email: string;
  phone: string;
}

/** Whom the invoice names, when that isn't who orders. */
export interface BillingFormValues extends UserFormValues {
  address: string;
  default?: boolean;
}

export interface CardFormValues {
  /** As typed, with its blanks. */
  cardNumber: string;
  expirationDate: string;
  expirationMonth: string;
  expirationYear: string;
  cvv: string;
  cardType: string;
  cardOwner: string;
  cardDocumentType: string;
  cardDocument: string;
  saveEsitefCard: boolean;
  /** The card is the customer's own. */
  sameInfoInCard: boolean;
}

/** A bank transfer in Colombia. */
export interface PseFormValues {
  name: string;
  lastName: string;
  email: string;
  documentType: string;
  document: string;
  financialInstitution: string;
  entityType: string;
}

/** One line of what the customer reads while their order is sent. */
export interface OrderInfoRow {
  icon: string;
  title: string;
  content: string;
  /** "fs-unmask" lets the usage recorder keep the content in the clear. */
  fsClass?: string;
  isError?: boolean;
}

/** Where an order goes, unless it is picked up, and whom its invoice names, if it names anybody. */
export interface Receiver {
  door: string | undefined;
  document: string | undefined;
}

/** Why there is no order, or none that is paid. */
export interface PlacementFailure {
  /** For the customer. */
  message: string;
  /** Decides about the way on. "504": the order may exist all the same. */
  code: string;
}

/** What a bank wants of the customer before it pays: the code on the card, or one that it has sent. */
export type PaymentQuestion = 'CVV' | 'CODE';

export interface CheckoutState {
  /** Its screen is open, perhaps below the sending of the order. */
  isCheckoutOpen: boolean;
  userFormValues: UserFormValues | undefined;
  billingFormValues: BillingFormValues | undefined;
  /** The invoice names who orders. */
  sameBilling: boolean;
  step: PlacementStep | undefined;
  /** The pay button has been pressed, and hasn't handed over yet. */
  isPayPressed: boolean;
  /** An order is being sent or charged. */
  isOrdering: boolean;
  placedOrder: Order | undefined;
  /** It stood already, and doesn't go where the customer wants it now. */
  isPlacedElsewhere: boolean;
  currentOrderId: Order['id'] | undefined;
  placementFailure: PlacementFailure | undefined;
  paymentQuestion: PaymentQuestion | undefined;
  /** A cart that was sent, and of which nobody has said yet whether it is an order. */
  unclearCart: Cart | undefined;
  /** What the last order was sent with; see `describeChoices`. */
  sentChoices: string | undefined;
  /**
   * What the pay button said when it was pressed; after a change, what the failure view says. No order is sent for any
   * other amount.
   */
  agreedTotal: number | undefined;
  /** The restaurant that cooks it; agreed to in the same way. */
  agreedStoreId: number | undefined;
  /** Whom it goes to; agreed to in the same way. */
  agreedReceiver: Receiver | undefined;
  /** What the customer reads of an order that isn't the same any more as when they pressed. */
  changedInfo: OrderInfoRow[] | undefined;
  /** As typed: what the customer hands over. */
  customerCashAmount: string;
  payWithExactAmount: boolean;
  selectedSchedule: ScheduleOption;
  /** ISO 8601; counts when the order is not for now. */
  selectedPickupTime: string | undefined;
  tipAmount: number;
  pseFormValues: PseFormValues | undefined;
}

export const defaultValues: CheckoutState = {
  isCheckoutOpen: false,
  userFormValues: undefined,
  billingFormValues: undefined,
  sameBilling: true,
  step: undefined,
  isPayPressed: false,
  isOrdering: false,
  placedOrder: undefined,
  isPlacedElsewhere: false,
  currentOrderId: undefined,
  placementFailure: undefined,
  paymentQuestion: undefined,
  unclearCart: undefined,
  sentChoices: undefined,
  agreedTotal: undefined,
  agreedStoreId: undefined,
  agreedReceiver: undefined,
  changedInfo: undefined,
  customerCashAmount: '',
  payWithExactAmount: true,
  selectedSchedule: CONSTANTS.TESSAL.SCHEDULES[0],
  selectedPickupTime: undefined,
  tipAmount: 0,
  pseFormValues: undefined,
};

/** Whether a customer has an order in hand: it is sent or charged, a bank has a question, or they read that all is well. */
export const hasOrderInHand = ({ isOrdering, paymentQuestion, step }: CheckoutState): boolean =>
  isOrdering || paymentQuestion !== undefined || step === 'RESOLVED';

/** Whether the cart is on its way to become an order: then only its placement moves it. */
export const isCartInUse = ({ isPayPressed, isOrdering }: CheckoutState): boolean =>
  isPayPressed || isOrdering;

export const useCheckoutStore = createFieldStore(defaultValues, (set) => ({
  /** For sign-out: names, documents and card values are not for the next person on the phone. */
  reset: () => set(defaultValues),
}));
