import { type Order } from '@crunvo/records';

import { RefusedPayment, UnclearPayment } from '@/features/payments/paymentOutcomes';
import { fetchOrderDetails } from '@/services/orders/requests';
import { pause, withTimeLimit } from '@/utils/waiting';

import { pauses } from './pauses';

type Outcome = 'PAID' | 'REFUSED' | undefined;

async function readOutcome({ id, shoppingCart }: Order): Promise<Outcome> {
  const attempt = shoppingCart.paidPaymentMethods?.[0];
  const { paymentStatus, rejectedPaymentMethods = [] } = (await fetchOrderDetails(id)).shoppingCart;
  if (paymentStatus === 'PAID') return 'PAID';
  const isRejected = rejectedPaymentMethods.some((rejected) => rejected.id === attempt?.id);
  return isRejected || paymentStatus !== 'PENDING' ? 'REFUSED' : undefined;
}

const look = (order: Order, milliseconds: number): Promise<Outcome> =>
  withTimeLimit(milliseconds, readOutcome(order)).catch(() => undefined);

/** Looks again and again until the record tells. */
async function waitForOutcome(order: Order): Promise<Outcome> {
  const end = Date.now() + pauses.forUnclearPayment;
  for (let left = pauses.forUnclearPayment; left > 0; left = end - Date.now()) {
    const outcome = await look(order, left);
    if (outcome) return outcome;
    await pause(pauses.betweenLooks);
  }
  return undefined;
}

/**
 * Has an order paid, and ends when it is. What failed is believed only when the order's record doesn't say otherwise;
 * an `UnclearPayment` is left when not even the record knows.
 */
export async function charge(order: Order, ask: () => Promise<void>): Promise<void> {
  try {
    await ask();
  } catch (failure) {
    const isUnclear = failure instanceof UnclearPayment;
    const outcome = await (isUnclear ? waitForOutcome(order) : look(order, pauses.forRefusal));
    if (outcome === 'PAID') return;
    throw isUnclear && outcome === 'REFUSED' ? new RefusedPayment('', undefined, failure) : failure;
  }
}
