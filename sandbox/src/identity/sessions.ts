import { createHash, randomBytes } from 'node:crypto';

import { type Section, type Store } from '../store';

const fingerprint = (token: string) => createHash('sha256').update(token).digest('hex');

/** Who stays signed in: one refresh token for each sign-in, of which only the fingerprint is kept. */
export class Sessions {
  private readonly open: Section<Record<string, { uid: string }>>;

  constructor(private readonly store: Store) {
    this.open = store.section('sessions', () => ({}));
  }

  start(uid: string): string {
    const token = randomBytes(32).toString('base64url');
    this.open.value[fingerprint(token)] = { uid };
    this.store.save();
    return token;
  }

  uidOf(token: string): string | undefined {
    return this.open.value[fingerprint(token)]?.uid;
  }

  end(token: string): void {
    delete this.open.value[fingerprint(token)];
    this.store.save();
  }

  /** Signs an account out on every device. */
  endAllOf(uid: string): void {
    for (const [key, session] of Object.entries(this.open.value))
      if (session.uid === uid) delete this.open.value[key];
    this.store.save();
  }
}
