import { randomUUID } from 'node:crypto';

import { type Section, type Store } from './store';

export interface SentMail {
  id: string;
  at: string;
  to: string;
  subject: string;
  text: string;
  /** What the customer would press in the mail. */
  link?: string;
}

export interface SentText {
  id: string;
  at: string;
  /** A phone number for a text message, a device token for a push. */
  to: string;
  kind: 'sms' | 'push';
  text: string;
  data?: Record<string, unknown>;
}

export interface RecordedEvent {
  id: string;
  at: string;
  /** Which outside service the app sent it to. */
  sink: string;
  name: string;
  payload: unknown;
}

interface Sent {
  mails: SentMail[];
  texts: SentText[];
  events: RecordedEvent[];
}

const keptOfEach = 2000;

/** Everything that left the app or the back end for the outside: the control page lists it, tests read it. */
export class Outbox {
  private readonly sent: Section<Sent>;

  constructor(private readonly store: Store) {
    this.sent = store.section<Sent>('outbox', () => ({ mails: [], texts: [], events: [] }));
  }

  get mails(): readonly SentMail[] {
    return this.sent.value.mails;
  }

  get texts(): readonly SentText[] {
    return this.sent.value.texts;
  }

  get events(): readonly RecordedEvent[] {
    return this.sent.value.events;
  }

  sendMail(mail: Omit<SentMail, 'id' | 'at'>): SentMail {
    return this.keep(this.sent.value.mails, mail);
  }

  sendText(text: Omit<SentText, 'id' | 'at'>): SentText {
    return this.keep(this.sent.value.texts, text);
  }

  recordEvent(event: Omit<RecordedEvent, 'id' | 'at'>): RecordedEvent {
    return this.keep(this.sent.value.events, event);
  }

  /** Empties one list; of the events only those of `sink` when one is given. */
  forget(kind: keyof Sent, sink?: string): void {
    const { value } = this.sent;
    if (kind === 'events' && sink) value.events = value.events.filter((event) => event.sink !== sink);
    else value[kind] = [];
    this.store.save();
  }

  private keep<T>(list: (T & { id: string; at: string })[], item: T): T & { id: string; at: string } {
    const kept = { id: randomUUID(), at: new Date().toISOString(), ...item };
    list.push(kept);
    if (list.length > keptOfEach) list.splice(0, list.length - keptOfEach);
    this.store.save();
    return kept;
  }
}
