import { type BillingData } from '@crunvo/records';

/** What a customer in Ecuador types for an invoice. */
export const billTo = (name: string, details: Partial<BillingData> = {}): Omit<BillingData, 'id'> => ({
  name,
  default: false,
  documentType: 'CI',
  document: '1712345678',
  address: 'Av. Amazonas 123',
  phone: '0991234567',
  email: 'ana@example.com',
  country: { id: 1, name: 'ECUADOR' },
  ...details,
});
