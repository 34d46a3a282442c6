/*
 * Sets the menu in a template that doesn't scroll, since its lists do.
 */
import { ScreenTemplate } from '@/components/global/ScreenTemplate';

import { CategoriesHome } from './CategoriesHome';

export const CategoriesHomeScreen = () => (
  <ScreenTemplate scrollable={false}>
    <CategoriesHome />
  </ScreenTemplate>
);
