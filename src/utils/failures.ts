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
