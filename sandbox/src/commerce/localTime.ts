const dayLength = 24 * 60 * 60 * 1000;

const read = (at: Date, timeZone: string, options: Intl.DateTimeFormatOptions) => {
  const parts = new Intl.DateTimeFormat('en-US', { timeZone, ...options }).formatToParts(at);
  return (type: Intl.DateTimeFormatPartTypes) => parts.find((part) => part.type === type)?.value ?? '';
};

/** The day on a calendar there: "2026-12-22". */
export function dayAt(timeZone: string, at = new Date()): string {
  const part = read(at, timeZone, { year: 'numeric', month: '2-digit', day: '2-digit' });
  return `${part('year')}-${part('month')}-${part('day')}`;
}

/** The day as orders name it, with an English month: "22 Dec 2026". */
export function longDayAt(timeZone: string, at: Date): string {
  const part = read(at, timeZone, { year: 'numeric', month: 'short', day: '2-digit' });
  return `${part('day')} ${part('month')} ${part('year')}`;
}

/** What a clock of twelve hours shows there: "07:45 pm". */
export function clockAt(timeZone: string, at: Date): string {
  const part = read(at, timeZone, { hour: '2-digit', minute: '2-digit', hour12: true });
  return `${part('hour')}:${part('minute')} ${part('dayPeriod').toLowerCase()}`;
}

/** How far clocks there are from Greenwich: "GMT-05:00". Chile's change with the season. */
export const offsetOf = (timeZone: string, at: Date): string =>
  read(at, timeZone, { timeZoneName: 'longOffset' })('timeZoneName');

/** 0 on Sunday. */
export const weekdayAt = (timeZone: string, at = new Date()): number =>
  new Date(`${dayAt(timeZone, at)}T00:00:00Z`).getUTCDay();

/** The moment at which a clock there shows "2026-12-22 19:45:00"; not a valid date for any other text. */
export function momentOf(timeZone: string, clock: string): Date {
  const [day, time] = clock.split(' ');
  const offset = (at: Date) => offsetOf(timeZone, at).replace('GMT', '') || 'Z';
  const roughly = new Date(`${day}T${time}Z`);
  return Number.isNaN(roughly.getTime()) ? roughly : new Date(`${day}T${time}${offset(roughly)}`);
}

/** When the day ends there that lies so many days ahead. */
export const endOfDay = (timeZone: string, daysAhead: number, now = new Date()): Date =>
  momentOf(timeZone, `${dayAt(timeZone, new Date(now.getTime() + daysAhead * dayLength))} 23:59:59`);
