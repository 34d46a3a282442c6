import { notifyManager, type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { type PropsWithChildren, useEffect } from 'react';

import { ECUADOR } from '@/config/countries';
import { settings } from '@/config/settings';
import { httpClient } from '@/platform/backEnd';
import * as identity from '@/platform/identity';
import { runSandbox } from '@/platform/ownSandbox.fixture';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCountriesStore } from '@/stores/useCountriesStore';

import { buildQueryClient } from './queryClient';

interface SignedIn {
  user: { uid: string; email?: string; isAnonymous: boolean };
  idToken: string;
}

/**
 * A phone in Ecuador whose outside world is a sandbox of its own. Call it at the top of a test file; one that reads live
 * documents, as carts are, has its address in the settings and names it.
 */
export function setUpPhone(address?: string) {
  const { url, ask, demandFault } = runSandbox({ url: address });
  let cache: QueryClient;

  beforeAll(() => {
    httpClient.defaults.baseURL = url;
    settings.GOOGLE_WEB_SERVICES_URL = url;
    notifyManager.setNotifyFunction((tell) => act(tell));
  });
  beforeEach(() => {
    cache = buildQueryClient();
    cache.setDefaultOptions({ ...cache.getDefaultOptions(), queries: { staleTime: 900_000, retryDelay: 1 } });
    useCountriesStore.getState().setSelectedCountry(ECUADOR);
  });
  afterEach(() => cache.clear());

  const enter = ({ user, idToken }: SignedIn) => {
    jest.spyOn(identity, 'getIdToken').mockResolvedValue(idToken);
    act(() => useAuthStore.setState({ uid: user.uid, email: user.email, isAnonymous: user.isAnonymous }));
    return () => enter({ user, idToken });
  };

  return {
    /** Gives the way to sign the same customer in again. */
    signUp: async (email: string) =>
      enter(await ask('POST', 'identity/accounts', { email, password: 'Papas#2026' })),
    enterAnonymously: async () => enter(await ask('POST', 'identity/sign-in/anonymous', {})),

    /** Steers the outside world; see the sandbox's control page. */
    control: (path: string, body?: object, method = 'POST') => ask<unknown>(method, `control/${path}`, body),

    demandFault,

    /** For a whole screen: `openApp({ screens, cache: phone.getCache() })`. */
    getCache: () => cache,

    /** Waits until nothing is being read or changed any more, and the screen shows the last answer. */
    waitForQuiet: async () => {
      const countTasks = () => cache.isFetching() + cache.isMutating();
      do {
        await waitFor(() => expect(countTasks()).toBe(0));
        // Screens hear of an answer after the cache does, each in its turn, and may ask for more.
        await new Promise<void>((resolve) => notifyManager.schedule(resolve));
      } while (countTasks());
    },

    /** Shows a screen that uses these hooks, and notes whatever can be read on it, one entry for each change. */
    show<Hooks>(useHooks: () => Hooks, read: (hooks: Hooks) => string | undefined) {
      const shown: (string | undefined)[] = [];
      const { result, unmount } = renderHook(
        () => {
          const hooks = useHooks();
          const text = read(hooks);
          useEffect(() => void shown.push(text), [text]);
          return hooks;
        },
        {
          wrapper: ({ children }: PropsWithChildren) => (
            <QueryClientProvider client={cache}>{children}</QueryClientProvider>
          ),
        },
      );
      return {
        shown,
        unmount,
        hooks: () => result.current,
        waitFor: (text: string | undefined) => waitFor(() => expect(shown.at(-1)).toBe(text)),
      };
    },
  };
}
