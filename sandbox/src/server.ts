import fastify, { type FastifyInstance } from 'fastify';

import { ApiError } from './apiError';
import { Outbox } from './outbox';
import { Store } from './store';
import { Tokens } from './tokens';

/** What every module of the sandbox is given to add its part of the outside world. */
export interface Sandbox {
  http: FastifyInstance;
  store: Store;
  tokens: Tokens;
  outbox: Outbox;
}

export interface SandboxOptions {
  /** Where the state is kept between runs; without it, it lives in memory only. */
  stateFile?: string;
  /** A built web app to serve at the root, so that app and outside world share one address. */
  webRoot?: string;
}

export async function buildSandbox({ stateFile }: SandboxOptions = {}): Promise<Sandbox> {
  const http = fastify({ bodyLimit: 5 * 1024 * 1024, forceCloseConnections: true });
  const store = new Store(stateFile);
  const sandbox: Sandbox = { http, store, tokens: new Tokens(store), outbox: new Outbox(store) };

  http.addHook('onRequest', async (request, reply) => {
    reply.header('Access-Control-Allow-Origin', '*');
    reply.header('Access-Control-Allow-Headers', request.headers['access-control-request-headers'] ?? '*');
    reply.header('Access-Control-Allow-Methods', 'GET, POST, PUT, PATCH, DELETE, OPTIONS');
    reply.header('Access-Control-Max-Age', '600');
    if (request.method === 'OPTIONS') return reply.code(204).send();
  });
  http.setErrorHandler((error, _request, reply) => {
    if (error instanceof ApiError) return reply.code(error.status).send({ status: error.status, ...error.body });
    const status = (error as { statusCode?: number }).statusCode ?? 500;
    if (status >= 500) console.error(error);
    return reply.code(status).send({ status, error: (error as Error).message });
  });
  http.addHook('onClose', async () => store.flush());

  http.get('/health', async () => ({ ready: true }));

  return sandbox;
}
