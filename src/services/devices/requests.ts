import {
  type CountryCode,
  type DeviceRegistration,
  type Settings,
  type TopicMove,
  type UserSettings,
} from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { getApiErrorBody } from '@/platform/backEnd';
import { answerLater, shouldMock } from '@/utils/mockMode';

import { request, requestData, toRequestError } from '../request';

const path = '/api/userDevices';

/** What a customer gets who has chosen nothing. */
export const initialNotificationSettings: Settings = { emailNotifications: true, pushNotifications: true };

/** The topics under which all countries hear the same. */
export const CRUNVOAppTopics = { GENERAL: 'CRUNVO' } as const;

/** Lets a phone hear what every country hears. */
export const defaultTopic: TopicMove = { toTopic: CRUNVOAppTopics.GENERAL };

/** The topic under which a country's messages are sent. */
export const getTopicOfCountry = (code: CountryCode): string =>
  CONSTANTS.TOPIC_BY_COUNTRIES[code].pushNotificationTopicName;

/** What the customer has chosen; null as long as the back end knows no phone of theirs. */
export async function fetchUserSettings(): Promise<UserSettings | null> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockSettings());
  return requestData({ url: path });
}

/** The phone itself isn't named here, so the back end keeps the one that it knows. */
const describeChoice = ({ uid, settings }: UserSettings, countryId: number, code: CountryCode) =>
  ({
    uid,
    country_id: countryId,
    settings,
    device_token: null,
    topic: getTopicOfCountry(code),
  }) satisfies DeviceRegistration;

export async function postUserSettings(
  values: UserSettings,
  countryId: number,
  code: CountryCode,
): Promise<UserSettings> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockSettings());
  return requestData({ method: 'POST', url: path, data: describeChoice(values, countryId, code) });
}

export async function putUserSettings(
  values: UserSettings,
  countryId: number,
  code: CountryCode,
): Promise<UserSettings> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockPutSettings(values));
  return requestData({ method: 'PUT', url: path, data: describeChoice(values, countryId, code) });
}

const knownAlready = 'Ya existe un device token asociado a ese account';

function isKnownAlready(failure: unknown): boolean {
  const { code, warning } = getApiErrorBody(failure) ?? {};
  return code === '422' && warning?.[0]?.value === knownAlready;
}

/** Tells the back end where to send this customer's messages; true when it knew. */
export async function sendFCMToken(
  registration: Omit<DeviceRegistration, 'topic'>,
): Promise<Settings | true> {
  if (__DEV__ && shouldMock) return answerLater(() => initialNotificationSettings);
  try {
    const details = { method: 'POST', url: path, data: registration };
    const { settings } = await requestData<DeviceRegistration>(details, (failure) => failure);
    return settings;
  } catch (failure) {
    if (isKnownAlready(failure)) return true;
    throw toRequestError(failure);
  }
}

/** Null for a customer without a phone. */
export async function getNotificationsSettings(uid: string): Promise<Settings | null> {
  if (__DEV__ && shouldMock) return answerLater(() => initialNotificationSettings);
  const record = await requestData<DeviceRegistration | null>({ url: path, headers: { uid } });
  return record?.settings ?? null;
}

export interface NotificationsChange {
  uid: string;
  settingsParam: Partial<Omit<DeviceRegistration, 'uid'>>;
}

export async function toggleNotifications({ uid, settingsParam }: NotificationsChange): Promise<Settings> {
  if (__DEV__ && shouldMock) return answerLater(() => initialNotificationSettings);
  const details = { method: 'PUT', url: path, data: { uid, ...settingsParam } };
  return (await requestData<DeviceRegistration>(details)).settings;
}

export interface Subscription {
  uid: string | undefined;
  topic: TopicMove;
}

/** Lets the phone hear another country's messages. */
export async function subscribeToTopic({ uid, topic }: Subscription): Promise<void> {
  if (!uid) throw new Error('UID to subscribe to topic is undefined');
  if (__DEV__ && shouldMock) return answerLater(() => undefined);
  await request({ method: 'PUT', url: `${path}/handleSubscription`, headers: { uid }, data: topic });
}
