/*
 * Checks when a card expires, either in two fields or in one "MM/YY" field. Both forms share the
 * same month and year checks, which compare with the device's current date, and each check looks
 * at the other half as well.
 */
import { string, type TestContext } from 'yup';

import { getDateFromExpirationDateCard } from '@/utils/cards';

import { validationMessages } from './validationMessages';

const { required, month: monthMessage, year: yearMessage } = validationMessages;

/** Asked at each check: the app may stay open across the end of a month. */
export const currentYear = () => new Date().getFullYear();
/**
 * `getMonth` counts from 0, cards count from 1.
 */
export const currentMonth = () => new Date().getMonth() + 1;

/**
 * Counted in calendar years: in 2031 a card may end in 41, but not in 42.
 */
const longestValidity = 10;

const isMonth = (month: number) => month >= 1 && month <= 12;
const toYear = (text: string) => Number(text) + 2000;

/**
 * Without a year only the range 1 to 12 is checked, so the month isn't blamed before the year is
 * typed. In May 2031, "04" passes alone and fails beside "31".
 */
function isMonthValid(month = '', year = ''): boolean {
  if (!month) return false;
  if (!year) return isMonth(Number(month));
  const earliest = toYear(year) === currentYear() ? currentMonth() : 1;
  return toYear(year) >= currentYear() && isMonth(Number(month)) && Number(month) >= earliest;
}

/**
 * In the current year a missing month counts as 0 and fails. A missing year becomes 2000, which is
 * long past.
 */
function isYearValid(year = '', month = ''): boolean {
  const years = toYear(year) - currentYear();
  return years === 0 ? Number(month) >= currentMonth() : years > 0 && years <= longestValidity;
}

const sibling = (context: TestContext, name: string): string | undefined => context.parent[name];

export const expirationMonthRules = string()
  .required(required)
  .test('month', monthMessage, (month, form) => isMonthValid(month, sibling(form, 'expirationYear')));

export const expirationYearRules = string()
  .required(required)
  .test('year', yearMessage, (year, form) => isYearValid(year, sibling(form, 'expirationMonth')));

/** "MM/YY" in one field. */
export const cardExpirationDateRules = string()
  .required(required)
  .test('month', monthMessage, (date) => {
    const { month, year } = getDateFromExpirationDateCard(date);
    return isMonthValid(month, year);
  })
  .test('year', yearMessage, (date) => {
    const { month, year } = getDateFromExpirationDateCard(date);
    return isYearValid(year, month);
  });
