import { getCartsPath } from '@crunvo/cart-engine';
import { type Cart, type NumericText } from '@crunvo/records';

import { refusal } from '../../apiError';
import { type Documents } from '../../liveData/documents';

/** A customer's carts with their places among the documents, filled before or after signing in. */
export const listCarts = (documents: Documents, uid: string): { path: string; cart: Cart }[] =>
  [false, true]
    .map((anonymous) => getCartsPath({ anonymous, accountId: 1, customerId: uid }))
    .flatMap((carts) =>
      documents.list<Cart>(carts).map(({ id, data: cart }) => ({ path: `${carts}/${id}`, cart })),
    );

export const findCart = (documents: Documents, uid: string, cartId: NumericText) =>
  listCarts(documents, uid).find(({ cart }) => cart.id === cartId);

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Whether a member is absent or a list of records, each of them fine in itself. */
const isListOf = (value: unknown, isFine: (record: Record<string, unknown>) => boolean): boolean =>
  value === undefined ||
  value === null ||
  (Array.isArray(value) && value.every((record) => isRecord(record) && isFine(record)));

const areQuestions = (value: unknown): boolean =>
  isListOf(
    value,
    ({ answers }) =>
      Array.isArray(answers) && isListOf(answers, (answer) => areQuestions(answer.questionsAndAnswers)),
  );

const isLine = (value: unknown): boolean =>
  isRecord(value) && isRecord(value.prices) && areQuestions(value.questionsAndAnswers);

const isStore = (value: unknown): boolean =>
  isRecord(value) && isRecord(value.vendor) && Object.values(value.products ?? {}).every(isLine);

/** Refuses a cart that the books can't read: customers write their own. */
export function requireReadable({ stores, benefits }: Cart): void {
  if (!Object.values(stores ?? {}).every(isStore) || !isListOf(benefits, () => true))
    throw refusal(409, 'No podemos leer este carrito.');
}
