import { randomUUID } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';

export interface FaultSettings {
  /**
   * slow: answers late. status: answers with `status` and `body`. drop: the connection breaks before anything
   * is done. lose: it breaks when all is done, so that nobody hears of it. late: all is done, but too late for the
   * gateway, which has answered 504.
   */
  kind: 'slow' | 'status' | 'drop' | 'lose' | 'late';
  /** Which requests it hits; "*" stands for anything. Without a path it hits all, live connections included. */
  path?: string;
  method?: string;
  /** How many requests it still hits. Without it, it stays until it is cleared. */
  times?: number;
  milliseconds?: number;
  status?: number;
  body?: unknown;
}

export type Fault = FaultSettings & { id: string; path: string };

const matches = (pattern: string, path: string) => {
  const parts = pattern.split('*').map((part) => part.replace(/[.+?^${}()|[\]\\]/g, '\\$&'));
  return new RegExp(`^${parts.join('.*')}$`).test(path);
};

/** What goes wrong on purpose. A restart or a reset leaves nothing of it. */
export class Faults {
  private active: Fault[] = [];
  private cuts: { path: string; cut: () => void }[] = [];

  get list(): readonly Fault[] {
    return this.active;
  }

  /** Takes effect at once: a dropped path also loses the connections that are open on it. */
  add(settings: FaultSettings): Fault {
    const fault = { ...settings, id: randomUUID(), path: settings.path || '*' };
    this.active.push(fault);
    if (fault.kind === 'drop')
      this.cuts.filter(({ path }) => matches(fault.path, path)).forEach(({ cut }) => cut());
    return fault;
  }

  clear(id?: string): void {
    this.active = id ? this.active.filter((fault) => fault.id !== id) : [];
  }

  /** Lets a request wait where it should, then gives the fault that answers in its place, if any. */
  async meet(method: string, path: string): Promise<Fault | undefined> {
    const hits = this.active.filter(
      (fault) => matches(fault.path, path) && (!fault.method || fault.method.toUpperCase() === method),
    );
    const slow = hits.find(({ kind }) => kind === 'slow');
    const broken = hits.find(({ kind }) => kind !== 'slow');
    for (const fault of [slow, broken]) this.count(fault);
    if (slow) await wait(slow.milliseconds ?? 0);
    return broken;
  }

  /** Registers how to break the connections that stay open on a path. */
  onCut(path: string, cut: () => void): void {
    this.cuts.push({ path, cut });
  }

  private count(fault: Fault | undefined): void {
    if (fault?.times === undefined) return;
    fault.times -= 1;
    if (fault.times <= 0) this.clear(fault.id);
  }
}
