import { type Cart } from '@crunvo/records';

import { PaymentMethodId } from '@/config/payments';
import { t } from '@/i18n';
import { useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { type PaymentQuestion, type PlacementStep, useCheckoutStore } from '@/stores/useCheckoutStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { notify } from '@/utils/notify';

import { logFailedPurchase } from './afterPurchase';

/** One placement: whose it is, and what they saw when it began. */
export interface Attempt {
  uid: string | undefined;
  cart: Cart;
  billingId: number | undefined;
}

// Both belong to the app: a second sending screen must neither send the same cart again nor charge its order.
let current: Attempt | undefined;
let running: Attempt | undefined;

/** Whoever has signed out, or begun anew, hears nothing more of it. */
export const isOver = (attempt: Attempt): boolean =>
  attempt !== current || attempt.uid !== useAuthStore.getState().uid;

/** Whether an order of this customer is being sent or charged. */
export const isBusy = (): boolean => running !== undefined && !isOver(running);

export const getAttempt = (): Attempt | undefined => (current && !isOver(current) ? current : undefined);

/** Does what must not happen twice at a time. */
export async function runAlone(attempt: Attempt, work: () => Promise<void>): Promise<void> {
  if (isBusy()) throw new Error('An order is being sent or charged already');
  const { setIsOrdering } = useCheckoutStore.getState();
  running = attempt;
  setIsOrdering(true);
  try {
    await work();
  } finally {
    if (running === attempt) {
      running = undefined;
      setIsOrdering(false);
    }
  }
}

const { CASH_ID, CARD_ID, DATAPHONE_ID, PSE_ID } = PaymentMethodId;
const knownMethods: number[] = [CASH_ID, CARD_ID, DATAPHONE_ID, PSE_ID];

export const orderCreationError = () => t('purchaseState.errors.orderCreationError');

/** What a bank wants to know before it pays. */
const questions: Record<string, PaymentQuestion | undefined> = {
  'DP-4100': 'CVV',
  'DP-4101': 'CVV',
  'COMPLETE-ORDER-WITH-OTP': 'CODE',
};

export function fail(message: string, code = ''): void {
  useCheckoutStore.setState({ placementFailure: { message, code }, paymentQuestion: questions[code] });
  if (current) logFailedPurchase(current.cart, message);
}

/** Forgets the last placement, and says what is to be ordered now, or why nothing can be. */
export function beginAttempt(): Attempt | undefined {
  current = undefined;
  useCheckoutStore.setState({
    step: undefined,
    placedOrder: undefined,
    placementFailure: undefined,
    paymentQuestion: undefined,
  });
  const { selectedPaymentMethodId: methodId, selectedPaymentProviderId } = usePaymentsStore.getState();
  // Once its order exists, a cart is gone, even if nobody has heard of the order.
  const cart = useShoppingCartStore.getState().shoppingCart ?? useCheckoutStore.getState().unclearCart;
  if (!knownMethods.includes(methodId)) fail(t('errors.paymentMethodNotAccepted'));
  else if (!cart?.id || (methodId === CARD_ID && !selectedPaymentProviderId)) fail(orderCreationError());
  else
    current = {
      uid: useAuthStore.getState().uid,
      cart,
      billingId: useBillingDataStore.getState().selectedBillingData?.id,
    };
  return current;
}

/** Tells how far an attempt has come, and reports where it ends. */
export async function take<Result>(
  attempt: Attempt,
  step: PlacementStep,
  report: string,
  work: () => Promise<Result>,
): Promise<Result> {
  if (isOver(attempt)) throw new Error('The customer has gone');
  useCheckoutStore.getState().setStep(step);
  try {
    return await work();
  } catch (error) {
    notify((error as Error).cause ?? error, report, 'usePlaceOrder');
    throw error;
  }
}
