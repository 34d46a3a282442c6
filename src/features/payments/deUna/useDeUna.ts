import { type Card, type Order } from '@crunvo/records';

import { PaymentProviderId } from '@/config/payments';
import { t } from '@/i18n';
import {
  useFetchDunaCards,
  usePostDunaCard,
  usePostDunaOrder,
  usePostOTPDunaOrder,
} from '@/services/payments/deUna/hooks';
import { checkDUnaOrderStatus, type DunaPaymentReply, isCardKnown } from '@/services/payments/deUna/requests';
import { useFetchUser } from '@/services/users/hooks';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { type CardFormValues } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { getCardDigits } from '@/utils/cards';
import { leaveBreadcrumb } from '@/utils/notify';

import { noteOneTimeCard } from '../oneTimeCard';
import { chargeOnce, type PaymentHandler, RefusedPayment, UnclearPayment } from '../paymentOutcomes';
import { rememberCard } from '../savedCards/rememberedCard';
import { buildDunaCardBody } from './cardBody';

const { DUNA_ID, DE_UNA_V2_ID } = PaymentProviderId;

/** Ends when DeUna has taken the money, or will. */
function requireAccepted({ order }: DunaPaymentReply, refusal?: string): void {
  const { status, reason } = order?.payment?.data ?? {};
  leaveBreadcrumb(`DeUna payment order status ${status}`);
  if (!status) throw new UnclearPayment('DeUna has not said what became of the payment');
  if (!checkDUnaOrderStatus(status)) throw new RefusedPayment(status, refusal, new Error(reason));
}

const getVersion = ({ shoppingCart }: Order) =>
  shoppingCart.paidPaymentMethods?.[0]?.payment_method_id === DE_UNA_V2_ID ? DE_UNA_V2_ID : DUNA_ID;

/** Cards in Ecuador: registered first, then charged by their id. */
export function useDeUna() {
  const { data: profile } = useFetchUser();
  const { mutateAsync: postCard, reset: resetCard } = usePostDunaCard();
  const { refetch: fetchCards } = useFetchDunaCards();
  const { mutateAsync: postOrder, reset: resetOrder } = usePostDunaOrder();
  const { mutateAsync: postCode, reset: resetCode } = usePostOTPDunaOrder();

  /** Has DeUna keep a card, which can then pay. */
  const registerCard = (typed: CardFormValues | undefined): Promise<Card> =>
    postCard(buildDunaCardBody(typed, profile)).finally(resetCard);

  /** After a lost answer, DeUna knows a card that the app doesn't. */
  const findKnownCard = async ({ cardNumber }: CardFormValues, failure: unknown): Promise<Card> => {
    const { data: cards = [] } = isCardKnown(failure) ? await fetchCards() : {};
    const digits = getCardDigits(cardNumber);
    const known = cards.find(
      ({ firstSix, lastFour }) => firstSix === digits.slice(0, 6) && lastFour === digits.slice(-4),
    );
    if (!known) throw failure;
    return known;
  };

  /** The id of the card that pays. A typed one gets its own with the first payment. */
  const getCardId = async (): Promise<number | undefined> => {
    const { selectedCard, selectedPaymentProviderId: providerId = DUNA_ID } = usePaymentsStore.getState();
    if (selectedCard?.saved) return selectedCard.saved.id;
    if (!selectedCard || selectedCard.id) return selectedCard?.id;
    const { typed } = selectedCard;
    const isRegistered = hasAccount(useAuthStore.getState());
    const card = await registerCard(typed).catch((failure) => findKnownCard(typed, failure));
    // Whoever has gone meanwhile doesn't pay.
    if (usePaymentsStore.getState().selectedCard !== selectedCard) return undefined;
    usePaymentsStore.getState().setSelectedCard({ ...selectedCard, id: card.id });
    // A phone that can't remember a card can pay with it all the same. One that was typed without an account is
    // forgotten after its payment, also by whoever has got an account since.
    if (isRegistered) await rememberCard(providerId, card).catch(() => {});
    return card.id;
  };

  const getPayment = async (order: Order) => {
    await noteOneTimeCard(DUNA_ID, order.id);
    const id = await getCardId();
    const { selectedCountryId: countryId } = useCountriesStore.getState();
    if (!id || !countryId) throw new Error('Neither a card nor a country is selected');
    return { orderId: order.id, paymentMethodId: getVersion(order), cardId: String(id), countryId };
  };

  const handleDunaPayment: PaymentHandler = async (order, cvv) => {
    const payment = await getPayment(order).catch((error) => {
      throw new RefusedPayment('', undefined, error);
    });
    const reply = await chargeOnce(postOrder({ ...payment, ...(cvv && { cvv }) })).finally(resetOrder);
    requireAccepted(reply);
  };

  /** Pays with the code that the bank has sent. The customer reads the message of a refusal. */
  const confirmDunaPayment = async (orderId: number, otp: string): Promise<void> => {
    const reply = await chargeOnce(postCode({ orderId, otp }), 'said').finally(resetCode);
    requireAccepted(reply, t('common.deUnaPayRejected'));
  };

  return { handleDunaPayment, confirmDunaPayment, registerCard };
}
