import { STORAGE } from '@/config/storageKeys';

import { onSecretChange, readSecret, removeSecret, writeSecret } from '../storage';
import { type IdentityError } from './identityError';
import { ask } from './service';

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
  /** Who the customer was without an account, until they got this one. They can be so again as long as it is here. */
  before?: KeptSession;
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
  /** Given where it takes the place of the last one. */
  refreshToken?: string;
}

/** `isFollowed` says that another tab of the browser has brought them: what the device keeps is theirs already. */
type Listener = (user: IdentityUser | undefined, isFollowed?: boolean) => void;

const renewAheadMs = 60_000;
const sessionIsOver = ['auth/user-token-expired', 'auth/user-not-found', 'auth/user-disabled'];

const listeners = new Set<Listener>();
let current: Session | undefined;
let restoring: Promise<void> | undefined;
let writing = Promise.resolve();
/** The refresh tokens that were kept when this tab last looked. Any others were written by another tab. */
let lastKept: string | undefined;
let isHeld = false;

/** Whoever was signed in when the app was closed still is, with or without a network. */
export const restoreSession = () => (restoring ??= readSession());

async function readKept(): Promise<KeptSession | undefined> {
  const kept = await readSecret(STORAGE.IDENTITY_SESSION);
  return kept ? (JSON.parse(kept) as KeptSession) : undefined;
}

const getTokens = (kept: KeptSession | undefined): string | undefined =>
  kept && [kept.refreshToken, kept.before?.refreshToken].join(' ');

const toSession = (kept: KeptSession | undefined): Session | undefined => kept && { ...kept, renewAt: 0 };

async function readSession(): Promise<void> {
  try {
    const kept = await readKept();
    current = toSession(kept);
    lastKept = getTokens(kept);
  } catch {
    console.warn('The kept session is unreadable');
  }
}

const toText = ({ user, refreshToken, before }: KeptSession) =>
  JSON.stringify({ user, refreshToken, before });

async function writeSession(session: Session | undefined): Promise<void> {
  if (session) {
    await writeSecret(STORAGE.IDENTITY_SESSION, toText(session));
  } else {
    // Whoever has signed in elsewhere stays.
    const isOwn = getTokens(await readKept()) === lastKept;
    if (isOwn) await removeSecret(STORAGE.IDENTITY_SESSION);
  }
  lastKept = getTokens(session);
}

/** One write after the other, for the next start must find the last one. */
function keepSession(): void {
  const session = current;
  writing = writing
    .then(() => writeSession(session))
    .catch(() => console.warn('The session could not be kept'));
}

const tell = (isFollowed?: boolean) =>
  [...listeners].forEach((listener) => listener(current?.user, isFollowed));

/** A session that is over here counts as over, whether or not the service can be told. */
export const endAtService = (refreshToken: string) => void ask('sign-out', { refreshToken }).catch(() => {});

function replaceSession(session: Session | undefined): void {
  const before = current?.before?.refreshToken;
  const isKept = before === session?.refreshToken || before === session?.before?.refreshToken;
  if (before && !isKept) endAtService(before);
  current = session;
  keepSession();
  tell();
}

/**
 * All tabs of a browser hold one customer: when somebody has signed in or out in another one since, they do so here, too.
 * Says whether another tab has written.
 */
export async function followOtherTab(): Promise<boolean> {
  await writing;
  const session = current;
  // What can't be read says nothing.
  const kept = await readKept().catch(() => 'unknown' as const);
  // Who signs in here meanwhile is the later one.
  if (kept === 'unknown' || getTokens(kept) === lastKept || session !== current) return false;

  const isSameCustomer = session && session.user.uid === kept?.user.uid;
  if (isHeld && !isSameCustomer) return true;
  lastKept = getTokens(kept);
  if (isSameCustomer) Object.assign(session, { before: undefined }, toSession(kept));
  else {
    current = toSession(kept);
    tell(true);
  }
  return true;
}

/** Keeps windows side by side at one customer. Gives the function that ends it. */
export const followOtherTabs = (): (() => void) =>
  onSecretChange(STORAGE.IDENTITY_SESSION, () => void followOtherTab());

/** Whoever orders is held until they have: only then does this tab follow another one. */
export function holdCustomer(isWanted: boolean): void {
  const isReleased = isHeld && !isWanted;
  isHeld = isWanted;
  if (isReleased) void followOtherTab();
}

const readTokens = ({ user, idToken, expiresIn, refreshToken }: TokenReply) => ({
  user,
  idToken,
  ...(refreshToken && { refreshToken }),
  renewAt: Date.now() + expiresIn * 1000 - renewAheadMs,
});

function findBefore({ uid }: IdentityUser): KeptSession | undefined {
  if (!current?.user.isAnonymous) return current?.user.uid === uid ? current.before : undefined;
  const { user, refreshToken } = current;
  return { user, refreshToken };
}

export const startSession = (reply: TokenReply & { refreshToken: string }) =>
  replaceSession({
    ...readTokens(reply),
    refreshToken: reply.refreshToken,
    before: findBefore(reply.user),
  });

/** Gives the refresh token of the session that is over, if there was one. */
export function endSession(next?: KeptSession): string | undefined {
  const refreshToken = current?.refreshToken;
  if (refreshToken) replaceSession(toSession(next));
  return refreshToken;
}

/** Ends the session of an account, whose customer goes on as who they were before. */
export const stepBack = () => endSession(current?.before);

export const getCurrentUser = (): IdentityUser | undefined => current?.user;

/** Who has no account, or had none until they got this one. */
export const getAnonymousUser = (): IdentityUser | undefined =>
  current?.user.isAnonymous ? current.user : current?.before?.user;

/** Tells who is signed in: as soon as it is known, then on every change. Gives the function that ends it. */
export function onIdentityChange(listener: Listener): () => void {
  let isOver = false;
  const own: Listener = (...news) => listener(...news);
  void restoreSession().then(() => {
    if (isOver) return;
    listeners.add(own);
    own(current?.user);
  });
  return () => {
    isOver = true;
    listeners.delete(own);
  };
}

/** Asks in the name of a session: the reply renews it, or ends it when the service knows it no more. */
async function askAs<T extends TokenReply>(session: Session, path: string, details: object): Promise<T> {
  try {
    const reply = await ask<T>(path, details, session.idToken);
    const before = session.user;
    const textBefore = toText(session);
    Object.assign(session, readTokens(reply));
    if (!(await followOtherTab()) && session === current) {
      const { email, isAnonymous } = reply.user;
      if (email !== before.email || isAnonymous !== before.isAnonymous) replaceSession(session);
      // A browser tells its tabs of each other a little late: what is as it was might replace somebody new.
      else if (toText(session) !== textBefore) keepSession();
    }
    return reply;
  } catch (error) {
    const isOver = sessionIsOver.includes((error as IdentityError).code);
    if (isOver && !(await followOtherTab()) && session === current) replaceSession(undefined);
    throw error;
  }
}

async function renew(session: Session): Promise<string> {
  session.renewal ??= followOtherTab()
    .then(() => askAs(session, 'tokens', { refreshToken: session.refreshToken }))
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
  await followOtherTab();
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
