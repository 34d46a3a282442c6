import { resolve } from 'node:path';

import { orderFiles } from './fileOrder';
import { run } from './processes';

/**
 * How Expo's tools run: offline, and what asks the network all the same finds its door closed. They leave `.env` to
 * the app's configuration.
 */
export const expoSettings = {
  EXPO_NO_DOTENV: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_GIT_STATUS: '1',
  HTTPS_PROXY: 'http://localhost:9',
};

/** Takes the place of somebody's own `.env`, and of the real services that it names. */
export const settingsOfTests = { SETTINGS_FILE: 'e2e/support/app.env' };

/** Builds a web app for the sandbox to serve. */
export async function buildWebApp(folder: string, project = '.'): Promise<void> {
  const { isOk, output } = await run(
    'expo',
    ['export', '--platform', 'web', '--output-dir', resolve(folder), project],
    { ...expoSettings, ...settingsOfTests },
  );
  if (!isOk) throw new Error(`The web app can't be built.\n${output}`);
  orderFiles(folder);
}
