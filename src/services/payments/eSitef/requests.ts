/*
 * Reads and deletes saved cards and pays orders, with Venezuela's id in the `country` header of
 * each request. In mock mode the list is empty, a deletion just resolves and a payment is
 * approved, so nothing is remembered between calls.
 */
import { type Card } from '@crunvo/records';

import { VENEZUELA } from '@/config/countries';
import { PaymentProviderId } from '@/config/payments';
import { answerLater, shouldMock } from '@/utils/mockMode';

import { path, request, requestData } from '../../request';

/**
 * Both kinds of card can name their owner, and both fields may be left out.
 */
interface Owner {
  document?: string;
  documentType?: string;
}

export interface EsitefPayment {
  orderId: number;
  /** A saved card by its token; a new one with its number, brand, CVV and "MMYY" in base64. */
  card:
    | (Owner & { token?: string })
    | (Owner & {
        saveCreditCard: boolean;
        number: string;
        type: string;
        securityCode: string;
        /**
         * December 2030 is "1230", which travels as "MTIzMA==".
         */
        expiryDate: string;
      });
}

/** The only country that has it, whichever is selected. */
const headers = { country: String(VENEZUELA.id) };

export async function fetchEsitefCards(): Promise<Card[]> {
  if (__DEV__ && shouldMock) return answerLater(() => []);
  return requestData({
    url: path`/api/payment-inscriptions/list/method/${PaymentProviderId.ESITEF_ID}`,
    headers,
  });
}

export async function deleteEsitefCard(cardId: number | string): Promise<void> {
  if (__DEV__ && shouldMock) return answerLater(() => undefined);
  return request({ method: 'DELETE', url: path`/api/order/sitef/inscription/${cardId}`, headers });
}

/**
 * A resolved promise isn't yet an approval: the status is optional, and the caller has to read it.
 */
export async function postEsitefPayOrder(body: EsitefPayment): Promise<{ status?: string }> {
  if (__DEV__ && shouldMock) return answerLater(() => ({ status: 'APPROVED' }));
  return requestData({ method: 'POST', url: '/api/order/sitef/pay', data: body, headers });
}
