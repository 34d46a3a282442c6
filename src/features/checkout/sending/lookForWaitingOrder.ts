import { t } from '@/i18n';
import { findWaitingOrder, OrderBeingPaid } from '@/services/orders/findWaitingOrder';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { getFailureText } from '@/utils/failures';
import { notify } from '@/utils/notify';

import { openHistory, openOrder } from '../placement/waysOut';

/**
 * For a link from a payment's page that finds no order being sent. It never pays by itself: it tells what it knows of the
 * payment, or opens the customer's orders.
 */
export async function lookForWaitingOrder(): Promise<void> {
  const { setStep, setPlacementFailure } = useCheckoutStore.getState();
  setPlacementFailure(undefined);
  setStep('VALIDATING_PAYMENT');
  try {
    if (!(await findWaitingOrder())) return openHistory();
    setPlacementFailure({ message: t('purchaseState.errors.paymentNotConfirmed'), code: '' });
  } catch (error) {
    if (error instanceof OrderBeingPaid) return openOrder(error.orderId);
    notify(error, 'Look for waiting order', 'SendingOrder');
    setPlacementFailure({ message: getFailureText(error), code: '' });
  }
}
