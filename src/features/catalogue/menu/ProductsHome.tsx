import { type CategoryWithProducts } from '@crunvo/records';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useRouteParams } from '@/navigation/useRouteParams';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { $space } from '@/styles/layout';

import { ClosedStore } from '../menuBanners/ClosedStore';
import { GoToShoppingCart } from '../menuBanners/GoToShoppingCart';
import { ProductAddedModal } from '../productAdded/ProductAddedModal';
import { CategoryProducts } from './CategoryProducts';
import { HorizontalCategoriesMenu } from './HorizontalCategoriesMenu';
import { CategoriesHomeListPlaceHolder } from './MenuPlaceholders';
import { MenuState } from './MenuState';
import { getShownCategory } from './shownCategory';
import { useCategoryLinkEnd } from './useCategoryLink';
import { useMenu } from './useMenu';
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

/** The category that the customer came for, or has chosen since; another link takes its place. */
function useWantedCategory() {
  const { category: opened } = useRouteParams('ProductsHome');
  const [chosen, setChosen] = useState<{ instead?: CategoryWithProducts; category?: CategoryWithProducts }>();
  return {
    wanted: chosen?.instead === opened ? (chosen?.category ?? opened) : opened,
    choose: (category?: CategoryWithProducts) => setChosen({ instead: opened, category }),
  };
}

/** The products of one category, with the way to all others. */
export function ProductsHome() {
  const { wanted, choose } = useWantedCategory();
  const menu = useMenu(wanted);
  const storeId = useStoresStore((state) => state.selectedStore?.storeId);
  const [firstStoreId] = useState(storeId);
  const { category, index = -1 } = wanted ? getShownCategory(wanted, menu, storeId === firstStoreId) : {};
  const hasNewProduct = useShoppingCartStore((state) => state.productWereAdded !== undefined);
  useMenuHeader('ProductsHome');
  useCartCheck();
  useCategoryLinkEnd(category, menu.refresh);

  return (
    <View style={styles.screen}>
      <ClosedStore />
      {wanted && (
        <MenuState
          menu={menu}
          isThere={category !== undefined || menu.categories.length > 0}
          placeholder={<CategoriesHomeListPlaceHolder />}
        >
          <HorizontalCategoriesMenu
            menu={menu}
            activeCategoryIndex={index}
            onSelectCategoryIndex={(position) => choose(menu.categories[position])}
          />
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
