import { type ChildProcess, type StdioOptions } from 'node:child_process';

import { start, waitForAnswer } from './processes';

interface SandboxOptions {
  port: number;
  /** Where accounts and orders outlive a restart; "none" keeps them in memory. */
  stateFile?: string;
  /** A built web app to serve beside the outside world. */
  webRoot?: string;
  stdio?: StdioOptions;
}

/** Starts the app's outside world as a process of its own, and resolves once it answers. */
export async function startSandbox({
  port,
  stateFile,
  webRoot,
  stdio,
}: SandboxOptions): Promise<ChildProcess> {
  const env = {
    SANDBOX_PORT: String(port),
    ...(stateFile && { SANDBOX_STATE_FILE: stateFile }),
    ...(webRoot && { SANDBOX_WEB_ROOT: webRoot }),
  };
  const sandbox = start(process.execPath, ['--import', 'tsx', 'sandbox/src/main.ts'], { env, stdio });
  await waitForAnswer(`http://localhost:${port}/health`, sandbox);
  return sandbox;
}
