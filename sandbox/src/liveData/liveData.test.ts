/*
 * Checks documents, live values and their access rules against a complete sandbox, built afresh
 * before each test. Single requests go through Fastify's inject, while follows need a real
 * WebSocket and therefore a listening port. Some tests write straight into the sandbox's stores
 * and await what the phone hears, so they cover the whole way from a write through the followers
 * to the socket.
 */
import { type LiveReply, type LiveRequest } from '@crunvo/records';
import { mkdtempSync } from 'node:fs';
import { type AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { WebSocket } from 'ws';

import { buildSandbox, type Sandbox } from '../server';

const cart = 'shoppingCartByUser/ana/1/default';
const orders = 'ordersByUser/ana/1/1';

let sandbox: Sandbox;
let sockets: WebSocket[] = [];

beforeEach(async () => {
  // Without a state file the state lives in memory, so nothing a test writes reaches the next one.
  sandbox = await buildSandbox();
  // Port 0 lets the system pick a free port, which connect reads back from the server's address.
  await sandbox.http.listen({ port: 0 });
});

afterEach(async () => {
  sockets.forEach((socket) => socket.terminate());
  sockets = [];
  await sandbox.http.close();
});

/**
 * The uid in the token is what the access rules compare with the second part of a path, so a token
 * for ana opens shoppingCartByUser/ana and not the same path for eva.
 */
const tokenOf = (uid: string) => sandbox.tokens.issue({ uid, isAnonymous: false }, 60);

const call = async (
  uid: string | undefined,
  method: 'GET' | 'PUT' | 'DELETE',
  url: string,
  payload?: object,
) =>
  sandbox.http.inject({
    method,
    url,
    payload,
    headers: uid ? { authorization: `Bearer ${await tokenOf(uid)}` } : {},
  });

/** A phone's end of the live connection: what it is told can be awaited one by one. */
async function connect() {
  const { port } = sandbox.http.server.address() as AddressInfo;
  const socket = new WebSocket(`ws://localhost:${port}/live`);
  sockets.push(socket);
  // Replies that come before anyone asks wait in told, and calls of hear that come first wait in
  // waiting. At most one of the two holds anything, so replies are handed out in the order of
  // arrival.
  const told: LiveReply[] = [];
  const waiting: ((reply: LiveReply) => void)[] = [];
  socket.on('message', (message) => {
    const reply = JSON.parse(String(message)) as LiveReply;
    const next = waiting.shift();
    if (next) next(reply);
    else told.push(reply);
  });
  // A failed connection rejects here instead of leaving the test to wait for an open that never
  // comes.
  await new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject));
  return {
    socket,
    say: (request: LiveRequest) => socket.send(JSON.stringify(request)),
    hear: async () => told.shift() ?? new Promise<LiveReply>((resolve) => waiting.push(resolve)),
  };
}

test('a follower of a document is told at once, on every change, and when the state is reset', async () => {
  const phone = await connect();
  phone.say({ type: 'follow', id: 1, kind: 'document', path: 'appParameters/updateSupport' });
  expect(await phone.hear()).toMatchObject({ type: 'state', id: 1, data: { versionCode: 131 } });

  sandbox.documents.write('appParameters/updateSupport', { versionCode: 200 });
  expect(await phone.hear()).toEqual({ type: 'state', id: 1, data: { versionCode: 200 } });

  sandbox.store.reset();
  expect(await phone.hear()).toMatchObject({ id: 1, data: { versionCode: 131 } });

  // Unfollowing brings no reply. Its effect shows below: were follow 1 still open, the write of
  // 300 would be heard before the reply for id 2.
  phone.say({ type: 'unfollow', id: 1 });
  phone.say({ type: 'follow', id: 2, kind: 'document', path: 'appParameters/none' });
  // A missing document can be followed too. Its undefined data drops out of the JSON, so the reply
  // has no data key.
  expect(await phone.hear()).toEqual({ type: 'state', id: 2 });
  sandbox.documents.write('appParameters/updateSupport', { versionCode: 300 });
  sandbox.documents.write('appParameters/none', {});
  expect(await phone.hear()).toEqual({ type: 'state', id: 2, data: {} });
});

test('orders are followed by their customer only, from the moment the token says who asks', async () => {
  const phone = await connect();
  phone.say({ type: 'follow', id: 1, kind: 'value', path: orders });
  // A refused follow is kept by the server, so each later authorize judges it again without a new
  // follow request.
  expect(await phone.hear()).toEqual({ type: 'refused', id: 1 });
  phone.say({ type: 'authorize', token: await tokenOf('eva') });
  expect(await phone.hear()).toEqual({ type: 'refused', id: 1 });
  phone.say({ type: 'authorize', token: await tokenOf('ana') });
  expect(await phone.hear()).toEqual({ type: 'state', id: 1 });

  sandbox.liveValues.write(`${orders}/81/5`, { code: 'IN_KITCHEN' });
  // The write lands below the followed path, yet the reply carries the whole value at that path,
  // with 81 and 5 as nested keys.
  expect(await phone.hear()).toEqual({ type: 'state', id: 1, data: { 81: { 5: { code: 'IN_KITCHEN' } } } });
  sandbox.liveValues.delete(`${orders}/81`);
  // Removing 81 leaves its parent branches empty, and they go with it, so the followed path has no
  // value.
  expect(await phone.hear()).toEqual({ type: 'state', id: 1 });

  // An authorize without a token takes the caller away, which ends the open follow.
  phone.say({ type: 'authorize' });
  expect(await phone.hear()).toEqual({ type: 'refused', id: 1 });
});

// A refusal is 401 when no caller is known and 403 when the caller is known but lacks the right.
// The read of the own cart gives 200 although nothing was written, since a missing document is
// answered with a version and no data.
test.each([
  ['a customer writes their own cart', 'ana', 'PUT', `/documents/${cart}`, 204],
  ['a customer reads their own cart', 'ana', 'GET', `/documents/${cart}`, 200],
  ['nobody reads the cart of somebody else', 'eva', 'GET', `/documents/${cart}`, 403],
  ['nobody writes the cart of somebody else', 'eva', 'PUT', `/documents/${cart}`, 403],
  ['a cart asks for a token', undefined, 'GET', `/documents/${cart}`, 401],
  ['everybody reads the remote parameters', undefined, 'GET', '/documents/appParameters/EC', 200],
  ['nobody writes the remote parameters', 'ana', 'PUT', '/documents/appParameters/EC', 403],
  ['nobody gives themselves benefits', 'ana', 'PUT', '/documents/benefitsWalletByUser/ana/1', 403],
] as const)('%s', async (_name, uid, method, url, status) => {
  const reply = await call(uid, method, url, method === 'PUT' ? { id: '1' } : undefined);
  expect(reply.statusCode).toBe(status);
});

test('a change based on an old version is refused, so that it can be made again on the new one', async () => {
  const read = async () => (await call('ana', 'GET', `/documents/${cart}`)).json<{ version: string }>();
  // The cart does not exist yet, so this version is the fixed marker for absence. Requiring it
  // means "only if nobody has created it": the first put passes and gives the cart a random
  // version, and the second put with the same marker meets 409.
  const first = await read();
  const put = (version: string, line: string) =>
    call('ana', 'PUT', `/documents/${cart}?ifVersion=${version}`, { line });

  expect((await put(first.version, 'burger')).statusCode).toBe(204);
  expect((await put(first.version, 'cola')).statusCode).toBe(409);
  expect((await put((await read()).version, 'cola')).statusCode).toBe(204);
  expect((await call('ana', 'DELETE', `/documents/${cart}?ifVersion=${first.version}`)).statusCode).toBe(409);
  expect(sandbox.documents.list('shoppingCartByUser/ana/1')).toEqual([
    { id: 'default', data: { line: 'cola' } },
  ]);
});

test('a restart keeps carts, orders and whoever is signed in', async () => {
  const stateFile = join(mkdtempSync(join(tmpdir(), 'sandbox-')), 'state.json');
  const before = await buildSandbox({ stateFile });
  before.documents.write(cart, { line: 'burger' });
  before.liveValues.write(`${orders}/81`, { code: 'IN_KITCHEN' });
  const token = await before.tokens.issue({ uid: 'ana', isAnonymous: true }, 60);
  // Closing flushes the store, so the file must be complete before the second sandbox is built
  // from it.
  await before.http.close();

  const after = await buildSandbox({ stateFile });
  expect(after.documents.read(cart)).toEqual({ line: 'burger' });
  expect(after.liveValues.read(orders)).toEqual({ 81: { code: 'IN_KITCHEN' } });
  expect(await after.tokens.read(token)).toMatchObject({ uid: 'ana' });
  await after.http.close();
});

// The stored address begins with "sandbox:/", which is replaced by the Host header of the request
// while the answer is sent.
test('its own pages are told under the address that the phone asked', async () => {
  const reply = await sandbox.http.inject({
    url: '/documents/appParameters/EC',
    headers: { host: '10.0.0.7:4000' },
  });
  expect(reply.json().data.homeImageUrl).toBe('http://10.0.0.7:4000/pictures/home.svg');
});
