import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

/** One named part of the sandbox's state. `value` is changed in place; call `store.save()` afterwards. */
export interface Section<T> {
  readonly value: T;
}

/**
 * Everything the sandbox remembers: one record, split into sections that each module seeds and owns.
 * It lives in memory and is written to one file, so that a restart keeps accounts, carts and orders.
 */
export class Store {
  private sections: Record<string, unknown> = {};
  private seeds: Record<string, () => unknown> = {};
  private resetListeners: (() => void)[] = [];
  private timer: NodeJS.Timeout | undefined;

  constructor(private readonly file?: string) {
    this.sections = this.read();
  }

  section<T>(name: string, seed: () => T): Section<T> {
    this.seeds[name] = seed;
    this.sections[name] ??= seed();
    const current = () => this.sections[name] as T;
    return {
      get value() {
        return current();
      },
    };
  }

  /** Writes soon, not at once: a burst of changes becomes one write. */
  save(): void {
    if (!this.file || this.timer) return;
    this.timer = setTimeout(() => this.flush(), 100);
  }

  flush(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    if (!this.file) return;
    mkdirSync(dirname(this.file), { recursive: true });
    const draft = `${this.file}.new`;
    writeFileSync(draft, JSON.stringify(this.sections));
    renameSync(draft, this.file);
  }

  /** Back to the first day: every section is seeded anew, then whoever follows the state is told. */
  reset(): void {
    for (const [name, seed] of Object.entries(this.seeds)) this.sections[name] = seed();
    this.resetListeners.forEach((listener) => listener());
    this.save();
  }

  onReset(listener: () => void): void {
    this.resetListeners.push(listener);
  }

  private read(): Record<string, unknown> {
    if (!this.file) return {};
    try {
      return JSON.parse(readFileSync(this.file, 'utf8')) as Record<string, unknown>;
    } catch {
      return {};
    }
  }
}
