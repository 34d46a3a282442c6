import {
  getProviderUtility,
  logBrazeLogInUtility,
  logBrazeSignUpUtility,
  logSignInUtility,
  logSignUpFailUtility,
  logSignUpUtility,
} from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import * as identity from '@/platform/identity';
import { writeText } from '@/platform/storage';

import { type RequestError } from '../request';
import { loginUserService } from '../users/requests';
import { inWords } from './errors';

function codeOfStatus(status: number | undefined): string {
  if (!status) return 'auth/network-request-failed';
  return status === 429 ? 'auth/too-many-requests' : 'auth/internal-error';
}

/** A wrong password is known by its status; all else the customer reads as if the identity service said it. */
async function checkPassword(email: string, password: string): Promise<void> {
  try {
    await loginUserService(email, password);
  } catch (failure) {
    const { status } = failure as RequestError;
    if (status === 403) throw failure;
    throw new identity.IdentityError(codeOfStatus(status), t('errors.fallback'));
  }
}

/** Who came in by e-mail, for the events; only accounts with a name are told of. */
const describe = ({ uid, displayName }: identity.IdentityUser, email: string) =>
  displayName ? { id: uid, firstName: displayName, email } : undefined;

export const signInWithEmailAndPassword = inWords(async (email: string, password: string) => {
  await checkPassword(email, password);
  const credential = await identity.signInWithEmailAndPassword(email, password);
  const identify = describe(credential.user, email);
  if (identify) {
    logSignInUtility('Email and Password', identify.firstName, identify);
    logBrazeLogInUtility('Email and Password');
  }
  return credential;
});

async function createAccount(email: string, password: string) {
  try {
    return await identity.registerWithEmailAndPassword(email, password);
  } catch (failure) {
    logSignUpFailUtility();
    throw failure;
  }
}

export const registerWithEmailAndPassword = inWords(async (email: string, password: string) => {
  const credential = await createAccount(email, password);
  const identify = describe(credential.user, email);
  if (identify) {
    const method = getProviderUtility(credential.user.providerIds[0]);
    logSignUpUtility(method, identify.firstName, email, identify);
    logBrazeSignUpUtility(method);
  }
  return credential;
});

/** The address waits on the phone for the link that comes back. */
export const sendSignInLinkToEmail = inWords(async (email: string) => {
  writeText(CONSTANTS.STORAGE.MAGIC_LINK_EMAIL, email).catch(() => {});
  await identity.sendSignInLinkToEmail(email);
});

export { isSignInWithEmailLink } from '@/platform/identity';
export const signInWithEmailLink = inWords(identity.signInWithEmailLink);

/** Whether a link was refused because it had been sent to another address. */
export const isForOtherAddress = ({ cause }: Error): boolean =>
  cause instanceof identity.IdentityError && cause.code === 'auth/invalid-email';

export const sendPasswordResetEmail = inWords(identity.sendPasswordResetEmail);
