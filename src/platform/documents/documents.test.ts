import { WebSocket } from 'ws';

import type * as Identity from '../identity';
import { runSandbox } from '../ownSandbox.fixture';
import type * as Documents from '.';

interface Cart {
  lines: string[];
}

const sandbox = runSandbox({ isLasting: true });
let documents: typeof Documents;
let uid: string;

beforeEach(async () => {
  Object.assign(globalThis, { WebSocket });
  const { url } = sandbox;
  jest.doMock('@/config/settings', () => ({ settings: { IDENTITY_URL: url, LIVE_DATA_URL: url } }));
  jest.doMock('../storage', () => ({ readSecret: async () => undefined, writeSecret: async () => {} }));
  documents = jest.requireActual('.');
  const identity = jest.requireActual<typeof Identity>('../identity');
  uid = (await identity.signInAnonymously()).user.uid;
});

/** What a follower has been told so far, and a way to wait until it has heard something in particular. */
function listen(path: string) {
  const told: (Cart | undefined)[] = [];
  const waiting: { lines: number; resolve: () => void }[] = [];
  const end = documents.followDocument<Cart>(path, (cart) => {
    told.push(cart);
    waiting.filter(({ lines }) => lines === cart?.lines.length).forEach(({ resolve }) => resolve());
  });
  const hear = (lines: number) => new Promise<void>((resolve) => waiting.push({ lines, resolve }));
  return { told, end, hear };
}

test('changes made at the same moment all land, and a follower hears of them across a restart', async () => {
  const path = `anonymousShoppingCartByUser/${uid}/1/default`;
  const add = (line: string) =>
    documents.changeDocument<Cart>(path, (cart) => ({ lines: [...(cart?.lines ?? []), line] }));

  const follower = listen(path);
  const complete = follower.hear(5);
  await Promise.all(['papas', 'cola', 'alitas', 'ensalada', 'helado'].map(add));
  await complete;
  expect((await documents.readDocument<Cart>(path))?.lines.sort()).toEqual([
    'alitas',
    'cola',
    'ensalada',
    'helado',
    'papas',
  ]);

  const again = follower.hear(5);
  await sandbox.stop();
  await sandbox.start();
  await again;
  const next = follower.hear(6);
  await add('agua');
  await next;

  follower.end();
  const heard = follower.told.length;
  await documents.deleteDocument(path);
  expect(await documents.readDocument(path)).toBeUndefined();
  expect(follower.told).toHaveLength(heard);
}, 30_000);
