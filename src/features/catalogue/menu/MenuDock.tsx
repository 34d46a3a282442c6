import { StyleSheet, View } from 'react-native';

import { DELIVERY } from '@/config/services';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { $space } from '@/styles/layout';

import { GoToShoppingCart } from '../menuBanners/GoToShoppingCart';
import { OutOfCoverageCard } from '../menuBanners/OutOfCoverageCard';
import { useIsMenuShown } from './MenuState';
import { PromotionPopUp } from './PromotionPopUp';
import { type Menu } from './useMenu';
import { useGetPromotion } from './usePromotion';

interface MenuDockProps {
  menu: Menu;
  onResize: (height: number) => void;
}

/**
 * What floats at the foot of the menu. One thing stands on the other, so that none hides a button, and the list above
 * learns how much room to leave. Only a menu has room for a promotion: what else can stand there has buttons at its foot.
 */
export function MenuDock({ menu, onResize }: MenuDockProps) {
  const isDelivery = useCataloguesStore((state) => state.selectedCatalogueId === DELIVERY.catalogueId);
  const noCoverage = useStoresStore((state) => state.noCoverage);
  const hasNewProduct = useShoppingCartStore((state) => state.productWereAdded !== undefined);
  const { promotion, canShowPromo } = useGetPromotion();
  const isMenuShown = useIsMenuShown(menu);
  const isPromoting = promotion && canShowPromo && isMenuShown && !hasNewProduct;

  return (
    <View style={styles.dock} onLayout={({ nativeEvent }) => onResize(nativeEvent.layout.height)}>
      {isDelivery && noCoverage && <OutOfCoverageCard />}
      <GoToShoppingCart />
      {isPromoting ? <PromotionPopUp promotion={promotion} /> : <View style={styles.foot} />}
    </View>
  );
}

const styles = StyleSheet.create({
  dock: { position: 'absolute', right: 0, bottom: 0, left: 0, gap: $space.s, pointerEvents: 'box-none' },
  foot: { height: $space.l, pointerEvents: 'none' },
});
