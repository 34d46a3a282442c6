import { type Order } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { writeText } from '@/platform/storage';
import { fetchOrderDetails } from '@/services/orders/requests';
import { noteUnpaid } from '@/services/orders/unpaidOrders';
import { useCancelOrder } from '@/services/orders/useCancelOrder';
import { fetchValidatePayment, isGivenUp } from '@/services/payments/requests';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { notify } from '@/utils/notify';

import { chargeOnce, LeftUnpaid, type PaymentHandler, RefusedPayment } from '../paymentOutcomes';
import { visitProvider } from '../visitProvider';

function getProcessUrl({ shoppingCart }: Order): string | undefined {
  const { paidPaymentMethods, rejectedPaymentMethods } = shoppingCart;
  return (paidPaymentMethods ?? rejectedPaymentMethods)?.[0]?.lastRetry.process_url;
}

/** The bank takes its time with this order. */
async function keepPendingOrder(id: number): Promise<void> {
  const details = await fetchOrderDetails(id);
  const { uid = '' } = useAuthStore.getState();
  await writeText(`${CONSTANTS.STORAGE.PENDING_ORDER_TOKEN}${uid}`, JSON.stringify(details));
}

/** Whoever refuses to tell has refused no money: what was done on the page may still arrive. */
const ask = <Reply>(question: Promise<Reply>): Promise<Reply> =>
  chargeOnce(question).catch((failure) => {
    throw failure instanceof RefusedPayment ? new LeftUnpaid('', undefined, failure) : failure;
  });

/** The status of a payment that has failed, or undefined. */
async function findRefusal(id: number): Promise<string | undefined> {
  const validation = await ask(fetchValidatePayment(id));
  if (Array.isArray(validation)) {
    const { paymentStatus } = (await ask(fetchOrderDetails(id))).shoppingCart;
    return paymentStatus === 'PAID' ? undefined : paymentStatus;
  }
  const { status, reason } = validation;
  if (status === 'REJECTED' || isGivenUp(validation)) return status;
  if (status === 'PENDING' && reason === 'PT')
    keepPendingOrder(id).catch((error) => notify(error, 'Keep pending order', 'usePlaceToPay'));
  return undefined;
}

/** Payments on a page of PlaceToPay, in Ecuador. */
export function usePlaceToPay() {
  const { cancelOrder } = useCancelOrder();

  const handlePlaceToPayPayment: PaymentHandler = async (order) => {
    const url = getProcessUrl(order);
    if (!url) throw new RefusedPayment('', t('errors.P2PUrlNotGenerated'));
    await visitProvider('PlaceToPay', url);
    useCheckoutStore.getState().setStep('VALIDATING_PAYMENT');
    const refusal = await findRefusal(order.id);
    if (!refusal) return;
    await noteUnpaid(order.id);
    // Before it is gone, "try again" would pay it. A failure is reported there.
    await cancelOrder().catch(() => {});
    throw new RefusedPayment(refusal);
  };
  return { handlePlaceToPayPayment };
}
