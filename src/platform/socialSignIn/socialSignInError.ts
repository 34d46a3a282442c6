/** Why a provider gave no credential: the statuses that the providers' own libraries tell apart. */
const messages = {
  cancelled: 'The customer cancelled the sign-in',
  inProgress: 'Another sign-in is in progress',
  /** Nothing on this device can show the sign-in: no Play services, or a blocked window. */
  unavailable: 'The sign-in is not available on this device',
  signInRequired: 'Nobody is signed in with this provider on this device',
  failed: 'The sign-in failed',
  invalidResponse: 'The provider gave an invalid response',
  unknown: 'The sign-in failed for an unknown reason',
};

export type SocialSignInFailure = keyof typeof messages;

export class SocialSignInError extends Error {
  override readonly name = 'SocialSignInError';

  constructor(readonly code: SocialSignInFailure) {
    super(messages[code]);
  }
}
