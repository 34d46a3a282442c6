/*
 * Signs a customer in through Google, Facebook or Apple. Each exported function asks its provider
 * for a credential, insists on a token, and only then turns to the identity service. Once the
 * customer is in, analytics hears of it and their names are kept on the phone. Apple's names take
 * another path: they are kept before the identity service is asked, and dropped again if it
 * refuses for good.
 */
import {
  getUserIdentifyUtility,
  logBrazeLogInUtility,
  logSignInUtility,
  logSignUpFailUtility,
} from '@/analytics';
import { t, type TextKey } from '@/i18n';
import { type ProviderProfile, signInWithCredential, type UserCredential } from '@/platform/identity';
import { apple, facebook, google, type SocialCredential, type SocialProvider } from '@/platform/socialSignIn';
import { ReadableError } from '@/utils/failures';

import { isOutage } from '../outages';
import { attemptThrough } from './attempts';
import { arriveThrough } from './belongings';
import { getAppleAuthError, getFacebookAuthErrorUtility, getGoogleAuthErrorUtility, inWords } from './errors';
import { askFacebook } from './facebook';
import { forgetUserInLocalStorage, readSsoUser, setUserInLocalStorage, type SsoUser } from './ssoUser';

export { isAppleSignInSupported } from '@/platform/socialSignIn';

type Method = SsoUser['signInMethod'];

/** Each provider names its people in its own words; Apple does so to the app alone. */
function findNames({ givenName, familyName }: SocialCredential, profile: ProviderProfile = {}) {
  // The profile from the identity service goes first, and the credential only fills what is null
  // or undefined there.
  const firstName = profile.given_name ?? profile.first_name ?? givenName;
  const lastName = profile.family_name ?? profile.last_name ?? familyName;
  // Missing parts leave no stray space: 'Ana' without a last name gives 'Ana', and no names at all
  // give an empty string.
  const name = profile.name ?? [firstName, lastName].filter(Boolean).join(' ');
  return { firstName, lastName, name };
}

async function enter(method: Method, social: SocialCredential): Promise<UserCredential> {
  const credential = await arriveThrough(social.providerId, () => signInWithCredential(social));
  const { user, profile } = credential;
  const names = findNames(social, profile);
  const identify = getUserIdentifyUtility(user, names);
  if (identify) logSignInUtility(method, names.name, identify);
  logBrazeLogInUtility(method);
  // For Apple, askApple has written the record already. Writing it here too would replace a name
  // kept from an earlier sign-in with undefined.
  if (method !== 'Apple')
    setUserInLocalStorage({
      name: names.firstName,
      lastName: names.lastName,
      phoneNumber: user.phoneNumber ?? '',
      signInMethod: method,
    });
  return credential;
}

const enterInWords = inWords(async (method: Method, social: SocialCredential) => {
  try {
    return await enter(method, social);
  } catch (failure) {
    logSignUpFailUtility();
    // After an outage the same customer tries again, and Apple won't repeat their name.
    if (method === 'Apple' && !isOutage(failure)) forgetUserInLocalStorage();
    throw failure;
  }
});

/** The provider tells who the customer is, then the identity service lets them in. */
const signInThrough =
  (
    method: Method,
    provider: SocialProvider,
    askProvider: () => Promise<SocialCredential>,
    withoutToken: TextKey,
  ) =>
  (): Promise<UserCredential> =>
    attemptThrough(provider, async () => {
      const social = await askProvider();
      // Thrown outside enterInWords, so a missing token neither counts as a failed sign-up nor
      // drops the name Apple has told.
      if (!social.token) throw new ReadableError(t(withoutToken));
      return enterInWords(method, social);
    });

export const signInWithGoogle = signInThrough(
  'Google',
  google,
  inWords(() => google.signIn(), getGoogleAuthErrorUtility),
  'errors.google.token',
);

export const signInWithFacebook = signInThrough(
  'Facebook',
  facebook,
  inWords(
    () => askFacebook(['public_profile', 'email'], 'errors.facebook.cancel'),
    getFacebookAuthErrorUtility,
  ),
  'errors.facebook.token',
);

async function askApple(): Promise<SocialCredential> {
  const social = await apple.signIn(['email', 'fullName']);
  // Apple tells a name once only: it's kept before anything else can fail, and until the customer is in.
  const { givenName, familyName } = social;
  const { signInMethod } = await readSsoUser();
  // A later sign-in brings no name, so an existing Apple record stays as it is. A record of Google
  // or Facebook is replaced even then, or its names would pass for those of this customer.
  if (givenName || familyName || signInMethod !== 'Apple')
    setUserInLocalStorage({ name: givenName, lastName: familyName, phoneNumber: '', signInMethod: 'Apple' });
  return social;
}

export const signInWithApple = signInThrough(
  'Apple',
  apple,
  inWords(askApple, getAppleAuthError),
  'errors.apple.token',
);
