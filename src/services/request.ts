import { type ApiWarning } from '@crunvo/records';
import { type AxiosRequestConfig, isAxiosError } from 'axios';

import { t, type TextKey } from '@/i18n';
import { askThroughSilence } from '@/platform/askThroughSilence';
import { buildHeaders, getApiErrorBody, getSentence, httpClient } from '@/platform/backEnd';

interface Request extends Omit<AxiosRequestConfig, 'headers' | 'baseURL'> {
  /** Sent on top of the customer's own. */
  headers?: Record<string, string>;
  /** Whether the back end may know who asks; menus and countries are the same for everybody. */
  isPublic?: boolean;
  /** For a question that changes something: it is never sent twice. Whatever else is only read may be. */
  isSentOnce?: boolean;
}

/** What a caller learns of a failed request. What was sent stays behind: it holds tokens and personal data. */
export class RequestError extends Error {
  override readonly name = 'RequestError';

  constructor(
    message: string,
    readonly status?: number,
    /** The refused fields, each with the message to show at it. */
    readonly warning?: ApiWarning[],
    /** What the customer may read of it; see `getFailureText`. */
    readonly text?: string,
  ) {
    super(message);
  }
}

/** Fails with the transport's own message, "Request failed with status code 403", or with the given one. */
export const toRequestError = (failure: unknown, message = (failure as Error).message): RequestError => {
  const status = isAxiosError(failure) ? failure.response?.status : undefined;
  return new RequestError(message, status, getApiErrorBody(failure)?.warning, getSentence(failure));
};

/** Fails with what the back end said, word for word; with the transport's message when only a gateway answered. */
export function toApiErrorBody(failure: unknown): unknown {
  const body = getApiErrorBody(failure);
  return body && typeof body === 'object' ? body : toRequestError(failure);
}

/** Fails with the back end's own sentence; with the transport's message when it said none. */
export const toBackEndMessage = (failure: unknown): RequestError =>
  toRequestError(failure, getApiErrorBody(failure)?.message);

/** Fails with a text that the customer can read. */
export const toText =
  (key: TextKey) =>
  (failure: unknown): RequestError => {
    const { status, warning } = toRequestError(failure);
    return new RequestError(t(key), status, warning, t(key));
  };

/** Sends one request to the back end and gives the body of its reply. `toFailure` says what callers see otherwise. */
export async function request<Reply = void>(
  { isPublic = false, isSentOnce = false, headers, ...details }: Request,
  toFailure: (failure: unknown) => unknown = toRequestError,
): Promise<Reply> {
  try {
    const config = { ...details, headers: isPublic ? headers : await buildHeaders(headers) };
    const mayRepeat = !details.method && !isSentOnce;
    const reply = await (mayRepeat
      ? askThroughSilence((added) => httpClient.request<Reply>({ ...config, ...added }))
      : httpClient.request<Reply>(config));
    return reply.data;
  } catch (failure) {
    throw toFailure(failure);
  }
}

/** The same for replies that wrap what was asked for in `data`. One without it counts as failed. */
export async function requestData<Data>(
  details: Request,
  toFailure: (failure: unknown) => unknown = toRequestError,
): Promise<Data> {
  const reply = await request<{ data?: Data } | undefined>(details, toFailure);
  if (reply?.data === undefined) throw toFailure(new Error('The reply holds no data'));
  return reply.data;
}

/** A path in which every value stays one segment, whatever a link or a customer put into it. */
export const path = (texts: TemplateStringsArray, ...values: (string | number)[]): string =>
  String.raw({ raw: texts }, ...values.map(encodeURIComponent));
