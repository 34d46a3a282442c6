/*
 * Posts each question to the identity service and gives back the body of its reply; every failure
 * of the request leaves as an IdentityError, whose code tells the session whether it is over.
 */
import { type AxiosRequestConfig, create, isAxiosError } from 'axios';

import { CONSTANTS } from '@/config/constants';
import { settings } from '@/config/settings';
import { t } from '@/i18n';

import { askThroughSilence } from '../askThroughSilence';
import { IdentityError } from './identityError';

const client = create({
  baseURL: `${settings.IDENTITY_URL}/identity/`,
  timeout: CONSTANTS.API.DEFAULT_REQUEST_TIMEOUT,
});

function describeFailure(failure: unknown): IdentityError {
  const response = isAxiosError<{ code?: string; message?: string }>(failure) ? failure.response : undefined;
  // A timeout ends here too. This code isn't among those that end a session, so being offline
  // signs nobody out.
  if (!response)
    return new IdentityError('auth/network-request-failed', t('errors.firebase.auth.networkRequestFailed'));
  // A body may be empty or a gateway's HTML page: both leave `code` undefined and become
  // "auth/internal-error".
  const { code, message } = response.data ?? {};
  return code && message
    ? new IdentityError(code, message)
    : new IdentityError('auth/internal-error', t('errors.fallback'));
}

/** These may be asked twice: a spare anonymous customer harms nobody. */
const repeatable = ['sign-in/anonymous', 'tokens'];

export async function ask<T>(path: string, details: object, idToken?: string): Promise<T> {
  try {
    const headers = idToken ? { Authorization: `Bearer ${idToken}` } : undefined;
    const send = (config?: AxiosRequestConfig) => client.post<T>(path, details, { ...config, headers });
    // Other paths are sent once, as silence doesn't tell whether the service has already acted.
    // Without the `await` here, a rejection would get past the `catch`.
    return (await (repeatable.includes(path) ? askThroughSilence(send) : send())).data;
  } catch (failure) {
    throw describeFailure(failure);
  }
}
