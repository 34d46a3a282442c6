/*
 * Checks that what Google refuses is told on the console once, in Google's word, while customers
 * get another text. `startApp` loads the app's modules anew before each test, because the memory
 * of what has been told lives in a module. Refusals of followers come at their own time, so those
 * tests wait on `hearWarnings`.
 */
import { once } from 'node:events';
import { createServer } from 'node:http2';
import { type AddressInfo } from 'node:net';

import { t } from '@/i18n';

import type * as Documents from '../documents';
import type * as Identity from '../identity';
import type * as LiveValues from '../liveValues';
import { runWorld } from '../ownWorld.fixture.firebase';

const world = runWorld();
const warn = jest.spyOn(console, 'warn');
let identity: typeof Identity;

/**
 * Mocks count for modules that load after them, so the reset and the mocks come before
 * `requireActual`. The storage keeps nothing: nobody is signed in after a start.
 */
function startApp(otherSettings = {}): void {
  jest.resetModules();
  jest.doMock('@/config/settings', () => ({ settings: { ...world.getSettings(), ...otherSettings } }));
  jest.doMock('../storage', () => ({
    readSecret: async () => undefined,
    writeSecret: async () => {},
    removeSecret: async () => {},
  }));
  identity = jest.requireActual('../identity');
}

beforeEach(() => {
  warn.mockReset();
  startApp();
});

/**
 * Resolves at the warning that makes the count full. Call it before whatever should warn: a count
 * that has already been passed is never met again.
 */
const hearWarnings = (count: number) =>
  new Promise<void>((resolve) =>
    warn.mockImplementation(() => void (warn.mock.calls.length === count && resolve())),
  );

test.each([
  ['no anonymous users', 'ADMIN_ONLY_OPERATION', 'ADMIN_ONLY_OPERATION'],
  ['another key', 'API key not valid. Please pass a valid API key.', /key not valid/],
  ['no Google Sign-In', 'OPERATION_NOT_ALLOWED : The token 123 is refused.', /OPERATION_NOT_ALLOWED$/],
])('a project with %s says so once, and customers read a sentence of ours', async (_name, message, word) => {
  world.refuseAccounts(message);
  // Both attempts are refused, yet the comparison with the whole list of calls below allows for a
  // single warning.
  for (let attempt = 1; attempt <= 2; attempt += 1)
    await expect(identity.signInAnonymously()).rejects.toMatchObject({
      message: expect.not.stringContaining(message),
    });
  // The third case ends its pattern with `$`, so the service's explanation after the code, with
  // its token, must not reach the console.
  expect(warn.mock.calls).toEqual([[expect.stringMatching(word)]]);
  expect(warn).toHaveBeenCalledWith(
    expect.stringContaining(' identitytoolkit.googleapis.com/v1/accounts:signUp: '),
  );
});

test('whoever mistypes a password is no fault of the project', async () => {
  await expect(identity.signInWithEmailAndPassword('ana@example.com', 'Papas#2026')).rejects.toThrow(
    t('errors.firebase.auth.userNotFound'),
  );
  expect(warn).not.toHaveBeenCalled();
});

test('rules that refuse the app are named with the path, once', async () => {
  const { followDocument, readDocument } = jest.requireActual<typeof Documents>('../documents');
  const { followValue } = jest.requireActual<typeof LiveValues>('../liveValues');
  await identity.signInAnonymously();
  const cart = 'shoppingCartByUser/somebody/1/default';
  const orders = 'ordersByUser/somebody/1/5';
  const areTold = hearWarnings(2);

  const endings = [followDocument(cart, () => {}), followValue(orders, () => {})];
  await areTold;
  await expect(readDocument(cart)).rejects.toThrow();
  // `readDocument` is refused for the cart as well but adds no third line, since path and word are
  // the same. Sorting takes away the chance of which database answers first.
  expect(warn.mock.calls.flat().sort()).toEqual([
    `Google refuses ${orders}: PERMISSION_DENIED`,
    `Google refuses ${cart}: permission-denied`,
  ]);
  endings.forEach((end) => end());
});

test('a project without a database says so, though the app only follows', async () => {
  const notFound = { 'content-type': 'application/grpc', 'grpc-status': '5' };
  const server = createServer().on('stream', (stream) => stream.respond(notFound, { endStream: true }));
  await once(server.listen(0), 'listening');
  const { port } = server.address() as AddressInfo;
  // A second start, because the emulator's address is read while the modules load. Port 0 above
  // had the system pick a free one.
  startApp({ FIRESTORE_EMULATOR_HOST: `localhost:${port}` });
  await identity.signInAnonymously();

  const { followDocument } = jest.requireActual<typeof Documents>('../documents');
  const isTold = hearWarnings(1);
  const told = jest.fn();
  const end = followDocument('appParameters/EC', told);
  await isTold;
  expect(warn).toHaveBeenCalledWith('Google refuses appParameters/EC: not-found');
  // A follower must not take a missing database for a missing document: its listener hears nothing
  // at all.
  expect(told).not.toHaveBeenCalled();
  end();
  server.close();
});
