import Constants, { ExecutionEnvironment } from 'expo-constants';
import { createURL, parse } from 'expo-linking';
import { openAuthSessionAsync } from 'expo-web-browser';

/** What the provider's page hands back: nothing when the customer cancels. */
export type Answer = Partial<Record<'token' | 'nonce' | 'givenName' | 'familyName', string>>;

/**
 * Android opens our scheme for some words only, of which "launch" is one. Whoever listens to links passes over those with
 * the second word: it marks the way back from a sign-in.
 */
const wayBack = 'launch/googleusercontent';

/** Only Expo Go needs help with that: its links lead to it, not to the app. */
const getReturnAddress = () =>
  Constants.executionEnvironment === ExecutionEnvironment.StoreClient
    ? createURL(wayBack)
    : `crunvo://${wayBack}`;

/** Shows the provider's page over the app until the customer has chosen an account or closes it. */
export async function openPage(getAddress: (returnTo: string) => string): Promise<Answer> {
  const returnTo = getReturnAddress();
  const result = await openAuthSessionAsync(getAddress(returnTo), returnTo);
  return result.type === 'success' ? ((parse(result.url).queryParams ?? {}) as Answer) : {};
}
