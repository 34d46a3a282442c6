import { type CategoryWithProducts } from '@crunvo/records';

import { isSame, type Menu } from './useMenu';

interface ShownCategory {
  /** Its place among the tabs; -1 when none of them is marked. */
  index: number;
  /** Undefined while it is being looked for. */
  category?: CategoryWithProducts;
}

/**
 * What the screen of one category shows. The menu's own record is the newest; the one that the customer has pressed only
 * bridges the time until the menu is there, and only in the restaurant that it comes from.
 */
export function getShownCategory(
  wanted: CategoryWithProducts,
  { categories, extent, isAtRest }: Pick<Menu, 'categories' | 'extent' | 'isAtRest'>,
  isFromHere: boolean,
): ShownCategory {
  const index = categories.findIndex(isSame(wanted));
  if (extent === 'nothing') return isFromHere && !isAtRest ? { index, category: wanted } : { index };
  if (extent === 'former') return { index };
  if (index >= 0) return { index, category: categories[index] };
  // A link may lead to what the menu hides.
  if (!wanted.displayInMenu) return { index, category: wanted };
  return extent === 'all' ? { index: 0, category: categories[0] } : { index };
}
