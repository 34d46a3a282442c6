import { type PaymentMethod, type PaymentValidation } from '@crunvo/records';

import { answerLater, shouldMock } from '@/utils/mockMode';

import { path, requestData } from '../request';

/** What a vendor's customers can pay with, in one of its services. */
export async function fetchPaymentMethods(channelId: string, vendorId: string): Promise<PaymentMethod[]> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockPaymentMethods());
  return requestData({
    url: path`/api/payment-method/vendor/${vendorId}/channel/${channelId}`,
    isPublic: true,
  });
}

/** What became of a payment on a page of PlaceToPay. A list says nothing: then the order itself knows. */
export async function fetchValidatePayment(orderId: number): Promise<PaymentValidation | unknown[]> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockPaymentValidation());
  return requestData({ url: path`/api/order/${orderId}/validatePayment` });
}

/** Whether the customer has left the bank's page without paying. */
export const isGivenUp = ({ status, reason }: PaymentValidation): boolean =>
  status === 'PENDING' && ['PC', 'PE'].includes(reason);
