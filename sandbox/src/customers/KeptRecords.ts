/*
 * Holds lists of records by customer in one store section and keeps their default flag in order by
 * country. Adding, changing and removing all pass through the same settling step, which clears the
 * flag on the others before setting it. Callers fetch a record first and hand that very object
 * back to change or remove it.
 */
import { type CountryRef, type IsoDate } from '@crunvo/records';

import { type Section, type Store } from '../store';

export interface Kept {
  id: number;
  default: boolean;
  country: CountryRef;
  createdAt?: IsoDate;
  updatedAt?: IsoDate;
}

/**
 * What customers keep in each country, such as addresses. Whoever has any has exactly one default: it is
 * given up only to another one.
 */
export class KeptRecords<Item extends Kept> {
  private readonly kept: Section<{ lastId: number; byOwner: Record<string, Item[]> }>;

  constructor(
    private readonly store: Store,
    name: string,
  ) {
    this.kept = store.section(name, () => ({ lastId: 0, byOwner: {} }));
  }

  list(uid: string, countryId: number): Item[] {
    return this.all(uid).filter(({ country }) => country.id === countryId);
  }

  /** Finds nothing under an id that belongs to somebody else. */
  get(uid: string, id: number): Item | undefined {
    return this.all(uid).find((item) => item.id === id);
  }

  add(uid: string, details: Omit<Item, 'id'>): Item {
    const item = {
      ...details,
      id: ++this.kept.value.lastId,
      createdAt: new Date().toISOString(),
    } as Item;
    // Must be asked before the item joins the list, or no item would ever count as the first.
    const isFirst = this.list(uid, item.country.id).length === 0;
    this.kept.value.byOwner[uid] = [...this.all(uid), item];
    return this.settleDefault(uid, item, item.default || isFirst);
  }

  change(uid: string, item: Item, changes: Partial<Item>): Item {
    // Read before the assignment overwrites it: sending `default: false` to the present default
    // leaves it the default.
    const wasDefault = item.default;
    Object.assign(item, changes, { updatedAt: new Date().toISOString() });
    return this.settleDefault(uid, item, item.default || wasDefault);
  }

  remove(uid: string, item: Item): void {
    // Compares by identity, so a copy of the record would remove nothing.
    this.kept.value.byOwner[uid] = this.all(uid).filter((other) => other !== item);
    // New records are appended, so the longest kept one of the same country inherits the default.
    const [next] = this.list(uid, item.country.id);
    if (next && item.default) this.settleDefault(uid, next, true);
    this.store.save();
  }

  forget(uid: string): void {
    delete this.kept.value.byOwner[uid];
    this.store.save();
  }

  private all(uid: string): Item[] {
    return this.kept.value.byOwner[uid] ?? [];
  }

  private settleDefault(uid: string, item: Item, isDefault: boolean): Item {
    // The item is in this list too and is cleared with the others; the next line must therefore
    // come after the loop.
    if (isDefault) for (const other of this.list(uid, item.country.id)) other.default = false;
    item.default = isDefault;
    this.store.save();
    return item;
  }
}
