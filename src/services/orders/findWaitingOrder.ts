import { type PendingOrder } from '@crunvo/records';

import { t } from '@/i18n';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useVendorsStore } from '@/stores/useVendorsStore';
import { ReadableError } from '@/utils/failures';

import { fetchValidatePayment, isGivenUp } from '../payments/requests';
import { fetchIncompleteOrders, fetchOrderDetails } from './requests';

/** A bank that hasn't answered by then keeps nobody from ordering. */
const patienceMs = 10 * 60_000;

/** A bank may still pay this order, or just has: it is neither given up nor charged again. */
export class OrderBeingPaid extends ReadableError {
  constructor(readonly orderId: number) {
    super(t('purchaseState.validatingPayment'));
  }
}

/** The provider is asked, or else the order's own record. */
async function mayBePaid({ id, created_at: at }: PendingOrder): Promise<boolean> {
  // The clock of a phone may be wrong either way.
  const isRecent = Math.abs(Date.now() - Date.parse(at)) < patienceMs;
  try {
    const validation = await fetchValidatePayment(id);
    if (Array.isArray(validation)) return (await fetchOrderDetails(id)).shoppingCart.paymentStatus === 'PAID';
    const isOpen = validation.status === 'PENDING' && !isGivenUp(validation);
    return validation.status === 'APPROVED' || (isOpen && isRecent);
  } catch (failure) {
    if (isRecent) throw failure;
    return false;
  }
}

/**
 * The customer's order of the present service that waits for its payment. It may be given up or charged again: while a
 * bank looks at it, this fails with `OrderBeingPaid`.
 */
export async function findWaitingOrder(): Promise<PendingOrder | undefined> {
  const [order] = await fetchIncompleteOrders(
    useCataloguesStore.getState().selectedCatalogueId,
    useVendorsStore.getState().selectedVendorId,
  );
  if (order && (await mayBePaid(order))) throw new OrderBeingPaid(order.id);
  return order;
}
