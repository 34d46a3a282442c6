import { type ShippingCost } from '@crunvo/records';
import { type QueryClient, skipToken, useQuery } from '@tanstack/react-query';

import { DELIVERY } from '@/config/services';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { isComplete } from '@/utils/records';

import { type Delivery, fetchShippingCost } from './requests';

const shippingCostKey = ({ catalogueId, storeId, lat, lng }: Partial<Delivery>) =>
  ['shippingCost', catalogueId, storeId, lat, lng] as const;

/** Nobody is asked for a cost that no cart would carry. */
export function useFetchShippingCost({ catalogueId, storeId, lat, lng }: Partial<Delivery>) {
  const hasCart = useShoppingCartStore((state) => !!state.shoppingCart);
  const delivery = { catalogueId, storeId, lat, lng };
  return useQuery({
    queryKey: shippingCostKey(delivery),
    queryFn:
      hasCart && catalogueId === DELIVERY.catalogueId && isComplete(delivery)
        ? () => fetchShippingCost(delivery)
        : skipToken,
    meta: { failure: ['Fetch shipping cost', 'Shipping cost service hooks'] },
  });
}

/** What the delivery from the selected restaurant to the selected place costs; null while that isn't known. */
export function useShippingCost(): ShippingCost | null {
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const storeId = useStoresStore((state) => state.selectedStore?.storeId);
  const { lat, lng } = useGeoStore((state) => state.selectedLocation) ?? {};
  return useFetchShippingCost({ catalogueId, storeId, lat, lng }).data ?? null;
}

/** What is known of it, or else what the back end says now. */
export const readShippingCost = async (
  cache: QueryClient,
  delivery: Delivery,
): Promise<ShippingCost | null> =>
  cache.getQueryData<ShippingCost | null>(shippingCostKey(delivery)) ?? fetchShippingCost(delivery);
