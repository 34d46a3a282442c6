import { type Benefit, type CartProduct } from '@crunvo/records';
import { useEffect } from 'react';

import { useRouteParams } from '@/navigation/useRouteParams';
import { useProductsStore } from '@/stores/useProductsStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { getBenefitProductId } from '@/utils/products';

/**
 * Why the customer came to a product: to edit a line of the cart, or for a gift. That ends when the screen goes, or
 * shows another product; otherwise the next product would replace the line, or the gift would have to be paid.
 */
export function useVisit(): { edited?: CartProduct; gift?: Benefit } {
  const { productId, editedHash, benefitId } = useRouteParams('ProductDetail');
  const selectedProduct = useProductsStore((state) => state.selectedProduct);
  const temporalBenefit = useShoppingCartStore((state) => state.temporalBenefit);

  useEffect(
    () => () => {
      const { selectedProduct, setSelectedProduct } = useProductsStore.getState();
      const { temporalBenefit, setTemporalBenefit } = useShoppingCartStore.getState();
      // What was set for the next visit stays.
      if (selectedProduct?.productId === productId) setSelectedProduct(undefined);
      if (getBenefitProductId(temporalBenefit) === productId) setTemporalBenefit(undefined);
    },
    [productId],
  );

  // Whoever left before the screen was drawn comes back for something else.
  return {
    edited: selectedProduct?.hash === editedHash ? selectedProduct : undefined,
    gift: benefitId && getBenefitProductId(temporalBenefit) === productId ? temporalBenefit : undefined,
  };
}
