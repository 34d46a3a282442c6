/*
 * Defers importing the database module until a follow runs, handing refusals back to `follow`.
 */
import { follow } from '../firebase/follow';

export const followValue = <T>(path: string, listener: (value: T | undefined) => void): (() => void) =>
  follow(async (onRefused) => (await import('../firebase/databases')).followValue(path, listener, onRefused));
