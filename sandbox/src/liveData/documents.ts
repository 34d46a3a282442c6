import { type VersionedDocument } from '@crunvo/records';
import { randomUUID } from 'node:crypto';

import { buildAppParameters } from '../appParameters/parameters';
import { type Section, type Store } from '../store';
import { Followers } from './followers';

const absent = 'none';

/** What a reader on the other side of the network would get: later changes of the original stay outside. */
const copy = <T>(data: T): T => JSON.parse(JSON.stringify(data)) as T;

/**
 * The document database: records under paths like "shoppingCartByUser/{uid}/1/default". Other modules read
 * and write through here, so that whoever follows a document is told.
 */
export class Documents {
  private readonly section: Section<Record<string, Required<VersionedDocument>>>;
  private readonly followers = new Followers();

  constructor(private readonly store: Store) {
    this.section = store.section('documents', () =>
      Object.fromEntries(
        Object.entries(buildAppParameters()).map(([id, data]) => [
          `appParameters/${id}`,
          { version: randomUUID(), data },
        ]),
      ),
    );
    store.onReset(() => this.followers.tell());
  }

  read<T>(path: string): T | undefined {
    return this.readVersioned(path).data as T | undefined;
  }

  readVersioned(path: string): VersionedDocument {
    const document = this.section.value[path];
    return document ? copy(document) : { version: absent };
  }

  /** The documents directly in a collection, in the order in which they were first written. */
  list<T>(collection: string): { id: string; data: T }[] {
    return Object.entries(this.section.value)
      .map(([path, { data }]) => ({ id: path.slice(collection.length + 1), path, data }))
      .filter(({ id, path }) => path === `${collection}/${id}` && !id.includes('/'))
      .map(({ id, data }) => ({ id, data: copy(data) as T }));
  }

  write(path: string, data: object): void {
    this.section.value[path] = { version: randomUUID(), data: copy(data) };
    this.changed(path);
  }

  delete(path: string): void {
    delete this.section.value[path];
    this.changed(path);
  }

  /** Reads, changes and writes in one step. A change that gives nothing deletes the document. */
  change<T extends object>(path: string, change: (current: T | undefined) => T | undefined): void {
    const next = change(this.read<T>(path));
    if (next) this.write(path, next);
    else this.delete(path);
  }

  follow<T>(path: string, listener: (data: T | undefined) => void): () => void {
    return this.followers.add(path, () => listener(this.read<T>(path)));
  }

  private changed(path: string): void {
    this.store.save();
    this.followers.tell((followed) => followed === path);
  }
}
