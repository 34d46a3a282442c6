/** How the back end reports a failure. Every member may be missing. */
export interface ApiErrorBody {
  status?: number;
  /** The status of a failed order creation. */
  statusCode?: number;
  error?: string | { message: string; code?: string };
  message?: string;
  code?: string;
  /** Refused fields: `value` is the message to show at `field`. */
  warning?: ApiWarning[];
}

export interface ApiWarning {
  field: string;
  value: string;
}
