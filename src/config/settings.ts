import Constants from 'expo-constants';
import { Platform } from 'react-native';

import { applicationId } from './appIdentity';
import { type EmbeddedSettings } from './build/embeddedSettings';

const { expoConfig } = Constants;
const embedded = (expoConfig?.extra?.settings ?? {}) as Partial<EmbeddedSettings>;

/** Host and port of the development server, as the phone reaches it. */
const serverOfPhone = expoConfig?.hostUri ?? 'localhost:8081';

/**
 * Where the local stand-in of the outside world answers: beside the development server, or, for a built
 * web app, at the address that served it.
 */
function getSandboxUrl(): string {
  const port = embedded.SANDBOX_PORT || '4000';
  if (Platform.OS !== 'web') return `http://${serverOfPhone.split(':')[0]}:${port}`;
  return __DEV__ ? `http://${window.location.hostname}:${port}` : window.location.origin;
}

const sandboxUrl = getSandboxUrl();
const storePage = `${sandboxUrl}/store/apps/details?id=${applicationId}`;
const appUrl = Platform.OS === 'web' ? window.location.origin : `exp://${serverOfPhone}/--`;

const addressOf = (name: keyof EmbeddedSettings, standIn = sandboxUrl) =>
  (embedded[name] || standIn).replace(/\/+$/, '');
const textOf = (name: keyof EmbeddedSettings) => embedded[name] ?? '';

/** A Firebase project has its own accounts and live data, which the sandbox knows nothing of. */
const standInBesideProject = embedded.FIREBASE_PROJECT_ID ? '' : sandboxUrl;

/** Deployment settings as the running app reads them. Addresses that are left open lead to the sandbox. */
export const settings = {
  ENV: textOf('ENV'),
  API_URL: addressOf('API_URL'),
  /** With a Firebase project it may be empty: then nobody can choose a Google, Facebook or Apple account. */
  IDENTITY_URL: addressOf('IDENTITY_URL', standInBesideProject),
  /** Empty with a Firebase project, which has its own. */
  LIVE_DATA_URL: addressOf('LIVE_DATA_URL', standInBesideProject),
  EVENTS_URL: addressOf('EVENTS_URL'),
  GOOGLE_WEB_SERVICES_URL: addressOf('GOOGLE_WEB_SERVICES_URL'),
  MERCADO_PAGO_API_URL: addressOf('MERCADO_PAGO_API_URL', `${sandboxUrl}/mercado-pago/v1`),
  PLAY_STORE_URL: addressOf('PLAY_STORE_URL', storePage),
  APP_STORE_URL: addressOf('APP_STORE_URL', storePage),
  /** Where a sign-in link from a mail leads: back into the app. */
  SIGN_IN_CONTINUE_URL: addressOf('SIGN_IN_CONTINUE_URL', `${appUrl}/magic-link`),
  DE_UNA_LEGAL_URL: addressOf('DE_UNA_LEGAL_URL', `${sandboxUrl}/deuna/legal`),
  CONSUMER_AUTHORITY_URL: addressOf('CONSUMER_AUTHORITY_URL', `${sandboxUrl}/sic`),
  FIREBASE_PROJECT_ID: textOf('FIREBASE_PROJECT_ID'),
  FIREBASE_API_KEY: textOf('FIREBASE_API_KEY'),
  FIREBASE_DATABASE_URL: textOf('FIREBASE_DATABASE_URL'),
  FIREBASE_AUTH_EMULATOR_HOST: textOf('FIREBASE_AUTH_EMULATOR_HOST'),
  FIRESTORE_EMULATOR_HOST: textOf('FIRESTORE_EMULATOR_HOST'),
  /** Named to a Firebase project whose mails shall lead there. */
  SIGN_IN_LINK_DOMAIN: textOf('SIGN_IN_LINK_DOMAIN'),
  GOOGLE_WEB_CLIENT_ID: textOf('GOOGLE_WEB_CLIENT_ID'),
  GOOGLE_IOS_CLIENT_ID: textOf('GOOGLE_IOS_CLIENT_ID'),
  SEGMENT_WRITE_KEY: textOf('SEGMENT_WRITE_KEY'),
  MERCADO_PAGO_PUBLIC_KEY_CO: textOf('MERCADO_PAGO_PUBLIC_KEY_CO'),
  MERCADO_PAGO_PUBLIC_KEY_AR: textOf('MERCADO_PAGO_PUBLIC_KEY_AR'),
  CUSTOMER_SERVICE_EMAIL_EC: textOf('CUSTOMER_SERVICE_EMAIL_EC'),
  CUSTOMER_SERVICE_EMAIL_CO: textOf('CUSTOMER_SERVICE_EMAIL_CO'),
  CUSTOMER_SERVICE_EMAIL_CL: textOf('CUSTOMER_SERVICE_EMAIL_CL'),
};

/** One key for maps, places and geocoding, the same in every environment. */
export const getMapKey = () => textOf('GOOGLE_MAPS_KEY');
