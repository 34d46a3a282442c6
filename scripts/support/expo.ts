import { run } from './processes';

/** Expo's tools work offline, and what asks the network all the same finds its door closed. */
export const offline = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_GIT_STATUS: '1',
  HTTPS_PROXY: 'http://localhost:9',
};

/** Builds the web app for the sandbox, whatever real services somebody's `.env` names. */
export async function buildWebAppForSandbox(folder: string): Promise<void> {
  const { isOk, output } = await run('expo', ['export', '--platform', 'web', '--output-dir', folder], {
    ...offline,
    EXPO_NO_DOTENV: '1',
  });
  if (!isOk) throw new Error(`The web app can't be built.\n${output}`);
}
