import { type AppParameters } from '@crunvo/records';

import { type TextKey } from '@/i18n';
import { isAppleSignInSupported } from '@/services/identity/socialSignIn';

/** Who can vouch for a customer, in the order of the buttons. */
const socialMethods = [
  {
    name: 'Google',
    mark: 'google',
    text: 'profile.googleLogin',
    flag: 'withGoogle',
    operation: 'signInWithGoogle',
  },
  {
    name: 'Facebook',
    mark: 'facebook',
    text: 'profile.facebookLogin',
    flag: 'withFacebook',
    operation: 'signInWithFacebook',
  },
  {
    name: 'Apple',
    mark: 'apple',
    text: 'profile.appleLogin',
    flag: 'withApple',
    operation: 'signInWithApple',
  },
] as const satisfies { text: TextKey; [detail: string]: string }[];

export type SocialMethod = (typeof socialMethods)[number];

/** Those that both the country and the phone offer. */
export const getSocialMethods = (enabled: AppParameters['enabledLoginProviders'] = {}) =>
  socialMethods.filter(({ name, flag }) => enabled[flag] && (name !== 'Apple' || isAppleSignInSupported));
