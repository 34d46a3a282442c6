/*
 * Follows one notice through the notification hooks: it arrives unread, marking it fails once,
 * then succeeds. The screen's text joins title and read flag, so the change from NO to YES shows
 * that the list was fetched again.
 */
import { useAuthStore } from '@/stores/useAuthStore';

import { useSendFCMToken } from '../devices/hooks';
import { initialNotificationSettings } from '../devices/requests';
import { setUpPhone } from '../phone.fixture';
import { useFetchNotifications, usePutNotificationsMarkAsRead } from './hooks';

const phone = setUpPhone();

/** The list of notices, with what is still unread. */
const showInbox = () =>
  phone.show(
    () => ({ inbox: useFetchNotifications(), mark: usePutNotificationsMarkAsRead() }),
    ({ inbox: { data } }) => data?.map(({ title, read }) => `${title} ${read}`).join(),
  );

/** The back end sends notices only to customers whose phone it knows. */
async function receiveNotice(): Promise<void> {
  // There is a uid only after signing up, so this has to run after that.
  const uid = useAuthStore.getState().uid as string;
  await phone
    .show(useSendFCMToken, () => undefined)
    .hooks()
    .mutateAsync({ uid, country_id: 1, settings: initialNotificationSettings, device_token: 'this-phone' });
  await phone.control(`devices/${uid}/notices`, { title: 'En camino', description: 'Llega pronto' });
}

test('a notice is read once the back end has said so; a failure is not asked about again', async () => {
  await phone.signUp('ana@example.com');
  await receiveNotice();
  const screen = showInbox();
  await screen.waitFor('En camino NO');
  const ids = screen.hooks().inbox.data?.map(({ id }) => id) ?? [];

  // Only the first PUT fails; reading the list still works, and so does the second try.
  await phone.demandFault({ kind: 'status', status: 500, method: 'PUT', times: 1 });
  await expect(screen.hooks().mark.mutateAsync(ids)).rejects.toThrow('status code 500');
  // Only a success invalidates the list, so nothing may be loading here.
  expect(screen.hooks().inbox.isFetching).toBe(false);

  await screen.hooks().mark.mutateAsync(ids);
  await screen.waitFor('En camino YES');
});
