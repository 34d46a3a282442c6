/*
 * Checks which category and tab index getShownCategory returns for each extent of the menu, mostly
 * through one table. A row holds the wanted record, the menu's categories, the extent and whether
 * the record comes from this restaurant, then the expected name and index.
 */
import { type CategoryWithProducts } from '@crunvo/records';

import { getShownCategory } from './shownCategory';

const build = (categoryId: number, name: string, displayInMenu = true) =>
  ({ categoryId, name, displayInMenu }) as CategoryWithProducts;
/**
 * Has the same id as the second record of the whole menu. Matching goes by id, so only the name
 * reveals which of the two came back.
 */
const pressed = build(2, 'as it was pressed');
const hidden = build(2, 'hidden', false);
const others = [build(1, 'first'), build(3, 'third')];
const whole = [build(1, 'first'), build(2, 'as the menu has it')];

test.each([
  ['shows at once what was pressed', pressed, [], 'nothing', true, 'as it was pressed', -1],
  ['sells nothing of another country', pressed, [], 'nothing', false, undefined, -1],
  ['sells nothing of the former restaurant', pressed, whole, 'former', false, undefined, 1],
  ['shows the newest record', pressed, whole, 'some', true, 'as the menu has it', 1],
  ['waits while the new menu is searched', pressed, others, 'some', false, undefined, -1],
  ['shows the first category instead of one that is not sold', pressed, others, 'all', false, 'first', 0],
  ['marks no tab for what the menu hides', hidden, others, 'all', true, 'hidden', -1],
  ['has nothing to show of an empty menu', pressed, [], 'all', true, undefined, 0],
] as const)('the screen of a category %s', (_name, wanted, categories, extent, isFromHere, name, index) => {
  // The spread makes a mutable array of the readonly tuple that "as const" produces. Being at rest
  // matters only for the extent 'nothing', which the last test covers.
  const menu = { categories: [...categories], extent, isAtRest: false };
  const shown = getShownCategory(wanted, menu, isFromHere);
  expect([shown.category?.name, shown.index]).toEqual([name, index]);
});

// Differs from the table's first row only in isAtRest, which takes the pressed record away.
test('what was pressed in a menu that cannot be read is not sold either', () => {
  const menu = { categories: [], extent: 'nothing', isAtRest: true } as const;
  expect(getShownCategory(pressed, { ...menu, categories: [] }, true).category).toBeUndefined();
});
