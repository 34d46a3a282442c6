import { type LiveReply, type LiveRequest } from '@crunvo/records';
import { type WebSocket, WebSocketServer } from 'ws';

import { withOwnAddress } from '../ownAddress';
import { type Sandbox } from '../server';
import { isAllowed } from './access';

type Follow = Extract<LiveRequest, { type: 'follow' }>;

const aliveEveryMs = 20_000;

/** One socket at /live over which a phone follows any number of documents and live values. */
export function addLiveSocket(sandbox: Sandbox): void {
  const { http, faults } = sandbox;
  const server = new WebSocketServer({ noServer: true });

  http.server.on('upgrade', async (request, socket, head) => {
    socket.on('error', () => socket.destroy());
    if (request.url !== '/live' || (await faults.meet('GET', '/live'))) return socket.destroy();
    server.handleUpgrade(request, socket, head, (connection) =>
      serve(sandbox, connection, request.headers.host ?? ''),
    );
  });
  faults.onCut('/live', () => server.clients.forEach((connection) => connection.terminate()));

  const pulse = setInterval(
    () => server.clients.forEach((connection) => send(connection, { type: 'alive' })),
    aliveEveryMs,
  );
  http.addHook('preClose', async () => {
    clearInterval(pulse);
    server.clients.forEach((connection) => connection.terminate());
  });
}

const send = (connection: WebSocket, reply: LiveReply, host = '') =>
  connection.send(withOwnAddress(JSON.stringify(reply), host));

function serve({ documents, liveValues, tokens }: Sandbox, connection: WebSocket, host: string): void {
  const follows = new Map<number, { request: Follow; end: () => void }>();
  let token: string | undefined;

  const end = (id: number) => {
    follows.get(id)?.end();
    follows.delete(id);
  };

  const follow = async (request: Follow) => {
    const { id, kind, path } = request;
    end(id);
    const caller = await tokens.read(token);
    if (!isAllowed(caller, 'read', path)) {
      // Remembered all the same: the next token may open it.
      follows.set(id, { request, end: () => {} });
      return send(connection, { type: 'refused', id });
    }
    const source = kind === 'document' ? documents : liveValues;
    const tell = (data: unknown) => send(connection, { type: 'state', id, data }, host);
    follows.set(id, { request, end: source.follow(path, tell) });
  };

  const answer = async (request: LiveRequest) => {
    if (request.type === 'follow') return follow(request);
    if (request.type === 'unfollow') return end(request.id);
    token = request.token;
    for (const { request: followed } of [...follows.values()]) await follow(followed);
  };

  // One after the other: reading a token takes a moment, and an end must not overtake its beginning.
  let queue = Promise.resolve();
  connection.on('message', (message) => {
    queue = queue
      .then(() => answer(JSON.parse(String(message)) as LiveRequest))
      .catch(() => connection.terminate());
  });
  connection.on('close', () => void queue.then(() => [...follows.keys()].forEach(end)));
}
