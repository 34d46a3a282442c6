import { type PendingOrder } from '@crunvo/records';

import { DELIVERY, PICK_UP } from '@/config/services';
import { t } from '@/i18n';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useVendorsStore } from '@/stores/useVendorsStore';
import { ReadableError } from '@/utils/failures';

import { findPaymentOutcome, type PaymentOutcome, readPaymentOutcome } from './paymentOutcome';
import { fetchIncompleteOrders } from './requests';

const services = [DELIVERY.catalogueId, PICK_UP.catalogueId];

/** A bank that hasn't answered by then keeps nobody from ordering. */
const patienceMs = 10 * 60_000;

/** A bank may still pay this order, or just has: it is neither given up nor charged again. */
export class OrderBeingPaid extends ReadableError {
  constructor(readonly orderId: number) {
    super(t('purchaseState.validatingPayment'));
  }
}

/** The clock of a phone may be wrong either way. */
const isRecent = ({ created_at: at }: PendingOrder) => Math.abs(Date.now() - Date.parse(at)) < patienceMs;

async function isBeingPaid(order: PendingOrder): Promise<boolean> {
  try {
    const outcome = await findPaymentOutcome(order.id);
    return outcome === 'PAID' || (outcome === 'OPEN' && isRecent(order));
  } catch (failure) {
    if (isRecent(order)) throw failure;
    return false;
  }
}

/**
 * The customer's order of the present service that waits for its payment. It may be given up or charged again. While a
 * bank looks at an order, of whichever service, this fails with `OrderBeingPaid`: one dinner is enough.
 */
export async function findWaitingOrder(): Promise<PendingOrder | undefined> {
  const { selectedCatalogueId } = useCataloguesStore.getState();
  const { selectedVendorId } = useVendorsStore.getState();
  const lists = await Promise.all(services.map((id) => fetchIncompleteOrders(id, selectedVendorId)));
  const own = lists[services.indexOf(selectedCatalogueId)]?.[0];
  const asked = lists.flat().filter((order) => order === own || isRecent(order));
  const paid = await Promise.all(asked.map(isBeingPaid));
  const beingPaid = asked[paid.indexOf(true)];
  if (beingPaid) throw new OrderBeingPaid(beingPaid.id);
  return own;
}

/** What no history tells, since it holds only what is paid: that a bank may still pay an order, or has just refused to. */
export async function findLastPayment(): Promise<Exclude<PaymentOutcome, 'PAID'> | null> {
  try {
    const order = await findWaitingOrder();
    const isRefused = order && isRecent(order) && (await readPaymentOutcome(order.id)) === 'REFUSED';
    return isRefused ? 'REFUSED' : null;
  } catch (failure) {
    if (failure instanceof OrderBeingPaid) return 'OPEN';
    throw failure;
  }
}
