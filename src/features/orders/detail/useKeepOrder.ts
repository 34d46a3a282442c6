import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { readOrdersAgain } from '@/services/orders/hooks';
import { postMigrateAnonymousOrders } from '@/services/orders/requests';
import { outlast } from '@/services/outages';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { notify } from '@/utils/notify';

/** The kinds of data that are kept of one order, by the customer's id. */
const kinds = ['order', 'order-state'];

async function takeAlong(cache: QueryClient, orderId: number, from: string, to: string): Promise<void> {
  // Until the back end has moved it, the order would be a stranger's.
  for (const kind of kinds)
    for (const [[, ...rest], data] of cache.getQueriesData({ queryKey: [from, kind, orderId] }))
      cache.setQueryData([to, ...rest], data);
  const { selectedCountryId } = useCountriesStore.getState();
  await outlast(
    () => postMigrateAnonymousOrders(from, selectedCountryId),
    () => useAuthStore.getState().uid === to,
  );
  readOrdersAgain(cache, to);
}

/** Whoever signs in from an order keeps sight of it: so far it belongs to who they were without an account. */
export function useKeepOrder(orderId: number): void {
  const cache = useQueryClient();
  useEffect(
    () =>
      useAuthStore.subscribe((now, before) => {
        if (!before.isAnonymous || !before.uid || !now.uid || !hasAccount(now)) return;
        takeAlong(cache, orderId, before.uid, now.uid).catch((failure) =>
          notify(failure, 'Keep order after sign-in', 'useKeepOrder'),
        );
      }),
    [cache, orderId],
  );
}
