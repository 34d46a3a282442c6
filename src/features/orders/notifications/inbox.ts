/*
 * Groups notices by calendar day and picks the ids of the unread ones. The list is copied, sorted
 * and then walked once, and neither function changes the array it receives.
 */
import { type Notification } from '@crunvo/records';
import dayjs from 'dayjs';

import { sortByDate } from '@/utils/dates';

interface NotificationsOfDay {
  /** "YYYY-MM-DD", where the customer is. */
  day: string;
  notifications: Notification[];
}

const sortNotificationsByDateHelper = (notifications: Notification[]): Notification[] =>
  [...notifications].sort((one, other) => sortByDate(other.creationDate, one.creationDate));

/** The newest day first, and of each day the newest notice. */
export function getNotificationsByDateHelper(notifications: Notification[]): NotificationsOfDay[] {
  // A Map keeps the order in which its keys were first set, so the sorted input alone puts the
  // days in order.
  const days = new Map<string, Notification[]>();
  for (const notification of sortNotificationsByDateHelper(notifications)) {
    const day = dayjs(notification.creationDate).format('YYYY-MM-DD');
    days.set(day, [...(days.get(day) ?? []), notification]);
  }
  return [...days].map(([day, ofDay]) => ({ day, notifications: ofDay }));
}

/**
 * Only the exact text 'NO' counts as unread.
 */
export const getUnreadNotificationsIdHelper = (notifications: Notification[]): number[] =>
  notifications.filter(({ read }) => read === 'NO').map(({ id }) => id);
