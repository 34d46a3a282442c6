/*
 * Reads, begins, deletes and charges the cards a customer has inscribed with Transbank, each
 * through a call to the app's own back end. With mocking on in a development build, the list and
 * the inscription are answered locally, while deleting and paying have no sample answer.
 */
import { type Card } from '@crunvo/records';

import { type TransbankInscription } from '@/stores/usePaymentsStore';
import { answerLater, shouldMock } from '@/utils/mockMode';

import { path, request, requestData } from '../../request';

export interface InscriptionRequest {
  /** Of the customer's profile. */
  code?: string;
  email: string;
  isAnonymous: boolean;
  paymentMethodId: number;
  vendorId: string;
}

export interface TransbankPayment {
  orderId: number;
  number?: string;
  type?: string;
  inscriptionId?: number;
}

export async function fetchTransbankCards(providerId: number): Promise<Card[]> {
  if (__DEV__ && shouldMock) return answerLater(() => []);
  return requestData({ url: path`/api/payment-inscriptions/list/method/${providerId}` });
}

/** Begins an inscription, which the customer ends on a page of Transbank. */
export async function registerTransbankCreditCard(body: InscriptionRequest): Promise<TransbankInscription> {
  if (__DEV__ && shouldMock) return answerLater(() => ({ tbkUser: '', tbkWebpayUrl: '' }));
  return requestData({ method: 'POST', url: '/api/payment-inscriptions/create', data: body });
}

/**
 * The id must be the same one the listed card carries: useDeleteTransbankCard hands it on
 * unchanged to find the row it takes out of the cached lists.
 */
export const deleteTransbankCard = (inscriptionId: number | string): Promise<void> =>
  request({ method: 'DELETE', url: path`/api/payment-inscriptions/delete/${inscriptionId}` });

/**
 * The whole reply is returned through request, because message is read at its top level.
 */
export const postTranskbankOrderPay = (body: TransbankPayment): Promise<{ message?: string }> =>
  request({ method: 'POST', url: '/api/order/payingTransbank', data: body });
