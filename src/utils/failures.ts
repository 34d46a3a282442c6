import { isAxiosError } from 'axios';

import { t, type TextKey } from '@/i18n';
import { getSentence } from '@/platform/backEnd';

/** A failure whose message is written for the customer. All other messages are for code and engineers. */
export class ReadableError extends Error {
  readonly text = this.message;
}

/**
 * What the customer reads of a failure, whatever it is: the back end's own sentence, or ours where it has none.
 * `otherwise` may say what they wanted to do, as 'errors.addToCart' does.
 */
export function getFailureText(failure: unknown, otherwise: TextKey = 'errors.fallback'): string {
  const { text } = (failure ?? {}) as Partial<ReadableError>;
  return text ?? getSentence(failure) ?? t(otherwise);
}

/** What the back end or a gateway answered, if anybody did. */
export const getStatus = (failure: unknown): number | undefined =>
  isAxiosError(failure) ? failure.response?.status : (failure as { status?: number } | null)?.status;

/** Only whoever answers can refuse. After any other failure, what was asked for may have happened. */
export function wasRefused(failure: unknown): boolean {
  const status = getStatus(failure) ?? 0;
  return status >= 400 && status < 500 && status !== 408;
}
