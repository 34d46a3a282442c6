import { once } from 'node:events';

import { expoSettings } from './support/expo';
import { isPortFree, start, waitForAnswer } from './support/processes';
import { startSandbox } from './support/sandbox';

const ports = {
  APP_PORT: Number(process.env.APP_PORT || 8081),
  SANDBOX_PORT: Number(process.env.SANDBOX_PORT || 4000),
};
type Setting = keyof typeof ports;
const address = `http://localhost:${ports.APP_PORT}`;
const sandboxAddress = `http://localhost:${ports.SANDBOX_PORT}`;

/** A command with the ports that this run has, so that people can copy it. */
const withPorts = (command: string, settings: Setting[], chosen: Partial<typeof ports> = {}) =>
  [
    ...settings
      .filter((setting) => setting in chosen || process.env[setting])
      .map((setting) => `${setting}=${chosen[setting] ?? ports[setting]}`),
    command,
  ].join(' ');

async function refusePortsInUse(): Promise<void> {
  const settings = Object.keys(ports) as Setting[];
  for (const setting of settings) {
    const port = ports[setting];
    if (await isPortFree(port)) continue;
    const command = withPorts('npm start', settings, { [setting]: port + 10 });
    console.error(`Port ${port} is in use: end the program that uses it, or choose another port: ${command}`);
    process.exit(1);
  }
}

/**
 * Asks for the page and all its scripts as a browser would, so that no look at the app waits for the bundler. Sample
 * answers are left out: each would push the code for phones up by a line, and nobody sees them unless they are on.
 */
async function loadPage(): Promise<void> {
  const page = await (await fetch(address)).text();
  const scripts = new Set(page.match(/(?<=<script src=")[^"]+/g));
  // Grows while it is read: a script names those that it loads later.
  for (const script of scripts) {
    const text = await (await fetch(new URL(script, address))).text();
    for (const later of text.match(/(?<=")\/[^"]+\.bundle\?[^"]+&modulesOnly=true[^"]*/g) ?? [])
      if (!later.includes('/mocks.bundle')) scripts.add(later);
  }
}

await refusePortsInUse();

const sandbox = await startSandbox({ port: ports.SANDBOX_PORT });
const tellOfSandbox = () =>
  console.log(`The sandbox has ended. To start it again: ${withPorts('npm run sandbox', ['SANDBOX_PORT'])}`);
// When everything ends, so does the sandbox.
sandbox.once('exit', () => setTimeout(tellOfSandbox, 500));

// On a terminal Expo reads the keys itself, Ctrl-C too: when it goes, everything goes. It has nothing to
// save, and would finish its bundles first if it were asked politely.
const expo = start('expo', ['start', '--port', String(ports.APP_PORT)], {
  env: { ...expoSettings, SANDBOX_PORT: String(ports.SANDBOX_PORT) },
  farewell: 'SIGKILL',
});
expo.once('exit', (code) => process.exit(code ?? 0));

await waitForAnswer(`${address}/status`, expo);
// Whoever presses Ctrl-C meanwhile has Expo hang up first, and then go.
await loadPage().catch(() => once(expo, 'exit'));
console.log(`\n  The app runs at            ${address}\n  Its sandbox is steered at  ${sandboxAddress}`);
// A low terminal has no room for both.
console.log(process.stdout.isTTY ? '  The code for phones        comes back with the key c\n' : '');
