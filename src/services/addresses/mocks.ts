/*
 * The four functions come from one sample list, which the address builder fills from two records,
 * the first of them the default. The requests import them only in mock mode.
 */
import { type Address } from '@crunvo/records';

import { shippingAddressBuilders } from '@/builders';

import { createSampleList } from '../sampleList';

const addresses = createSampleList<Address>(shippingAddressBuilders.buildShippingAddress, [
  { id: 1, nickname: 'Casa', default: true, lat: -0.182259, lng: -78.484441 },
  { id: 2, nickname: 'Oficina', default: false },
]);

export const mockAddresses = addresses.read;
export const mockPostAddress = addresses.add;
export const mockPutAddress = addresses.change;
export const mockDeleteAddress = addresses.remove;
