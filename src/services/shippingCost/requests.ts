/*
 * Asks what one restaurant takes for a delivery to one point, or gives a fixed cost in mock mode.
 * A null cost passes through, since `requestData` rejects only undefined; failures become a
 * `RequestError` whose message names the store.
 */
import { type ShippingCost } from '@crunvo/records';

import { answerLater, shouldMock } from '@/utils/mockMode';

import { requestData, toRequestError } from '../request';

export interface Delivery {
  storeId: number;
  catalogueId: string;
  lat: number;
  lng: number;
}

/** What a restaurant asks for a delivery to a point. */
export async function fetchShippingCost({
  storeId,
  catalogueId,
  lat,
  lng,
}: Delivery): Promise<ShippingCost | null> {
  // Imported on demand, so the builders are loaded only once a mocked answer is wanted.
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockShippingCost);
  return requestData(
    { url: '/api/shippingCost', params: { stores: storeId, lat, lng, channelId: catalogueId } },
    (failure) =>
      toRequestError(
        failure,
        `Failed to fetch shipping cost from store ${storeId}.\n${(failure as Error).message}`,
      ),
  );
}
