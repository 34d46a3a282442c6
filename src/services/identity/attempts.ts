import { type SocialProvider } from '@/platform/socialSignIn';

/**
 * Uses an account of a provider. If that fails, the phone signs out of it: a refused account belongs to nobody here, and
 * the customer can choose another one.
 */
export async function attemptThrough<Result>(
  provider: SocialProvider,
  attempt: () => Promise<Result>,
): Promise<Result> {
  try {
    return await attempt();
  } catch (failure) {
    void provider.signOut();
    throw failure;
  }
}
