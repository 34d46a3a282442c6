/** What travels over the one socket that follows documents and live values. The follower picks the ids. */
export type LiveRequest =
  /** Says who follows. What was refused so far is looked at again. */
  | { type: 'authorize'; token?: string }
  | { type: 'follow'; id: number; kind: LiveKind; path: string }
  | { type: 'unfollow'; id: number };

export type LiveKind = 'document' | 'value';

export type LiveReply =
  /** Sent at once and on every change. Without `data` there is nothing at the path. */
  | { type: 'state'; id: number; data?: unknown }
  | { type: 'refused'; id: number }
  /** Sent now and then, so that a follower notices a connection that died silently. */
  | { type: 'alive' };

/** A document as it is read over HTTP. `version` changes with every write; "none" marks an absent document. */
export interface VersionedDocument {
  version: string;
  data?: unknown;
}
