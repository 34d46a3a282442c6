/*
 * Runs the notification hook beside the identity listener against a sandbox back end, and judges
 * it by the device registrations that were sent. The tests sign customers in and out, change the
 * country or renew the token, then compare the recorded requests. All share one query cache and
 * one request spy, so beforeEach clears the spy, and afterEach lets pending mutations end before
 * it empties the cache.
 */
import { type DeviceRegistration } from '@crunvo/records';
import { QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import { setTimeout as wait } from 'node:timers/promises';
import { type PropsWithChildren } from 'react';

import { COLOMBIA, ECUADOR } from '@/config/countries';
import { httpClient } from '@/platform/backEnd';
import { registerWithEmailAndPassword, signInAnonymously, signOut } from '@/platform/identity';
import { setUpOwnSandbox } from '@/platform/ownSandbox.fixture';
import * as push from '@/platform/push';
import { buildQueryClient } from '@/services/queryClient';
import { useCountriesStore } from '@/stores/useCountriesStore';

import { useFirebaseNotifications } from './useFirebaseNotifications';
import { useListenIdentity } from './useListenIdentity';

// Jest lifts this call above the imports, so the factory has to fetch the fixture by itself.
jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());
// Behaves as the real module, but as a plain copy whose functions the tests can replace one at a
// time.
jest.mock('@/platform/push', () => ({ __esModule: true, ...jest.requireActual('@/platform/push') }));

const sandbox = setUpOwnSandbox();
const cache = buildQueryClient();
/**
 * Only listens: the requests still go out to the sandbox.
 */
const request = jest.spyOn(httpClient, 'request');

/** Whose phone the back end was told of, in which country and under which token. */
const told = () =>
  request.mock.calls
    .filter(([{ url, method }]) => url === '/api/userDevices' && method === 'POST')
    .map(([{ data }]) => data as DeviceRegistration);

/** By then, the back end has heard of each. */
const expectTold = (times: number) =>
  waitFor(() => expect([told().length, cache.isMutating()]).toEqual([times, 0]));

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  // Signing out comes before the spy is cleared and the hooks start, so that each test counts
  // registrations from zero.
  await signOut();
  request.mockClear();
  useCountriesStore.getState().setSelectedCountry(ECUADOR);
  renderHook(
    () => {
      useListenIdentity(() => {});
      useFirebaseNotifications();
    },
    {
      wrapper: ({ children }: PropsWithChildren) => (
        <QueryClientProvider client={cache}>{children}</QueryClientProvider>
      ),
    },
  );
});
afterEach(async () => {
  // What is still being sent would be refused, and warned of, during the next test.
  await waitFor(() => expect(cache.isMutating()).toBe(0));
  cache.clear();
});

const register = async () => (await registerWithEmailAndPassword('ana@example.com', 'Papas#2026')).user.uid;

test('a customer is reached under the newest token; after them, nobody is under their name', async () => {
  const uid = await register();
  await expectTold(1);
  // A new country makes the hook register again, with the token it already has.
  useCountriesStore.getState().setSelectedCountry(COLOMBIA);
  await expectTold(2);
  await sandbox.ask('POST', `control/devices/${uid}/renewal`);
  await expectTold(3);

  const [first, inColombia, renewed] = told();
  expect(first).toMatchObject({ uid, country_id: 1, device_token: expect.any(String) });
  expect(inColombia).toMatchObject({ uid, country_id: 3, device_token: first?.device_token });
  expect(renewed?.device_token).not.toBe(first?.device_token);

  // An anonymous customer is not a registered one, so the renewal below must leave the count at
  // three.
  await signOut();
  await signInAnonymously();
  await sandbox.ask('POST', `control/devices/${uid}/renewal`);
  // A request that should not happen cannot be awaited, so the test gives it time to show up.
  await wait(200);
  expect(told()).toHaveLength(3);
});

test('a phone that changes hands is registered anew, however slowly the old registration goes', async () => {
  await register();
  await expectTold(1);
  // Holds back the removal of Ana's installation for half a second, so that Eva signs up while it
  // is still going on.
  const slow = { kind: 'slow', path: '/push/installations/*', method: 'DELETE', milliseconds: 500 };
  await sandbox.demandFault(slow);
  const { user } = await registerWithEmailAndPassword('eva@example.com', 'Papas#2026');
  await expectTold(2);
  const [ofAna, ofEva] = told();
  expect(ofEva?.uid).toBe(user.uid);
  // Under a shared token, messages meant for Ana would reach the phone that is now Eva's.
  expect(ofEva?.device_token).not.toBe(ofAna?.device_token);
});

test('a customer who wants no messages shown can still be reached, under the first token', async () => {
  // Refuses once. The hook still sends the present token but does not listen for renewals, hence
  // one registration even after the renewal.
  jest.spyOn(push, 'requestPushPermission').mockResolvedValueOnce(false);
  const uid = await register();
  await expectTold(1);
  await sandbox.ask('POST', `control/devices/${uid}/renewal`);
  await wait(200);
  expect(told()).toHaveLength(1);
});

test('where there are no pushes, no phone is registered and nobody is warned', async () => {
  // No token at all is how a platform without pushes answers.
  const getToken = jest.spyOn(push, 'getDeviceToken').mockResolvedValueOnce(undefined);
  await register();
  // The list of registrations is empty from the start, so it proves something only after the token
  // was asked for.
  await waitFor(() => expect(getToken).toHaveBeenCalled());
  await wait(50);
  expect(told()).toEqual([]);
  expect(console.warn).not.toHaveBeenCalledWith(expect.stringContaining('push'), expect.anything());
});

test('a message reaches the app while it is in the background', async () => {
  const log = jest.spyOn(console, 'log').mockImplementation();
  await register();
  await expectTold(1);
  const message = expect.objectContaining({ text: 'Hoy hay combo' });
  // It may be sent before the phone has begun to listen.
  await waitFor(async () => {
    await sandbox.ask('POST', 'control/pushes', { topic: 'CRUNVO_EC', text: 'Hoy hay combo' });
    expect(log).toHaveBeenCalledWith('Message handled in the background!', message);
  });
});
