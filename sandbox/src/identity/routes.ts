/*
 * Answers the app's identity calls with JSON. Handlers check the switch or the input, look up an
 * account or a voucher, and leave changes of accounts to identities. Successful sign-ins end in
 * signIn, which adds a session to what grantToken gives; linking and renewing use grantToken alone
 * and keep the session they have. Mails, texts and provider pages hand out voucher keys, which
 * later calls bring back as proof.
 */
import { type FastifyRequest } from 'fastify';
import { randomInt } from 'node:crypto';

import { type Sandbox } from '../server';
import { type Account, isEmail, signInMethodsOf } from './identities';
import { describePerson, isProviderId, type ProviderPerson } from './providers';
import { refusal } from './refusal';
import { leadsToApp } from './returnAddress';
import { type SignInMethods } from './signInMethods';
import { type Vouchers } from './vouchers';

/**
 * In seconds, and also sent to the app as expiresIn.
 */
const tokenLifetimeSeconds = 60 * 60;
const wrongCodesAllowed = 5;

/** What the app may know of an account. */
const describeAccount = (account: Account) => ({
  uid: account.uid,
  email: account.email,
  displayName: account.displayName,
  phoneNumber: account.phoneNumber,
  isAnonymous: account.isAnonymous,
  // Both ways to come in by e-mail are one entry.
  providerIds: [
    ...(account.passwordHash || account.usesLinks ? ['password'] : []),
    ...account.providers.map(({ id }) => id as string),
    ...(account.phoneNumber ? ['phone'] : []),
  ],
});

/** What the app's own identity module calls. Every member of a body is a text; every refusal is {code, message}. */
export function addIdentityRoutes(
  { http, tokens, outbox, identities }: Sandbox,
  vouchers: Vouchers,
  methods: SignInMethods,
): void {
  type Texts = Partial<Record<string, string>>;

  const on = (path: string, answer: (body: Texts, request: FastifyRequest) => unknown) =>
    http.post(`/identity/${path}`, async (request) => {
      // Drops members that are not texts, so a body such as {"password": 5} counts as one without
      // a password, and the handlers' defaults apply.
      const texts = Object.entries(request.body ?? {}).filter(([, value]) => typeof value === 'string');
      // Handlers that return nothing, such as those that send mail, still answer with an object.
      return (await answer(Object.fromEntries(texts) as Texts, request)) ?? {};
    });

  // Sign-ins, links and renewals all pass here, so a disabled account gets no new token by any of
  // them.
  const grantToken = async (account: Account) => {
    if (account.isDisabled) throw refusal('auth/user-disabled');
    return {
      user: describeAccount(account),
      idToken: await tokens.issue(account, tokenLifetimeSeconds),
      expiresIn: tokenLifetimeSeconds,
    };
  };

  // The token is granted first: a disabled account is refused before a session is started for it.
  const signIn = async (account: Account) => ({
    ...(await grantToken(account)),
    refreshToken: identities.sessions.start(account.uid),
  });

  // A missing or expired token and an account that no longer exists get the same refusal, which
  // tells the app to sign in again.
  const requireAccount = async (request: FastifyRequest) => {
    const caller = await tokens.readCaller(request);
    const account = caller && identities.get(caller.uid);
    if (!account) throw refusal('auth/user-token-expired');
    return account;
  };

  // Reads the voucher without spending it, so one credential can be used again. Provider and nonce
  // must both match what was issued; when nothing is found, the first comparison already fails.
  const readPerson = ({ providerId = '', token = '', nonce }: Texts): ProviderPerson => {
    if (isProviderId(providerId)) methods.requireOpen(providerId);
    const found = vouchers.find('providerAccount', token);
    if (found?.person.providerId !== providerId || found.nonce !== nonce)
      throw refusal('auth/invalid-credential');
    return found.person;
  };

  on('sign-in/anonymous', () => {
    methods.requireOpen('anonymous');
    return signIn(identities.create({ isAnonymous: true }));
  });

  on('sign-in/password', async ({ email = '', password = '' }) => {
    methods.requireOpen('password');
    return signIn(await identities.verifyPassword(email, password));
  });

  on('sign-in/email-link', ({ email = '', link = '' }) => {
    methods.requireOpen('emailLink');
    // new URL throws on malformed text, hence the test before it.
    const key = URL.canParse(link) ? (new URL(link).searchParams.get('key') ?? '') : '';
    const found = vouchers.find('signInLink', key);
    if (!found) throw refusal('auth/invalid-action-code');
    // Compared before the link is spent, so a mistyped address does not use it up. The account is
    // then entered under the address that was mailed, not the one sent now.
    if (found.email.toLowerCase() !== email.toLowerCase()) throw refusal('auth/invalid-email');
    vouchers.spend(key);
    return signIn(identities.enterByLink(found.email));
  });

  on('sign-in/provider', async (credential) => {
    const person = readPerson(credential);
    return { ...(await signIn(identities.enterByProvider(person))), profile: describePerson(person) };
  });

  on('accounts', async ({ email = '', password = '' }) => {
    methods.requireOpen('password');
    return signIn(await identities.register(email, password));
  });

  on('sign-in-methods', ({ email = '' }) => {
    const account = identities.findByEmail(email);
    // An unknown address gets an empty list, not a refusal.
    return { methods: account ? signInMethodsOf(account) : [] };
  });

  on('mails/sign-in-link', ({ email = '', continueUrl = '' }, request) => {
    methods.requireOpen('emailLink');
    if (!isEmail(email)) throw refusal('auth/invalid-email');
    if (!leadsToApp(continueUrl, request)) throw refusal('auth/unauthorized-continue-uri');

    // Works on the parsed address, so a query that the app put there survives, except for mode and
    // key, which are replaced.
    const link = new URL(continueUrl);
    link.searchParams.set('mode', 'signIn');
    link.searchParams.set('key', vouchers.issue('signInLink', { email }));
    outbox.sendMail({
      to: email,
      subject: 'Your sign-in link for Crunvo',
      text: 'Open this link on the device that has the app. It works once.',
      link: link.href,
    });
  });

  on('mails/new-password', ({ email = '' }, request) => {
    const account = identities.findByEmail(email);
    // Tells a well-formed address without an account from text that is no address.
    if (!account) throw refusal(isEmail(email) ? 'auth/user-not-found' : 'auth/invalid-email');

    const key = vouchers.issue('newPassword', { uid: account.uid });
    outbox.sendMail({
      to: email,
      subject: 'Choose a new password for Crunvo',
      text: 'Open this link to choose a new password. It works once.',
      link: `http://${request.host}/identity/new-password?key=${key}`,
    });
  });

  on('phone-codes', ({ phoneNumber = '' }) => {
    methods.requireOpen('phone');
    // A plus sign and 8 to 15 digits, without spaces or dashes.
    if (!/^\+\d{8,15}$/.test(phoneNumber)) throw refusal('auth/invalid-phone-number');
    // Draws from 0 to 999999 and pads with zeros: 42 becomes '000042'.
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    outbox.sendText({ to: phoneNumber, kind: 'sms', text: `${code} is your code for Crunvo.` });
    return { verificationId: vouchers.issue('phoneCode', { phoneNumber, code, wrongCodes: 0 }) };
  });

  on('links/phone', async ({ verificationId = '', code }, request) => {
    const account = await requireAccount(request);
    const sent = vouchers.find('phoneCode', verificationId);
    if (!sent) throw refusal('auth/invalid-verification-code');
    if (sent.code !== code) {
      // The count lives in the voucher. The fourth miss leaves it usable; the fifth reaches the
      // limit and spends it.
      sent.wrongCodes += 1;
      if (sent.wrongCodes >= wrongCodesAllowed) vouchers.spend(verificationId);
      throw refusal('auth/invalid-verification-code');
    }
    // Linking can refuse a number that another account holds. The code is spent only after it
    // succeeds.
    const linked = identities.linkPhone(account, sent.phoneNumber);
    vouchers.spend(verificationId);
    return grantToken(linked);
  });

  on('links/provider', async (credential, request) => {
    const account = await requireAccount(request);
    const person = readPerson(credential);
    const token = await grantToken(identities.linkProvider(account, person));
    return { ...token, profile: describePerson(person) };
  });

  on('links/end', async ({ providerId = '' }, request) =>
    grantToken(identities.unlinkProvider(await requireAccount(request), providerId)),
  );

  // Returns no new refresh token: the app keeps using the one it has until the session ends.
  on('tokens', ({ refreshToken = '' }) => {
    const account = identities.get(identities.sessions.uidOf(refreshToken) ?? '');
    if (!account) throw refusal('auth/user-token-expired');
    return grantToken(account);
  });

  on('sign-out', ({ refreshToken = '' }) => identities.sessions.end(refreshToken));

  /** Ends what a provider account has allowed the app. */
  on('provider-accounts/forget', ({ token = '' }) => vouchers.spend(token));
}
