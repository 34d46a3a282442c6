/*
 * Offers the choices for narrowing the order history, by service and by time, and turns a time
 * choice into a first and last day. Choices carry only an amount and a unit; the days are worked
 * out when asked for, against the present.
 */
import { type Allocation } from '@crunvo/records';
import dayjs, { type Dayjs } from 'dayjs';

import { type IconName } from '@/components/global/Icon';
import { DELIVERY, PICK_UP } from '@/config/services';
import { t } from '@/i18n';

export interface OrderTypeItem {
  id: string;
  name: string;
  allocation?: Allocation;
  catalogueId?: string;
  icon?: IconName;
}

export interface DateFilterItem {
  id: number;
  name: string;
  /**
   * How many units to go back; 0 with 'year' is the present year.
   */
  amount: number;
  unit: 'day' | 'month' | 'year';
}

/**
 * The first entry is what useChoice starts with, here one that sets no filter.
 */
export const orderTypesHelper = (): [OrderTypeItem, ...OrderTypeItem[]] => [
  { id: '1', name: t('common.all') },
  {
    id: '2',
    name: t('common.delivery'),
    allocation: 'DELIVERY',
    catalogueId: DELIVERY.catalogueId,
    icon: 'delivery',
  },
  // No allocation: what is collected is either taken away or eaten there.
  { id: '3', name: t('common.crunvoExpress'), catalogueId: PICK_UP.catalogueId, icon: 'pickup' },
];

/**
 * Ids mark places, not years: 4 is the current year, whichever that is.
 */
export const getDateFilterHelper = (now = dayjs()): [DateFilterItem, ...DateFilterItem[]] => [
  { id: 1, name: t('profile.ordersHistory.last15Days'), amount: 15, unit: 'day' },
  { id: 2, name: t('profile.ordersHistory.lastMonth'), amount: 1, unit: 'month' },
  { id: 3, name: t('profile.ordersHistory.last6Months'), amount: 6, unit: 'month' },
  { id: 4, name: String(now.year()), amount: 0, unit: 'year' },
  { id: 5, name: String(now.year() - 1), amount: 1, unit: 'year' },
  { id: 6, name: String(now.year() - 2), amount: 2, unit: 'year' },
];

/** The first and the last day of a choice: back from today, or a calendar year as far as it has come. */
export function getOrderHistoryStartEndDateHelper(
  { amount, unit }: Pick<DateFilterItem, 'amount' | 'unit'>,
  now: Dayjs = dayjs(),
): { startDate: string; endDate: string } {
  // A day that the earlier month lacks becomes its last one: 31 March 2026 less one month is 28
  // February.
  const first = now.subtract(amount, unit);
  const [start, end] = unit === 'year' ? [first.startOf('year'), first.endOf('year')] : [first, now];
  const write = (day: Dayjs) => day.format('YYYY-MM-DD');
  // In March 2026 the present year would end on 31 December and is cut to today, while 2025 keeps
  // its own last day.
  return { startDate: write(start), endDate: write(end.isAfter(now) ? now : end) };
}
