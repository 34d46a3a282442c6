import { QueryCache, QueryClient, type QueryMeta } from '@tanstack/react-query';

import { settings } from '@/config/settings';
import { notify } from '@/utils/notify';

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

/** The cache of everything that the back end knows. */
export const buildQueryClient = () =>
  new QueryClient({
    // Told here once for each failed read, however many screens wait for it.
    queryCache: new QueryCache({
      onError: (error, { meta }) => meta?.failure && notify(error, ...meta.failure),
    }),
    defaultOptions: {
      queries: {
        staleTime: 15 * 60 * 1000,
        retry: 3,
        refetchOnWindowFocus: settings.ENV === 'production',
      },
      // What can't be sent fails at once: nothing is ordered or saved later, behind the customer's back.
      mutations: { networkMode: 'always' },
    },
  });
