/*
 * Drives the configuration form the way a screen does: small builders make a product, `open`
 * registers it and collects each form it is told, and the tests choose answers by name.
 * Expectations are read from the latest form, since a choice shows up in a newly told form. Prices
 * go through `getProductTotals`, so the chosen answers and their sums are checked together.
 */
import { type ProductAnswer, type ProductDetails, type ProductQuestion } from '@crunvo/records';

import { getProductTotals, type Modifier, type ModifiersForm, registerModifiersForm } from '.';

const priceOf = (netPrice: number) => ({
  NORMAL: { category: 'NORMAL' as const, netPrice, grossPrice: netPrice / 1.1, taxes: [] },
});

const answer = (name: string, price = 0, questions: ProductQuestion[] = []): ProductAnswer => ({
  productId: name,
  name,
  images: [],
  prices: priceOf(price),
  type: 'MODIFIER',
  renderType: null,
  questions,
});

const question = (
  name: string,
  limits: [number, number],
  answers: ProductAnswer[],
  type: ProductQuestion['type'] = null,
): ProductQuestion => ({
  questionId: name,
  name,
  description: '',
  min: limits[0],
  max: limits[1],
  type,
  answers,
});

/**
 * The base price of 5 is part of each total expected below.
 */
const product = (...questions: ProductQuestion[]): ProductDetails => ({
  productId: '7',
  name: 'Combo',
  description: '',
  images: [],
  prices: priceOf(5),
  attributes: { externalId: '001', showInMenu: true },
  available: true,
  questions,
  maxAmountForSale: 0,
});

/** The screen: it holds the last form it was given, and finds answers by their name. */
function open(record: ProductDetails) {
  const forms: ModifiersForm[] = [];
  // The first form arrives during this call, so `form()` has one to return as soon as `open` is
  // done.
  const end = registerModifiersForm(record, (next) => forms.push(next));
  const form = () => forms[forms.length - 1] as ModifiersForm;
  // Goes down into answers that aren't chosen too, so a nested answer can be found before its
  // parent is picked.
  const listModifiers = (groups: ModifiersForm['renderer']): Modifier[] =>
    groups.flatMap(({ modifiers }) => modifiers.flatMap((one) => [one, ...listModifiers(one.groups)]));
  // Takes the first match, so answer names must be unique within a product.
  const find = (name: string) =>
    listModifiers(form().renderer).find((modifier) => modifier.name === name) as Modifier;
  const choose = (name: string, amount = 1) => find(name).handleChange(amount);
  const chosen = () =>
    Object.fromEntries(
      listModifiers(form().renderer)
        .filter(({ amount }) => amount > 0)
        .map(({ name, amount }) => [name, amount]),
    );
  const price = () => getProductTotals(form().product).netPrice;
  return { forms, form, find, choose, chosen, price, end };
}

/**
 * Cola brings a required choice of its own and Agua none, so the same group can be filled and
 * still incomplete.
 */
const drink = question(
  'Bebida',
  [1, 1],
  [
    answer('Cola', 0.5, [question('Hielo', [1, 1], [answer('Mucho'), answer('Limón', 0.25)])]),
    answer('Agua'),
  ],
);
const sauces = question('Salsas', [0, 2], [answer('Ají', 0.1), answer('Ajo', 0.2), answer('BBQ', 0.3)]);
const pieces = question('Presas', [2, 6], [answer('Ala'), answer('Pierna', 1)], 'QUANTITY');

test('a radio replaces the one before, with all that was chosen about it', () => {
  const { choose, chosen, price, find } = open(product(drink));
  expect(find('Cola').type).toBe('RADIO');
  choose('Cola');
  choose('Limón');
  expect(chosen()).toEqual({ Cola: 1, Limón: 1 });
  // 5 + 0.5 + 0.25. The totals read only the first level of answers, so Cola's price must already
  // hold Limón's 0.25.
  expect(price()).toBe(5.75);
  choose('Agua');
  expect(chosen()).toEqual({ Agua: 1 });
  expect(price()).toBe(5);
});

test('a group takes as many units as it may have, and says so when there are more', () => {
  const { choose, chosen, form, find, price } = open(product(sauces, pieces));
  expect([find('Ají').type, find('Ala').type]).toEqual(['CHECKBOX', 'COUNTER']);
  ['Ají', 'Ajo', 'BBQ'].forEach((sauce) => choose(sauce));
  // Three sauces where two are allowed: the excess is reported at once, without `validate`.
  expect(form().renderer[0]).toMatchObject({ errors: [{ code: 201 }], status: 'ERROR' });
  choose('BBQ', 0);
  expect(form().renderer[0]).toMatchObject({ errors: [], status: 'OK' });
  // 7 is above the maximum of 6; the amount is kept and reported, not cut down.
  choose('Pierna', 7);
  expect(form().renderer[1]).toMatchObject({ errors: [{ code: 201 }] });
  choose('Pierna', 2);
  expect(form().validate()).toBe('OK');
  expect(chosen()).toEqual({ Ají: 1, Ajo: 1, Pierna: 2 });
  // 5 + 0.1 + 0.2 + 2 × 1.
  expect(price()).toBe(7.3);
});

test('what is missing is pointed out when the customer wants to go on, down to the choices about an answer', () => {
  const { choose, form, find } = open(product(sauces, drink));
  // The empty drink group is already incomplete, but its error stays untold until `validate` is
  // called.
  expect(form().renderer.map(({ errors, status }) => [errors.length, status])).toEqual([
    [0, 'OK'],
    [0, 'ERROR'],
  ]);
  expect(form().validate()).toBe('ERROR');
  expect(form().renderer[1]?.errors).toEqual([{ code: 202 }]);
  choose('Cola');
  // Cola fills the drink group, so its own error goes; the status stays ERROR because the ice
  // question under Cola is still open.
  expect(form().renderer[1]).toMatchObject({ errors: [], status: 'ERROR' });
  // The check stays switched on after `validate`, so a group that comes into play later shows its
  // missing choice right away.
  expect(find('Cola').groups[0]).toMatchObject({ errors: [{ code: 202 }], required: true });
  choose('Mucho');
  expect(form().validate()).toBe('OK');
});

test('choosing something about an answer chooses the answer', () => {
  const { choose, chosen, find } = open(product(drink));
  choose('Mucho');
  expect(chosen()).toEqual({ Cola: 1, Mucho: 1 });
  // The parent's data carries the nested amounts in catalogue order: Mucho 1, Limón 0.
  expect(find('Cola').data.questions[0]?.answers.map(({ amount }) => amount)).toEqual([1, 0]);
});

test.each([
  ['one is chosen by itself', question('Base', [1, 1], [answer('Arroz')]), 1],
  ['two are chosen by themselves', question('Base', [2, 2], [answer('Arroz')]), 2],
  ['none is when it may be left out', question('Base', [0, 1], [answer('Arroz')]), 0],
])('of an only answer, %s', (_name, base, units) => {
  const { find, form, choose } = open(product(base));
  expect(find('Arroz').amount).toBe(units);
  choose('Arroz');
  // Choosing again must not bring the preselected 2 down to 1; the optional answer goes from 0 to
  // 1.
  expect(find('Arroz').amount).toBe(units || 1);
  expect(form().validate()).toBe('OK');
});

test('an edited line starts from its choices, counted for one unit', () => {
  const first = open(product(drink, pieces));
  first.choose('Limón');
  first.choose('Pierna', 2);
  // In the order of the product's questions: drink, then pieces.
  const [chosenDrink, chosenPieces] = first.form().product.questionsAndAnswers;
  // Builds a cart line of three units. A line counts its answers for all units together, so each
  // amount, nested ones included, is tripled: Pierna 2 becomes 6. The pattern reads one digit,
  // enough for the amounts used here.
  const line = {
    ...first.form().product,
    amount: 3,
    questionsAndAnswers: JSON.parse(
      JSON.stringify([chosenDrink, chosenPieces]).replace(/"amount":(\d)/g, (_, n) => `"amount":${n * 3}`),
    ),
  };
  // One unit is 5 + 0.75 + 2 = 7.75, and three are 23.25.
  expect(getProductTotals(line, 3)).toMatchObject({ netPrice: 23.25, unitNetPrice: 7.75 });

  const edited = open(line);
  expect(edited.chosen()).toEqual({ Cola: 1, Limón: 1, Pierna: 2 });
  // Still 7.75: the 0.25 inside Cola's line price isn't added a second time on reopening.
  expect(edited.price()).toBe(7.75);
});

test('an old form writes to the current one, under ids that stay', () => {
  const { choose, chosen, forms, form, end } = open(product(drink, sauces));
  // Kept from before the change below, so its handlers belong to an outdated form.
  const old = form().renderer;
  choose('Agua');
  old[1]?.modifiers[0]?.handleChange(1);
  expect(chosen()).toEqual({ Agua: 1, Ají: 1 });
  expect(form().renderer.map(({ id }) => id)).toEqual(old.map(({ id }) => id));
  // Two drinks and three sauces: five answers, five different ids.
  expect(new Set(form().renderer.flatMap(({ modifiers }) => modifiers.map(({ id }) => id))).size).toBe(5);

  const told = forms.length;
  end();
  // The handler still runs after the end, but no further form is told.
  choose('Ajo');
  expect(forms).toHaveLength(told);
});
