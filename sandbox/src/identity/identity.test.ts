/*
 * Drives a sandbox through its HTTP routes with injected requests, so no port is opened, and
 * checks the accounts, sessions and refusals that come back. JSON routes are called with ask and
 * form pages with submit; chooseAccount plays a whole visit to a provider's page and returns the
 * credential that the app would get. Mails and texts are read from the sandbox's outbox. Each test
 * gets its own sandbox in the shared variable, and time passes only when a test moves the faked
 * clock.
 */
import { buildSandbox, type Sandbox } from '../server';

const password = 'Papas#2026';
const continueUrl = 'http://localhost:8081/magic-link';
/**
 * Milliseconds, as Jest's timers count them: minutes(61) is 3,660,000, one minute more than an ID
 * token lasts.
 */
const minutes = (count: number) => count * 60_000;

/**
 * Merges the answers of all routes into one shape, so that tests can destructure without checks.
 * Nothing verifies it: a refusal carries code and message, and the other members are undefined
 * then.
 */
interface Reply {
  user: { uid: string; email?: string; isAnonymous: boolean; providerIds: string[] };
  idToken: string;
  refreshToken: string;
  verificationId: string;
  methods: string[];
  profile: object;
  code?: string;
}

let sandbox: Sandbox;

/**
 * A refusal resolves like any other answer, since inject does not throw on a 400 or 429; tests
 * therefore look at code. The host header matters too: return addresses must have its host name,
 * localhost, while their port may differ.
 */
async function ask(path: string, payload: object = {}, idToken?: string): Promise<Reply> {
  const headers = { host: 'localhost:4000', ...(idToken && { authorization: `Bearer ${idToken}` }) };
  return (await sandbox.http.inject({ method: 'POST', url: `/identity/${path}`, headers, payload })).json();
}

/** Fills in one of the pages that open outside the app. */
async function submit(page: string, fields: Record<string, string>): Promise<string> {
  // Encodes the fields as a browser form would: 'Nuevas#2026' travels as 'Nuevas%232026'.
  const payload = new URLSearchParams(fields).toString();
  const headers = { host: 'localhost:4000', 'content-type': 'application/x-www-form-urlencoded' };
  const reply = await sandbox.http.inject({ method: 'POST', url: `/identity/${page}`, headers, payload });
  return reply.body;
}

async function chooseAccount(provider: string, choice = 'mateo.rojas@example.com') {
  const page = await submit('choose-account', { provider, returnTo: 'http://localhost:8081', choice });
  // Cuts the JSON object out of the script that posts it to the app's origin. After a cancelled
  // choice or an error page, nothing but providerId remains in the credential.
  const answer = /postMessage\((\{.+?\}), "http:\/\/localhost:8081"\)/.exec(page)?.[1] ?? '{}';
  return { providerId: provider, ...JSON.parse(answer) };
}

/**
 * Reads the newest mail at the moment of the call, so take the link before another mail is sent.
 */
const lastLink = () => sandbox.outbox.mails.at(-1)?.link ?? '';

beforeEach(async () => {
  // Date is faked, which lets tests age tokens, keys and lockouts. The four functions listed stay
  // real because awaited requests need them to finish. The clock is replaced before the sandbox is
  // built, so both start from the same time.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'setTimeout', 'queueMicrotask'] });
  sandbox = await buildSandbox();
});
afterEach(async () => {
  // Real timers return first, so that closing the server cannot wait on a clock that nobody moves
  // any more.
  jest.useRealTimers();
  await sandbox.http.close();
});

test('a token says who somebody is for an hour; the session renews it until the customer signs out', async () => {
  const { user, idToken, refreshToken } = await ask('sign-in/anonymous');
  expect(await sandbox.tokens.read(idToken)).toEqual({ uid: user.uid, isAnonymous: true });

  jest.advanceTimersByTime(minutes(61));
  expect(await sandbox.tokens.read(idToken)).toBeUndefined();
  // The refresh token outlives the ID token: 61 minutes later it still yields a new one for the
  // same uid.
  const renewed = await ask('tokens', { refreshToken });
  expect(await sandbox.tokens.read(renewed.idToken)).toMatchObject({ uid: user.uid });

  await ask('sign-out', { refreshToken });
  expect(await ask('tokens', { refreshToken })).toMatchObject({ code: 'auth/user-token-expired' });
});

// Columns are the name, the path, the body and the expected code. The capitals in the first row
// show that addresses are compared without regard to case, and '12345' is one character short of
// the six required.
test.each([
  ['an address in use', 'accounts', { email: 'ANA@example.com', password }, 'auth/email-already-in-use'],
  ['a short password', 'accounts', { email: 'new@example.com', password: '12345' }, 'auth/weak-password'],
  ['no address', 'accounts', { email: 'ana', password }, 'auth/invalid-email'],
  ['nobody', 'sign-in/password', { email: 'new@example.com', password }, 'auth/user-not-found'],
  [
    'a wrong password',
    'sign-in/password',
    { email: 'ana@example.com', password: 'x' },
    'auth/wrong-password',
  ],
  [
    'a link to elsewhere',
    'mails/sign-in-link',
    { email: 'ana@example.com', continueUrl: 'http://evil.example' },
    'auth/unauthorized-continue-uri',
  ],
  ['a reset for nobody', 'mails/new-password', { email: 'new@example.com' }, 'auth/user-not-found'],
  [
    'an invented credential',
    'sign-in/provider',
    { providerId: 'google.com', token: 'x' },
    'auth/invalid-credential',
  ],
])('%s is refused', async (_name, path, body, code) => {
  // Some rows need an existing account: without it the address would not be in use, and a wrong
  // password would be answered with auth/user-not-found.
  await ask('accounts', { email: 'ana@example.com', password });
  expect(await ask(path, body)).toMatchObject({ code, message: expect.any(String) });
});

test('after five wrong passwords not even the right one counts for five minutes', async () => {
  const email = 'ana@example.com';
  await ask('accounts', { email, password });
  // The guesses run one after another, and each must be refused as wrong before the sixth attempt,
  // with the right password, meets the lock.
  for (let time = 0; time < 5; time += 1) await ask('sign-in/password', { email, password: 'guess' });

  expect(await ask('sign-in/password', { email, password })).toMatchObject({
    code: 'auth/too-many-requests',
  });
  // One millisecond past the five minutes keeps the test clear of the exact boundary.
  jest.advanceTimersByTime(minutes(5) + 1);
  expect(await ask('sign-in/password', { email, password })).toMatchObject({ user: { email } });
});

test('a mailed link opens the account once, for its own address only', async () => {
  const email = 'ana@example.com';
  await ask('mails/sign-in-link', { email, continueUrl });
  const link = lastLink();
  expect(link).toMatch(/^http:\/\/localhost:8081\/magic-link\?mode=signIn&key=.+/);

  // This attempt comes before the valid one on purpose: a wrong address must leave the link
  // unspent, or the next call would fail.
  expect(await ask('sign-in/email-link', { email: 'eva@example.com', link })).toMatchObject({
    code: 'auth/invalid-email',
  });
  expect(await ask('sign-in/email-link', { email, link })).toMatchObject({
    user: { email, isAnonymous: false },
  });
  expect(await ask('sign-in/email-link', { email, link })).toMatchObject({
    code: 'auth/invalid-action-code',
  });
  // An account opened by a link has no password, so that method is not listed.
  expect(await ask('sign-in-methods', { email })).toEqual({ methods: ['emailLink'] });
});

// Somebody may register an address that is not theirs. Whoever opens the mailed link proves that
// it is, keeps the same uid, and the earlier password and session stop working.
test('the first mailed link ends what others may have set up under an address; later ones end nothing', async () => {
  const email = 'ana@example.com';
  const stranger = await ask('accounts', { email, password });
  // Asks for a fresh link on each call, because the previous one is spent.
  const enter = async () => {
    await ask('mails/sign-in-link', { email, continueUrl });
    return ask('sign-in/email-link', { email, link: lastLink() });
  };

  const owner = await enter();
  expect(owner.user.uid).toBe(stranger.user.uid);
  // The whole reply can serve as the body: the route reads refreshToken and ignores the rest.
  expect(await ask('tokens', stranger)).toMatchObject({ code: 'auth/user-token-expired' });
  expect(await ask('sign-in/password', { email, password })).toMatchObject({ code: 'auth/wrong-password' });

  // The owner now sets a password and starts a session with it; the second link must leave both
  // intact.
  await ask('mails/new-password', { email });
  const key = new URL(lastLink()).searchParams.get('key') ?? '';
  await submit('new-password', { key, password: 'Nuevas#2026' });
  const phone = await ask('sign-in/password', { email, password: 'Nuevas#2026' });
  await enter();
  expect(await ask('tokens', phone)).toMatchObject({ user: { email } });
  expect(await ask('sign-in-methods', { email })).toEqual({ methods: ['password', 'emailLink'] });
});

test('a new password is chosen on the mailed page and ends every session', async () => {
  const email = 'ana@example.com';
  const { refreshToken } = await ask('accounts', { email, password });
  await ask('mails/new-password', { email });
  const key = new URL(lastLink()).searchParams.get('key') ?? '';

  // A password that is too short does not spend the key, so the same key succeeds on the next line
  // and is refused on the one after.
  expect(await submit('new-password', { key, password: 'abc' })).toContain('at least 6 characters');
  expect(await submit('new-password', { key, password: 'Nuevas#2026' })).toContain('has been changed');
  expect(await submit('new-password', { key, password: 'Otra#2026' })).toContain('no longer works');

  // The session began at registration, before the change of password, and has ended with it.
  expect(await ask('tokens', { refreshToken })).toMatchObject({ code: 'auth/user-token-expired' });
  expect(await ask('sign-in/password', { email, password })).toMatchObject({ code: 'auth/wrong-password' });
  expect(await ask('sign-in/password', { email, password: 'Nuevas#2026' })).toMatchObject({
    user: { email },
  });
});

test('a chosen Google account signs in again to the same account; another provider may not take its address', async () => {
  const first = await ask('sign-in/provider', await chooseAccount('google.com'));
  expect(first).toMatchObject({
    user: { email: 'mateo.rojas@example.com', displayName: 'Mateo Rojas', providerIds: ['google.com'] },
    profile: { given_name: 'Mateo', family_name: 'Rojas', name: 'Mateo Rojas' },
  });

  const second = await ask('sign-in/provider', await chooseAccount('google.com'));
  expect(second.user.uid).toBe(first.user.uid);
  // The ready-made person has the same address at both providers, and the Google account already
  // holds it.
  expect(await ask('sign-in/provider', await chooseAccount('facebook.com'))).toMatchObject({
    code: 'auth/account-exists-with-different-credential',
  });
});

test('whoever keeps their address from Facebook has one account, without an e-mail', async () => {
  const enter = async () =>
    ask('sign-in/provider', await chooseAccount('facebook.com', 'sofia.vera@example.com'));
  const { user, profile } = await enter();
  // toEqual fails on an unexpected member with a value, so this also proves that no email is given
  // away.
  expect(user).toEqual({
    uid: expect.any(String),
    displayName: 'Sofía Vera',
    isAnonymous: false,
    providerIds: ['facebook.com'],
  });
  expect(profile).not.toHaveProperty('email');
  expect((await enter()).user.uid).toBe(user.uid);
});

test('providers are linked once, to one account, and an account without any can be entered again', async () => {
  const ana = await ask('accounts', { email: 'ana@example.com', password });
  const eva = await ask('accounts', { email: 'eva@example.com', password });
  // One credential serves the whole test, since neither linking nor signing in spends it.
  const google = await chooseAccount('google.com');

  expect(await ask('links/provider', google, ana.idToken)).toMatchObject({
    user: { email: 'ana@example.com', providerIds: ['password', 'google.com'] },
  });
  expect(await ask('links/provider', google, ana.idToken)).toMatchObject({
    code: 'auth/provider-already-linked',
  });
  // Same credential, different caller: the refusal now says that another account holds it, not
  // that the link exists already.
  expect(await ask('links/provider', google, eva.idToken)).toMatchObject({
    code: 'auth/credential-already-in-use',
  });
  expect(await ask('links/end', { providerId: 'google.com' }, ana.idToken)).toMatchObject({
    user: { providerIds: ['password'] },
  });

  // Unlinking has released the Google account, so it opens an account of its own. That account
  // then loses its one provider, and signing in again must lead back to the same uid.
  const mateo = await ask('sign-in/provider', google);
  await ask('links/end', { providerId: 'google.com' }, mateo.idToken);
  expect((await ask('sign-in/provider', google)).user.uid).toBe(mateo.user.uid);
});

test('a phone is linked with the code that it received, and wrong guesses run out', async () => {
  const { idToken } = await ask('accounts', { email: 'ana@example.com', password });
  const sendCode = async (phoneNumber = '+5930991234567') => {
    const { verificationId } = await ask('phone-codes', { phoneNumber });
    // The text begins with the six digits of the code.
    return { verificationId, code: sandbox.outbox.texts.at(-1)?.text.slice(0, 6) };
  };

  const guessed = await sendCode();
  // The later member wins in the spread, so 'wrong!' replaces the real code. The fifth miss spends
  // the verification, and then even the right code is refused.
  for (let time = 0; time < 5; time += 1) await ask('links/phone', { ...guessed, code: 'wrong!' }, idToken);
  expect(await ask('links/phone', guessed, idToken)).toMatchObject({
    code: 'auth/invalid-verification-code',
  });

  expect(await ask('links/phone', await sendCode(), idToken)).toMatchObject({
    user: { phoneNumber: '+5930991234567', providerIds: ['password', 'phone'] },
  });

  // A second number replaces the first, so 'phone' is still listed once.
  const newNumber = '+573001234567';
  expect(await ask('links/phone', await sendCode(newNumber), idToken)).toMatchObject({
    user: { phoneNumber: newNumber, providerIds: ['password', 'phone'] },
  });
  const eva = await ask('accounts', { email: 'eva@example.com', password });
  expect(await ask('links/phone', await sendCode(newNumber), eva.idToken)).toMatchObject({
    code: 'auth/credential-already-in-use',
  });
});

test('a way to sign in can be switched off, and an account disabled', async () => {
  const { refreshToken } = await ask('accounts', { email: 'ana@example.com', password });
  const put = (url: string) => sandbox.http.inject({ method: 'PUT', url, payload: { on: false } });
  await put('/control/sign-in-methods/google.com');
  await put('/control/accounts/ana@example.com');

  // The page still hands out a credential; the switch takes effect when it is used to sign in.
  expect(await ask('sign-in/provider', await chooseAccount('google.com'))).toMatchObject({
    code: 'auth/operation-not-allowed',
  });
  // The session itself was never ended: the refusal comes from the account's state when a new
  // token is asked for.
  expect(await ask('tokens', { refreshToken })).toMatchObject({ code: 'auth/user-disabled' });
});
