import { getSetting, getSettingOfEnvironment, isProduction } from './environment';

/** Where these are left open, the app asks the sandbox. */
const addresses = [
  'API_URL',
  'IDENTITY_URL',
  'LIVE_DATA_URL',
  'EVENTS_URL',
  'GOOGLE_WEB_SERVICES_URL',
  'MERCADO_PAGO_API_URL',
  'PLAY_STORE_URL',
  'SIGN_IN_CONTINUE_URL',
  'DE_UNA_LEGAL_URL',
  'CONSUMER_AUTHORITY_URL',
] as const;

/** What anybody can read who has the app: addresses and public keys only. */
const names = [
  'ENV',
  ...addresses,
  'GOOGLE_MAPS_KEY',
  'GOOGLE_WEB_CLIENT_ID',
  'GOOGLE_IOS_CLIENT_ID',
  'SEGMENT_WRITE_KEY',
  'MERCADO_PAGO_PUBLIC_KEY_CO',
  'MERCADO_PAGO_PUBLIC_KEY_AR',
  'CUSTOMER_SERVICE_EMAIL_EC',
  'CUSTOMER_SERVICE_EMAIL_CO',
  'CUSTOMER_SERVICE_EMAIL_CL',
] as const;

export type EmbeddedSettings = Record<
  (typeof names)[number] | 'SIGN_IN_LINK_DOMAIN' | 'SANDBOX_PORT',
  string
>;

/** No customer has a sandbox. */
function requireAddresses(): void {
  const missing = addresses.filter((name) => !getSetting(name));
  if (missing.length > 0)
    throw new Error(`A production build needs ${missing.join(', ')}: see .env.example.`);
}

/** The settings that the app carries with it and reads while it runs. */
export function getEmbeddedSettings(): EmbeddedSettings {
  if (isProduction()) requireAddresses();
  return {
    ...Object.fromEntries(names.map((name) => [name, getSetting(name)])),
    SIGN_IN_LINK_DOMAIN: getSettingOfEnvironment('SIGN_IN_LINK_DOMAIN'),
    SANDBOX_PORT: process.env.SANDBOX_PORT || '4000',
  } as EmbeddedSettings;
}
