/*
 * Checks that a note written by `writeNote` can be read back by `isWantedBy` and
 * `isAnythingWantedBy`.
 */
import { t } from '@/i18n';

import { isAnythingWantedBy, isWantedBy, writeNote } from './utensilsNote';

/**
 * The names must come in the order of the `utensils` list, since the notes are compared as whole
 * strings.
 */
const without = (...names: ('forks' | 'napkins' | 'sauces')[]) =>
  names.map((name) => `${t('common.without')} ${t(`shoppingCart.${name}`)}`).join(', ');

test('the kitchen reads what it may leave out, in one order, and the customer finds their answer again', () => {
  const note = writeNote((utensil) => utensil === 'sauces');
  expect(note).toBe(without('forks', 'napkins'));
  expect([isWantedBy(note)('sauces'), isWantedBy(note)('forks'), isAnythingWantedBy(note)]).toEqual([
    true,
    false,
    true,
  ]);
  expect(isAnythingWantedBy(without('forks', 'napkins', 'sauces'))).toBe(false);
  // An empty note means that everything is wanted.
  expect(writeNote(() => true)).toBe('');
});
