import { type Store } from '@crunvo/records';

import { DELIVERY } from '@/config/services';
import { type ComingFrom } from '@/navigation/routes';

export type Row = 'country' | 'address' | 'pickUpMode' | 'pickUpTime' | 'stores';

interface Situation {
  catalogueId: string;
  comingFrom?: ComingFrom;
  /** Unknown until the back end has answered. */
  nearbyStores?: Store[];
}

/** What a customer can change, from top to bottom: where a delivery goes, or when and where they pick up. */
export function getRows({ catalogueId, comingFrom, nearbyStores }: Situation): Row[] {
  if (catalogueId === DELIVERY.catalogueId) return ['country', 'address'];
  if (comingFrom === 'Home') return ['address'];
  return nearbyStores?.length === 0 ? ['stores'] : ['pickUpMode', 'pickUpTime', 'stores'];
}
