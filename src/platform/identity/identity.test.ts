/*
 * Checks how a customer's session comes through restarts, outages, sign-outs and a second browser
 * tab. `startApp` loads the identity module anew over the storage in `device`, so a second call
 * within a test stands for an app that is opened again, or for another tab. Its listener notes who
 * is reported and signs in anonymously when nobody is there. Tests then compare these reports, the
 * current customer and what `device` still holds.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { inspect } from 'node:util';

import { runWorld, type World } from '../ownWorld.fixture';
import type * as Identity from '.';

type IdentityModule = typeof Identity;
type Reported = string | undefined;

const world: World = runWorld();
const password = 'Papas#2026';
/** What stays on the phone when the app is closed. */
let device: Map<string, string>;

/** The app as it starts: nothing in memory, and an anonymous sign-in whenever nobody is there. */
function startApp(): IdentityModule & { reported: Reported[] } {
  // Without the reset, `requireActual` would give the module of the previous start, with its
  // memory. Both mocks have to be in place before that module loads.
  jest.resetModules();
  jest.doMock('@/config/settings', () => ({ settings: world.getSettings() }));
  jest.doMock('../storage', () => ({
    readSecret: async (key: string) => device.get(key),
    writeSecret: async (key: string, secret: string) => void device.set(key, secret),
    removeSecret: async (key: string) => void device.delete(key),
  }));
  const identity = jest.requireActual<IdentityModule>('.');
  const reported: Reported[] = [];
  identity.onIdentityChange((user) => {
    // Nobody stays `undefined`, and a customer without an email address is noted as `anonymous`.
    // Two different anonymous customers therefore look alike here; tests that must tell them apart
    // compare the `uid`.
    reported.push(user && (user.email ?? 'anonymous'));
    // Some tests stop or break the service, so a failure here is swallowed instead of ending as an
    // unhandled rejection.
    if (!user) void identity.signInAnonymously().catch(() => {});
  });
  // The array is the one that the listener goes on filling, so tests also see what is reported
  // later.
  return { ...identity, reported };
}

beforeEach(() => {
  device = new Map();
});
afterEach(() => jest.restoreAllMocks());

const email = 'ana@example.com';

test('the customer stays the same when the app, the service or the network comes and goes', async () => {
  const app = startApp();
  const { user } = await app.registerWithEmailAndPassword(email, password);
  expect(app.getCurrentUser()).toEqual(user);

  await world.stop();
  const offline = startApp();
  await expect(offline.getIdToken()).rejects.toMatchObject({ code: 'auth/network-request-failed' });
  // A single entry: the customer comes from the device, and the failed request reports no
  // sign-out.
  expect(offline.reported).toEqual([email]);

  await world.start();
  expect(await offline.getIdToken()).toEqual(expect.any(String));
  expect(offline.getCurrentUser()?.uid).toBe(user.uid);
});

test('a service that is unwell signs nobody out', async () => {
  await startApp().registerWithEmailAndPassword(email, password);
  await world.breakAccounts();
  const app = startApp();
  // An answer came, but not one that denies the customer. The next test has the service deny them,
  // with another code and another outcome.
  await expect(app.getIdToken()).rejects.toMatchObject({ code: 'auth/internal-error' });
  expect(app.reported).toEqual([email]);
});

test('whoever the service no longer knows is signed out, and the app goes on with an anonymous customer', async () => {
  await startApp().registerWithEmailAndPassword(email, password);
  await world.forgetAccounts();

  const app = startApp();
  await expect(app.getIdToken()).rejects.toMatchObject({ code: 'auth/user-token-expired' });
  // The refusal above made the listener start an anonymous sign-in. This second call gets the
  // token of that new customer.
  await app.getIdToken();
  expect(app.reported).toEqual([email, undefined, 'anonymous']);
});

test('an ID token is kept for its hour, then renewed once for all who ask', async () => {
  const app = startApp();
  await app.signInAnonymously();
  const countRenewals = await world.watchRenewals();

  await app.getIdToken();
  expect(await countRenewals()).toBe(0);

  // The real function is kept first, as the mock would otherwise call itself. Time still runs, but
  // 3,600,000 ms ahead.
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 60 * 60_000);
  // Two calls at once share one renewal, and the third finds the new token: three calls, a count
  // of 1.
  await Promise.all([app.getIdToken(), app.getIdToken()]);
  await app.getIdToken();
  expect(await countRenewals()).toBe(1);
});

test('a slow sign-in neither undoes a sign-out nor replaces who came later', async () => {
  const app = startApp();
  await app.registerWithEmailAndPassword(email, password);
  await world.delayPasswords(200);

  // Not awaited on purpose: the sign-out has to overtake it while the service holds back its
  // answer.
  const late = app.signInWithEmailAndPassword(email, password);
  await app.signOut();
  await expect(late).rejects.toMatchObject({ code: 'auth/outdated' });
  await app.getIdToken();
  expect(app.getCurrentUser()).toMatchObject({ isAnonymous: true });
  // If the late answer had still been taken, the email address would stand once more at the end.
  expect(app.reported.slice(-3)).toEqual([email, undefined, 'anonymous']);
});

test('requests that start before the first customer is there wait for them', async () => {
  const app = startApp();
  // Nobody is on the device, so the token is that of the customer whom the listener signs in.
  expect(await app.getIdToken()).toEqual(expect.any(String));
  expect(app.reported).toEqual([undefined, 'anonymous']);
});

describe('whoever had no account before', () => {
  const eva = 'eva@example.com';

  /** Somebody without an account gets one, and closes the app. */
  async function signUp() {
    const app = startApp();
    const { user } = await app.signInAnonymously();
    await app.registerWithEmailAndPassword(email, password);
    await app.getIdToken();
    return user;
  }

  test('is the same again when they don’t want it after all', async () => {
    const before = await signUp();
    const app = startApp();
    await app.getIdToken();
    expect(app.getAnonymousUser()).toEqual(before);

    await app.undoSignIn();
    // The second call finds nothing left to undo and must leave the anonymous customer alone.
    await app.undoSignIn();
    expect(app.getCurrentUser()).toEqual(before);
    expect(await app.getIdToken()).toEqual(expect.any(String));
    expect([...device.values()].join()).not.toContain(email);
    // There is no `undefined` between the two. With one, the listener would have begun a sign-in
    // of its own and might have replaced the customer who just came back.
    expect(app.reported).toEqual([email, 'anonymous']);
  });

  test.each<[string, (app: IdentityModule) => Promise<unknown>]>([
    ['signed out', (app) => app.signOut()],
    ['replaced by another', (app) => app.registerWithEmailAndPassword(eva, password)],
    ['gone at the service', () => world.forgetAccounts()],
  ])('is forgotten with an account that is %s', async (_way, end) => {
    const before = await signUp();
    const app = startApp();
    await app.getIdToken();
    await end(app);
    // Makes the app ask about its session, which is how it learns that the service has forgotten
    // the account. That failure is expected, so it is swallowed.
    await app.checkSession().catch(() => {});
    await app.getIdToken();
    expect([...device.values()].join()).not.toContain(before.uid);
    // Somebody new may be anonymous by now, so the test asks for another `uid` and not for nobody.
    expect(app.getAnonymousUser()?.uid).not.toBe(before.uid);
  });
});

describe('in two tabs of a browser', () => {
  /** The older tab holds Ana, and is the first to look after the other one has been used. */
  async function openTabs() {
    // Both tabs share `device` but have their own module memory. Ana registers before the newer
    // tab starts, so that it finds her there.
    const older = startApp();
    await older.registerWithEmailAndPassword(email, password);
    await older.getIdToken();
    const newer = startApp();
    await newer.getIdToken();
    return { older, newer };
  }
  // A missing entry is read as `null` instead of failing in the parser.
  const readDevice = () => JSON.parse(device.get('identity-session') ?? 'null') as unknown;
  const eva = 'eva@example.com';

  test.each<[string, string, (tab: IdentityModule) => Promise<unknown>]>([
    ['signed in', eva, (tab) => tab.registerWithEmailAndPassword(eva, password)],
    ['signed out', 'anonymous', (tab) => tab.signOut().then(tab.signInAnonymously)],
    [
      'signed out and in again',
      email,
      (tab) => tab.signOut().then(() => tab.signInWithEmailAndPassword(email, password)),
    ],
  ])('whoever has %s in one is the customer of both', async (_change, expected, change) => {
    const { older, newer } = await openTabs();
    await change(newer);
    const kept = readDevice();
    await older.checkSession();
    expect(older.reported.at(-1)).toBe(expected);
    expect(older.getCurrentUser()?.uid).toBe(newer.getCurrentUser()?.uid);
    // The older tab takes over what the newer one has written and writes nothing different in its
    // place.
    expect(readDevice()).toEqual(kept);
  });

  test('whoever orders is followed by nobody until they have', async () => {
    const { older, newer } = await openTabs();
    older.holdCustomer(true);
    await newer.registerWithEmailAndPassword(eva, password);
    await older.checkSession();
    expect(older.getCurrentUser()).toMatchObject({ email });
    expect(readDevice()).toMatchObject({ user: { email: eva } });

    older.holdCustomer(false);
    // Letting go is enough to make the tab look at the device again, but nothing can be awaited
    // for it, hence the short wait.
    await wait(10);
    // The change goes straight from Ana to Eva, without a moment in which nobody is signed in.
    expect(older.reported.slice(-2)).toEqual([email, eva]);
  });

  test('whoever signs in in one stays, though the other has not heard of it when it renews its token', async () => {
    const { older, newer } = await openTabs();
    const kept = device.get('identity-session');
    await newer.registerWithEmailAndPassword(eva, password);
    await newer.getIdToken();
    // Until it is restored, each read of the device gives Ana's old session, as if Eva's had not
    // been seen yet. Restoring has to come before `readDevice`, which reads through the same
    // `get`.
    const look = jest.spyOn(device, 'get').mockReturnValue(kept);
    await older.checkSession();
    await wait(10);
    look.mockRestore();
    expect(readDevice()).toMatchObject({ user: { email: eva } });
  });

  test('whoever signs out in one takes nobody else along', async () => {
    const { older, newer } = await openTabs();
    await newer.registerWithEmailAndPassword(eva, password);
    await older.signOut();
    await older.getIdToken();
    // The older tab signs Ana out, finds Eva on the device and goes on with her instead of with an
    // anonymous customer.
    expect(older.getCurrentUser()).toMatchObject({ email: eva });
    expect(readDevice()).toMatchObject({ user: { email: eva } });
  });
});

test.each([
  ['as it is', (link: string) => link],
  [
    'inside one that opens the app',
    (link: string) => `https://demo.firebaseapp.com/__/auth/links?link=${encodeURIComponent(link)}`,
  ],
])('a mailed link brings the customer in: %s', async (_name, wrap) => {
  const app = startApp();
  await app.sendSignInLinkToEmail(email);
  const link = wrap(await world.readMail());

  expect(app.isSignInWithEmailLink(link)).toBe(true);
  // A `mode` in the address is not enough to make it a sign-in link.
  expect(app.isSignInWithEmailLink('http://localhost:8081/menu?mode=dark')).toBe(false);
  expect(await app.signInWithEmailLink(email, link)).toMatchObject({ user: { email, isAnonymous: false } });
  expect(await app.getSignInMethodsForEmail(email)).toEqual(['emailLink']);
});

test('a phone is linked to whoever is signed in, who stays signed in', async () => {
  const app = startApp();
  await app.registerWithEmailAndPassword(email, password);
  // Awaited further down, because the outcome depends on the world: one that can't read phone
  // codes has to refuse the sending.
  const sending = app.verifyPhoneNumber('+593991234567');
  if (!world.readPhoneCode)
    return expect(sending).rejects.toMatchObject({ code: 'auth/operation-not-allowed' });

  const { verificationId } = await sending;
  expect(await app.linkPhone(verificationId, await world.readPhoneCode())).toMatchObject({
    user: { phoneNumber: '+593991234567', providerIds: ['password', 'phone'] },
  });
  expect(app.getCurrentUser()?.phoneNumber).toBe('+593991234567');
  expect(app.reported.at(-1)).toBe(email);
});

test('a linked Google account is a way in, until it is unlinked', async () => {
  const app = startApp();
  const google = await world.getGoogleCredential();
  const { user } = await app.registerWithEmailAndPassword(email, password);
  await app.linkCredential(google);
  await app.signOut();

  // The same `uid` as at registration shows that the Google account leads to the linked customer
  // and not to a new one. The sign-out before it makes sure that the credential alone brings them
  // in.
  expect(await app.signInWithCredential(google)).toMatchObject({
    user: { uid: user.uid, email, providerIds: ['password', 'google.com'] },
    profile: { name: 'Lucía Andrade' },
  });
  await app.unlinkProvider('google.com');
  expect(app.getCurrentUser()).toMatchObject({ uid: user.uid, providerIds: ['password'] });
  expect(await app.getIdToken()).toEqual(expect.any(String));
});

test('a refusal says why, and nothing of what was sent', async () => {
  const error = await startApp()
    .signInWithEmailAndPassword(email, password)
    .catch((reason: Error) => reason);
  expect(error).toMatchObject({ name: 'IdentityError', code: 'auth/user-not-found' });
  // By default `inspect` stops a few levels down. Without a limit it also shows a password that
  // hides deep in a nested cause or request.
  expect(inspect(error, { depth: null })).not.toContain(password);
});
