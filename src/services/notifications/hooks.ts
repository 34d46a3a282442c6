import { skipToken, useMutation, useQuery } from '@tanstack/react-query';

import { useCustomer } from '../useCustomer';
import { fetchNotifications, putNotificationsMarkAsRead } from './requests';

/** The beginning of a customer's inboxes in the cache; the country's id follows. */
const notificationsKey = (uid: string | undefined) => [uid, 'notifications'] as const;

export function useFetchNotifications() {
  const { uid, countryId, isRegistered } = useCustomer();
  return useQuery({
    queryKey: [...notificationsKey(uid), countryId],
    queryFn: countryId ? () => fetchNotifications(countryId) : skipToken,
    enabled: isRegistered,
    staleTime: 0,
    meta: { failure: ['Fetch notifications', 'Notifications service hooks'] },
  });
}

/**
 * Notices stay unread until the back end has said otherwise. After a failure nothing is read anew: the list
 * marks its notices whenever it arrives, and would go on for ever.
 */
export function usePutNotificationsMarkAsRead() {
  const { uid } = useCustomer();
  return useMutation({
    mutationFn: putNotificationsMarkAsRead,
    onMutate: async (_ids, { client }) => {
      const queryKey = notificationsKey(uid);
      await client.cancelQueries({ queryKey });
      return { queryKey };
    },
    onSuccess: (_notices, _ids, { queryKey }, { client }) => client.invalidateQueries({ queryKey }),
  });
}
