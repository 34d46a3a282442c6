import { addAmounts, roundToCoin } from '@crunvo/products';
import { type CountryCode } from '@crunvo/records';

import { t } from '@/i18n';

export interface MoneyParameters {
  /** ISO 4217. */
  currency: string;
  decimalPoints: number;
  symbol: string;
  useGrouping: boolean;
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

const moneyParameters: Record<CountryCode, MoneyParameters> = {
  EC: dollars('$'),
  CO: pesos('COP'),
  CL: pesos('CLP'),
  AR: pesos('ARS'),
  VE: dollars('REF'),
};

/** The country in whose money amounts are shown when a caller names none. */
export let globalCountryCode: CountryCode = 'EC';

export function setCurrencyCountryUtility(countryCode: CountryCode): void {
  globalCountryCode = countryCode;
}

export const getParametersByCountryHelper = (countryCode: CountryCode | undefined) =>
  countryCode && moneyParameters[countryCode];

export const getParametersByCountryUtility = () => moneyParameters[globalCountryCode];

interface MoneyFormat {
  number: number | null | undefined;
  countryCode?: CountryCode;
  /** A plain number, which can be read back as one. */
  noSymbol?: boolean;
  /** Nothing is "$ 0" instead of "$ 0.00". */
  noDecimalZero?: boolean;
}

/** An amount as the customers of a country read it: "$ 12.500", "REF 12.50". */
export function currencyFormatUtility({
  number,
  countryCode = globalCountryCode,
  noSymbol = false,
  noDecimalZero = false,
}: MoneyFormat): string {
  if (typeof number !== 'number' || !Number.isFinite(number)) return t('common.notAvailable');

  const {
    symbol,
    decimalPoints,
    useGrouping,
    decimalSymbol = ',',
    thousandSymbol = '.',
  } = moneyParameters[countryCode];
  const decimals = noDecimalZero && number === 0 ? 0 : decimalPoints;
  const plain = (Math.sign(number) * roundToCoin(Math.abs(number), decimals)).toFixed(decimals);
  if (noSymbol) return plain;
  if (!useGrouping) return `${symbol} ${plain}`;

  const [whole = '', cents] = plain.split('.');
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, thousandSymbol);
  return `${symbol} ${cents ? grouped + decimalSymbol + cents : grouped}`;
}

/** The sum of amounts of which some may be missing. */
export const getTotalPriceUtility = (...amounts: (number | null | undefined)[]): number =>
  addAmounts(...amounts.map((amount) => amount ?? 0));

/** What a customer saves against the previous price, in whole percent; nothing when the price has risen. */
export function getPercentageDiffBetweenPrices(
  previousPrice: number | null | undefined,
  currentPrice: number | null | undefined,
): string | null {
  if (!previousPrice || !currentPrice || previousPrice < currentPrice) return null;
  return String(Math.round(((previousPrice - currentPrice) * 100) / previousPrice));
}
