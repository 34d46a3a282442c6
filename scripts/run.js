// `node scripts/run.js start` runs scripts/start.ts, and works in a fresh clone: packages that are missing,
// or that the lock file has moved on from, are installed first. Until then there is only plain JavaScript.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { delimiter, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const { engines } = JSON.parse(readFileSync(resolve(root, 'package.json'), 'utf8'));
const [major, minor] = engines.node.match(/\d+/g).map(Number);
const [ownMajor, ownMinor] = process.versions.node.split('.').map(Number);
if (ownMajor < major || (ownMajor === major && ownMinor < minor)) {
  console.error(`This needs Node ${major}.${minor} or later, and runs on ${process.version}.`);
  process.exit(1);
}

process.chdir(root);
process.env.PATH = resolve('node_modules/.bin') + delimiter + process.env.PATH;

const installedLock = 'node_modules/.package-lock.json';
const readPackages = (lockFile) => JSON.parse(readFileSync(lockFile, 'utf8')).packages;

/** Optional packages may be absent: they are builds for other kinds of machine. */
function isUpToDate() {
  const installed = readPackages(installedLock);
  return Object.entries(readPackages('package-lock.json')).every(
    ([path, wanted]) => path === '' || wanted.optional || installed[path]?.version === wanted.version,
  );
}

function installPackages() {
  const isFresh = !existsSync(installedLock);
  if (!isFresh && isUpToDate()) return;
  console.log('Installing packages...');
  const options = ['--ignore-scripts', '--no-audit', '--no-fund', '--loglevel=error'];
  const { status } = spawnSync('npm', [isFresh ? 'ci' : 'install', ...options], { stdio: 'inherit' });
  if (status !== 0) process.exit(status ?? 1);
}

installPackages();

// Whatever ends this process ends what it has started, too: see support/processes.ts.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(1));

const { tsImport } = await import('tsx/esm/api');
await tsImport(`./${process.argv[2]}.ts`, import.meta.url);
