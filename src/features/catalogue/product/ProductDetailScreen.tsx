/*
 * Puts the product into a template whose scrolling is off, because ProductDetail's list scrolls
 * itself.
 */
import { ScreenTemplate } from '@/components/global/ScreenTemplate';

import { ProductDetail } from './ProductDetail';

export const ProductDetailScreen = () => (
  <ScreenTemplate scrollable={false}>
    <ProductDetail />
  </ScreenTemplate>
);
