import { type CountryCode } from '@crunvo/records';

import { markets } from './countries';

/** An amount as people write it: "$ 12.500", "REF 3.50", "$ 3". */
export function writePrice(code: CountryCode, amount: number): string {
  const { currencySymbol, decimals } = markets[code];
  const plain = Number.isInteger(amount) ? String(amount) : amount.toFixed(decimals);
  return `${currencySymbol} ${decimals ? plain : plain.replace(/\B(?=(\d{3})+$)/g, '.')}`;
}
