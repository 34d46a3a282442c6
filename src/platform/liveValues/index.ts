import { follow } from '../documents/liveConnection';

/**
 * Follows a tree of values that the back end writes: told at once, on every change in it, and again after a
 * lost connection; undefined when nothing is there. Gives the function that ends it.
 */
export const followValue = <T>(path: string, listener: (value: T | undefined) => void): (() => void) =>
  follow('value', path, (value) => listener(value as T | undefined));
