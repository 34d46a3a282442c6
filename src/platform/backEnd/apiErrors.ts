import { type ApiErrorBody, type ApiWarning, type PasswordErrorBody } from '@crunvo/records';
import { isAxiosError } from 'axios';

/** The messages of refused fields, in the order in which the back end names them. */
export const mapAPIErrorsUtility = (warning?: ApiWarning[]): string[] =>
  (warning ?? []).map(({ value }) => value);

/** What the back end said about a failed request; nothing when it never answered. */
export const getApiErrorBody = (error: unknown): ApiErrorBody | undefined =>
  isAxiosError<ApiErrorBody>(error) ? error.response?.data : undefined;

/**
 * What the back end said to the customer: at the first field that it refused, or else in its message. Who broke down
 * has nothing to say, and whoever names an HTTP error ("Bad Request") speaks to engineers. Some requests fail with
 * the body itself.
 */
export function getSentence(failure: unknown): string | undefined {
  const body = isAxiosError(failure) ? getApiErrorBody(failure) : failure;
  if (!body || typeof body !== 'object' || body instanceof Error) return undefined;
  const { warning, message, error, status, statusCode = status } = body as ApiErrorBody | PasswordErrorBody;
  const fields = Array.isArray(message) ? message : warning;
  if (fields?.[0]) return fields[0].value;
  const answer = isAxiosError(failure) ? failure.response?.status : statusCode;
  if (typeof error === 'string' || (answer ?? 0) >= 500) return undefined;
  return (typeof message === 'string' && message) || error?.message;
}
