/*
 * Runs the sign-in methods of useAuth against a sandbox and checks what the customer reads, who is
 * signed in and what stays on the phone. Tests order faults or switch off sign-in methods through
 * the sandbox, and chooseAccount sets what a provider's page answers. The tests share one set of
 * methods and one storage, so beforeEach signs out and removes the stored name.
 */
import { renderHook } from '@testing-library/react-native';

import { logSignInUtility, logSignUpFailUtility } from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { getCurrentUser, signOut } from '@/platform/identity';
import { setUpOwnSandbox } from '@/platform/ownSandbox.fixture';
import { google } from '@/platform/socialSignIn';
import { openPage } from '@/platform/socialSignIn/openPage';
import { readText, removeText } from '@/platform/storage';

import { chooseAccount } from './chooseAccount.fixture';
import { getUserFromLocalStorage } from './ssoUser';
import { useAuth } from './useAuth';

// Calls of jest.mock are lifted above the imports, so the factory fetches the fixture itself
// instead of using the imported name.
jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());
jest.mock('@/platform/socialSignIn/openPage');
jest.mock('@/analytics', () => ({
  ...jest.requireActual('@/analytics'),
  logSignInUtility: jest.fn(),
  logSignUpFailUtility: jest.fn(),
}));

const sandbox = setUpOwnSandbox();
/**
 * Rendered here and not in a test, because the test.each tables below take its functions while the
 * tests are still being collected.
 */
const auth = renderHook(useAuth).result.current;
const { MAGIC_LINK_EMAIL, SSO_USER_TOKEN } = CONSTANTS.STORAGE;

/**
 * Several tests register this address anew, so they need accounts not to last from one test to the
 * next.
 */
const email = 'ana@example.com';
const password = 'Papas#2026';
const lucia = 'lucia.andrade@example.com';

/**
 * Reads the stored text itself, past getUserFromLocalStorage, which may hold it back; a key that
 * isn't there gives null.
 */
const readSsoUser = async () => JSON.parse((await readText(SSO_USER_TOKEN)) ?? 'null') as unknown;

beforeEach(async () => {
  // Clears the recorded calls but not the implementations: an answer set by chooseAccount lasts
  // into later tests until it is replaced.
  jest.clearAllMocks();
  await signOut();
  await google.signOut();
  await removeText(SSO_USER_TOKEN);
});

test('a wrong password is refused by the back end; the identity service is not asked', async () => {
  await auth.registerWithEmailAndPassword(email, password);
  await auth.signInAnonymously();
  // If the identity service were asked, it would answer 500 and other words would come out. The
  // back end's 403 is passed on without a code, and by the status in its message it is read as a
  // wrong password.
  await sandbox.demandFault({ kind: 'status', status: 500, path: '/identity/sign-in/password' });
  await expect(auth.signInWithEmailAndPassword(email, 'wrong')).rejects.toThrow(
    'Your user or password does not exist or are incorrect',
  );
  // The fault was set without a number of times, so it is taken away before the right password
  // goes on to the identity service.
  await sandbox.ask('DELETE', 'control/faults');
  expect(await auth.signInWithEmailAndPassword(email, password)).toMatchObject({ user: { email } });
});

// A failure without a status becomes auth/network-request-failed in checkPassword, and a 503
// becomes auth/internal-error.
test.each([
  ['offline', { kind: 'drop', path: '/api/*' }, 'A network error has occurred, try again'],
  ['out of order', { kind: 'status', status: 503 }, 'The request failed, try again later'],
])("a back end that is %s is told in the customer's words", async (_name, fault, text) => {
  await auth.signInAnonymously();
  await sandbox.demandFault(fault);
  await expect(auth.signInWithEmailAndPassword(email, password)).rejects.toThrow(text);
});

test('only a sign-up that the identity service refuses counts as failed', async () => {
  await auth.registerWithEmailAndPassword(email, password);
  await expect(auth.registerWithEmailAndPassword(email, password)).rejects.toThrow(
    'The provided email is already in use by an existing user',
  );
  expect(logSignUpFailUtility).toHaveBeenCalledTimes(1);

  // A cancelled page ends the attempt before the identity service is asked, so the count stays at
  // one. Facebook's words differ between signing in and linking, as askFacebook gets the text from
  // its caller.
  chooseAccount('none');
  await expect(auth.signInWithGoogle()).rejects.toThrow('Sign in has been canceled');
  await expect(auth.signInWithFacebook()).rejects.toThrow('The user canceled the authorization attempt');
  await expect(auth.signInWithApple()).rejects.toThrow('Authorization attempt canceled');
  await expect(auth.linkFacebookAccount()).rejects.toThrow('Failed to link account to Facebook');
  expect(logSignUpFailUtility).toHaveBeenCalledTimes(1);
});

test.each([
  ['Google', auth.signInWithGoogle],
  ['Facebook', auth.signInWithFacebook],
  ['Apple', auth.signInWithApple],
])('%s brings a customer in, whose name is there for the profile', async (signInMethod, signIn) => {
  chooseAccount(lucia);
  const { user } = await signIn();
  expect(getCurrentUser()).toEqual(user);
  expect(await getUserFromLocalStorage()).toEqual({
    name: 'Lucía',
    lastName: 'Andrade',
    phoneNumber: '',
    signInMethod,
  });
  expect(logSignInUtility).toHaveBeenCalledWith(
    signInMethod,
    'Lucía Andrade',
    expect.objectContaining({ id: user.uid, email: lucia, firstName: 'Lucía' }),
  );
});

test("Apple's name waits for the customer through an outage, and goes with one who is refused", async () => {
  chooseAccount(lucia);
  await sandbox.demandFault({ kind: 'drop', path: '/identity/sign-in/provider', times: 1 });
  await expect(auth.signInWithApple()).rejects.toThrow('A network error has occurred');
  expect(await readSsoUser()).toMatchObject({ name: 'Lucía', signInMethod: 'Apple' });

  // Who comes in another way is somebody else.
  await auth.registerWithEmailAndPassword(email, password);
  // Nothing is told to this account, but the key stays: readSsoUser finds the name again below.
  expect(await getUserFromLocalStorage()).toEqual({});

  // Apple tells it once only.
  jest.mocked(openPage).mockResolvedValueOnce({});
  await expect(auth.signInWithApple()).rejects.toThrow('Authorization attempt canceled');
  jest.mocked(openPage).mockResolvedValueOnce({ token: '' });
  await expect(auth.signInWithApple()).rejects.toThrow('no identify token returned');
  expect(await readSsoUser()).toMatchObject({ name: 'Lucía', signInMethod: 'Apple' });
  expect(logSignUpFailUtility).toHaveBeenCalledTimes(1);

  // Unlike the outage above, this is a refusal of the account, so the stored name is removed.
  await sandbox.ask('PUT', 'control/sign-in-methods/apple.com', { on: false });
  await expect(auth.signInWithApple()).rejects.toThrow('The provided sign-in provider is disabled');
  expect(await readSsoUser()).toBeNull();
});

test.each([
  ['signing in', auth.signInWithGoogle],
  ['linking', auth.linkGoogleAccount],
])(
  'a Google account that was refused when %s is not linked to whoever comes next',
  async (_name, attempt) => {
    await auth.registerWithEmailAndPassword(email, password);
    await sandbox.ask('PUT', 'control/sign-in-methods/google.com', { on: false });
    chooseAccount(lucia);
    await expect(attempt()).rejects.toThrow('The provided sign-in provider is disabled');
    await sandbox.ask('PUT', 'control/sign-in-methods/google.com', { on: true });

    chooseAccount('mateo.rojas@example.com');
    await auth.linkGoogleAccount();
    await auth.signOut();
    // Had Lucía's refused account stayed chosen, the linking above would have tied it to Ana, and
    // this sign-in would lead to Ana's account instead of one with Lucía's address.
    chooseAccount(lucia);
    expect((await auth.signInWithGoogle()).user.email).toBe(lucia);
  },
);

test('social accounts are linked and unlinked; with nobody signed in nothing happens', async () => {
  chooseAccount(lucia);
  await auth.linkGoogleAccount();
  await auth.unlinkFacebookAccount();
  expect(getCurrentUser()).toBeUndefined();

  await auth.registerWithEmailAndPassword(email, password);
  await auth.linkGoogleAccount();
  await auth.linkFacebookAccount();
  // The order counts: the sign-up event takes its method from the first id.
  expect(getCurrentUser()?.providerIds).toEqual(['password', 'google.com', 'facebook.com']);
  await expect(auth.linkFacebookAccount()).rejects.toThrow('Your link is already linked');
  await auth.unlinkGoogleAccount();
  await auth.unlinkFacebookAccount();
  expect(getCurrentUser()?.providerIds).toEqual(['password']);
});

test('the address of a sign-in mail waits on the phone, also when the mail could not be sent', async () => {
  await sandbox.demandFault({ kind: 'drop', times: 1 });
  await expect(auth.sendSignInLinkToEmail(email)).rejects.toThrow('A network error has occurred');
  // The address is written before the mail is asked for, so the dropped request doesn't undo it.
  expect(await readText(MAGIC_LINK_EMAIL)).toBe(email);

  await auth.sendSignInLinkToEmail(email);
  const [{ link }] = await sandbox.ask<[{ link: string }]>('GET', 'control/mails');
  expect(auth.isSignInWithEmailLink(link)).toBe(true);
  await auth.signInWithEmailLink(email, link);
  await expect(auth.signInWithEmailLink(email, link)).rejects.toThrow('The used link is invalid');
});

test('a phone is linked by the code that it gets', async () => {
  await auth.registerWithEmailAndPassword(email, password);
  const { verificationId } = await auth.verifyPhoneNumber('+593991234567');
  await expect(auth.linkPhoneAccount(verificationId, 'wrong')).rejects.toThrow(
    'Please enter a valid verification code',
  );
  const [{ text }] = await sandbox.ask<[{ text: string }]>('GET', 'control/texts');
  // The code is the first six characters of the text. The wrong try above hasn't used up the
  // verificationId, so the same one serves again.
  await auth.linkPhoneAccount(verificationId, text.slice(0, 6));
  expect(getCurrentUser()?.phoneNumber).toBe('+593991234567');
});
