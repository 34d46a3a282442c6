import { resolve } from 'node:path';

import { orderFiles } from './fileOrder';
import { run } from './processes';

/** Expo's tools work offline, and what asks the network all the same finds its door closed. */
export const offline = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_GIT_STATUS: '1',
  HTTPS_PROXY: 'http://localhost:9',
};

/** Builds a web app for the sandbox to serve, whatever real services somebody's `.env` names. */
export async function buildWebApp(folder: string, project = '.'): Promise<void> {
  const { isOk, output } = await run(
    'expo',
    ['export', '--platform', 'web', '--output-dir', resolve(folder), project],
    { ...offline, EXPO_NO_DOTENV: '1' },
  );
  if (!isOk) throw new Error(`The web app can't be built.\n${output}`);
  orderFiles(folder);
}
