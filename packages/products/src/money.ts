/** Sums are carried in whole ten-thousandths of the currency's unit, so that 0.1 + 0.2 is 0.3. */
const partsOfUnit = 10_000;

export const addAmounts = (...amounts: number[]): number =>
  amounts.reduce((sum, amount) => sum + Math.round(amount * partsOfUnit), 0) / partsOfUnit;
