/** The error body of the commerce platform's REST interface; every member may be missing. */
export interface ApiErrorBody {
  status?: number;
  statusCode?: number;
  error?: string | { message: string };
  message?: string;
  code?: string;
  warning?: { field: string; value: string }[];
}

/** Thrown by a route to refuse a request: answered with this status and body. */
export class ApiError extends Error {
  constructor(
    readonly status: number,
    readonly body: ApiErrorBody = {},
  ) {
    super(body.message ?? `Refused with status ${status}`);
  }
}
