import {
  type IsoDate,
  type NumericText,
  type ScheduleDay,
  type Store,
  type StoreSchedule,
} from '@crunvo/records';
import dayjs from 'dayjs';

import { language, t } from '@/i18n';

export interface WeekDay {
  es: string;
  en: string;
  dayOfWeek: number;
}

export const weekDays: Record<ScheduleDay, WeekDay> = {
  SUNDAY: { es: 'Domingo', en: 'Sunday', dayOfWeek: 0 },
  MONDAY: { es: 'Lunes', en: 'Monday', dayOfWeek: 1 },
  TUESDAY: { es: 'Martes', en: 'Tuesday', dayOfWeek: 2 },
  WEDNESDAY: { es: 'Miércoles', en: 'Wednesday', dayOfWeek: 3 },
  THURSDAY: { es: 'Jueves', en: 'Thursday', dayOfWeek: 4 },
  FRIDAY: { es: 'Viernes', en: 'Friday', dayOfWeek: 5 },
  SATURDAY: { es: 'Sábado', en: 'Saturday', dayOfWeek: 6 },
  SPECIAL: { es: 'Especial', en: 'Special', dayOfWeek: 7 },
};

/** The week day with a number. The back end's texts count Sunday as "7". */
export const getWeekDayUtility = (day: number | string): WeekDay | undefined => {
  const dayOfWeek = day === '7' ? '0' : String(day);
  return Object.values(weekDays).find((weekDay) => String(weekDay.dayOfWeek) === dayOfWeek);
};

/** The opening hours of one service, Sunday first. */
export const sortScheduleUtility = (schedules: StoreSchedule[], catalogueId: NumericText): StoreSchedule[] =>
  schedules
    .filter((schedule) => schedule.catalogueId === catalogueId)
    .sort((a, b) => weekDays[a.day].dayOfWeek - weekDays[b.day].dayOfWeek);

const minute = 60_000;
const day = 24 * 60 * minute;

/** How far a restaurant's clock is ahead of UTC; without a time zone, as far as the customer's own. */
function getOffset(timezone: string | undefined, now: Date): number {
  const [, sign, hours, minutes] = timezone?.slice(3).match(/^([+-])(\d\d):(\d\d)$/) ?? [];
  if (!sign) return -now.getTimezoneOffset() * minute;
  return Number(`${sign}1`) * (Number(hours) * 60 + Number(minutes)) * minute;
}

/** One opening, between two moments that are the same in every time zone. */
interface Opening {
  /** Counted in the restaurant's days: 0 is today. */
  daysAhead: number;
  from: number;
  to: number;
}

/** A service's openings in their order: yesterday's, which may last past midnight, to the end of the week's. */
function getOpenings(
  schedules: StoreSchedule[],
  catalogueId: NumericText,
  timezone: string | undefined,
  now: Date,
): Opening[] {
  const offset = getOffset(timezone, now);
  const dayOfStore = Math.floor((now.getTime() + offset) / day);
  const midnight = dayOfStore * day - offset;
  const today = new Date(dayOfStore * day).getUTCDay();

  return sortScheduleUtility(schedules, catalogueId)
    .flatMap(({ day: name, from, to }) => {
      const distance = weekDays[name].dayOfWeek - today;
      // On a Sunday, Saturday is both yesterday and the end of the week.
      const isYesterday = distance === -1 || (today === 0 && name === 'SATURDAY');
      const days = [...(isYesterday ? [-1] : []), ...(distance >= 0 ? [distance] : [])];
      return days.map((daysAhead) => {
        const start = midnight + daysAhead * day;
        return { daysAhead, from: start + from * 1000, to: start + to * 1000 };
      });
    })
    .sort((a, b) => a.from - b.from);
}

const toClockTime = (moment: number | undefined) =>
  moment === undefined ? undefined : dayjs(moment).format('HH:mm');

/** When a restaurant opens next, or closes next, on the customer's clock. Nothing when that isn't this week. */
export function getNextTimeUtility(
  schedules: StoreSchedule[],
  catalogueId: NumericText,
  isFrom = true,
  timezone?: string,
  now = new Date(),
): string | undefined {
  const moments = getOpenings(schedules, catalogueId, timezone, now).map(({ from, to }) =>
    isFrom ? from : to,
  );
  return toClockTime(moments.find((moment) => moment > now.getTime()));
}

type Hours = Pick<Store, 'schedules' | 'timezone'>;

/** When the kitchen stops for today, which may be after midnight. Nothing when it is closed all day. */
export function getClosingTime(
  { schedules, timezone }: Hours,
  catalogueId: NumericText,
  now = new Date(),
): Date | undefined {
  const closings = getOpenings(schedules, catalogueId, timezone, now)
    .filter(({ daysAhead, to }) => daysAhead === 0 || (daysAhead < 0 && to > now.getTime()))
    .map(({ to }) => to);
  return closings.length ? new Date(Math.max(...closings)) : undefined;
}

/**
 * When a restaurant that was read at a moment has to be read again. One that is open goes by its hours; one that is closed
 * may open at any minute, whatever they say. Back ends have clocks of their own.
 */
export function getNextReading(
  { isOpen, schedules = [], timezone }: Pick<Store, 'isOpen'> & Partial<Hours>,
  catalogueId: NumericText,
  readAt: Date,
): number {
  const time = readAt.getTime();
  const openings = isOpen ? getOpenings(schedules, catalogueId, timezone, readAt) : [];
  const underWay = openings.find(({ from, to }) => from <= time && time < to);
  return (underWay?.to ?? time) + minute;
}

/** When a restaurant opens first today, or closes for good, on the customer's clock. */
export function getCurrentStoreScheduleUtility(
  schedules: StoreSchedule[],
  catalogueId: NumericText,
  isFrom = true,
  timezone?: string,
  now = new Date(),
): string | undefined {
  if (!isFrom)
    return toClockTime(getClosingTime({ schedules, timezone: timezone ?? '' }, catalogueId, now)?.getTime());
  const openings = getOpenings(schedules, catalogueId, timezone, now);
  return toClockTime(openings.find(({ daysAhead }) => daysAhead === 0)?.from);
}

const getReadyTime = ({ cookTime }: Pick<Store, 'cookTime'>, now: Date) =>
  now.getTime() + Number(cookTime) * minute;

/** Whether the kitchen is at work at the pick-up time; without one, as soon as the order can be ready. */
export function isPickupTimeBeforeClosingStore(
  store: Hours & Pick<Store, 'cookTime'>,
  catalogueId: NumericText,
  pickupTime?: IsoDate,
  now = new Date(),
): boolean {
  const time = pickupTime ? Date.parse(pickupTime) : getReadyTime(store, now);
  // A time is chosen for today. What is ready as soon as possible may be so on the next day.
  const firstDay = pickupTime ? now : new Date(time);
  return getOpenings(store.schedules, catalogueId, store.timezone, firstDay).some(
    ({ daysAhead, from, to }) => daysAhead <= 0 && from <= time && time < to,
  );
}

/** Whether the order can be ready by then. The very minute in which it would be is too early. */
export function isPickupTimeAfterMinimumTime(
  store: Pick<Store, 'cookTime'>,
  pickupTime?: IsoDate,
  now = new Date(),
): boolean {
  const ready = getReadyTime(store, now);
  const time = pickupTime ? Date.parse(pickupTime) : ready + minute;
  return Math.floor(time / minute) > Math.floor(ready / minute);
}

export const isValidPickupTime = (
  store: Hours & Pick<Store, 'cookTime'>,
  catalogueId: NumericText,
  pickupTime?: IsoDate,
  now = new Date(),
): boolean =>
  isPickupTimeAfterMinimumTime(store, pickupTime, now) &&
  isPickupTimeBeforeClosingStore(store, catalogueId, pickupTime, now);

/** Hours past midnight go on counting: 25:00. */
export const transformSecondsToHoursUtility = (seconds: number): string =>
  `${Math.floor(seconds / 3600)}:${String(Math.floor(seconds / 60) % 60).padStart(2, '0')}`;

interface HoursOfDay {
  infoDays: WeekDay;
  hours: string;
}

/** The days of a week, beginning with today. */
export const orderSchedulesUtility = (rows: HoursOfDay[], now = new Date()): HoursOfDay[] => {
  const getDaysAhead = ({ infoDays }: HoursOfDay) => (infoDays.dayOfWeek - now.getDay() + 7) % 7;
  return [...rows].sort((a, b) => getDaysAhead(a) - getDaysAhead(b));
};

const getHoursOfDay = (openings: StoreSchedule[]) =>
  openings
    .map(({ from, to }) => `${transformSecondsToHoursUtility(from)} - ${transformSecondsToHoursUtility(to)}`)
    .join(', ') || t('common.closed');

/** The opening hours of the next seven days. */
export function sortScheduleUtilityPickUpStore(
  schedules: StoreSchedule[] | undefined,
  catalogueId: NumericText,
  now = new Date(),
): { day: string; hours: string }[] | undefined {
  if (!schedules) return undefined;
  const openings = sortScheduleUtility(schedules, catalogueId);
  const { SPECIAL: _special, ...days } = weekDays;
  const rows = Object.entries(days).map(([name, infoDays]) => ({
    infoDays,
    hours: getHoursOfDay(openings.filter((opening) => opening.day === name)),
  }));
  return orderSchedulesUtility(rows, now).map(({ infoDays, hours }, daysAhead) => ({
    day: [t('stores.today'), t('stores.tomorrow')][daysAhead] ?? infoDays[language],
    hours,
  }));
}
