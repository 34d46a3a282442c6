/*
 * Gives the screen its product from one of two sources: the edited cart line when there is one,
 * otherwise the details fetched for the selected vendor, catalogue and store. A failed first load
 * opens a dialog that can fetch again, while a failed refresh only shows a toast.
 */
import { type BaseProduct, type CartProduct, type ProductDetails } from '@crunvo/records';
import { useState } from 'react';
import Toast from 'react-native-toast-message';

import { t } from '@/i18n';
import { useFailureDialog } from '@/navigation/useFailureDialog';
import { useFetchProductDetails, useRefreshProduct } from '@/services/products/hooks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { useVendorsStore } from '@/stores/useVendorsStore';

interface ShownProduct {
  product: BaseProduct | ProductDetails | undefined;
  /** Reads the product anew; what is shown and chosen stays meanwhile. */
  refresh?: { isRefreshing: boolean; refresh: () => Promise<void> };
}

/** The product as the selected restaurant sells it. An edited line knows all about itself, and waits for nothing. */
export function useProduct(productId: string | undefined, edited: CartProduct | undefined): ShownProduct {
  const vendorId = useVendorsStore((state) => state.selectedVendorId);
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const storeId = useStoresStore((state) => state.selectedStore?.storeId);
  // With an edited line the hook gets no product id, and its data would not be used anyway.
  const { data, isLoadingError, refetch } = useFetchProductDetails(edited ? undefined : productId, {
    catalogueId,
    storeId,
    vendorId,
  });
  const refreshProduct = useRefreshProduct(productId);
  const [isRefreshing, setIsRefreshing] = useState(false);

  useFailureDialog(isLoadingError, refetch, { buttonMainText: t('common.goBack') });

  // The flag goes down before the result is looked at, so the spinner does not wait for the toast.
  // On failure nothing is cleared, and the product stays on screen.
  const refresh = async () => {
    setIsRefreshing(true);
    const isFresh = await refreshProduct();
    setIsRefreshing(false);
    if (!isFresh) Toast.show({ type: 'error', text1: t('errors.fallback') });
  };

  // An edited line offers no refresh, because a newly read product would not replace it here.
  return { product: edited ?? data, refresh: edited ? undefined : { isRefreshing, refresh } };
}
