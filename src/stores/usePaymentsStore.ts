import { type Card } from '@crunvo/records';

import { PaymentMethodId } from '@/config/payments';

import { createFieldStore } from './createFieldStore';

/** A card that was typed in and is known to this device only. */
export interface PseudoCard {
  number: string;
  type: string;
}

/** Where Transbank inscribes a card, and the token that its page is opened with. */
export interface TransbankInscription {
  tbkUser: string;
  tbkWebpayUrl: string;
}

export interface PaymentsState {
  selectedPaymentMethodId: number;
  /** Who charges the card. */
  selectedPaymentProviderId: number | undefined;
  selectedCard: Card | undefined;
  pseudoSelectedCard: PseudoCard | undefined;
  transbankInscriptionInfo: TransbankInscription | undefined;
  /** The inscription page may still be opened. */
  transkbankInscriptionRedirection: boolean;
}

export const defaultValues: PaymentsState = {
  selectedPaymentMethodId: PaymentMethodId.OTHER,
  selectedPaymentProviderId: undefined,
  selectedCard: undefined,
  pseudoSelectedCard: undefined,
  transbankInscriptionInfo: undefined,
  transkbankInscriptionRedirection: true,
};

export const usePaymentsStore = createFieldStore(defaultValues, (set) => ({
  reset: () => set(defaultValues),
}));
