import { notifyManager, type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { type ChildProcess } from 'node:child_process';
import { type PropsWithChildren, useEffect } from 'react';

import { ECUADOR } from '@/config/countries';
import { settings } from '@/config/settings';
import { httpClient } from '@/platform/backEnd';
import * as identity from '@/platform/identity';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCountriesStore } from '@/stores/useCountriesStore';

import { findFreePort } from '../../scripts/support/processes';
import { startSandbox } from '../../scripts/support/sandbox';
import { buildQueryClient } from './queryClient';

interface SignedIn {
  user: { uid: string; email?: string; isAnonymous: boolean };
  idToken: string;
}

/** A phone in Ecuador whose outside world is a sandbox of its own. Call it at the top of a test file. */
export function setUpPhone() {
  let address: string;
  let sandbox: ChildProcess;
  let cache: QueryClient;

  const post = async <Reply,>(path: string, body: object = {}): Promise<Reply> => {
    const headers = { 'Content-Type': 'application/json' };
    const reply = await fetch(`${address}/${path}`, { method: 'POST', headers, body: JSON.stringify(body) });
    if (!reply.ok) throw new Error(`${path} answers with ${reply.status}`);
    return (reply.status === 204 ? undefined : await reply.json()) as Reply;
  };

  beforeAll(async () => {
    const port = await findFreePort();
    address = `http://localhost:${port}`;
    httpClient.defaults.baseURL = address;
    settings.GOOGLE_WEB_SERVICES_URL = address;
    sandbox = await startSandbox({ port, stateFile: 'none', stdio: ['ignore', 'ignore', 'inherit'] });
    notifyManager.setNotifyFunction((tell) => act(tell));
  });
  beforeEach(async () => {
    await post('control/reset');
    cache = buildQueryClient();
    cache.setDefaultOptions({ ...cache.getDefaultOptions(), queries: { staleTime: 900_000, retryDelay: 1 } });
    useCountriesStore.getState().setSelectedCountry(ECUADOR);
  });
  afterEach(() => cache.clear());
  afterAll(() => void sandbox.kill());

  const enter = ({ user, idToken }: SignedIn) => {
    jest.spyOn(identity, 'getIdToken').mockResolvedValue(idToken);
    act(() => useAuthStore.setState({ uid: user.uid, email: user.email, isAnonymous: user.isAnonymous }));
    return () => enter({ user, idToken });
  };

  return {
    /** Gives the way to sign the same customer in again. */
    signUp: async (email: string) =>
      enter(await post('identity/accounts', { email, password: 'Papas#2026' })),
    enterAnonymously: async () => enter(await post('identity/sign-in/anonymous')),

    /** Steers the outside world; see the sandbox's control page. */
    control: (path: string, body?: object) => post(`control/${path}`, body),

    /** What goes wrong from now on; see the sandbox's faults. */
    demandFault: (fault: object) => post('control/faults', fault),

    /** For a whole screen: `openApp({ screens, cache: phone.getCache() })`. */
    getCache: () => cache,

    /** Waits until nothing is being read or changed any more. */
    waitForQuiet: () => waitFor(() => expect(cache.isFetching() + cache.isMutating()).toBe(0)),

    /** Shows a screen that uses these hooks, and notes whatever can be read on it, one entry for each change. */
    show<Hooks>(useHooks: () => Hooks, read: (hooks: Hooks) => string | undefined) {
      const shown: (string | undefined)[] = [];
      const { result } = renderHook(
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
        hooks: () => result.current,
        waitFor: (text: string | undefined) => waitFor(() => expect(shown.at(-1)).toBe(text)),
      };
    },
  };
}
