import { type Category, type CategoryWithProducts } from '@crunvo/records';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useRouteParams } from '@/navigation/useRouteParams';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { $space } from '@/styles/layout';

import { ClosedStore } from '../menuBanners/ClosedStore';
import { GoToShoppingCart } from '../menuBanners/GoToShoppingCart';
import { ProductAddedModal } from '../productAdded/ProductAddedModal';
import { CategoryProducts } from './CategoryProducts';
import { HorizontalCategoriesMenu } from './HorizontalCategoriesMenu';
import { CategoriesHomeListPlaceHolder } from './MenuPlaceholders';
import { MenuState } from './MenuState';
import { useCategoryLinkEnd } from './useCategoryLink';
import { type Menu, useMenu } from './useMenu';
import { useMenuHeader } from './useMenuHeader';

/** The customer first sees where they are. */
const askAboutCartAfter = 500;

function useCartCheck(): void {
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(
        () => useShoppingCartStore.getState().handleMoveShoppingCart(),
        askAboutCartAfter,
      );
      return () => clearTimeout(timer);
    }, []),
  );
}

const isSame = (one: Category | undefined) => (other: Category) => other.categoryId === one?.categoryId;

/** The category that the customer came for, or has chosen since; another link takes its place. */
function useShownCategory({ allCategories, categories }: Menu) {
  const { category: opened } = useRouteParams('ProductsHome');
  const [chosen, setChosen] = useState<{ instead: Category | undefined; category: Category }>();
  const shown = chosen?.instead === opened ? (chosen?.category ?? opened) : opened;
  return {
    // The menu's own record is the newest; a link's may have no products.
    category: allCategories.find(isSame(shown)) ?? (shown as CategoryWithProducts | undefined),
    index: Math.max(0, categories.findIndex(isSame(shown))),
    select: (index: number) => {
      const category = categories[index];
      if (category) setChosen({ instead: opened, category });
    },
  };
}

/** The products of one category, with the way to all others. */
export function ProductsHome() {
  const menu = useMenu();
  const { category, index, select } = useShownCategory(menu);
  const hasNewProduct = useShoppingCartStore((state) => state.productWereAdded !== undefined);
  useMenuHeader('ProductsHome');
  useCartCheck();
  useCategoryLinkEnd(category, menu.refresh);

  return (
    <View style={styles.screen}>
      <ClosedStore />
      {category && (
        <MenuState menu={menu} placeholder={<CategoriesHomeListPlaceHolder />}>
          <HorizontalCategoriesMenu menu={menu} activeCategoryIndex={index} onSelectCategoryIndex={select} />
          <CategoryProducts category={category} menu={menu} bottomSpace={$space.xxxl} />
          {!hasNewProduct && (
            <View style={styles.dock}>
              <GoToShoppingCart />
            </View>
          )}
        </MenuState>
      )}
      <ProductAddedModal />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  dock: { position: 'absolute', right: 0, bottom: $space.xl, left: 0, pointerEvents: 'box-none' },
});
