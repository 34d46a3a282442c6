import { PaymentProviderId } from '@/config/payments';

const { DUNA_ID, DE_UNA_V2_ID, ESITEF_ID, MERCADO_PAGO_CO_ID, PLACE_TO_PAY_ID, TRANSBANK_ID } =
  PaymentProviderId;

const typedHere: (number | undefined)[] = [DUNA_ID, DE_UNA_V2_ID, ESITEF_ID, MERCADO_PAGO_CO_ID];
const withPage: (number | undefined)[] = [PLACE_TO_PAY_ID, TRANSBANK_ID];

/** Whether its cards are typed in the app. The others have a page of their own for that. */
export const isCardTyped = (providerId: number | undefined): boolean => typedHere.includes(providerId);

/** Others may be offered, but nobody could take their money. */
export const isCharging = (providerId: number | undefined): boolean =>
  isCardTyped(providerId) || withPage.includes(providerId);

const knownById: number[] = [DUNA_ID, DE_UNA_V2_ID, TRANSBANK_ID];

/** Whether its cards pay by their id alone. The others want a token, which only their list has. */
export const isKnownById = (providerId: number): boolean => knownById.includes(providerId);
