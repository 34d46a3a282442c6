import { type Card } from '@crunvo/records';

import { PaymentProviderId } from '@/config/payments';
import { useFetchDunaCards } from '@/services/payments/deUna/hooks';
import { useFetchEsitefCards } from '@/services/payments/eSitef/hooks';
import { useFetchMercadoPagoCards } from '@/services/payments/mercadoPago/hooks';
import { useFetchTransbankCards } from '@/services/payments/transbank/hooks';

const { DUNA_ID, DE_UNA_V2_ID, ESITEF_ID, MERCADO_PAGO_CO_ID, TRANSBANK_ID } = PaymentProviderId;

type SavedCards = ReturnType<typeof useFetchDunaCards>;

/** The customer's cards by provider, as far as it keeps any. */
export function useSavedCards(): Partial<Record<number, SavedCards>> {
  const deUna = useFetchDunaCards();
  return {
    [DUNA_ID]: deUna,
    [DE_UNA_V2_ID]: deUna,
    [ESITEF_ID]: useFetchEsitefCards(),
    [MERCADO_PAGO_CO_ID]: useFetchMercadoPagoCards(),
    [TRANSBANK_ID]: useFetchTransbankCards(),
  };
}

/** For whoever needs the cards of a provider to go on. Undefined: nobody could say. */
export function useReadCards(): (providerId: number) => Promise<Card[] | undefined> {
  const lists = useSavedCards();
  return async (providerId) => {
    const list = lists[providerId];
    // A payment may have added one.
    return list?.isStale ? (await list.refetch({ cancelRefetch: false })).data : list?.data;
  };
}
