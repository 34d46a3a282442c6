import { type ComingFrom } from '@/navigation/routes';
import { getShouldPopOutUtility } from '@/utils/routes';

/** What the map has to know when a point on it is to become a new address. */
export const beginNewAddress = (comingFrom: ComingFrom | undefined) =>
  ({
    comingFrom,
    canSetLocationAndShipping: comingFrom !== 'Profile',
    shouldPopOut: getShouldPopOutUtility(comingFrom),
    shouldGoBack: false,
    method: 'POST',
  }) as const;
