/*
 * Tests the formatting of card numbers and expiry dates, the brand told by the leading digits, and
 * what is shown of a saved card. The typing tests replay one key after another, each on the text
 * that the formatter returned for the key before.
 */
import {
  cardExpirationFormatUtility,
  cardNumberFormatterUtility,
  getCreditCardIconByCardNumberUtility,
  getDataCardUtility,
  getMaskedCardNumberUtility,
} from './cards';

type Formatter = (previousText: string, newText: string) => string;

/** What stands in the field after each key; "<" deletes the last character. */
const typeIn = (format: Formatter, keys: string) =>
  [...keys].reduce<string[]>((texts, key) => {
    const text = texts.at(-1) ?? '';
    return [...texts, format(text, key === '<' ? text.slice(0, -1) : text + key)];
  }, []);

test('a card number is grouped while it is typed, and can be deleted again', () => {
  // The fourth digit brings its blank along. Deleting goes from '4111 1' to '4111 ' and then to
  // '4111', and only the next digit groups the text again.
  expect(typeIn(cardNumberFormatterUtility, '41111<<2')).toEqual([
    '4',
    '41',
    '411',
    '4111 ',
    '4111 1',
    '4111 ',
    '4111',
    '4111 2',
  ]);
  expect(typeIn(cardNumberFormatterUtility, '41111111111111119').at(-1)).toBe('4111 1111 1111 1111');
});

test('an expiry date is typed without its slash', () => {
  // The slash comes with the third digit, and the 5 finds no room. Deleting the 3 leaves '12/',
  // still longer than two characters, so the slash needs a deletion of its own.
  expect(typeIn(cardExpirationFormatUtility, '12345<<<<')).toEqual([
    '1',
    '12',
    '12/3',
    '12/34',
    '12/34',
    '12/3',
    '12/',
    '12',
    '1',
  ]);
});

test.each([
  ['4111', 'visa'],
  ['5100', 'mastercard'],
  ['6011', 'discover'],
  ['3600', 'diners'],
  ['3400', 'amex'],
  ['3500', undefined],
  [undefined, undefined],
])('a number that begins with %s is of the brand %s', (number, brand) => {
  const { icon, type } = getCreditCardIconByCardNumberUtility(number);
  expect([type, Boolean(icon)]).toEqual([brand, Boolean(brand)]);
});

test('a saved card is shown as its provider describes it', () => {
  const card = {
    firstSix: '360000',
    lastFour: '1234',
    company: 'diners club',
    number: '**1234',
    type: 'visa',
  };
  // The brand comes from `company` here, not from `type`.
  const duna = getDataCardUtility(card, 34);
  expect(duna).toEqual({ owner: '', number: '3600001234', type: 'diners' });
  expect(getMaskedCardNumberUtility(duna.number ?? '')).toBe('3600 **** **** 1234');
  expect(getDataCardUtility(card, 13)).toEqual({ owner: 'Propietario', number: '**1234', type: 'visa' });
  expect(getDataCardUtility(card, 4)).toEqual({});
});
