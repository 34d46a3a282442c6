/*
 * Checks the sample data itself: how picture addresses are resized and how sample lists are cut
 * into pages.
 */
import { prepareMockPaginated, prepareNewMockPaginated } from '@/builders/pages';

import { transformMockImageSize } from './mockImages';
import { mockProductDetails } from './mocks';

// Without this, resizing would hand addresses back unchanged. Jest lifts the call above the
// imports, so the modules already see the mocked flag.
jest.mock('@/utils/mockMode', () => ({ shouldMock: true }));

test('sample pictures come in the size that was asked for last', () => {
  const url = mockProductDetails('1', { imageHeight: 600, imageWidth: 600 }).images[0]?.url ?? '';
  expect(url).toMatch(/\/image\/upload\/c_fill,h_600,w_600\/[^/]+$/);
  const small = { imageHeight: 60, imageWidth: 40 };
  expect(transformMockImageSize(url, small)).toBe(url.replace('h_600,w_600', 'h_60,w_40'));
  expect(() => transformMockImageSize('https://other.example/a.jpg', small)).toThrow(
    'Only cloudinary images',
  );
});

test('a sample list has a last page, also when it is searched', () => {
  const dishes = Array.from({ length: 12 }, (_, index) => ({ name: `Dish ${index + 1}` }));
  expect(prepareNewMockPaginated(dishes, { page: 2, pageSize: 5 }).hasMorePages).toBe(true);
  expect(prepareNewMockPaginated(dishes, { page: 3, pageSize: 5 })).toEqual({
    data: [{ name: 'Dish 11' }, { name: 'Dish 12' }],
    page: 3,
    hasMorePages: false,
    size: 5,
  });
  // The search ignores case and outer spaces: it finds Dish 1, 10, 11 and 12. At three a page, the
  // second holds only Dish 12, yet to is 2 × 3 = 6.
  const found = prepareMockPaginated(dishes, { page: 2, pageSize: 3 }, { query: ' DISH 1', field: 'name' });
  expect(found).toMatchObject({ data: [{ name: 'Dish 12' }], meta: { total: 4, last_page: 2, to: 6 } });
});
