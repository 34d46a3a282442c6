import { type Query, QueryCache, QueryClient, type QueryMeta } from '@tanstack/react-query';

import { settings } from '@/config/settings';
import { notify } from '@/utils/notify';

import { isOutage } from './outages';

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: {
      /** Under which name and context to report a read that failed for good. Without it nothing is reported. */
      failure?: [name: string, context: string];
    };
  }
}

/** How the hooks of one service name their failed reads: `meta: reportAs('Fetch stores')`. */
export const reportFrom =
  (context: string) =>
  (name: string): QueryMeta => ({ failure: [name, context] });

/** Asks so many times more before a read counts as failed. A refusal isn't asked again. */
export const retryUpTo = (times: number) => (failures: number, error: Error) =>
  failures < times && isOutage(error);

/** What failed for an outage is repeated by `repeatFailedReads` alone, which lets screens keep the error meanwhile. */
export const isNotRepeated = ({ state }: Pick<Query, 'state'>) => !isOutage(state.error);

/**
 * The cache of everything that the back end knows. A screen shows `isError` and `error` of its query as they are: they
 * come once, stay as long as the outage, and go by themselves. `refetch` is for customers who can't wait.
 */
export const buildQueryClient = () =>
  new QueryClient({
    // Told here once for each failed read, however many screens wait for it.
    queryCache: new QueryCache({
      onError: (error, { meta }) => meta?.failure && notify(error, ...meta.failure),
    }),
    defaultOptions: {
      queries: {
        staleTime: 15 * 60 * 1000,
        retry: retryUpTo(3),
        retryOnMount: isNotRepeated,
        refetchOnReconnect: isNotRepeated,
        refetchOnWindowFocus: (query) => settings.ENV === 'production' && isNotRepeated(query),
      },
      // What can't be sent fails at once: nothing is ordered or saved later, behind the customer's back.
      mutations: { networkMode: 'always' },
    },
  });
