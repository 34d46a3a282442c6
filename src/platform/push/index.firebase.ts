import { type PushMessage } from '@crunvo/records';
import { isRunningInExpoGo } from 'expo';
import { AppState, Platform } from 'react-native';

import { CONSTANTS } from '@/config/constants';

import { onConnected } from '../documents';
import { readSecret, removeSecret, writeSecret } from '../storage';
import { inTurn } from './inTurn';
import { loadNotifications, type Notifications } from './notifications';

// With a Firebase project, phones hear what Google and Apple deliver to them. Browsers do without, and so does Expo Go:
// messages would reach that app, not ours.
const hasPushes = Platform.OS !== 'web' && !isRunningInExpoGo();

const { PUSH_INSTALLATION } = CONSTANTS.STORAGE;
const hasLeft = 'left';

type Ended = { remove: () => void };

/** The token that has been told last, and the question for it that is still on its way. */
let ownToken: string | undefined;
let asked: Promise<string> | undefined;

/** Has Google forget the phone of a customer who has gone. */
async function dismissWhoLeft(): Promise<void> {
  if ((await readSecret(PUSH_INSTALLATION)) !== hasLeft) return;
  await (await loadNotifications()).unregisterForNotificationsAsync();
  await removeSecret(PUSH_INSTALLATION);
}

async function readToken(): Promise<string> {
  await dismissWhoLeft();
  ownToken = (await (await loadNotifications()).getDevicePushTokenAsync()).data as string;
  return ownToken;
}

/** Where messages for this phone are sent, if any are: a token of Google's on Android, of Apple's on iOS. */
export async function getDeviceToken(): Promise<string | undefined> {
  if (!hasPushes) return undefined;
  asked = inTurn(readToken);
  return asked;
}

/** Without a network Google can't be told, so that is made up for: when it is back, and by the next start of the app. */
async function tellOfLeaving(): Promise<void> {
  const tryOnce = () => inTurn(dismissWhoLeft).then(endTries, () => {});
  const endTries = onConnected(() => void tryOnce());
  await tryOnce();
}

if (hasPushes) void tellOfLeaving();

/** For when a customer leaves the phone: what is sent to them no longer arrives here. */
export async function forgetInstallation(): Promise<void> {
  if (!hasPushes) return;
  // Written at once: the step before may wait for a network, and the app be closed meanwhile.
  const isNoted = writeSecret(PUSH_INSTALLATION, hasLeft);
  void inTurn(() => isNoted);
  await tellOfLeaving();
}

/** Asks the customer, and tells whether messages may be shown. */
export const requestPushPermission = async (): Promise<boolean> =>
  hasPushes && (await (await loadNotifications()).requestPermissionsAsync()).granted;

/** Gives the function that ends it, also when the package isn't there yet. */
function listen(begin: (notifications: Notifications) => Ended): () => void {
  const subscription = hasPushes ? loadNotifications().then(begin) : undefined;
  return () => void subscription?.then((begun) => begun.remove());
}

/** Tells each new token of this phone. Gives the function that ends it. */
export const onDeviceTokenRenewal = (listener: (token: string) => void): (() => void) =>
  listen(({ addPushTokenListener }) =>
    addPushTokenListener(async ({ data: token }) => {
      // The answer to a question comes here, too.
      await asked?.catch(() => {});
      if (token === ownToken) return;
      ownToken = token as string;
      listener(ownToken);
    }),
  );

/** Tells messages that arrive while the app isn't in front. Those are few: phones show most without waking it. */
export const onBackgroundMessage = (listener: (message: PushMessage) => void): (() => void) =>
  listen(({ addNotificationReceivedListener }) =>
    addNotificationReceivedListener(({ request: { identifier: id, content } }) => {
      if (AppState.currentState !== 'active') listener({ id, text: content.body ?? '', data: content.data });
    }),
  );
