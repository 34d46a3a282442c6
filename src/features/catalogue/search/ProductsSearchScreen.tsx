/*
 * Puts the product search on a page that doesn't scroll, since its list does.
 */
import { ScreenTemplate } from '@/components/global/ScreenTemplate';

import { ProductsSearch } from './ProductsSearch';

export const ProductsSearchScreen = () => (
  <ScreenTemplate scrollable={false}>
    <ProductsSearch />
  </ScreenTemplate>
);
