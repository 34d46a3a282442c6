import { type PaymentMethod } from '@crunvo/records';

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
