import { type Section, type Store } from '../store';
import { Followers } from './followers';

type Branch = Record<string, unknown>;

const isBranch = (value: unknown): value is Branch => typeof value === 'object' && value !== null;

const isSameOrInside = (path: string, outer: string) => path === outer || path.startsWith(`${outer}/`);

/**
 * One tree of values that the back end writes and phones follow, like the current step of each order. Who
 * follows a path is told of every change at, below or above it. A branch without values does not exist.
 */
export class LiveValues {
  private readonly section: Section<Branch>;
  private readonly followers = new Followers();

  constructor(private readonly store: Store) {
    this.section = store.section('liveValues', () => ({}));
    store.onReset(() => this.followers.tell());
  }

  read<T>(path: string): T | undefined {
    let value: unknown = this.section.value;
    for (const name of path.split('/')) {
      if (!isBranch(value) || !Object.hasOwn(value, name)) return undefined;
      value = value[name];
    }
    return structuredClone(value) as T;
  }

  write(path: string, value: unknown): void {
    place(this.section.value, path.split('/'), value);
    this.store.save();
    this.followers.tell((followed) => isSameOrInside(followed, path) || isSameOrInside(path, followed));
  }

  delete(path: string): void {
    this.write(path, undefined);
  }

  follow<T>(path: string, listener: (value: T | undefined) => void): () => void {
    return this.followers.add(path, () => listener(this.read<T>(path)));
  }
}

function place(branch: Branch, [name = '', ...rest]: string[], value: unknown): void {
  if (rest.length === 0) {
    if (value === undefined) delete branch[name];
    else branch[name] = JSON.parse(JSON.stringify(value));
    return;
  }
  const next = isBranch(branch[name]) ? branch[name] : {};
  place(next, rest, value);
  if (Object.keys(next).length > 0) branch[name] = next;
  else delete branch[name];
}
