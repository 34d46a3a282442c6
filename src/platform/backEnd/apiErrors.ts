import { type ApiErrorBody, type ApiWarning } from '@crunvo/records';
import { isAxiosError } from 'axios';

/** The messages of refused fields, in the order in which the back end names them. */
export const mapAPIErrorsUtility = (warning?: ApiWarning[]): string[] =>
  (warning ?? []).map(({ value }) => value);

/** What the back end said about a failed request; nothing when it never answered. */
export const getApiErrorBody = (error: unknown): ApiErrorBody | undefined =>
  isAxiosError<ApiErrorBody>(error) ? error.response?.data : undefined;
