/*
 * Checks the grouping of notices with three dates built around one late evening, so that the order
 * of days, the order within a day and a date written with an offset are tested together.
 */
import { type Notification } from '@crunvo/records';
import dayjs from 'dayjs';

import { getNotificationsByDateHelper } from './inbox';

test('notices stand under the day of the customer’s own clock, the newest first, and the list stays as it was', () => {
  const late = dayjs('2026-03-17T23:30:00');
  const dates = [
    late.startOf('day').toISOString(),
    // The same evening, as somebody writes it whose day has already changed.
    late.toDate().toISOString().replace('Z', '+00:00'),
    late.add(2, 'days').toISOString(),
  ];
  const notifications = dates.map((creationDate, id) => ({ id, creationDate }) as Notification);
  // Frozen, because a sort in place would then throw.
  const days = getNotificationsByDateHelper(Object.freeze(notifications) as Notification[]);
  expect(days.map(({ day, notifications: ofDay }) => [day, ...ofDay.map(({ id }) => id)])).toEqual([
    ['2026-03-19', 2],
    ['2026-03-17', 1, 0],
  ]);
});
