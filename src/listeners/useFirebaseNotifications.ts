/*
 * Logs messages that arrive in the background for as long as the hook is mounted, and registers
 * the phone of a signed-up customer. A run asks for permission, then listens for renewals, then
 * sends the present token. Another customer or country ends that run and starts a new one.
 */
import { useEffect } from 'react';

import {
  getDeviceToken,
  onBackgroundMessage,
  onDeviceTokenRenewal,
  requestPushPermission,
} from '@/platform/push';
import { useSendFCMToken } from '@/services/devices/hooks';
import { initialNotificationSettings } from '@/services/devices/requests';
import { useCustomer } from '@/services/useCustomer';

/**
 * Turns a failure into a warning and the result undefined, so the steps after it still run.
 */
const warn = (what: string) => (error: unknown) => console.warn(`${what}:`, (error as Error).message);

/** Tells the back end on which phone a registered customer gets messages, and about which country. */
export function useFirebaseNotifications(): void {
  const { uid, countryId, isRegistered } = useCustomer();
  const { mutateAsync: sendToken } = useSendFCMToken();

  useEffect(
    () => onBackgroundMessage((message) => console.log('Message handled in the background!', message)),
    [],
  );

  useEffect(() => {
    if (!isRegistered || !uid || !countryId) return;
    let isOver = false;
    let endRenewals = () => {};

    // By the time of an answer, somebody else may hold the phone.
    const register = async (token: string | undefined) => {
      if (isOver || !token) return;
      const registration = {
        uid,
        country_id: countryId,
        settings: initialNotificationSettings,
        device_token: token,
      };
      await sendToken(registration).catch(warn('The push token could not be registered'));
    };

    const run = async () => {
      const isAllowed = await requestPushPermission().catch(warn('Push permission could not be asked for'));
      // A refusal costs only the renewals. After the cleanup, a subscription made here would have
      // nobody to end it.
      if (isAllowed && !isOver) endRenewals = onDeviceTokenRenewal((token) => void register(token));
      await getDeviceToken().then(register, warn('There is no push token'));
    };
    void run();
    return () => {
      // Stops tokens that are still on their way from being registered.
      isOver = true;
      endRenewals();
    };
  }, [uid, countryId, isRegistered, sendToken]);
}
