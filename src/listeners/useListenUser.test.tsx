/*
 * Runs useListenUser against a sandbox of the identity service, in real time, and checks who the
 * customer is after faults, resets and registration. Tests bring the app or the network back by
 * calling the listeners that were registered on the mocks, and read the outcome from the stores or
 * the query cache. Identity, stores and cache outlive a single test, so they are put back around
 * each one. The last table calls hasToSeeTerms directly, without rendering anything.
 */
import { type PrivacyPolicy, type User } from '@crunvo/records';
import { QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import { addNetworkStateListener } from 'expo-network';
import { setTimeout as wait } from 'node:timers/promises';
import { type PropsWithChildren } from 'react';
import { AppState } from 'react-native';

import { ECUADOR } from '@/config/countries';
import { registerWithEmailAndPassword, signOut } from '@/platform/identity';
import { setUpOwnSandbox } from '@/platform/ownSandbox.fixture';
import { buildQueryClient } from '@/services/queryClient';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGlobalStore } from '@/stores/useGlobalStore';

import { hasToSeeTerms, useListenUser } from './useListenUser';

// Jest lifts this call above the imports, so the factory has to load the fixture itself instead of
// using an imported name.
jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());

const sandbox = setUpOwnSandbox();
/**
 * One cache serves the whole file, because a test also looks into it directly; it is emptied after
 * each test.
 */
const cache = buildQueryClient();
const openProfileCompletion = jest.fn();

beforeEach(async () => {
  // Besides resetting the count of openProfileCompletion, this drops the recorded listeners, so
  // that coming back reaches only those of the current test.
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  await signOut();
  // An undefined isAnonymous keeps waitForAnonymous from passing on what the previous test left
  // behind.
  useAuthStore.setState({ isAnonymous: undefined, uid: undefined });
  useGlobalStore.getState().setIsNavigationReady(false);
  useCountriesStore.getState().setSelectedCountry(ECUADOR);
});
afterEach(() => cache.clear());

const startApp = () =>
  renderHook(
    () => useListenUser({ returnToStart: () => {}, openProfileCompletion, openPhoneVerification: () => {} }),
    {
      wrapper: ({ children }: PropsWithChildren) => (
        <QueryClientProvider client={cache}>{children}</QueryClientProvider>
      ),
    },
  );

const getUid = () => useAuthStore.getState().uid;
const waitForAnonymous = () => waitFor(() => expect(useAuthStore.getState().isAnonymous).toBe(true));

/**
 * The listeners are taken from the recorded calls of the mock, so this works only after startApp
 * has registered them.
 */
const openAppAgain = () =>
  jest
    .mocked(AppState.addEventListener)
    .mock.calls.forEach(([event, listener]) => event === 'change' && listener('active'));
const findNetworkAgain = () =>
  jest.mocked(addNetworkStateListener).mock.calls.forEach(([listener]) => listener({ isConnected: true }));

test.each([
  ['the network comes back', findNetworkAgain],
  ['the app is opened again', openAppAgain],
])('whoever starts without a network is somebody as soon as %s', async (_name, comeBack) => {
  await sandbox.demandFault({ kind: 'drop' });
  startApp();
  // By now the next attempt would be seconds away.
  await wait(3500);
  expect(getUid()).toBeUndefined();

  // The fault has to go first, or the attempt that the return sets off would be dropped as well.
  await sandbox.ask('DELETE', 'control/faults');
  comeBack();
  await waitForAnonymous();
});

test('whoever the service has forgotten meanwhile is somebody new when the app is opened again', async () => {
  startApp();
  await waitForAnonymous();
  const before = getUid();
  await sandbox.ask('POST', 'control/reset');
  openAppAgain();
  // An undefined uid would also differ from the old one, so the test goes on to wait for an
  // anonymous customer.
  await waitFor(() => expect(getUid()).not.toBe(before));
  await waitForAnonymous();
});

test('a customer whom the service signs out leaves nothing that they typed', async () => {
  startApp();
  await waitForAnonymous();
  useCheckoutStore.getState().setCustomerCashAmount('20');
  await registerWithEmailAndPassword('ana@example.com', 'Papas#2026');
  await waitFor(() => expect(useAuthStore.getState().email).toBe('ana@example.com'));
  // What was typed survives registration, which shows that it is the sign-out by the service that
  // clears it below.
  expect(useCheckoutStore.getState().customerCashAmount).toBe('20');

  await sandbox.ask('POST', 'control/reset');
  openAppAgain();
  await waitForAnonymous();
  expect(useCheckoutStore.getState().customerCashAmount).toBe('');
});

test('a new customer is asked who they are as soon as there are screens', async () => {
  startApp();
  await waitForAnonymous();
  await registerWithEmailAndPassword('ana@example.com', 'Papas#2026');
  // The uid is read again on every try, as registration may still be changing it. A failed read of
  // the profile is the state in which the customer counts as new here.
  await waitFor(() => expect(cache.getQueryState([getUid(), 'user', 1])?.status).toBe('error'), {
    timeout: 5000,
  });
  // The profile has already failed to load, so only the missing navigation can be holding the
  // question back.
  expect(openProfileCompletion).not.toHaveBeenCalled();
  useGlobalStore.getState().setIsNavigationReady(true);
  await waitFor(() => expect(openProfileCompletion).toHaveBeenCalledTimes(1));
});

const policies: PrivacyPolicy[] = [1, 2].map((id) => ({ id, name: '', description: '' }));
/**
 * An answer counts even when its status is false: accepts(1, 2) settles both policies, while
 * accepts(1) leaves policy 2 open.
 */
const accepts = (...ids: number[]): Partial<User> => ({
  privacyPolicies: ids.map((privacyPolicyId) => ({ privacyPolicyId, status: false })),
});

// The last column overrides the defaults of the call. For CL the policies don't decide: with both
// answered the terms are still shown, and with none answered acceptIntegrationDuna is enough to
// hide them.
test.each<[string, boolean, Partial<User> | undefined, Partial<Parameters<typeof hasToSeeTerms>[1]>]>([
  ['a policy that came later', true, accepts(1), {}],
  ['all policies answered', false, accepts(1, 2), {}],
  ['policies that are still being read', false, accepts(), { policies: undefined }],
  ['no texts to show', false, accepts(1), { texts: { title: '' } }],
  ['a profile without a name', false, { ...accepts(1), name: '' }, {}],
  ['terms not accepted elsewhere', true, accepts(1, 2), { countryCode: 'CL' }],
  ['terms accepted elsewhere', false, { ...accepts(), acceptIntegrationDuna: true }, { countryCode: 'CL' }],
])('the terms are shown or not: %s', (_name, expected, profile, terms) => {
  const ana: User = { uid: 'ana', name: 'Ana', ...profile };
  // The overrides are spread last, so an explicit undefined for the policies replaces the list
  // instead of leaving it in place.
  expect(hasToSeeTerms(ana, { texts: { title: 'Hola' }, policies, countryCode: 'EC', ...terms })).toBe(
    expected,
  );
});
