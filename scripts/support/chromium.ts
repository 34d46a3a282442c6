import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

import { run } from './processes';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const macPath = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

/** The browser that the setting names, or else the machine's own. */
export function findChromium(): string | undefined {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders = (process.env.PATH ?? '').split(delimiter);
  const candidates = names.flatMap((name) => folders.map((folder: string) => join(folder, name)));
  return [...candidates, macPath].find(existsSync);
}

const apt = (...args: string[]) =>
  run('apt-get', ['-qq', ...args], { DEBIAN_FRONTEND: 'noninteractive' }).then(
    ({ isOk }) => isOk,
    () => false,
  );

/** Installs Debian's browser where there is none and we may; says what to do where we may not. */
export async function ensureChromium(): Promise<void> {
  if (findChromium()) return;
  if (process.getuid?.() === 0 && (await apt('update')) && (await apt('install', '--yes', 'chromium')))
    return;
  throw new Error(
    'The customer journeys need a browser: install Chromium or Chrome, or set CHROMIUM_PATH to where it is.',
  );
}
