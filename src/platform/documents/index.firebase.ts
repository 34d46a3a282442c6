/*
 * Serves documents from the Firebase databases module, which is imported at the first call and
 * reused from then on. Reads and writes wait for that import; the two functions that must give
 * their end function at once leave the waiting to `follow`.
 */
import { follow } from '../firebase/follow';

const load = () => import('../firebase/databases');

export const followDocument = <T>(path: string, listener: (data: T | undefined) => void): (() => void) =>
  follow(async (onRefused) => (await load()).followDocument(path, listener, onRefused));

export const readDocument = async <T>(path: string): Promise<T | undefined> =>
  (await load()).readDocument(path);

export const deleteDocument = async (path: string): Promise<void> => (await load()).deleteDocument(path);

export const changeDocument = async <T extends object>(
  path: string,
  change: (current: T | undefined) => T | undefined | Promise<T | undefined>,
): Promise<T | undefined> => (await load()).changeDocument(path, change);

export const onConnected = (listener: () => void): (() => void) =>
  follow(async () => (await load()).onConnected(listener));
