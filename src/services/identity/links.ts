import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import {
  getCurrentUser,
  linkCredential,
  linkPhone,
  unlinkProvider,
  verifyPhoneNumber as sendPhoneCode,
} from '@/platform/identity';
import { facebook, google, type SocialCredential, type SocialProvider } from '@/platform/socialSignIn';
import { rememberCustomer } from '@/stores/useAuthStore';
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

async function linkThrough(provider: SocialProvider, choose: () => Promise<SocialCredential>): Promise<void> {
  const isStillHere = rememberCustomer();
  await attemptThrough(provider, async () => {
    const credential = await choose();
    // The provider's page can stay open for long. What is chosen there lets nobody into the next customer's account.
    if (isStillHere()) await linkCredential(credential);
    else await provider.signOut();
  });
}

export const linkGoogleAccount = inWords(() =>
  linkThrough(google, async () => google.getCredential() ?? google.signIn()),
);

export const unlinkGoogleAccount = inWords(async () => {
  const isStillHere = rememberCustomer();
  await google.revokeAccess();
  if (!isStillHere()) return;
  await google.signOut();
  await unlinkProvider(GOOGLE_PROVIDER);
});

export const linkFacebookAccount = inWords(() =>
  linkThrough(facebook, async () => {
    const credential = await askFacebook(['email'], 'errors.socialNetworks.link.facebook');
    if (!credential.token) throw new ReadableError(t('errors.socialNetworks.link.facebook'));
    return credential;
  }),
);

export const unlinkFacebookAccount = inWords(async () => {
  await unlinkProvider(FACEBOOK_PROVIDER);
});

export const verifyPhoneNumber = inWords(sendPhoneCode);

export const linkPhoneAccount = inWords(linkPhone);
