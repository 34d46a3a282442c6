import { type Order } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { PaymentProviderId } from '@/config/payments';
import { readText, removeText, writeText } from '@/platform/storage';
import { mayStillBePaid } from '@/services/orders/paymentOutcome';
import { useDeleteDunaCard } from '@/services/payments/deUna/hooks';
import { fetchDunaCards } from '@/services/payments/deUna/requests';
import { useDeleteTransbankCard } from '@/services/payments/transbank/hooks';
import { fetchTransbankCards } from '@/services/payments/transbank/requests';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';

import { getAnonymousPayer } from './deUna/cardBody';

const { ONE_TIME_CARD } = CONSTANTS.STORAGE;
const { TRANSBANK_ID } = PaymentProviderId;

/**
 * Without an account, a card is for one payment. DeUna and Transbank keep it until they are told to forget it, and the app
 * may be closed before it has told them. So it notes where there is one, but nothing of the card itself.
 */
interface OneTimeCard {
  uid: string | undefined;
  countryId: number;
  providerId: number;
  /** What it pays, once there is an order. */
  orderId?: Order['id'];
}

async function readNote(): Promise<OneTimeCard | undefined> {
  const text = await readText(ONE_TIME_CARD);
  const card = text ? (JSON.parse(text) as OneTimeCard) : undefined;
  return card?.uid === useAuthStore.getState().uid ? card : undefined;
}

/** To be called before a provider hears of a card, or charges it. */
export async function noteOneTimeCard(providerId: number, orderId?: Order['id']): Promise<void> {
  const identity = useAuthStore.getState();
  if (hasAccount(identity)) return;
  const { id: countryId } = orDefaultCountry(useCountriesStore.getState());
  const write = async () => {
    // A card that a bank may still pay with outlasts the inscription of the next.
    const lastOrderId = orderId ?? (await readNote())?.orderId;
    const card: OneTimeCard = { uid: identity.uid, countryId, providerId, orderId: lastOrderId };
    await writeText(ONE_TIME_CARD, JSON.stringify(card));
  };
  // A phone that can take no note can pay all the same.
  await write().catch(() => {});
}

/** What was typed can be registered anew. What only its provider knew is gone. */
const unselect = () =>
  usePaymentsStore
    .getState()
    .setSelectedCard((card) => card?.typed && { typed: card.typed, isInForm: card.isInForm });

/**
 * Has its provider forget a stranger's card, with any other that was left there, unless it is still needed. Nothing
 * happens while a bank may pay with it.
 */
export function useForgetOneTimeCard() {
  const { mutateAsync: deleteDunaCard } = useDeleteDunaCard();
  const { mutateAsync: deleteTransbankCard } = useDeleteTransbankCard();

  return async (isNeeded: (card: OneTimeCard) => boolean = () => false): Promise<void> => {
    const card = await readNote();
    const isDue = () =>
      card &&
      card.uid === useAuthStore.getState().uid &&
      !hasAccount(useAuthStore.getState()) &&
      !isNeeded(card);
    if (!card || !isDue()) return;
    const { uid, countryId, providerId, orderId } = card;
    if (orderId && (await mayStillBePaid(orderId))) return;
    const isTransbank = providerId === TRANSBANK_ID;
    const cards = await (isTransbank ? fetchTransbankCards(providerId) : fetchDunaCards(countryId));
    if (!isDue()) return;
    unselect();
    const anonymousUserInfo = getAnonymousPayer();
    await Promise.all(
      cards.map(({ id }) =>
        isTransbank
          ? deleteTransbankCard(id)
          : deleteDunaCard({ dunaCardId: id, countryId, uid, anonymousUserInfo }),
      ),
    );
    if (isDue()) await removeText(ONE_TIME_CARD);
  };
}
