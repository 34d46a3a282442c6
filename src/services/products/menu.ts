import { type CategoryWithProducts } from '@crunvo/records';

import { type MenuPage } from './requests';

/** The menu as everybody counts it, screens and links alike. What is hidden, like the gifts, has no place in it. */
export const getMenuCategories = (pages: MenuPage[] = []): CategoryWithProducts[] =>
  pages.flatMap(({ data }) => data).filter(({ displayInMenu }) => displayInMenu);
