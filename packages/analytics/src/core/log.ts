/**
 * Words the package's messages and writes them to the console. The helpers each build the text for
 * one situation and pass it to `logMessage` with a level, which alone decides whether and how it
 * is printed.
 */
export type LogLevel = 'debug' | 'log' | 'warn' | 'error' | 'severe';

/** Warnings and errors reach the console, all else is dropped. */
export function logMessage(message: string, level: LogLevel): void {
  // The console uses the two strings after the text as styles for the two %c marks, in order, so
  // the array must be spread in this order.
  const text = (tag: string) => [
    `%c(${tag}) %ctessal-rn/analytics:\n${message}`,
    'font-weight: bold',
    'font-weight: normal',
  ];
  if (level === 'warn') console.warn(...text('Warning'));
  if (level === 'error' || level === 'severe') console.error(...text('Error'));
}

/**
 * Providers fit this by shape, so this module needn't import `providers.ts`, which itself imports
 * from here.
 */
interface Named {
  name: string;
  type: string;
}

const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

export function eventSent(eventKey: string, receivers: Named[]): void {
  // Types keep the order in which they first appear. Two receivers "a" and "b" of type SEGMENT
  // share one line, "SEGMENT: a, b".
  const types = [...new Set(receivers.map(({ type }) => type))];
  const lines = types.map((type) => {
    const names = receivers.filter((receiver) => receiver.type === type).map(({ name }) => name);
    return `${capitalize(type)}: ${names.join(', ')}\n`;
  });
  logMessage(`Event ${eventKey} was successfully sent to the following providers ${lines.join('')}`, 'debug');
}

export const noActiveVendor = () =>
  logMessage(
    'No active vendor is set. Please make sure you configure an active vendor before trying to emit an event',
    'warn',
  );

export const vendorNotIncluded = (activeVendor: string, eventKey: string, provider: Named) =>
  logMessage(
    `Skipping vendor ${activeVendor} for event ${eventKey} of provider ${provider.name} as configured`,
    'debug',
  );

export function logProviderConfigUpdated(provider: Named, config: object): void {
  // Functions are left out, such as the ones Segment is handed. A nested object shows only as
  // "[object Object]".
  const lines = Object.entries(config)
    .filter(([, value]) => typeof value !== 'function')
    .map(([field, value]) => `${field}: ${value}`);
  logMessage(`${provider.name} config updated for the following fields.\n ${lines.join('\n')}`, 'debug');
}
