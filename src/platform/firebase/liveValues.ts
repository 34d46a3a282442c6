import { type FirebaseError } from 'firebase/app';
import { getDatabase, goOnline, onValue, ref } from 'firebase/database';

import { firebaseApp } from './app';
import { type OnRefused } from './follow';

/** Left to itself, Google's library lets up to five minutes pass between two tries. */
const longestPauseMs = 6000;

type Listener = (wasAway: boolean) => void;

const database = getDatabase(firebaseApp);

const listeners = new Set<Listener>();
let tries: ReturnType<typeof setInterval> | undefined;
let wasAway = false;

onValue(ref(database, '.info/connected'), (found) => {
  clearInterval(tries);
  if (found.val() === true) {
    listeners.forEach((listener) => listener(wasAway));
    wasAway = false;
  } else {
    tries = setInterval(() => {
      wasAway = true;
      goOnline(database);
    }, longestPauseMs);
  }
});

/**
 * Tells whenever Google can be reached, for the first time or again, and whether that took long. Gives the function
 * that ends it.
 */
export function onConnected(listener: Listener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** `exportVal` leaves records as they are; `val` makes lists of those whose keys are small numbers, as of our orders. */
export const followValue = <T>(
  path: string,
  listener: (value: T | undefined) => void,
  onRefused: OnRefused,
): (() => void) =>
  onValue(
    ref(database, path),
    (found) => listener((found.exportVal() ?? undefined) as T | undefined),
    (error) => onRefused(path, (error as FirebaseError).code),
  );
