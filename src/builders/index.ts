/**
 * Sample records of every kind, for what answers in mock mode and for tests. Only `mocks.ts` files import them:
 * see `shouldMock`.
 */
import { faker } from '@faker-js/faker/locale/es';

export * from './brand';
export * from './carts';
export * from './coupons';
export * from './customers';
export * from './fulfilment';
export * from './images';
export * from './notifications';
export * from './orders';
export * from './payments';
export * from './places';
export * from './products';
export * from './references';
export * from './stores';
export * as utils from './utils';

/** The same seed gives the same records. */
export const Builders = { seed: (seed: number): void => void faker.seed(seed) };
