import { type Card } from '@crunvo/records';

import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { type CardFormValues, useCheckoutStore } from '@/stores/useCheckoutStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';

/** What was typed of cards and bank accounts serves one payment, however often that is tried. */
export function forgetTypedCard(): void {
  useCheckoutStore.setState({
    cardFormValues: undefined,
    cvvFormValues: undefined,
    pseFormValues: undefined,
  });
  usePaymentsStore.getState().setPseudoSelectedCard(undefined);
}

/** Another order begins. Only an account has cards that are there for it. */
export function forgetCards(): void {
  forgetTypedCard();
  if (!hasAccount(useAuthStore.getState())) usePaymentsStore.getState().setSelectedCard(undefined);
}

/** A card that its provider knows pays, or for now none. One that was typed doesn't any more. */
export function takeSavedCard(card: Card | undefined): void {
  forgetTypedCard();
  usePaymentsStore.getState().setSelectedCard(card);
}

/** A card pays that only this phone knows, until it is charged. */
export function takeTypedCard(typed: CardFormValues): void {
  takeSavedCard(undefined);
  useCheckoutStore.getState().setCardFormValues(typed);
  usePaymentsStore.getState().setPseudoSelectedCard({ number: typed.cardNumber, type: typed.cardType });
}
