import { createSink } from './recorder';

const record = createSink('facebookEvents');

export const initialize = () => record('initialize');

/** `valueToSum` is the number that the service adds up over all events of that name. */
export const logEvent = (name: string, parameters?: object, valueToSum?: number) =>
  record(name, valueToSum === undefined ? parameters : { ...parameters, _valueToSum: valueToSum });

export const logPurchase = (amount: number, currency: string, parameters?: object) =>
  record('logPurchase', { amount, currency, parameters });
