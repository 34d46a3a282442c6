/*
 * Drives the profile, policy and password hooks on a phone from the shared fixture, and compares
 * what a screen shows and what a refused call rejects with. Each test signs up its customer first.
 * `showProfile` turns the profile, or the error in its place, into one string; emptying
 * `screen.shown` midway leaves just the texts that the next change brings. The last test also
 * reads the calls of the mocked analytics.
 */
import { type PasswordChange, type UserRequest } from '@crunvo/records';
import { act } from '@testing-library/react-native';

import * as analytics from '@/analytics';
import { useAppParametersStore } from '@/stores/useAppParametersStore';

import { setUpPhone } from '../phone.fixture';
import {
  useDeleteUser,
  useFetchCurrentPrivacyPolicies,
  useFetchUser,
  usePostUser,
  usePutUser,
  usePutUserPassword,
} from './hooks';
import { loginUserService, NO_PROFILE } from './requests';

// Jest moves this above the imports, so the hooks get these mock functions and the last test can
// count their calls.
jest.mock('@/analytics', () => ({
  logChangePasswordAttemptUtility: jest.fn(),
  logChangePasswordSuccessUtility: jest.fn(),
  logChangePasswordFailUtility: jest.fn(),
}));

const phone = setUpPhone();

/** A screen with the customer's name and the policies that they have answered. */
const showProfile = () =>
  phone.show(
    () => ({ profile: useFetchUser(), create: usePostUser(), change: usePutUser(), leave: useDeleteUser() }),
    ({ profile: { data, error } }) =>
      data
        ? [data.name, ...(data.privacyPolicies ?? []).map((policy) => policy.privacyPolicyId)].join(' ')
        : error?.message,
  );

/**
 * Bodies for a change have to name it: `putUser` takes its `countryId` parameter from
 * `country.id`, here 1.
 */
const country = { id: 1 };
const ana: UserRequest = {
  name: 'Ana',
  lastname: 'Mora',
  country,
  phone: { countryCode: '+593', countryIsoCode: 'EC', number: '0991234567' },
};

test('a new customer has no profile; once it is created, every change shows at once', async () => {
  await phone.signUp('ana@example.com');
  const screen = showProfile();
  await screen.waitFor(NO_PROFILE);
  await screen.hooks().create.mutateAsync(ana);
  await screen.waitFor('Ana');
  screen.shown.length = 0;

  // The slow answer leaves time in which the old name could still be seen, if the screen waited
  // for the back end.
  await phone.demandFault({ kind: 'slow', milliseconds: 300, method: 'PUT' });
  // The policy is sent as `id: 2` and shown by its `privacyPolicyId`, so 'Eva 2' appears only once
  // the sent form has become the kept one. The undefined `lastname` must not wipe out 'Mora'.
  const change = { country, name: 'Eva', lastname: undefined, privacyPolicies: [{ id: 2, isActive: false }] };
  const saving = screen.hooks().change.mutateAsync(change);
  await screen.waitFor('Eva 2');
  await saving;
  // A read that is still under way could add another text, so the list is compared after
  // everything has settled.
  await phone.waitForQuiet();
  // A single entry means that neither 'Ana' came back in between nor 'Eva' showed without her
  // policy.
  expect(screen.shown).toEqual(['Eva 2']);
  expect(screen.hooks().profile.data).toMatchObject({ lastname: 'Mora' });
});

test('a refused change gives the name back, and tells which field was wrong', async () => {
  await phone.signUp('ana@example.com');
  const screen = showProfile();
  await screen.hooks().create.mutateAsync(ana);
  await screen.waitFor('Ana');
  screen.shown.length = 0;

  await expect(screen.hooks().change.mutateAsync({ country, name: ' ' })).rejects.toMatchObject({
    message: 'Request failed with status code 422',
    warning: [{ field: 'name' }],
  });
  await phone.waitForQuiet();
  // The blank name shows before the refusal arrives, and 'Ana' replaces it afterwards.
  expect(screen.shown).toEqual([' ', 'Ana']);
});

test('whoever deletes the account can come back only as somebody new', async () => {
  await phone.signUp('ana@example.com');
  const screen = showProfile();
  await screen.hooks().create.mutateAsync(ana);
  await screen.hooks().leave.mutateAsync();
  await phone.signUp('ana@example.com');
  await screen.waitFor(NO_PROFILE);
});

test('policies are asked for only where the remote parameters want them accepted', async () => {
  await phone.signUp('ana@example.com');
  const screen = phone.show(useFetchCurrentPrivacyPolicies, ({ data }) =>
    data?.map(({ name }) => name).join(),
  );
  // The query is mounted but has not started, as no parameters have asked for the policies yet.
  expect(screen.hooks().fetchStatus).toBe('idle');
  // An empty `modal` object is enough to start the query. `act` is needed because the store
  // re-renders a mounted screen.
  act(() => useAppParametersStore.getState().setAppParameters({ legalTerms: { modal: {} } }));
  await screen.waitFor('Data processing,Subscription,Personal offers');
});

describe('passwords', () => {
  const change = (currentPassword: string): PasswordChange => ({
    currentPassword,
    password: 'Nuevas#2026',
    passwordRewrite: 'Nuevas#2026',
  });

  test('a wrong one at sign-in is told by its status', async () => {
    await phone.signUp('ana@example.com');
    await phone.enterAnonymously();
    await expect(loginUserService('ana@example.com', 'wrong')).rejects.toThrow(
      'Request failed with status code 403',
    );
    // With the same address the right password resolves, so the 403 above came from the password.
    await loginUserService('ana@example.com', 'Papas#2026');
  });

  test('a refused change names the field; every step is reported, no password is', async () => {
    await phone.signUp('ana@example.com');
    const screen = phone.show(usePutUserPassword, () => undefined);
    // `putUserPassword` rejects with the back end's own body, so the fields are listed in
    // `message`; a refused profile change has them in `warning`.
    await expect(screen.hooks().mutateAsync(change('Wrong#2026'))).rejects.toMatchObject({
      message: [{ field: 'currentPassword' }],
    });
    await screen.hooks().mutateAsync(change('Papas#2026'));

    const uid = expect.any(String);
    // Two attempts, one success and one failure: the refused change and the accepted one.
    // `toEqual` compares whole argument lists, so an additional argument to the attempt or success
    // report would fail here.
    expect(jest.mocked(analytics.logChangePasswordAttemptUtility).mock.calls).toEqual([[uid], [uid]]);
    expect(jest.mocked(analytics.logChangePasswordSuccessUtility).mock.calls).toEqual([[uid]]);
    expect(jest.mocked(analytics.logChangePasswordFailUtility).mock.calls).toEqual([
      [uid, { warning: [{ field: 'currentPassword', value: expect.any(String) }] }, 0],
    ]);
  });
});
