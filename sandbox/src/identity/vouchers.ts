import { randomBytes } from 'node:crypto';

import { type Section, type Store } from '../store';
import { type ProviderPerson } from './providers';

/** What each kind of key stands for. */
interface Purposes {
  signInLink: { email: string };
  newPassword: { uid: string };
  phoneCode: { phoneNumber: string; code: string; wrongCodes: number };
  providerAccount: { person: ProviderPerson; nonce?: string };
}

type Kind = keyof Purposes;

const lifetimeMinutes: Record<Kind, number> = {
  signInLink: 6 * 60,
  newPassword: 60,
  phoneCode: 10,
  // Stands for the renewals between a phone and the provider.
  providerAccount: 30 * 24 * 60,
};

/** Keys that were mailed, sent to a phone or handed to the app; whoever brings one back is believed. */
export class Vouchers {
  private readonly issued: Section<Record<string, { kind: Kind; purpose: Purposes[Kind]; until: number }>>;

  constructor(private readonly store: Store) {
    this.issued = store.section('vouchers', () => ({}));
  }

  issue<K extends Kind>(kind: K, purpose: Purposes[K]): string {
    const { value } = this.issued;
    for (const [key, { until }] of Object.entries(value)) if (until < Date.now()) delete value[key];

    const key = randomBytes(24).toString('base64url');
    value[key] = { kind, purpose, until: Date.now() + lifetimeMinutes[kind] * 60_000 };
    this.store.save();
    return key;
  }

  find<K extends Kind>(kind: K, key: string): Purposes[K] | undefined {
    const found = Object.hasOwn(this.issued.value, key) ? this.issued.value[key] : undefined;
    return found?.kind === kind && found.until > Date.now() ? (found.purpose as Purposes[K]) : undefined;
  }

  spend(key: string): void {
    delete this.issued.value[key];
    this.store.save();
  }
}
