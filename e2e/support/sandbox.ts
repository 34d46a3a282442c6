import { type ChildProcess } from 'node:child_process';
import { once } from 'node:events';

import { findFreePort } from '../../scripts/support/processes';
import { startSandbox } from '../../scripts/support/sandbox';
import { journeys } from './folders';

/** The outside world of one journey, with the built app at its root. */
export class Sandbox {
  private process?: ChildProcess;

  private constructor(
    private readonly port: number,
    private readonly stateFile: string,
  ) {}

  static async start(stateFile = 'none'): Promise<Sandbox> {
    const port = await findFreePort();
    if (!port) throw new Error('This machine has no free port.');
    const sandbox = new Sandbox(port, stateFile);
    await sandbox.restart();
    return sandbox;
  }

  get url() {
    return `http://localhost:${this.port}`;
  }

  async restart(): Promise<void> {
    await this.stop();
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
    this.process = undefined;
  }
}
