import { type Card } from '@crunvo/records';
import { randomUUID } from 'node:crypto';

import { type Section, type Store } from '../../store';
import { findBehindMask, mask, type TestCard } from './testCards';

type Holder = Pick<Card, 'cardHolder' | 'cardHolderDni' | 'document' | 'documentType' | 'expirationDate'>;

/** The cards that each provider keeps for its customers. Nobody's number is among them, only its mask. */
export class SavedCards {
  private readonly kept: Section<{ lastId: number; all: (Card & { uid: string })[] }>;

  constructor(private readonly store: Store) {
    this.kept = store.section('savedCards', () => ({ lastId: 700, all: [] }));
  }

  of(uid: string, providerId: number): Card[] {
    return this.kept.value.all.filter((card) => card.uid === uid && card.paymentMethodId === providerId);
  }

  find(uid: string, providerId: number, card: TestCard): Card | undefined {
    return this.of(uid, providerId).find((saved) => findBehindMask(saved) === card);
  }

  /** For a provider's own service, which knows cards but no customers. */
  findByToken(providerId: number, token: string): Card | undefined {
    return this.kept.value.all.find((card) => card.paymentMethodId === providerId && card.token === token);
  }

  /** A card that is there already isn't kept twice. */
  add(uid: string, providerId: number, card: TestCard, holder: Holder = {}): Card {
    const known = this.find(uid, providerId, card);
    if (known) return known;
    const token = randomUUID();
    const saved = {
      ...holder,
      ...mask(card),
      id: ++this.kept.value.lastId,
      uid,
      userId: uid,
      token,
      paymentToken: token,
      paymentMethodId: providerId,
      createdAt: new Date().toISOString(),
    };
    this.kept.value.all.push(saved);
    this.store.save();
    return saved;
  }

  /** Says whether there was such a card. Those of others are not there. */
  remove(uid: string, providerId: number, id: unknown): boolean {
    const card = this.of(uid, providerId).find((one) => String(one.id) === String(id));
    this.kept.value.all = this.kept.value.all.filter((one) => one !== card);
    this.store.save();
    return card !== undefined;
  }

  forget(uid: string): void {
    this.kept.value.all = this.kept.value.all.filter((card) => card.uid !== uid);
    this.store.save();
  }
}
