import { type ChildProcess } from 'node:child_process';

import { start, waitForAnswer } from './processes';

interface SandboxOptions {
  port: number;
  /** Where accounts and orders outlive a restart; "none" keeps them in memory. */
  stateFile?: string;
  /** A built web app to serve beside the outside world. */
  webRoot?: string;
  /** What becomes of its input, output and errors. */
  stdio?: ('ignore' | 'inherit')[];
}

/**
 * Starts the app's outside world as a process of its own, and resolves once it answers. It ends when whoever
 * started it is gone, for it notices that their channel closes.
 */
export async function startSandbox({
  port,
  stateFile,
  webRoot,
  stdio = ['ignore', 'inherit', 'inherit'],
}: SandboxOptions): Promise<ChildProcess> {
  const env = {
    SANDBOX_PORT: String(port),
    ...(stateFile && { SANDBOX_STATE_FILE: stateFile }),
    ...(webRoot && { SANDBOX_WEB_ROOT: webRoot }),
  };
  const sandbox = start(process.execPath, ['--import', 'tsx', 'sandbox/src/main.ts'], {
    env,
    stdio: [...stdio, 'ipc'],
  });
  await waitForAnswer(`http://localhost:${port}/health`, sandbox);
  return sandbox;
}
