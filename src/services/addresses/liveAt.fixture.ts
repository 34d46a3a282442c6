import { type Address } from '@crunvo/records';

/** What a customer in Ecuador types for an address, which they call by its street. */
export const liveAt = (mainStreet: string, details: Partial<Address> = {}): Omit<Address, 'id'> => ({
  nickname: mainStreet,
  default: false,
  mainStreet,
  number: '',
  secondaryStreet: '',
  reference: '',
  lat: -0.18,
  lng: -78.48,
  country: { id: 1, name: 'ECUADOR' },
  numberContactAddress: '0991234567',
  ...details,
});
