import { type QueryClient } from '@tanstack/react-query';

import { useAuthStore } from '@/stores/useAuthStore';
import { ReadableError, wasRefused } from '@/utils/failures';

import { addressesKey } from '../addresses/hooks';
import { billingDataKey } from '../billingData/hooks';

/**
 * Reads anew what orders are made of, once one is refused. It may have gone by what holds no more: the restaurant has
 * closed, or another phone has moved the address. During an outage there is nothing to read.
 */
export function readAnew(cache: QueryClient, failure: unknown): void {
  if (!(failure instanceof ReadableError) && !wasRefused(failure)) return;
  const { uid } = useAuthStore.getState();
  for (const queryKey of [['stores'], addressesKey(uid), billingDataKey(uid)])
    void cache.invalidateQueries({ queryKey });
}
