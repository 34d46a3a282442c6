/** Sums are carried in whole ten-thousandths of the currency's unit, so that 0.1 + 0.2 is 0.3. */
const partsOfUnit = 10_000;

const toParts = (amount: number) => Math.round(amount * partsOfUnit);

export const addAmounts = (...amounts: number[]): number =>
  amounts.reduce((sum, amount) => sum + toParts(amount), 0) / partsOfUnit;

/** Half a coin rounds up. `decimals` is 2 where the currency has cents, else 0. */
export function roundToCoin(amount: number, decimals: number): number {
  const coin = partsOfUnit / 10 ** decimals;
  return (Math.round(toParts(amount) / coin) * coin) / partsOfUnit;
}
