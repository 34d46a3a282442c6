import { type Country } from '@crunvo/records';
import { type QueryClient } from '@tanstack/react-query';

import { CONSTANTS } from '@/config/constants';
import { type IdentityUser } from '@/platform/identity';
import { readText, removeText, writeText } from '@/platform/storage';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { notify } from '@/utils/notify';

import { readOrdersAgain } from '../orders/hooks';
import { postMigrateAnonymousOrders } from '../orders/requests';
import { outlast } from '../outages';
import { profileQuery } from '../users/hooks';
import { fetchUser, NO_PROFILE } from '../users/requests';

const { STORAGE, TESSAL } = CONSTANTS;

/** What is known of single orders, each kind by its customer's id. */
const kinds = ['order', 'order-state'];

/**
 * An order that somebody looks at stays on the screen when they sign in, though it isn't their account's yet. Called
 * while the app still knows them as who they were.
 */
export function keepOrdersInSight({ uid: to, isAnonymous }: IdentityUser, cache: QueryClient): void {
  const { uid: from, ...before } = useAuthStore.getState();
  if (!before.isAnonymous || !from || isAnonymous || from === to) return;
  for (const kind of kinds)
    for (const { queryKey, state } of cache.getQueryCache().findAll({ queryKey: [from, kind] }))
      cache.setQueryData([to, ...queryKey.slice(1)], state.data, { updatedAt: state.dataUpdatedAt });
  // Another tab may have moved what there was before the last order was placed here.
  for (const { code } of TESSAL.COUNTRIES) removeText(STORAGE.movedOrders(code)).catch(() => {});
}

async function hasProfile(
  cache: QueryClient,
  uid: string,
  countryId: number,
  isHere: () => boolean,
): Promise<boolean> {
  const { queryKey } = profileQuery(uid, countryId);
  // Screens show how their own read has failed; they needn't hear of each further try.
  const read = async () => cache.getQueryData(queryKey) ?? fetchUser(countryId);
  try {
    await outlast(read, isHere);
    return true;
  } catch (failure) {
    if ((failure as Error).message === NO_PROFILE) return false;
    throw failure;
  }
}

async function moveOrders(
  cache: QueryClient,
  { id, code }: Country,
  { from, to, isHere }: { from: string; to: string; isHere: () => boolean },
): Promise<void> {
  const key = STORAGE.movedOrders(code);
  const [moved, waiting] = [`moved from ${from}`, `waiting with ${from}`];
  const known = await readText(key);
  // Where there was no profile, one may have been made since. For the selected country it is read anyway.
  const isSelected = id === useCountriesStore.getState().selectedCountryId;
  if (known === moved || (known === waiting && !isSelected)) return;

  const isWelcome = await hasProfile(cache, to, id, isHere);
  if (isWelcome && isHere()) {
    await outlast(() => postMigrateAnonymousOrders(from, id), isHere);
    readOrdersAgain(cache, to);
  }
  if (isHere()) await writeText(key, isWelcome ? moved : waiting);
}

/**
 * Whoever gets an account takes along what they ordered without one: in each country as soon as they have a profile
 * there, for until then they may go back to who they were. What fails is made up for, if need be after a restart.
 */
export function keepOrders(cache: QueryClient): void {
  const { uid: to, anonymousUid: from } = useAuthStore.getState();
  if (!to || !from || from === to) return;
  const isHere = () => useAuthStore.getState().uid === to;
  for (const country of TESSAL.COUNTRIES)
    moveOrders(cache, country, { from, to, isHere }).catch((failure) => {
      if (isHere()) notify(failure, 'Keep orders after sign-in', 'keepOrders');
    });
}
