import { type CountryRef } from '@crunvo/records';
import { useRef } from 'react';

import { rememberCustomer } from '@/stores/useAuthStore';

interface Kept {
  id: number;
  country: CountryRef;
}

type New<Item extends Kept> = Omit<Item, 'id'>;

interface Requests<Item extends Kept> {
  list: (countryId: number) => Promise<Item[]>;
  make: (record: New<Item>) => Promise<Item>;
  change: (record: Item) => Promise<Item>;
}

/** By what the customer typed: the back end decides on ids, defaults and dates. */
const isMadeFrom = (item: object, record: object): boolean => {
  const made = new Map(Object.entries(item));
  return Object.entries(record).every(
    ([name, value]) => typeof value !== 'string' || made.get(name) === value,
  );
};

/**
 * Gives the function that makes a record once, however often it is asked to. After a failure the record may be there all
 * the same, since only the answer was lost: the next attempt looks for it, and changes it into what the customer says by
 * now.
 */
export function useMakeOnce<Item extends Kept>({ list, make, change }: Requests<Item>) {
  const failed = useRef<New<Item>[]>([]);

  return async (record: New<Item>): Promise<Item> => {
    const isStillHere = rememberCustomer();
    const kept = failed.current.length > 0 ? await list(record.country.id) : [];
    if (!isStillHere()) throw new Error('The customer has gone');
    const left = kept.find((item) => failed.current.some((attempt) => isMadeFrom(item, attempt)));
    failed.current.push(record);
    const made = await (left ? change({ ...left, ...record }) : make(record));
    failed.current = [];
    return made;
  };
}
