import { type AddressInfo } from 'node:net';

import { WebSocket } from 'ws';

import { type FaultSettings } from './faults';
import { buildSandbox, type Sandbox } from './server';

let sandbox: Sandbox;
let address: string;

beforeEach(async () => {
  sandbox = await buildSandbox();
  await sandbox.http.listen({ port: 0 });
  address = `localhost:${(sandbox.http.server.address() as AddressInfo).port}`;
});

afterEach(() => sandbox.http.close());

const demand = (settings: FaultSettings) =>
  fetch(`http://${address}/control/faults`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(settings),
  });

const statusOf = (path: string) =>
  fetch(`http://${address}${path}`).then(
    ({ status }) => status,
    () => 'no answer',
  );

const parameters = '/documents/appParameters/EC';

test('a status hits the paths that it names, as often as it says', async () => {
  await demand({ kind: 'status', path: '/documents/*/EC', status: 503, times: 2 });
  expect(await statusOf('/documents/appParameters/CO')).toBe(200);
  expect([await statusOf(parameters), await statusOf(parameters), await statusOf(parameters)]).toEqual([
    503, 503, 200,
  ]);
});

test('a slow answer comes late, but it comes', async () => {
  await demand({ kind: 'slow', milliseconds: 150 });
  const start = Date.now();
  expect(await statusOf(parameters)).toBe(200);
  expect(Date.now() - start).toBeGreaterThanOrEqual(145);
});

test('a lost answer hides what has been done all the same', async () => {
  await demand({ kind: 'lose', path: '/identity/*' });
  const signIn = fetch(`http://${address}/identity/sign-in/anonymous`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: '{}',
  });
  await expect(signIn.then((reply) => reply.text())).rejects.toThrow();
  expect(sandbox.identities.all).toHaveLength(1);
});

test('an answer that comes too late is a 504, although all has been done', async () => {
  await demand({ kind: 'late', path: '/identity/*' });
  const signIn = await fetch(`http://${address}/identity/sign-in/anonymous`, { method: 'POST' });
  expect(signIn.status).toBe(504);
  expect(await signIn.text()).toContain('504');
  expect(sandbox.identities.all).toHaveLength(1);
});

test('offline, nothing answers but the control page, and live connections break until it is over', async () => {
  const follow = () => new WebSocket(`ws://${address}/live`);
  const end = (socket: WebSocket) =>
    new Promise((resolve) => socket.on('close', () => resolve('broken')).on('error', () => {}));
  const open = follow();
  await new Promise((resolve) => open.once('open', resolve));

  const broken = end(open);
  await demand({ kind: 'drop' });
  expect(await broken).toBe('broken');
  expect(await end(follow())).toBe('broken');
  expect(await statusOf(parameters)).toBe('no answer');

  await fetch(`http://${address}/control/faults`, { method: 'DELETE' });
  expect(await statusOf(parameters)).toBe(200);
  await new Promise((resolve) => follow().once('open', resolve));
});
