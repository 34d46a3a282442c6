/*
 * Sorts the ids of `CONSTANTS.TESSAL` into payment methods and card providers, each with a type of
 * the same name. Transbank's 11 is in both tables, so a bare id doesn't say which one it belongs
 * to.
 */
import { CONSTANTS } from './constants';

const { PAYMENT_METHODS, PAYMENT_PROVIDERS } = CONSTANTS.TESSAL;

/** What the customer chooses at checkout. `OTHER`: nothing chosen yet. */
export const PaymentMethodId = {
  CASH_ID: PAYMENT_METHODS.CASH_ID,
  CARD_ID: PAYMENT_METHODS.CARD_ID,
  DATAPHONE_ID: PAYMENT_PROVIDERS.DATAPHONE_ID,
  TRANSBANK_ID: PAYMENT_PROVIDERS.TRANSBANK_ID,
  PSE_ID: PAYMENT_PROVIDERS.PSE_ID,
  OTHER: -1,
} as const;

/** Who charges a card. */
export const PaymentProviderId = {
  PLACE_TO_PAY_ID: PAYMENT_PROVIDERS.PLACE_TO_PAY_ID,
  PAY_PHONE_ID: PAYMENT_PROVIDERS.PAY_PHONE_ID,
  TRANSBANK_ID: PAYMENT_PROVIDERS.TRANSBANK_ID,
  MERCADO_PAGO_CO_ID: PAYMENT_PROVIDERS.MERCADO_PAGO_CO_ID,
  KUSHKI_ID: PAYMENT_PROVIDERS.KUSHKI_ID,
  ESITEF_ID: PAYMENT_PROVIDERS.ESITEF_ID,
  DUNA_ID: PAYMENT_PROVIDERS.DUNA_ID,
  DE_UNA_V2_ID: PAYMENT_PROVIDERS.DE_UNA_V2_ID,
} as const;

/**
 * Comes to 1, 2, 10, 11, 19 or -1; without `as const` on `CONSTANTS` it would be any number.
 */
export type PaymentMethodId = (typeof PaymentMethodId)[keyof typeof PaymentMethodId];
export type PaymentProviderId = (typeof PaymentProviderId)[keyof typeof PaymentProviderId];
