/*
 * Pays an order in two steps: the selected card is turned into a token, and then the order is
 * charged with that token. Only the first step has a time limit, since giving up on it costs
 * nobody money. An answer to the second is sorted into paid, refused or unclear. After a payment
 * without an account, the card is deleted in the background.
 */
import { type Card } from '@crunvo/records';

import { t } from '@/i18n';
import { getDeviceFingerprint } from '@/platform/deviceFingerprint';
import {
  useDeleteMercadoPagoCard,
  useFetchMercadoPagoCards,
  usePostMercadoPagoGenerateToken,
  usePostMercadoPagoOrderCo,
} from '@/services/payments/mercadoPago/hooks';
import { type CardToTokenize, type MercadoPagoPayment } from '@/services/payments/mercadoPago/requests';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { type CardFormValues } from '@/stores/useCheckoutStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { getCardDigits } from '@/utils/cards';
import { ReadableError } from '@/utils/failures';
import { notify } from '@/utils/notify';
import { toBase64 } from '@/utils/texts';
import { withTimeLimit } from '@/utils/waiting';

import { describeCard } from '../chosenCard';
import { chargeOnce, type PaymentHandler, RefusedPayment, UnclearPayment } from '../paymentOutcomes';

/** In milliseconds. What comes later charges nothing. */
const longestTokenization = 30_000;

/**
 * Turns the form's text into numbers where they are wanted: month "09" becomes 9 and year "27"
 * becomes 2027.
 */
const generateBodyToTokenizeCardForm = (typed: CardFormValues): CardToTokenize => ({
  card_number: getCardDigits(typed.cardNumber),
  security_code: typed.cvv,
  expiration_month: Number(typed.expirationMonth),
  expiration_year: Number(`20${typed.expirationYear}`),
  cardholder: {
    name: typed.cardOwner,
    identification: { number: typed.cardDocument, type: typed.cardDocumentType },
  },
});

function describeCardToTokenize(): CardToTokenize {
  const { selectedCard } = usePaymentsStore.getState();
  if (!selectedCard) throw new ReadableError(t('errors.commonError'));
  if (selectedCard.typed) return generateBodyToTokenizeCardForm(selectedCard.typed);
  const { saved, cvv } = selectedCard;
  // A saved card is named by its id alone. The code goes along only if there is one, so an empty
  // one is left out and not sent as "".
  return { card_id: saved.token, ...(cvv && { security_code: cvv }) };
}

/** MercadoPago wants all about the holder, or nothing. */
function describeHolder(typed: CardFormValues) {
  const { cardOwner: name, cardDocument: document, cardDocumentType: documentType, saveEsitefCard } = typed;
  // One missing part drops the others, and with them the wish to save the card.
  if (!name || !documentType || !document) return undefined;
  return {
    card: { name: toBase64(name), documentType: toBase64(documentType), document: toBase64(document) },
    saveCreditCard: toBase64(String(saveEsitefCard === true)),
  };
}

function generateBodyCardToPay(token: string): Omit<MercadoPagoPayment, 'orderId' | 'uid'> {
  const { selectedCard } = usePaymentsStore.getState();
  const { number, type }: Partial<Card> = selectedCard ? describeCard(selectedCard) : {};
  const holder = selectedCard?.typed && describeHolder(selectedCard.typed);
  // The second card replaces the one that holder brings, so the holder's fields are spread into it
  // again at its end; what remains of the first spread is saveCreditCard. Of the number only the
  // first six digits go out: 4111 1111 1111 1111 gives 411111.
  return {
    ...holder,
    card: {
      token: toBase64(token),
      number: toBase64(getCardDigits(number ?? '').slice(0, 6)),
      type: toBase64(type === 'mastercard' ? 'master' : (type ?? '')),
      installments: toBase64('1'),
      ...holder?.card,
    },
  };
}

/** Cards in Colombia and Argentina: MercadoPago makes a token of the card, the back end charges the token. */
export function useMercadoPagoCo() {
  const { mutateAsync: generateToken, reset: resetToken } = usePostMercadoPagoGenerateToken();
  const { mutateAsync: postOrder, reset: resetOrder } = usePostMercadoPagoOrderCo();
  const { refetch: fetchCards } = useFetchMercadoPagoCards();
  const { mutateAsync: deleteCard } = useDeleteMercadoPagoCard();

  const getToken = async (): Promise<string> => {
    const card = describeCardToTokenize();
    const deviceId = await getDeviceFingerprint();
    const { id } = await generateToken({ card, deviceId });
    // Without an id there is nothing to charge, so it fails here, before the order is posted.
    if (!id) throw new ReadableError(t('errors.commonError'));
    return id;
  };

  /** A card that somebody without an account has paid with is for one order. */
  const forgetCard = async () => {
    // An empty list, or no data at all, leaves nothing to delete.
    const [card] = (await fetchCards()).data ?? [];
    if (card) await deleteCard(card.id);
  };

  const handleMercadoPagoPaymentCo: PaymentHandler = async ({ id }) => {
    // The limit covers the fingerprint and the token together. When it runs out, postOrder has not
    // been called, so a token that comes late is not used.
    const token = await withTimeLimit(longestTokenization, getToken()).finally(resetToken);
    const { data } = await chargeOnce(
      postOrder({
        orderId: toBase64(String(id)),
        uid: toBase64(useAuthStore.getState().uid ?? ''),
        ...generateBodyCardToPay(token),
      }),
    ).finally(resetOrder);
    // No data isn't a no: the charge may have gone through, so it must not pass for a refusal. Any
    // value other than "Rejected" counts as paid.
    if (data === undefined) throw new UnclearPayment('MercadoPago has not said what became of the payment');
    if (data === 'Rejected') throw new RefusedPayment();
    // Not waited for, because the order is paid by now. A failure to forget the card is only
    // reported and must not make the payment look failed.
    if (!hasAccount(useAuthStore.getState()))
      forgetCard().catch((error) => notify(error, 'Forget card', 'useMercadoPagoCo'));
  };
  return { handleMercadoPagoPaymentCo };
}
