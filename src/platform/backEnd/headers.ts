import { CONSTANTS } from '@/config/constants';
import { getIdToken } from '@/platform/identity';

type HeaderRecord = Record<string, string>;

/** Who asks, asked of the identity service anew for each request. Without an identity there is no bearer. */
async function buildIdentityHeaders(): Promise<HeaderRecord> {
  const token = await getIdToken();
  return {
    Platform: CONSTANTS.GENERAL.PLATFORM,
    account: String(CONSTANTS.TESSAL.ACCOUNT_ID),
    ...(token ? { Authorization: `Bearer ${token}` } : {}),
  };
}

/** The headers of an authenticated request; the caller's own come last and win. */
export async function buildHeaders(extra: HeaderRecord = {}): Promise<HeaderRecord> {
  return { ...(await buildIdentityHeaders()), 'Content-Type': 'application/json', ...extra };
}

/** The same record, for requests sent with the platform's plain `fetch`. */
export const buildHeaderInit = buildHeaders;

/** What the cart engine sends with its own server calls. */
export async function buildTessalHeaders(): Promise<Headers> {
  return new Headers(await buildIdentityHeaders());
}
