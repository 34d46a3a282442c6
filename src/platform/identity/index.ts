import { applicationId, iosBundleId } from '@/config/appIdentity';
import { settings } from '@/config/settings';
import { t } from '@/i18n';

import { IdentityError } from './identityError';
import { ask } from './service';
import {
  changeAccount,
  endAtService,
  endSession,
  followOtherTab,
  getCurrentUser,
  getTokenOfSession,
  type IdentityUser,
  restoreSession,
  startSession,
  stepBack,
  type TokenReply,
} from './session';

export { IdentityError } from './identityError';
export {
  checkSession,
  followOtherTabs,
  getAnonymousUser,
  getCurrentUser,
  holdCustomer,
  type IdentityUser,
  onIdentityChange,
} from './session';

/** What Google, Facebook or Apple gave the app for a customer. */
export interface ProviderCredential {
  providerId: string;
  token: string;
  nonce?: string;
}

/** What a provider tells about a customer, in its own words. */
export type ProviderProfile = Partial<
  Record<'name' | 'given_name' | 'family_name' | 'first_name' | 'last_name' | 'email', string>
>;

export interface UserCredential {
  user: IdentityUser;
  profile?: ProviderProfile;
}

type AccountReply = TokenReply & UserCredential;
type SignInReply = AccountReply & { refreshToken: string };

const toCredential = ({ user, profile }: UserCredential): UserCredential => ({ user, profile });

/** Sign-ins and sign-outs are numbered as they start, so that a slow one can't undo what came after it. */
let lastStarted = 0;
let lastDone = 0;

async function signIn(path: string, details: object): Promise<UserCredential> {
  const number = ++lastStarted;
  const reply = await ask<SignInReply>(path, details);
  await restoreSession();
  if (number < lastDone) {
    endAtService(reply.refreshToken);
    // Somebody else has signed in or out since.
    throw new IdentityError('auth/outdated', t('errors.generic'));
  }
  lastDone = number;
  startSession(reply);
  return toCredential(reply);
}

export const signInWithEmailAndPassword = (email: string, password: string) =>
  signIn('sign-in/password', { email, password });

/** Also signs the new account in. */
export const registerWithEmailAndPassword = (email: string, password: string) =>
  signIn('accounts', { email, password });

/** Google mails a link into the app that carries the one to sign in with. */
const unwrap = (mailed: string): string =>
  new URLSearchParams(mailed.replace(/^[^?]*/, '')).get('link') ?? mailed;

export const signInWithEmailLink = (email: string, mailed: string) =>
  signIn('sign-in/email-link', { email, link: unwrap(mailed) });

export const signInWithCredential = (credential: ProviderCredential) =>
  signIn('sign-in/provider', credential);

let anonymousSignIn: Promise<UserCredential> | undefined;

/** For whoever has no account. It never takes the place of somebody who is signed in by the time it is done. */
export function signInAnonymously(): Promise<UserCredential> {
  anonymousSignIn ??= createAnonymousUser();
  return anonymousSignIn;
}

async function createAnonymousUser(): Promise<UserCredential> {
  try {
    await restoreSession();
    const reply = getCurrentUser() ? undefined : await ask<SignInReply>('sign-in/anonymous', {});
    if (reply) await followOtherTab();
    if (reply && !getCurrentUser()) startSession(reply);
    return { user: getCurrentUser() as IdentityUser };
  } finally {
    anonymousSignIn = undefined;
  }
}

/**
 * Proves to the back end who asks. Requests that start before the app has its first customer wait for that
 * sign-in; undefined when there is none.
 */
export async function getIdToken(): Promise<string | undefined> {
  await restoreSession();
  if (!getCurrentUser()) await anonymousSignIn?.catch(() => {});
  return getTokenOfSession();
}

function leave(end: () => string | undefined): void {
  lastDone = ++lastStarted;
  const refreshToken = end();
  if (refreshToken) endAtService(refreshToken);
}

/** Whoever is known to be signed in is gone before this returns: nothing more is asked in their name. */
export async function signOut(): Promise<void> {
  if (!getCurrentUser()) await restoreSession();
  leave(() => endSession());
}

/** For whoever doesn't want the account after all: they are again who they were without it, if the phone knows that. */
export async function undoSignIn(): Promise<void> {
  const account = getCurrentUser();
  await followOtherTab();
  // Asked twice, or with somebody else signed in in another tab meanwhile, there is nothing left to undo.
  if (!account?.isAnonymous && getCurrentUser()?.uid === account?.uid) leave(stepBack);
}

/** Mails a link that leads back into the app. */
export async function sendSignInLinkToEmail(email: string): Promise<void> {
  await ask('mails/sign-in-link', {
    email,
    continueUrl: settings.SIGN_IN_CONTINUE_URL,
    androidPackageName: applicationId,
    iosBundleId,
  });
}

export function isSignInWithEmailLink(mailed: string): boolean {
  const link = unwrap(mailed);
  return /[?&]mode=signIn(&|#|$)/.test(link) && /[?&](key|oobCode)=/.test(link);
}

/** Known ways into the account of an address: "password", "emailLink" and the ids of providers. */
export const getSignInMethodsForEmail = async (email: string): Promise<string[]> =>
  (await ask<{ methods: string[] }>('sign-in-methods', { email })).methods;

export async function sendPasswordResetEmail(email: string): Promise<void> {
  await ask('mails/new-password', { email });
}

/** Sends a code by text message; `verificationId` names it when it is typed in. */
export const verifyPhoneNumber = (phoneNumber: string): Promise<{ verificationId: string }> =>
  ask('phone-codes', { phoneNumber });

async function link(path: string, details: object): Promise<UserCredential | undefined> {
  const reply = await changeAccount<AccountReply>(path, details);
  return reply && toCredential(reply);
}

// With nobody signed in, these three do nothing.
export const linkPhone = (verificationId: string, code: string) =>
  link('links/phone', { verificationId, code });

export const linkCredential = (credential: ProviderCredential) => link('links/provider', credential);

export const unlinkProvider = (providerId: string) => link('links/end', { providerId });
