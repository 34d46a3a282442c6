/*
 * Talks to two services: the app's back end for saved cards and payments, and MercadoPago itself
 * for document types and card tokens. Calls to MercadoPago go through one helper that adds the
 * public key of the country. A card is first exchanged for a token there, and the payment to the
 * back end then carries the token.
 */
import { type Card, type CountryCode } from '@crunvo/records';

import { settings } from '@/config/settings';
import { t } from '@/i18n';
import { answerLater, shouldMock } from '@/utils/mockMode';

import { path, request, requestData, toText } from '../../request';

export interface Identification {
  id: string;
  name: string;
}

/** A saved card by its id with MercadoPago, or a new one. Only MercadoPago ever gets it. */
export type CardToTokenize =
  | { card_id?: string; security_code?: string }
  | {
      card_number: string;
      security_code: string;
      expiration_month: number;
      expiration_year: number;
      cardholder: { name: string; identification: { number: string; type: string } };
    };

/** Every value is in base64. */
export interface MercadoPagoPayment {
  /**
   * Order 42 is sent as "NDI=", which is why the ids here are strings.
   */
  orderId: string;
  uid: string;
  card: {
    token: string;
    number: string;
    type: string;
    installments: string;
    name?: string;
    documentType?: string;
    document?: string;
  };
  saveCreditCard?: string;
}

/**
 * Other countries throw, so no request leaves with a missing or foreign key.
 */
export function getMercadoPagoPublicKeyUtility(countryCode: CountryCode): string {
  if (countryCode === 'CO') return settings.MERCADO_PAGO_PUBLIC_KEY_CO;
  if (countryCode === 'AR') return settings.MERCADO_PAGO_PUBLIC_KEY_AR;
  throw new Error(`Country ${countryCode} is not supported`);
}

/** MercadoPago's own service knows the country's key. Who the customer is doesn't concern it. */
function askMercadoPago<Reply>(
  name: string,
  countryCode: CountryCode | undefined,
  details: { method?: 'POST'; data?: object } = {},
): Promise<Reply> {
  // This throws at once instead of returning a rejected promise. Both callers are async functions,
  // so theirs still reject as usual.
  if (!countryCode) throw new Error(t('errors.countryCodeIsRequired'));
  return request({
    ...details,
    url: `${settings.MERCADO_PAGO_API_URL}/${name}`,
    params: { public_key: getMercadoPagoPublicKeyUtility(countryCode) },
    isPublic: true,
  });
}

export async function fetchMercadoPagoCards(paymentMethodId: number, vendorId?: string): Promise<Card[]> {
  if (__DEV__ && shouldMock) return answerLater(() => []);
  return requestData({ url: '/api/credit-cards', params: { paymentMethodId, vendorId } });
}

export async function fetchMercadoPagoIdentifications(countryCode?: CountryCode): Promise<Identification[]> {
  if (__DEV__ && shouldMock) return answerLater(() => []);
  return askMercadoPago('identification_types', countryCode);
}

export const deleteMercadoPagoCard = (cardId: number | string): Promise<void> =>
  request({ method: 'DELETE', url: path`/api/credit-cards/${cardId}` });

/** Exchanges a card for a token that pays once. `deviceId` is the device's fingerprint, as JSON. */
export async function postMercadoPagoGenerateToken(
  { card, deviceId }: { card: CardToTokenize; deviceId: string },
  countryCode?: CountryCode,
): Promise<{ id?: string }> {
  if (__DEV__ && shouldMock) return answerLater(() => ({ id: '1' }));
  try {
    // The fingerprint arrives as JSON text but is sent as an object. Parsing it inside the `try`
    // gives malformed text the same general error as a refused card.
    const data = { ...card, device: JSON.parse(deviceId) as unknown };
    // The `await` is needed: without it a rejected request would leave the function without
    // passing through the `catch`.
    return await askMercadoPago('card_tokens', countryCode, { method: 'POST', data });
  } catch (failure) {
    // A missing or unsupported country ends here too, so the customer reads about the card
    // whatever the cause was.
    throw toText('errors.cards.generalMessage')(failure);
  }
}

export async function postMercadoPagoCoOrder(body: MercadoPagoPayment): Promise<{ data?: unknown }> {
  if (__DEV__ && shouldMock) return answerLater(() => ({ data: 'Approved' }));
  return request({ method: 'POST', url: '/api/order/mercado_pago/pay', data: body });
}
