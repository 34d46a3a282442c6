/*
 * Checks which offer getPromotionHelper picks for a kind of visitor and a service, from a table of
 * cases.
 */
import { getPromotionHelper } from './usePromotion';

const offer = (productId: string) => ({ show: true, productId });
const oldUser = { delivery: offer('old delivery'), pickup: offer('old pickup') };
/**
 * Has no pickup on purpose: a new visitor of service 3 must get nothing, not fall back on the old
 * pickup.
 */
const newUser = { delivery: offer('new delivery') };

test.each([
  ['new', '1', { newUser, oldUser }, 'new delivery'],
  ['returning', '1', { newUser, oldUser }, 'old delivery'],
  [undefined, '3', { newUser, oldUser }, 'old pickup'],
  ['new', '3', { newUser, oldUser }, undefined],
  ['new', '1', { oldUser }, undefined],
  ['returning', '2', { oldUser }, undefined],
  ['returning', '1', undefined, undefined],
] as const)('a %s visitor of service %s', (visitor, service, offers, productId) => {
  expect(getPromotionHelper(service, visitor, offers)?.productId).toBe(productId);
});
