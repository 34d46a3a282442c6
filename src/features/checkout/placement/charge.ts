import { type Order } from '@crunvo/records';

import { LeftUnpaid, RefusedPayment, UnclearPayment } from '@/features/payments/paymentOutcomes';
import { type PaymentOutcome, readPaymentOutcome } from '@/services/orders/paymentOutcome';
import { forgetUnpaid, noteUnpaid } from '@/services/orders/unpaidOrders';
import { pause, withTimeLimit } from '@/utils/waiting';

import { pauses } from './pauses';

const look = ({ id }: Order, milliseconds: number): Promise<PaymentOutcome> =>
  withTimeLimit(milliseconds, readPaymentOutcome(id)).catch(() => 'OPEN');

/** Looks again and again until the record tells. */
async function waitForOutcome(order: Order): Promise<PaymentOutcome> {
  const end = Date.now() + pauses.forUnclearPayment;
  for (let left = pauses.forUnclearPayment; left > 0; left = end - Date.now()) {
    const outcome = await look(order, left);
    if (outcome !== 'OPEN') return outcome;
    await pause(pauses.betweenLooks);
  }
  return 'OPEN';
}

/**
 * Has an order paid, and ends when it is. What failed is believed only when the order's record doesn't say otherwise;
 * an `UnclearPayment` is left when not even the record knows.
 */
export async function charge(order: Order, ask: () => Promise<void>): Promise<void> {
  await forgetUnpaid(order.id);
  try {
    await ask();
  } catch (failure) {
    const isUnclear = failure instanceof UnclearPayment;
    const outcome = await (isUnclear ? waitForOutcome(order) : look(order, pauses.forRefusal));
    if (outcome === 'PAID') return;
    // Of a card that couldn't even be charged, no provider has a record that tells later.
    if (!isUnclear && !(failure instanceof LeftUnpaid)) await noteUnpaid(order.id);
    throw isUnclear && outcome === 'REFUSED' ? new RefusedPayment('', undefined, failure) : failure;
  }
}
