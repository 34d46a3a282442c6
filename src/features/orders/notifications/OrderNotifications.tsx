/*
 * Lists the notices about the customer's orders by day and reports the unread ones as read as soon
 * as they have been fetched. One query feeds both the list and that report. Loading, an empty
 * inbox and a failed first read each have their own look, while a failure with older notices at
 * hand leaves them in place and shows a toast.
 */
import { type Notification } from '@crunvo/records';
import { useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Toast from 'react-native-toast-message';

import { Icon } from '@/components/global/Icon';
import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useFetchNotifications, usePutNotificationsMarkAsRead } from '@/services/notifications/hooks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getFormatDayAndMonth } from '@/utils/dates';

import { EmptyOrders } from '../history/EmptyOrders';
import { ReadFailure } from '../history/ReadFailure';
import { getNotificationsByDateHelper, getUnreadNotificationsIdHelper } from './inbox';

const OrderNotificationsPlaceholder = () => (
  <Placeholder style={styles.day}>
    <PlaceholderBlock width="48%" height={24} />
    <PlaceholderBlock height={48} />
  </Placeholder>
);

function Notice({ title, description, read }: Notification) {
  // Anything but 'YES' counts as unread and gets the active icon and the red colour.
  const isRead = read === 'YES';
  const color = isRead ? $palette.gray9 : $palette.red1;
  return (
    <View style={styles.notice}>
      <View style={styles.disc}>
        <Icon name={isRead ? 'notice' : 'noticeActive'} color={color} />
      </View>
      <View style={styles.texts}>
        <Text style={[styles.title, { color }]}>{title}</Text>
        <Text style={styles.description}>{description}</Text>
      </View>
    </View>
  );
}

/** Tells the back end of each unread notice once a visit: one that stays unread there would be told for ever. */
function useMarkAsRead(notifications: Notification[] | undefined): void {
  const { mutate } = usePutNotificationsMarkAsRead();
  // A ref, since noting an id must not render again. It lasts as long as the screen is mounted,
  // which is what makes a visit.
  const told = useRef(new Set<number>());
  useEffect(() => {
    // If 4 and 7 were told and a new read brings 4, 7 and 9 as unread, only 9 is sent.
    const unread = getUnreadNotificationsIdHelper(notifications ?? []).filter((id) => !told.current.has(id));
    if (unread.length === 0) return;
    // Noted before the request goes out, so that a list arriving in the meantime doesn't send the
    // same ids twice.
    unread.forEach((id) => told.current.add(id));
    mutate(unread);
  }, [notifications, mutate]);
}

/** What the brand has written about the customer's orders. Whoever opens it has read it. */
export function OrderNotifications() {
  const { data: notifications, isLoading, isError, isPaused, error, refetch } = useFetchNotifications();
  // The last read failed, but an earlier one left notices to show.
  const isOutdated = isError && notifications !== undefined;
  // Stands above the early returns, as hooks must run in the same order on each render.
  useMarkAsRead(notifications);
  // Hangs on the flag, so the toast comes when the list becomes outdated, not with each render
  // after that.
  useEffect(() => {
    if (isOutdated) Toast.show({ type: 'error', text1: t('errors.fallback') });
  }, [isOutdated]);

  // A first read that is paused for want of a network isn't loading; it passes on to the retry
  // below.
  if (isLoading)
    return (
      <View style={styles.page}>
        {[0, 1, 2].map((index) => (
          <OrderNotificationsPlaceholder key={index} />
        ))}
      </View>
    );
  // Only a list that has arrived empty counts. An undefined one goes on, so that a failure isn't
  // taken for an empty inbox.
  if (notifications?.length === 0) return <EmptyOrders />;
  // ReadFailure needs both missing notices and a read that failed or is paused. With notices at
  // hand, each day gets a heading and its own rows.
  return (
    <View style={styles.page}>
      {!notifications && (isError || isPaused) && (
        <ReadFailure error={error} onRetry={() => void refetch()} />
      )}
      {getNotificationsByDateHelper(notifications ?? []).map(({ day, notifications: ofDay }) => (
        <View key={day} style={styles.day}>
          <Text style={styles.heading} role="heading" {...recordable}>
            {getFormatDayAndMonth(day).toUpperCase()}
          </Text>
          {ofDay.map((notice) => (
            <Notice key={notice.id} {...notice} />
          ))}
        </View>
      ))}
    </View>
  );
}

export const OrderNotificationsScreen = () => (
  <ScreenTemplate>
    <OrderNotifications />
  </ScreenTemplate>
);

const styles = StyleSheet.create({
  page: { gap: $space.xl, paddingBottom: $space.xxl, paddingHorizontal: $space.edge },
  day: { gap: $space.m },
  heading: { ...$type.subheading, color: $palette.textBlack },
  notice: { flexDirection: 'row', gap: $space.m },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray1,
  },
  texts: { flex: 1, gap: $space.xs },
  title: { ...$type.label },
  description: { ...$type.small, color: $palette.textBlack },
});
