export const removeDuplicatesUtility = <T>(list: T[]): T[] => [...new Set(list)];

/** Whether two records would be sent alike. The same fields in another order count as a difference. */
export const compareObjectsUtility = (first: unknown, second: unknown): boolean =>
  JSON.stringify(first) === JSON.stringify(second);

/** Stands in for a callback that nobody gave. */
export const defaultFunction = (): void => {};
