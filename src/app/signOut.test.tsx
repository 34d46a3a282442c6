/*
 * Plays customers arriving, shopping and leaving, and then checks what the app and the phone still
 * remember. The hooks run without screens through startApp, against a sandbox back end that can be
 * told to answer slowly or refuse. Tests put recognisable names into stores, storage and requests;
 * readMemory then turns all those places into one text in which the names are searched. The tests
 * share one query cache and the module-level stores, so the hooks before and after each test must
 * reset them. Each test waits for the anonymous identity first, because sign-in replaces it.
 */
import { type BillingData, type CartProduct, type CountryCode, type LiveRequest } from '@crunvo/records';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { QueryClientProvider } from '@tanstack/react-query';
import { cleanup, renderHook, waitFor } from '@testing-library/react-native';
import { setTimeout as wait } from 'node:timers/promises';
import { type PropsWithChildren } from 'react';
import { WebSocket } from 'ws';

import { CONSTANTS } from '@/config/constants';
import { COLOMBIA, ECUADOR } from '@/config/countries';
import { PaymentMethodId } from '@/config/payments';
import { useSignOut } from '@/features/account/useSignOut';
import { startCart } from '@/features/cart/filledCart.fixture';
import { useFirebaseNotifications } from '@/listeners/useFirebaseNotifications';
import { useSetupLiveOrders } from '@/listeners/useSetupLiveOrders';
import { signOut as endSession } from '@/platform/identity';
import { setUpOwnSandbox } from '@/platform/ownSandbox.fixture';
import { google } from '@/platform/socialSignIn';
import { readText, writeSecret, writeText } from '@/platform/storage';
import { usePostShippingAddress } from '@/services/addresses/hooks';
import { liveAt } from '@/services/addresses/liveAt.fixture';
import { fetchShippingAddress } from '@/services/addresses/requests';
import { billTo } from '@/services/billingData/billTo.fixture';
import { chooseAccount } from '@/services/identity/chooseAccount.fixture';
import { checkIdentity } from '@/services/identity/currentIdentity';
import { useAuth } from '@/services/identity/useAuth';
import { orderKey } from '@/services/orders/hooks';
import { fetchOrderHistory } from '@/services/orders/requests';
import { buildQueryClient } from '@/services/queryClient';
import { useFetchUser, usePostUser } from '@/services/users/hooks';
import { useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { type CardFormValues, useCheckoutStore, type UserFormValues } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useOrdersStore } from '@/stores/useOrdersStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useProductsStore } from '@/stores/useProductsStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useVendorsStore } from '@/stores/useVendorsStore';

import { useListeners, useSetupTessal } from './startUp';

// Jest lifts this call above the imports, so the factory has to fetch the fixture itself instead
// of using the imported binding.
jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());
jest.mock('@/platform/socialSignIn/openPage');
// By name, or the test would look into another protected store than the app's.
jest.mock('expo-secure-store');

/**
 * Called at module level, so the sandbox is set up for the whole file and not for a single test.
 */
const sandbox = setUpOwnSandbox();

/**
 * One cache serves all the tests and also survives the restart played below, so it has to be
 * emptied explicitly.
 */
const cache = buildQueryClient();
// Answers count as fresh for 15 minutes, so a remount alone won't fetch them again and hide a
// leftover. Retries follow after 1 ms, which lets refused requests reach their final error
// quickly.
cache.setDefaultOptions({ queries: { staleTime: 900_000, retryDelay: 1 } });
// clearAllMocks forgets calls but keeps implementations. It also empties the calls of the
// WebSocket spy, so getFollowed counts from the start of the current test. The identity is set
// back to unknown, as before the first sign-in.
beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  useAuthStore.setState({ isAnonymous: undefined, uid: undefined });
  useCountriesStore.getState().setSelectedCountry(ECUADOR);
});
// The hooks are unmounted first, so they can't react to the end of the session. The cache goes
// last, which also removes what was fetched until then.
afterEach(async () => {
  cleanup();
  await endSession();
  cache.clear();
});

const screens = {
  returnToStart: jest.fn(),
  openProfileCompletion: jest.fn(),
  openPhoneVerification: jest.fn(),
};

/** The app without its screens, and what a customer does in it. */
function startApp() {
  // The hooks stand in the same order as in SetUp of startUp.tsx, without links, app parameters
  // and reading ahead. They must share one component, because the listeners are meant to react to
  // what the returned actions do.
  const { result } = renderHook(
    () => {
      useSetupTessal();
      useListeners(screens);
      useFirebaseNotifications();
      useSetupLiveOrders();
      return {
        auth: useAuth(),
        profile: useFetchUser(),
        create: usePostUser(),
        saveAddress: usePostShippingAddress(),
        signOut: useSignOut(),
      };
    },
    {
      wrapper: ({ children }: PropsWithChildren) => (
        <QueryClientProvider client={cache}>{children}</QueryClientProvider>
      ),
    },
  );
  // Returns a getter and not the value: each app() reads the latest render, whereas a stored
  // result would keep old data and old callbacks.
  return () => result.current;
}

/**
 * The stores in which a trace of a customer counts as a leftover. Country and vendor aren't among
 * them, since the last test expects both to outlive a sign-out.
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
  // The same name goes into each store, so one text search covers them all. In the live orders it
  // is a key, which the search finds as well.
  useGeoStore.getState().setSelectedLocation({ lat: -0.18, lng: -78.48, place: name });
  useProductsStore.getState().setSelectedProduct({ name } as CartProduct);
  usePaymentsStore.getState().setSelectedCard({ typed: { cardOwner: name, cvv: name } as CardFormValues });
  useCheckoutStore.getState().setCustomerCashAmount(name);
  useOrdersStore.getState().setLiveOrders({ [name]: {} });
}

/**
 * Spying on the prototype reaches every socket of this class, whenever it is opened. The spy still
 * sends the messages.
 */
const say = jest.spyOn(WebSocket.prototype, 'send');

/** The paths that the outside world still tells the app about. */
function getFollowed(): string[] {
  // Replays the sent messages in order, keyed by request id. After follow 1 to a, follow 2 to b
  // and unfollow 1, only b is left. Two requests for the same path count separately, so ending one
  // doesn't hide the other.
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
  // Keys are read along with their values, since some of them contain the uid.
  const kept = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
  const queries = cache.getQueryCache().getAll();
  // The state of a mutation holds its variables too, so what a customer sent is found even if the
  // answer never came.
  const mutations = cache.getMutationCache().getAll();
  // The secrets are a Map, which JSON would write as an empty object, hence the spread into pairs.
  // Functions are dropped, so the actions of the stores don't appear in the text.
  return JSON.stringify([
    kept,
    [...jest.requireMock<{ secrets: Map<string, string> }>('expo-secure-store').secrets],
    stores.map((store) => store.getState()),
    queries.map(({ queryKey, state }) => [queryKey, state.data]),
    mutations.map(({ state }) => state),
    getFollowed(),
  ]);
}

/**
 * Compares with true exactly: the value is undefined before the first identity and false right
 * after a sign-out, and neither means that the next stranger has arrived.
 */
const waitForAnonymous = () => waitFor(() => expect(useAuthStore.getState().isAnonymous).toBe(true));

// Repeats the stay of a guest in one running app. Names and uids of all rounds are collected and
// looked for only at the end, so an answer that arrives rounds later is caught too.
test('whoever signs out leaves nothing behind, ten times in a row, also in the middle of slow requests', async () => {
  const app = startApp();
  await waitForAnonymous();
  const gone: string[] = [];

  for (let round = 1; round <= 10; round += 1) {
    const name = `Guest${round}`;
    const { user } = await app().auth.registerWithEmailAndPassword(`${name}@example.com`, 'Papas#2026');
    // A new account has no profile yet. Waiting for this error makes sure that the query has
    // settled for the new uid before the profile is created.
    await waitFor(() => expect(app().profile.error?.message).toBe('No user for uid'));
    await app().create.mutateAsync({ name, lastname: 'Mora', country: { id: 1 } });
    await waitFor(() => expect(app().profile.data?.name).toBe(name));

    await writeText(`tessal-pending-order${user.uid}`, name);
    await writeText('1-34-selectedCard', name);
    goShopping(name);
    // Some leave at leisure, some before an answer, some before a refusal.
    const way = round % 3;
    // Rounds 3, 6 and 9 leave at leisure. Rounds 1, 4, 7 and 10 leave during slow requests, and
    // rounds 2, 5 and 8 during slow ones that end in status 500.
    if (way) {
      await sandbox.demandFault({ kind: 'slow', milliseconds: 400 });
      if (way === 2) await sandbox.demandFault({ kind: 'status', status: 500, path: '/api/*' });
      // Neither request is awaited, since the sign-out has to overtake them. mutate is used here
      // instead of mutateAsync because its failure doesn't become an unhandled rejection.
      void app().profile.refetch();
      app().create.mutate({ name, lastname: 'Rojas', country: { id: 1 } });
      // 50 ms are enough to send the requests and far less than the 400 ms until their answers.
      await wait(50);
    }
    // Noted before the sign-out, while the account is still at hand.
    gone.push(name, user.uid);
    await app().signOut();
    // Once signOut resolves, the old uid must be gone already. The next anonymous identity may
    // come later, which is why it is awaited separately.
    expect(useAuthStore.getState()).toMatchObject({ uid: undefined, isAnonymous: false });
    // Faults outlive the request that met them, so they are withdrawn here; otherwise they would
    // also strike the next round.
    await sandbox.ask('DELETE', 'control/faults');
    await waitForAnonymous();
  }

  // Round 10 leaves in the middle of slow requests. 600 ms outlast their 400, so late answers have
  // landed before memory is read.
  await wait(600);
  // Shows that the spy does see the paths of the present identity; without this, an empty list
  // would pass for a clean one.
  await waitFor(() => expect(getFollowed().join()).toContain(useAuthStore.getState().uid));
  const memory = await readMemory();
  // Compares the list of found traces with an empty one, so a failure names what was left.
  expect(gone.filter((trace) => memory.includes(trace))).toEqual([]);
});

type App = ReturnType<typeof startApp>;

const home = liveAt('Lucía', { default: true });

const lucia = 'lucia.andrade@example.com';
const mateo = 'mateo.rojas@example.com';

/**
 * The account is switched off at the back end, where the app doesn't notice; checkIdentity then
 * makes it look.
 */
const disableElsewhere = async () => {
  await sandbox.ask('PUT', `control/accounts/${lucia}`, { on: false });
  await checkIdentity();
};

/**
 * Gives null when nothing is stored, which is what the rows without a social sign-in expect.
 */
const readSsoUser = async () => JSON.parse((await readText('tessal-sso-user')) ?? 'null') as object | null;

// Each row holds the way of leaving, the action for it and the provider through which the newcomer
// arrives. The last is undefined where no social sign-in follows.
test.each<[string, (app: App) => Promise<unknown>, string | undefined]>([
  ['signed out', (app) => app().signOut(), undefined],
  ['disabled elsewhere', disableElsewhere, undefined],
  [
    'replaced by one with a password',
    (app) => app().auth.registerWithEmailAndPassword(mateo, 'Papas#2026'),
    undefined,
  ],
  ['replaced by one of Google', (app) => app().auth.signInWithGoogle(), 'Google'],
  ['replaced by one of Apple', (app) => app().auth.signInWithApple(), 'Apple'],
])('of an account that is %s, the next customer finds nothing', async (_way, leave, broughtBy) => {
  const app = startApp();
  await waitForAnonymous();
  // The anonymous uid from before the sign-in is a trace too, and has to be noted before the
  // account replaces it.
  const stranger = useAuthStore.getState().uid ?? '';

  chooseAccount(lucia);
  const { user } = await app().auth.signInWithGoogle();
  await waitFor(() => expect(app().profile.error?.message).toBe('No user for uid'));
  await app().create.mutateAsync({ name: 'Lucía', lastname: 'Andrade', country: { id: 1 } });
  await waitFor(() => expect(app().profile.data?.name).toBe('Lucía'));
  // Takes the value that follows the key ending in push-installation in the serialised storage
  // pairs.
  const findPhone = async () => (await readMemory()).match(/push-installation","([^"]+)/)?.[1] ?? '';
  // The installation is registered in the background, so the test waits for it; leaving earlier
  // would give nothing to look for.
  await waitFor(async () => expect(await findPhone()).not.toBe(''));
  const phone = await findPhone();

  goShopping('Lucía');
  await writeText('wantBillingInfo', 'true');
  await writeText('1-1-paymentMethodId', 'Lucía');
  await writeSecret('1-34-selectedCard', 'Lucía');
  // The second one waits for the first.
  await sandbox.demandFault({ kind: 'slow', path: '/api/z-ave/shipping-address', milliseconds: 1000 });
  // Both saves are started without waiting. The first is held up for a second, so the second is
  // still queued when the customer leaves and must not be sent in the name of the next one.
  app().saveAddress.mutate(home);
  app().saveAddress.mutate(home);
  await wait(100);

  // Chosen before leaving, because the rows with Google and Apple sign in straight away and have
  // to meet the other account.
  chooseAccount(mateo);
  await leave(app);
  await waitFor(() => expect(useAuthStore.getState().uid).toEqual(expect.not.stringMatching(user.uid)));
  expect(screens.returnToStart).toHaveBeenCalledTimes(1);
  // Longer than the delay of 1000 ms, so the first save has been answered, and anything it sets
  // off has had time to show.
  await wait(1500);

  const memory = await readMemory();
  // The search is case-sensitive: 'Luc' finds the name, also where its accented letter is written
  // differently, but not the address in lower case, which is therefore listed separately.
  expect(['Luc', lucia, user.uid, stranger, phone].filter((trace) => memory.includes(trace))).toEqual([]);
  // Its value is just 'true', which could come from anywhere in the text, so this one is read by
  // its key.
  expect(await readText('wantBillingInfo')).toBeUndefined();
  // What the newcomer has brought is still there.
  expect(await readSsoUser()).toEqual(broughtBy ? expect.objectContaining({ name: 'Mateo' }) : null);
  expect(google.getCredential()).toEqual(broughtBy === 'Google' ? expect.anything() : undefined);
  // Applies to the rows that end in an account. An empty list shows that the queued address didn't
  // end up with the newcomer.
  if (useAuthStore.getState().isAnonymous === false) expect(await fetchShippingAddress(1)).toEqual([]);
});

test('orders move to the account in each country where it has a profile, if need be after a restart', async () => {
  const app = startApp();
  await waitForAnonymous();
  const { user } = await app().auth.registerWithEmailAndPassword(mateo, 'Papas#2026');
  // Profiles exist in Ecuador and Colombia but not in Chile, whose order is therefore missing from
  // the list expected at the end.
  for (const id of [ECUADOR.id, COLOMBIA.id])
    await app().create.mutateAsync({ name: 'Mateo', lastname: 'Rojas', country: { id } });
  await app().signOut();
  await waitForAnonymous();

  const order = async (code: CountryCode) => {
    const cart = await startCart(code);
    await cart.add(20, 2);
    return (await cart.order(PaymentMethodId.CASH_ID)).id;
  };
  await order('CL');
  const inColombia = await order('CO');
  const inEcuador = await order('EC');
  // Puts an order into the cache under the anonymous uid, as if its page were open. After the
  // sign-in it must be found under the uid of the account.
  cache.setQueryData(orderKey(useAuthStore.getState().uid, inEcuador), { id: inEcuador });

  const path = '/v2/order/update-user-orders/*';
  // Refuses the first two requests to move orders, so the move can't be completed by these.
  await sandbox.demandFault({ kind: 'status', status: 403, path, times: 2 });
  await app().auth.signInWithEmailAndPassword(mateo, 'Papas#2026');
  // Whoever looks at an order goes on doing so.
  expect(cache.getQueryData(orderKey(user.uid, inEcuador))).toEqual({ id: inEcuador });
  // An empty list means that both refusals have been used up, so the restart below meets a back
  // end that accepts the move.
  await waitFor(async () => expect(await sandbox.ask('GET', 'control/faults')).toEqual([]));

  // Plays a restart: hooks, cache and identity in memory are dropped, while nothing here clears
  // the storage from which the second start has to carry on.
  cleanup();
  cache.clear();
  useAuthStore.setState({ isAnonymous: undefined, uid: undefined, anonymousUid: undefined });
  // Until the next turn, the closed app still has the screen.
  await wait(0);
  startApp();
  const readOrders = async () => (await fetchOrderHistory({})).map(({ id }) => id);
  await waitFor(async () => expect(await readOrders()).toEqual([inEcuador, inColombia]));
});

test('while a profile can’t be read, its customer is told so once', async () => {
  const app = startApp();
  await waitForAnonymous();
  await sandbox.demandFault({ kind: 'status', status: 503, path: '/api/z-ave/users' });
  await app().auth.registerWithEmailAndPassword(mateo, 'Papas#2026');
  await waitFor(() => expect(app().profile.error).toBeTruthy());
  const { error } = app().profile;
  await wait(2500);
  // toBe compares identity, so a repeated fetch that failed with a new error object would be
  // noticed even if its message were the same.
  expect(app().profile.error).toBe(error);
});

test('whoever leaves a new account is who they were, with what they entered and what the phone has noted', async () => {
  const app = startApp();
  await waitForAnonymous();
  const { uid } = useAuthStore.getState();
  const { ONE_TIME_CARD, UNPAID_ORDERS } = CONSTANTS.STORAGE;
  // The third key carries the uid of the stranger, so it only fits again if the very same identity
  // comes back.
  const notes = [ONE_TIME_CARD, UNPAID_ORDERS, `tessal-pending-order${uid}`];
  const readNotes = () => Promise.all(notes.map(readText));
  for (const note of notes) await writeText(note, '{}');
  const place = { lat: 4.65, lng: -74.05, place: 'Carrera 7' };
  useGeoStore.setState({ selectedLocation: place, pointOnMap: place });
  const entered = { name: 'Eva' } as UserFormValues;
  useCheckoutStore.getState().setUserFormValues(entered);
  const typed = { ...home, ...place, id: 1, anonymous: true };
  useShippingAddressStore.setState({ selectedShippingAddress: typed, anonymousShippingAddress: typed });
  // Reads the entries afresh at each call, since they are compared both after the return and after
  // a real sign-out.
  const readEntries = () => [
    useGeoStore.getState().selectedLocation?.lat,
    useCheckoutStore.getState().userFormValues,
    useShippingAddressStore.getState().selectedShippingAddress,
  ];

  await app().auth.registerWithEmailAndPassword(mateo, 'Papas#2026');
  await waitFor(() => expect(app().profile.error?.message).toBe('No user for uid'));
  await writeText('1-1-paymentMethodId', 'Mateo');
  goShopping('Mateo');
  // Goes back to the identity from before the sign-in, unlike signOut, after which a new stranger
  // begins.
  await app().auth.undoSignIn();
  expect(useAuthStore.getState()).toMatchObject({ uid, anonymousUid: uid, isAnonymous: true });
  expect(await readNotes()).toEqual(['{}', '{}', '{}']);
  await waitFor(() => expect(readEntries()).toEqual([place.lat, entered, typed]));
  // Ignores case, so it covers the name as well as the address of the abandoned account.
  expect(await readMemory()).not.toMatch(/mateo/i);

  // The counterpart: after a real sign-out, the same notes and entries have to be gone.
  await app().auth.registerWithEmailAndPassword('eva@example.com', 'Papas#2026');
  await app().signOut();
  await waitForAnonymous();
  expect(await readNotes()).toEqual([undefined, undefined, undefined]);
  expect(readEntries()).toEqual([undefined, undefined, undefined]);
});

test('a tab that has slept through the stay of an account shows its stranger to nobody else', async () => {
  startApp();
  await waitForAnonymous();
  const { uid } = useAuthStore.getState();
  goShopping('Eulalia');
  // Asks the identity service directly, past the app. Storing the answer as the session looks as
  // if another tab had changed it, and checkIdentity lets this one find out.
  const next = await sandbox.ask<object>('POST', 'identity/sign-in/anonymous', {});
  await writeSecret(CONSTANTS.STORAGE.IDENTITY_SESSION, JSON.stringify(next));
  await checkIdentity();
  expect(useAuthStore.getState().uid).not.toBe(uid);
  expect(await readMemory()).not.toContain('Eulalia');
  expect(screens.returnToStart).toHaveBeenCalledTimes(1);
});

test('whoever signs in finds what they chose and typed before; after them, the phone is still in its country', async () => {
  const app = startApp();
  await waitForAnonymous();
  useCountriesStore.getState().setSelectedCountry(COLOMBIA);
  useVendorsStore.getState().setSelectedVendorId('4');
  useCataloguesStore.getState().setSelectedCatalogueId('3');
  const place = { lat: 4.65, lng: -74.05, place: 'Carrera 7' };
  useGeoStore.setState({ selectedLocation: place, pointOnMap: place });
  useShippingAddressStore.getState().setAnonymousShippingAddress({ ...home, id: 0 });
  useBillingDataStore.getState().setAnonymousBillingData(billTo('Ana') as BillingData);
  const readChoices = () => [
    useCataloguesStore.getState().selectedCatalogueId,
    useGeoStore.getState().selectedLocation,
    useShippingAddressStore.getState().anonymousShippingAddress,
    useBillingDataStore.getState().anonymousBillingData,
    useAuthStore.getState().anonymousUid,
  ];
  // Taken before the sign-in and includes the anonymous uid, so the comparison below also shows
  // that this stays known.
  const chosen = readChoices();

  await app().auth.registerWithEmailAndPassword(mateo, 'Papas#2026');
  await waitFor(() => expect(app().profile.error?.message).toBe('No user for uid'));
  // Gives the listeners half a second in which a wrong clearing would show.
  await wait(500);
  expect(readChoices()).toEqual(chosen);
  expect(screens.returnToStart).not.toHaveBeenCalled();

  await app().signOut();
  await waitForAnonymous();
  // The catalogue falls back to '1' from the chosen '3', the entries are gone, and the anonymous
  // uid is already that of the next stranger.
  expect(readChoices()).toEqual(['1', undefined, undefined, undefined, useAuthStore.getState().uid]);
  expect(useCountriesStore.getState().selectedCountry).toBe(COLOMBIA);
  expect(useVendorsStore.getState().selectedVendorId).toBe('4');
});
