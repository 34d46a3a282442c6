import { type NumericText, type Store } from '@crunvo/records';

import { getClosingTime } from '@/utils/storeHours';

const minute = 60_000;

type Kitchen = Pick<Store, 'schedules' | 'timezone' | 'cookTime'>;

/** The first time that a restaurant accepts: the very minute in which an order is ready is too early. */
export const getEarliestPickupTime = ({ cookTime }: Pick<Store, 'cookTime'>, now = new Date()): Date =>
  new Date(now.getTime() + ((Number(cookTime) || 0) + 1) * minute);

/** The last time that it accepts today. Nothing when it doesn't open. */
export function getLatestPickupTime(
  store: Kitchen,
  catalogueId: NumericText,
  now = new Date(),
): Date | undefined {
  const closing = getClosingTime(store, catalogueId, now);
  return closing && new Date(closing.getTime() - minute);
}

/** Whether the kitchen can still cook an order before it closes for today. */
export function canPickUpToday(store: Kitchen, catalogueId: NumericText, now = new Date()): boolean {
  const closing = getClosingTime(store, catalogueId, now);
  return closing !== undefined && getEarliestPickupTime(store, now) < closing;
}

/**
 * The moment that a customer means who picks an hour and a minute: what is over today lies after midnight,
 * if the kitchen is still at work then.
 */
export function getPickupTime(picked: Date, latest: Date | undefined, now = new Date()): Date {
  const [today, tomorrow] = [0, 1].map(
    (daysAhead) =>
      new Date(
        now.getFullYear(),
        now.getMonth(),
        now.getDate() + daysAhead,
        picked.getHours(),
        picked.getMinutes(),
      ),
  ) as [Date, Date];
  return latest && today < now && tomorrow <= latest ? tomorrow : today;
}
