/*
 * Carries the billing data hooks' questions and changes to the back end, or to the sample answers
 * in a development build with mock mode on. Adding and changing a record pass on the back end's
 * own refusal, while a failed read of the invoice settings becomes an error with a fixed text.
 */
import { type BillingData, type InvoiceSettings } from '@crunvo/records';

import { answerLater, shouldMock } from '@/utils/mockMode';

import { path, request, requestData, toApiErrorBody, toRequestError } from '../request';

export async function fetchBillingDataList(countryId: number | undefined): Promise<BillingData[]> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockBillingDataList());
  // 0 fails here as undefined does, before a request is sent.
  if (!countryId) throw new Error('Country id is required');
  return requestData({ url: '/api/z-ave/billing-data', params: { countryId } });
}

/** A refusal is the back end's own body: forms show each `warning` at its field. */
export async function postBillingData(record: Omit<BillingData, 'id'>): Promise<BillingData> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockBillingDataPost(record));
  return request({ method: 'POST', url: '/api/z-ave/billing-data', data: record }, toApiErrorBody);
}

export async function putBillingData(record: Partial<BillingData>): Promise<BillingData> {
  const { id } = record;
  // A partial record need not have an id. This comes ahead of mock mode, so a missing id, or 0,
  // fails the same way there.
  if (!id) throw new Error('id not exists');
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockBillingDataPut(record));
  // The id stays in the body as well as in the path, unlike in the address requests.
  return request({ method: 'PUT', url: path`/api/z-ave/billing-data/${id}`, data: record }, toApiErrorBody);
}

export async function deleteBillingData(id: number): Promise<void> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockBillingDataDelete(id));
  await request({ method: 'DELETE', url: path`/api/z-ave/billing-data/${id}`, data: {} });
}

/** How a vendor invoices. Not every vendor says. */
export async function fetchInvoiceSettings(vendorId: string): Promise<InvoiceSettings> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockInvoiceSettings());
  const vendor = await request<{ additional_info?: InvoiceSettings } | undefined>(
    { url: 'api/vendor', params: { id: vendorId, fields: 'additional_info' }, isPublic: true },
    (failure) => toRequestError(failure, 'Failed to get billing data settings'),
  );
  // An empty answer and a vendor without the field both end in an error that names the vendor, so
  // callers never receive undefined.
  if (!vendor?.additional_info)
    throw new Error(`There are no invoice settings set to this vendor ${vendorId}`);
  return vendor.additional_info;
}
