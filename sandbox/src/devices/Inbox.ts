/*
 * Keeps the notices of all customers in one stored list with one id counter. New notices go to the
 * front, and list relies on that order to cut off the oldest. Each change is saved at once, and
 * notices are handed out through describe, which takes off the owner and the country.
 */
import { type Notification } from '@crunvo/records';

import { type Section, type Store } from '../store';

export type Notice = Pick<Notification, 'title' | 'description'> & Partial<Notification>;

type KeptNotice = Notification & { uid: string; countryId: number };

/** What the back end has told its customers, newest first. */
export class Inbox {
  private readonly kept: Section<{ lastId: number; notices: KeptNotice[] }>;

  constructor(private readonly store: Store) {
    this.kept = store.section('inbox', () => ({ lastId: 0, notices: [] }));
  }

  add(uid: string, countryId: number, notice: Notice): Notification {
    const { value } = this.kept;
    // A notice may replace the defaults above its spread, such as the date, but not the id, uid
    // and countryId that follow it.
    const added: KeptNotice = {
      read: 'NO',
      priority: 'HIGH',
      creationDate: new Date().toISOString(),
      ...notice,
      id: ++value.lastId,
      uid,
      countryId,
    };
    value.notices.unshift(added);
    this.store.save();
    return describe(added);
  }

  list(uid: string, countryId: number, most: number): Notification[] {
    const found = this.kept.value.notices.filter(
      (notice) => notice.uid === uid && notice.countryId === countryId,
    );
    return found.slice(0, most).map(describe);
  }

  /** Gives the notices that are read now. Those of others stay as they are. */
  markRead(uid: string, ids: number[]): Notification[] {
    // Goes by uid and not by country. The result follows the order of the inbox, not that of the
    // ids, and includes notices read before.
    const found = this.kept.value.notices.filter((notice) => notice.uid === uid && ids.includes(notice.id));
    for (const notice of found) notice.read = 'YES';
    this.store.save();
    return found.map(describe);
  }

  forget(uid: string): void {
    const { value } = this.kept;
    value.notices = value.notices.filter((notice) => notice.uid !== uid);
    this.store.save();
  }
}

const describe = ({ uid, countryId, ...notice }: KeptNotice): Notification => notice;
