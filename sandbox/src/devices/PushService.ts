import { type PushInstallation, type PushMessage, type PushNews } from '@crunvo/records';
import { randomUUID } from 'node:crypto';

import { type LiveValues } from '../liveData/liveValues';
import { type Outbox } from '../outbox';

const pathOf = (id: string) => `pushes/${id}`;

/** Brings messages to phones: each installation of the app follows what is said to it alone. */
export class PushService {
  constructor(
    private readonly liveValues: LiveValues,
    private readonly outbox: Outbox,
  ) {}

  /** The installation that a phone remembers, or a new one. */
  register(id: string | undefined): PushInstallation {
    const known = this.all.find((installation) => installation.id === id);
    return known
      ? { id: known.id, token: known.token }
      : this.tell({ id: randomUUID(), token: randomUUID() });
  }

  /** Whoever had the phone has left it: their token reaches nobody any more. */
  forget(id: string): void {
    this.liveValues.delete(pathOf(id));
  }

  /** From now on the installation is reached under another token. */
  renew(token: string): void {
    const { id } = this.find(token) ?? {};
    if (id) this.tell({ id, token: randomUUID() });
  }

  send(token: string, message: Omit<PushMessage, 'id'>): void {
    const { id } = this.outbox.sendText({ to: token, kind: 'push', ...message });
    const installation = this.find(token);
    if (installation) this.tell({ ...installation, message: { ...message, id } });
  }

  private get all(): (PushInstallation & PushNews)[] {
    const newsById = this.liveValues.read<Record<string, PushNews>>('pushes') ?? {};
    return Object.entries(newsById).map(([id, news]) => ({ id, ...news }));
  }

  private find(token: string) {
    return this.all.find((installation) => installation.token === token);
  }

  private tell({ id, ...news }: PushInstallation & PushNews): PushInstallation {
    this.liveValues.write(pathOf(id), news);
    return { id, token: news.token };
  }
}
