/*
 * Runs useMenu against a mocked back end and compares the states it passes through, each reduced
 * to a line of category ids, 'empty' or 'placeholder'. The table covers reading that goes on by
 * itself until there is something to see; the last test asks for a page by hand.
 */
import { type Category, type Store } from '@crunvo/records';
import { act } from '@testing-library/react-native';

import { httpClient } from '@/platform/backEnd';
import { setUpPhone } from '@/services/phone.fixture';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { type Menu, useMenu } from './useMenu';

const phone = setUpPhone();
const request = jest.spyOn(httpClient, 'request');

const build = (categoryId: number, displayInMenu = true): Category =>
  ({ categoryId, displayInMenu, products: [] }) as object as Category;
const hide = (categoryId: number) => build(categoryId, false);

/** The back end has this menu; the page after its last one fails. */
const serve = (pages: Category[][], hasMorePages = false) =>
  request.mockImplementation(async ({ params }) => {
    // Pages count from 1, so page 1 is pages[0]. With hasMorePages forced to true the hook also
    // asks for the page after the last, finds no data and meets the error.
    const { page } = params as { page: number };
    const data = pages[page - 1];
    if (!data) throw new Error('Refused');
    return { data: { data, page, hasMorePages: hasMorePages || page < pages.length } };
  });

// Without a storeId the menu is never at rest, and 'empty' could not appear.
beforeEach(() => {
  useAppParametersStore.setState({ appParametersIds: { vendorId: '1' } as never });
  useStoresStore.setState({ selectedStore: { storeId: 101 } as Store });
});

const read = ({ categories, isAtRest }: Menu) =>
  categories.map(({ categoryId }) => categoryId).join(' ') || (isAtRest ? 'empty' : 'placeholder');

// With 2 wanted from the pages 1, 2 and 3, reading stops after the second: '1 2'. A wanted
// category that is hidden isn't searched for; any visible one will do, so the first page is
// enough: '1'.
test.each([
  ['is read as far as the customer looks', [[build(1)], [build(2)]], false, undefined, '1'],
  ['begins with hidden pages', [[hide(1)], [hide(2)], [build(3)], [build(4)]], false, undefined, '3'],
  ['has nothing at all', [[]], false, undefined, 'empty'],
  ['hides all it has', [[hide(1)], [hide(2)]], false, undefined, 'empty'],
  ['fails before there is anything to see', [[hide(1)]], true, undefined, 'empty'],
  ['holds what is wanted further down', [[build(1)], [build(2)], [build(3)]], false, build(2), '1 2'],
  ['lacks what is wanted', [[build(1)], [build(2)]], false, build(7), '1 2'],
  ['hides what is wanted', [[build(1)], [hide(2)]], false, hide(2), '1'],
])('a menu that %s', async (_name, pages, isBroken, wanted, shown) => {
  serve(pages, isBroken);
  const screen = phone.show(() => useMenu(wanted), read);
  await screen.waitFor(shown);
  // A page too many would arrive only after the expected text, so the last state is compared once
  // all requests have ended.
  await phone.waitForQuiet();
  // Nobody is told that there is nothing while there may still be something.
  expect(screen.shown.slice(0, -1)).not.toContain('empty');
  expect(screen.shown.at(-1)).toBe(shown);
});

test('the end of the list brings the next page, once', async () => {
  serve([[build(1)], [build(2)], [build(3)]]);
  const screen = phone.show(useMenu, read);
  await screen.waitFor('1');
  // Both calls come while one page is there, so each sets the wanted count to 1 + 1 = 2. The
  // second page satisfies that, and the third is not read.
  act(() => screen.hooks().loadMore());
  act(() => screen.hooks().loadMore());
  await screen.waitFor('1 2');
  await phone.waitForQuiet();
  expect(screen.shown).toEqual(['placeholder', '1', '1 2']);
});
