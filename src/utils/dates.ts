import { type CartProduct, type IsoDate } from '@crunvo/records';
import dayjs, { type Dayjs } from 'dayjs';
import 'dayjs/locale/es';
import customParseFormat from 'dayjs/plugin/customParseFormat';

import { getSanitizedLocaleUtility } from './texts';

dayjs.extend(customParseFormat);

/** Older dates first. What is no date stays where it is. */
export const sortByDate = (a: IsoDate | Date, b: IsoDate | Date): number =>
  Math.sign(new Date(a).getTime() - new Date(b).getTime()) || 0;

/** Cart lines in the order in which they were added. */
export const sortByProductDate = (
  a: Pick<CartProduct, 'createdAt'>,
  b: Pick<CartProduct, 'createdAt'>,
): number => sortByDate(a.createdAt, b.createdAt);

/** Dates are in Spanish where the customer's language is not at hand, as all texts are. */
const inOwnLanguage = (day: Dayjs): Dayjs => day.locale('es').locale(getSanitizedLocaleUtility());

/** "05 enero" */
export const getFormatDayAndMonth = (date: IsoDate): string => inOwnLanguage(dayjs(date)).format('DD MMMM');

/** The back end's "05 Jan 2026" as the customer reads it: "lun. 05/01/26". Another form is shown as it came. */
export function getFormatDayNameAndDateUtility(orderDate: string): string {
  const day = inOwnLanguage(dayjs(orderDate, 'DD MMM YYYY', 'en'));
  return day.isValid() ? day.format('ddd DD/MM/YY') : orderDate;
}

/** The time on the customer's clock, without a word about its zone. */
export const getCurrentDateFormatted = (format = 'YYYY-MM-DDTHH:mm:ss'): string => dayjs().format(format);

const isWholeDay = (date: IsoDate) => /^\d{4}-\d\d-\d\d$/.test(date);

/** Whether an end date has passed. A date without a time lasts to the end of that day, where the customer is. */
export const hasEnded = (end: IsoDate, now = new Date()): boolean =>
  !(isWholeDay(end) ? dayjs(end).endOf('day') : dayjs(end)).isAfter(now);
