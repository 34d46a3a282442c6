import { type ChildProcess } from 'node:child_process';
import { once } from 'node:events';

import { findFreePort } from '../../scripts/support/processes';
import { startSandbox } from '../../scripts/support/sandbox';
import { journeys } from './folders';

/** The outside world of one journey, with the built app at its root. */
export class Sandbox {
  private process?: ChildProcess;
  private port = 0;

  constructor(private readonly stateFile: string) {}

  get url() {
    return `http://localhost:${this.port}`;
  }

  /** After a stop it is the same world again, at the same address. */
  async start(): Promise<void> {
    this.port ||= await findFreePort();
    this.process = await startSandbox({
      port: this.port,
      stateFile: this.stateFile,
      webRoot: journeys.app,
      stdio: ['ignore', 'ignore', 'inherit'],
    });
  }

  async stop(): Promise<void> {
    if (!this.process?.kill()) return;
    await once(this.process, 'exit');
  }

  /** Asks what went out, or steers what comes next: `steer('PUT', 'out-of-service/EC', { on: true })`. */
  async steer<T>(
    method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE',
    path: string,
    body?: object,
  ): Promise<T> {
    const response = await fetch(`${this.url}/control/${path}`, {
      method,
      ...(body && { headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) }),
    });
    const text = await response.text();
    if (!response.ok) throw new Error(`The sandbox refuses ${method} ${path}: ${text}`);
    return (text ? JSON.parse(text) : undefined) as T;
  }
}
