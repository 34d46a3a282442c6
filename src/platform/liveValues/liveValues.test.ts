/*
 * Checks live values from end to end: a signed-in customer's listener is told what stands at a
 * path, then its removal, then a value written after the world was stopped and started. The mocks
 * are set before the modules are required inside the test, so that those modules read this world's
 * addresses.
 */
import { WebSocket } from 'ws';

import type * as Identity from '../identity';
import { runWorld, type World } from '../ownWorld.fixture';
import type * as LiveValues from '.';

const world: World = runWorld();
const step = { code: 'IN_KITCHEN', category: 'IN_PROGRESS' };
const password = 'Papas#2026';

beforeEach(() => {
  Object.assign(globalThis, { WebSocket });
  jest.doMock('@/config/settings', () => ({ settings: world.getSettings() }));
  jest.doMock('../storage', () => ({
    readSecret: async () => undefined,
    writeSecret: async () => {},
    removeSecret: async () => {},
  }));
});

test('orders are followed by their customer, on every step and across a restart', async () => {
  const identity = jest.requireActual<typeof Identity>('../identity');
  const { followValue } = jest.requireActual<typeof LiveValues>('.');
  const { user } = await identity.registerWithEmailAndPassword('ana@example.com', password);
  const path = `ordersByUser/${user.uid}/1/5`;
  await world.writeValue(path, { 1: { 5: step } });
  await identity.signOut();
  await identity.signInAnonymously();

  const told: unknown[] = [];
  let next = () => {};
  // Resolves at the listener's next call, so it has to be called before whatever causes that call.
  const hear = () => new Promise<void>((resolve) => (next = resolve));
  const end = followValue(path, (value) => {
    told.push(value);
    next();
  });
  const first = hear();
  await identity.signInWithEmailAndPassword('ana@example.com', password);
  await first;
  // An order is a record under its number, not one of a list.
  expect(told).toEqual([{ 1: { 5: step } }]);

  const second = hear();
  await world.writeValue(path);
  await second;
  expect(told.at(-1)).toBeUndefined();

  await world.stop();
  await world.start();
  await world.writeValue(path, { 2: { 5: step } });
  // Looks before it waits, for the value may have been told already; a repeated undefined just
  // makes it wait again.
  while (!told.at(-1)) await hear();
  expect(told.at(-1)).toEqual({ 2: { 5: step } });
  end();
});
