import { type Card, type Order } from '@crunvo/records';

import { PaymentProviderId } from '@/config/payments';
import { t } from '@/i18n';
import {
  useDeleteDunaCard,
  useFetchDunaCards,
  usePostDunaCard,
  usePostDunaOrder,
  usePostOTPDunaOrder,
} from '@/services/payments/deUna/hooks';
import {
  checkDUnaOrderStatus,
  type DunaCardBody,
  type DunaPaymentReply,
  isCardKnown,
} from '@/services/payments/deUna/requests';
import { useFetchUser } from '@/services/users/hooks';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { type CardFormValues, useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { ReadableError } from '@/utils/failures';
import { leaveBreadcrumb, notify } from '@/utils/notify';

import { takeSavedCard } from '../chosenCard';
import { chargeOnce, type PaymentHandler, RefusedPayment, UnclearPayment } from '../paymentOutcomes';
import { rememberCard } from '../savedCards/rememberedCard';
import { buildDunaCardBody, getAnonymousPayer } from './cardBody';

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
  const { mutateAsync: deleteCard, reset: resetDeletion } = useDeleteDunaCard();
  const { mutateAsync: postOrder, reset: resetOrder } = usePostDunaOrder();
  const { mutateAsync: postCode, reset: resetCode } = usePostOTPDunaOrder();

  const getDunaCardPayload = (typed: CardFormValues | undefined) => buildDunaCardBody(typed, profile);

  /** After a lost answer, DeUna knows a card that the app doesn't. */
  const findCard = async ({ cardNumber }: DunaCardBody): Promise<Card | undefined> => {
    const { data: cards = [] } = await fetchCards();
    return cards.find(
      ({ firstSix, lastFour }) => firstSix === cardNumber.slice(0, 6) && lastFour === cardNumber.slice(-4),
    );
  };

  const registerTypedCard = async (): Promise<Card> => {
    const body = getDunaCardPayload(useCheckoutStore.getState().cardFormValues);
    const card = await postCard(body)
      .catch(async (failure) => {
        const known = isCardKnown(failure) ? await findCard(body) : undefined;
        if (known) return known;
        throw failure;
      })
      .finally(resetCard);
    takeSavedCard(card);
    const { selectedPaymentProviderId: providerId = DUNA_ID } = usePaymentsStore.getState();
    if (hasAccount(useAuthStore.getState())) await rememberCard(providerId, card);
    return card;
  };

  /** A card that somebody without an account has paid with is for one order. */
  const deleteAnonymousDunaCard = async (dunaCardId: string): Promise<void> => {
    const { selectedCountryId: countryId } = useCountriesStore.getState();
    if (!countryId) throw new ReadableError(t('errors.cards.onDelete'));
    if (hasAccount(useAuthStore.getState())) return;
    const { uid = '' } = useAuthStore.getState();
    const anonymousUserInfo = getAnonymousPayer();
    await deleteCard({ dunaCardId, countryId, uid, anonymousUserInfo }).finally(resetDeletion);
    usePaymentsStore.getState().setSelectedCard(undefined);
  };

  const forgetAnonymousCard = (dunaCardId: string) =>
    deleteAnonymousDunaCard(dunaCardId).catch((error) => notify(error, 'Forget card', 'useDeUna'));

  const getPayment = async (order: Order) => {
    const { id } = usePaymentsStore.getState().selectedCard ?? (await registerTypedCard());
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
    void forgetAnonymousCard(payment.cardId);
  };

  /** Pays with the code that the bank has sent. The customer reads the message of a refusal. */
  const confirmDunaPayment = async (orderId: number, otp: string): Promise<void> => {
    const reply = await chargeOnce(postCode({ orderId, otp }), 'said').finally(resetCode);
    requireAccepted(reply, t('common.deUnaPayRejected'));
    const { selectedCard } = usePaymentsStore.getState();
    if (selectedCard) void forgetAnonymousCard(String(selectedCard.id));
  };

  return { handleDunaPayment, confirmDunaPayment, getDunaCardPayload, deleteAnonymousDunaCard };
}
