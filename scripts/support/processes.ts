import { type ChildProcess, spawn, type StdioOptions } from 'node:child_process';
import { once } from 'node:events';
import { type AddressInfo, createServer } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';

interface Options {
  env?: Record<string, string>;
  stdio?: StdioOptions;
  cwd?: string;
  /** How it is told to go when this process ends. */
  farewell?: NodeJS.Signals;
  /** Whether it is only there to start others, which would stay when it goes. They go with it. */
  isLauncher?: boolean;
}

/** Starts a program that ends with this one, however this one ends. */
export function start(
  program: string,
  args: string[],
  { env, stdio = 'inherit', cwd, farewell = 'SIGTERM', isLauncher = false }: Options = {},
): ChildProcess {
  const child = spawn(program, args, { stdio, cwd, env: { ...process.env, ...env }, detached: isLauncher });
  const end = () => {
    if (isLauncher && child.pid) process.kill(-child.pid, farewell);
    else child.kill(farewell);
  };
  process.once('exit', end);
  child.once('exit', () => process.off('exit', end));
  return child;
}

const hasEnded = (child: ChildProcess) => child.exitCode !== null || child.signalCode !== null;

export interface Finished {
  isOk: boolean;
  /** What it printed, errors and all. */
  output: string;
}

/** Runs a program to its end and keeps what it prints. */
export function run(program: string, args: string[], env?: Record<string, string>): Promise<Finished> {
  const child = start(program, args, { env, stdio: ['ignore', 'pipe', 'pipe'] });
  let output = '';
  for (const stream of [child.stdout, child.stderr])
    stream?.setEncoding('utf8').on('data', (text: string) => (output += text));
  return new Promise((resolve, reject) => {
    child.once('error', reject);
    child.once('close', (code) => resolve({ isOk: code === 0, output }));
  });
}

async function listen(port: number): Promise<number> {
  const server = createServer().listen(port);
  await once(server, 'listening');
  const address = server.address() as AddressInfo;
  server.close();
  return address.port;
}

export const findFreePort = () => listen(0);

export const isPortFree = (port: number) =>
  listen(port).then(
    () => true,
    () => false,
  );

/** Waits until the server that a child runs answers at an address. */
export async function waitForAnswer(url: string, child: ChildProcess): Promise<void> {
  while (!hasEnded(child)) {
    const isAnswering = await fetch(url).then(
      (response) => response.ok,
      () => false,
    );
    if (isAnswering) return;
    await wait(50);
  }
  throw new Error(`The program that should answer at ${url} has ended.`);
}
