/*
 * Checks which answers the form chooses by itself, and that choices outlast a new reading of the
 * product. The helpers build a product with one question and mount the hook with it; the tests
 * then read the amounts, change them and pass new records through `rerender`.
 */
import { type ProductAnswer, type ProductDetails, type ProductQuestion } from '@crunvo/records';
import { act, renderHook } from '@testing-library/react-native';

import { productBuilders } from '@/builders/products';

import { useProductForm } from './useProductForm';

const { buildProductAnswer, buildProductDetails, buildProductQuestion, buildPriceCategory } = productBuilders;

/**
 * The name serves as the id too, and an answer is free unless a price is given.
 */
const answer = (name: string, netPrice = 0): ProductAnswer =>
  buildProductAnswer({
    productId: name,
    name,
    questions: [],
    prices: { NORMAL: buildPriceCategory({ netPrice }) },
  });
const ask = (min: number, ...answers: ProductAnswer[]): ProductQuestion =>
  buildProductQuestion({ questionId: 'extra', type: 'RADIO', min, max: 1, answers });

const open = (question: ProductQuestion) => {
  const product: ProductDetails = { ...buildProductDetails(), productId: '7', questions: [question] };
  const screen = renderHook(useProductForm, { initialProps: product });
  // Reads the result at each call, because a change brings a new form; answers held from before
  // would show old amounts.
  const read = () => screen.result.current?.renderer[0]?.modifiers ?? [];
  return { product, ...screen, read, readAmounts: () => read().map(({ amount }) => amount) };
};

// The expected amounts follow from price and minimum: a lone answer starts at 1 if it is free or
// the minimum is 1, and at 0 if it costs 0.90 and may be left out.
test.each([
  ['an only extra that is free is there from the start', ask(0, answer('Ají')), [1]],
  ['one that costs something waits to be wanted', ask(0, answer('Café', 0.9)), [0]],
  ['one that belongs to the product is there at any price', ask(1, answer('Osito', 0.9)), [1]],
  ['of two, none is chosen for the customer', ask(0, answer('Ají'), answer('Ajo')), [0, 0]],
])('%s', (_name, question, amounts) => {
  expect(open(question).readAmounts()).toEqual(amounts);
});

test('a product that is read anew keeps what was chosen, also what was taken back', () => {
  const { product, read, readAmounts, rerender, result } = open(ask(0, answer('Ají')));
  // Ají is free and alone, so it starts at 1. Taking it back makes the later 0 telling: a form
  // filled afresh would show 1 again.
  act(() => read()[0]?.handleChange(0));
  rerender({ ...product, available: false });
  expect(readAmounts()).toEqual([0]);
  expect(result.current?.product.available).toBe(false);

  // Another id must drop the old form. Café costs something and is optional, so it starts at 0.
  rerender({ ...product, productId: '8', questions: [ask(0, answer('Café', 0.9))] });
  expect(result.current?.product.productId).toBe('8');
  expect(readAmounts()).toEqual([0]);
});
