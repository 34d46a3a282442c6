import { type ConfiguredProduct } from '@crunvo/products';
import {
  type Cart,
  type CartProduct,
  type CartProductQuestion,
  type IsoDate,
  type Store,
} from '@crunvo/records';

import { getShoppingCartProducts } from './amounts';

export interface LineOptions {
  amount: number;
  /** The restaurant that prepares it. */
  store: Store;
  comment?: string;
  /** Names what the customer does. Done again because its answer was lost, it counts once. */
  attempt?: string;
}

/** What was chosen, for one unit and in whatever order. */
const describeChoices = (questions: CartProductQuestion[] = [], units: number): string[] =>
  questions
    .flatMap(({ questionId, answers }) =>
      answers.map(
        ({ productId, amount, questionsAndAnswers }) =>
          `${questionId}:${productId}x${amount / units}(${describeChoices(questionsAndAnswers, amount)})`,
      ),
    )
    .sort();

/** 53 bits of a text: two lines of one cart never meet. */
function digest(text: string): string {
  let high = 0xdeadbeef;
  let low = 0x41c6ce57;
  for (const character of text) {
    const code = character.codePointAt(0) as number;
    high = Math.imul(high ^ code, 2654435761);
    low = Math.imul(low ^ code, 1597334677);
  }
  high = Math.imul(high ^ (high >>> 16), 2246822507) ^ Math.imul(low ^ (low >>> 13), 3266489909);
  low = Math.imul(low ^ (low >>> 16), 2246822507) ^ Math.imul(high ^ (high >>> 13), 3266489909);
  return (4294967296 * (2097151 & low) + (high >>> 0)).toString(36);
}

/** Lines are equal when the kitchen can't tell them apart and they are paid in the same way. */
export function getLineHash(product: ConfiguredProduct, comment = ''): string {
  const choices = describeChoices(product.questionsAndAnswers, product.amount || 1);
  const parts = [choices, comment, product.priceCategory ?? 'NORMAL', product.benefitId ?? null];
  return `${product.productId}-${digest(JSON.stringify(parts))}`;
}

/** Answers are counted for the whole line, so they grow and shrink with it. */
const scaleChoices = (
  questions: CartProductQuestion[] = [],
  units: number,
  unitsBefore: number,
): CartProductQuestion[] =>
  questions.map((question) => ({
    ...question,
    answers: question.answers.map((answer) => ({
      ...answer,
      amount: (answer.amount * units) / unitsBefore,
      questionsAndAnswers: scaleChoices(answer.questionsAndAnswers, units, unitsBefore),
    })),
  }));

/** So many units of a product as a cart carries them. */
export const takeUnits = (product: ConfiguredProduct, amount: number) => ({
  ...product,
  amount,
  questionsAndAnswers: scaleChoices(product.questionsAndAnswers, amount, product.amount || 1),
  priceCategory: product.priceCategory ?? 'NORMAL',
});

const buildLine = (
  product: ConfiguredProduct,
  amount: number,
  comment: string,
  now: IsoDate,
): CartProduct => ({
  ...takeUnits(product, amount),
  comment,
  category: product.category ?? {},
  hash: getLineHash(product, comment),
  alerts: [],
  createdAt: product.createdAt ?? now,
  updatedAt: now,
});

/** Changes each line, or drops it where `change` gives nothing. A restaurant without lines goes too. */
export const changeLines = (cart: Cart, change: (line: CartProduct) => CartProduct | undefined): Cart => ({
  ...cart,
  stores: Object.fromEntries(
    Object.entries(cart.stores)
      .map(([id, store]) => {
        const lines = Object.values(store.products ?? {}).flatMap((line) => change(line) ?? []);
        return [
          id,
          { ...store, products: Object.fromEntries(lines.map((line) => [line.hash, line])) },
        ] as const;
      })
      .filter(([, { products }]) => Object.keys(products).length > 0),
  ),
});

/** Takes back what an attempt has brought, as if it had never arrived. */
function undoAttempt(cart: Cart, attempt: string, now: IsoDate): Cart {
  const arrived = getShoppingCartProducts(cart).find(({ addition }) => addition?.attempt === attempt);
  if (!arrived?.addition) return cart;
  const { addition, ...line } = arrived;
  const bare = changeLines(cart, (other) => (other === arrived ? line : other));
  return subtractFromLine(bare, line.hash, addition.amount, now);
}

/** An equal line grows; anything else becomes a line of its own. */
export function addLine(
  stored: Cart,
  product: ConfiguredProduct,
  { amount, store, comment = product.comment ?? '', attempt }: LineOptions,
  now: IsoDate,
): Cart {
  const cart = attempt ? undoAttempt(stored, attempt, now) : stored;
  const addition = attempt ? { attempt, amount } : undefined;
  const line = { ...buildLine(product, amount, comment, now), addition };
  const equal = getShoppingCartProducts(cart).find(({ hash }) => hash === line.hash);
  if (equal) {
    const grown = buildLine(product, equal.amount + amount, comment, now);
    return changeLines(cart, (other) =>
      other === equal ? { ...equal, ...grown, addition, createdAt: equal.createdAt } : other,
    );
  }
  const entry = cart.stores[store.storeId];
  return {
    ...cart,
    stores: {
      ...cart.stores,
      [store.storeId]: {
        ...store,
        alerts: entry?.alerts ?? [],
        products: { ...entry?.products, [line.hash]: line },
      },
    },
  };
}

/** The line goes with its last unit, unless some are to stay in any case. */
export const subtractFromLine = (cart: Cart, hash: string, amount: number, now: IsoDate, least = 0): Cart =>
  changeLines(cart, (line) => {
    if (line.hash !== hash) return line;
    const left = Math.max(line.amount - amount, least);
    return left > 0 ? buildLine(line, left, line.comment, now) : undefined;
  });

/** The gift of a benefit takes its benefit along: it could neither be used again nor be removed. */
export function removeLine(cart: Cart, hash: string): Cart {
  const removed = getShoppingCartProducts(cart).find((line) => line.hash === hash);
  return {
    ...changeLines(cart, (line) => (line === removed ? undefined : line)),
    benefits: cart.benefits?.filter(
      ({ type, benefitId }) => type !== 'PRODUCT' || benefitId !== removed?.benefitId,
    ),
  };
}

/** Puts an edited line in the place of the one it was; if another line is equal to it now, they join. */
export function replaceLine(
  cart: Cart,
  product: ConfiguredProduct,
  options: LineOptions,
  now: IsoDate,
): Cart {
  const old = getShoppingCartProducts(cart).find(({ hash }) => hash === product.hash);
  return addLine(
    changeLines(cart, (line) => (line === old ? undefined : line)),
    product,
    options,
    now,
  );
}
