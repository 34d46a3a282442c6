/*
 * Draws the menu as a vertical list with a whole category in each row, and tells the caller which
 * section is in front. Everything shown comes from the menu passed in: nearing the end calls
 * loadMore, pulling down calls refresh, and the footer placeholder stands while a further page is
 * fetched. The list itself keeps only the rows' sideways offsets and the short demo of the first
 * row.
 */
import { type CategoryWithProducts } from '@crunvo/records';
import { FlashList, type FlashListRef, type ViewToken } from '@shopify/flash-list';
import { type Ref, useEffect, useState } from 'react';

import { type MenuListProps } from './CategoriesHomeList';
import { CategoriesList } from './CategoriesList';
import { ProductsByCategoryListPlaceholder } from './MenuPlaceholders';

/** A section counts as seen when it is in view as a whole, or fills half of the screen. */
const viewabilityConfig = { viewAreaCoveragePercentThreshold: 50 };
/** By then the first row has shown that it moves. */
const demoMs = 1500;

interface ProductsByCategoryListProps extends MenuListProps {
  ref: Ref<FlashListRef<CategoryWithProducts>>;
  onSee: (index: number) => void;
}

/** The menu as one section for each category. */
export function ProductsByCategoryList({ ref, menu, bottomSpace, onSee }: ProductsByCategoryListProps) {
  // One map for the life of the list, changed in place, so that writing an offset draws nothing
  // anew. FlashList reuses its row components, and a position kept inside a row would pass to
  // another category.
  const [offsets] = useState(() => new Map<number, number>());
  const [isDemo, setIsDemo] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsDemo(false), demoMs);
    return () => clearTimeout(timer);
  }, []);

  const see = ({ viewableItems }: { viewableItems: ViewToken<CategoryWithProducts>[] }) => {
    // No section may meet the threshold while the list moves; the one reported last then stays.
    // The type test lets index 0 through, which a plain truth test would drop.
    const index = viewableItems[0]?.index;
    if (typeof index === 'number') onSee(index);
  };

  return (
    <FlashList
      ref={ref}
      data={menu.categories}
      keyExtractor={({ categoryId }, index) => String(categoryId ?? index)}
      renderItem={({ item, index }) => (
        <CategoriesList category={item} offsets={offsets} scrollDemo={isDemo && index === 0} />
      )}
      ListFooterComponent={menu.isFetchingMore ? ProductsByCategoryListPlaceholder : null}
      onEndReached={menu.loadMore}
      onEndReachedThreshold={1}
      refreshing={menu.isRefreshing}
      onRefresh={menu.refresh}
      onViewableItemsChanged={see}
      viewabilityConfig={viewabilityConfig}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingBottom: bottomSpace }}
    />
  );
}
