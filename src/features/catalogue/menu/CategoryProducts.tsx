/*
 * Shows one category's products as a grid and logs those that come into view. Without a category
 * it waits with a placeholder while the menu is still being read. Once the menu is at rest, a
 * missing category, a hidden one and one without visible products all end at the same empty page,
 * whose button refreshes the menu.
 */
import { type BaseProduct, type CategoryWithProducts } from '@crunvo/records';
import { FlashList, type ViewToken } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';

import { useStoresStore } from '@/stores/useStoresStore';
import { $space } from '@/styles/layout';

import { ProductCard } from '../productCard/ProductCard';
import { getVisibleProducts } from '../productCard/visibility';
import { type MenuListProps } from './CategoriesHomeList';
import { EmptyProductsByCategoryList } from './EmptyProductsByCategoryList';
import { logProductImpressions } from './logProductImpressions';
import { CategoriesHomeListPlaceHolder } from './MenuPlaceholders';
import { SectionTitle } from './SectionTitle';

/**
 * Stands outside the component, so the list gets the same function on every render.
 */
const see = ({ viewableItems }: { viewableItems: ViewToken<BaseProduct>[] }) =>
  logProductImpressions(viewableItems.map(({ item }) => item));

/** The products of one category in two columns, or their placeholder while the menu is searched for it. */
export function CategoryProducts({
  category,
  menu,
  bottomSpace,
}: MenuListProps & { category: CategoryWithProducts | undefined }) {
  // Read before the early returns below, because hooks must run in the same order each time.
  const isStoreOpen = useStoresStore((state) => state.selectedStore?.isOpen);
  if (!category && !menu.isAtRest) return <CategoriesHomeListPlaceHolder />;
  // What a category holds that isn't in the menu, like gifts, is not for sale.
  const products = category?.displayInMenu ? getVisibleProducts(category.products, isStoreOpen) : [];
  // The check for the category also covers the type: from here on it is defined.
  if (!category || !products.length) return <EmptyProductsByCategoryList onRefresh={menu.refresh} />;
  // The key extractor uses || so that an empty product id falls back to the index too.
  return (
    <FlashList
      // Another category begins at its top.
      key={category.categoryId}
      data={products}
      numColumns={2}
      keyExtractor={({ productId }, index) => productId || String(index)}
      renderItem={({ item }) => (
        <View style={styles.cell}>
          <ProductCard product={item} category={category} look="grid" />
        </View>
      )}
      ListHeaderComponent={<SectionTitle name={category.name} isInset />}
      onViewableItemsChanged={see}
      refreshing={menu.isRefreshing}
      onRefresh={menu.refresh}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingHorizontal: $space.s, paddingBottom: $space.xxxl + bottomSpace }}
    />
  );
}

/**
 * Half of the gap between two columns; with the list's own padding it makes up the outer margin.
 */
const styles = StyleSheet.create({ cell: { paddingHorizontal: $space.s } });
