import { randomBytes } from 'node:crypto';

import { type Section, type Store } from '../store';
import { hashPassword, isPasswordOf } from './passwords';
import { describePerson, getSharedEmail, type ProviderId, type ProviderPerson } from './providers';
import { refusal } from './refusal';
import { Sessions } from './sessions';

export interface Account {
  uid: string;
  isAnonymous: boolean;
  email?: string;
  displayName?: string;
  phoneNumber?: string;
  passwordHash?: string;
  /** Whether the customer has ever come in through a mailed link. */
  usesLinks?: boolean;
  /** Whether somebody has opened a mail to its address. Until then anybody may have registered it. */
  isAddressProven?: boolean;
  /** The accounts elsewhere that sign in to this one: the provider's id and the person's e-mail there. */
  providers: { id: ProviderId; email: string }[];
  isDisabled?: boolean;
  wrongPasswords?: number;
  lockedUntil?: number;
}

const wrongPasswordsAllowed = 5;
const lockMinutes = 5;
const shortestPassword = 6;

export const isEmail = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);

/** Every account there is, and the ways in which people sign in to it. Refusals are thrown as "auth/..." codes. */
export class Identities {
  readonly sessions: Sessions;
  private readonly accounts: Section<Record<string, Account>>;

  constructor(private readonly store: Store) {
    this.sessions = new Sessions(store);
    this.accounts = store.section('accounts', () => ({}));
  }

  get all(): readonly Account[] {
    return Object.values(this.accounts.value);
  }

  get(uid: string): Account | undefined {
    return Object.hasOwn(this.accounts.value, uid) ? this.accounts.value[uid] : undefined;
  }

  findByEmail(email: string | undefined): Account | undefined {
    const wanted = email?.toLowerCase();
    return wanted ? this.all.find((account) => account.email?.toLowerCase() === wanted) : undefined;
  }

  create(details: Partial<Account>): Account {
    const uid = randomBytes(14).toString('hex');
    const account: Account = { isAnonymous: false, providers: [], ...details, uid };
    this.accounts.value[uid] = account;
    this.store.save();
    return account;
  }

  async register(email: string, password: string): Promise<Account> {
    if (!isEmail(email)) throw refusal('auth/invalid-email');
    const passwordHash = await this.hashNewPassword(password);
    if (this.findByEmail(email)) throw refusal('auth/email-already-in-use');
    return this.create({ email, passwordHash });
  }

  /** The account behind an e-mail and its password. After too many wrong ones not even the right one counts. */
  async verifyPassword(email: string, password: string): Promise<Account> {
    if (!isEmail(email)) throw refusal('auth/invalid-email');
    const account = this.findByEmail(email);
    if (!account) throw refusal('auth/user-not-found');
    if ((account.lockedUntil ?? 0) > Date.now()) throw refusal('auth/too-many-requests');

    const isRight = !!account.passwordHash && (await isPasswordOf(account.passwordHash, password));
    account.wrongPasswords = isRight ? 0 : (account.wrongPasswords ?? 0) + 1;
    if (account.wrongPasswords >= wrongPasswordsAllowed) {
      account.wrongPasswords = 0;
      account.lockedUntil = Date.now() + lockMinutes * 60_000;
    }
    this.store.save();
    if (!isRight) throw refusal('auth/wrong-password');
    return account;
  }

  /** Also signs the account out everywhere: whoever knew the old password has no business there any more. */
  async changePassword(uid: string, password: string): Promise<void> {
    const passwordHash = await this.hashNewPassword(password);
    this.change(uid, { passwordHash, wrongPasswords: 0, lockedUntil: undefined });
    this.sessions.endAllOf(uid);
  }

  change(uid: string, details: Partial<Account>): Account {
    const account = this.get(uid);
    if (!account) throw refusal('auth/user-not-found');
    Object.assign(account, details);
    this.store.save();
    return account;
  }

  delete(uid: string): void {
    delete this.accounts.value[uid];
    this.sessions.endAllOf(uid);
  }

  /** The owner of the address has opened a mail about a new password. */
  async replacePassword(uid: string, password: string): Promise<void> {
    await this.changePassword(uid, password);
    this.change(uid, { isAddressProven: true });
  }

  /** The account of an address whose owner has just proved to read its mail: a new one for a new address. */
  enterByLink(email: string): Account {
    const account = this.findByEmail(email) ?? this.create({ email });
    if (account.passwordHash && !account.isAddressProven) {
      // Somebody else may have registered it, and would read along.
      this.change(account.uid, { passwordHash: undefined });
      this.sessions.endAllOf(account.uid);
    }
    return this.change(account.uid, { usesLinks: true, isAddressProven: true });
  }

  enterByProvider(person: ProviderPerson): Account {
    const linked = this.findByProvider(person);
    if (linked) return linked;

    const email = getSharedEmail(person);
    const owner = this.findByEmail(email);
    if (owner && signInMethodsOf(owner).length > 0)
      throw refusal('auth/account-exists-with-different-credential');
    // An account that lost its last way in is open again to whoever owns its address.
    return this.linkProvider(owner ?? this.create({ email }), person);
  }

  linkProvider(account: Account, person: ProviderPerson): Account {
    const owner = this.findByProvider(person);
    if (account.providers.some(({ id }) => id === person.providerId))
      throw refusal('auth/provider-already-linked');
    if (owner) throw refusal('auth/credential-already-in-use');
    const email = getSharedEmail(person);
    if (!account.email && this.findByEmail(email)) throw refusal('auth/email-already-in-use');

    return this.change(account.uid, {
      isAnonymous: false,
      email: account.email ?? email,
      displayName: account.displayName ?? describePerson(person).name,
      providers: [...account.providers, { id: person.providerId, email: person.email }],
    });
  }

  /** An account has one number: a newly verified one takes the place of the old. */
  linkPhone(account: Account, phoneNumber: string): Account {
    if (this.all.some((other) => other !== account && other.phoneNumber === phoneNumber))
      throw refusal('auth/credential-already-in-use');
    return this.change(account.uid, { isAnonymous: false, phoneNumber });
  }

  unlinkProvider(account: Account, id: string): Account {
    const providers = account.providers.filter((provider) => provider.id !== id);
    if (providers.length === account.providers.length) throw refusal('auth/no-such-provider');
    return this.change(account.uid, { providers });
  }

  private findByProvider({ providerId, email }: ProviderPerson): Account | undefined {
    return this.all.find(({ providers }) =>
      providers.some((provider) => provider.id === providerId && provider.email === email),
    );
  }

  private async hashNewPassword(password: string): Promise<string> {
    if (password.length < shortestPassword) throw refusal('auth/weak-password');
    return hashPassword(password);
  }
}

/** The ways that lead into an account from a device on which nobody is signed in. */
export const signInMethodsOf = ({ passwordHash, usesLinks, providers }: Account): string[] => [
  ...(passwordHash ? ['password'] : []),
  ...(usesLinks ? ['emailLink'] : []),
  ...providers.map(({ id }) => id),
];
