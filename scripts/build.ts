/*
 * Runs Expo's export and then its prebuild, one after the other, and ends with code 1 at the first
 * that fails. Only when both have passed does `orderFiles` work on `dist`.
 */
import { once } from 'node:events';
import { existsSync } from 'node:fs';

import { expoSettings } from './support/expo';
import { orderFiles } from './support/fileOrder';
import { start } from './support/processes';

const bundles = 'dist/_expo/static/js';

/** What Expo is asked to do, and what must be there afterwards. */
const steps = [
  {
    args: ['export', '--platform', 'all', '--output-dir', 'dist'],
    results: ['dist/index.html', `${bundles}/web`, `${bundles}/android`, `${bundles}/ios`],
  },
  {
    args: ['prebuild', '--platform', 'android', '--clean', '--no-install'],
    results: ['android/app/src/main/AndroidManifest.xml'],
  },
];

for (const { args, results } of steps) {
  // `once` gives the arguments of the event as an array. The code is null when a signal ended
  // Expo, which counts as a failure below.
  const [code] = await once(
    start('expo', args, { env: expoSettings, stdio: ['ignore', 'inherit', 'inherit'] }),
    'exit',
  );
  // An exit code of 0 is not enough: the results must be there too.
  const missing = results.filter((path) => !existsSync(path));
  if (code === 0 && !missing.length) continue;
  console.error(`"expo ${args.join(' ')}" has failed. Missing: ${missing.join(', ') || 'nothing'}.`);
  process.exit(1);
}
orderFiles('dist');
console.log('\nBuilt: the web app and the bundles of both phones in dist, the Android project in android.');
