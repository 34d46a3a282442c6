/*
 * Calls the mocks of users, addresses and orders directly and checks that what is posted can be
 * read back. They keep their records between calls, so each test counts on finding its own list
 * empty at the start.
 */
import { type Address } from '@crunvo/records';

import { mockAddresses, mockDeleteAddress, mockPostAddress, mockPutAddress } from './addresses/mocks';
import { mockOrderDetails, mockOrderHistory, mockPostOrder } from './orders/mocks';
import { mockPostUser, mockUser } from './users/mocks';

test('a customer of mock mode has no profile until it is completed', () => {
  // Must run before the post below, which creates the profile.
  expect(mockUser).toThrow('No user for uid: ');
  mockPostUser({ name: 'Eva', privacyPolicies: [{ id: 2, isActive: false }] });
  // `lastname` was never sent, so the mock supplies it. A policy goes in as `id` and `isActive`
  // and comes back as `privacyPolicyId` and `status`.
  expect(mockUser()).toMatchObject({
    name: 'Eva',
    lastname: 'Mora',
    privacyPolicies: [{ privacyPolicyId: 2, status: false }],
  });
});

test('addresses of mock mode are kept, changed and removed, with one default', () => {
  const read = () => mockAddresses().map((item: Address) => [item.nickname, item.default]);
  const home = mockPostAddress({ nickname: 'HOME', default: true });
  const work = mockPostAddress({ nickname: 'WORK', default: true });
  expect(read()).toEqual([
    ['HOME', false],
    ['WORK', true],
  ]);

  // `home` is the reply to its post, so it carries the id by which the entry is found.
  mockPutAddress({ ...home, nickname: 'Casa', default: true });
  mockDeleteAddress(work.id);
  expect(read()).toEqual([['Casa', true]]);
});

test('what was ordered is in the history, and stays what it was', () => {
  const { seq_id } = mockPostOrder(mockOrderDetails(1));
  // An array in `toMatchObject` must match in length too: exactly one order is kept.
  expect(mockOrderHistory()).toMatchObject([{ id: 1, seq_id }]);
  expect(mockOrderDetails(1)).toMatchObject({ id: 1, seq_id });
});
