export const removeDuplicatesUtility = <T>(list: T[]): T[] => [...new Set(list)];

/** Whether two records would be sent alike. The same fields in another order count as a difference. */
export const compareObjectsUtility = (first: unknown, second: unknown): boolean =>
  JSON.stringify(first) === JSON.stringify(second);

/** Whether every member has a value; 0 and '' are values. */
export const isComplete = <Item extends object>(
  record: Item,
): record is { [Name in keyof Item]: NonNullable<Item[Name]> } =>
  Object.values(record).every((value) => value !== undefined && value !== null);

/** Stands in for a callback that nobody gave. */
export const defaultFunction = (): void => {};
