import { t } from '@/i18n';

import { errorTexts } from '../identity/errorTexts';

/** For a provider without words of its own. */
const texts = { ...errorTexts.apple, ...errorTexts.google };

/** Why a provider gave no credential: the statuses that the providers' own libraries tell apart. */
export type SocialSignInFailure = keyof typeof texts;

export class SocialSignInError extends Error {
  override readonly name = 'SocialSignInError';

  constructor(readonly code: SocialSignInFailure) {
    super(t(texts[code]));
  }
}
