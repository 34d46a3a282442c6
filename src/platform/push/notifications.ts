/** Only phones that get messages read the package: it refuses to work in Expo Go. */
export const loadNotifications = () => import('expo-notifications');
export type Notifications = Awaited<ReturnType<typeof loadNotifications>>;
