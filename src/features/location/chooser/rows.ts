import { type Store } from '@crunvo/records';

import { DELIVERY } from '@/config/services';
import { type ComingFrom } from '@/navigation/routes';

export type Row = 'country' | 'address' | 'pickUpMode' | 'pickUpTime' | 'stores';

interface Situation {
  catalogueId: string;
  comingFrom?: ComingFrom;
  /** Unknown until the back end has answered. */
  nearbyStores?: Store[];
  /** Nobody knows where the customer is, and so which restaurants are near them. */
  isPlaceUnknown?: boolean;
}

/** What a customer can change, from top to bottom: where a delivery goes, or when and where they pick up. */
export function getRows({ catalogueId, comingFrom, nearbyStores, isPlaceUnknown }: Situation): Row[] {
  if (catalogueId === DELIVERY.catalogueId) return ['country', 'address'];
  if (comingFrom === 'Home') return ['address'];
  if (nearbyStores?.length === 0) return ['stores'];
  return ['pickUpMode', 'pickUpTime', isPlaceUnknown ? 'address' : 'stores'];
}
