/*
 * Posts Facebook conversions as JSON to the configured relay. `sendFacebookConversionEvent` checks
 * the settings and starts the request without waiting, so the caller learns nothing of the
 * outcome. `postFacebookConversion` deals with failures itself, and the `debug` flag in the shared
 * `State` decides whether they are printed.
 */
import { State } from './state';

/** How to reach the platform's relay to Facebook's Conversions API. */
export interface ConversionsApiConfig {
  /**
   * The path is appended directly, starting with its own slash, so this should end without one.
   */
  apiURL?: string;
  /** The whole "Authorization" header, its scheme included. */
  authToken?: string;
  eventSourceUrl?: string;
  countryISOCode?: string;
  fbAccessToken?: string;
  fbDatasetId?: string;
  testCode?: string;
  platform?: string;
  osVersion?: string;
  advertiserTrackingEnabled?: boolean;
  applicationTrackingEnabled?: boolean;
}

interface Conversion {
  eventName: string;
  /**
   * Its `account_id`, if there is one, is also sent as the `Account` header; otherwise that header
   * is empty.
   */
  customData: Record<string, unknown>;
}

interface RelayReply {
  status?: string;
  message?: string;
}

async function postFacebookConversion({
  apiURL,
  authToken = '',
  eventName,
  eventSourceUrl,
  countryISOCode,
  customData,
  fbAccessToken,
  fbDatasetId,
  testCode,
  advertiserTrackingEnabled = true,
  applicationTrackingEnabled = true,
  platform = 'android',
  osVersion,
}: ConversionsApiConfig & Conversion): Promise<RelayReply | undefined> {
  const { debug } = State().state;
  try {
    const response = await fetch(`${apiURL}/api/fb-conversion-api/conversions-api`, {
      method: 'POST',
      headers: {
        'Content-Type': 'application/json',
        Platform: platform,
        Authorization: authToken,
        Account: `${customData.account_id ?? ''}`,
      },
      body: JSON.stringify({
        eventName,
        actionSource: 'app',
        eventSourceUrl,
        countryISOCode,
        customData,
        fbAccessToken,
        fbDatasetId,
        testCode,
        advertiserTrackingEnabled,
        applicationTrackingEnabled,
        platform,
        osVersion,
      }),
    });
    // The HTTP status isn't looked at: success is judged by the reply's own `status`, and a body
    // that isn't JSON ends up in the catch.
    const reply: RelayReply = await response.json();
    if (debug) (reply.status === 'error' ? console.error : console.warn)(reply.message);
    return reply;
  } catch (error) {
    if (debug) console.error(error instanceof Error ? error.message : error);
    return undefined;
  }
}

/** Stays silent unless the provider is set up for the relay. */
export function sendFacebookConversionEvent({
  withConversionsAPI,
  conversionsApiConfig,
  ...conversion
}: Conversion & { withConversionsAPI: boolean; conversionsApiConfig?: ConversionsApiConfig | null }): void {
  if (withConversionsAPI && conversionsApiConfig) {
    // The conversion is spread last, so its name and data win over equally named settings. `void`
    // marks the promise as deliberately not awaited.
    void postFacebookConversion({ ...conversionsApiConfig, ...conversion });
  }
}
