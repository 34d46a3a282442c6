import { createSink } from './recorder';

const record = createSink('firebaseAnalytics');

export const logEvent = (name: string, parameters?: object) => record(name, parameters);

/** Without an id, the events that follow belong to nobody. */
export const setUserId = (userId?: string) => record('setUserId', { userId });

export const setUserProperty = (name: string, value: string) => record('setUserProperty', { name, value });
