/*
 * Runs each mapping from a failure to words twice, for a phone in English and one in Spanish, by
 * loading the module anew under a mocked device language. A row without a Spanish text expects the
 * same words in both.
 */
import type * as Errors from './errors';

/** What a phone in that language says. */
function startIn(languageTag: string): typeof Errors {
  // Loaded modules are kept, so without the reset the second language would get the first one's
  // texts. Unlike jest.mock, doMock isn't lifted to the top and can use the argument.
  jest.resetModules();
  jest.doMock('expo-localization', () => ({ getLocales: () => [{ languageTag }] }));
  return jest.requireActual('./errors');
}

type Mapping = keyof Omit<typeof Errors, 'inWords'>;
const message = 'As the service says it';

// The code inProgress has a text of its own for Google but gets the generic one for Apple;
// Facebook's mapping passes the message on whatever the code.
test.each<[Mapping, Errors.Failure, string, string?]>([
  [
    'getFirebaseAuthErrorUtility',
    { message: 'Error: Request failed with status code 403' },
    'Your user or password does not exist or are incorrect',
    'Su usuario y/o contraseña no existen o son incorrectos',
  ],
  [
    'getFirebaseAuthErrorUtility',
    { code: 'auth/credential-already-in-use', message },
    'This phone number is already linked to another account',
    'Este teléfono ya se encuentra vinculado a otra cuenta',
  ],
  [
    'getFirebaseAuthErrorUtility',
    { message: 'Request failed with status code 500' },
    'Request failed with status code 500',
  ],
  ['getFirebaseAuthErrorUtility', { code: 'auth/something-new', message }, message],
  [
    'getGoogleAuthErrorUtility',
    { code: 'inProgress', message },
    'Sign in is in progress',
    'Su inicio de sesión esta en proceso',
  ],
  ['getGoogleAuthErrorUtility', { code: 'failed', message }, message],
  ['getFacebookAuthErrorUtility', { code: 'cancelled', message }, message],
  ['getAppleAuthError', { message }, message],
  [
    'getAppleAuthError',
    { code: 'inProgress', message },
    'Something went wrong, please try again',
    'Algo salió mal, inténtalo nuevamente',
  ],
])('%s tells %j in the language of the phone', (mapping, failure, english, spanish = english) => {
  expect(startIn('en')[mapping](failure)).toBe(english);
  expect(startIn('es')[mapping](failure)).toBe(spanish);
});
