/*
 * Runs the app's listeners and hooks against a sandbox and checks that ten sign-outs leave no
 * trace of the customers before. A round registers an account, creates its profile, marks storage
 * and stores with the round's name, and signs out, in seven of the ten with requests still under
 * way. Names and uids gather in `gone`; at the end storage, stores, caches and followed paths
 * become one text that is searched for them.
 */
import { type CartProduct, type LiveRequest } from '@crunvo/records';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import { setTimeout as wait } from 'node:timers/promises';
import { type PropsWithChildren } from 'react';
import { WebSocket } from 'ws';

import { ECUADOR } from '@/config/countries';
import { useFirebaseNotifications } from '@/listeners/useFirebaseNotifications';
import { useListeners } from '@/listeners/useListeners';
import { useSetupLiveOrders } from '@/listeners/useSetupLiveOrders';
import { useSetupTessal } from '@/listeners/useSetupTessal';
import { setUpOwnSandbox } from '@/platform/ownSandbox.fixture';
import { writeText } from '@/platform/storage';
import { useAuth } from '@/services/identity/useAuth';
import { buildQueryClient } from '@/services/queryClient';
import { useFetchUser, usePostUser } from '@/services/users/hooks';
import { useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useOrdersStore } from '@/stores/useOrdersStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useProductsStore } from '@/stores/useProductsStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';

import { useSignOut } from './useSignOut';

// Jest lifts this call above the imports, so the factory loads the fixture itself instead of using
// an imported name.
jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());

const sandbox = setUpOwnSandbox();

const cache = buildQueryClient();
// Data counts as fresh for 15 minutes, so age alone brings no refetch, and a retry waits 1 ms
// instead of the growing default delay.
cache.setDefaultOptions({ queries: { staleTime: 900_000, retryDelay: 1 } });
afterEach(() => cache.clear());

const screens = {
  returnToStart: jest.fn(),
  openProfileCompletion: jest.fn(),
  openPhoneVerification: jest.fn(),
};

/** The app without its screens, and what a customer does in it. */
function startApp() {
  const { result } = renderHook(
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
  // A function, because `result.current` is replaced on each render; a value kept from earlier
  // would hold outdated results.
  return () => result.current;
}

/**
 * A store is searched for traces only if it stands in this list.
 */
const stores = [
  useAuthStore,
  useBillingDataStore,
  useCheckoutStore,
  useGeoStore,
  useOrdersStore,
  usePaymentsStore,
  useProductsStore,
  useShippingAddressStore,
  useShoppingCartStore,
];

/** What a customer leaves on the screens between menu and payment. */
function goShopping(name: string): void {
  // The name serves as the mark in all five stores, so that one search of the text finds whatever
  // is left in them.
  useGeoStore.getState().setSelectedLocation({ lat: -0.18, lng: -78.48, place: name });
  useProductsStore.getState().setSelectedProduct({ name } as CartProduct);
  usePaymentsStore.getState().setPseudoSelectedCard({ number: name, type: 'visa' });
  useCheckoutStore.getState().setCvvFormValues({ cvv: name });
  useOrdersStore.getState().setLiveOrders({ [name]: {} });
}

/**
 * A spy without a replacement still sends, so the connection works while its messages are
 * recorded.
 */
const say = jest.spyOn(WebSocket.prototype, 'send');

/** The paths that the outside world still tells the app about. */
function getFollowed(): string[] {
  // Goes through the messages in the order they were sent: follow 1, follow 2, unfollow 1 leaves
  // the path of 2. The id is the key, so a path followed under two ids stays until both are
  // dropped.
  const followed = new Map<number, string>();
  for (const [message] of say.mock.calls) {
    const request = JSON.parse(String(message)) as LiveRequest;
    if (request.type === 'follow') followed.set(request.id, request.path);
    if (request.type === 'unfollow') followed.delete(request.id);
  }
  return [...followed.values()];
}

/** Everything that the app and the phone remember, as one text. */
async function readMemory(): Promise<string> {
  const kept = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
  const queries = cache.getQueryCache().getAll();
  const mutations = cache.getMutationCache().getAll();
  // A Map would turn into {} in JSON, so the secrets are spread into pairs first. Functions in the
  // store states drop out.
  return JSON.stringify([
    kept,
    [...jest.requireMock<{ secrets: Map<string, string> }>('expo-secure-store').secrets],
    stores.map((store) => store.getState()),
    queries.map(({ queryKey, state }) => [queryKey, state.data]),
    mutations.map(({ state }) => state),
    getFollowed(),
  ]);
}

test('whoever signs out leaves nothing behind, ten times in a row, also in the middle of slow requests', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const app = startApp();
  await waitFor(() => expect(useAuthStore.getState().isAnonymous).toBe(true));
  const gone: string[] = [];

  for (let round = 1; round <= 10; round += 1) {
    useCountriesStore.getState().setSelectedCountry(ECUADOR);
    const name = `Guest${round}`;
    const { user } = await app().auth.registerWithEmailAndPassword(`${name}@example.com`, 'Papas#2026');
    // The account exists before its profile does, so the first read is refused; the round goes on
    // once that has been seen.
    await waitFor(() => expect(app().profile.error?.message).toBe('No user for uid'));
    await app().create.mutateAsync({ name, lastname: 'Mora', country: { id: 1 } });
    await waitFor(() => expect(app().profile.data?.name).toBe(name));

    await writeText(`tessal-pending-order${user.uid}`, name);
    await writeText('1-34-selectedCard', name);
    goShopping(name);
    // Some leave at leisure, some before an answer, some before a refusal.
    const way = round % 3;
    // Rounds 3, 6 and 9 give 0 and leave at leisure. Rounds 1, 4, 7 and 10 give 1 and have slow
    // requests; rounds 2, 5 and 8 give 2 and have a status 500 demanded as well.
    if (way) {
      await sandbox.demandFault({ kind: 'slow', milliseconds: 400 });
      if (way === 2) await sandbox.demandFault({ kind: 'status', status: 500, path: '/api/*' });
      void app().profile.refetch();
      app().create.mutate({ name, lastname: 'Rojas', country: { id: 1 } });
      // 50 ms let the requests set out but are well short of the 400 ms demanded, so the sign-out
      // falls in between.
      await wait(50);
    }
    gone.push(name, user.uid);
    await app().signOut();
    // For a moment the phone has no customer at all; the anonymous one comes later and is awaited
    // below.
    expect(useAuthStore.getState()).toMatchObject({ uid: undefined, isAnonymous: false });
    // The faults are lifted here so that they don't reach into the next round.
    await sandbox.ask('DELETE', 'control/faults');
    await waitFor(() => expect(useAuthStore.getState().isAnonymous).toBe(true));
  }

  // Longer than the 400 ms of a slow request, so that a late answer of the last round can still
  // leave its trace before memory is read.
  await wait(600);
  const memory = await readMemory();
  // Shows that followed paths are really being recorded; with an empty record the next check would
  // prove nothing about them.
  expect(getFollowed().join()).toContain(useAuthStore.getState().uid);
  // Filtering keeps the traces that were found, so a failure prints the very names and uids left
  // behind.
  expect(gone.filter((trace) => memory.includes(trace))).toEqual([]);
});
