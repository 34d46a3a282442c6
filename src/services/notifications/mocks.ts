/*
 * Sample notices: a list built once on import, and an answer that marks the given ids read.
 */
import { type Notification } from '@crunvo/records';

import { notificationBuilders } from '@/builders';

export const mockNotifications: Notification[] = notificationBuilders.genNotifications();

export const mockMarkAsReadNotifications = (ids: number[]): Notification[] =>
  ids.map((id) => notificationBuilders.buildNotification({ id, read: 'YES' }));
