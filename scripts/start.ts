import { offline } from './support/expo';
import { isPortFree, start, waitForAnswer } from './support/processes';
import { startSandbox } from './support/sandbox';

const ports = {
  APP_PORT: Number(process.env.APP_PORT || 8081),
  SANDBOX_PORT: Number(process.env.SANDBOX_PORT || 4000),
};
const address = `http://localhost:${ports.APP_PORT}`;

async function refusePortsInUse(): Promise<void> {
  for (const [setting, port] of Object.entries(ports)) {
    if (await isPortFree(port)) continue;
    console.error(
      `Port ${port} is in use: end the program that uses it, or choose another port: ${setting}=${port + 10} npm start`,
    );
    process.exit(1);
  }
}

/** Asks for the page as a browser would, so that the first look at the app needn't wait for the bundler. */
async function loadPage(): Promise<void> {
  const page = await (await fetch(address)).text();
  const script = page.match(/<script src="([^"]+)"/)?.[1];
  if (script) await (await fetch(new URL(script, address))).text();
}

await refusePortsInUse();

const sandbox = await startSandbox({ port: ports.SANDBOX_PORT });
sandbox.once('exit', () => console.log('The sandbox has ended. To start it again: npm run sandbox'));

// On a terminal Expo reads the keys itself, Ctrl-C too: when it goes, everything goes. It has nothing to
// save, and would finish its bundles first if it were asked politely.
const expo = start('expo', ['start', '--port', String(ports.APP_PORT)], {
  env: { ...offline, SANDBOX_PORT: String(ports.SANDBOX_PORT) },
  farewell: 'SIGKILL',
});
expo.once('exit', (code) => process.exit(code ?? 0));

await waitForAnswer(`${address}/status`, expo);
await loadPage();
console.log(`\n  The app runs at ${address}\n`);
