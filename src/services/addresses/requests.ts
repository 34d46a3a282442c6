/*
 * Reads, adds, changes and deletes a customer's shipping addresses at the back end. In a
 * development build with mock mode on, each function answers from the sample list instead, before
 * it checks or sends anything.
 */
import { type Address } from '@crunvo/records';

import { answerLater, shouldMock } from '@/utils/mockMode';

import { path, request, requestData } from '../request';

export async function fetchShippingAddress(countryId: number | undefined): Promise<Address[]> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockAddresses());
  // 0 ends here just as undefined does, so no list is requested without a country.
  if (!countryId) throw new Error('Country id is required');
  return requestData({ url: '/api/z-ave/shipping-address', params: { size: 100, countryId } });
}

export async function postShippingAddress(address: Omit<Address, 'id'>): Promise<Address> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockPostAddress(address));
  return request({ method: 'POST', url: '/api/z-ave/shipping-address', data: address });
}

export async function putShippingAddress(address: Address): Promise<Address> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockPutAddress(address));
  // The id goes into the path and not into the body. `validated: true` comes last, so it overrides
  // what the address itself may hold there.
  const { id, ...details } = address;
  return request({
    method: 'PUT',
    url: path`/api/z-ave/shipping-address/${id}`,
    data: { ...details, validated: true },
  });
}

export async function deleteShippingAddress(id: number): Promise<void> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockDeleteAddress(id));
  await request({ method: 'DELETE', url: path`/api/z-ave/shipping-address/${id}`, data: {} });
}
