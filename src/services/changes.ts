import { type QueryClient, type QueryKey, useMutation } from '@tanstack/react-query';

import { useAuthStore } from '@/stores/useAuthStore';
import { useCountriesStore } from '@/stores/useCountriesStore';

type Undo = () => void;

/** Changes what the cache holds under every key that begins so, and gives the way back. */
export function changeCached<Data>(
  cache: QueryClient,
  queryKey: QueryKey,
  change: (current: Data) => Data,
): Undo {
  const before = cache.getQueriesData<Data>({ queryKey });
  cache.setQueriesData<Data>({ queryKey }, (current) => current && change(current));
  // What has left the cache meanwhile, such as all that belongs to who has signed out, stays away.
  return () => before.forEach(([key, data]) => cache.setQueryData<Data>(key, (current) => current && data));
}

/** Puts a record back where it stood, unless it is there already. */
function putBack<Item extends { id: number | string }>(list: Item[], item: Item, index: number): Item[] {
  if (list.some(({ id }) => id === item.id)) return list;
  return [...list.slice(0, index), item, ...list.slice(index)];
}

/** Ids are compared by value: some lists number what others spell. */
export function removeFromList<Item extends { id: number | string }>(
  cache: QueryClient,
  queryKey: QueryKey,
  id: Item['id'],
): Undo {
  const isMeant = (item: Item) => String(item.id) === String(id);
  const before = cache.getQueriesData<Item[]>({ queryKey });
  cache.setQueriesData<Item[]>({ queryKey }, (list) => list?.filter((item) => !isMeant(item)));
  // Only this record comes back: others may have been deleted since.
  return () =>
    before.forEach(([key, list = []]) => {
      const index = list.findIndex(isMeant);
      const item = list[index];
      if (item) cache.setQueryData<Item[]>(key, (current) => current && putBack(current, item, index));
    });
}

export const addToList = <Item>(cache: QueryClient, key: QueryKey, item: Item): Undo =>
  changeCached<Item[]>(cache, key, (list) => [...list, item]);

/** Puts what the back end has kept where it belongs, in place of what was shown before it answered. */
export function settleInList<Item extends { id: number }>(
  cache: QueryClient,
  key: QueryKey,
  kept: Item,
): void {
  changeCached<Item[]>(cache, key, (list) => {
    const known = list.filter(({ id }) => id !== undefined);
    const isKnown = known.some(({ id }) => id === kept.id);
    return isKnown ? known.map((item) => (item.id === kept.id ? kept : item)) : [...known, kept];
  });
}

const whoAndWhere = () => `${useAuthStore.getState().uid} ${useCountriesStore.getState().selectedCountryId}`;

interface Change<Variables, Reply> {
  send: (variables: Variables) => Promise<Reply>;
  /** What the change concerns in the cache: one key, or the beginning of several. */
  key: QueryKey;
  /** Shows the change before the back end has answered. A refusal takes it back. */
  showAtOnce?: (cache: QueryClient, variables: Variables) => Undo;
  /** Not called when somebody else has signed in meanwhile, or when the country is another one. */
  onAccepted?: (reply: Reply, variables: Variables, cache: QueryClient) => void;
  /** What the customer has chosen. Nor is `onAccepted` called when that has changed meanwhile. */
  readChoice?: () => unknown;
  /** Whether what was sent holds a card: then it is forgotten as soon as no screen needs it. */
  isSecret?: boolean;
}

/**
 * A change of what the back end keeps. Running reads are called off first, so that none brings back the old
 * data; when the last request has ended, well or not, the data is read anew. Nobody waits for that.
 */
export function useChange<Variables = void, Reply = void>({
  send,
  key,
  showAtOnce,
  onAccepted,
  readChoice,
  isSecret = false,
}: Change<Variables, Reply>) {
  return useMutation({
    mutationKey: key,
    ...(isSecret && { gcTime: 0 }),
    mutationFn: (variables: Variables) => send(variables),
    // One after the other: of two quick choices, the back end must keep the last.
    scope: { id: JSON.stringify(key) },
    onMutate: async (variables, { client }) => {
      const askedBy = whoAndWhere();
      const choice = readChoice?.();
      await client.cancelQueries({ queryKey: key });
      // The key stays with the request: by the time of the answer, the screen may belong to another customer.
      return { key, askedBy, choice, undo: showAtOnce?.(client, variables) };
    },
    onSuccess: (reply, variables, { askedBy, choice }, { client }) => {
      if (askedBy === whoAndWhere() && choice === readChoice?.()) onAccepted?.(reply, variables, client);
    },
    onError: (_error, _variables, begun) => begun?.undo?.(),
    onSettled: (_reply, _error, _variables, begun, { client }) => {
      // The back end doesn't know yet what still waits for its turn, and would bring back the old data.
      const isLast = client.isMutating({ mutationKey: begun?.key }) <= 1;
      if (begun && isLast) void client.invalidateQueries({ queryKey: begun.key });
    },
  });
}
