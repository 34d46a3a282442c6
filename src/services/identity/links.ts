import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import {
  getCurrentUser,
  linkCredential,
  linkPhone,
  unlinkProvider,
  verifyPhoneNumber as sendPhoneCode,
} from '@/platform/identity';
import { facebook, google } from '@/platform/socialSignIn';
import { ReadableError } from '@/utils/failures';

import { attemptThrough } from './attempts';
import { inWords } from './errors';
import { askFacebook } from './facebook';

const { FACEBOOK_PROVIDER, GOOGLE_PROVIDER } = CONSTANTS.PROVIDERS_SIGN_IN;

/** By which providers the customer can sign in, and in how many ways at all. */
export function getLinkedProvidersHelper() {
  const { providerIds = [] } = getCurrentUser() ?? {};
  return {
    isGoogleLinked: providerIds.includes(GOOGLE_PROVIDER),
    isFacebookLinked: providerIds.includes(FACEBOOK_PROVIDER),
    quantityProviders: providerIds.length,
  };
}

// More ways into the account of whoever is signed in.

export const linkGoogleAccount = inWords(() =>
  attemptThrough(google, async () => {
    await linkCredential(google.getCredential() ?? (await google.signIn()));
  }),
);

export const unlinkGoogleAccount = inWords(async () => {
  await google.revokeAccess();
  await google.signOut();
  await unlinkProvider(GOOGLE_PROVIDER);
});

export const linkFacebookAccount = inWords(() =>
  attemptThrough(facebook, async () => {
    const credential = await askFacebook(['email'], 'errors.socialNetworks.link.facebook');
    if (!credential.token) throw new ReadableError(t('errors.socialNetworks.link.facebook'));
    await linkCredential(credential);
  }),
);

export const unlinkFacebookAccount = inWords(async () => {
  await unlinkProvider(FACEBOOK_PROVIDER);
});

export const verifyPhoneNumber = inWords(sendPhoneCode);

export const linkPhoneAccount = inWords(linkPhone);
