import { type NumericText, scheduleDays, type StoreSchedule } from '@crunvo/records';

/** Dates count the days of a week from Sunday, schedules from Monday. */
const nameOf = (weekday: number) => scheduleDays[(weekday + 6) % 7];
const dayLength = 24 * 60 * 60;

/** Minutes east of Greenwich in "GMT-05:00". */
function minutesOf(timezone: string): number {
  const [, sign, hours, minutes] = /([+-])(\d\d):(\d\d)$/.exec(timezone) ?? [];
  return (sign === '-' ? -1 : 1) * (Number(hours ?? 0) * 60 + Number(minutes ?? 0));
}

/**
 * Whether a restaurant's hours include a moment. Hours that run past midnight belong to the day on which they
 * begin. Without a service, the hours of any one count.
 */
export function isWithinHours(
  { schedules, timezone }: { schedules: StoreSchedule[]; timezone: string },
  catalogueId: NumericText | undefined,
  at: Date,
): boolean {
  const wallClock = new Date(at.getTime() + minutesOf(timezone) * 60_000);
  const today = wallClock.getUTCDay();
  const seconds = wallClock.getUTCHours() * 3600 + wallClock.getUTCMinutes() * 60 + wallClock.getUTCSeconds();
  return schedules.some((entry) => {
    if (catalogueId !== undefined && entry.catalogueId !== catalogueId) return false;
    const covers = (moment: number) => entry.from <= moment && moment < entry.to;
    return (
      (entry.day === nameOf(today) && covers(seconds)) ||
      (entry.day === nameOf(today - 1) && covers(seconds + dayLength))
    );
  });
}
