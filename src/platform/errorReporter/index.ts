import { Platform } from 'react-native';

import { createSink, sendWaiting } from '../eventSinks/recorder';

interface Breadcrumb {
  at: string;
  message: string;
  metadata?: object;
}

const record = createSink('errors');
const trailLength = 25;
let trail: Breadcrumb[] = [];

/** What led to an error: the last steps travel with every report. */
export function leaveBreadcrumb(message: string, metadata?: object): void {
  trail = [...trail, { at: new Date().toISOString(), message, metadata }].slice(-trailLength);
}

/**
 * Reports an error under the name of what failed and the part of the app it failed in. Only the members named
 * here leave the phone: a failed request also carries the customer's token and what they typed.
 */
export function reportError(
  error: unknown,
  { name, context }: { name?: string; context?: string } = {},
): void {
  const failure = (
    typeof error === 'object' && error !== null ? error : { message: String(error) }
  ) as Partial<Error> & {
    status?: unknown;
    response?: { status?: unknown };
  };
  const status = failure.response?.status ?? failure.status;
  record(name ?? failure.name ?? 'Error', {
    context,
    message: failure.message,
    status: typeof status === 'number' ? status : undefined,
    stack: failure.stack,
    breadcrumbs: trail,
  });
}

interface HermesEngine {
  enablePromiseRejectionTracker?: (options: {
    allRejections: boolean;
    onUnhandled: (id: number, error: unknown) => void;
  }) => void;
}

/** From here on errors that nobody catches are reported too. */
export function startErrorReporter(): void {
  const reportUncaught = (error: unknown) => reportError(error, { context: 'Uncaught' });

  if (Platform.OS === 'web') {
    window.addEventListener('error', ({ error, message }) => reportUncaught(error ?? message));
    window.addEventListener('unhandledrejection', ({ reason }) => reportUncaught(reason));
    return;
  }

  const handleAsBefore = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    reportUncaught(error);
    // The platform ends the app after a fatal error, so the report leaves first, unless the network hangs.
    const patience = new Promise((resolve) => setTimeout(resolve, 2000));
    void Promise.race([sendWaiting(), patience]).then(() => handleAsBefore(error, isFatal));
  });
  // While developing, React Native shows unhandled rejections itself.
  const { HermesInternal } = globalThis as { HermesInternal?: HermesEngine };
  if (!__DEV__) {
    HermesInternal?.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_id, error) => reportUncaught(error),
    });
  }
}
