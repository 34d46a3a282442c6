import { type ApiErrorBody } from '@crunvo/records';

/** Thrown by a route to refuse a request: answered with this status and body. */
export class ApiError extends Error {
  constructor(
    readonly status: number,
    readonly body: ApiErrorBody = {},
  ) {
    super(body.message ?? `Refused with status ${status}`);
  }
}

export const badRequest = (message: string) => new ApiError(400, { error: 'Bad Request', message });
export const unauthorized = (message = 'Missing or invalid token') =>
  new ApiError(401, { error: 'Unauthorized', message });
export const forbidden = (message: string) => new ApiError(403, { error: 'Forbidden', message });
export const notFound = (message: string) => new ApiError(404, { error: 'Not Found', message });

/** Says no in words that the customer may read. */
export const refusal = (status: number, message: string) =>
  new ApiError(status, { code: String(status), message });
