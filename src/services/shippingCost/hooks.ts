import { type ShippingCost } from '@crunvo/records';
import { type QueryClient, type QueryMeta, skipToken, useQuery } from '@tanstack/react-query';

import { DELIVERY } from '@/config/services';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { isComplete } from '@/utils/records';

import { type Delivery, fetchShippingCost } from './requests';

const describe = ({ catalogueId, storeId, lat, lng }: Partial<Delivery>) => ({
  queryKey: ['shippingCost', catalogueId, storeId, lat, lng],
  meta: { failure: ['Fetch shipping cost', 'Shipping cost service hooks'] } satisfies QueryMeta,
});

/** Nobody is asked for a cost that no cart would carry. */
export function useFetchShippingCost({ catalogueId, storeId, lat, lng }: Partial<Delivery>) {
  const hasCart = useShoppingCartStore((state) => !!state.shoppingCart);
  const delivery = { catalogueId, storeId, lat, lng };
  return useQuery({
    ...describe(delivery),
    queryFn:
      hasCart && catalogueId === DELIVERY.catalogueId && isComplete(delivery)
        ? () => fetchShippingCost(delivery)
        : skipToken,
  });
}

/** What the delivery from the selected restaurant to the selected place costs; null while that isn't known. */
export function useShippingCost(): ShippingCost | null {
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const storeId = useStoresStore((state) => state.selectedStore?.storeId);
  const { lat, lng } = useGeoStore((state) => state.selectedLocation) ?? {};
  return useFetchShippingCost({ catalogueId, storeId, lat, lng }).data ?? null;
}

/** What is known of it, or else what the back end says now, which is asked once for all who want to know. */
export const readShippingCost = (cache: QueryClient, delivery: Delivery): Promise<ShippingCost | null> =>
  cache.ensureQueryData({ ...describe(delivery), queryFn: () => fetchShippingCost(delivery) });
