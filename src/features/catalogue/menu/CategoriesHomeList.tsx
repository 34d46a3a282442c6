/*
 * Draws the categories as a two-column grid that loads more near its end and can be pulled to
 * refresh. A press on a card hands its index up, so that the tabs of the other layout can start
 * from the same category.
 */
import { FlashList } from '@shopify/flash-list';
import { StyleSheet, Text } from 'react-native';

import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { CategoryCard } from './CategoryCard';
import { CategoriesHomeListPlaceHolder } from './MenuPlaceholders';
import { type Menu } from './useMenu';

/**
 * Shared with the list of a single category, which takes the same menu and leaves the same room.
 */
export interface MenuListProps {
  menu: Menu;
  /** What floats over the end of the list. */
  bottomSpace: number;
}

/**
 * Kept outside the list component so that its identity stays the same; created inside, it would be
 * mounted anew with every render.
 */
const Title = () => (
  <Text style={styles.title} role="heading" {...recordable}>
    {t('categoriesHomeList.title').toUpperCase()}
  </Text>
);

/** The menu as a grid of categories. */
export const CategoriesHomeList = ({
  menu,
  bottomSpace,
  setActiveCategoryIndex,
}: MenuListProps & { setActiveCategoryIndex: (index: number) => void }) => (
  <FlashList
    data={menu.categories}
    numColumns={2}
    keyExtractor={({ categoryId }, index) => String(categoryId ?? index)}
    renderItem={({ item, index }) => (
      <CategoryCard category={item} index={index} storeId={menu.storeId} onPress={setActiveCategoryIndex} />
    )}
    ListHeaderComponent={Title}
    ListFooterComponent={menu.isFetchingMore ? CategoriesHomeListPlaceHolder : null}
    onEndReached={menu.loadMore}
    onEndReachedThreshold={0.5}
    refreshing={menu.isRefreshing}
    onRefresh={menu.refresh}
    showsVerticalScrollIndicator={false}
    contentContainerStyle={{ paddingHorizontal: $space.s, paddingBottom: bottomSpace }}
  />
);

/**
 * The side padding adds to the list's own, which puts the title in line with the cards and their
 * margins.
 */
const styles = StyleSheet.create({
  title: {
    ...$type.title,
    paddingVertical: $space.l,
    paddingHorizontal: $space.s,
    color: $palette.textBlack,
  },
});
