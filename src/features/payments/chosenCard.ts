import { type Card } from '@crunvo/records';

import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { type PaymentsState, type SelectedCard, usePaymentsStore } from '@/stores/usePaymentsStore';
import { getCardDigits } from '@/utils/cards';

type Choice = Pick<PaymentsState, 'selectedCard'>;

/** The card that checkout shows in place of its form. */
export const getShownCard = ({ selectedCard }: Choice): SelectedCard | undefined =>
  selectedCard?.typed && selectedCard.isInForm ? undefined : selectedCard;

/** A card as its provider would describe it, also one that no provider has heard of. */
export function describeCard({ saved, typed }: SelectedCard): Partial<Card> {
  if (saved) return saved;
  const { cardNumber: number, cardType: type, cardOwner: cardHolder } = typed;
  const digits = getCardDigits(number);
  return {
    number,
    type,
    cardHolder,
    company: type,
    firstSix: digits.slice(0, 6),
    lastFour: digits.slice(-4),
  };
}

/**
 * An order is paid, or another one begins. What was typed of cards and bank accounts serves one payment, however often
 * that is tried; only what a provider keeps for an account is there the next time.
 */
export function forgetCards(): void {
  useCheckoutStore.getState().setPseFormValues(undefined);
  const isKept = hasAccount(useAuthStore.getState());
  usePaymentsStore
    .getState()
    .setSelectedCard((card) => (isKept && card?.saved ? { saved: card.saved } : undefined));
}
