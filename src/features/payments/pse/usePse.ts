import { getDeviceFingerprint } from '@/platform/deviceFingerprint';
import { usePostPaymentPse } from '@/services/payments/pse/hooks';
import { type PsePayment } from '@/services/payments/pse/requests';
import { fetchValidatePayment, isGivenUp } from '@/services/payments/requests';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { toBase64 } from '@/utils/texts';
import { withTimeLimit } from '@/utils/waiting';

import { LeftUnpaid, type PaymentHandler, RefusedPayment, UnclearPayment } from '../paymentOutcomes';
import { visitProvider } from '../visitProvider';

/** In milliseconds. */
const longestFingerprint = 10_000;
const longestValidation = 10_000;

/** Banks also send back whoever has thought better of it. Only a clear word counts: all else may be a payment. */
async function hasLeftUnpaid(orderId: number): Promise<boolean> {
  try {
    const validation = await withTimeLimit(longestValidation, fetchValidatePayment(orderId));
    return !Array.isArray(validation) && isGivenUp(validation);
  } catch {
    return false;
  }
}

function buildBody(orderId: number): PsePayment['body'] {
  const { financialInstitution, entityType, documentType, document } =
    useCheckoutStore.getState().pseFormValues ?? {};
  return {
    orderId: toBase64(String(orderId)),
    financialInstitution,
    entityType,
    identification: { type: documentType, number: document },
  };
}

/** Bank transfers in Colombia, which the customer makes on a page of their bank. */
export function usePse() {
  const { mutateAsync: payPse, reset } = usePostPaymentPse();

  const handlePsePayment: PaymentHandler = async ({ id }) => {
    const fingerPrint = await withTimeLimit(longestFingerprint, getDeviceFingerprint());
    const { uid = '' } = useAuthStore.getState();
    const { data } = await payPse({ body: buildBody(id), fingerPrint, uid }).finally(reset);
    if (data?.status !== 'pending') throw new RefusedPayment(String(data?.status ?? ''));

    const hasReturned = await visitProvider(
      'PseWebView',
      data.transaction_details?.external_resource_url ?? '',
    );
    // Either way, the order's record knows whether the money has arrived.
    if (!hasReturned || (await hasLeftUnpaid(id))) throw new LeftUnpaid();
    throw new UnclearPayment('The bank has sent the customer back');
  };
  return { handlePsePayment };
}
