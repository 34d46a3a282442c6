import { focusManager, type Query, QueryClient } from '@tanstack/react-query';

import { onConnected } from '@/platform/documents';
import { getCurrentUser, onIdentityChange } from '@/platform/identity';

import { type RequestError } from './request';

/** Whoever is well again is asked within ten seconds, answer included. */
const longestPauseMs = 6000;

/** How the identity service fails when it doesn't answer, or breaks down. */
const identityIsAway = ['auth/network-request-failed', 'auth/internal-error'];

/** How Firestore does, in a build with a Firebase project. */
const documentsAreAway = [
  'cancelled',
  'deadline-exceeded',
  'internal',
  'resource-exhausted',
  'unavailable',
  'unknown',
];

const getStatus = (failure: unknown) => (failure as Partial<RequestError> | null)?.status;

/** Whether nobody answered, or somebody who was unwell: the same question may go well later. A refusal is an answer. */
export function isOutage(failure: unknown): boolean {
  const { name = '', code = '' } = (failure ?? {}) as { name?: string; code?: string };
  if (identityIsAway.includes(code)) return true;
  if (name === 'FirebaseError') return documentsAreAway.includes(code);
  if (name !== 'RequestError' && name !== 'AxiosError') return false;
  const status = getStatus(failure) ?? 0;
  return status < 400 || status >= 500 || status === 408 || status === 429;
}

const pauses = new Set<() => void>();

/** Ends early when the outside world is there again. */
const pause = (milliseconds: number) =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      pauses.delete(end);
      endWaiting();
      resolve();
    };
    const timer = setTimeout(end, milliseconds);
    const endWaiting = onConnected(end);
    pauses.add(end);
  });

/** For when an outage may be over: whatever waits for its next attempt makes it now. */
export const endPauses = (): void => pauses.forEach((end) => end());

/** Does something again, after growing pauses, until it no longer fails for an outage. Any other failure is passed on. */
export async function outlast<Result>(
  attempt: () => Promise<Result>,
  isWanted: () => boolean = () => true,
): Promise<Result> {
  for (let pauseMs = 1000; ; pauseMs = Math.min(pauseMs * 2, longestPauseMs)) {
    try {
      return await attempt();
    } catch (failure) {
      if (!isOutage(failure)) throw failure;
      if (isWanted()) await pause(pauseMs);
      if (!isWanted()) throw failure;
    }
  }
}

/** Reads without touching what screens see. */
const readAside = ({ options, queryKey, state }: Query): Promise<unknown> =>
  new QueryClient().fetchQuery({
    ...options,
    queryKey,
    // Of a list that grows page by page, all pages are read that are there already.
    initialData: state.data,
    staleTime: 0,
    gcTime: 0,
    retry: false,
    networkMode: 'always',
  });

/**
 * Asks again for whatever couldn't be read, until it is there: after an outage, and once there is an identity for what
 * was refused without one. Until then each read keeps its error. Gives the function that ends it.
 */
export function repeatFailedReads(cache: QueryClient): () => void {
  const queries = cache.getQueryCache();
  const repeated = new Set<Query>();
  const askedAs = new WeakMap<Query, string>();
  let isOver = false;

  const isRefusedToNobody = (query: Query) => {
    const uid = getCurrentUser()?.uid;
    return uid !== undefined && getStatus(query.state.error) === 401 && askedAs.get(query) !== uid;
  };
  const hasFailed = ({ state }: Query) => state.status === 'error' && state.fetchStatus === 'idle';
  const isToRepeat = (query: Query) =>
    !isOver &&
    hasFailed(query) &&
    query.isActive() &&
    (isOutage(query.state.error) || isRefusedToNobody(query));

  const readAgain = async (query: Query) => {
    const uid = getCurrentUser()?.uid;
    if (uid) askedAs.set(query, uid);
    try {
      const data = await readAside(query);
      if (hasFailed(query)) cache.setQueryData(query.queryKey, data);
    } catch (error) {
      // An outage that goes on is no news; a refusal is.
      if (hasFailed(query) && !isOutage(error)) query.setState({ error: error as Error });
    }
  };

  const repeat = async (query: Query, isUrgent = isRefusedToNobody(query)) => {
    if (repeated.has(query) || !isToRepeat(query)) return;
    repeated.add(query);
    // Before it gave up, the cache has asked a few times, with growing pauses.
    await (isUrgent ? undefined : pause(longestPauseMs));
    while (isToRepeat(query)) {
      if (focusManager.isFocused()) await readAgain(query);
      if (isToRepeat(query)) await pause(longestPauseMs);
    }
    repeated.delete(query);
  };

  const endings = [
    // Whoever opens a screen doesn't wait for the next turn.
    queries.subscribe(({ type, query }) => void repeat(query, type === 'observerAdded' || undefined)),
    onIdentityChange(() => queries.getAll().forEach((query) => void repeat(query))),
  ];
  return () => {
    isOver = true;
    endings.forEach((end) => end());
  };
}
