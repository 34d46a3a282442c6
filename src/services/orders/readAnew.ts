import { type QueryClient } from '@tanstack/react-query';

import { useAuthStore } from '@/stores/useAuthStore';

import { addressesKey } from '../addresses/hooks';
import { billingDataKey } from '../billingData/hooks';

/**
 * Reads anew what orders are made of. One that is refused can go by what holds no more: its restaurant has closed, or
 * another phone has moved the address. The next try goes by what holds now.
 */
export function readAnew(cache: QueryClient): void {
  const { uid } = useAuthStore.getState();
  for (const queryKey of [['stores'], addressesKey(uid), billingDataKey(uid)])
    void cache.invalidateQueries({ queryKey });
}
