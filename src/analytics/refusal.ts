import { type PasswordErrorBody } from '@crunvo/records';

const transportFailure = /^(Network Error|timeout of \d+ms exceeded|Request failed with status code \d+)$/;

export type Refusal = string | Error | PasswordErrorBody;

/** The back end's own words may repeat the password that was typed: only the refused fields are named. */
export function describeRefusal(failure: Refusal): string {
  const { message = '', warning = [] }: PasswordErrorBody =
    typeof failure === 'string' ? { message: failure } : failure;
  if (typeof message === 'string' && transportFailure.test(message)) return message;
  const refused = typeof message === 'string' ? warning : message;
  return [...refused.map(({ field }) => field), 'refused'].join(' ');
}
