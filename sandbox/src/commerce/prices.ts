import { writePrice } from '@crunvo/products';
import { type CountryCode } from '@crunvo/records';

/** A round sum as people say it: "$ 3", not "$ 3.00". */
export const writeSum = (code: CountryCode, sum: number): string =>
  writePrice(code, sum, Number.isInteger(sum) ? 0 : undefined);
