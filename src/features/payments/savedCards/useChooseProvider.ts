import { type Card } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';

import { CONSTANTS } from '@/config/constants';
import { PaymentProviderId } from '@/config/payments';
import { writeText } from '@/platform/storage';
import { useCustomer } from '@/services/useCustomer';
import { rememberCustomer } from '@/stores/useAuthStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { notify } from '@/utils/notify';
import { withTimeLimit } from '@/utils/waiting';

import { isBegun } from '../cardForm/isBegun';
import { type CardForm } from '../cardForm/useCardForm';
import { getShownCard } from '../chosenCard';
import { isCardTyped, isCharging, isKnownById } from '../providers';
import { useInscription } from '../transbank/useInscription';
import { readRememberedCard } from './rememberedCard';
import { useReadCards } from './useSavedCards';

const { TRANSBANK_ID } = PaymentProviderId;

/** In milliseconds. Whoever has waited so long for their cards can type one. */
const longestWait = 10_000;

/** In milliseconds. Nothing shows meanwhile that the tap counts; the list of cards shows how it comes. */
const longestSilence = 1500;

/** One that is still being registered has no id yet. */
export const isRegisteredCard = ({ id }: Card): boolean => id !== 0;

/** The card that the customer paid with last time, unless it is gone; else their first. */
async function findUsualCard(providerId: number, cards: Card[] | undefined): Promise<Card | undefined> {
  const remembered = await readRememberedCard(providerId).catch(() => undefined);
  if (cards) return cards.find(({ id }) => id === remembered?.id) ?? cards.find(isRegisteredCard);
  return isKnownById(providerId) ? remembered : undefined;
}

/** What an account finds again with the next order of this service. */
async function rememberProvider(providerId: number): Promise<void> {
  const { id: countryId } = orDefaultCountry(useCountriesStore.getState());
  const catalogueId = Number(useCataloguesStore.getState().selectedCatalogueId);
  await writeText(CONSTANTS.STORAGE.paymentProvider(countryId, catalogueId), String(providerId));
}

const select = (providerId: number, card?: Card) =>
  usePaymentsStore.setState({
    selectedPaymentProviderId: providerId,
    selectedCard: card && { saved: card },
    isCardAwaited: false,
  });

/**
 * Takes a provider at once, and its usual card when that is found. Until then the card's place is kept: nobody types
 * another one in vain. Gives the card, unless the customer has chosen something else meanwhile.
 */
export async function selectWithUsualCard(
  providerId: number,
  readCards: ReturnType<typeof useReadCards>,
): Promise<Card | undefined> {
  const isStillHere = rememberCustomer();
  select(providerId);
  usePaymentsStore.setState({ isCardAwaited: true });
  const cards = await withTimeLimit(longestWait, readCards(providerId)).catch(() => undefined);
  const card = await findUsualCard(providerId, cards);
  const { selectedPaymentProviderId, selectedCard, isCardAwaited } = usePaymentsStore.getState();
  if (selectedPaymentProviderId !== providerId || !isStillHere()) return undefined;
  // An earlier wait has ended in vain, and the customer has been given the form; or they pay with what they had typed.
  const isWanted = isCardAwaited && !selectedCard;
  usePaymentsStore.setState({
    isCardAwaited: false,
    ...(card && isWanted && { selectedCard: { saved: card } }),
  });
  return isWanted ? card : undefined;
}

/** Whether the customer has still to decide about a card of this provider. */
function isStillOpen(providerId: number): boolean {
  const payments = usePaymentsStore.getState();
  return payments.selectedPaymentProviderId === providerId && !getShownCard(payments);
}

/** Takes a provider of cards, with the card that the customer usually pays with there. */
export function useChooseProvider(form: CardForm) {
  const navigation = useNavigation();
  const { isRegistered } = useCustomer();
  const readCards = useReadCards();
  const { isInscribing, inscribe } = useInscription();

  const chooseTransbank = async () => {
    if (!isRegistered) {
      select(TRANSBANK_ID);
      return inscribe();
    }
    const isStillHere = rememberCustomer();
    const before = usePaymentsStore.getState();
    const cards = await withTimeLimit(longestSilence, readCards(TRANSBANK_ID)).catch(() => undefined);
    const card = await findUsualCard(TRANSBANK_ID, cards);
    const now = usePaymentsStore.getState();
    const isMethodKept = now.selectedPaymentMethodId === before.selectedPaymentMethodId;
    if (!isStillHere() || !isMethodKept || now.selectedPaymentProviderId !== before.selectedPaymentProviderId)
      return;
    if (card) select(TRANSBANK_ID, card);
    else if (navigation.isFocused()) navigation.navigate('CardList', { paymentProviderId: TRANSBANK_ID });
  };

  const choose = async (providerId: number) => {
    if (providerId === TRANSBANK_ID) return chooseTransbank();
    select(providerId);
    if (!isRegistered) return;
    // A phone that can't remember asks again next time.
    rememberProvider(providerId).catch(() => {});
    await selectWithUsualCard(providerId, readCards);
  };

  const changeHandler = (providerId: number): void => {
    // Whoever has no account inscribes a card anew with each tap.
    const isAnew = providerId === TRANSBANK_ID && !isRegistered;
    const isChosen = usePaymentsStore.getState().selectedPaymentProviderId === providerId;
    // A second tap on the same provider takes no card away, nor what has been typed of one.
    const isOpen = isStillOpen(providerId) && !(isCardTyped(providerId) && isBegun(form));
    if (isCharging(providerId) && (!isChosen || isOpen || isAnew))
      choose(providerId).catch((error) => notify(error, 'Choose provider', 'CardPayment'));
  };
  return { changeHandler, isInscribing };
}
