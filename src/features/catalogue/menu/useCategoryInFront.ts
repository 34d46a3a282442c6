import { type CategoryWithProducts } from '@crunvo/records';
import { type FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';

import { logCategoryImpressionUtility } from '@/analytics';

/**
 * Which category the tabs mark: the one that the customer has scrolled to, or tapped. A tapped one stays marked until
 * they scroll by themselves, whatever passes by on the way, and also when the list ends before it reaches the top.
 */
export function useCategoryInFront(categories: CategoryWithProducts[]) {
  const list = useRef<FlashListRef<CategoryWithProducts>>(null);
  const isTapped = useRef(false);
  const [activeCategoryIndex, setActiveCategoryIndex] = useState(0);

  const scrollTo = (index: number) => {
    isTapped.current = true;
    setActiveCategoryIndex(index);
    void list.current?.scrollToIndex({ index, animated: true });
  };
  const see = (index: number) => {
    if (isTapped.current) return;
    setActiveCategoryIndex(index);
    const category = categories[index];
    if (category) logCategoryImpressionUtility(category);
  };
  const takeOver = () => {
    isTapped.current = false;
  };
  return {
    list,
    activeCategoryIndex,
    setActiveCategoryIndex,
    scrollTo,
    see,
    /** For the view around the list: a finger or a wheel moves it. */
    byHand: { onTouchMove: takeOver, onWheel: takeOver },
  };
}
