import { type ChildProcess, execFileSync } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { WebSocket } from 'ws';

import type * as Settings from '@/config/settings';

import { startSandbox } from '../../scripts/support/sandbox';
import type * as Recorder from './eventSinks/recorder';

const portsPerWorker = 200;
const findPort = `
  const tryPort = () => {
    const port = Number(process.argv[1]) + Math.floor(Math.random() * ${portsPerWorker});
    const server = require('net').createServer().on('error', tryPort);
    server.listen(port, () => { console.log(port); server.close(); });
  };
  tryPort();`;

/**
 * An address that nobody uses yet. It's found at once, for tests name it before anything can wait. Until its sandbox
 * starts nobody may take it: files that run at the same time have ports of their own, which no connection goes out from.
 */
function findFreeAddress(): string {
  // Another run on the same machine begins elsewhere.
  const share = (process.ppid + Number(process.env.JEST_WORKER_ID ?? 0)) % 100;
  const firstPort = 10_000 + share * portsPerWorker;
  const port = execFileSync(process.execPath, ['-e', findPort, String(firstPort)], {
    encoding: 'utf8',
  }).trim();
  return `http://localhost:${port}`;
}

/**
 * Runs a sandbox while the tests of a file run, and gives each of them a new world. A lasting one
 * is still the same world after a stop.
 */
export function runSandbox({ url = findFreeAddress(), isLasting = false } = {}) {
  const port = Number(new URL(url).port);
  const stateFolder = isLasting ? mkdtempSync(join(tmpdir(), 'sandbox-')) : undefined;
  const stateFile = stateFolder ? join(stateFolder, 'state.json') : 'none';
  let sandbox: ChildProcess;

  async function start(): Promise<void> {
    sandbox = await startSandbox({ port, stateFile, stdio: ['ignore', 'ignore', 'inherit'] });
  }

  async function stop(): Promise<void> {
    if (sandbox.kill()) await once(sandbox, 'exit');
  }

  async function ask<Reply = void>(method: string, path: string, body?: object): Promise<Reply> {
    const reply = await fetch(`${url}/${path}`, {
      method,
      headers: body && { 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    if (!reply.ok) throw new Error(`${path} answers with ${reply.status}`);
    return (reply.status === 204 ? undefined : await reply.json()) as Reply;
  }

  beforeAll(start);
  beforeEach(() => ask('POST', 'control/reset'));
  afterAll(async () => {
    await stop();
    if (stateFolder) rmSync(stateFolder, { recursive: true });
  });

  return {
    url,
    start,
    stop,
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
  return runSandbox({ url: settings.API_URL });
}
