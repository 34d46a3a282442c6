import { type CountryCode } from '@crunvo/records';

import { settings } from '@/config/settings';
import { answerLater, shouldMock } from '@/utils/mockMode';

import { request, requestData } from '../../request';
import { fetchMercadoPagoIdentifications } from '../mercadoPago/requests';

interface Option {
  label: string;
  value: string;
}

export interface PsePayment {
  body: {
    /** In base64. */
    orderId: string;
    financialInstitution?: string;
    entityType?: string;
    identification: { type?: string; number?: string };
  };
  /** Of the device, as JSON. */
  fingerPrint: string;
  uid: string;
}

export interface PsePaymentReply {
  data?: {
    /** "pending" while the customer is awaited at the bank's page; a number for a refusal. */
    status?: string | number;
    transaction_details?: { external_resource_url?: string };
  };
}

/** The banks that transfer money. */
export async function fetchPseFinancialInstitutions(): Promise<Option[]> {
  if (__DEV__ && shouldMock) return answerLater(() => []);
  const banks = await requestData<{ id: string; description: string }[]>({
    url: '/api/order/mercado_pago/pse/financial-institutions',
    isPublic: true,
  });
  return banks.map(({ id, description }) => ({ label: description, value: id }));
}

export async function fetchPseTypeDocuments(countryCode?: CountryCode): Promise<Option[]> {
  const types = await fetchMercadoPagoIdentifications(countryCode);
  return types.map(({ id, name }) => ({ label: name, value: id }));
}

/** Begins a transfer, which the customer ends on the bank's page. */
export async function payPse({ body, fingerPrint, uid }: PsePayment): Promise<PsePaymentReply> {
  if (__DEV__ && shouldMock)
    return answerLater(() => ({
      data: {
        status: 'pending',
        transaction_details: { external_resource_url: `${settings.API_URL}/bank/notification` },
      },
    }));
  return request({
    method: 'POST',
    url: '/api/order/mercado_pago/pse/pay',
    data: body,
    headers: { deviceId: fingerPrint, uid },
  });
}
