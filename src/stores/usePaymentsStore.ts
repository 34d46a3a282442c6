import { type Card } from '@crunvo/records';

import { PaymentMethodId } from '@/config/payments';

import { createFieldStore } from './createFieldStore';
import { type CardFormValues } from './useCheckoutStore';

/** One that its provider keeps. */
interface SavedCard {
  saved: Card;
  typed?: undefined;
  /** Where the provider wants it with each payment. */
  cvv?: string;
}

/** One that only this phone knows. It stays typed, whoever else hears of it, so that it can be charged again. */
interface TypedCard {
  typed: CardFormValues;
  saved?: undefined;
  /** Under which DeUna charges it. */
  id?: number;
  /** It stands in the form of checkout, where the customer can still correct it. */
  isInForm?: boolean;
}

export type SelectedCard = SavedCard | TypedCard;

/** Where Transbank inscribes a card, and the token that its page is opened with. */
export interface TransbankInscription {
  tbkUser: string;
  tbkWebpayUrl: string;
}

export interface PaymentsState {
  selectedPaymentMethodId: number;
  /** Who charges the card. */
  selectedPaymentProviderId: number | undefined;
  /** Which card pays. */
  selectedCard: SelectedCard | undefined;
  /** The one that the customer usually pays with is being looked up. */
  isCardAwaited: boolean;
  transbankInscriptionInfo: TransbankInscription | undefined;
  /** The inscription page may still be opened. */
  transkbankInscriptionRedirection: boolean;
}

export const defaultValues: PaymentsState = {
  selectedPaymentMethodId: PaymentMethodId.OTHER,
  selectedPaymentProviderId: undefined,
  selectedCard: undefined,
  isCardAwaited: false,
  transbankInscriptionInfo: undefined,
  transkbankInscriptionRedirection: true,
};

export const usePaymentsStore = createFieldStore(defaultValues, (set) => ({
  reset: () => set(defaultValues),
}));
