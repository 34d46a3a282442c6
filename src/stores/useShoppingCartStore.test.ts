/*
 * Tests when the cart store offers to move a cart, and how the chosen options of a line are read
 * out. The offer runs across three stores: the cart lies in one, the selected place in another,
 * and the question turns up in the global one.
 */
import { type Cart, type CartProduct } from '@crunvo/records';

import { useGeoStore } from './useGeoStore';
import { defaultValues as globalValues, useGlobalStore } from './useGlobalStore';
import { showModifiers, useShoppingCartStore } from './useShoppingCartStore';

const quito = { lat: -0.18, lng: -78.48 };

// Zero counts as unknown, like a missing coordinate, so a cart at 0, 0 is not taken for one from
// elsewhere.
test.each([
  ['a cart filled for another place', { latitude: 4.6, longitude: -74.1 }, quito, 'asks'],
  ['a cart filled here', { latitude: -0.18, longitude: -78.48 }, quito, 'is quiet'],
  ['coordinates kept as texts', { latitude: '-0.18', longitude: '-78.48' }, quito, 'is quiet'],
  ['no place chosen yet', { latitude: 4.6, longitude: -74.1 }, undefined, 'is quiet'],
  ['a cart from nowhere', { latitude: 0, longitude: 0 }, quito, 'is quiet'],
  ['no cart', undefined, undefined, 'is quiet'],
])('offering to move the cart: %s', (_name, cart, selectedLocation, outcome) => {
  // The stores outlive a case: without this, the dialog that the first one opens would still be
  // there in the next.
  useGlobalStore.setState(globalValues);
  useGeoStore.setState({ selectedLocation });
  useShoppingCartStore.setState({ shoppingCart: cart as unknown as Cart | undefined });
  const onPressNewShoppingCart = () => {};
  useShoppingCartStore.getState().handleMoveShoppingCart(onPressNewShoppingCart);

  const { moveCartConfig, messageError } = useGlobalStore.getState();
  expect(moveCartConfig).toEqual(outcome === 'asks' ? { show: true, onPressNewShoppingCart } : undefined);
  expect(messageError).toBeUndefined();
});

test('only options that were chosen are read out', () => {
  const answers = (...amounts: number[]) => ({
    answers: amounts.map((amount, index) => ({ name: `Salsa ${index}`, amount })),
  });
  const line = (...questions: object[]) =>
    ({ questionsAndAnswers: questions }) as Pick<CartProduct, 'questionsAndAnswers'>;
  // `Salsa 1` has the amount 0 and drops out; the numbering starts anew with each question.
  expect(showModifiers(line(answers(1, 0, 2), answers(3)))).toBe('Salsa 0 x 1, Salsa 2 x 2, Salsa 0 x 3');
  expect(showModifiers(line(answers(0)))).toBe('');
});
