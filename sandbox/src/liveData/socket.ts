import { type LiveReply, type LiveRequest } from '@crunvo/records';
import { type Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';

import { withOwnAddress } from '../ownAddress';
import { type Sandbox } from '../server';
import { type Caller } from '../tokens';
import { isAllowed } from './access';

const aliveEveryMs = 20_000;

/** One socket at /live over which a phone follows any number of documents and live values. */
export function addLiveSocket(sandbox: Sandbox): void {
  const { http, faults } = sandbox;
  const server = new WebSocketServer({ noServer: true });

  // A connection that a fault keeps waiting belongs to nobody yet who would end it.
  const sockets = new Set<Duplex>();
  http.server.on('upgrade', async (request, socket, head) => {
    sockets.add(socket);
    socket.on('close', () => sockets.delete(socket));
    socket.on('error', () => socket.destroy());
    if (request.url !== '/live' || (await faults.meet('GET', '/live'))) return socket.destroy();
    server.handleUpgrade(request, socket, head, (connection) =>
      serve(sandbox, connection, request.headers.host ?? ''),
    );
  });
  faults.onCut('/live', () => server.clients.forEach((connection) => connection.terminate()));

  const pulse = setInterval(
    () => server.clients.forEach((open) => send(open, { type: 'alive' })),
    aliveEveryMs,
  );
  http.addHook('preClose', async () => {
    clearInterval(pulse);
    sockets.forEach((socket) => socket.destroy());
  });
}

const send = (connection: WebSocket, reply: LiveReply, host = '') =>
  connection.send(withOwnAddress(JSON.stringify(reply), host));

interface Follow {
  request: Extract<LiveRequest, { type: 'follow' }>;
  /** Absent while it is refused; the next token may open it. */
  end?: () => void;
}

function serve({ documents, liveValues, tokens }: Sandbox, connection: WebSocket, host: string): void {
  const follows = new Map<number, Follow>();
  let caller: Caller | undefined;

  const applyRights = (follow: Follow) => {
    const { id, kind, path } = follow.request;
    if (!isAllowed(caller, 'read', path)) {
      follow.end?.();
      follow.end = undefined;
      send(connection, { type: 'refused', id });
    } else if (!follow.end) {
      const source = kind === 'document' ? documents : liveValues;
      follow.end = source.follow(path, (data) => send(connection, { type: 'state', id, data }, host));
    }
  };

  const answer = async (request: LiveRequest) => {
    if (request.type === 'authorize') {
      caller = await tokens.read(request.token);
      follows.forEach(applyRights);
      return;
    }
    follows.get(request.id)?.end?.();
    follows.delete(request.id);
    if (request.type === 'unfollow') return;
    const follow: Follow = { request };
    follows.set(request.id, follow);
    applyRights(follow);
  };

  // One after the other: reading a token takes a moment, and what comes after it counts on it.
  let queue = Promise.resolve();
  connection.on('message', (message) => {
    queue = queue
      .then(() => answer(JSON.parse(String(message)) as LiveRequest))
      .catch(() => connection.terminate());
  });
  connection.on('close', () => void queue.then(() => follows.forEach(({ end }) => end?.())));
}
