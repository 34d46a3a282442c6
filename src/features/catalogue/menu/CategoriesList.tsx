/*
 * Shows one category as a section: a title with the number of visible products, and those products
 * in a row that can slide in once as a hint. The offsets are handed on to the row untouched.
 */
import { type CategoryWithProducts } from '@crunvo/records';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useStoresStore } from '@/stores/useStoresStore';

import { getVisibleProducts } from '../productCard/visibility';
import { ProductsRow } from './ProductsRow';
import { SectionTitle } from './SectionTitle';

interface CategoriesListProps {
  category: CategoryWithProducts;
  offsets: Map<number, number>;
  /** Shows once that the row can be moved sideways. */
  scrollDemo: boolean;
}

/** One category of the menu, with its products in a row. */
export function CategoriesList({ category, offsets, scrollDemo }: CategoriesListProps) {
  const isStoreOpen = useStoresStore((state) => state.selectedStore?.isOpen);
  // Depends on whether the store is open, so the count in the title can change with it.
  const products = getVisibleProducts(category.products, isStoreOpen);
  return (
    <View>
      <SectionTitle name={category.name} count={products.length} />
      <Animated.View style={scrollDemo && products.length > 1 && comeFromTheSide}>
        <ProductsRow category={category} products={products} offsets={offsets} />
      </Animated.View>
    </View>
  );
}

/**
 * Starts 100 to the right, overshoots to -5 and settles at 0. The backwards fill holds the first
 * frame during the delay of 100 ms; without it the row would stand in place and then jump aside.
 */
const comeFromTheSide = {
  animationName: {
    '0%': { transform: [{ translateX: 100 }] },
    '70%': { transform: [{ translateX: -5 }] },
    '100%': { transform: [{ translateX: 0 }] },
  },
  animationDelay: 100,
  animationDuration: 600,
  animationFillMode: 'backwards',
  animationTimingFunction: 'ease-out',
} as const;
