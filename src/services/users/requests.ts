import { type PasswordChange, type PrivacyPolicy, type User, type UserRequest } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { getApiErrorBody } from '@/platform/backEnd';
import { answerLater, shouldMock } from '@/utils/mockMode';

import { request, toApiErrorBody, toRequestError } from '../request';

const path = '/api/z-ave/users';

/** How the app recognises somebody who has signed up, but has not told who they are. */
export const NO_PROFILE = 'No user for uid';

function toProfileFailure(failure: unknown): Error {
  const { status, error } = getApiErrorBody(failure) ?? {};
  const isMissing = status === 404 && typeof error === 'string' && error.includes(`${NO_PROFILE}:`);
  return toRequestError(failure, isMissing ? NO_PROFILE : undefined);
}

export async function fetchUser(countryId: number | undefined): Promise<User> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockUser()).catch((failure) => {
      throw toProfileFailure(failure);
    });
  if (!countryId) throw new Error('Country id is required');
  return request({ url: path, params: { countryId } }, toProfileFailure);
}

export async function postUser(user: UserRequest): Promise<User> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockPostUser(user));
  return request({ method: 'POST', url: path, data: user });
}

/** Changes the given fields in the profile of the country that the body names. */
export async function putUser(user: UserRequest): Promise<User> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockPutUser(user));
  return request({ method: 'PUT', url: path, params: { countryId: user.country?.id }, data: user });
}

/** A refusal is the back end's own body: its `message` may list the fields at fault. */
export async function putUserPassword(change: PasswordChange): Promise<void> {
  if (__DEV__ && shouldMock) return answerLater(() => undefined);
  await request({ method: 'POST', url: `${path}/changePassword`, data: change }, toApiErrorBody);
}

/** The back end's own check of a password, before the identity service is asked. Always a real request. */
export async function loginUserService(email: string, password: string): Promise<unknown> {
  return request({ method: 'POST', url: `${path}/signIn`, data: { email, password } });
}

export async function deleteUser(): Promise<void> {
  if (__DEV__ && shouldMock) return answerLater(() => undefined);
  await request({ method: 'DELETE', url: `${path}/unsubscribe` });
}

export async function fetchCurrentPrivacyPolicies(countryId: number | undefined): Promise<PrivacyPolicy[]> {
  if (__DEV__ && shouldMock) return answerLater(() => []);
  const params = { accountId: CONSTANTS.TESSAL.ACCOUNT_ID, countryId };
  return request({ url: 'api/v2/users/privacy-policies', params });
}
