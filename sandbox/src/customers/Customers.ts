/*
 * Keeps profiles by customer and country, and hands addresses and billing data to two record lists
 * over the same store. Profiles live in a section of that store, so changes are made in place and
 * then saved.
 */
import { type Address, type BillingData, type User } from '@crunvo/records';

import { type Section, type Store } from '../store';
import { KeptRecords } from './KeptRecords';

/** What the back end knows of registered customers: a profile for each country, addresses and billing data. */
export class Customers {
  readonly addresses: KeptRecords<Address>;
  readonly billingData: KeptRecords<BillingData>;
  private readonly profiles: Section<{ lastId: number; byOwner: Record<string, Record<number, User>> }>;

  constructor(private readonly store: Store) {
    this.addresses = new KeptRecords(store, 'addresses');
    this.billingData = new KeptRecords(store, 'billingData');
    this.profiles = store.section('profiles', () => ({ lastId: 0, byOwner: {} }));
  }

  profileOf(uid: string, countryId: number): User | undefined {
    return this.profiles.value.byOwner[uid]?.[countryId];
  }

  keepProfile(uid: string, countryId: number, profile: User): User {
    const { byOwner } = this.profiles.value;
    // An `idInt` that the profile already carries is kept; otherwise the next number is drawn from
    // one counter shared by all customers and countries.
    const kept = { ...profile, idInt: profile.idInt ?? ++this.profiles.value.lastId };
    byOwner[uid] = { ...byOwner[uid], [countryId]: kept };
    this.store.save();
    return kept;
  }

  forget(uid: string): void {
    // No save is needed here, because the two calls below save the store.
    delete this.profiles.value.byOwner[uid];
    this.addresses.forget(uid);
    this.billingData.forget(uid);
  }
}
