import { reportError } from '@/platform/errorReporter';

export { leaveBreadcrumb } from '@/platform/errorReporter';

/**
 * Reports a failure: `name` is the operation that failed ("Fetch products"), `context` the part of the app it
 * belongs to ("Products service hooks"). What is neither an error nor a text is no report. Never raises.
 */
export function notify(error: unknown, name = 'Error', context = 'Context'): void {
  const failure = typeof error === 'string' ? new Error(error) : error;
  if (failure instanceof Error) reportError(failure, { name, context });
}
