import { type QueryClient } from '@tanstack/react-query';

import { type IdentityUser } from '@/platform/identity';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { notify } from '@/utils/notify';

import { readOrdersAgain } from '../orders/hooks';
import { postMigrateAnonymousOrders } from '../orders/requests';
import { outlast } from '../outages';

/** What is known of single orders, each kind by its customer's id. */
const kinds = ['order', 'order-state'];

async function move(cache: QueryClient, from: string, to: string): Promise<void> {
  const { selectedCountryId } = useCountriesStore.getState();
  await outlast(
    () => postMigrateAnonymousOrders(from, selectedCountryId),
    () => useAuthStore.getState().uid === to,
  );
  readOrdersAgain(cache, to);
}

/**
 * Whoever signs in takes along what they ordered without an account. Called while the app still knows them as who they
 * were; an order that they look at stays on the screen.
 */
export function keepOrders({ uid: to, isAnonymous }: IdentityUser, cache: QueryClient): void {
  const { uid: from, ...before } = useAuthStore.getState();
  if (!before.isAnonymous || !from || isAnonymous || from === to) return;
  // Until the back end has moved them, they would be a stranger's.
  for (const kind of kinds)
    for (const [[, ...rest], data] of cache.getQueriesData({ queryKey: [from, kind] }))
      cache.setQueryData([to, ...rest], data);
  move(cache, from, to).catch((failure) => notify(failure, 'Keep orders after sign-in', 'keepOrders'));
}
