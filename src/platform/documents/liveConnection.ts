import { type LiveKind, type LiveReply, type LiveRequest } from '@crunvo/records';
import { AppState } from 'react-native';

import { settings } from '@/config/settings';

import { getIdToken, onIdentityChange } from '../identity';

interface Follow {
  kind: LiveKind;
  path: string;
  listener: (data: unknown) => void;
}

const address = `${settings.LIVE_DATA_URL.replace(/^http/, 'ws')}/live`;
const firstPauseMs = 500;
/** Counted from the beginning of one try to the next. */
const longestPauseMs = 6000;
/** Nobody waits longer for a connection to open. */
const longestOpeningMs = 6000;
/** The other side speaks every 20 seconds; a connection that is silent for longer is dead. */
const longestSilenceMs = 45_000;

const follows = new Map<number, Follow>();
const listeners = new Set<() => void>();
let lastId = 0;
let pauseMs = firstPauseMs;
let nextTry: ReturnType<typeof setTimeout> | undefined;
let connection: WebSocket | undefined;

const say = (request: LiveRequest) => {
  if (connection?.readyState === WebSocket.OPEN) connection.send(JSON.stringify(request));
};

const ask = (id: number, { kind, path }: Follow) => say({ type: 'follow', id, kind, path });

/** One socket for everything that is followed. It is opened again for as long as somebody follows something. */
function connect(): void {
  clearTimeout(nextTry);
  nextTry = undefined;
  const begunAt = Date.now();
  const socket = new WebSocket(address);
  connection = socket;
  let endIdentity = () => {};

  const lose = () => {
    if (connection !== socket) return;
    connection = undefined;
    clearTimeout(silence);
    endIdentity();
    socket.close();
    if (follows.size === 0) return;
    nextTry = setTimeout(connect, Math.max(firstPauseMs, begunAt + pauseMs - Date.now()));
    pauseMs = Math.min(pauseMs * 2, longestPauseMs);
  };

  let silence = setTimeout(lose, longestOpeningMs);
  const expectMore = () => {
    clearTimeout(silence);
    silence = setTimeout(lose, longestSilenceMs);
  };

  let lastAuthorization = 0;
  const authorize = async () => {
    const authorization = ++lastAuthorization;
    try {
      const token = await getIdToken();
      if (connection !== socket || authorization !== lastAuthorization) return;
      say({ type: 'authorize', token });
      pauseMs = firstPauseMs;
    } catch {
      lose();
    }
  };

  socket.onopen = () => {
    expectMore();
    // What everybody may read doesn't wait for the token.
    follows.forEach((follow, id) => ask(id, follow));
    endIdentity = onIdentityChange(() => void authorize());
    listeners.forEach((listener) => listener());
  };
  socket.onmessage = ({ data }) => {
    expectMore();
    const reply = JSON.parse(String(data)) as LiveReply;
    if (reply.type === 'state') follows.get(reply.id)?.listener(reply.data);
  };
  socket.onclose = lose;
  socket.onerror = lose;
}

// Whoever comes back to the app wants to see how the order stands, not wait for the next try.
AppState.addEventListener('change', (state) => {
  if (state === 'active' && nextTry) connect();
});

/**
 * Tells what stands at a path: at once, on every change, and again after a lost connection. Without data
 * there is nothing there. Gives the function that ends it.
 */
export function follow(kind: LiveKind, path: string, listener: (data: unknown) => void): () => void {
  const id = ++lastId;
  const added = { kind, path, listener };
  follows.set(id, added);
  if (connection) ask(id, added);
  else if (!nextTry) connect();

  return () => {
    follows.delete(id);
    say({ type: 'unfollow', id });
    if (follows.size > 0) return;
    clearTimeout(nextTry);
    nextTry = undefined;
  };
}

/**
 * Tells whenever the outside world can be reached, for the first time or again. Only an app that follows
 * something notices. Gives the function that ends it.
 */
export function onConnected(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
