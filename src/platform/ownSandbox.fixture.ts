import { type ChildProcess, execFileSync } from 'node:child_process';

import { WebSocket } from 'ws';

import type * as Settings from '@/config/settings';

import { startSandbox } from '../../scripts/support/sandbox';
import type * as Recorder from './eventSinks/recorder';

const findPort =
  "const server = require('net').createServer().listen(0, () => { console.log(server.address().port); server.close(); })";

/** An address that nobody uses yet. It's found at once, for tests name it before anything can wait. */
export function findFreeAddress(): string {
  const port = execFileSync(process.execPath, ['-e', findPort], { encoding: 'utf8' }).trim();
  return `http://localhost:${port}`;
}

/** Runs a sandbox at an address while the tests of a file run, and starts it over for each of them. */
export function runSandbox(url: string) {
  let sandbox: ChildProcess;

  async function ask<Reply = void>(method: string, path: string, body?: object): Promise<Reply> {
    const reply = await fetch(`${url}/${path}`, {
      method,
      headers: body && { 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    if (!reply.ok) throw new Error(`${path} answers with ${reply.status}`);
    return (reply.status === 204 ? undefined : await reply.json()) as Reply;
  }

  beforeAll(async () => {
    const port = Number(new URL(url).port);
    sandbox = await startSandbox({ port, stateFile: 'none', stdio: ['ignore', 'ignore', 'inherit'] });
  });
  beforeEach(() => ask('POST', 'control/reset'));
  afterAll(() => void sandbox.kill());

  return {
    url,
    ask,
    /** What goes wrong from now on; see the sandbox's faults. */
    demandFault: (fault: object) => ask('POST', 'control/faults', fault),
  };
}

/**
 * The settings of a test file that has an outside world of its own. Addresses are read as the app is imported,
 * so this one is found before:
 *
 *     jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());
 */
export function buildSettings(): typeof Settings {
  const { settings, ...others } = jest.requireActual<typeof Settings>('@/config/settings');
  const url = findFreeAddress();
  const addresses = { API_URL: url, IDENTITY_URL: url, LIVE_DATA_URL: url, EVENTS_URL: url };
  return { ...others, settings: { ...settings, ...addresses } };
}

/** Runs the sandbox at that address, for an app that runs as it does on a phone. */
export function setUpOwnSandbox() {
  const { settings } = jest.requireMock<typeof Settings>('@/config/settings');
  // Nobody holds back the app's updates.
  beforeAll(() => void Object.assign(globalThis, { WebSocket, IS_REACT_ACT_ENVIRONMENT: false }));
  // The last events leave before the sandbox is gone.
  afterAll(() => jest.requireActual<typeof Recorder>('./eventSinks/recorder').sendWaiting());
  return runSandbox(settings.API_URL);
}
