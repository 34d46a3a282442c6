import { Platform } from 'react-native';

import { settings } from '@/config/settings';

import { type ProviderCredential } from '../identity';
import { ask } from '../identity/service';
import { openPage } from './openPage';
import { SocialSignInError } from './socialSignInError';

export { SocialSignInError, type SocialSignInFailure } from './socialSignInError';

/** What the identity service takes, with the name that Apple tells to the app alone. */
export type SocialCredential = ProviderCredential & { givenName?: string; familyName?: string };

let googleClientId = '';

/** How Google knows the app; called once, before the first sign-in. */
export function configureGoogleSignIn(ids: { webClientId: string; iosClientId: string }): void {
  googleClientId = Platform.OS === 'ios' ? ids.iosClientId : ids.webClientId;
}

let isPageOpen = false;

function createSocialSignIn(providerId: string) {
  let credential: SocialCredential | undefined;

  const getAddress = (returnTo: string, permissions: string[]) => {
    const question = new URLSearchParams({ provider: providerId, returnTo, scope: permissions.join(' ') });
    if (providerId === 'google.com') question.set('clientId', googleClientId);
    return `${settings.IDENTITY_URL}/identity/choose-account?${question}`;
  };

  return {
    /** Lets the customer choose an account. Fails with a SocialSignInError; an empty token is up to the caller. */
    async signIn(permissions: string[] = []): Promise<SocialCredential> {
      // With a Firebase project there may be no page that shows the accounts.
      if (!settings.IDENTITY_URL) throw new SocialSignInError('unavailable');
      if (isPageOpen) throw new SocialSignInError('inProgress');
      isPageOpen = true;
      const answer = await openPage((returnTo) => getAddress(returnTo, permissions))
        .catch(() => {
          throw new SocialSignInError('unavailable');
        })
        .finally(() => {
          isPageOpen = false;
        });
      if (Object.keys(answer).length === 0) throw new SocialSignInError('cancelled');
      credential = { ...answer, providerId, token: answer.token ?? '' };
      return credential;
    },

    /** The account that is signed in with this provider on the device, if there is one. */
    getCredential: () => credential,

    /** Takes back what the customer has allowed the app at the provider. */
    async revokeAccess(): Promise<void> {
      if (credential) await ask('provider-accounts/forget', { token: credential.token });
    },

    async signOut(): Promise<void> {
      credential = undefined;
    },
  };
}

/** Apple vouches for people on its own phones and in browsers. */
export const isAppleSignInSupported = Platform.OS !== 'android';

export type SocialProvider = ReturnType<typeof createSocialSignIn>;

export const google = createSocialSignIn('google.com');
export const facebook = createSocialSignIn('facebook.com');
export const apple = createSocialSignIn('apple.com');
