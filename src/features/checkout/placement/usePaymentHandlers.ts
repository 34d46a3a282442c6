/*
 * Gathers the payment hooks into one table, from which a placement picks the handler that belongs
 * to its payment id. An id that has no entry gives undefined, and the caller has to deal with
 * that.
 */
import { PaymentMethodId, PaymentProviderId } from '@/config/payments';
import { useDeUna } from '@/features/payments/deUna/useDeUna';
import { useEsitef } from '@/features/payments/eSitef/useEsitef';
import { useMercadoPagoCo } from '@/features/payments/mercadoPago/useMercadoPagoCo';
import { type PaymentHandler } from '@/features/payments/paymentOutcomes';
import { usePlaceToPay } from '@/features/payments/placeToPay/usePlaceToPay';
import { usePse } from '@/features/payments/pse/usePse';
import { useTransbank } from '@/features/payments/transbank/useTransbank';

import { type PaymentId } from './paymentId';

/** Who else takes the money, by payment id. What is missing here is not accepted. */
export function usePaymentHandlers(): Partial<Record<PaymentId, PaymentHandler>> {
  // All hooks run on every render, whichever payment is selected, because React needs the same
  // hooks in the same order each time.
  const { handleDunaPayment } = useDeUna();
  const { handlePlaceToPayPayment } = usePlaceToPay();
  const { handleMercadoPagoPaymentCo } = useMercadoPagoCo();
  const { handlePsePayment } = usePse();
  const { handleTransbankPayment } = useTransbank();
  const { handleEsitefPayment } = useEsitef();
  // Cards are listed by their provider, while PSE stands under its method, just as the payment id
  // is formed.
  return {
    [PaymentProviderId.DUNA_ID]: handleDunaPayment,
    [PaymentProviderId.DE_UNA_V2_ID]: handleDunaPayment,
    [PaymentProviderId.PLACE_TO_PAY_ID]: handlePlaceToPayPayment,
    [PaymentProviderId.MERCADO_PAGO_CO_ID]: handleMercadoPagoPaymentCo,
    [PaymentMethodId.PSE_ID]: handlePsePayment,
    [PaymentProviderId.TRANSBANK_ID]: handleTransbankPayment,
    [PaymentProviderId.ESITEF_ID]: handleEsitefPayment,
  };
}
