/*
 * Reads a customer's notices in one country and marks them as read; in mock mode both are answered
 * from samples.
 */
import { type Notification, type NotificationsPage } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { answerLater, shouldMock } from '@/utils/mockMode';

import { path, request, requestData } from '../request';

/** The newest notices about orders. There is no second page. */
export async function fetchNotifications(countryId: number): Promise<Notification[]> {
  // The samples are imported only when mock mode asks for them.
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockNotifications);
  const { itemsPagination } = await requestData<NotificationsPage>({
    url: path`api/notifications/notificationType/1/country/${countryId}/size/20`,
    headers: { accountId: String(CONSTANTS.TESSAL.ACCOUNT_ID) },
  });
  return itemsPagination;
}

/**
 * The cache isn't filled from this reply: usePutNotificationsMarkAsRead has the list fetched again
 * instead.
 */
export async function putNotificationsMarkAsRead(ids: number[]): Promise<Notification[]> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockMarkAsReadNotifications(ids));
  return request({ method: 'PUT', url: 'api/notifications/read', data: { notifications: ids } });
}
