/*
 * Checks the pure helpers behind the store map: the distance over the globe, the refetch threshold
 * for a zoom, and the choice of the first active restaurant.
 */
import { type Store } from '@crunvo/records';

import { getDistanceBetweenCoordHelper, getFetchDistance, getNearestHelper } from './distances';

test('from Quito to Guayaquil it is some 270 kilometres, and to the next corner some metres', () => {
  expect(getDistanceBetweenCoordHelper(-0.1807, -78.4678, -2.1894, -79.8891)).toBeCloseTo(273.5, 0);
  expect(getDistanceBetweenCoordHelper(-0.18, -78.48, -0.18, -78.4799)).toBeCloseTo(0.011, 3);
});

// The threshold is twice the gap to the initial zoom, plus one. A missing zoom counts as 0, so
// with 15 as the initial one it gives 15 * 2 + 1 = 31.
test.each([
  [15, 1],
  [13, 5],
  [17, 5],
  [undefined, 31],
])('at zoom %s, other restaurants are asked for beyond %d km', (zoom, distance) => {
  expect(getFetchDistance(zoom)).toBe(distance);
});

test('the map begins with the selected restaurant, if it lists that one', () => {
  const [one, two, far] = [1, 2, 3].map((storeId) => ({ storeId }) as Store);
  expect(getNearestHelper(two, [one!, two!])).toBe(two);
  expect(getNearestHelper(far, [one!, two!])).toBe(one);
  expect(getNearestHelper(far, [])).toBeUndefined();
});
