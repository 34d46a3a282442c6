import { eventParamsToSnakeCase } from './snakeCase';
import { State } from './state';

/** The provider that is to receive the event. */
export interface CurrencyHolder {
  readonly currency: string;
}

/** Each back end may have a currency of its own. */
export const getCurrency = (params: { currency?: string | null }, provider: CurrencyHolder) =>
  params.currency ?? provider.currency;

/** By key, a fixed text or number, or one worked out from the caller's fields. */
export type Values<Params> = Record<
  string,
  string | number | ((params: Params, provider: CurrencyHolder) => unknown)
>;

/** How the record that a back end receives differs from the one that the caller gave. */
export interface Shape<Params> {
  /** Fields of the caller that aren't sent. */
  without?: readonly (keyof Params)[];
  /** Sent in place of a caller's field of the same name. */
  added?: Values<Params>;
  /** Sent under exactly this key, unless a field of the caller goes out under it too. */
  fixed?: Values<Params>;
}

const fill = <Params>(values: Values<Params>, params: Params, provider: CurrencyHolder) =>
  Object.fromEntries(
    Object.entries(values).map(([key, value]) => [
      key,
      typeof value === 'function' ? value(params, provider) : value,
    ]),
  );

/**
 * Later fields win: first the fixed ones, then the caller's, then the metadata, which wins even where it has no
 * value. Absent values are left to the back ends.
 */
export function shapeParams<Params extends object>(
  params: Params,
  provider: CurrencyHolder,
  { without = [], added = {}, fixed = {} }: Shape<Params>,
): Record<string, unknown> {
  const taken = new Set<PropertyKey>([...without, ...Object.keys(added)]);
  const rest = Object.entries(params).filter(([field]) => !taken.has(field));
  return {
    ...fill(fixed, params, provider),
    ...eventParamsToSnakeCase({ ...Object.fromEntries(rest), ...fill(added, params, provider) }),
    ...eventParamsToSnakeCase(State().state.meta),
  };
}
