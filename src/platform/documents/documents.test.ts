/*
 * Runs the documents and identity modules against a world that can be stopped and started, to see
 * that changes made at once all land and that followers outlast lost connections and refusals.
 * Before each test the modules are loaded afresh and an anonymous customer signs in, whose cart
 * stands at `path`. The tests wait for what a follower hears, not for a fixed time.
 */
import { WebSocket } from 'ws';

import type * as Identity from '../identity';
import { runWorld, type World } from '../ownWorld.fixture';
import type * as Documents from '.';

interface Cart {
  lines: string[];
}

/**
 * One world serves all tests here, so a test that stops it has to start it again.
 */
const world: World = runWorld();
let documents: typeof Documents;
let identity: typeof Identity;
let path: string;

beforeEach(async () => {
  Object.assign(globalThis, { WebSocket });
  // The socket, the follows and the HTTP client live in module variables, so each test needs
  // modules of its own. The mocks come before the requires, because the live address is read from
  // the settings while the module loads.
  jest.resetModules();
  jest.doMock('@/config/settings', () => ({ settings: world.getSettings() }));
  jest.doMock('../storage', () => ({
    readSecret: async () => undefined,
    writeSecret: async () => {},
    removeSecret: async () => {},
  }));
  documents = jest.requireActual('.');
  identity = jest.requireActual('../identity');
  path = getPath((await identity.signInAnonymously()).user.uid);
});

const getPath = (uid: string) => `anonymousShoppingCartByUser/${uid}/1/default`;

const add = (line: string) =>
  documents.changeDocument<Cart>(path, (cart) => ({ lines: [...(cart?.lines ?? []), line] }));

/** What a follower has been told so far, and a way to wait until it has heard something in particular. */
function listen(path: string) {
  const told: (Cart | undefined)[] = [];
  const waiting: { lines: number; resolve: () => void }[] = [];
  const end = documents.followDocument<Cart>(path, (cart) => {
    told.push(cart);
    // Only those already waiting are told, so `hear` has to be called before the news can arrive.
    waiting.filter(({ lines }) => lines === cart?.lines.length).forEach(({ resolve }) => resolve());
  });
  const hear = (lines: number) => new Promise<void>((resolve) => waiting.push({ lines, resolve }));
  return { told, end, hear };
}

test('changes made at the same moment all land, and a follower hears of them across a restart', async () => {
  const follower = listen(path);
  const complete = follower.hear(5);
  // A change runs again only when another one landed in between, so none of the five needs more
  // than five of the ten attempts.
  await Promise.all(['papas', 'cola', 'alitas', 'ensalada', 'helado'].map(add));
  await complete;
  expect((await documents.readDocument<Cart>(path))?.lines.sort()).toEqual([
    'alitas',
    'cola',
    'ensalada',
    'helado',
    'papas',
  ]);

  // The socket is open by now, so only the connection after the restart can resolve this.
  const isBack = new Promise<void>((resolve) => documents.onConnected(() => resolve()));
  await world.stop();
  await world.start();
  await isBack;
  const next = follower.hear(6);
  await add('agua');
  await next;

  follower.end();
  const heard = follower.told.length;
  await documents.deleteDocument(path);
  expect(await documents.readDocument(path)).toBeUndefined();
  expect(follower.told).toHaveLength(heard);
}, 30_000);

test('without a network a change fails, and nothing counts as gone', async () => {
  await add('papas');
  await world.stop();
  const follower = listen(path);
  await expect(add('cola')).rejects.toThrow();
  // An undefined here would say that the cart is gone, when only the connection is.
  expect(follower.told).toEqual([]);

  const cart = follower.hear(1);
  await world.start();
  await cart;
  expect(follower.told).toEqual([{ lines: ['papas'] }]);
  follower.end();
});

test('whoever is refused is told as soon as they may know', async () => {
  const ana = await identity.registerWithEmailAndPassword('ana@example.com', 'Papas#2026');
  path = getPath(ana.user.uid);
  await add('papas');
  await identity.signOut();
  // This customer is a new one and may not read the cart of the first.
  await identity.signInAnonymously();

  const follower = listen(path);
  await expect(add('cola')).rejects.toThrow();
  expect(follower.told).toEqual([]);
  const cart = follower.hear(1);
  // The follower stays the same: the change of identity makes the open connection authorize itself
  // anew.
  await identity.signInWithEmailAndPassword('ana@example.com', 'Papas#2026');
  await cart;
  follower.end();
});

test('a member without a value is as good as none', async () => {
  // JSON leaves out members that are undefined.
  await documents.changeDocument(path, () => ({ lines: [], comment: undefined }));
  expect(await documents.readDocument(path)).toEqual({ lines: [] });
});
