import { type PaymentValidation } from '@crunvo/records';

import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { wasRefused } from '@/utils/failures';

import { fetchValidatePayment, isGivenUp } from '../payments/requests';
import { fetchOrderDetails } from './requests';

/** An open payment is up to a bank. After a refused one, an order waits for its customer to try again. */
export type PaymentOutcome = 'PAID' | 'REFUSED' | 'OPEN';

/** What the order's own record says of its payment. */
export async function readPaymentOutcome(orderId: number): Promise<PaymentOutcome> {
  const { shoppingCart } = await fetchOrderDetails(orderId);
  const { paymentStatus, paidPaymentMethods, rejectedPaymentMethods, allRetries } = shoppingCart;
  if (paymentStatus !== 'PENDING') return paymentStatus === 'PAID' ? 'PAID' : 'REFUSED';
  // Where a refused card gives way to another, the second is still open.
  const isUnderWay = paidPaymentMethods?.length || allRetries?.some(({ status }) => status === 'PENDING');
  return rejectedPaymentMethods?.length && !isUnderWay ? 'REFUSED' : 'OPEN';
}

function judge(validation: PaymentValidation): PaymentOutcome {
  if (validation.status === 'APPROVED') return 'PAID';
  return validation.status === 'REJECTED' || isGivenUp(validation) ? 'REFUSED' : 'OPEN';
}

/** What became of an order's payment: by the provider's word, or else by the order's record. Fails when neither can tell. */
export async function findPaymentOutcome(orderId: number): Promise<PaymentOutcome> {
  try {
    const validation = await fetchValidatePayment(orderId);
    if (!Array.isArray(validation)) return judge(validation);
  } catch (failure) {
    const outcome = await readPaymentOutcome(orderId);
    // Whoever refuses to answer has nothing to say of this payment. Whoever is silent may know more.
    if (outcome === 'OPEN' && !wasRefused(failure)) throw failure;
    return outcome;
  }
  // No payment has begun there.
  return (await readPaymentOutcome(orderId)) === 'PAID' ? 'PAID' : 'REFUSED';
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
