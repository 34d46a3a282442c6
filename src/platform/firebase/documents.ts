import {
  connectFirestoreEmulator,
  disableNetwork,
  doc,
  type DocumentReference,
  type DocumentSnapshot,
  enableNetwork,
  type FirestoreError,
  initializeFirestore,
  onSnapshot,
  runTransaction,
  setLogLevel,
  type Transaction,
} from 'firebase/firestore';

import { settings } from '@/config/settings';

import { getIdToken } from '../identity';
import { firebaseApp } from './app';
import { type OnRefused } from './follow';
import { onConnected } from './liveValues';
import { tellRefusal } from './refusals';

// Whoever asks is told what fails; an outage needs no words on the console.
setLogLevel('silent');
const database = initializeFirestore(firebaseApp, {});
const [emulator, port] = settings.FIRESTORE_EMULATOR_HOST.split(':');
if (emulator) connectFirestoreEmulator(database, emulator, Number(port));

// After an outage Firestore's pauses are longer than anybody waits: it begins anew with the live values.
onConnected((wasAway) => {
  if (wasAway) void disableNetwork(database).then(() => enableNetwork(database));
});

const mostAttempts = 10;
/** How Firestore says that somebody else wrote in between. */
const outrun = ['aborted', 'already-exists', 'failed-precondition'];
/** How it says no to an app that may not ask, or asks for a database that isn't there. */
const refused = ['not-found', 'permission-denied', 'unauthenticated'];

const dataOf = <T>(found: DocumentSnapshot) => found.data() as T | undefined;

/** Firestore refuses members that are `undefined`; our own back end never hears of them. */
const withoutGaps = (data: object): object => JSON.parse(JSON.stringify(data)) as object;

export const followDocument = <T>(
  path: string,
  listener: (data: T | undefined) => void,
  onRefused: OnRefused,
): (() => void) =>
  onSnapshot(
    doc(database, path),
    (found) => {
      // Without a network, "not there" means "not known".
      if (found.exists() || !found.metadata.fromCache) listener(dataOf(found));
      // Firestore keeps to itself why it has heard nothing. Whoever asks is told, and so is the console.
      else readDocument(path).catch(() => {});
    },
    ({ code }) => onRefused(path, code),
  );

/**
 * Asks Firestore itself, and at once: outside of a transaction it would read from what it has heard so far, and wait
 * with a write until there is a network. Its own repetitions come after pauses that a customer would feel.
 */
async function transact<T>(
  path: string,
  step: (transaction: Transaction, place: DocumentReference) => Promise<T>,
): Promise<T> {
  const place = doc(database, path);
  // When there is no token, its own error says more than Firestore's.
  await getIdToken();
  for (let attempt = 1; ; attempt += 1) {
    try {
      return await runTransaction(database, (transaction) => step(transaction, place), { maxAttempts: 1 });
    } catch (error) {
      const { code = '' } = error as Partial<FirestoreError>;
      if (refused.includes(code)) tellRefusal(path, code);
      if (!outrun.includes(code) || attempt === mostAttempts) throw error;
    }
  }
}

export const readDocument = <T>(path: string): Promise<T | undefined> =>
  transact(path, async (transaction, place) => dataOf<T>(await transaction.get(place)));

export const deleteDocument = (path: string): Promise<void> =>
  transact(path, async (transaction, place) => void transaction.delete(place));

export const changeDocument = <T extends object>(
  path: string,
  change: (current: T | undefined) => T | undefined | Promise<T | undefined>,
): Promise<T | undefined> =>
  transact(path, async (transaction, place) => {
    const next = await change(dataOf<T>(await transaction.get(place)));
    if (next) transaction.set(place, withoutGaps(next));
    else transaction.delete(place);
    return next;
  });
