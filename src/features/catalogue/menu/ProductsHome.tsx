/*
 * Shows the products of a single category below a bar of tabs for the others. The wanted category
 * comes from the route or from a tapped tab; useMenu reads pages until it turns up,
 * getShownCategory decides which record may be shown, and MenuState puts a placeholder or an
 * explanation in its place when there is none. The restaurant's id travels with the category,
 * because a record taken from one restaurant's menu must not pass for another's.
 */
import { type CategoryWithProducts } from '@crunvo/records';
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
import { getShownCategory } from './shownCategory';
import { useCategoryLinkEnd } from './useCategoryLink';
import { useMenu } from './useMenu';

/** The customer first sees where they are. */
const askAboutCartAfter = 500;

function useCartCheck(): void {
  // The callback has to keep its identity, since useFocusEffect runs again whenever it changes.
  // Leaving within the 500 ms clears the timer, so the cart isn't asked about over another screen.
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

interface Choice {
  category?: CategoryWithProducts;
  storeId?: number;
}

/** The category that the customer came for, or has chosen since; another link takes its place. */
function useWantedCategory() {
  const opened = useRouteParams('ProductsHome');
  const [chosen, setChosen] = useState<{ instead: object } & Choice>();
  // A choice counts only while the route's parameters are the very object it was made under. New
  // parameters fail this comparison and win at once, with no effect to reset the state. A choice
  // without a category, as from a position beyond the list, falls back to the route too.
  const { category: wanted, storeId } = chosen?.category && chosen.instead === opened ? chosen : opened;
  return {
    wanted,
    /** The restaurant whose menu it was taken from. */
    wantedStoreId: storeId,
    choose: (choice: Choice) => setChosen({ instead: opened, ...choice }),
  };
}

/** The products of one category, with the way to all others. */
export function ProductsHome() {
  const { wanted, wantedStoreId, choose } = useWantedCategory();
  const menu = useMenu(wanted);
  // Two undefined ids would be equal, hence the first test. While the former restaurant's menu
  // still stands, menu.storeId is undefined and nothing counts as from here.
  const isFromHere = wantedStoreId !== undefined && wantedStoreId === menu.storeId;
  const { category, index = -1 } = wanted ? getShownCategory(wanted, menu, isFromHere) : {};
  const hasNewProduct = useShoppingCartStore((state) => state.productWereAdded !== undefined);
  useCartCheck();
  useCategoryLinkEnd(category, menu.refresh);

  // MenuState would look only at the menu's categories by default. The wider isThere lets a
  // pressed category appear while the first page is still loading and that list is empty.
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
            onSelectCategoryIndex={(position) =>
              choose({ category: menu.categories[position], storeId: menu.storeId })
            }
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
