import { type BaseOrder } from '@crunvo/records';

import { getPickUpModes } from '@/utils/catalogues';

/** An order without a service is neither: it is treated as one to collect, but has no code to show. */
export const getOrderKind = (order: Pick<BaseOrder, 'allocation'> | undefined) => ({
  isDelivery: order?.allocation === 'DELIVERY',
  isPickup: getPickUpModes().some(({ name }) => name === order?.allocation),
});
