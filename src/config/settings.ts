import Constants from 'expo-constants';
import { Platform } from 'react-native';

/** The values that the build configuration embeds in the app (`extra.settings` of app.config.ts). */
type EmbeddedSettings = Partial<Record<string, string>>;

const embedded = (Constants.expoConfig?.extra?.settings ?? {}) as EmbeddedSettings;
const sandboxPort = embedded.SANDBOX_PORT || '4000';

/**
 * Where the local stand-in of the outside world answers: beside the development server, or, for a built
 * web app, at the address that served it.
 */
function getSandboxUrl(): string {
  if (Platform.OS === 'web' && typeof window !== 'undefined' && !__DEV__) return window.location.origin;
  const host = Constants.expoConfig?.hostUri?.split(':')[0] ?? 'localhost';
  return `http://${Platform.OS === 'web' ? window.location.hostname : host}:${sandboxPort}`;
}

const sandboxUrl = getSandboxUrl();
const addressOf = (name: string) => (embedded[name] || sandboxUrl).replace(/\/+$/, '');

/** Deployment settings as the running app reads them. Every address falls back to the sandbox. */
export const settings = {
  ENV: embedded.ENV || 'staging',
  API_URL: addressOf('API_URL'),
  IDENTITY_URL: addressOf('IDENTITY_URL'),
  LIVE_DATA_URL: addressOf('LIVE_DATA_URL'),
  EVENTS_URL: addressOf('EVENTS_URL'),
  GOOGLE_WEB_SERVICES_URL: addressOf('GOOGLE_WEB_SERVICES_URL'),
};
