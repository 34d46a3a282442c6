/*
 * Runs the push registration for phones against an imagined phone whose token counts upwards. The
 * module keeps its state between the tests: its queue, the token told last and the note in storage
 * that somebody has left. So the tests build on each other in this order, and the last one blocks
 * the queue for good.
 */
import { onConnected } from '../documents';
import {
  forgetInstallation,
  getDeviceToken,
  onDeviceTokenRenewal,
  requestPushPermission,
} from './index.firebase';

jest.mock('expo', () => ({ isRunningInExpoGo: () => false }));
jest.mock('../documents', () => ({ onConnected: jest.fn(() => () => {}) }));

type Tell = (news: { data: string }) => void;

/** As the phone does it: who asks for the token hears it twice, and a new customer gets a new one. */
const mockPhone = {
  token: 1,
  isOffline: false,
  /** An iPhone that asks for its first token without a network hears nothing. */
  isSilent: false,
  listeners: new Set<Tell>(),
  // As with a real answer, the listeners hear this before the question for the token has returned.
  tell: () => mockPhone.listeners.forEach((tell) => tell({ data: `token-${mockPhone.token}` })),
};
jest.mock('./notifications', () => ({
  loadNotifications: async () => ({
    addPushTokenListener: (listener: Tell) => {
      mockPhone.listeners.add(listener);
      return { remove: () => mockPhone.listeners.delete(listener) };
    },
    async getDevicePushTokenAsync() {
      // This promise never settles, so the step that waits for it holds up every later one in the
      // same queue.
      if (mockPhone.isSilent) await new Promise(() => {});
      mockPhone.tell();
      return { data: `token-${mockPhone.token}` };
    },
    async unregisterForNotificationsAsync() {
      if (mockPhone.isOffline) throw new Error('SERVICE_NOT_AVAILABLE');
      mockPhone.token += 1;
    },
    requestPermissionsAsync: async () => ({ granted: true }),
  }),
}));

/** Nothing here waits for anybody outside. */
const settle = () => new Promise(setImmediate);

test('a phone tells its token once, each new one, and another one after a customer has left', async () => {
  const renewed: string[] = [];
  expect(await requestPushPermission()).toBe(true);
  const end = onDeviceTokenRenewal((token) => renewed.push(token));
  await settle();
  expect(await getDeviceToken()).toBe('token-1');
  await settle();
  // The listener did hear token-1, but waited for the question to end and found it to be the token
  // already told.
  expect(renewed).toEqual([]);

  mockPhone.token = 2;
  mockPhone.tell();
  await settle();
  expect(renewed).toEqual(['token-2']);

  // Not awaited on purpose: the question below is queued behind the dismissal, so it gets token-3,
  // not token-2.
  const leaving = forgetInstallation();
  expect(await getDeviceToken()).toBe('token-3');
  await leaving;
  await settle();
  expect(renewed).toEqual(['token-2']);
  end();
  // The subscription is removed in a promise callback, so it is still there right after `end()`.
  await settle();
  expect(mockPhone.listeners.size).toBe(0);
});

test('whoever leaves without a network is forgotten as soon as there is one', async () => {
  mockPhone.isOffline = true;
  const before = mockPhone.token;
  await forgetInstallation();
  // The failed dismissal has left its note in storage, so asking for a token tries it again first
  // and fails with it.
  await expect(getDeviceToken()).rejects.toThrow('SERVICE_NOT_AVAILABLE');

  mockPhone.isOffline = false;
  // Plays the return of the network by calling what the latest departure has handed to
  // `onConnected`.
  jest.mocked(onConnected).mock.lastCall?.[0]();
  await settle();
  expect(mockPhone.token).toBe(before + 1);
  expect(await getDeviceToken()).toBe(`token-${before + 1}`);
});

test('whoever leaves without a network is forgotten also when the app was closed meanwhile', async () => {
  Object.assign(mockPhone, { isOffline: true, isSilent: true });
  const before = mockPhone.token;
  // Never awaited, as neither this nor the departure behind it can finish.
  void getDeviceToken();
  await settle();
  void forgetInstallation();
  await settle();

  // A new start of the app: the modules and their blocked queue are new, while storage keeps the
  // note that was written outside the queue.
  const device = jest.requireActual<object>('../storage');
  jest.resetModules();
  jest.doMock('../storage', () => device);
  mockPhone.isOffline = false;
  jest.requireActual('./index.firebase');
  await settle();
  expect(mockPhone.token).toBe(before + 1);
});
