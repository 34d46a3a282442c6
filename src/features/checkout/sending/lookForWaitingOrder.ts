import { t } from '@/i18n';
import { fetchIncompleteOrders } from '@/services/orders/requests';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useVendorsStore } from '@/stores/useVendorsStore';
import { getFailureText } from '@/utils/failures';
import { notify } from '@/utils/notify';

import { openHistory } from '../placement/waysOut';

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
    if (waiting) setPlacementFailure({ message: t('purchaseState.errors.paymentNotConfirmed'), code: '' });
    else openHistory();
  } catch (error) {
    notify(error, 'Look for waiting order', 'SendingOrder');
    setPlacementFailure({ message: getFailureText(error), code: '' });
  }
}
