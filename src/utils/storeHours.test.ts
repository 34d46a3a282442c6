/*
 * Checks the opening hours against fixed moments instead of the running clock. Cases with a time
 * zone put the restaurant at UTC-05:00 and build their moments with the same offset, so they hold
 * wherever the tests run. The cases about a week leave the zone out, so restaurant and customer
 * share one clock.
 */
import { type ScheduleDay, type StoreSchedule } from '@crunvo/records';
import dayjs from 'dayjs';

import {
  getClosingTime,
  getCurrentStoreScheduleUtility,
  getNextReading,
  getNextTimeUtility,
  getWeekDayUtility,
  isValidPickupTime,
  sortScheduleUtilityPickUpStore,
} from './storeHours';

const hour = 3600;
/**
 * Takes hours and stores seconds since the midnight that begins the day. A closing at 25 becomes
 * 90000, which is 01:00 on the next day but still belongs to this one.
 */
const opens = (day: ScheduleDay, from: number, to: number, catalogueId = '3'): StoreSchedule => ({
  day,
  from: from * hour,
  to: to * hour,
  catalogueId,
});

/** Thursday, 5 March 2026, in a restaurant in Quito. The customer's phone may be anywhere. */
const at = (time: string, day = '05') => new Date(`2026-03-${day}T${time}-05:00`);

const late = [opens('WEDNESDAY', 11, 25), opens('THURSDAY', 11, 25)];
const midnight = [opens('THURSDAY', 11, 24)];
const always = [opens('THURSDAY', 0, 24), opens('FRIDAY', 0, 24)];
/**
 * The opening of service 1 spans the lunch break and ends later than the others. If services were
 * mixed up, 16:00 would be accepted and closing would move from 22:00 to 23:00.
 */
const split = [opens('THURSDAY', 11, 15), opens('THURSDAY', 18, 22), opens('THURSDAY', 8, 23, '1')];

// Cooking takes 15 minutes in every case. An order at 12:00:20 is ready at 12:15:20, so 12:15:40
// falls in the same minute and is refused, while 12:16:00 passes. Without a pick-up time, 21:40
// gives 21:55, before closing at 22:00, but 21:50 gives 22:05.
test.each([
  ['a restaurant open past midnight still takes orders at 23:50', late, '23:50:00', at('00:20', '06'), true],
  ['it has no food after it has closed', late, '23:50:00', at('01:00', '06'), false],
  ['half an hour after midnight, yesterday’s kitchen is still at work', late, '00:30:00', at('00:50'), true],
  ['a restaurant that closes at midnight takes orders at noon', midnight, '12:00:00', at('23:59'), true],
  ['the second opening of a day counts', split, '14:00:00', at('19:00'), true],
  ['a lunch break refuses what falls into it', split, '14:00:00', at('16:00'), false],
  ['the minute in which the food would be ready is too early', split, '12:00:20', at('12:15:40'), false],
  ['a minute later is fine', split, '12:00:20', at('12:16:00'), true],
  ['nobody picks up tomorrow', [...midnight, opens('FRIDAY', 11, 22)], '12:00:00', at('12:00', '06'), false],
  ['as soon as possible is fine while the kitchen is at work', split, '21:40:00', undefined, true],
  ['a kitchen that never closes takes orders just before midnight', always, '23:50:00', undefined, true],
  ['as soon as possible is too late shortly before closing', split, '21:50:00', undefined, false],
])('%s', (_name, schedules, now, pickupTime, expected) => {
  const store = { schedules, timezone: 'UTC-05:00', cookTime: '15' };
  expect(isValidPickupTime(store, '3', pickupTime?.toISOString(), at(now))).toBe(expected);
});

test('closing is a moment: of the last opening, also after midnight', () => {
  const store = (schedules: StoreSchedule[]) => ({ schedules, timezone: 'UTC-05:00' });
  expect(getClosingTime(store(split), '3', at('12:00'))).toEqual(at('22:00'));
  expect(getClosingTime(store(late), '3', at('12:00'))).toEqual(at('01:00', '06'));
  expect(getClosingTime(store(late), '3', at('12:00', '06'))).toBeUndefined();
});

// At 23:50 the opening under way ends at 01:00, and one minute is added. At 01:30 Wednesday's
// opening is over, so only the minute counts.
test.each([
  ['an open restaurant is read again when it has closed', true, '23:50', at('01:01', '06')],
  ['one that is open beyond its hours, a minute later', true, '01:30', at('01:31')],
  ['a closed one too, whatever its hours say', false, '12:00', at('12:01')],
])('%s', (_name, isOpen, readAt, expected) => {
  const store = { isOpen, schedules: late, timezone: 'UTC-05:00' };
  expect(getNextReading(store, '3', at(readAt))).toBe(expected.getTime());
});

/** On the customer's own clock, where no time zone is given. 2 March 2026 is a Monday. */
const local = (day: number, time: number) => new Date(2026, 2, day, time);
const week = [opens('MONDAY', 11, 22), opens('TUESDAY', 10, 21), opens('SATURDAY', 11, 25)];

// On Saturday at 23:00 Monday's opening is not considered, as the search stops at the end of the
// week. On Sunday at 00:00 Saturday counts as yesterday, so its closing at 25:00 is found as
// 01:00.
test.each([
  ['before opening', local(2, 10), true, '11:00'],
  ['after closing it is tomorrow’s', local(2, 23), true, '10:00'],
  ['on a day off it is the next day’s', local(4, 12), true, '11:00'],
  ['after the last closing of the week there is none', local(7, 23), true, undefined],
  ['an open restaurant closes today', local(2, 12), false, '22:00'],
  ['an open restaurant closes after midnight', local(8, 0), false, '01:00'],
])('the next time that is shown: %s', (_name, now, isFrom, expected) => {
  expect(getNextTimeUtility(week, '3', isFrom, undefined, now)).toBe(expected);
});

test('times are shown on the customer’s clock', () => {
  const shown = getCurrentStoreScheduleUtility(split, '3', true, 'UTC-05:00', at('09:00'));
  // The expected text is formatted in the zone of the machine, as the function does it; a literal
  // 11:00 would hold only at UTC-05:00.
  expect(shown).toBe(dayjs(at('11:00')).format('HH:mm'));
});

test.each([
  ['7', 'Sunday'],
  [7, 'Special'],
  ['1', 'Monday'],
  ['', undefined],
])('the day that the back end calls %j is %s', (day, name) => {
  expect(getWeekDayUtility(day)?.en).toBe(name);
});

test('the opening hours begin today and leave no day out', () => {
  // Wednesday is passed last but must come first, since rows are ordered by their distance from
  // today.
  const rows = sortScheduleUtilityPickUpStore([...week, opens('WEDNESDAY', 11, 15)], '3', local(4, 12));
  expect(rows?.map(({ day, hours }) => `${day} ${hours}`)).toEqual([
    'Today 11:00 - 15:00',
    'Tomorrow Closed',
    'Friday Closed',
    'Saturday 11:00 - 25:00',
    'Sunday Closed',
    'Monday 11:00 - 22:00',
    'Tuesday 10:00 - 21:00',
  ]);
});
