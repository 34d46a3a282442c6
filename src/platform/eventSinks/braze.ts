/*
 * Turns calls meant for Braze into records of one sink, which the recorder delivers. Nearly every
 * function records under its own name, with its arguments as the members of one payload. Nothing
 * here waits for a delivery or learns of its outcome.
 */
import { createSink } from './recorder';

const record = createSink('braze');

export type SubscriptionState = 'optedin' | 'subscribed' | 'unsubscribed';

export const changeUser = (userId: string) => record('changeUser', { userId });
export const addAlias = (aliasName: string, aliasLabel: string) =>
  record('addAlias', { aliasName, aliasLabel });

export const setEmail = (email: string) => record('setEmail', { email });
export const setFirstName = (firstName: string) => record('setFirstName', { firstName });
export const setLastName = (lastName: string) => record('setLastName', { lastName });
export const setPhoneNumber = (phoneNumber: string) => record('setPhoneNumber', { phoneNumber });
/** The month as it is written: January is 1. */
export const setDateOfBirth = (year: number, month: number, day: number) =>
  record('setDateOfBirth', { year, month, day });

/**
 * The value has to be writable as JSON, since events leave as JSON text.
 */
export const setCustomUserAttribute = (key: string, value: unknown) =>
  record('setCustomUserAttribute', { key, value });
export const addToCustomUserAttributeArray = (key: string, value: string) =>
  record('addToCustomUserAttributeArray', { key, value });

/**
 * Calls `onDone` as soon as the choice is recorded, before any service has confirmed it.
 */
export function setPushNotificationSubscriptionType(state: SubscriptionState, onDone?: () => void): void {
  record('setPushNotificationSubscriptionType', { state });
  onDone?.();
}
/**
 * Here too `onDone` runs before this function returns, so callers can't take it as a sign of
 * delivery.
 */
export function setEmailNotificationSubscriptionType(state: SubscriptionState, onDone?: () => void): void {
  record('setEmailNotificationSubscriptionType', { state });
  onDone?.();
}

/**
 * The event's own name becomes the name of the record: `view_cart` with `{ lines: 1 }` leaves as
 * `{ name: 'view_cart', payload: { lines: 1 } }`.
 */
export const logCustomEvent = (name: string, properties?: object) => record(name, properties);
export const logPurchase = (
  productId: string,
  price: string,
  currencyCode: string,
  quantity: number,
  properties?: object,
) => record('logPurchase', { productId, price, currencyCode, quantity, properties });

/** From here on the service may collect the position of the device. */
export const requestLocationInitialization = () => record('requestLocationInitialization');
