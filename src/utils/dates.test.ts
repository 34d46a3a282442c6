/*
 * Checks how order days are written and how cart lines are sorted, with the device language
 * supplied by a mock.
 */
import { getFormatDayNameAndDateUtility, sortByProductDate } from './dates';

jest.mock('expo-localization', () => ({ getLocales: jest.fn() }));
const { getLocales } = jest.requireMock<{ getLocales: jest.Mock }>('expo-localization');
beforeEach(() => getLocales.mockReturnValue([{ languageTag: 'en-US' }]));

// French is not loaded into dayjs, so the Spanish set just before it remains.
test.each([
  ['es', 'lun. 05/01/26'],
  ['en', 'Mon 05/01/26'],
  ['fr', 'lun. 05/01/26'],
])('the day of an order is read in %s', (languageTag, text) => {
  getLocales.mockReturnValue([{ languageTag }]);
  expect(getFormatDayNameAndDateUtility('05 Jan 2026')).toBe(text);
});

test('a day that can not be read is shown as it came', () => {
  expect(getFormatDayNameAndDateUtility('2026-01-05')).toBe('2026-01-05');
});

test('cart lines stand in the order in which they were added', () => {
  const addedAt = (time: string) => ({ createdAt: `2026-01-05T${time}Z` });
  const [first, second, third] = [addedAt('09:59:59.500'), addedAt('10:00:01'), addedAt('10:00:02')];
  // The half second shows that milliseconds count too.
  expect([third, first, second].sort(sortByProductDate)).toEqual([first, second, third]);
  // An empty date makes the difference NaN, which becomes 0, a tie.
  expect(sortByProductDate({ createdAt: '' }, first)).toBe(0);
});
