import { addAmounts, moneyParameters, writeAmount, writePrice } from '@crunvo/products';
import { type CountryCode } from '@crunvo/records';

import { t } from '@/i18n';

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

  const decimals = noDecimalZero && number === 0 ? 0 : moneyParameters[countryCode].decimalPoints;
  return noSymbol ? writeAmount(number, decimals) : writePrice(countryCode, number, decimals);
}

/**
 * An amount on its way into a field, as a plain number: "12,50" is 12.50, and where money has no cents, "5.000" is five
 * thousand.
 */
export function readTypedAmount(text: string, countryCode: CountryCode = globalCountryCode): string {
  const typed = text.replace(/\s/g, '').replace(/,/g, '.');
  if (moneyParameters[countryCode].decimalPoints === 0)
    return typed.replace(/\.\d{1,2}$/, '').replace(/\./g, '');
  // Only the last mark can stand before cents.
  return typed.replace(/\.(?=.*\.)/g, '');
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
