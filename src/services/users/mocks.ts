/*
 * Answers profile requests from memory in mock mode. A posted body stays in `created` for the rest
 * of the run, and `mockUser` reads it back from there. `mockPutUser` lays the body it is given
 * over a newly built user.
 */
import { type User, type UserRequest } from '@crunvo/records';
import { AxiosError, AxiosHeaders } from 'axios';

import { userBuilders } from '@/builders';
import { CONSTANTS } from '@/config/constants';
import { useAuthStore } from '@/stores/useAuthStore';

import { withChanges } from './profile';

const sample: UserRequest = {
  name: 'Ana',
  lastname: 'Mora',
  documentType: 'CI',
  document: '1712345678',
  email: 'ana.mora@example.com',
  phone: { number: '0991234567', countryCode: '+593', countryIsoCode: 'EC' },
};

/** The profile that was created in this run. */
let created: UserRequest | undefined;

/** As the back end says it. */
function mockUserNotFound(): AxiosError {
  // `toProfileFailure` knows a missing profile by status 404 together with this text up to the
  // colon; with either changed, `NO_PROFILE` is no longer reported.
  const message = `No user for uid: ${useAuthStore.getState().uid}`;
  const config = { headers: new AxiosHeaders() };
  const data = { status: 404, error: message };
  const failure = new AxiosError(message, undefined, config, undefined, {
    status: 404,
    statusText: 'Not Found',
    headers: {},
    config,
    data,
  });
  failure.name = 'UserNotFound';
  return failure;
}

export function mockUser(): User {
  if (!created && !CONSTANTS.API.MOCK_WITH_INITIAL_USER_DATA) throw mockUserNotFound();
  // The later layer wins, and undefined fields are skipped: a posted name without a lastname is
  // read back with 'Mora'.
  return withChanges(withChanges(userBuilders.buildUser(), sample), created ?? {});
}

export const mockPutUser = (user: UserRequest): User => withChanges(userBuilders.buildUser(), user);

export function mockPostUser(user: UserRequest): User {
  created = user;
  return mockPutUser(user);
}
