/*
 * Checks the date ranges behind the history's filter at two fixed moments, one mid-month and one
 * late on a 31st.
 */
import dayjs from 'dayjs';

import { getDateFilterHelper, getOrderHistoryStartEndDateHelper } from './filters';

/**
 * Gives the same moment to both helpers, so no result hangs on the real clock. Each range reads as
 * start, then end, the order in which the helper builds its object.
 */
const readRanges = (now: string) =>
  getDateFilterHelper(dayjs(now)).map((choice) =>
    Object.values(getOrderHistoryStartEndDateHelper(choice, dayjs(now))).join(' '),
  );

// Ranges stand in the order of the choices: 15 days, one month, six months, then three years.
test.each([
  [
    'the present year ends today, earlier ones on their last day',
    '2026-03-17T12:00:00',
    [
      '2026-03-02 2026-03-17',
      '2026-02-17 2026-03-17',
      '2025-09-17 2026-03-17',
      '2026-01-01 2026-03-17',
      '2025-01-01 2025-12-31',
      '2024-01-01 2024-12-31',
    ],
  ],
  [
    'a month back from a day that the earlier month lacks is its last one',
    '2026-03-31T23:30:00',
    [
      '2026-03-16 2026-03-31',
      '2026-02-28 2026-03-31',
      '2025-09-30 2026-03-31',
      '2026-01-01 2026-03-31',
      '2025-01-01 2025-12-31',
      '2024-01-01 2024-12-31',
    ],
  ],
])('%s', (_name, now, ranges) => expect(readRanges(now)).toEqual(ranges));
