/*
 * Runs one sandbox as a process: settings come from environment variables, and it listens on every
 * network interface until a signal or the parent's disconnect stops it.
 */
import { buildSandbox } from './server';

const port = Number(process.env.SANDBOX_PORT ?? 4000);
const stateFile = process.env.SANDBOX_STATE_FILE ?? 'sandbox/.state/state.json';

/**
 * An empty variable counts as unset.
 */
const webRoot = process.env.SANDBOX_WEB_ROOT || undefined;

/** 0 leaves every order where it is. */
const secondsPerStep = Number(process.env.SANDBOX_STEP_SECONDS ?? 8) || undefined;

const sandbox = await buildSandbox({
  stateFile: stateFile === 'none' ? undefined : stateFile,
  webRoot,
  secondsPerStep,
});
try {
  await sandbox.http.listen({ port, host: '0.0.0.0' });
} catch (error) {
  if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
  console.error(
    `Port ${port} is in use: end the program that holds it, or choose another port with SANDBOX_PORT.`,
  );
  process.exit(1);
}
console.log(`Sandbox ready at http://localhost:${port}`);

/**
 * Exits only after closing, because closing flushes the state to its file.
 */
const stop = () => void sandbox.http.close().then(() => process.exit(0));
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, stop);
// Nobody is left who would end it.
process.on('disconnect', stop);
