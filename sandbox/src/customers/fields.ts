import { type Address, type BillingData } from '@crunvo/records';

import { ApiError } from '../apiError';

type Details = Record<string, unknown>;

export interface FieldRule {
  isRight: (value: unknown, details: Details) => boolean;
  /** What the customer reads at the field. */
  message: string;
}

/** What customers fill in about a place where they order to. */
export const addressFields = [
  'default',
  'mainStreet',
  'number',
  'secondaryStreet',
  'reference',
  'lat',
  'lng',
  'country',
  'livingPlace',
  'numberContactAddress',
  'nickname',
  'city',
  'sector',
  'zone',
  'validated',
] as const satisfies (keyof Address)[];

/** What they fill in about an invoice. */
export const billingFields = [
  'name',
  'nickname',
  'documentType',
  'document',
  'address',
  'phone',
  'email',
  'default',
  'country',
  'additionalInfo',
] as const satisfies (keyof BillingData)[];

/** The members that a record knows. Whatever else a body carries is none of its business. */
export function pick<Kept>(body: unknown, names: readonly (keyof Kept & string)[]): Partial<Kept> {
  const given = Object.entries(body ?? {}).filter(
    ([name, value]) => value !== undefined && (names as readonly string[]).includes(name),
  );
  return Object.fromEntries(given) as Partial<Kept>;
}

/** Refuses a record and names every field that keeps it out. */
export function requireRightFields(record: object, rules: Record<string, FieldRule>): void {
  const details = record as Details;
  const warning = Object.entries(rules)
    .filter(([field, { isRight }]) => !isRight(details[field], details))
    .map(([field, { message }]) => ({ field, value: message }));
  if (warning.length === 0) return;
  throw new ApiError(422, { code: '422', message: 'Revisa los datos ingresados', warning });
}

export const isText = (value: unknown): value is string => typeof value === 'string' && value.trim() !== '';

export const isNumberWithin =
  (limit: number) =>
  (value: unknown): boolean =>
    typeof value === 'number' && Math.abs(value) <= limit;

export const isNationalNumber = (value: unknown): boolean =>
  typeof value === 'string' && /^\d{7,15}$/.test(value);

/** In Ecuador, an identity number begins with the province that gave it out. */
const documentPatterns: Partial<Record<string, RegExp>> = {
  CI: /^(0[1-9]|1\d|2[0-4]|30)\d{8}$/,
  RUC: /^(0[1-9]|1\d|2[0-4]|30)\d{11}$/,
};

export const documentRule: FieldRule = {
  isRight: (value, { documentType }) =>
    typeof value === 'string' && (documentPatterns[String(documentType)] ?? /^\S.{0,49}$/).test(value),
  message: 'El número de documento no es válido',
};

/** A field that may be missing, but not wrong. */
export const optional = ({ isRight, message }: FieldRule): FieldRule => ({
  isRight: (value, details) => value === undefined || isRight(value, details),
  message,
});
