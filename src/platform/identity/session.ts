import { STORAGE } from '@/config/storageKeys';

import { readSecret, removeSecret, writeSecret } from '../storage';
import { ask, type IdentityError } from './service';

export interface IdentityUser {
  uid: string;
  isAnonymous: boolean;
  email?: string;
  displayName?: string;
  phoneNumber?: string;
  /** One entry for each way to sign in: "password" for all that goes by e-mail, "google.com", "phone"... */
  providerIds: string[];
}

interface KeptSession {
  user: IdentityUser;
  refreshToken: string;
}

interface Session extends KeptSession {
  idToken?: string;
  /** When the ID token is too old to start another request with. */
  renewAt: number;
  renewal?: Promise<string>;
}

/** How the service answers whoever is signed in. */
export interface TokenReply {
  user: IdentityUser;
  idToken: string;
  expiresIn: number;
}

type Listener = (user: IdentityUser | undefined) => void;

const renewAheadMs = 60_000;
const sessionIsOver = ['auth/user-token-expired', 'auth/user-not-found', 'auth/user-disabled'];

const listeners = new Set<Listener>();
let current: Session | undefined;
let restoring: Promise<void> | undefined;
let writing = Promise.resolve();

/** Whoever was signed in when the app was closed still is, with or without a network. */
export const restoreSession = () => (restoring ??= readSession());

async function readSession(): Promise<void> {
  try {
    const kept = await readSecret(STORAGE.IDENTITY_SESSION);
    if (kept) current = { ...(JSON.parse(kept) as KeptSession), renewAt: 0 };
  } catch {
    console.warn('The kept session is unreadable');
  }
}

/** One write after the other, for the next start must find the last one. */
function keepSession(): void {
  const kept = current && JSON.stringify({ user: current.user, refreshToken: current.refreshToken });
  writing = writing
    .then(() => (kept ? writeSecret(STORAGE.IDENTITY_SESSION, kept) : removeSecret(STORAGE.IDENTITY_SESSION)))
    .catch(() => console.warn('The session could not be kept'));
}

function replaceSession(session: Session | undefined): void {
  current = session;
  keepSession();
  [...listeners].forEach((listener) => listener(session?.user));
}

const readTokens = ({ user, idToken, expiresIn }: TokenReply) => ({
  user,
  idToken,
  renewAt: Date.now() + expiresIn * 1000 - renewAheadMs,
});

export const startSession = (reply: TokenReply & { refreshToken: string }) =>
  replaceSession({ ...readTokens(reply), refreshToken: reply.refreshToken });

/** Gives the refresh token of the session that is over, if there was one. */
export function endSession(): string | undefined {
  const refreshToken = current?.refreshToken;
  if (refreshToken) replaceSession(undefined);
  return refreshToken;
}

export const getCurrentUser = (): IdentityUser | undefined => current?.user;

/** Tells who is signed in: as soon as it is known, then on every change. Gives the function that ends it. */
export function onIdentityChange(listener: Listener): () => void {
  let isOver = false;
  const tell: Listener = (user) => listener(user);
  void restoreSession().then(() => {
    if (isOver) return;
    listeners.add(tell);
    tell(current?.user);
  });
  return () => {
    isOver = true;
    listeners.delete(tell);
  };
}

/** Asks in the name of a session: the reply renews it, or ends it when the service knows it no more. */
async function askAs<T extends TokenReply>(session: Session, path: string, details: object): Promise<T> {
  try {
    const reply = await ask<T>(path, details, session.idToken);
    const before = session.user;
    Object.assign(session, readTokens(reply));
    if (session === current) {
      const { email, isAnonymous } = reply.user;
      if (email !== before.email || isAnonymous !== before.isAnonymous) replaceSession(session);
      else keepSession();
    }
    return reply;
  } catch (error) {
    if (session === current && sessionIsOver.includes((error as IdentityError).code))
      replaceSession(undefined);
    throw error;
  }
}

async function renew(session: Session): Promise<string> {
  session.renewal ??= askAs(session, 'tokens', { refreshToken: session.refreshToken })
    .then(({ idToken }) => idToken)
    .finally(() => {
      session.renewal = undefined;
    });
  return session.renewal;
}

const getFreshToken = async (session: Session): Promise<string> =>
  session.idToken && Date.now() < session.renewAt ? session.idToken : renew(session);

export const getTokenOfSession = async (): Promise<string | undefined> => current && getFreshToken(current);

/** Asks whether the service still knows who is signed in. When it doesn't, the session ends here, too. */
export async function checkSession(): Promise<void> {
  await restoreSession();
  if (current) await renew(current);
}

/** Changes the account of whoever is signed in; nothing happens when nobody is. */
export async function changeAccount<T extends TokenReply>(
  path: string,
  details: object,
): Promise<T | undefined> {
  await restoreSession();
  const session = current;
  if (!session) return undefined;
  await getFreshToken(session);
  return askAs<T>(session, path, details);
}
