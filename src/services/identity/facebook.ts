import { t, type TextKey } from '@/i18n';
import { facebook, type SocialCredential, type SocialSignInError } from '@/platform/socialSignIn';
import { ReadableError } from '@/utils/failures';

/** Lets the customer choose a Facebook account; `cancelled` is what they read if they don't. */
export async function askFacebook(permissions: string[], cancelled: TextKey): Promise<SocialCredential> {
  try {
    return await facebook.signIn(permissions);
  } catch (failure) {
    throw (failure as SocialSignInError).code === 'cancelled' ? new ReadableError(t(cancelled)) : failure;
  }
}
