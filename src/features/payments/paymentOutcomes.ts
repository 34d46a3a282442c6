import { type Order } from '@crunvo/records';

import { t } from '@/i18n';
import { getFailureText, ReadableError, wasRefused } from '@/utils/failures';

/**
 * Pays an order that exists already, and ends when it is paid. Fails with an `UnclearPayment` when nobody has said
 * whether it is; after any other failure it isn't. The CVV is there when the bank has asked for it.
 */
export type PaymentHandler = (order: Order, cvv?: string) => Promise<void>;

/** A bank or provider has said no. The code decides about the way on and is "" where there is none. */
export class RefusedPayment extends ReadableError {
  constructor(
    readonly code = '',
    message = t('purchaseState.errors.paymentMethodError'),
    cause?: unknown,
  ) {
    super(message, { cause });
  }
}

/** The customer has left the page of their bank. What they have done there may come after all. */
export class LeftUnpaid extends RefusedPayment {}

/** The money may have been taken: only the order's own record can tell. */
export class UnclearPayment extends Error {}

/**
 * Waits for a request that takes money. Whoever doesn't answer hasn't refused. Of a refusal, the customer reads one
 * sentence for all cards, or else what was "said".
 */
export async function chargeOnce<Reply>(
  request: Promise<Reply>,
  message: 'usual' | 'said' = 'usual',
): Promise<Reply> {
  try {
    return await request;
  } catch (failure) {
    const { code, status } = failure as { code?: string; status?: number };
    if (code || wasRefused(failure))
      throw new RefusedPayment(
        code ?? String(status),
        message === 'said' ? getFailureText(failure) : undefined,
        failure,
      );
    throw new UnclearPayment('Nobody has answered', { cause: failure });
  }
}
