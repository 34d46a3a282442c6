/*
 * Turns an amount into the price text of a country. The country's entry supplies symbol, decimals
 * and grouping; the amount is rounded without its sign, gets it back, and is regrouped where the
 * entry asks for it.
 */
import { type CountryCode } from '@crunvo/records';

import { roundToCoin } from './money';

export interface MoneyParameters {
  /** ISO 4217. */
  currency: string;
  /** 2 where the currency has cents, else 0. */
  decimalPoints: number;
  symbol: string;
  useGrouping: boolean;
  /**
   * Read only when `useGrouping` is set; otherwise the point written by `toFixed` stays.
   */
  decimalSymbol?: string;
  thousandSymbol?: string;
}

const pesos = (currency: string): MoneyParameters => ({
  currency,
  decimalPoints: 0,
  symbol: '$',
  useGrouping: true,
  decimalSymbol: ',',
  thousandSymbol: '.',
});
const dollars = (symbol: string): MoneyParameters => ({
  currency: 'USD',
  decimalPoints: 2,
  symbol,
  useGrouping: false,
});

export const moneyParameters: Record<CountryCode, MoneyParameters> = {
  EC: dollars('$'),
  CO: pesos('COP'),
  CL: pesos('CLP'),
  AR: pesos('ARS'),
  VE: dollars('REF'),
};

/** A plain number, which can be read back as one. */
export const writeAmount = (amount: number, decimals: number): string =>
  (Math.sign(amount) * roundToCoin(Math.abs(amount), decimals)).toFixed(decimals);

/** A price as the customers of a country read it: "$ 12.500", "REF 12.50". */
export function writePrice(
  countryCode: CountryCode,
  amount: number,
  decimals = moneyParameters[countryCode].decimalPoints,
): string {
  const { symbol, useGrouping, decimalSymbol = ',', thousandSymbol = '.' } = moneyParameters[countryCode];
  const plain = writeAmount(amount, decimals);
  if (!useGrouping) return `${symbol} ${plain}`;
  const [whole = '', cents] = plain.split('.');
  // `\B` keeps a separator from standing first: 123456 becomes 123.456, and -123456 gets none
  // right after its minus.
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, thousandSymbol);
  // With 0 decimals there is no point to split at, so `cents` is undefined and no comma follows.
  return `${symbol} ${cents ? grouped + decimalSymbol + cents : grouped}`;
}
