/*
 * Starts local emulators for accounts and Cloud Firestore, runs the Jest tests against them and
 * passes on Jest's exit code. A temporary folder gets the rules and a generated `firebase.json`;
 * the same free ports go into that file and into the tests' environment. Where `gcloud` answers,
 * it runs Firestore and the Firebase tools run the accounts; otherwise the tools run both. The
 * tests start once every port in use has answered.
 */
import { once } from 'node:events';
import { copyFileSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { findFreePort, run, start, waitForAnswer } from './support/processes';

const tools = 'firebase-tools@15.38.1';
const rules = 'firestore.rules';
const host = '127.0.0.1';

/**
 * A program that can't be started makes `run` reject, which counts as no, just like a non-zero
 * exit.
 */
const isInstalled = (program: string) =>
  run(program, ['--version']).then(
    ({ isOk }) => isOk,
    () => false,
  );

/** Starts one of Google's emulators and resolves once they answer. What they print is shown only when they fail. */
async function startEmulators(program: string, args: string[], ports: number[], cwd: string): Promise<void> {
  // As a launcher it leads a process group of its own, so the signal at the end also reaches the
  // emulators that it started.
  const emulators = start(program, args, { cwd, stdio: ['ignore', 'pipe', 'pipe'], isLauncher: true });
  let output = '';
  for (const stream of [emulators.stdout, emulators.stderr])
    stream?.setEncoding('utf8').on('data', (text: string) => (output += text));
  try {
    // Asking one port after the other costs no extra time, as the emulators start up meanwhile.
    // The wait throws once the launcher has ended.
    for (const port of ports) await waitForAnswer(`http://${host}:${port}`, emulators);
  } catch {
    console.error(
      `These tests need an emulator that can't be started: ${program} ${args.join(' ')}\n\n${output}`,
    );
    // Exiting also sets off the `exit` handlers, which stop emulators that are still running and
    // remove the folder.
    process.exit(1);
  }
}

if (!(await isInstalled('java'))) {
  console.error('These tests need Java 11 or later, for the emulator of Cloud Firestore.');
  process.exit(1);
}

const folder = mkdtempSync(join(tmpdir(), 'firebase-'));
// Node waits for nothing asynchronous in an `exit` handler, hence the synchronous removal.
process.once('exit', () => rmSync(folder, { recursive: true }));
copyFileSync(resolve('scripts/firebase', rules), join(folder, rules));

/**
 * The numbers 1 to 4 just cause four calls; `findFreePort` ignores them.
 */
const [accounts = 0, documents = 0, hub, logging] = await Promise.all([1, 2, 3, 4].map(findFreePort));
const hasOwnFirestore = await isInstalled('gcloud');
const settings = {
  firestore: { rules },
  emulators: {
    auth: { host, port: accounts },
    firestore: { host, port: documents },
    hub: { host, port: hub },
    logging: { host, port: logging },
    ui: { enabled: false },
  },
};
// Must be written before the tools start, since they look for it in the folder they run in.
writeFileSync(join(folder, 'firebase.json'), JSON.stringify(settings));

const startTools = (only: string, ports: number[]) =>
  startEmulators(
    'npx',
    ['--yes', '--ignore-scripts', tools, 'emulators:start', '--project', 'demo-crunvo', '--only', only],
    ports,
    folder,
  );
const startFirestore = () =>
  startEmulators(
    'gcloud',
    ['emulators', 'firestore', 'start', `--host-port=${host}:${documents}`, `--rules=${rules}`],
    [documents],
    folder,
  );
await (hasOwnFirestore
  ? Promise.all([startTools('auth', [accounts]), startFirestore()])
  : startTools('auth,firestore', [accounts, documents]));

// One file after the other: they share the accounts.
const tests = start('jest', ['--config', 'jest.firebase.config.js', '--runInBand', '--forceExit'], {
  env: {
    // For the code that the app reads later.
    NODE_OPTIONS: '--experimental-vm-modules --no-warnings',
    FIREBASE_AUTH_EMULATOR_HOST: `${host}:${accounts}`,
    FIRESTORE_EMULATOR_HOST: `${host}:${documents}`,
  },
});
/**
 * The code is null when a signal ended Jest, and that counts as a failure.
 */
const [code] = await once(tests, 'exit');
process.exit(code ?? 1);
