/*
 * Checks which products a restaurant shows while it is open, closed or not known yet.
 */
import { productBuilders } from '@/builders/products';

import { getVisibleProducts } from './visibility';

const build = (productId: string, available: boolean, showInMenu: boolean) =>
  productBuilders.buildBaseProduct({ productId, available, attributes: { externalId: '', showInMenu } });

/**
 * The last has no attributes, which its type forbids, hence the cast. It must be left out without
 * an error.
 */
const products = [
  build('ready', true, true),
  build('sold out', false, true),
  build('hidden', true, false),
  { ...build('incomplete', true, true), attributes: undefined as never },
];

// Not known yet counts as closed.
test.each([
  ['open', true, ['ready']],
  ['closed', false, ['ready', 'sold out']],
  ['not known yet', undefined, ['ready', 'sold out']],
])('what a restaurant shows that is %s', (_name, isOpen, shown) => {
  expect(getVisibleProducts(products, isOpen).map(({ productId }) => productId)).toEqual(shown);
});
