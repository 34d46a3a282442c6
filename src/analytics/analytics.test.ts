/*
 * Tests the helpers that shape what analytics services are told: the identity made from a profile,
 * the wording of a refusal, and the texts and items made from products. The first two run through
 * tables of cases. The last builds its cart answers with `answer` and `question`, which fill in a
 * few fields and cast the rest away.
 */
import { type BaseProduct, type CartProductAnswer, type CartProductQuestion } from '@crunvo/records';

import { describeRefusal } from './refusal';
import { getFormatProductsHelper, getUserIdentifyUtility, getVariantsHelper } from '.';

/**
 * The complete phone; the broken ones below are cast to its type.
 */
const phone = { countryCode: '+56', countryIsoCode: 'CL', number: '912345678' };

// The helper runs while the table is built, so an exception there stops the whole file and not
// just one case. The dialling code and number are simply joined: without a code, "0991234567" gets
// +593 in front and keeps its zero. Without a uid there is no identity, whatever else is known.
test.each([
  [
    'a profile',
    getUserIdentifyUtility({ uid: 'ana', name: 'Ana', lastname: 'Paz', phone }),
    { id: 'ana', firstName: 'Ana', lastName: 'Paz', name: 'Ana Paz', phone: '+56912345678' },
  ],
  [
    'a profile of Google, whose phone is nobody’s word',
    getUserIdentifyUtility(
      { uid: 'ana', email: 'ana@example.com' },
      { firstName: 'Ana', name: 'Ana P.', phone: '1' },
    ),
    { id: 'ana', email: 'ana@example.com', firstName: 'Ana', name: 'Ana P.' },
  ],
  [
    'a phone without a dialling code',
    getUserIdentifyUtility({ uid: 'ana', phone: { number: '0991234567' } as typeof phone }),
    { id: 'ana', phone: '+5930991234567' },
  ],
  [
    'a phone without a number',
    getUserIdentifyUtility({ uid: 'ana', phone: {} as typeof phone }),
    { id: 'ana' },
  ],
  ['nobody', getUserIdentifyUtility(undefined, { name: 'Ana' }), undefined],
])('%s is told to Segment as it is', (_name, identify, expected) => {
  // `toEqual` treats a key that is undefined like one that is absent.
  expect(identify).toEqual(expected);
});

// A message about a status code passes unchanged. Other texts shrink to "refused", and a list of
// fields to the field's name, whether it stands under `warning` or `message`.
test.each([
  ['Request failed with status code 500', 'Request failed with status code 500'],
  ['pa55word is too short', 'refused'],
  [
    { message: 'pa55word is too short', warning: [{ field: 'password', value: 'pa55word!' }] },
    'password refused',
  ],
  [{ message: [{ field: 'currentPassword', value: 'Not pa55word' }] }, 'currentPassword refused'],
])('a refused password is never repeated: %j', (failure, expected) => {
  expect(describeRefusal(failure)).toBe(expected);
});

/**
 * The answers in `own` become the choices within this one, wrapped in a single question.
 */
const answer = (name: string, netPrice: number, amount: number, ...own: CartProductAnswer[]) =>
  ({
    name,
    amount,
    prices: { NORMAL: { netPrice } },
    questionsAndAnswers: own.length > 0 ? [{ answers: own }] : [],
  }) as unknown as CartProductAnswer;
const question = (...answers: CartProductAnswer[]) => ({ answers }) as CartProductQuestion;

test('the choices about a product are told as far as they cost something', () => {
  // A costs 1 and is taken twice, hence "x2 A", followed by its own choice B. C costs nothing and
  // is left out, yet D beneath it costs 1 and is still named.
  const chosen = [question(answer('A', 1, 2, answer('B', 0.5, 1)), answer('C', 0, 1, answer('D', 1, 1)))];
  expect(getVariantsHelper(chosen)).toBe('x2 A (x1 B) (x1 D)');
  // Where nothing costs anything the result is undefined, not an empty text.
  expect(getVariantsHelper([question(answer('C', 0, 1, answer('E', 0, 1)))])).toBeUndefined();

  // Without prices the value falls back to 0, and the category leaves no trace in the item.
  const product = { name: 'Combo', attributes: { externalId: 'POS7' }, category: { categoryId: 3 } };
  expect(getFormatProductsHelper([product as unknown as BaseProduct], 'COP')).toEqual([
    { item_id: 'POS7', item_name: 'Combo', value: 0, currency: 'COP' },
  ]);
});
