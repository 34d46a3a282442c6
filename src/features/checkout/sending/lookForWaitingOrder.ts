import { type PendingOrder } from '@crunvo/records';

import { t } from '@/i18n';
import { fetchIncompleteOrders, fetchOrderDetails } from '@/services/orders/requests';
import { fetchValidatePayment } from '@/services/payments/requests';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useVendorsStore } from '@/stores/useVendorsStore';
import { getFailureText } from '@/utils/failures';
import { notify } from '@/utils/notify';

import { openHistory, openOrder } from '../placement/waysOut';

/** Has the back end ask the provider first. */
async function isPaidByNow({ id }: PendingOrder): Promise<boolean> {
  await fetchValidatePayment(id).catch((error) => notify(error, 'Validate payment', 'SendingOrder'));
  return (await fetchOrderDetails(id)).shoppingCart.paymentStatus === 'PAID';
}

/**
 * For a link from a payment's page that finds no order being sent. It never pays by itself: it tells what it knows of the
 * payment, or opens the customer's orders.
 */
export async function lookForWaitingOrder(): Promise<void> {
  const { setStep, setPlacementFailure } = useCheckoutStore.getState();
  setPlacementFailure(undefined);
  setStep('VALIDATING_PAYMENT');
  try {
    const [waiting] = await fetchIncompleteOrders(
      useCataloguesStore.getState().selectedCatalogueId,
      useVendorsStore.getState().selectedVendorId,
    );
    if (!waiting) return openHistory();
    if (await isPaidByNow(waiting)) return openOrder(waiting.id);
    setPlacementFailure({ message: t('purchaseState.errors.paymentNotConfirmed'), code: '' });
  } catch (error) {
    notify(error, 'Look for waiting order', 'SendingOrder');
    setPlacementFailure({ message: getFailureText(error), code: '' });
  }
}
