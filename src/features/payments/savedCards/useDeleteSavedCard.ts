/*
 * Deletes a saved card at its provider first, and only then clears what the app itself keeps of
 * it: the remembered card in storage and the selection in the payments store. The order matters,
 * because a deletion that fails rejects the returned promise before anything local is touched. The
 * app then still remembers and selects a card that the provider may still have.
 */
import { type Card } from '@crunvo/records';

import { PaymentProviderId } from '@/config/payments';
import { t } from '@/i18n';
import { useDeleteDunaCard } from '@/services/payments/deUna/hooks';
import { useDeleteEsitefCard } from '@/services/payments/eSitef/hooks';
import { useDeleteMercadoPagoCard } from '@/services/payments/mercadoPago/hooks';
import { useDeleteTransbankCard } from '@/services/payments/transbank/hooks';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { ReadableError } from '@/utils/failures';

import { forgetRememberedCard, readRememberedCard } from './rememberedCard';

const { DUNA_ID, DE_UNA_V2_ID, ESITEF_ID, MERCADO_PAGO_CO_ID, TRANSBANK_ID } = PaymentProviderId;

/** Both versions of DeUna share their cards, and each remembers one. */
const getSharers = (providerId: number): number[] =>
  providerId === DUNA_ID || providerId === DE_UNA_V2_ID ? [DUNA_ID, DE_UNA_V2_ID] : [providerId];

/** Has a provider forget a card, and forgets it wherever the app would pay with it. */
export function useDeleteSavedCard(providerId: number): (card: Card) => Promise<void> {
  const countryId = useCountriesStore((state) => state.selectedCountryId);
  const { mutateAsync: deleteDunaCard } = useDeleteDunaCard();
  const { mutateAsync: deleteEsitefCard } = useDeleteEsitefCard();
  const { mutateAsync: deleteMercadoPagoCard } = useDeleteMercadoPagoCard();
  const { mutateAsync: deleteTransbankCard } = useDeleteTransbankCard();

  // Only this deletion needs the country. Without one it throws before any request, and the caller
  // gets an error with a text for the customer.
  const deleteDeUna = async (dunaCardId: string) => {
    if (!countryId) throw new ReadableError(t('errors.cards.onDelete'));
    await deleteDunaCard({ dunaCardId, countryId });
  };
  // A provider that is not listed here gives undefined, which the type makes explicit.
  const deletions: Record<number, ((cardId: string) => Promise<void>) | undefined> = {
    [DUNA_ID]: deleteDeUna,
    [DE_UNA_V2_ID]: deleteDeUna,
    [ESITEF_ID]: deleteEsitefCard,
    [MERCADO_PAGO_CO_ID]: deleteMercadoPagoCard,
    [TRANSBANK_ID]: deleteTransbankCard,
  };

  return async ({ id }) => {
    // Ids are numbers in the records, but the deletions take text. For a provider without an entry
    // nothing is called, and the local clearing below still runs.
    await deletions[providerId]?.(String(id));
    // The ids are compared for each sharer, so a different card that one of them remembers stays.
    for (const sharer of getSharers(providerId))
      if ((await readRememberedCard(sharer))?.id === id) await forgetRememberedCard(sharer);
    // Read after the awaits, so that a choice made while the deletion was running counts.
    const { selectedCard, setSelectedCard, setSelectedPaymentProviderId } = usePaymentsStore.getState();
    // A card that was typed has no `saved`, so undefined differs from the id and the selection
    // stays as it is.
    if (selectedCard?.saved?.id !== id) return;
    setSelectedCard(undefined);
    // Its cards are never typed, so without one there is nothing to pay with.
    if (providerId === TRANSBANK_ID) setSelectedPaymentProviderId(undefined);
  };
}
