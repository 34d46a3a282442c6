import { type PushInstallation, type PushMessage, type PushNews } from '@crunvo/records';
import { create } from 'axios';
import { AppState, PermissionsAndroid, Platform } from 'react-native';

import { CONSTANTS } from '@/config/constants';
import { settings } from '@/config/settings';

import { follow } from '../documents/liveConnection';
import { readSecret, removeSecret, writeSecret } from '../storage';
import { inTurn } from './inTurn';

const client = create({
  baseURL: settings.LIVE_DATA_URL,
  timeout: CONSTANTS.API.DEFAULT_REQUEST_TIMEOUT,
});

const { PUSH_INSTALLATION } = CONSTANTS.STORAGE;

const tokenListeners = new Set<(token: string) => void>();
const messageListeners = new Set<(message: PushMessage) => void>();

/** As the push service knows this installation; known once it has registered in this run. */
let ownId: string | undefined;
let endHearing: (() => void) | undefined;

function tell(news: PushNews, before: PushNews | undefined): void {
  const { token, message } = news;
  // What stands there at first was said before the app was here.
  if (!before) return;
  if (token !== before.token) tokenListeners.forEach((listener) => listener(token));
  if (message && message.id !== before.message?.id && AppState.currentState !== 'active')
    messageListeners.forEach((listener) => listener(message));
}

function stopHearing(): void {
  endHearing?.();
  endHearing = undefined;
}

/** What is said to this installation is heard for as long as somebody listens. */
function hear(): void {
  const isWanted = tokenListeners.size + messageListeners.size > 0;
  if (!ownId || !isWanted) return stopHearing();
  let last: PushNews | undefined;
  endHearing ??= follow('value', `pushes/${ownId}`, (value) => {
    if (!value) return;
    const news = value as PushNews;
    const before = last;
    last = news;
    tell(news, before);
  });
}

async function register(): Promise<PushInstallation> {
  const id = await readSecret(PUSH_INSTALLATION);
  const { data: installation } = await client.post<PushInstallation>('/push/installations', { id });
  if (installation.id !== id) await writeSecret(PUSH_INSTALLATION, installation.id);
  if (installation.id !== ownId) stopHearing();
  ownId = installation.id;
  hear();
  return installation;
}

async function unregister(): Promise<void> {
  const id = await readSecret(PUSH_INSTALLATION);
  if (!id) return;
  // Without its id the phone hears nothing more, whether or not the service can be told.
  stopHearing();
  ownId = undefined;
  await removeSecret(PUSH_INSTALLATION);
  await client.delete(`/push/installations/${id}`);
}

/** Where messages for this phone are sent, if any are. It stays the same until the push service renews it. */
export const getDeviceToken = async (): Promise<string | undefined> => (await inTurn(register)).token;

/** For when a customer leaves the phone: what is sent to them no longer arrives here. The next token is a new one. */
export const forgetInstallation = (): Promise<void> => inTurn(unregister).catch(() => {});

/** Asks the customer, where the system wants that, and tells whether messages may be shown. */
export async function requestPushPermission(): Promise<boolean> {
  if (Platform.OS !== 'android' || Platform.Version < 33) return true;
  const { PERMISSIONS, RESULTS } = PermissionsAndroid;
  return (await PermissionsAndroid.request(PERMISSIONS.POST_NOTIFICATIONS)) === RESULTS.GRANTED;
}

function add<Listener>(listeners: Set<Listener>, listener: Listener): () => void {
  listeners.add(listener);
  hear();
  return () => {
    listeners.delete(listener);
    hear();
  };
}

/** Tells each new token of this phone. Gives the function that ends it. */
export const onDeviceTokenRenewal = (listener: (token: string) => void) => add(tokenListeners, listener);

/** Tells messages that arrive while the app is in the background. Gives the function that ends it. */
export const onBackgroundMessage = (listener: (message: PushMessage) => void) =>
  add(messageListeners, listener);
