import { type OrderCart, type PaymentValidation } from '@crunvo/records';

import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { wasRefused } from '@/utils/failures';

import { fetchValidatePayment, isGivenUp } from '../payments/requests';
import { fetchOrderDetails } from './requests';
import { isKnownAsUnpaid } from './unpaidOrders';

/** An open payment is up to a bank. After a refused one, an order waits for its customer to try again. */
export type PaymentOutcome = 'PAID' | 'REFUSED' | 'OPEN';

/** Whether an order's bank has said no, and nobody else is asked: it waits for its customer. */
export function isPaymentRefused(cart: OrderCart): boolean {
  const { paymentStatus, paidPaymentMethods, rejectedPaymentMethods, allRetries } = cart;
  // Where a refused card gives way to another, the second is still open.
  const isUnderWay = paidPaymentMethods?.length || allRetries?.some(({ status }) => status === 'PENDING');
  return paymentStatus === 'PENDING' && !!rejectedPaymentMethods?.length && !isUnderWay;
}

/** What the order's own record says of its payment. */
export async function readPaymentOutcome(orderId: number): Promise<PaymentOutcome> {
  const { shoppingCart } = await fetchOrderDetails(orderId);
  const { paymentStatus } = shoppingCart;
  if (paymentStatus !== 'PENDING') return paymentStatus === 'PAID' ? 'PAID' : 'REFUSED';
  return isPaymentRefused(shoppingCart) ? 'REFUSED' : 'OPEN';
}

function judge(validation: PaymentValidation): PaymentOutcome {
  if (validation.status === 'APPROVED') return 'PAID';
  return validation.status === 'REJECTED' || isGivenUp(validation) ? 'REFUSED' : 'OPEN';
}

/** What became of an order's payment: by the provider's word, or else by the order's record. Fails when neither can tell. */
export async function findPaymentOutcome(orderId: number): Promise<PaymentOutcome> {
  const validation = await fetchValidatePayment(orderId).catch((failure: unknown) => ({ failure }));
  if ('status' in validation) return judge(validation);
  const outcome = await readPaymentOutcome(orderId);
  if (outcome !== 'OPEN') return outcome;
  if (await isKnownAsUnpaid(orderId)) return 'REFUSED';
  // Whoever refuses to answer knows nothing of this payment. Whoever is silent may.
  if ('failure' in validation && !wasRefused(validation.failure)) throw validation.failure;
  return 'OPEN';
}

/**
 * Whether an order's bank still waits for an answer of the customer, or may yet take the money. As long as nobody can
 * tell, it may.
 */
export async function mayStillBePaid(orderId: number): Promise<boolean> {
  if (useCheckoutStore.getState().paymentQuestion) return true;
  return findPaymentOutcome(orderId).then(
    (outcome) => outcome === 'OPEN',
    () => true,
  );
}
