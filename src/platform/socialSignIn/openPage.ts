import { createURL, parse } from 'expo-linking';
import { openAuthSessionAsync } from 'expo-web-browser';

/** What the provider's page hands back: nothing when the customer cancels. */
export type Answer = Partial<Record<'token' | 'nonce' | 'givenName' | 'familyName', string>>;

/** Shows the provider's page over the app until the customer has chosen an account or closes it. */
export async function openPage(getAddress: (returnTo: string) => string): Promise<Answer> {
  // Whoever listens to links passes over those with this word: it marks the way back from a sign-in.
  const returnTo = createURL('googleusercontent');
  const result = await openAuthSessionAsync(getAddress(returnTo), returnTo);
  return result.type === 'success' ? ((parse(result.url).queryParams ?? {}) as Answer) : {};
}
