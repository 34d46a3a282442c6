import { type DeviceRegistration, type PushMessage } from '@crunvo/records';

import { type Section, type Store } from '../store';
import { type PushService } from './PushService';

/** One record for each registered customer: which messages they want, where, and about which country. */
export class Devices {
  private readonly kept: Section<Record<string, DeviceRegistration>>;

  constructor(
    private readonly store: Store,
    readonly pushService: PushService,
  ) {
    this.kept = store.section('devices', () => ({}));
  }

  get all(): DeviceRegistration[] {
    return Object.values(this.kept.value);
  }

  get(uid: string): DeviceRegistration | undefined {
    return this.kept.value[uid];
  }

  keep(record: DeviceRegistration): DeviceRegistration {
    // A phone that changes hands no longer gets what concerns the customer before.
    for (const other of this.all)
      if (other.device_token === record.device_token && other.uid !== record.uid) other.device_token = null;
    this.kept.value[record.uid] = record;
    this.store.save();
    return record;
  }

  forget(uid: string): void {
    delete this.kept.value[uid];
    this.store.save();
  }

  /** Reaches one customer, unless they want no messages. */
  push(uid: string, message: Omit<PushMessage, 'id'>): void {
    const { device_token: token, settings } = this.get(uid) ?? {};
    if (token && settings?.pushNotifications) this.pushService.send(token, message);
  }

  /** Reaches everybody who follows a topic. */
  pushToTopic(topic: string, message: Omit<PushMessage, 'id'>): void {
    for (const record of this.all) if (record.topic === topic) this.push(record.uid, message);
  }
}
