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
