import { type AxiosRequestConfig, create, isAxiosError } from 'axios';

import { CONSTANTS } from '@/config/constants';
import { settings } from '@/config/settings';
import { t, type TextKey } from '@/i18n';

import { askThroughSilence } from '../askThroughSilence';
import { tellRefusal } from '../firebase/refusals';
import { errorTexts } from './errorTexts';
import { IdentityError } from './identityError';
import { type IdentityUser } from './session';
import { type ProviderProfile } from './index';

// Google's accounts over their public REST interface. Their own package would sign a customer out when the service is
// unwell, and know nobody before it has answered.

type Texts = Record<string, string>;

/** Each answer has some of these. */
interface Reply {
  idToken?: string;
  refreshToken?: string;
  expiresIn?: string;
  id_token?: string;
  refresh_token?: string;
  expires_in?: string;
  /** What Google, Facebook or Apple tells of somebody, as JSON. */
  rawUserInfo?: string;
  signinMethods?: string[];
  users?: {
    localId: string;
    email?: string;
    displayName?: string;
    phoneNumber?: string;
    providerUserInfo?: { providerId: string }[];
  }[];
}

const { FIREBASE_API_KEY: key, FIREBASE_AUTH_EMULATOR_HOST: emulator } = settings;
const google = emulator ? `http://${emulator}/` : 'https://';
const client = create({ timeout: CONSTANTS.API.DEFAULT_REQUEST_TIMEOUT });

/** Google's words for a refusal, where they aren't ours in capitals. */
const codes: Texts = {
  EMAIL_EXISTS: 'email-already-in-use',
  EMAIL_NOT_FOUND: 'user-not-found',
  EXPIRED_OOB_CODE: 'invalid-action-code',
  FEDERATED_USER_ID_ALREADY_LINKED: 'credential-already-in-use',
  INVALID_ID_TOKEN: 'user-token-expired',
  // A project that protects its addresses doesn't say which of the two is wrong.
  INVALID_LOGIN_CREDENTIALS: 'wrong-password',
  INVALID_OOB_CODE: 'invalid-action-code',
  INVALID_PASSWORD: 'wrong-password',
  INVALID_REFRESH_TOKEN: 'user-token-expired',
  PASSWORD_LOGIN_DISABLED: 'operation-not-allowed',
  TOKEN_EXPIRED: 'user-token-expired',
  TOO_MANY_ATTEMPTS_TRY_LATER: 'too-many-requests',
  USER_NOT_FOUND: 'user-token-expired',
};

const texts: Partial<Record<string, TextKey>> = errorTexts.identity;

/** Google explains some of its words: "WEAK_PASSWORD : Password should be at least 6 characters". */
function refusal(reason: string): IdentityError {
  const [word = ''] = reason.split(' ');
  const code = `auth/${codes[word] ?? word.toLowerCase().replaceAll('_', '-')}`;
  return new IdentityError(code, t(texts[code] ?? 'errors.fallback'));
}

/** Customers cause only refusals that we have words for; the others come from how the project is set up. */
const isOfProject = (code: string) =>
  code === 'auth/operation-not-allowed' || !(texts[code] || code === 'auth/user-token-expired');

function describeFailure(failure: unknown): unknown {
  if (!isAxiosError<{ error?: { message?: string } }>(failure)) return failure;
  if (!failure.response) return refusal('NETWORK_REQUEST_FAILED');
  const { status, data } = failure.response;
  const reason = status < 500 && data.error?.message;
  if (!reason) return refusal('INTERNAL_ERROR');
  const error = refusal(reason);
  if (isOfProject(error.code)) {
    const path = failure.config?.url?.replace(google, '');
    // Google's explanation may repeat what was sent.
    const [word] = reason.split(' : ');
    tellRefusal(`${path}`, `${word}`);
  }
  return error;
}

async function post(path: string, details: object, config?: AxiosRequestConfig): Promise<Reply> {
  return (await client.post<Reply>(google + path, details, { ...config, params: { key } })).data;
}

const askAccounts = (action: string, details: object, config?: AxiosRequestConfig) =>
  post(`identitytoolkit.googleapis.com/v1/accounts:${action}`, details, config);

async function describeUser(idToken: string): Promise<IdentityUser> {
  const { users } = await askThroughSilence((config) => askAccounts('lookup', { idToken }, config));
  if (!users?.[0]) throw refusal('USER_NOT_FOUND');
  const { localId: uid, email, displayName, phoneNumber, providerUserInfo = [] } = users[0];
  const providerIds = providerUserInfo.map(({ providerId }) => providerId);
  return { uid, email, displayName, phoneNumber, providerIds, isAnonymous: !email && !providerIds.length };
}

/** `ownToken` is that of whoever is signed in and stays so. */
async function toSession({ idToken, refreshToken, expiresIn, rawUserInfo }: Reply, ownToken?: string) {
  const token = idToken ?? ownToken;
  // Google gives none when the address belongs to an account that is entered another way.
  if (!token) throw refusal('ACCOUNT_EXISTS_WITH_DIFFERENT_CREDENTIAL');
  return {
    user: await describeUser(token),
    idToken: token,
    refreshToken,
    // How long an own token still lasts isn't said, so the next request renews it.
    expiresIn: Number(expiresIn ?? 0),
    profile: rawUserInfo && (JSON.parse(rawUserInfo) as ProviderProfile),
  };
}

const withTokens = { returnSecureToken: true };
const anyAddress = 'http://localhost';

function describePerson({ providerId = '', token = '', nonce }: Texts) {
  const kind = providerId === 'facebook.com' ? 'access_token' : 'id_token';
  const postBody = new URLSearchParams({ providerId, [kind]: token, ...(nonce && { nonce }) });
  return { ...withTokens, requestUri: anyAddress, postBody: postBody.toString() };
}

const enter = async (action: string, details: object) => toSession(await askAccounts(action, details));

/** How each of our questions is put to Google. It sends codes by text message only for its own libraries on phones. */
const questions: Partial<Record<string, (details: Texts, idToken?: string) => Promise<object>>> = {
  'sign-in/anonymous': async () =>
    toSession(await askThroughSilence((config) => askAccounts('signUp', withTokens, config))),
  'sign-in/password': (details) => enter('signInWithPassword', { ...details, ...withTokens }),
  'sign-in/email-link': ({ email, link = '' }) =>
    enter('signInWithEmailLink', { email, oobCode: new URL(link).searchParams.get('oobCode') }),
  'sign-in/provider': (credential) => enter('signInWithIdp', describePerson(credential)),
  accounts: (details) => enter('signUp', { ...details, ...withTokens }),
  tokens: async ({ refreshToken = '' }) => {
    const details = new URLSearchParams({ grant_type: 'refresh_token', refresh_token: refreshToken });
    const reply = await askThroughSilence((config) =>
      post('securetoken.googleapis.com/v1/token', details, config),
    );
    return toSession({
      idToken: reply.id_token,
      refreshToken: reply.refresh_token,
      expiresIn: reply.expires_in,
    });
  },
  // Google's tokens last until they are over.
  'sign-out': async () => ({}),

  'sign-in-methods': async ({ email }) => {
    const details = { identifier: email, continueUri: anyAddress };
    return { methods: (await askAccounts('createAuthUri', details)).signinMethods ?? [] };
  },
  'mails/sign-in-link': ({ email, continueUrl, androidPackageName, iosBundleId }) =>
    askAccounts('sendOobCode', {
      requestType: 'EMAIL_SIGNIN',
      email,
      continueUrl,
      canHandleCodeInApp: true,
      androidPackageName,
      androidInstallApp: true,
      iOSBundleId: iosBundleId,
      linkDomain: settings.SIGN_IN_LINK_DOMAIN || undefined,
    }),
  'mails/new-password': ({ email }) => askAccounts('sendOobCode', { requestType: 'PASSWORD_RESET', email }),

  'links/provider': (credential, idToken) =>
    enter('signInWithIdp', { ...describePerson(credential), idToken }),
  'links/end': async ({ providerId }, idToken) =>
    toSession(await askAccounts('update', { deleteProvider: [providerId], idToken }), idToken),
  // Whoever showed the accounts of a provider knows what was allowed there.
  'provider-accounts/forget': (details) =>
    client.post(`${settings.IDENTITY_URL}/identity/provider-accounts/forget`, details),
};

export async function ask<T>(path: string, details: object, idToken?: string): Promise<T> {
  try {
    const question = questions[path];
    if (!question) throw refusal('OPERATION_NOT_ALLOWED');
    return (await question(details as Texts, idToken)) as T;
  } catch (failure) {
    throw describeFailure(failure);
  }
}
