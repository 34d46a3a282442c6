import AsyncStorage from '@react-native-async-storage/async-storage';
import { type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import { setTimeout as wait } from 'node:timers/promises';
import { type PropsWithChildren } from 'react';

import { ECUADOR } from '@/config/countries';
import { useFirebaseNotifications } from '@/listeners/useFirebaseNotifications';
import { useListeners } from '@/listeners/useListeners';
import { useSetupLiveOrders } from '@/listeners/useSetupLiveOrders';
import { useSetupTessal } from '@/listeners/useSetupTessal';
import { navigationRef } from '@/navigation/navigationRef';
import { setUpOwnSandbox } from '@/platform/ownSandbox.fixture';
import { writeText } from '@/platform/storage';
import { useAuth } from '@/services/identity/useAuth';
import { buildQueryClient } from '@/services/queryClient';
import { useFetchUser, usePostUser } from '@/services/users/hooks';
import { useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useOrdersStore } from '@/stores/useOrdersStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';

import { useSignOut } from './useSignOut';

jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());

const sandbox = setUpOwnSandbox();

const screens = { openProfileCompletion: jest.fn(), openPhoneVerification: jest.fn() };

/** The app without its screens, and what a customer does in it. */
function startApp(cache: QueryClient) {
  const { result, unmount } = renderHook(
    () => {
      useSetupTessal();
      useListeners(screens);
      useFirebaseNotifications();
      useSetupLiveOrders();
      return { auth: useAuth(), profile: useFetchUser(), create: usePostUser(), signOut: useSignOut() };
    },
    {
      wrapper: ({ children }: PropsWithChildren) => (
        <QueryClientProvider client={cache}>{children}</QueryClientProvider>
      ),
    },
  );
  return { hooks: () => result.current, close: unmount };
}

const stores = [
  useAuthStore,
  useBillingDataStore,
  useCheckoutStore,
  useOrdersStore,
  useShippingAddressStore,
  useShoppingCartStore,
];

/** Everything that the app and the phone remember, as one text. */
async function readMemory(cache: QueryClient): Promise<string> {
  const kept = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
  const queries = cache.getQueryCache().getAll();
  const mutations = cache.getMutationCache().getAll();
  return JSON.stringify([
    kept,
    [...jest.requireMock<{ secrets: Map<string, string> }>('expo-secure-store').secrets],
    stores.map((store) => store.getState()),
    queries.map(({ queryKey, state }) => [queryKey, state.data]),
    mutations.map(({ state }) => state),
  ]);
}

test('whoever signs out leaves nothing behind, ten times in a row, also in the middle of slow requests', async () => {
  jest.spyOn(navigationRef, 'resetRoot').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  const cache = buildQueryClient();
  cache.setDefaultOptions({ queries: { staleTime: 900_000, retryDelay: 1 } });
  const app = startApp(cache);
  await waitFor(() => expect(useAuthStore.getState().isAnonymous).toBe(true));
  const gone: string[] = [];

  for (let round = 1; round <= 10; round += 1) {
    useCountriesStore.getState().setSelectedCountry(ECUADOR);
    const name = `Guest${round}`;
    const { user } = await app.hooks().auth.registerWithEmailAndPassword(`${name}@example.com`, 'Papas#2026');
    await waitFor(() => expect(app.hooks().profile.error?.message).toBe('No user for uid'));
    await app.hooks().create.mutateAsync({ name, lastname: 'Mora', country: { id: 1 } });
    await waitFor(() => expect(app.hooks().profile.data?.name).toBe(name));

    await writeText(`tessal-pending-order${user.uid}`, name);
    await writeText('1-34-selectedCard', name);
    useCheckoutStore.getState().setCvvFormValues({ cvv: name });
    if (round % 2) {
      await sandbox.demandFault({ kind: 'slow', milliseconds: 400 });
      void app.hooks().profile.refetch();
      void app.hooks().create.mutateAsync({ name, lastname: 'Rojas', country: { id: 1 } });
      await wait(50);
    }
    gone.push(name, user.uid);
    await app.hooks().signOut();
    expect(useAuthStore.getState()).toMatchObject({ uid: undefined, isAnonymous: false });
    await sandbox.ask('DELETE', 'control/faults');
    await waitFor(() => expect(useAuthStore.getState().isAnonymous).toBe(true));
  }

  await wait(600);
  const memory = await readMemory(cache);
  expect(gone.filter((trace) => memory.includes(trace))).toEqual([]);
  app.close();
  cache.clear();
});
