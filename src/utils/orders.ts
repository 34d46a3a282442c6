import { type CartProductQuestion } from '@crunvo/records';

/** What was chosen about a product in the cart: "Papas  x 1, Cola  x 2". */
export const showCartProductModifiersUtility = (questions: CartProductQuestion[] | undefined): string =>
  (questions ?? [])
    .flatMap(({ answers }) => answers ?? [])
    .filter(({ amount }) => amount)
    .map(({ name, amount }) => `${name}  x ${amount}`)
    .join(', ');
