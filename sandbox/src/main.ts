import { buildSandbox } from './server';

const port = Number(process.env.SANDBOX_PORT ?? 4000);
const stateFile = process.env.SANDBOX_STATE_FILE ?? 'sandbox/.state/state.json';

const sandbox = await buildSandbox({ stateFile: stateFile === 'none' ? undefined : stateFile });
await sandbox.http.listen({ port, host: '0.0.0.0' });
console.log(`Sandbox ready at http://localhost:${port}`);

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.on(signal, () => void sandbox.http.close().then(() => process.exit(0)));
}
