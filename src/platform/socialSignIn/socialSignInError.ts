import { t } from '@/i18n';

/** Why a provider gave no credential: the statuses that the providers' own libraries tell apart. */
const messages = {
  cancelled: t('errors.google.canceled'),
  inProgress: t('errors.google.inProgress'),
  /** Nothing on this device can show the sign-in: no Play services, or a blocked window. */
  unavailable: t('errors.google.playServicesNotAvailable'),
  signInRequired: t('errors.google.signInRequired'),
  failed: t('errors.apple.failed'),
  invalidResponse: t('errors.apple.invalid'),
  unknown: t('errors.apple.unknown'),
};

export type SocialSignInFailure = keyof typeof messages;

export class SocialSignInError extends Error {
  override readonly name = 'SocialSignInError';

  constructor(readonly code: SocialSignInFailure) {
    super(messages[code]);
  }
}
