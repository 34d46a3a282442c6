/*
 * Puts the category screen into the shared template, whose own scrolling is switched off.
 */
import { ScreenTemplate } from '@/components/global/ScreenTemplate';

import { ProductsHome } from './ProductsHome';

export const ProductsHomeScreen = () => (
  <ScreenTemplate scrollable={false}>
    <ProductsHome />
  </ScreenTemplate>
);
