/*
 * Builds a small web folder in the temporary directory, with an index page and one file whose name
 * carries a hash, and starts a sandbox over it. Requests go in through `inject`, so no port is
 * opened. The tests share that one sandbox, so a fault that one of them adds would reach the next
 * unless it is cleared.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { buildSandbox, type Sandbox } from './server';

/**
 * 32 hex digits between two dots are what `isHashed` looks for, and they earn the file its long
 * cache time.
 */
const hash = '90f5002753f3b89449e0588f01abef53';
const webRoot = mkdtempSync(join(tmpdir(), 'web-app-'));
let sandbox: Sandbox;

beforeAll(async () => {
  mkdirSync(join(webRoot, 'assets'));
  writeFileSync(join(webRoot, 'index.html'), '<title>Crunvo</title>');
  writeFileSync(join(webRoot, `assets/player.${hash}.wasm`), 'wasm'.repeat(1000));
  sandbox = await buildSandbox({ webRoot });
});
afterAll(async () => {
  await sandbox.http.close();
  rmSync(webRoot, { recursive: true });
});

const get = (url: string, headers = {}) => sandbox.http.inject({ url, headers });

test('every screen of the app has an address, and the outside world keeps its own', async () => {
  const page = { accept: 'text/html,*/*' };
  expect((await get('/', page)).body).toContain('Crunvo');
  expect((await get('/magic-link?key=1', page)).body).toContain('Crunvo');
  expect((await get('/api/unknown', { accept: 'application/json' })).statusCode).toBe(404);
  // A path with an extension is no page, even for a caller who accepts HTML.
  expect((await get('/assets/missing.png', page)).statusCode).toBe(404);
  expect((await get('/control', page)).body).toContain('sandbox');
  expect((await get('/documents/appParameters/EC')).json().data).toHaveProperty('homeImageUrl');
});

test('files come small and with their type, and stay in the browser', async () => {
  const { headers } = await get(`/assets/player.${hash}.wasm`, { 'accept-encoding': 'br, gzip' });
  // 365 days of 86400 seconds make 31536000.
  expect(headers).toMatchObject({
    'content-type': 'application/wasm',
    'content-encoding': 'br',
    'cache-control': 'public, max-age=31536000, immutable',
  });
});

test('offline, the app itself still opens, as it does on a phone', async () => {
  sandbox.faults.add({ kind: 'status', status: 503 });
  // The empty path counts as a page without any Accept header.
  expect((await get('/')).statusCode).toBe(200);
  expect((await get('/documents/appParameters/EC')).statusCode).toBe(503);
  sandbox.faults.clear();
});
