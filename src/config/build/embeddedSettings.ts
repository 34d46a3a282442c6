import { getLinkDomainOfProject, getSetting, hasProject, isProduction } from './environment';

/** Where these are left open, the app asks the sandbox. */
const addresses = [
  'API_URL',
  'IDENTITY_URL',
  'LIVE_DATA_URL',
  'EVENTS_URL',
  'GOOGLE_WEB_SERVICES_URL',
  'MERCADO_PAGO_API_URL',
  'PLAY_STORE_URL',
  'APP_STORE_URL',
  'SIGN_IN_CONTINUE_URL',
  'DE_UNA_LEGAL_URL',
  'CONSUMER_AUTHORITY_URL',
] as const;

/** A build with a Firebase project does without these two: it only lacks social sign-in and pushes. */
const addressesBesideProject: readonly string[] = ['IDENTITY_URL', 'LIVE_DATA_URL'];

const project = ['FIREBASE_PROJECT_ID', 'FIREBASE_API_KEY', 'FIREBASE_DATABASE_URL'] as const;
const emulators = ['FIREBASE_AUTH_EMULATOR_HOST', 'FIRESTORE_EMULATOR_HOST'] as const;

/** What anybody can read who has the app: addresses and public keys only. */
const names = [
  'ENV',
  ...addresses,
  ...project,
  ...emulators,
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

function requireSettings(build: string, needed: readonly string[]): void {
  const missing = needed.filter((name) => !getSetting(name));
  if (missing.length > 0) throw new Error(`${build} needs ${missing.join(', ')}: see .env.example.`);
}

/** No customer has a sandbox, and none has an emulator. */
function requireRealServices(): void {
  requireSettings(
    'A production build',
    addresses.filter((name) => !hasProject() || !addressesBesideProject.includes(name)),
  );
  const local: string[] = emulators.filter((name) => getSetting(name));
  // The emulator of the Realtime Database stands in the place of the real address, and has no certificate.
  if (hasProject() && !getSetting('FIREBASE_DATABASE_URL').startsWith('https://'))
    local.push('FIREBASE_DATABASE_URL');
  if (local.length > 0) throw new Error(`A production build takes no emulator: see ${local.join(', ')}.`);
}

/** The settings that the app carries with it and reads while it runs. */
export function getEmbeddedSettings(): EmbeddedSettings {
  if (project.some(getSetting)) requireSettings('A build with a Firebase project', project);
  if (isProduction()) requireRealServices();
  return {
    ...Object.fromEntries(names.map((name) => [name, getSetting(name)])),
    SIGN_IN_LINK_DOMAIN: getLinkDomainOfProject(),
    SANDBOX_PORT: process.env.SANDBOX_PORT || '4000',
  } as EmbeddedSettings;
}
