import { t, type TextKey } from '@/i18n';
import { facebook, type SocialCredential, type SocialSignInError } from '@/platform/socialSignIn';

/** Lets the customer choose a Facebook account; `cancelled` is what they read if they don't. */
export async function askFacebook(permissions: string[], cancelled: TextKey): Promise<SocialCredential> {
  try {
    return await facebook.signIn(permissions);
  } catch (failure) {
    throw (failure as SocialSignInError).code === 'cancelled' ? new Error(t(cancelled)) : failure;
  }
}
