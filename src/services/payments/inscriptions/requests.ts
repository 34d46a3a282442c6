/*
 * Reads inscribed cards and the credentials of a store, for providers that share the same paths
 * and differ by the id in them. The credentials come in a different field for each provider, and
 * the caller gets either a usable string or an error, never an empty result.
 */
import { type Card } from '@crunvo/records';

import { PaymentProviderId } from '@/config/payments';
import { answerLater, shouldMock } from '@/utils/mockMode';

import { path, requestData, RequestError, toRequestError } from '../../request';

const { KUSHKI_ID, PAY_PHONE_ID } = PaymentProviderId;

/** The cards that a customer has inscribed with Kushki, PayPhone or Transbank. */
export async function fetchCards(
  providerId: number,
  storeId: number | undefined,
  vendorId: string | undefined,
): Promise<Card[]> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockCards());
  return requestData({
    url: path`/api/payment-inscriptions/list/method/${providerId}`,
    params: { vendorId, storeId },
  });
}

interface Credentials {
  /** Kushki's. */
  key?: string;
  /** PayPhone's stands here. */
  additional_info?: { encryption_key?: string };
}

const missingCredentials = 'No se ha podido obtener las credenciales de la tienda';

/** The key under which a restaurant is paid through Kushki or PayPhone. */
export async function fetchStorePaymentCredentials(providerId: number, storeId: number): Promise<string> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockCredentials);
  const { key, additional_info } = await requestData<Credentials>(
    { url: path`/api/payment-method/${providerId}/store/${storeId}/credentials`, isPublic: true },
    (failure) => toRequestError(failure, missingCredentials),
  );
  // Only the field of the asked provider counts. A PayPhone reply that has just `key` gives
  // undefined here, and so does any provider other than these two.
  const credentials = { [KUSHKI_ID]: key, [PAY_PHONE_ID]: additional_info?.encryption_key }[providerId];
  // An empty string is refused as well, with the same text that is handed on for a failed request.
  if (!credentials) throw new RequestError(missingCredentials);
  return credentials;
}
